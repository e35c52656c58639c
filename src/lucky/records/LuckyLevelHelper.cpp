/*
 * Runs the timetable of a level: how many spins a period has, what rent ends it, and which enemies
 * and events belong to it. Inits reads these lists from the texts of the current level and sets
 * the counters to 0, so it has to come before the calls that use them. CountSpin and OnPay move
 * SpinCount and payIndex on, and the look-ups choose their entries by these counters. Reaching the
 * level's number of periods ends in success, but OnSuccessed passes the level only when its
 * targets are met.
 */
#include "lucky/records/LuckyLevelHelper.h"

#include "engine/log.h"
#include "lucky/board/GameController.h"
#include "lucky/board/Outcome.h"
#include "lucky/records/Amounts.h"
#include "lucky/records/LuckyUser.h"
#include "lucky/rules/BlockTypeHelper.h"
#include "lucky/rules/LuckyAsset.h"
#include "lucky/rules/RuleText.h"

namespace Orvane::Game::Lumbrell::Lucky {

namespace {

constexpr std::string_view DefaultSpins = "5,5,6,6,7,7,8,8,9,9,10,10,10";
constexpr std::string_view DefaultRents = "25,50,100,150,225,275,375,450,575,650,700,800,1000,1000,1000";
// In endless play the rent rises by a step after every so many periods.
constexpr int EndlessPeriods = 10, EndlessStep = 500;

// Appends the numbers of a list, and its last one again until there are so many.
void ReadSchedule(std::vector<int> &numbers, std::string_view text, size_t least) {
    // The text 5,6 with a least length of 4 becomes 5, 6, 6, 6, and a longer list is not cut.
    // Numbers are appended, so the vector must be cleared before, as Inits does.
    for (const std::string_view piece : RuleText::Split(text, ',')) numbers.push_back(RuleText::ToWhole(piece));
    const int last = numbers.back();
    numbers.resize(std::max(least, numbers.size()), last);
}

// The first entry of a list that passes a test.
template <class T, class Test> std::optional<T> FirstOf(const std::vector<T> &list, const Test &test) {
    const auto found = std::ranges::find_if(list, test);
    return found == list.end() ? std::optional<T>() : *found;
}

// Whether an event waits for the moment when the re-selects have run out.
bool IsExtra(const RandomData &event) { return event.index == RandomData::Extra && event.IsShown(); }

}  // namespace

std::string LuckyLevelHelper::Inits() {
    const auto level = LuckyLevel::CurrentLevel();
    if (!level) return {};
    payIndex = SpinCount = 0;
    isSpinBought = false;
    payMoneys.clear();
    spinNums.clear();
    spinEnemys.clear();
    spinRandoms.clear();
    Log::Guard(" Inits ", [&level] {
        level->targetData = TargetData(level->target_info);
        // Has to follow the assignment above, which would overwrite it. The prefix Lucky is needed
        // because the member function TargetType hides the enum inside this class.
        if (TargetData::AsksForRemovals(level->info)) level->targetData.targetType = Lucky::TargetType::Remove;
        InitOvers(*level);
        InitFilters(*level);
        InitSpinGolds(*level);
        spinEnemys = EnemyData::ReadSchedule(level->spin_enemys);
        spinRandoms = RandomData::ReadEvents(level->lv, level->spin_infos);
    });
    return level->inits;
}

void LuckyLevelHelper::InitOvers(LuckyLevel &level) {
    for (const std::string_view piece : RuleText::Split(level.overs, ',')) {
        if (piece.empty()) continue;
        const auto parts = RuleText::Split(piece, '#');
        // A piece without # gets an empty text, and a type that is named twice keeps its first
        // one.
        level.overDatas.emplace(BlockTypeHelper::GetPropType(parts[0]),
                                parts.size() > 1 ? RuleText::Trim(parts[1]) : "");
    }
}

void LuckyLevelHelper::InitFilters(LuckyLevel &level) {
    for (const std::string_view piece : RuleText::Split(level.filters, ','))
        if (!piece.empty()) level.filterDatas.emplace(BlockTypeHelper::GetPropType(piece), RuleText::Trim(piece));
}

void LuckyLevelHelper::InitSpinGolds(const LuckyLevel &level) {
    ReadSchedule(spinNums, level.spin_nums.empty() ? DefaultSpins : level.spin_nums, size_t(PayNum()));
    // Read second, because the spins set its least length. With the default texts and 16 periods
    // both lists get 16 entries, ending in 10 spins and a rent of 1000.
    ReadSchedule(payMoneys, level.spin_golds.empty() ? DefaultRents : level.spin_golds, spinNums.size());
}

int LuckyLevelHelper::CurrentSpinNum() {
    return spinNums.empty() ? 0 : spinNums[std::min(size_t(CurrentPayIndex()), spinNums.size() - 1)];
}

void LuckyLevelHelper::CountSpin() {
    ++SpinCount;
    isSpinBought = false;
}

int LuckyLevelHelper::PayNum() {
    const auto level = LuckyLevel::CurrentLevel();
    return level ? std::max(level->pay_nums, 1) : 1;
}

int LuckyLevelHelper::CurrentPayMoney() {
    if (payMoneys.empty()) return 0;
    const int period = CurrentPayIndex();
    if (size_t(period) < payMoneys.size()) return payMoneys[size_t(period)];
    // The division drops the remainder, so the rent rises in steps. With 12 periods and the
    // default rents, period 31 adds 500 to the last rent of 1000 and period 32 adds 1000.
    return Sum(payMoneys.back(), std::max(period - PayNum(), 0) / EndlessPeriods * EndlessStep);
}

void LuckyLevelHelper::OnPay(bool isRevive) {
    // Charged before the index moves on, since the amount depends on it. A revive moves on without
    // paying.
    if (!isRevive) LuckyUser::UseMoney(CurrentPayMoney());
    payIndex = CurrentPayIndex() + 1;
    SpinCount = 0;
    using enum PopDialogType;
    // True only when the last required period ends. Endless play goes past this number and queues
    // the dialogs again.
    if (payIndex == PayNum()) {
        Outcome::Successed();
        return GameController::Get()->OpenNow(GameoverSuccessed);
    }
    for (const PopDialogType dialog : {LevelStart, SpinInfos, SelectSymbol, SelectItem})
        GameController::Get()->AddPopQueue(dialog, 1);
}

void LuckyLevelHelper::OnSuccessed() {
    if (!IsFinshedTarget()) return;
    LuckyLevel::PassLevel();
    LuckyLevel::UnlockNext();
}

int LuckyLevelHelper::InitTypeNum() {
    const auto level = LuckyLevel::CurrentLevel();
    return level ? int(level->init_type) : 0;
}

LuckyLevelTargetType LuckyLevelHelper::TargetType() {
    const auto level = LuckyLevel::CurrentLevel();
    return level ? level->target_type : LuckyLevelTargetType::Empty;
}

bool LuckyLevelHelper::IsFinshedTarget() {
    const bool countsAssets = TargetType() == LuckyLevelTargetType::AssetsFinish;
    // A level without targets counts as finished. AssetsFinish compares with the asset count of
    // this moment, the other types with the number booked so far.
    return std::ranges::all_of(LuckyLevel::TargetInfoData(), [countsAssets](const PropTypeInfo &target) {
        return target.targetNum <= (countsAssets ? LuckyAsset::GetAssetNum(target.propType) : target.finishedNum);
    });
}

std::optional<EnemyData> LuckyLevelHelper::CurrentSpinEnemy() {
    // An entry for exactly this spin goes before a range. The ends of a range are excluded, so 4
    // to 8 covers spins 5 to 7.
    if (auto exact = FirstOf(spinEnemys, [](const EnemyData &entry) { return entry.index == SpinCount; })) return exact;
    return FirstOf(spinEnemys,
                   [](const EnemyData &entry) { return entry.minIndex < SpinCount && SpinCount < entry.maxIndex; });
}

std::optional<RandomData> LuckyLevelHelper::CurrentSpinMessageReward() {
    return FirstOf(spinRandoms, [](const RandomData &event) {
        return event.lv == LuckyUser::CurrentLvId() && event.index == payIndex && event.IsShown();
    });
}

std::optional<RandomData> LuckyLevelHelper::GetSpinMessageRewardEx() {
    const auto found = std::ranges::find_if(spinRandoms, IsExtra);
    if (found == spinRandoms.end() || LuckyLevel::IsReSelectAd()) return {};
    // Copied before the erase, which invalidates the iterator. Erasing the event keeps it from
    // being handed out again.
    const RandomData event = *found;
    spinRandoms.erase(found);
    return event;
}

bool LuckyLevelHelper::CheckSpinMessageRewardEx() {
    // Only asks and leaves the event in the list. Unlike the getter, it also requires that
    // ReSelect is down to 0.
    return !LuckyLevel::IsReSelectAd() && LuckyUser::ReSelect() <= 0 && std::ranges::any_of(spinRandoms, IsExtra);
}

std::optional<RandomData> LuckyLevelHelper::CurrentSpinRevive() {
    return FirstOf(spinRandoms, [](const RandomData &event) {
        // Neither the period nor IsShown matters here, and the event stays in the list.
        return event.lv == LuckyUser::CurrentLvId() && event.randomType == RandomType::Revive;
    });
}

}  // namespace Orvane::Game::Lumbrell::Lucky
