// The hand that points at a card of the player's first offer.
#pragma once

#include "foundation/ui/SceneSingleton.h"

namespace Orvane::Game::Lumbrell::Hero {

class HeroGuiderWeaponUpgradeController : public LazySingleton<HeroGuiderWeaponUpgradeController> {
public:
    static constexpr std::string_view Template = "Prefabs/HeroGuiderWeaponUpgradeController";

    // Points at this element, and ends the guide's third and fifth step.
    void Show(const Ref<Object> &parent);
};

}  // namespace Orvane::Game::Lumbrell::Hero
