// The answers to hunger and to debt.
#include <algorithm>
#include <cmath>
#include <vector>

#include "app/menus/Menus.h"
#include "court/events/Answering.h"
#include "court/events/EventHandlers.h"
#include "court/events/EventKind.h"
#include "data/modes/CourtTypes.h"
#include "data/player/ProcessRecorder.h"
#include "data/purse/EmpResourceHelper.h"
#include "empire/records/HallDisaster.h"
#include "empire/records/HallTaskPolicy.h"
#include "empire/records/HallUrgentTask.h"
#include "empire/records/Narration.h"
#include "empire/records/RecordTypes.h"
#include "empire/records/TaskHelper.h"
#include "empire/sim/LogicAgroProductivityController.h"
#include "empire/sim/LogicFinanceController.h"
#include "empire/sim/PolicyCourse.h"
#include "engine/format.h"
#include "engine/time.h"
#include "foundation/util/Utils.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru::EventHandlers {

namespace {

// Hands the people their rations.
void OpenGranaries() {
    const float grain = FamineRations();
    Narrate("由于百姓饥寒交迫");
    Narrate("皇帝下令立刻开仓放粮救济百姓");
    Narrate(Format("准备开仓放粮{0}", Utils::FamatNumber(grain)));
    // Both calls take the same amount, so the people receive just what the treasury pays.
    LogicFinanceController::PayFood(FinanceType::QingDiankeTasks, BlockOfficerType::QingZhiSuNeishi, grain);
    LogicFinanceController::AddFoodStore(grain);
    ChangeFeeling(Random::Range(0.03f, 0.1f));
    Narrate("挨饿了许多天的百姓纷纷感谢皇上");
    // What earlier levies have overdrawn swallows the rations first.
    const bool isOver = LogicAgroProductivityController::IsFamineOver();
    Narrate(isOver ? "已解燃眉之急，暴乱危机临时解除！" : "可惜民间亏空太大，百姓仍在挨饿！");
}

// Carries out the farming policy that was used least.
void RunFoodPolicy() {
    using enum OfficerTaskType;
    // Only the front entry counts, so the choice rests on the order of this list. A front policy
    // that is none of the four kinds below carries out nothing.
    const std::vector<HallTaskPolicy> policies = HallTaskPolicy::GetFoodIncreaseTaskPolicy();
    if (policies.empty()) return;
    for (const OfficerTaskType kind :
         {PolicyLandIncrease, PolicyWaterSystem, PolicyImprovedFarmTools, PolicyResearchSeed})
        if (policies.front().officer_task_type == kind) PolicyCourse::CarryOut(kind);
}

}  // namespace

// Grants 100,000 grain for each full 500,000 people, and never less than one such ration:
// 1,700,000 people make 3.4, floored to 3, so 300,000, while 200,000 people still get 100,000.
float FamineRations() {
    constexpr float PeopleForRation = 500'000, Ration = 100'000;
    return std::floor(std::max(EmpResourceHelper::PopulValue() / PeopleForRation, 1.f)) * Ration;
}

// Opening the granaries and the farming policy both end by showing the narration and calling
// DeleteProcressed for the hunger mob; silence or Opt3 lets the disaster advance instead. Another
// option does neither, but the crisis check still runs and the answer still counts as done.
Outcome AnswerFoodCrisis(const Answer &answer) {
    ProcessRecorder::Clean();
    if (answer.option == OptionType::Opt1 || answer.option == OptionType::Opt2) {
        if (answer.option == OptionType::Opt1) OpenGranaries();
        else RunFoodPolicy();
        ShowNarration();
        HallUrgentTask::DeleteProcressed(UrgentTaskType::MobHunger);
    } else if (answer.option == OptionType::Empty || answer.option == OptionType::Opt3) {
        HallDisaster::AdvanceDisaster();
    }
    TaskHelper::OnFoodCrisisCheck();
    return Outcome::Done;
}

// Agreeing only opens the loan menu; the loan itself is not touched here. Refusing or silence does
// nothing more. All three return Resumed, while another option returns Open.
Outcome AnswerDueLoan(const Answer &answer) {
    if (answer.option == OptionType::Agree) Menus::Do("DueDebitInfosController");
    else if (answer.option != OptionType::Empty && answer.option != OptionType::Disagree) return Outcome::Open;
    return Outcome::Resumed;
}

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru::EventHandlers
