/*
 * Turns what happens at court into changes of the task board's rows. An entry point picks one of
 * the prepared moves and hands it to Apply, which changes the row, saves it and counts the badge.
 * Tasks end in two ways: an entry point closes its row when told that the work is done, or
 * CloseSettled finds in the books that the cause has gone. Where a task stands for an order in
 * another table, the order is added before the row is listed.
 */
#include "empire/records/TaskHelper.h"

#include <algorithm>
#include <functional>
#include <optional>

#include "data/purse/EmpResourceHelper.h"
#include "empire/records/BaseTask.h"
#include "empire/records/Debts.h"
#include "empire/records/EmpCity.h"
#include "empire/records/HallDebitHistory.h"
#include "empire/records/HallOfficer.h"
#include "empire/records/HallTaskChallenge.h"
#include "empire/records/HallTaskMiner.h"
#include "empire/records/OfficerOrder.h"
#include "empire/sim/LogicAgroProductivityController.h"
#include "empire/sim/LogicFinanceController.h"
#include "engine/format.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru::TaskHelper {

namespace {

// The sign is what counts: a row is closed below 0, so a stored 0 is neither closed for WhenClosed
// nor open for the food check.
constexpr int Listed = 1, Unlisted = -1;

// Where a move leaves a row in the list.
enum class Place { Kept, OnTop, BesideTop };

// What an entry point does to its row; what it leaves out is kept.
struct Move {
    std::optional<int> open, status;
    Place place = Place::Kept;
    // Skips the whole move, its edit included, unless the row is closed.
    bool onlyWhenClosed = false;
};

// Changes nothing by itself, but Apply still runs the edit, saves the row and counts the badge.
constexpr Move Keep{};
constexpr Move OnTop{Listed, {}, Place::OnTop};
constexpr Move OnTopWaiting{Listed, BaseTask::Waiting, Place::OnTop};
constexpr Move OnTopHandled{Listed, BaseTask::Done, Place::OnTop};
constexpr Move WhenClosed{Listed, BaseTask::Waiting, Place::BesideTop, true};
constexpr Move UnderWay{Listed, BaseTask::UnderWay};
constexpr Move Handled{Listed, BaseTask::Done};
constexpr Move Unlist{Unlisted};
// Also sets the status back to waiting, so the next opening doesn't inherit an old one. Unlist
// leaves the status alone.
constexpr Move Close{Unlisted, BaseTask::Waiting};

using Edit = std::function<void(HallTask &)>;

// Makes a move with a row, saves it and counts the badge.
void Apply(HallTask &task, const Move &move, const Edit &edit = {}) {
    // A trigger that repeats while its cause lasts must not reset the progress or the place of a
    // row that is open.
    if (move.onlyWhenClosed && task.open >= 0) return;
    task.open = move.open.value_or(task.open);
    task.status = move.status.value_or(task.status);
    // With a highest seq of 7, OnTop gives 8 and BesideTop gives 7.
    if (move.place != Place::Kept) task.seq = HallTask::GetMaxSeq() + (move.place == Place::OnTop ? 1 : 0);
    // Runs after the move, so it may override what the move has set, and before the update, so
    // both are saved together.
    if (edit) edit(task);
    HallTask::Update(task);
    HallTask::GetUndoNum();
}

// Makes a move with the row of a kind, if there is one.
void Apply(TaskType type, const Move &move, const Edit &edit = {}) {
    if (auto task = HallTask::GetTask(type)) Apply(*task, move, edit);
}

// Lets a row stand for a policy or duty.
Edit For(OfficerTaskType officerTaskType) {
    // Captures by value, since the returned function outlives this parameter.
    return [officerTaskType](HallTask &task) { task.officer_task_type = officerTaskType; };
}

// Calls the defence task after a city.
void NameCity(HallTask &task, const EmpCity &city) { task.place = task.info = Format("{0}被围困", city.name); }

// Lists the siege of a city, if there is one.
void Besiege(const std::optional<EmpCity> &city, const Move &move = OnTopWaiting) {
    if (city) Apply(TaskType::Defence, move, [&](HallTask &task) { NameCity(task, *city); });
}

// Whether a due debt is more than the treasury can pay.
bool IsShortOfDebt() {
    // Tests each debt alone, not their sum: with 100 in the treasury, two due debts of 60 don't
    // count as short. Without a due debt the answer is false.
    return std::ranges::any_of(HallDebitHistory::GetDueDebits(),
                               [](const HallDebitHistory &debt) { return !Debits::CanPay(Debits::AmountDue(debt)); });
}

// Whether the army is smaller than a task asks for and than the next city still needs.
bool IsShortOfSoldiers(const HallTask &task) {
    const auto city = EmpCity::GetNotActivatedCity();
    // If the task asks for 500 and the city needs 800 but has 600, 200 are wanted. Without a city
    // 0 are wanted, so the task counts as settled.
    const int wanted = city ? std::min(task.num, city->req_soldier_num - city->soldier_num) : 0;
    return EmpResourceHelper::SoldierRealValue() < float(wanted);
}

// Whether the people grow less than keeps them from famine.
bool IsShortOfFood() {
    return LogicAgroProductivityController::GetHungerRate(true) > LogicAgroProductivityController::FamineRate;
}

// Whether somebody holds an office.
bool IsHeld(BlockOfficerType office) { return HallOfficer::GetOfficer(office) != nullptr; }

// Whether the books no longer show what a task was listed for. Other kinds end only by being done.
bool IsSettled(const HallTask &task) {
    switch (task.task_type) {
    case TaskType::Defence: return !EmpCity::GetNotActivatedCity();
    case TaskType::DueDebt: return HallDebitHistory::GetDueDebits().empty();
    case TaskType::ResourceEmpty: return !IsShortOfDebt();
    case TaskType::FarmerToSoldier: return !IsShortOfSoldiers(task);
    case TaskType::IncreaseFoodProduction: return !IsShortOfFood();
    case TaskType::EmpireSecurity:
        return IsHeld(BlockOfficerType::GongChengXiang) && IsHeld(BlockOfficerType::GongTaiWei);
    // Only a waiting row ends for want of an order; one marked as handled stays.
    case TaskType::Miner: return task.status == BaseTask::Waiting && !HallTaskMiner::GetTask();
    default: return false;
    }
}

// Cuts a row's tie to its order.
void DropKey(HallTask &task) { task.task_key.clear(); }

}  // namespace

