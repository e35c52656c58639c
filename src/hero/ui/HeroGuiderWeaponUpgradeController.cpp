/*
 * Hangs the pointing hand under a given element and ends the guide's third hint; step 5 is stored
 * even when no guide object exists.
 */
#include "hero/ui/HeroGuiderWeaponUpgradeController.h"

#include "hero/ui/GuideHandle.h"
#include "hero/ui/HeroGuiderController.h"

namespace Orvane::Game::Lumbrell::Hero {

COMPONENT_NAMED(HeroGuiderWeaponUpgradeController, "Hero.HeroGuiderWeaponUpgradeController");

void HeroGuiderWeaponUpgradeController::Show(const Ref<Object> &parent) {
    object->SetParent(parent, false);
    HeroGuiderController::OnGuider3Finshed();
    GuideHandle::SetDone(GuideHandle::isGuide5);
}

}  // namespace Orvane::Game::Lumbrell::Hero
