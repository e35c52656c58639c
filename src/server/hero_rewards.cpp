// What the hero's days bring: the sign-in, the boxes and chests, and gold for videos.
#include <algorithm>
#include <array>

#include "hero/daily/GoldInfo.h"
#include "hero/daily/HeroDaySign.h"
#include "hero/daily/HeroReward.h"
#include "server/endpoint.h"
#include "server/hero_campaign.h"
#include "server/hero_claims.h"
#include "server/hero_deeds.h"
#include "server/hero_pieces.h"

namespace Orvane::Game::Lumbrell {

namespace {

using Hero::HeroDaySign;
using Hero::HeroReward;
using Source = Hero::HeroEquipmentSourceType;

constexpr int GoldVideos = 3, BaseGold = 1000, GoldForLevel = 200;
// A pack holds papers of so many kinds.
constexpr int KindsInPack = 2;
constexpr std::array Papers{BlockPropType::DPWeapon, BlockPropType::DPArmour, BlockPropType::DPHelmet,
                            BlockPropType::DPFist,   BlockPropType::DPCloak,  BlockPropType::DPShoe};

// Today's sign-in.
Claim SignToday(Call &call) { return {ClaimKind::SignDay, 0, call.LocalDay()}; }

// The seven days. They follow the days signed, so a day that was missed loses nothing.
Hero::HeroDaySigns GetSignDays(Call &call) {
    Hero::HeroDaySigns reply;
    reply.total = CountClaims(call, ClaimKind::SignDay);
    const bool isSigned = SignToday(call).Amount(call) > 0;
    const int today = (reply.total - isSigned) % HeroDaySign::LastDay + 1;
    reply.daily_signs = call.Shipped().List<HeroDaySign>("SELECT * FROM HeroDaySign ORDER BY id");
    for (HeroDaySign &row : reply.daily_signs) {
        if (row.day > today) row.status = Hero::DailyStatue::Disable;
        else row.status = row.day < today || isSigned ? Hero::DailyStatue::Enabled : Hero::DailyStatue::NoEnabled;
    }
    return reply;
}
const AddEndpoint getSignDays("hero_sign_ins/get_sign_in_lists", "", GetSignDays);

// Signs today, whose rows the call has to name; the device adds them.
Hero::HeroDaySignHelper SignIn(Call &call) {
    std::vector<int> due;
    for (const HeroDaySign &row : GetSignDays(call).daily_signs)
        if (row.status == Hero::DailyStatue::NoEnabled) due.push_back(row.id);
    SignToday(call).Take(call, "今日已签到,明日再来");
    Require(std::ranges::is_permutation(call.Ids("ids"), due), "暂时不能领取");
    Hero::HeroDaySignHelper reply;
    reply.multiple = VideoFactor(call);
    return reply;
}
const AddEndpoint signIn("hero_sign_ins/report_sign_in", "ids watch_ad", SignIn);

// Where the caller stands with a source: the days or points, and the round in which its rewards are claimed.
struct Standing {
    int points = 0, round = 0;
    // What the thresholds of this round lie above the shipped ones.
    int offset = 0;
};

// The shipped rewards of a source.
std::vector<HeroReward> ShippedRewards(Call &call, Source source) {
    return call.Shipped().List<HeroReward>("SELECT * FROM HeroReward WHERE source_type = ? ORDER BY id", source);
}

// The sign-in's boxes come again every ten days, but not before the last ones have been emptied.
Standing SignStanding(Call &call) {
    Standing standing{.points = CountClaims(call, ClaimKind::SignDay)};
    const std::vector<HeroReward> rows = ShippedRewards(call, Source::DailySign);
    const auto isClaimed = [&](const HeroReward &row) {
        return Claim{ClaimKind::Reward, row.id, standing.round}.Amount(call) > 0;
    };
    while (standing.points > standing.offset + HeroReward::SignBlock && std::ranges::all_of(rows, isClaimed)) {
        ++standing.round;
        standing.offset += HeroReward::SignBlock;
    }
    return standing;
}

// Where the caller stands with a source.
Standing StandingWith(Call &call, Source source) {
    if (source == Source::DailySign) return SignStanding(call);
    if (source == Source::DailyTask) return {Hero::Task::Points(DayTasksOf(call).day_tasks), call.LocalDay()};
    if (source == Source::SevenDayChallenge) return {Hero::Task::Points(ChallengeOf(call).lists)};
    RefuseField("source_type");
}

// What a pack or a random piece holds. It is the same for a whole round, so that what is shown is what is given.
std::vector<Hero::RewardExtra> Unpack(Call &call, const HeroReward &reward, int round) {
    const size_t turn = size_t(call.user.id) + size_t(reward.id) + size_t(round);
    if (reward.prop_type == BlockPropType::RandPerfectEq) {
        const auto pieces = call.Shipped().List<Hero::HeroEquipmentData>(
            "SELECT * FROM HeroEquipmentData WHERE quality_type = ? ORDER BY type", EquipmentQualityType::Perfect);
        // A prime step leads from family to family.
        constexpr size_t Step = 7;
        return {{pieces.at(turn * Step % pieces.size()).type, reward.prop_num}};
    }
    if (reward.prop_type == BlockPropType::DrawingPaper) {
        const int share = reward.prop_num / KindsInPack;
        return {{Papers[turn % Papers.size()], reward.prop_num - share}, {Papers[(turn + 1) % Papers.size()], share}};
    }
    if (HeroReward::IsPack(reward.prop_type)) return {{reward.prop_type, reward.prop_num}};
    return {};
}

// A source's rewards as the caller stands with them.
std::vector<HeroReward> RewardsOf(Call &call, Source source, const Standing &standing) {
    std::vector<HeroReward> rewards = ShippedRewards(call, source);
    for (HeroReward &reward : rewards) {
        reward.value += standing.offset;
        reward.extra = Unpack(call, reward, standing.round);
        // The player's row remembers a chest of the challenge from before this server's file was lost.
        const bool isRemembered = source == Source::SevenDayChallenge &&
                                  call.Player().Int("SELECT status FROM HeroReward WHERE id = ?", reward.id) > 0;
        if (isRemembered || Claim{ClaimKind::Reward, reward.id, standing.round}.Amount(call) > 0)
            reward.status = HeroReward::Claimed;
        else reward.status = standing.points >= reward.value ? HeroReward::Open : HeroReward::Locked;
    }
    return rewards;
}

// The rewards of a source, with the days or points gathered.
Hero::HeroRewards GetRewards(Call &call) {
    const Source source = call.Enum<Source>("source_type");
    const Standing standing = StandingWith(call, source);
    Hero::HeroRewards reply;
    reply.rewards = RewardsOf(call, source, standing);
    reply.value = standing.points;
    return reply;
}
const AddEndpoint getRewards("activity/get_hero_reward", "source_type", GetRewards);

// Gives out a reward's pieces, and adds all that it holds to an answer; a video multiplies all but pieces.
void Give(Call &call, const HeroReward &reward, int factor, Hero::RewardHelper &reply) {
    for (Hero::RewardResp item : reward.Contents()) {
        if (HeroReward::IsPiece(item.prop_type)) {
            for (int left = item.prop_num; left > 0; --left) GivePiece(call, item.prop_type, reward.source_type);
        } else {
            item.prop_num *= factor;
        }
        reply.resp.push_back(item);
    }
}

// Claims rewards of one source.
Hero::RewardHelper ReceiveRewards(Call &call) {
    const std::vector<int> ids = call.Ids("ids");
    const auto first = call.Shipped().First<HeroReward>("SELECT * FROM HeroReward WHERE id = ?", ids.front());
    Require(first.has_value(), "没有这份奖励！");
    const Standing standing = StandingWith(call, first->source_type);
    const std::vector<HeroReward> rewards = RewardsOf(call, first->source_type, standing);
    const int factor = VideoFactor(call);
    Hero::RewardHelper reply;
    for (const int id : ids) {
        const auto reward = std::ranges::find(rewards, id, &HeroReward::id);
        Require(reward != rewards.end(), "没有这份奖励！");
        Require(reward->status != HeroReward::Claimed, "宝箱已领取");
        Require(reward->status == HeroReward::Open, "暂不可领取");
        Claim{ClaimKind::Reward, id, standing.round}.Take(call);
        Give(call, *reward, factor, reply);
    }
    return reply;
}
const AddEndpoint receiveRewards("activity/receive_hero_reward", "ids", ReceiveRewards);

// Today's next video for gold.
Claim NextGoldVideo(Call &call) {
    Claim video{ClaimKind::DayGold, 0, call.LocalDay()};
    while (video.Amount(call) > 0) ++video.what;
    return video;
}

// The gold on offer, which grows with the campaign.
Hero::GoldInfo GoldOffer(Call &call) {
    Hero::GoldInfo offer;
    offer.ad_num = GoldVideos - NextGoldVideo(call).what;
    if (offer.ad_num > 0) offer.gold_num = BaseGold + GoldForLevel * BestHeroLevel(call);
    return offer;
}

// What the next video would bring.
Hero::GoldInfoResp GetGold(Call &call) {
    Hero::GoldInfoResp reply;
    reply.resp = GoldOffer(call);
    return reply;
}
const AddEndpoint getGold("activity/get_extra_gold_by_ad", "", GetGold);

// Counts a video, whose gold the device adds, and answers with the next offer.
Hero::GoldInfo RewardGold(Call &call) {
    Require(GoldOffer(call).ad_num > 0, "今日次数已用完，明日再来！");
    NextGoldVideo(call).Take(call);
    CountDeed(call, Deed::ClaimByVideo);
    return GoldOffer(call);
}
const AddEndpoint rewardGold("activity/reward_extra_gold_by_ad", "", RewardGold);

}  // namespace

}  // namespace Orvane::Game::Lumbrell
