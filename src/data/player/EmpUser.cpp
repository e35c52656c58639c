/*
 * Holds the player's row in memory and writes it back after changes. Data gives the cached row,
 * loading or creating it on first use. Small setters go through Store; larger changes edit the row
 * and end with Update, without which they stay in memory only. Scores can raise the level, and
 * Reset prepares the row for a new empire. EmpUserData keeps a second row with a cache of its own.
 */
#include "data/player/EmpUser.h"

#include "data/DBController.h"
#include "data/ModeServices.h"
#include "data/purse/EmpResourceHelper.h"
#include "engine/format.h"
#include "engine/log.h"
#include "foundation/net/BaseHttpHelper.h"
#include "foundation/ui/FlashTipsController.h"
#include "foundation/util/AppConstant.h"
#include "foundation/util/PlayerPrefsUtils.h"
#include "foundation/util/Settings.h"
#include "foundation/util/TimeHelper.h"

namespace Orvane::Game::Lumbrell {

RECORD(EmpUser);
RECORD(EmpUserData);

namespace {

// The 亩 that one farmer can farm.
constexpr float LeastArableLand = 5, MostArableLand = 16;

std::optional<EmpUser> row;

// Sets a column and saves the row.
template <class T> void Store(T EmpUser::*field, T value) {
    // T is deduced from both arguments, so the value must have exactly the column's type; that is
    // why the setters turn a string_view into a string first.
    EmpUser::Data().*field = std::move(value);
    EmpUser::Update();
}

}  // namespace

EmpUser &EmpUser::Data() { return row ? *row : GetData(); }

EmpUser &EmpUser::GetData() {
    // The table is read even when a row is cached, and the result replaces it, so changes that
    // Update has not saved yet are lost.
    if (auto found = DBController::DB().First<EmpUser>("SELECT * FROM EmpUser")) {
        row = std::move(*found);
        return *row;
    }
    // The cache must be filled before Update, whose call of Data would otherwise lead back here.
    row.emplace();
    DBController::DB().Insert(*row);
    Update();
    return *row;
}

void EmpUser::Update() {
    Data().updated_at = TimeHelper::GetTimeStamp10();
    DBController::DB().Update(*row);
}

void EmpUser::Init() {
    Data();
    if (AppConstant::gameType == GameSceneType::Challenge) ModeServices::defenceLevelId(-1);
}

void EmpUser::Clean() {
    // The table keeps its row, which the next Data reads again. References taken from Data earlier
    // are no longer valid.
    row.reset();
    PlayerPrefsUtils::DeleteAll();
    PlayerPrefsUtils::Save();
}

std::string EmpUser::Sid() {
    if (AppConfig::IsDebug() && !AppConstant::sid.empty()) return AppConstant::sid;
    return Data().sid;
}

std::string EmpUser::CKEY() { return Data().ckey.empty() ? Settings::Text("channel_key") : Data().ckey; }

void EmpUser::SetCKEY(std::string_view key) { Store(&EmpUser::ckey, std::string(key)); }
void EmpUser::SetOAID(std::string_view value) { Store(&EmpUser::oaid, std::string(value)); }
void EmpUser::SetEMULATOR(int value) { Store(&EmpUser::emulator, value); }
void EmpUser::SetIsActive() { Store(&EmpUser::active, 1); }
void EmpUser::SetIsAgreePolicyInfo() { Store(&EmpUser::agree_policy, 1); }
void EmpUser::SetIsStart() {
    // The slot machine founds no empire: the court still has to.
    const bool isLucky = AppConstant::gameType == GameSceneType::Lucky;
    Store(&EmpUser::start_at, isLucky && Data().start_at < 0 ? -1 : TimeHelper::GetTimeStamp10());
}
void EmpUser::SetHeroSevenAt(int stamp) { Store(&EmpUser::hero_seven_at, stamp); }
void EmpUser::SetHeroTaskAt(int stamp) { Store(&EmpUser::hero_task_at, stamp); }
void EmpUser::SetHeroSignAt(int stamp) { Store(&EmpUser::hero_sign_at, stamp); }
void EmpUser::SetTaxRate(float rate) { Store(&EmpUser::tr, rate); }

// The lower bound applies to the answer alone: a stored 3 reads as 5 and stays 3.
float EmpUser::PerCapitaArableLand() { return std::max(GetData().pcal, LeastArableLand); }
void EmpUser::AddPerCapitaArableLand(float value) {
    Store(&EmpUser::pcal, std::min(Data().pcal + value, MostArableLand));
}

void EmpUser::PowerUpdate(float civil, float pow, float hon, float st, float biz, float ap) {
    // The seventh argument selects the overload that does the work; without it this one would call
    // itself endlessly.
    PowerUpdate(civil, pow, hon, st, biz, ap, 0);
}

void EmpUser::PowerUpdate(float pow) { PowerUpdate(0, pow, 0, 0, 0, 0); }

// Here biz comes before ap. All parameters are floats, so swapped arguments still compile.
void EmpUser::PowerUpdate(float civil, float pow, float hon, float st, float biz, float ap, float pcal, float lur) {
    EmpUser &user = Data();
    user.civil += civil;
    user.pow += pow;
    user.hon += hon;
    user.st += st;
    user.biz += biz;
    user.ap += ap;
    user.pcal += pcal;
    user.lur += lur;
    Update();
}

float EmpUser::GetNextLevelScore() {
    const float lv = float(Data().lv);
    return lv + lv * lv;
}

int EmpUser::GetLv(int score) {
    // The search starts at the present level, so the result is never lower. At level 3 the bound
    // is 3 + 9 = 12: a score of 12 stays there, 13 gives level 4. The 64 bits matter from 46341
    // on, whose square no longer fits an int.
    int64_t lv = Data().lv;
    while (lv + lv * lv < score) ++lv;
    return int(lv);
}

void EmpUser::UpdateScore(int num) {
    EmpUser &user = Data();
    user.score += num;
    user.lv_score += num;
    if (const int lv = GetLv(user.lv_score); lv > user.lv) {
        FlashTipsController::Show(FlashTipsType::Upgrade, Format("第{0}级", lv), "恭喜升级!");
        user.lv = lv;
        // Points above the bound are not carried over: at level 1, an lv_score of 7 gives level 3
        // and counting restarts at 0, while score keeps the total.
        user.lv_score = 0;
    }
    Update();
}

void EmpUser::CheckLevel(int num) {
    const int lv = GetLv(num);
    // A lower or equal level changes nothing, and lv_score is left alone.
    if (lv <= Data().lv) return;
    Store(&EmpUser::lv, lv);
    FlashTipsController::Show(FlashTipsType::Successed, "恭喜升级！");
}

void EmpUser::Reset() {
    speed_scale_enemy = speed_scale_soldier = 1;
    isUseWeapon = false;
    // Level, scores and keys are not touched, so they outlast the empire. A start_at of -1 marks
    // that none is founded until SetIsStart stores a time.
    EmpUser &user = Data();
    user.start_at = -1;
    user.month = 1;
    user.civil = user.hon = user.st = user.ap = user.biz = user.ppf = 0.5f;
    user.pow = 0.2f;
    user.wp = 1;
    user.yield = AppConstant::areaYield;
    user.tr = 0;
    user.pcal = 8;
    user.lur = AppConstant::landUseRate;
    EmpResourceHelper::SetPeopleStoreFood(AppConstant::foodStore);
    EmpResourceHelper::SetPeopleStoreGold(AppConstant::goldStore);
    Data().play_at = TimeHelper::GetTimeStamp10();
    Update();
}

void EmpUser::Restart() {
    speed_scale_enemy = speed_scale_soldier = 1;
    isUseWeapon = false;
    // Unlike Reset, this leaves the start, the month and the powers as they are.
    Data().lur = AppConstant::landUseRate;
    ModeServices::restartDefenceLevel();
    Update();
}

int EmpUser::Deploy(int) {
    Update();
    return 0;
}

void EmpUser::HeroActiveTask(const std::string &type, std::function<void(ActiveTask &)> callback) {
    HttpFields fields = BaseHttpHelper::DebugFields();
    fields.emplace_back("type", type);
    // The lambda holds its own copy of the callback, so it does not depend on the caller's object;
    // an empty one is skipped.
    BaseHttpHelper::Call<ActiveTask>("hero/active_task", fields, [callback](ActiveTask &task, const std::string &) {
        if (callback) callback(task);
    });
}

namespace {
std::optional<EmpUserData> dataRow;
}

EmpUserData &EmpUserData::Data() {
    if (!dataRow) dataRow = GetData();
    return *dataRow;
}

// Gives a copy and leaves the cache alone. Changes meant for Update must be made through Data,
// since that is the row it writes.
EmpUserData EmpUserData::GetData() {
    if (auto found = DBController::DB().First<EmpUserData>("SELECT * FROM EmpUserData")) return *found;
    EmpUserData made;
    DBController::DB().Insert(made);
    return made;
}

void EmpUserData::Update() { DBController::DB().Update(Data()); }

}  // namespace Orvane::Game::Lumbrell
