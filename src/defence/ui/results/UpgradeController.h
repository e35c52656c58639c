// Upgrades the palace guard's sword and armour for nothing, twice in a level, and leads on.
#pragma once

#include <string>

#include "foundation/ui/BaseDialogController.h"

namespace Orvane::Game::Lumbrell::Defence {

class UpgradeController : public Dialog<UpgradeController> {
public:
    static constexpr std::string_view Template = "UpgradeController";

    // Raises the sword by a step.
    void OnUpgradeSword() { Upgrade(true); }
    // Raises the armour by a step.
    void OnUpgradeArmour() { Upgrade(false); }
    // Leaves the defence.
    void OnHome();
    // Plays the level again.
    void OnReplay();
    // Plays the next level, for the next city.
    void OnNext();

    // The steps that a level allows for each piece.
    int ad_num = 2;

    METHODS(OnClose, OnUpgradeSword, OnUpgradeArmour, OnHome, OnReplay, OnNext)

private:
    // Raises one of the two, if that is allowed.
    void Upgrade(bool isSword);
};

}  // namespace Orvane::Game::Lumbrell::Defence
