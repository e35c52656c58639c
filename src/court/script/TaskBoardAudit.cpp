#include "court/script/TaskBoardAudit.h"

#include <algorithm>
#include <cmath>
#include <stdexcept>
#include <utility>

#include "court/hall/hud/UIController.h"
#include "court/ui/tasks/TaskCard.h"
#include "data/player/EmpUser.h"
#include "data/purse/EmpResource.h"
#include "data/purse/EmpResourceHelper.h"
#include "empire/Db.h"
#include "empire/records/HallDebitHistory.h"
#include "empire/records/HallTask.h"
#include "engine/format.h"
#include "engine/game.h"
#include "engine/log.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru::TaskBoardAudit {

namespace {

// The name of the first city that is not held; empty when all are.
std::string NextCity() { return Db().Text("SELECT name FROM EmpCity WHERE status < 1 ORDER BY city_id LIMIT 1"); }

// The debts whose day has come.
std::vector<HallDebitHistory> DueDebts() {
    return Db().List<HallDebitHistory>("SELECT * FROM HallDebitHistory WHERE due_day <= ?", EmpUser::Day());
}

// Whether all that is owed to a debt's lender, with interest, is more than the treasury holds.
bool IsBeyondTreasury(const HallDebitHistory &debt) {
    const auto due = [&debt](const std::string &stock, float percent) {
        const double owed =
            Db().Double("SELECT sum(" + stock + ") FROM HallDebitHistory WHERE debit_id = ?", debt.debit_id);
        return owed * std::pow(1 + percent / 100.0, debt.date);
    };
    return due("food", debt.food_ir) > EmpResource::FoodRealValue() ||
           due("gold", debt.gold_ir) > EmpResource::GoldRealValue();
}

// Whether the books still show what a task was listed for.
bool HasCause(const HallTask &task) {
    switch (task.task_type) {
    case TaskType::Defence: return !NextCity().empty() && task.info == NextCity() + "被围困";
    case TaskType::DueDebt: return !DueDebts().empty();
    case TaskType::ResourceEmpty: return std::ranges::any_of(DueDebts(), IsBeyondTreasury);
    case TaskType::FarmerToSoldier:
        return !NextCity().empty() && EmpResourceHelper::SoldierRealValue() < float(task.num);
    case TaskType::EmpireSecurity:
        return Db().Int("SELECT count(DISTINCT officer_type) FROM HallOfficer WHERE officer_type IN (3, 4)") < 2;
    default: return true;
    }
}

// The number on the HUD's task button; 0 while it shows none.
std::string Badge() {
    const Ref<Object> badge = UIController::Get()->taskFlagObj;
    return badge->IsActiveSelf() ? badge->GetBelow<Text>()->text : "0";
}

// Audits in the frame in which a month has turned.
class MonthWatch : public Component {
public:
    // Compares the month with that of the last frame.
    void LateFrame() override {
        const int before = std::exchange(month, EmpUser::Month());
        if (month != before + 1 || !UIController::Get()) return;
        for (const std::string &finding : Findings())
            Log::Error(Format("task board in month {0}: {1}", month, finding));
    }

private:
    int month = -1;
};

COMPONENT_NAMED(MonthWatch, "ZurezaDeru.MonthWatch");

// audit_tasks
void AuditCommand(const std::vector<std::string> &) {
    if (const std::vector<std::string> findings = Findings(); !findings.empty())
        throw std::runtime_error(Join(findings, "; "));
}

const ScriptCommandEntry command("audit_tasks", AuditCommand);

}  // namespace

std::vector<std::string> Findings() {
    std::vector<std::string> findings;
    int waiting = 0;
    bool listsSiege = false;
    for (const HallTask &task : Db().List<HallTask>("SELECT * FROM HallTask WHERE open > 0")) {
        const std::string kind = EnumName(task.task_type);
        listsSiege |= task.task_type == TaskType::Defence;
        if (!HasCause(task)) findings.push_back(kind + " has outlived its cause");
        if (task.status >= 0) continue;
        ++waiting;
        if (!TaskCard::Of(task)) findings.push_back(kind + " has no cell");
    }
    if (!listsSiege && !NextCity().empty()) findings.push_back(NextCity() + " has no task");
    if (Badge() != std::to_string(waiting))
        findings.push_back(Format("the badge shows {0} for {1} tasks", Badge(), waiting));
    return findings;
}

void RunEachMonth() {
    const Ref<Object> watch = NewObject("task board audit");
    watch->Add<MonthWatch>();
    KeepAcrossScenes(watch);
}

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru::TaskBoardAudit
