// The wars that the court's clock reports: siege, plunder, the fall of a city, the demand for land, provocation.
#include <optional>
#include <string>
#include <string_view>

#include "app/menus/MainButton.h"
#include "court/events/Answering.h"
#include "court/events/DisasterHelper.h"
#include "court/events/EventHandlers.h"
#include "court/events/EventKind.h"
#include "court/events/Treaty.h"
#include "data/modes/CourtTypes.h"
#include "data/player/ProcessRecorder.h"
#include "data/purse/EmpResourceHelper.h"
#include "empire/records/EmpCity.h"
#include "empire/records/HallEventQueue.h"
#include "empire/records/HallMessage.h"
#include "empire/records/Narration.h"
#include "empire/records/RecordTypes.h"
#include "empire/records/TaskHelper.h"
#include "empire/sim/LogicAgroProductivityController.h"
#include "empire/sim/LogicOfficerController.h"
#include "empire/sim/TaskPolicySoldierHelper.h"
#include "engine/format.h"
#include "engine/time.h"
#include "foundation/util/Utils.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru::EventHandlers {

namespace {

constexpr int ReminderSeconds[] = {30, 60, 90};

// Lowers the popular feeling for an emperor who does nothing, and says by how many points.
void Disappoint(std::string_view pattern) {
    const float loss = Random::Range(0.01f, 0.05f);
    const std::string message = Format(pattern, loss * 100);
    ChangeFeeling(-loss);
    HallMessage::Add(message);
    Announce(message);
}

// Sets the grand commandant to work, who founds the army where there is none.
void OnSoldierProgress() {
    ProcessRecorder::Clean();
    Narrate("准备招兵买马！");
    LogicOfficerController::UseingOfficer(BlockOfficerType::GongTaiWei);
    TaskPolicySoldierHelper::FoundMissingArmy();
    ShowNarrationFiltered();
}

// Queues the enemy's next demands for a city, unless some are still to come: else each answer would triple them.
void QueueReminders(const EmpCity &city) {
    constexpr EventType Demand = EventType::WarForcedCedeTerritory;
    for (const HallEventQueue &row : HallEventQueue::GetEmpEventQueues())
        if (row.event_type == Demand && row.city_id == city.city_id) return;
    for (const int seconds : ReminderSeconds)
        HallEventQueue::Add({.event_type = Demand, .till_at = HallEventQueue::Ticks(seconds), .city_id = city.city_id});
}

// Puts a city into a memorial's text; false without one.
bool NameCity(Draft &draft, const std::optional<EmpCity> &city) {
    if (city) draft.names["$city"] = city->name;
    return city.has_value();
}

// Opens the fight for the city or signs a treaty, as the button says.
void FightOrSign(OptionType option, const Treaty &treaty) {
    if (option == OptionType::Opt1) MenuActions::OnGameDefenseRecaptureCity();
    if (option == OptionType::Opt2) treaty.OnCedeTerritoryPayIndemnities();
}

}  // namespace

Outcome AnswerSiege(const Answer &answer) {
    if (answer.option == OptionType::Empty) {
        Disappoint("民众对皇帝没有积极备战深感失望,民心降低{0:N0}");
    } else if (answer.option == OptionType::Opt2) {
        TaskPolicyPowerHelper::OnPower();
        TaskHelper::OnGetEmpireSecurityStart();
    } else if (answer.option == OptionType::Opt1) {
        TaskHelper::OnGetEmpireSecurityStart();
        MenuActions::OnEmpireSecurity();
    }
    return Outcome::Done;
}

Outcome AnswerPlunder(const Answer &answer) {
    if (answer.option == OptionType::Opt2) OnSoldierProgress();
    if (answer.option == OptionType::Opt1) DisasterHelper::OnRelief("为救济被抢劫掠夺的百姓");
    LogicAgroProductivityController::BeRobbed(answer.note.data);
    return Outcome::Done;
}

bool CompleteFall(Draft &draft) {
    if (!NameCity(draft, EmpCity::GetAttackingCity())) return false;
    draft.note.info = Format("{0}被围攻！敌人要求割地赔偿！", draft.names["$city"]);
    return true;
}

Outcome AnswerFall(const Answer &answer) {
    const auto city = EmpCity::GetAttackingCity();
    if (answer.option == OptionType::Empty) Disappoint("民众对皇帝不作为深感失望,民心降低{0:N0}");
    FightOrSign(answer.option, FallTreaty);
    if (city) QueueReminders(*city);
    return Outcome::Done;
}

bool CompleteCession(Draft &draft) {
    draft.names["$area"] = Utils::FamatNumber(EmpResourceHelper::LandValue() * Random::Range(0.2f, 0.3f));
    return NameCity(draft, EmpCity::GetAttackingCity());
}

Outcome AnswerCession(const Answer &answer) {
    FightOrSign(answer.option, CessionTreaty);
    return Outcome::Done;
}

bool CompleteProvocation(Draft &draft) { return NameCity(draft, EmpCity::GetNotActivatedCity()); }

Outcome AnswerProvocation(const Answer &answer) {
    if (answer.option == OptionType::Opt1) MenuActions::OnGameDefenseRecaptureCity();
    return Outcome::Done;
}

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru::EventHandlers
