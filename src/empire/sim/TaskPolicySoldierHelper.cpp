/*
 * Carries out the court's military orders: founding army and guard, recruiting and discharging. An
 * order fetches its duty or policy row, ends early with 1 when there is none, and otherwise
 * narrates, pays and applies the row's effects. The price functions read the same rows without
 * paying, so a change to an order's cost must be made in its price too. `OnPower` and `OnGuard`
 * wrap orders that neither clear nor show the narration themselves.
 */
#include "empire/sim/TaskPolicySoldierHelper.h"

#include <algorithm>
#include <cmath>
#include <optional>
#include <string_view>

#include "data/modes/CourtTypes.h"
#include "data/player/EmpUser.h"
#include "data/player/ProcessRecorder.h"
#include "data/purse/BlockPropType.h"
#include "data/purse/EmpResourceHelper.h"
#include "data/purse/EmpResourceUseHelper.h"
#include "empire/records/BaseTask.h"
#include "empire/records/HallOfficerTask.h"
#include "empire/records/HallTaskPolicy.h"
#include "empire/records/Narration.h"
#include "empire/records/TaskHelper.h"
#include "empire/sim/LogicFinanceController.h"
#include "empire/sim/LogicOfficerController.h"
#include "empire/sim/PolicyCourse.h"
#include "engine/format.h"
#include "engine/maths.h"
#include "foundation/ui/ProcessRecordsController.h"
#include "foundation/util/Utils.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

namespace {

constexpr BlockOfficerType Commandant = BlockOfficerType::GongTaiWei, GuardChief = BlockOfficerType::QingLangZhongLing;

// The grand commandant's duty to found the army.
std::optional<HallOfficerTask> ArmyDuty() {
    return HallOfficerTask::GetTask(Commandant, OfficerTaskType::GongTaiweiTaskFoundArmy);
}

// The guard chief's duty to found the guard.
std::optional<HallOfficerTask> GuardDuty() {
    return HallOfficerTask::GetTask(GuardChief, OfficerTaskType::LangZhongLingTasksFoundGuarder);
}

// Asks for gold and grain in a line, and pays them.
void AskAndPay(std::string_view line, FinanceType type, BlockOfficerType office, float gold, float food) {
    Narrate(Format(line, Utils::FamatNumber0(gold), Utils::FamatNumber0(food)));
    LogicFinanceController::Pay(type, office, gold, food);
}

// Adds soldiers now, and more in every second to come.
void Enlist(int soldiers, int perSecond) {
    EmpResourceHelper::AddSoldierGrow(float(soldiers));
    PolicyCourse::AddGrowth(BlockPropType::PeopleSoldier, float(perSecond));
}

}  // namespace

// A status of 1 or more ends the call before anything is paid or enlisted. Without `isUseGold`
// nothing is paid, and without `isSoldierGrow` `Enlist` gets 0 men but still sets the growth per
// second.
int TaskPolicySoldierHelper::FoundArmy(bool isUseGold, bool isSoldierGrow) {
    // Both closing lines of the narration spell out the 10 as text, so they must change together
    // with `PerSecond`.
    constexpr int UsualArmy = 10000, PerSecond = 10;
    auto duty = ArmyDuty();
    if (!duty) return 1;
    LogicOfficerController::UseingOfficer(Commandant);
    if (duty->status >= 1) return 1;
    Narrate("开始创建军队");
    if (isUseGold)
        AskAndPay("需要黄金{0},粮食{1}筹建军队", FinanceType::FoundArmy, Commandant, std::abs(duty->gold),
                  std::abs(duty->food));
    // A row without a positive number falls back to the usual army: 0 gives 10000 men, 3000 gives
    // 3000.
    const int soldiers = duty->num < 1 ? UsualArmy : duty->num;
    Enlist(isSoldierGrow ? soldiers : 0, PerSecond);
    Narrate(isSoldierGrow ? Format("完成建军,已招募士兵{0}人,每秒新增士兵10人！", soldiers)
                          : "已创建军队,每秒新增士兵10人！");
    EmpUser::PowerUpdate(*duty);
    HallOfficerTask::FinishedTask(*duty);
    return 1;
}

int TaskPolicySoldierHelper::PolicyFarmerToSoldier() {
    constexpr int PerSecond = 2;
    const auto row = HallTaskPolicy::Activation(OfficerTaskType::PolicyFarmerToSoldier);
    if (!row) return 1;
    const HallTaskPolicy policy = HallTaskPolicy::RealTaskPolicy(*row, false);
    LogicOfficerController::UseingOfficer(Commandant);
    NarrateOrder("准备招募士兵！");
    // Recruits need an army to join. Where it is missing, this pays for the founding and enlists
    // the first soldiers with 10 per second; the recruiting below then pays its own cost and adds
    // its 2 per second.
    FoundMissingArmy();
    AskAndPay("需要黄金{0},粮食{1}用来招募士兵", FinanceType::PolicyTask, Commandant, policy.gold, policy.food);
    EmpUser::PowerUpdate(policy);
    NarrateOrder("开始施行屯兵政策！");
    Enlist(policy.soldier_num, PerSecond);
    Narrate(Format("已完成征收士兵{0}人,每秒新增士兵{1}", policy.soldier_num, PerSecond));
    Narrate(Format("武力值增加：{0}%", Shown(policy.pow * 100.0)));
    TaskHelper::OnFarmerToSoldierFinished();
    return 1;
}