void PolicyTaskStart(OfficerTaskType officerTaskType) { Apply(TaskType::Policy, OnTop, For(officerTaskType)); }
void WeaponsFactoryTaskStart() { Apply(TaskType::WeaponsFactory, OnTop); }
void ChallengeTaskStart() { Apply(TaskType::IdiomChallenge, OnTop); }
void OfficerRewardTaskStart() { Apply(TaskType::OfficerReward, OnTopHandled); }
void TaxTaskStart() { Apply(TaskType::Tax, OnTopHandled); }
void OnFoodCrisisStart() { Apply(TaskType::IncreaseFoodProduction, WhenClosed); }
void OnWorshipSystemStart() { Apply(TaskType::WorshipSystem, WhenClosed); }
void OnPolulPolicyStart(OfficerTaskType officerTaskType) {
    Apply(TaskType::PopulPolicy, WhenClosed, For(officerTaskType));
}
void OnDueDebitStart(OfficerTaskType officerTaskType) {
    if (!HallDebitHistory::GetDueDebits().empty()) Apply(TaskType::DueDebt, WhenClosed, For(officerTaskType));
}
void OnResourceEmptyStart(OfficerTaskType officerTaskType) {
    Apply(TaskType::ResourceEmpty, WhenClosed, For(officerTaskType));
}
void OnGetEmpireSecurityStart() { Apply(TaskType::EmpireSecurity, WhenClosed); }
void TaxTasksFinished() { Apply(TaskType::Tax, Close); }
void ImpeachTasksFinished() { Apply(TaskType::OfficerImpeach, Close); }
void OnWorshipSystemFinished() { Apply(TaskType::WorshipSystem, Close); }
void OnPolulPolicyFinished() { Apply(TaskType::PopulPolicy, Close); }
void TaskFinished(HallTask &task) { Apply(task, Close); }

void MinerTaskStart(const std::string &task_key) {
    // MinerTaskFinished finds the row again by this key.
    Apply(TaskType::Miner, OnTop, [&](HallTask &task) { task.task_key = task_key; });
}

void MinerTaskStart(const HallNote &note) {
    HallTaskMiner::AddTask(note);
    Apply(TaskType::Miner, OnTopHandled, [&](HallTask &task) { task.info = note.info; });
}

void MinerHerbsStart(const HallNote &note, BlockPropType type) {
    // The order comes first: CloseSettled closes a waiting miner row that has no order behind it.
    HallTaskMiner::MinerHerbsStart(note, type);
    Apply(TaskType::Miner, OnTopWaiting, [&](HallTask &task) {
        task.name = note.name.empty() ? "采集草药" : note.name;
        task.info = note.info.empty() ? note.note : note.info;
    });
}

