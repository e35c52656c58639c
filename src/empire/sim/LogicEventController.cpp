/*
 * Takes due events from the queue one at a time, deletes each and hands it to a handler, which has
 * a memorial made and reported through memorialHooks. Some handlers also write history, messages
 * or task counters, or send a mob. Poll's result is the pause before the next round, so the timer
 * and the queue set the pace together. Debts and threats of siege do not pass through the queue.
 */
#include "empire/sim/LogicEventController.h"

#include <optional>
#include <vector>

#include "data/modes/CourtTypes.h"
#include "data/player/EmpUser.h"
#include "data/purse/EmpResourceHelper.h"
#include "empire/CourtHooks.h"
#include "empire/records/EmpCity.h"
#include "empire/records/HallHistory.h"
#include "empire/records/HallMessage.h"
#include "empire/records/HallNote.h"
#include "empire/records/HallTask.h"
#include "empire/records/HallUrgentTask.h"
#include "empire/records/RecordTypes.h"
#include "empire/records/TaskHelper.h"
#include "empire/sim/LogicAgroProductivityController.h"
#include "empire/sim/LogicMobController.h"
#include "engine/time.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

COMPONENT_NAMED(LogicEventController, "ZurezaDeru.LogicEventController");

namespace {

// Has the memorial of an event made and brought, and gives it.
std::optional<HallNote> Report(EventType type) {
    // A type for which no note is made is not reported, and callers then have no text to log or
    // keep.
    const auto note = memorialHooks.createNote(type);
    if (note) memorialHooks.report(*note);
    return note;
}

// Reports an event and keeps its summary among the messages.
void ReportWithMessage(EventType type) {
    if (const auto note = Report(type)) HallMessage::Add(note->info);
}

}  // namespace

Routine LogicEventController::TimingProcess() {
    co_await PollSeconds;
    // Before the reign starts Poll is not called at all, so due events stay in the queue and the
    // start is looked for every 2 seconds.
    while (true) {
        // An event that came before the reign began would be lost with the hall in which it is founded.
        const int wait = EmpUser::Data().start_at < 0 ? PollSeconds : Poll();
        co_await wait;
    }
}

int LogicEventController::Poll() {
    const std::vector<HallEventQueue> due = HallEventQueue::GetEmpEventQueuesLimit1(HallEventQueue::Ticks());
    if (due.empty()) {
        if (EmpResourceHelper::SoldierRealValue() < SafeArmy) WarFallen();
        // An empty queue brings a pause of 22 seconds, while a raised event brings one of 2, so
        // events due together follow each other quickly.
        return IdleSeconds + PollSeconds;
    }
    // Deleted first, so that an event that fails is not raised again at every start.
    HallEventQueue::Delete(due.front());
    // A type without a case here is dropped silently, as its row is already deleted. The copy in
    // the list is still good for reading the city.
    switch (due.front().event_type) {
    case EventType::FoodCrisis: FoodCrisis(); break;
    case EventType::WarPlunderDefence: DefencePlunder(); break;
    case EventType::WarSiegeDefence: SiegeDefence(); break;
    case EventType::WarForcedCedeTerritory: ForcedCedeTerritory(due.front()); break;
    default: break;
    }
    return PollSeconds;
}

void LogicEventController::InitEvent() {
    // Deleting by type first keeps a repeated call from queueing a second siege.
    HallEventQueue::Delete(EventType::WarSiegeDefence);
    HallEventQueue::Add(EventType::WarSiegeDefence);
}

void LogicEventController::DebtPaymentComeOn(const HallDebitHistory &history) {
    if (const auto note = memorialHooks.createDebtNote(history)) memorialHooks.report(*note);
}

void LogicEventController::FoodCrisis() {
    TaskHelper::OnFoodCrisisStart();
    Report(EventType::FoodCrisis);
    HallHistory::Add(HistoryType::FoodCrisis, "发生粮食危机！");
    // Without the task's row the counters are skipped, but the memorial and the history entry are
    // still made.
    if (auto task = HallTask::GetTask(TaskType::IncreaseFoodProduction)) {
        ++task->report_num;
        task->tigger_num = 0;
        HallTask::Update(*task);
    }
    // The queue brings it up to half a minute late.
    if (!LogicAgroProductivityController::IsFamineOver())
        LogicMobController::AddMob(Random::Range(10, 80), "粮食危机产生的饥民", UrgentTaskType::MobHunger);
}

void LogicEventController::DefencePlunder() { Report(EventType::WarPlunderDefence); }

void LogicEventController::SiegeDefence() {
    if (const auto note = Report(EventType::WarSiegeDefence)) HallHistory::Add(HistoryType::Log, note->info);
}

void LogicEventController::ForcedCedeTerritory(const HallEventQueue &row) {
    const auto city = EmpCity::GetCity(row.city_id);
    // The comparison relies on the order of the status values: Held and anything above it ends the
    // demand, as does a city that is not found.
    if (city && city->status < EmpCity::Held) ReportWithMessage(EventType::WarForcedCedeTerritory);
}

void LogicEventController::WarFallen() {
    if (EmpCity::GetAttackingCity()) ReportWithMessage(EventType::WarFallen);
}

void LogicEventController::WarAggress() {
    auto task = HallTask::GetTask(TaskType::Defence);
    // Without a defence task the threat is neither counted nor reported.
    if (!task) return;
    ++task->tigger_num;
    // The report count serves as a flag: the first call sets both counters going, later ones raise
    // only the trigger count.
    if (task->report_num < 1) {
        Report(EventType::WarAggress);
        ++task->report_num;
        HallHistory::Add(HistoryType::Log, "发起攻城挑衅！");
    }
    HallTask::Update(*task);
}

void LogicEventController::Normal() {
    auto note = memorialHooks.createNote(EventType::Plague);
    if (!note) return;
    note->sub_title = "粮食危机";
    memorialHooks.report(*note);
}

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
