#include "hero/daily/HeroDaySign.h"

#include "data/DBController.h"
#include "data/player/EmpUser.h"
#include "engine/format.h"
#include "foundation/util/AppConstant.h"
#include "foundation/util/PlayerPrefsUtils.h"
#include "foundation/util/TimeHelper.h"
#include "hero/campaign/AskServer.h"
#include "hero/daily/HeroReward.h"

namespace Orvane::Game::Lumbrell::Hero {

RECORD(HeroDaySign);

namespace {

// The name under which today's flag is stored.
std::string TodayKey() {
    return Format("SignDay_{0}",
                  TimeHelper::FormatTime(WallClock::Local(WallClock::Now()), TimeHelper::DateFormatString));
}

// Books a signed day, and answers its rows with the amounts that have come.
std::vector<HeroDaySign> BookDay(std::vector<HeroDaySign> rows, int multiple) {
    std::vector<RewardResp> items;
    for (HeroDaySign &row : rows) {
        row.num *= multiple;
        items.push_back({row.reward_type, row.num});
    }
    RewardHelper::GetReawrd(items);
    EmpUser::SetHeroSignAt(TimeHelper::GetTimeStamp10());
    return rows;
}

}  // namespace

std::vector<HeroDaySign> HeroDaySign::GetDaySigns() {
    return DBController::DB().List<HeroDaySign>("SELECT * FROM HeroDaySign ORDER BY id");
}

void HeroDaySign::UpdateSevenSign(const HeroDaySign &row) {
    DBController::DB().Execute("UPDATE HeroDaySign SET status = ? WHERE day_sign_id = ?", DailyStatue::Enabled,
                               row.day_sign_id);
}

void HeroDaySignHelper::GetDailySign(std::function<void(const HeroDaySigns &)> callback) {
    const auto take = [callback = std::move(callback)](HeroDaySigns &days) {
        days.total = EmpUser::Days();
        callback(days);
    };
    if (AppConfig::IsLocal) {
        HeroDaySigns days;
        days.daily_signs = HeroDaySign::GetDaySigns();
        return take(days);
    }
    AskServer<HeroDaySigns>(
        {.api = "hero_sign_ins/get_sign_in_lists", .fields = Form(), .mode = Asking::Read, .book = take});
}

void HeroDaySignHelper::SubmitSignData(const std::vector<HeroDaySign> &rows, bool isAd,
                                       std::function<void(const std::vector<HeroDaySign> &)> callback) {
    std::vector<std::string> ids;
    for (const HeroDaySign &row : rows) ids.push_back(std::to_string(row.id));
    const auto book = [rows, isAd, callback = std::move(callback)](HeroDaySignHelper &reply) {
        callback(BookDay(rows, isAd ? std::max(reply.multiple, 1) : 1));
    };
    AskServer<HeroDaySignHelper>({.api = "hero_sign_ins/report_sign_in",
                                  .fields = {{"ids", Join(ids, ",")}, {"watch_ad", isAd ? "1" : "0"}},
                                  .book = book});
}

bool HeroDaySignHelper::IsTodayfirstLogin() { return PlayerPrefsUtils::GetBool(TodayKey(), false); }

void HeroDaySignHelper::SetIsTodayfirstLogin(bool isShown) { PlayerPrefsUtils::SetBool(TodayKey(), isShown); }

}  // namespace Orvane::Game::Lumbrell::Hero
