// The seven days of the sign-in, and the calls that sign them.
#pragma once

#include <functional>
#include <string>
#include <vector>

#include "data/purse/BlockPropType.h"
#include "foundation/net/BaseModel.h"

namespace Orvane::Game::Lumbrell::Hero {

// Not yet, can be signed now, signed.
ENUM(DailyStatue, Disable = 1, NoEnabled, Enabled)

// One reward of one day.
class HeroDaySign : public BaseModel {
public:
    static constexpr int LastDay = 7;

    int day_sign_id = 0, day = 0, num = 0;
    BlockPropType reward_type{};
    DailyStatue status = DailyStatue::Disable;

    MORE_FIELDS(BaseModel, day_sign_id, day, num, reward_type, status)
    KEY(id)

    // All rows.
    static std::vector<HeroDaySign> GetDaySigns();
    // Marks a row as signed.
    static void UpdateSevenSign(const HeroDaySign &row);
};

// The server's list of the days.
class HeroDaySigns : public BaseModel {
public:
    std::vector<HeroDaySign> daily_signs;
    int total = 0;

    MORE_FIELDS(BaseModel, daily_signs, total)
};

// The server's answer to a sign-in.
class HeroDaySignHelper : public BaseModel {
public:
    // By how much the day's rewards are multiplied.
    int multiple = 1;

    MORE_FIELDS(BaseModel, multiple)

    // Fetches the days; a failure is toasted and calls nobody.
    static void GetDailySign(std::function<void(const HeroDaySigns &)> callback);
    // Signs the day of these rows and books them; the callback gets them with the amounts that have come.
    static void SubmitSignData(const std::vector<HeroDaySign> &rows, bool isAd,
                               std::function<void(const std::vector<HeroDaySign> &)> callback);
    // Whether the dialog has been shown today.
    static bool IsTodayfirstLogin();
    static void SetIsTodayfirstLogin(bool isShown);
};

}  // namespace Orvane::Game::Lumbrell::Hero
