/*
 * Sorts the due debts by age: recent ones are asked for through LogicEventController, while older
 * ones bring a bandit raid and are then deleted. RepayFailed only carries out the raid; removing
 * the debt is left to its caller.
 */
#include "empire/sim/LogicDebitController.h"

#include <vector>

#include "data/player/EmpUser.h"
#include "data/player/ProcessRecorder.h"
#include "empire/records/HallHistory.h"
#include "empire/records/HallUrgentTask.h"
#include "empire/records/Narration.h"
#include "empire/records/TaskHelper.h"
#include "empire/sim/LogicEventController.h"
#include "empire/sim/LogicMobController.h"
#include "empire/sim/LogicPopularFeelingController.h"
#include "engine/format.h"
#include "engine/time.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru::LogicDebitController {

void DueDebit() {
    const std::vector<HallDebitHistory> debts = HallDebitHistory::GetDueDebits();
    for (const HallDebitHistory &debt : debts) {
        // A debt due in month 5 is still asked for in months 5 and 6, and fails from month 7 on.
        if (debt.due_month + 1 >= EmpUser::Month()) {
            LogicEventController::DebtPaymentComeOn(debt);
            continue;
        }
        // The raid comes before the deletion, so a raid that throws leaves the debt in place.
        RepayFailed(debt);
        HallDebitHistory::Delete(debt);
    }
    if (!debts.empty()) TaskHelper::OnDueDebitStart(DueDebtTask);
}

void RepayFailed(const HallDebitHistory &history) {
    // Whole hundreds, between 20000 and 50000.
    const int bandits = Random::Range(200, 500) * 100;
    ProcessRecorder::Clean();
    Narrate(Format("拒绝还债,敌国派出{0}土匪进行攻打你的皇城", bandits));
    Narrate(Format("土匪增加{0}个", bandits));
    LogicPopularFeelingController::PPF(TaskType::Empty, -Random::Range(0.05f, 0.1f));
    HallHistory::Add(HistoryType::Disaster, Format("拒绝还债,{0}派出{1}土匪进行攻打", history.country, bandits));
    // The debt's id goes along as text, though DueDebit deletes that row right afterwards.
    LogicMobController::AddMob(bandits, Format("{0}派出的强盗催债", history.country), UrgentTaskType::MobMurder, 0,
                               std::to_string(history.debit_history_id));
}

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru::LogicDebitController
