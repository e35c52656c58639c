// The player's row of a theme, and the purse and tokens of the run, which are never stored.
#pragma once

#include <memory>
#include <string>

#include "foundation/net/BaseModel.h"
#include "foundation/util/AppConstant.h"
#include "lucky/rules/PropType.h"

namespace Orvane::Game::Lumbrell::Lucky {

class LuckyUser : public BaseModel {
public:
    // The row that every player begins with, in each theme.
    static LuckyUser Beginner() {
        LuckyUser user;
        user.id = user.lv = 1;
        user.good_rate = 0.2f;
        user.rare_rate = 0.05f;
        user.perfect_rate = 0.01f;
        user.normal_rate = 1 - user.good_rate - user.rare_rate - user.perfect_rate;
        user.high_multi = 1;
        return user;
    }
    // The row of the theme, loaded at first need with the start values of a life; nothing when there is none.
    static std::shared_ptr<LuckyUser> Data();
    // Reads the theme's row anew and keeps it.
    static std::shared_ptr<LuckyUser> GetData();
    // Loads the row if need be, and saves it.
    static void Init();
    // Saves the kept row with the present time.
    static void Update();
    // Stores the server's row. A theme has one row, and its levels never go down.
    static void Add(LuckyUser row);
    // Drops the kept row.
    static void Reset() { _data = nullptr; }

    // The level that is played; 1 without a row.
    static int CurrentLvId();
    // Chooses the level, without saving.
    static void SetCurrentLvId(int level);
    // The highest level that was passed.
    static int BestLevel();
    // Takes a level as the best one if it is higher.
    static void RaiseBestLevel(int level);
    // When the row was last saved.
    static int Updated();
    // How many runs the server knows of.
    static int Play();
    // Moves on from a level that was passed.
    static void OnPassedUpgrade(bool isSuccessed);

    // The re-select tokens of the run.
    static int ReSelect() { return _data ? _data->reselectNum : 0; }
    // The remove tokens of the run.
    static int Remove() { return _data ? _data->removeNum : 0; }
    // Gives tokens of one of the two kinds, or takes them.
    static void AddTokens(PropType token, int num);
    // Takes all tokens away.
    static void InitNum();

    // A life attribute, PowerIQ to PowerAF; 0 without a row.
    static float Power(PropType power);
    // Sets a life attribute, without saving.
    static void SetPower(PropType power, float value);
    // Adds to a life attribute and saves the row.
    static void UpdatePower(PropType power, float value);

    // The purse.
    static int Money() { return _money; }
    // Earns gold: it counts for the run's total and, in the classical theme, for the gold ingot.
    static void AddMoney(int amount);
    // Puts back gold that was earned before, and the run's total; nothing is booked anew.
    static void RestoreMoney(int amount, int total);
    // Spends gold.
    static void UseMoney(int amount);
    // The purse with the gold that is still being counted.
    static int TotalMoney();
    // Empties the purse and the counters.
    static void CleanMoney();

    // The gold of this spin that is not banked yet, and all gold of the run.
    static inline int MoneyTempValue = 0, MoneyTotal = 0;

    int lk_user_id = 0;
    ThemeType theme_type{};
    int lv = 0, best_lv = 0;
    int gold = 0, copper = 0, asset = 0;
    float normal_rate = 0, good_rate = 0, rare_rate = 0, perfect_rate = 0, high_multi = 0;
    std::string name, note;
    int status = 0, play = 0, updated_at = 0, created_at = 0;
    float iq = 0, eq = 0, fs = 0, hp = 0, ffs = 0, md = 0, af = 0;
    int reselectNum = 0, removeNum = 0;

    MORE_FIELDS(BaseModel, lk_user_id, theme_type, lv, best_lv, gold, copper, asset, normal_rate, good_rate, rare_rate,
                perfect_rate, high_multi, name, note, status, play, updated_at, created_at, iq, eq, fs, hp, ffs, md, af)
    KEY(lk_user_id)

private:
    static inline std::shared_ptr<LuckyUser> _data;
    static inline int _money = 0;
};

}  // namespace Orvane::Game::Lumbrell::Lucky