void ImpeachTaskStart(BlockOfficerType officer_type, ImpeachType impeach_type) {
    HallTaskOfficerImpeach::Add(officer_type, impeach_type);
    Apply(TaskType::OfficerImpeach, OnTopHandled);
}

void DefenceTaskStart(const HallNote &) { Besiege(EmpCity::GetNotActivatedCity()); }

void DefenceTaskStart(const std::string &) { Besiege(EmpCity::GetAttackingCity()); }

void FiscalDeficitTask() {
    const bool inDeficit = LogicFinanceController::FinanceBalance().food_result < 0;
    // A balance of exactly 0 closes the task. While the deficit lasts, each call lifts the row to
    // the top again.
    Apply(TaskType::FiscalDeficit, inDeficit ? OnTopWaiting : Close);
}

void OnFarmerToSoldierStart(int num) {
    // The number is set only when the row opens: a call for 800 while 500 are asked for leaves
    // 500.
    Apply(TaskType::FarmerToSoldier, WhenClosed, [num](HallTask &task) { task.num = num; });
}

void PolicyTaskFinished(OfficerTaskType officerTaskType) {
    auto task = HallTask::GetTask(TaskType::Policy);
    // The row may stand for another policy by now, which must stay listed.
    if (!task || task->officer_task_type != officerTaskType) return;
    task->officer_task_type = OfficerTaskType::Empty;
    task->seq = -1;
    Apply(*task, Unlist);
}

void MinerTaskFinished(const std::string &task_key) {
    // An order without a key would match the first row that has none either.
    if (task_key.empty()) return;
    // The row stays listed as handled, but without its key the same order can't find it twice.
    if (auto task = HallTask::GetTask(task_key)) Apply(*task, Handled, DropKey);
}

void ChallengeTaskFinished() {
    if (HallTaskChallenge::GetTask()) Apply(TaskType::IdiomChallenge, Close);
}

void CheckOfficerRewardTasks() {
    if (!HallTaskOfficerReward::GetTask()) Apply(TaskType::OfficerReward, Close);
}

void OnFoodCrisisCheck() {
    auto task = HallTask::GetTask(TaskType::IncreaseFoodProduction);
    if (!task) return;
    if (!IsShortOfFood()) return Apply(*task, Close);
    // A closed row is not opened here; only OnFoodCrisisStart does that.
    Apply(*task, task->open > 0 ? UnderWay : Keep);
}

void OnDueDebitFinished() {
    if (HallDebitHistory::GetDueDebits().empty()) Apply(TaskType::DueDebt, Close);
}

void OnResourceEmptyFinished() {
    if (!IsShortOfDebt()) Apply(TaskType::ResourceEmpty, Close);
}

void OnEmpireSecurityFinished() {
    const bool hasChancellor = IsHeld(BlockOfficerType::GongChengXiang);
    const bool hasCommandant = IsHeld(BlockOfficerType::GongTaiWei);
    // With neither office held the row is left as it is. With one held, the move also lists a row
    // that was closed.
    if (hasChancellor || hasCommandant)
        Apply(TaskType::EmpireSecurity, hasChancellor && hasCommandant ? Close : UnderWay);
}

void OnFarmerToSoldierFinished() {
    auto task = HallTask::GetTask(TaskType::FarmerToSoldier);
    // Compares with the full number asked for, while IsShortOfSoldiers may settle for the smaller
    // need of the next city.
    if (task && EmpResourceHelper::SoldierRealValue() >= float(task->num)) {
        task->num = 0;
        return Apply(*task, Close);
    }
    HallTask::GetUndoNum();
}

void DefenceTaskFinished() {
    // The city just won must be stored as active before this call, or it would be named again as
    // the next.
    const auto next = EmpCity::GetNotActivatedCity();
    if (!next) return Apply(TaskType::Defence, Close, DropKey);
    // Keeps the row's place and status, so the defence runs on from city to city. Closing after
    // the last one leaves both counters as they are.
    Apply(TaskType::Defence, Keep, [&](HallTask &task) {
        ++task.num;
        ++task.finish_num;
        NameCity(task, *next);
    });
}

void CloseSettled() {
    for (HallTask &task : HallTask::GetTasks())
        if (IsSettled(task)) Apply(task, Close);
}

void Repair() {
    Apply(TaskType::WorshipSystem, Keep, For(OfficerTaskType::PolicyWorshipSystem));
    // Lists the siege without touching its status or place, so progress already stored survives
    // the repair.
    Besiege(EmpCity::GetAttackingCity(), Move{Listed});
    // Comes last, so that it also judges the siege just listed.
    CloseSettled();
}

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru::TaskHelper
