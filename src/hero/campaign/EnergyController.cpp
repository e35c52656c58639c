/*
 * Shows the stored energy and trades a watched video for more. OnAdGet hands the claim to
 * TopUIHelper and then closes the dialog if it is still there, without waiting to hear whether the
 * energy was added.
 */
#include "hero/campaign/EnergyController.h"

#include "data/purse/EmpResource.h"
#include "engine/format.h"
#include "foundation/ui/Toast.h"
#include "hero/campaign/AskServer.h"
#include "hero/campaign/Energy.h"
#include "hero/campaign/TopUIHelper.h"

namespace Orvane::Game::Lumbrell::Hero {

COMPONENT_NAMED(EnergyController, "Hero.EnergyController");

void EnergyController::Show() {
    Sheet::Show();
    Display();
}

void EnergyController::Display() { tx_energyValue->text = Format("精力：{0:N0}", EmpResource::EnergyRealValue()); }

void EnergyController::OnAdGet() {
    WatchThenClaim(AdUserActionType::HeroAddEnergy, [self = Ref(this)] {
        // The callback captures nothing of the dialog, so it can still toast after OnClose.
        TopUIHelper::ActiveAddEngrgy(Energy::ForVideo, [](bool isAdded) {
            if (isAdded) Toast::Show("已获取10精力！", 2);
        });
        if (self) self->OnClose();
    });
}

}  // namespace Orvane::Game::Lumbrell::Hero
