// The player: one row, read through EmpUser::Data() by every mode and saved with every change.
#pragma once

#include <functional>

#include "foundation/net/BaseModel.h"

namespace Orvane::Game::Lumbrell {

namespace ZurezaDeru {
class HallNote;
class HallOfficerTask;
class HallTaskPolicy;
}  // namespace ZurezaDeru

// The server's answer to the start of a set of hero tasks.
class ActiveTask : public BaseModel {
public:
    int active_seven_task_at = 0, active_today_task_at = 0;
    MORE_FIELDS(BaseModel, active_seven_task_at, active_today_task_at)
};

class EmpUser : public BaseModel {
public:
    int user_id = 0;
    std::string sid;
    int64_t inv_id = 0;
    int guide = 0;
    std::string avatar;
    int64_t age = 0;
    std::string name, mobile;
    // All score ever gained, and the part gained towards the next empire level.
    int score = 0, lv_score = 0, lv = 0;
    int sim = 0;
    // The court's month counter.
    int month = 0, year = 0, day = 0;
    int play_at = 0, play_d = 0, play = 0;
    int hero_seven_at = 0, hero_sign_at = 0, hero_task_at = 0;
    // When the empire was founded; below 0 it has yet to be.
    int start_at = -1;
    int gfs = 0, ads = 0, ads_d = 0;
    // Culture, strength, integrity, technology, agriculture, commerce, and what the people feel.
    float civil = 0, pow = 0, hon = 0, st = 0, ap = 0, biz = 0, ppf = 0;
    float lur = 0, wp = 0, yield = 0, pcal = 0, tr = 0;
    std::string status;
    int updated_at = 0, created_at = 0;
    std::string idfa, lat, lon, city, province, push_token, mac, brand, model, ckey, oaid, imei;
    int root = 0, agree_policy = 0, active = 0, emulator = 0;

    MORE_FIELDS(BaseModel, user_id, sid, inv_id, guide, avatar, age, name, mobile, score, lv_score, lv, sim, month,
                year, day, play_at, play_d, play, hero_seven_at, hero_sign_at, hero_task_at, start_at, gfs, ads, ads_d,
                civil, pow, hon, st, ap, biz, ppf, lur, wp, yield, pcal, tr, status, updated_at, created_at, idfa, lat,
                lon, city, province, push_token, mac, brand, model, ckey, oaid, imei, root, agree_policy, active,
                emulator)
    KEY(user_id)

    // ---- The row
    // The row, read at first need.
    static EmpUser &Data();
    // Reads the row afresh; changes that were not saved are lost. Makes it when there is none.
    static EmpUser &GetData();
    // Saves it with a new stamp.
    static void Update();
    // Reads it; the challenge also leaves the defence's levels.
    static void Init();
    // Forgets the cached row and every small stored value.
    static void Clean();

    // ---- Identity and consent
    // The session that the server gave; empty before the first login.
    static std::string Sid();
    static bool IsRegistered() { return !Sid().empty(); }
    static int64_t Uid() { return Data().id; }
    // The channel key that the device gave, or else that of the settings.
    static std::string CKEY();
    static void SetCKEY(std::string_view key);
    static std::string OAID() { return Data().oaid; }
    static void SetOAID(std::string_view value);
    static std::string IDFA() { return Data().idfa; }
    static std::string IMEI() { return Data().imei; }
    static int ROOT() { return Data().root; }
    static int EMULATOR() { return Data().emulator; }
    static void SetEMULATOR(int value);
    // Whether the server has been told of this device.
    static bool IsActive() { return Data().active > 0; }
    static void SetIsActive();
    // Whether the player has agreed to the policies.
    static bool IsAgreePolicyInfo() { return Data().agree_policy > 0; }
    static void SetIsAgreePolicyInfo();
    // Whether an empire has been founded.
    static bool IsStart() { return Data().start_at > 0; }
    // Stamps its founding.
    static void SetIsStart();

