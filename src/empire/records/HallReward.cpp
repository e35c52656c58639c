/*
 * Stores prizes as waiting rows and hands them out by kind, the lowest key first. A getter returns
 * the same prize until Finished has set its `status` to 1; then the next one of that kind follows.
 */
#include "empire/records/HallReward.h"

#include "empire/Db.h"
#include "empire/records/Labels.h"
#include "engine/format.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

RECORD(HallReward);

namespace {

constexpr Label<RewardType> titles[] = {
    {RewardType::IdiomChallenge, "过关奖励-{0}"},
    {RewardType::Defense, "过关奖励-{0}"},
    {RewardType::Miner, "任务奖励-{0}"},
};

// The oldest waiting prize of a kind.
std::optional<HallReward> Oldest(RewardType type) {
    return Db().First<HallReward>("SELECT * FROM HallReward WHERE type = ? AND status < 0 ORDER BY reward_id", type);
}

}  // namespace

void HallReward::AddReward(RewardType rewardType, int lv, float gold, float food) {
    // A kind that is not in the table gets an empty title, and its row is stored with both amounts
    // at 0. The level goes only into the text: 3 gives 过关奖励-3 for the defence, while `lv` stays 0.
    HallReward reward{.type = rewardType, .title = Format(LabelOf(titles, rewardType), lv)};
    if (!reward.title.empty()) {
        reward.gold = gold;
        reward.food = food;
    }
    Db().Insert(reward);
}

std::optional<HallReward> HallReward::GetIdiomChallengeReward() { return Oldest(RewardType::IdiomChallenge); }
std::optional<HallReward> HallReward::GetDefenseReward() { return Oldest(RewardType::Defense); }
std::optional<HallReward> HallReward::GetMinerReward() { return Oldest(RewardType::Miner); }

void HallReward::Finished(HallReward &reward) {
    reward.status = 1;
    Update(reward);
}

void HallReward::Update(const HallReward &reward) { Db().Update(reward); }

void HallReward::Reset() { Db().Execute("DELETE FROM HallReward"); }

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
