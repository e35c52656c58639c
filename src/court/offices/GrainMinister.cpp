#include "court/offices/GrainMinister.h"

#include <map>
#include <optional>
#include <string_view>

#include "court/events/Answering.h"
#include "court/offices/DutySteps.h"
#include "court/offices/Office.h"
#include "court/offices/OfficeRules.h"
#include "data/modes/CourtTypes.h"
#include "data/player/EmpUser.h"
#include "data/player/ProcessRecorder.h"
#include "data/purse/EmpResource.h"
#include "data/purse/EmpResourceHelper.h"
#include "empire/records/HallNote.h"
#include "empire/records/HallOfficer.h"
#include "empire/records/HallOfficerTask.h"
#include "empire/records/Narration.h"
#include "empire/records/OfficerHelper.h"
#include "empire/records/RecordTypes.h"
#include "empire/records/TaskHelper.h"
#include "empire/sim/GrainTax.h"
#include "empire/sim/LogicAgroProductivityController.h"
#include "empire/sim/LogicFinanceController.h"
#include "empire/sim/LogicMobController.h"
#include "empire/sim/LogicPopularFeelingController.h"
#include "empire/sim/TaskPolicyHelper.h"
#include "engine/format.h"
#include "engine/maths.h"
#include "engine/time.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

namespace {

using enum OfficerTaskType;
using OffierZhiSuNeiShiTasksHelper::Reserve;

constexpr BlockOfficerType Minister = BlockOfficerType::QingZhiSuNeishi;
// Up to these taxes of each second he asks for more.
constexpr float LowGrainTax = 1000, LowGoldTax = 100;
constexpr int FailurePercent = 51, Up = 1, Down = -1;

// The duty that the state of the treasury calls for.
std::optional<HallOfficerTask> TreasuryDuty(Office &) {
    if (EmpResourceHelper::FoodTaxing() <= LowGrainTax) return UnlistedDuty(QingZhiSuNeiShiTasksFoodTax);
    if (EmpResourceHelper::GoldTaxing() <= LowGoldTax) return UnlistedDuty(QingZhiSuNeiShiTasksGoldTax);
    if (EmpResource::FoodRealValue() < Reserve) return UnlistedDuty(QingZhiSuNeiShiTaskGetFoods);
    if (EmpResource::GoldRealValue() < Reserve) return UnlistedDuty(QingZhiSuNeiShiTaskGetGolds);
    return {};
}

// Puts the tax that he expects into the template that promises one.
void PromiseTax(HallNote &note) {
    if (note.officer_task_type != QingZhiSuNeiShiTasksDevelopAgriculture) return;
    note.note = Format(note.note, OffierZhiSuNeiShiTasksHelper::GetFoodProduction());
}

// Whether there is a grain tax, which his farming could change.
bool IsTaxing() { return EmpResourceHelper::FoodTaxing() > 0; }

// Moves the grain tax up or down by a random step, which follows the words in the narration.
void MoveTax(std::string_view words, int direction) {
    // Without a tax only the words before the comma are still true.
    if (!IsTaxing()) return Narrate(Format("{0}粮税已免，税收不变", words.substr(0, words.find(',') + 1)));
    const int step = OffierZhiSuNeiShiTasksHelper::GetFoodProduction();
    Narrate(Format("{0}{1}", words, step));
    LogicFinanceController::TaxFoodGrow(direction * step);
}

// MoveTax as a step of a duty.
Step Tax(std::string_view words, int direction) {
    return [words, direction](Reply &) { MoveTax(words, direction); };
}

// Tries to win the farmers back.
void CalmFarmers(Reply &) {
    const bool hasFailed = Chance(FailurePercent);
    Narrate(hasFailed ? "安抚农民失败" : "安抚农民成功");
    if (hasFailed) MoveTax("粮食税收每秒减少", Down);
    else MoveTax("粮食税收每秒增加", Up);
}

// Lowers the popular feeling for a famine that goes on.
void AngerStarving() { ChangeFeeling(-Random::Range(0.06f, 0.12f)); }

// Tries to end a famine.
void RelieveFamine(Reply &) {
    if (!Chance(FailurePercent)) {
        Narrate("治粟内史开始执行任务");
        MoveTax("赈灾成功,粮食税收增加", Up);
        return ChangeFeeling(Random::Range(0.05f, 0.1f));
    }
    MoveTax("赈灾失败,粮食税收减少", Down);
    const int refugees = Between(1, 4);
    Narrate(Format("赈灾失败,难民增加{0}", refugees));
    AngerStarving();
    LogicMobController::AddMob(refugees, "赈灾失败产生的难民", UrgentTaskType::MobHunger);
}

// Has the granary mended, by a new minister if the seat is empty.
void RepairGranary(Reply &) {
    Narrate("正在给治粟内史分派任务！");
    if (!HallOfficer::GetOfficer(Minister)) {
        Narrate("发现治粟内史一职为空，启动招募流程！");
        OfficerHelper::AutoCreateOfficer(Minister);
    }
    Narrate("治粟内史下令启动仓库修补流程！");
    Narrate("仓库修补完成！");
    if (IsTaxing()) LogicFinanceController::TaxFoodGrow(Between(1, 4));
}

// Takes a reserve of grain from the people by force.
void LevyGrain(Reply &) { LogicFinanceController::GetFoodTax(Reserve, true, Minister); }
// Takes a reserve of gold from them.
void LevyGold(Reply &) { LogicFinanceController::GetGoldTax(Reserve, true); }
// Borrows a reserve of grain.
void BorrowGrain(Reply &) { LogicFinanceController::OnDebit(0, Reserve); }
// Borrows a reserve of gold.
void BorrowGold(Reply &) { LogicFinanceController::OnDebit(Reserve, 0); }

// Adds the duties that fill the treasury.
void AddTreasuryDuties(std::map<OfficerTaskType, Duty> &duties) {
    duties[QingZhiSuNeiShiTasksFoodTax].accepted = {Do(OffierZhiSuNeiShiTasksHelper::OnFoodTax)};
    duties[QingZhiSuNeiShiTasksGoldTax] = {.accepted = {Do(OffierZhiSuNeiShiTasksHelper::OnGoldTax)}, .refused = {}};
    duties[PolicyTaxAddIncome].accepted = {Do(TaskPolicyTaxHelper::PolicyFoodTaxRateAdd), Open};
    duties[PolicyTaxReduceIncome].accepted = {Do(TaskPolicyTaxHelper::PolicyTaxFoodReduce), Open};

    Duty &grain = duties[QingZhiSuNeiShiTaskGetFoods];
    grain.choices[OptionType::Opt1] = {Tell("治粟内史下令开始紧急征粮！"), LevyGrain, Open};
    grain.choices[OptionType::Opt2] = {Tell("治粟内史进行借贷来补充粮食！"), BorrowGrain, OpenFiltered};
    grain.refused = {Do(TaskHelper::TaxTaskStart), LogRefused};
    grain.accepted = grain.refused;

    Duty &gold = duties[QingZhiSuNeiShiTaskGetGolds];
    gold.choices[OptionType::Opt1] = {LevyGold, Open};
    gold.choices[OptionType::Opt2] = {BorrowGold};
    gold.accepted = gold.refused;
}

// Adds the duties of the fields.
void AddFarmingDuties(std::map<OfficerTaskType, Duty> &duties) {
    duties[QingZhiSuNeiShiTasksDevelopAgriculture] = {
        .accepted = {Tell("治粟内史开始执行提高税收发展农业"), Tax("任务完成,粮食税收增加", Up), Tell("花费黄金$gold"),
                     Open, Pay, Complete, Reload, AddGains, LogAgreed},
        .refused = {Tell("忽略农业发展"), Tax("粮食税收减少", Down), Open, LogRefused}};
    duties[QingZhiSuNeiShiTasksAgricultureSlow] = {
        .accepted = {PayGoldAs(FinanceType::Empty), Tell("治粟内史开始执行任务"), Tell("花费黄金 $gold 来安抚民众"),
                     CalmFarmers, Open, AddGains, LogAgreed},
        .refused = {Tell("忽略农民的种地问题"), Tell("农民没种地的热情,粮食产量减少"), Tax("粮食税收减少", Down), Open,
                    LogRefused}};
    duties[QingZhiSuNeiShiTasksFamine] = {
        .accepted = {Pay, RelieveFamine, Open, AddGains, LogAgreed},
        .refused = {Tax("放弃赈灾,粮食税收减少", Down), Do(AngerStarving), Open, LogRefused}};
    duties[QingZhiSuNeiShiTasksResearchSeed] = {.accepted = {Tell("开始进行种子改良"),
                                                             Do(TaskPolicyAgroHelper::PolicyResearchSeed),
                                                             Tell("种子改良结束"), Open, AddGains, LogAgreed},
                                                .refused = {Tax("取消更换种子,粮食税收减少", Down), Open, LogRefused}};
    duties[QingZhiSuNeiShiTasksRepairWarehouse].accepted = {RepairGranary, Open, Pay, AddGains, LogAgreed};
    duties[PolicyLandIncrease].accepted = {Do(TaskPolicyAgroHelper::PolicyLandIncrease), OpenFiltered};
    duties[PolicyWaterSystem].accepted = {Do(TaskPolicyAgroHelper::PolicyWaterSystem), Open};
    duties[PolicyImprovedFarmTools].accepted = {Do(TaskPolicyAgroHelper::PolicyImprovedFarmTools), Open};
}

// Tells that a tax is levied and counts its duty, which may end with that.
void FinishTax(OfficerTaskType kind, bool endsDuty) {
    Narrate("税收政策执行完成");
    ShowNarrationFiltered();
    if (auto duty = HallOfficerTask::GetTask(kind)) {
        if (endsDuty) duty->status = 1;
        HallOfficerTask::UpdateTasks(*duty);
    }
    Office::Find(Minister)->InitTask(true);
}

}  // namespace