int TaskPolicySoldierHelper::FoundGuarder() {
    auto duty = GuardDuty();
    if (!duty) return 1;
    LogicOfficerController::UseingOfficer(GuardChief);
    if (duty->status >= 1) return 1;
    Narrate("开始筹建侍卫军！");
    AskAndPay("需要申请黄金{0},粮食{1}", FinanceType::LangZhongLingTasks, GuardChief, duty->gold, duty->food);
    // `duty` is a local copy, so the new status has to be handed to `Update`. The check above
    // relies on it to keep a founded guard from being paid for again.
    duty->status = 1;
    HallOfficerTask::Update(*duty);
    Narrate("侍卫军成功建立！");
    EmpUser::PowerUpdate(*duty);
    return 1;
}

int TaskPolicySoldierHelper::PolicySoldierToFarmer() {
    const auto policy = HallTaskPolicy::Activation(OfficerTaskType::PolicySoldierToFarmer);
    if (!policy) return 1;
    ProcessRecorder::Clean();
    AskAndPay("申请黄金{0},粮食{1}给予士兵转业补贴", FinanceType::PolicyTask, Commandant, policy->gold, policy->food);
    EmpUser::PowerUpdate(*policy);
    NarrateOrder("开始施行转业政策！");
    // The row's number counts by its size, whatever its sign, and is capped at the soldiers there
    // are: with -500 in the row and 300 soldiers, 300 leave.
    const int men = std::min(std::abs(policy->soldier_num), ToInt(EmpResourceHelper::SoldierRealValue()));
    EmpResourceUseHelper::ReduceSoldier(float(men), "士兵领取了一大批创业金开心的转业回乡了");
    Narrate(Format("完成{0}士兵转业,减轻了国家负担", men));
    return 1;
}

bool TaskPolicySoldierHelper::FoundMissingArmy() {
    if (!IsArmyMissing()) return false;
    NarrateOrder("发现没有建立完善的军规制度！");
    FoundArmy(true, true);
    return true;
}

void TaskPolicySoldierHelper::RaiseSoldiers() {
    // One call either founds or recruits, not both; `PriceOfSoldiers` makes the same choice and
    // must stay in step.
    if (!FoundMissingArmy()) PolicyFarmerToSoldier();
}

Price TaskPolicySoldierHelper::PriceOfArmy() {
    Price price = Price().Hire(Commandant);
    // The hire is counted whatever the status, as `FoundArmy` calls on the officer before it
    // checks; the gold and grain drop out once the status reaches 1.
    if (const auto duty = ArmyDuty(); duty && duty->status < 1) price.Pay(std::abs(duty->gold), std::abs(duty->food));
    return price;
}

Price TaskPolicySoldierHelper::PriceOfRecruits() {
    const auto row = HallTaskPolicy::GetPolicy(OfficerTaskType::PolicyFarmerToSoldier);
    if (!row) return {};
    const HallTaskPolicy next = HallTaskPolicy::RealTaskPolicy(*row, true);
    return PriceOfArmy().Pay(next.gold, next.food);
}

Price TaskPolicySoldierHelper::PriceOfSoldiers() { return IsArmyMissing() ? PriceOfArmy() : PriceOfRecruits(); }

Price TaskPolicySoldierHelper::PriceOfGuard() {
    Price price = Price().Hire(GuardChief);
    if (const auto duty = GuardDuty(); duty && duty->status < 1) price.Pay(duty->gold, duty->food);
    return price;
}

Price TaskPolicySoldierHelper::PriceOfDischarge() {
    const auto policy = HallTaskPolicy::GetPolicy(OfficerTaskType::PolicySoldierToFarmer);
    return policy ? Price().Pay(policy->gold, policy->food) : Price();
}

bool TaskPolicySoldierHelper::IsArmyMissing() {
    const auto duty = ArmyDuty();
    // Without a duty row the army doesn't count as missing, so `FoundMissingArmy` leaves it alone.
    return duty && duty->status < 0;
}

void TaskPolicyPowerHelper::OnPower() {
    ProcessRecorder::Clean();
    Narrate("准备招兵买马加强防护！");
    TaskPolicySoldierHelper::RaiseSoldiers();
    ProcessRecordsController::Get()->Show();
}

void TaskPolicyPowerHelper::OnGuard() {
    // Clearing comes first, so that the window shows just this order; it opens even when
    // `FoundGuarder` stops early.
    ProcessRecorder::Clean();
    TaskPolicySoldierHelper::FoundGuarder();
    ProcessRecordsController::Get()->Show([](bool) {});
    ProcessRecordsController::AddFilter(ProcessType::ChargeOff);
}

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