    // ---- Stamps and counters
    static int HeroSevenAt() { return Data().hero_seven_at; }
    static void SetHeroSevenAt(int stamp);
    static int HeroTaskAt() { return Data().hero_task_at; }
    static void SetHeroTaskAt(int stamp);
    static int HeroSignAt() { return Data().hero_sign_at; }
    static void SetHeroSignAt(int stamp);
    static int Month() { return Data().month; }
    // Without saving: the court saves right after.
    static void SetMonth(int month) { Data().month = month; }
    // The month too; the column `day` is Days().
    static int Day() { return Data().month; }
    static int Days() { return Data().day; }
    static int Updated() { return Data().updated_at; }
    static int Play() { return Data().play; }
    static int PlayDay() { return Data().play_d; }
    static std::string Avatar() { return Data().avatar; }
    static std::string Name() { return Data().name; }

    // ---- The nation
    static float Productivity() { return Data().ap; }
    static float LandUseRate() { return Data().lur; }
    static float TaxRate() { return Data().tr; }
    static void SetTaxRate(float rate);
    // The people's feeling, read afresh.
    static float PopulFeelingsRealValue() { return GetData().ppf; }
    // At least 5.
    static float PerCapitaArableLand();
    // Up to 16.
    static void AddPerCapitaArableLand(float value);
    static int UserGoldGrow() { return 0; }
    static void SetUserGoldGrow(int) { Update(); }
    // Adds to the nation's figures and saves them.
    static void PowerUpdate(float civil, float pow, float hon, float st, float biz, float ap);
    // Adds to the military power alone.
    static void PowerUpdate(float pow);
    // What tasks and policies add besides: arable land for each person, and the rate of land use.
    static void PowerUpdate(float civil, float pow, float hon, float st, float biz, float ap, float pcal,
                            float lur = 0);
    // Adds what a memorial, a duty or a policy brings. The empire, which has these records, defines them.
    static void PowerUpdate(const ZurezaDeru::HallNote &note);
    static void PowerUpdate(const ZurezaDeru::HallOfficerTask &duty);
    static void PowerUpdate(const ZurezaDeru::HallTaskPolicy &policy);

    // ---- The empire's level
    static int GetCurrentLv() { return Data().lv; }
    static float GetCurrentScore() { return float(Data().lv_score); }
    // The score that the next level needs.
    static float GetNextLevelScore();
    // The level that a score reaches, from the present one on.
    static int GetLv(int score);
    // Adds score, and announces a new level.
    static void UpdateScore(int score);
    // Raises the level to what a score reaches, without adding the score.
    static void CheckLevel(int score);

    // ---- The game
    // A new empire, and a new try after a lost game.
    static void Reset();
    static void Restart();
    // Saves the row; always 0.
    static int Deploy(int type);
    static void CheckOpening(const std::function<void()> &) {}
    // "seven" for the seven-day challenge, "today" for the daily tasks. Nobody is called when the server refuses.
    static void HeroActiveTask(const std::string &type, std::function<void(ActiveTask &)> callback);

    static constexpr std::string_view DAPPID = "lumbr";
    // Rain slows the enemies of the defence mode.
    static inline float speed_scale_enemy = 1, speed_scale_soldier = 1, speedX = 1;
    static inline bool isUseWeapon = false;
};

// A second row of the empire, which no mode uses.
class EmpUserData : public BaseModel {
public:
    int city_id = 0;
    std::string name;
    int area = 0, block = 0, block_gain = 0, city = 0, index = 0, land_build = 0, land_attack = 0;

    MORE_FIELDS(BaseModel, city_id, name, area, block, block_gain, city, index, land_build, land_attack)
    KEY(city_id)

    // The row, read at first need.
    static EmpUserData &Data();
    // Reads the row, and makes it when there is none.
    static EmpUserData GetData();
    static int GetCityId() { return Data().index; }
    static int Index() { return Data().index; }
    // Saves the cached row.
    static void Update();
};

}  // namespace Orvane::Game::Lumbrell
