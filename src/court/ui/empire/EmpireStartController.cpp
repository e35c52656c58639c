/*
 * Greets the ruler with an edict and two tabs of figures, then begins the reign: OnStart marks the
 * user as started, starts the game, seats the officers and only then closes.
 */
#include "court/ui/empire/EmpireStartController.h"

#include "data/player/EmpUser.h"
#include "data/purse/EmpResourceHelper.h"
#include "empire/CourtHooks.h"
#include "empire/sim/GameController.h"
#include "foundation/ui/BaseDialogController.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

COMPONENT_NAMED(EmpireStartController, "ZurezaDeru.EmpireStartController");

void EmpireStartController::Show() {
    BaseDialogController::Show();
    // One of the two below 1 is enough: land of 500 without people still brings the warning.
    barrenHint->SetActive(EmpResourceHelper::LandValue() < 1 || EmpResourceHelper::PopulValue() < 1);
}

void EmpireStartController::OnTab(int index) {
    DisplayTabs(index);
    // Either tab hides the edict, and neither brings it back.
    edict->SetActive(false);
    if (index == People) GetPeoplesData();
    if (index == Nation) GetNationalData();
}

void EmpireStartController::OnStart() {
    EmpUser::SetIsStart();
    GameController::Get()->OnStart();
    hallHooks.seatOfficers();
    OnClose();
}

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
