/*
 * Keeps the player's progress per level in the database and the level being played in memory. Most
 * changes go through CurrentLevel, which caches one row, and do nothing if there is none. Target
 * counts, multipliers and advert counts change only that cached object, while CountPlay, PassLevel
 * and Save also write it back. Save closes a run: it settles the status, tells the server and then
 * merges the result into the row.
 */
#include "lucky/records/LuckyLevel.h"

#include "engine/format.h"
#include "lucky/board/AssetController.h"
#include "lucky/board/GameController.h"
#include "lucky/board/Outcome.h"
#include "lucky/records/Amounts.h"
#include "lucky/records/LuckyLevelHelper.h"
#include "lucky/records/LuckyServer.h"
#include "lucky/records/LuckyUser.h"
#include "lucky/rules/RuleTables.h"

namespace Orvane::Game::Lumbrell::Lucky {

RECORD(LuckyLevel);

namespace {

// Runs a change of the target counts. When it completes a level whose rents are paid, the level is won at once, and the
// success view tells of it when its turn comes.
template <class Change> void CountTarget(const Change &change) {
    const auto level = LuckyLevel::CurrentLevel();
    if (!level) return;
    // Has to be read before the change. Only the step from unmet to met targets wins the level, so
    // further symbols after that do not win it again.
    const bool isAwaited = LuckyLevelHelper::IsFinshedLevel() && !LuckyLevelHelper::IsFinshedTarget();
    change(level->targetData);
    if (!isAwaited || !LuckyLevelHelper::IsFinshedTarget()) return;
    Outcome::Successed();
    GameController::Get()->AddPopQueue(PopDialogType::GameoverSuccessed, 1);
}

// The row of a level, or nothing.
std::shared_ptr<LuckyLevel> StoredLevel(ThemeType theme, int lv) {
    return FirstRow<LuckyLevel>("SELECT * FROM LuckyLevel WHERE theme_type = ? AND lv = ?", theme, lv);
}

// The status that a successful run gives the current level.
int StatusOfSuccess() {
    // Unless the targets must be met, a success counts as Passed whatever their state. With
    // MustFinish and unmet targets the level stays Open.
    if (LuckyLevelHelper::TargetType() != LuckyLevelTargetType::MustFinish) return LuckyLevel::Passed;
    return LuckyLevelHelper::IsFinshedTarget() ? LuckyLevel::PassedWithTargets : LuckyLevel::Open;
}

}  // namespace

std::vector<LuckyLevel> LuckyLevel::GetLevels() {
    return GameDatabase().List<LuckyLevel>("SELECT * FROM LuckyLevel WHERE theme_type = ? ORDER BY lk_level_id ASC",
                                           AppConstant::LuckyThemeType());
}

std::shared_ptr<LuckyLevel> LuckyLevel::GetLevel(int lv) { return StoredLevel(AppConstant::LuckyThemeType(), lv); }

void LuckyLevel::Update(const LuckyLevel &level) { GameDatabase().Update(level); }

void LuckyLevel::Add(LuckyLevel level) {
    // With a best level of 4, levels up to 4 become Passed and level 5 becomes Locked; the status
    // passed in is ignored.
    level.status = LuckyUser::BestLevel() < level.lv ? Locked : Passed;
    const auto stored = StoredLevel(level.theme_type, level.lv);
    if (!stored) return GameDatabase().Insert(level);
    // For a level that is stored already, its id and the player's counts are kept, while the other
    // fields come from the new definition.
    for (const auto own : {&LuckyLevel::lk_level_id, &LuckyLevel::best_spin, &LuckyLevel::copper, &LuckyLevel::play,
                           &LuckyLevel::successed, &LuckyLevel::failed})
        level.*own = (*stored).*own;
    Update(level);
}

void LuckyLevel::Add(const std::vector<LuckyLevel> &levels) {
    for (const LuckyLevel &level : levels) Add(level);
}

// Counts over all themes, unlike GetLevels.
bool LuckyLevel::Play() { return GameDatabase().Int("SELECT count(*) FROM LuckyLevel WHERE status > 0") > 0; }

std::shared_ptr<LuckyLevel> LuckyLevel::CurrentLevel() {
    const int lv = LuckyUser::CurrentLvId();
    // The row is read again only when the level number changes, so unsaved changes to the cached
    // object last until then.
    if (!_currentLevel || _currentLevel->lv != lv) _currentLevel = GetLevel(lv);
    return _currentLevel;
}

const LuckyLevel &LuckyLevel::Present() {
    // Stands in when there is no current level, so callers always get a reference. One to the
    // cached level holds only while that level stays cached.
    static const LuckyLevel blank;
    return CurrentLevel() ? *_currentLevel : blank;
}

void LuckyLevel::MultiplyHighMulti(float factor) {
    if (const auto level = CurrentLevel()) level->high_multi *= factor;
}

void LuckyLevel::CountPlay() {
    const auto level = CurrentLevel();
    if (!level) return;
    ++level->play;
    Update(*level);
}

void LuckyLevel::PassLevel() {
    const auto level = CurrentLevel();
    if (!level) return;
    level->status = Passed;
    Update(*level);
}

void LuckyLevel::UnlockNext() {
    // Only a row with a negative status is opened, so a next level that was opened or passed
    // before keeps its status.
    GameDatabase().Execute("UPDATE LuckyLevel SET status = ? WHERE theme_type = ? AND lv = ? AND status < 0", Open,
                           AppConstant::LuckyThemeType(), LuckyUser::CurrentLvId() + 1);
}

void LuckyLevel::Save(bool isSuccessed, int lv, int best_spin, int copper, int status) {
    const auto level = CurrentLevel();
    if (!level) return;
    // On success the status passed in is replaced, and this must happen before it is sent to the
    // server.
    if (isSuccessed) status = StatusOfSuccess();
    // Sends the figures of this run, before they are merged into the totals below.
    SubmitLevelData(lv, best_spin, copper, status);
    // A status above Open is left alone, so a failed run cannot take back a level that was passed.
    if (level->status <= Open) level->status = status;
    ++(isSuccessed ? level->successed : level->failed);
    // Winning is not enough to raise the best level; the targets must be met as well.
    if (isSuccessed && LuckyLevelHelper::IsFinshedTarget()) LuckyUser::RaiseBestLevel(level->lv);
    // The best spin is a maximum, whereas copper adds up over the runs.
    level->best_spin = std::max(level->best_spin, best_spin);
    level->copper = Sum(level->copper, copper);
    Update(*level);
}

void LuckyLevel::SubmitLevelData(int lv, int best_spin, int copper, int status) {
    const HttpFields fields = {{"lv", std::to_string(lv)},
                               {"best_spin", std::to_string(best_spin)},
                               {"copper", std::to_string(copper)},
                               {"status", std::to_string(status)},
                               LuckyServer::Theme()};
    LuckyServer::Tell("lucky_levels/record_lucky_user_levels", fields);
}

void LuckyLevel::AddReviveAd(int num) {
    // Adds to the count, while SetReSelectAd replaces its value; neither writes the row.
    if (const auto level = CurrentLevel()) level->reReviveAd += num;
}

void LuckyLevel::SetReSelectAd(int num) {
    if (const auto level = CurrentLevel()) level->reSelectAd = num;
}

void LuckyLevel::GetProp(PropType propType) {
    // The asset is added inside the counted change, so without a current level the player receives
    // nothing.
    CountTarget([propType](TargetData &targets) {
        AssetController::AddAsset(propType, 1);
        targets.Add(propType);
    });
}

void LuckyLevel::RemoveProp(PropType propType) {
    CountTarget([propType](TargetData &targets) { targets.Remove(propType); });
}

std::string LuckyLevel::TargetInfo() {
    std::string text;
    // A target of 5 猫 with 2 finished gives "3猫,", and the whole text is then "<3猫,>". Going
    // beyond a target shows 0, not a negative number.
    for (const PropTypeInfo &target : TargetInfoData())
        text += Format("{0}{1},", std::max(0, target.targetNum - target.finishedNum), target.name);
    // Without targets the text stays empty and gets no brackets.
    return text.empty() ? text : "<" + text + ">";
}

}  // namespace Orvane::Game::Lumbrell::Lucky
