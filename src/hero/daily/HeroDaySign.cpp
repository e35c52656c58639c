/*
 * Lists the days of the sign-in from the table or the server, signs a day, and keeps a flag for
 * each date. SubmitSignData packs the rows and the choice of a video into SignTerms, which go both
 * to the deal and to the callback. BookDay and the callback each work out the amounts with
 * Granted, so the purse and the dialog agree.
 */
#include "hero/daily/HeroDaySign.h"

#include "data/DBController.h"
#include "data/player/EmpUser.h"
#include "engine/format.h"
#include "foundation/util/AppConstant.h"
#include "foundation/util/PlayerPrefsUtils.h"
#include "foundation/util/TimeHelper.h"
#include "hero/campaign/Deal.h"
#include "hero/daily/HeroReward.h"

namespace Orvane::Game::Lumbrell::Hero {

RECORD(HeroDaySign);

namespace {

// The name under which today's flag is stored.
std::string TodayKey() {
    // The local date is part of the key, so a new date starts without a flag and the old one needs
    // no clearing.
    return Format("SignDay_{0}",
                  TimeHelper::FormatTime(WallClock::Local(WallClock::Now()), TimeHelper::DateFormatString));
}

// The rows of a day that is signed.
struct SignTerms {
    std::vector<HeroDaySign> rows;
    bool isAd = false;
    FIELDS(rows, isAd)

    // The rows with the amounts that a reply grants.
    std::vector<HeroDaySign> Granted(const HeroDaySignHelper &reply) const {
        std::vector<HeroDaySign> granted = rows;
        // Only a video multiplies, and never by less than one. A row of 50 with a multiple of 3
        // gives 150 after a video and 50 without; a multiple of 0 leaves it at 50.
        for (HeroDaySign &row : granted) row.num *= isAd ? std::max(reply.multiple, 1) : 1;
        return granted;
    }
};

// Books a signed day, for the moment at which the server took it.
void BookDay(const SignTerms &terms, const HeroDaySignHelper &reply) {
    std::vector<RewardResp> items;
    for (const HeroDaySign &row : terms.Granted(reply)) items.push_back({row.reward_type, row.num});
    RewardHelper::GetReawrd(items);
    // DailySignView reads this time to tell whether today is signed already.
    EmpUser::SetHeroSignAt(int(reply.now_at));
}
const Deal<SignTerms, HeroDaySignHelper> signDeal("sign", "hero_sign_ins/report_sign_in", BookDay);

}  // namespace

std::vector<HeroDaySign> HeroDaySign::GetDaySigns() {
    return DBController::DB().List<HeroDaySign>("SELECT * FROM HeroDaySign ORDER BY id");
}

void HeroDaySign::UpdateSevenSign(const HeroDaySign &row) {
    // The match is on day_sign_id and not on id, so the rows that share it are marked together.
    DBController::DB().Execute("UPDATE HeroDaySign SET status = ? WHERE day_sign_id = ?", DailyStatue::Enabled,
                               row.day_sign_id);
}

void HeroDaySignHelper::GetDailySign(std::function<void(const HeroDaySigns &)> callback) {
    const auto take = [callback = std::move(callback)](HeroDaySigns &days) {
        // The total comes from the player's own data on both paths and replaces what a reply has
        // brought.
        days.total = EmpUser::Days();
        callback(days);
    };
    // Without a server the callback runs before this method returns.
    if (AppConfig::IsLocal) {
        HeroDaySigns days;
        days.daily_signs = HeroDaySign::GetDaySigns();
        return take(days);
    }
    AskServer<HeroDaySigns>({.api = "hero_sign_ins/get_sign_in_lists", .book = take});
}

void HeroDaySignHelper::SubmitSignData(const std::vector<HeroDaySign> &rows, bool isAd,
                                       std::function<void(const std::vector<HeroDaySign> &)> callback) {
    const SignTerms terms{rows, isAd};
    signDeal.Ask({.terms = terms,
                  .fields = {{"ids", JoinedIds(rows)}, {"watch_ad", isAd ? "1" : "0"}},
                  .done = [terms, callback](const HeroDaySignHelper &reply) { callback(terms.Granted(reply)); },
                  .isEarned = isAd});
}

// True means that the flag was set for today; a date with nothing stored gives false.
bool HeroDaySignHelper::IsTodayfirstLogin() { return PlayerPrefsUtils::GetBool(TodayKey(), false); }

void HeroDaySignHelper::SetIsTodayfirstLogin(bool isShown) { PlayerPrefsUtils::SetBool(TodayKey(), isShown); }

}  // namespace Orvane::Game::Lumbrell::Hero
