// What the empire's books, the events and the offices want of the hall.

#include <string>

#include "court/SceneHooks.h"
#include "court/hall/CatcherController.h"
#include "court/hall/OfficersController.h"
#include "court/hall/PeopleController.h"
#include "court/hall/PlacesController.h"
#include "court/hall/actors/BaseOfficerReport.h"
#include "court/hall/actors/BlockOfficerEmperor.h"
#include "court/hall/actors/BlockOffierQingBao.h"
#include "court/hall/hud/UIController.h"
#include "data/ModeServices.h"
#include "empire/CourtHooks.h"
#include "engine/hook.h"
#include "foundation/util/CallIfThere.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

namespace {

// Lets a minister present a memorial.
void SendOfficer(BlockOfficerType office, const HallNote &note) {
    // Tested first, because his report component can be looked up only on an actor who is there.
    if (const Ref<BaseOfficerBlock> actor = OfficersController::GetOfficer(office))
        CallIfThere(actor->Get<BaseOfficerReport>(), &BaseOfficerReport::Summon, note);
}

// Puts a crowd on its way.
void SendCrowd(const std::string &reason, int hungry, int rioters, int guards) {
    // SendHunger is not given the reason, so it is stored before the crowd sets out.
    PeopleController::reason = reason;
    PeopleController::SendHunger(hungry, rioters, guards);
}

// What calls a method of the actor of an office, if he is in the hall.
template <class... Arguments> auto OnActor(void (BaseOfficerBlock::*method)(Arguments...)) {
    // Keeps the method and not the actor, so each call finds whoever holds the office at that
    // time. The result takes the office first and then the method's own parameters.
    return [method](BlockOfficerType office, Arguments... arguments) {
        CallIfThere(OfficersController::GetOfficer(office), method, arguments...);
    };
}

}  // namespace

// The controller is looked up when the hook is called, not when it is filled, so the hook does not
// depend on which of them comes first.
FILL(hallHooks.seatOfficers, [] { CallIfThere(PlacesController::Get(), &PlacesController::OnStart); });
FILL(hallHooks.seatOfficer, PlacesController::SeatOfficer);
FILL(hallHooks.showTip, OnActor(&BaseOfficerBlock::ShowTipBox));
// The lambda supplies the argument true, so that the hook itself needs none.
FILL(hallHooks.displayProgress, [] { CallIfThere(UIController::Get(), &UIController::DisplayEmpireProgress, true); });
FILL(hallHooks.display, [] { CallIfThere(UIController::Get(), &UIController::Display); });
FILL(hallHooks.displayWarning, UIController::DisplayWarning);
// The empire's side names no status here; the hook below that sets the emperor's status takes any.
FILL(hallHooks.emperorHungry, [] { BlockOfficerEmperor::SetEmperorStatus(EmperorStatus::Hungry); });
FILL(hallHooks.crowdInHall, PeopleController::TotalMobNum);
FILL(hallHooks.sendCrowd, SendCrowd);
// Goes to the services of the mode, not to the hall's hooks like its neighbours.
FILL(ModeServices::hallInfo, UIController::Info);

// For SetStatus the hook is called with the office and then the status, both taken from the
// method's signature.
FILL(actorHooks.setStatus, OnActor(&BaseOfficerBlock::SetStatus));
FILL(actorHooks.faint, OnActor(&BaseOfficerBlock::OnFaint));
FILL(actorHooks.faintToDie, OnActor(&BaseOfficerBlock::OnFaintToDie));
// Dragaway has two overloads, and the parameter's type selects the static one that takes an
// office.
FILL(actorHooks.dragAway, [](BlockOfficerType office) { CatcherController::Dragaway(office); });
// Goes through a function of its own, since the memorial is a matter for the actor's report
// component and not for the actor.
FILL(actorHooks.sendOfficer, SendOfficer);
FILL(actorHooks.setEmperorStatus, BlockOfficerEmperor::SetEmperorStatus);
FILL(actorHooks.sendMessenger, BlockOffierQingBao::Send);
FILL(actorHooks.isMessengerWaiting, BlockOffierQingBao::IsWaiting);
FILL(actorHooks.drawVacantOffice, PlacesController::GetEmptyOfficer);
FILL(actorHooks.forgetCrowds, PeopleController::Forget);

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