int OffierZhiSuNeiShiTasksHelper::GetFoodProduction() {
    const int perMille = Percent(Random::Range(0.05f, 0.2f));
    return ToInt(double(LogicAgroProductivityController::GetFoodProduction()) * perMille / 1000);
}

void OffierZhiSuNeiShiTasksHelper::OnFoodTax() {
    ProcessRecorder::Clean();
    Narrate("开始执行税收政策");
    TaskPolicyTaxHelper::PolicyFoodTaxRateAdd();
    LogicPopularFeelingController::PPF(TaskType::TaxRate);
    EmpUser::Update();
    FinishTax(QingZhiSuNeiShiTasksFoodTax, true);
}

void OffierZhiSuNeiShiTasksHelper::OnGoldTax() {
    ProcessRecorder::Clean();
    Narrate("开始执行盐铁税收政策");
    TaskPolicyTaxHelper::PolicyTaxIronSalt();
    LogicPopularFeelingController::PPF(TaskType::Tax);
    FinishTax(QingZhiSuNeiShiTasksGoldTax, false);
}

OfficeRules GrainRules() {
    OfficeRules rules{.first = {Clean}, .complete = PromiseTax, .urgentDuty = TreasuryDuty};
    AddTreasuryDuties(rules.duties);
    AddFarmingDuties(rules.duties);
    return rules;
}

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
