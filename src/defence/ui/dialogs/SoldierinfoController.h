// A soldier's arms and numbers.
#pragma once

#include <string>

#include "defence/units/BlockSoldier.h"
#include "engine/ui.h"
#include "foundation/ui/BaseDialogController.h"

namespace Orvane::Game::Lumbrell::Defence {

class SoldierinfoController : public Dialog<SoldierinfoController> {
public:
    static constexpr std::string_view Template = "SoldierinfoController";

    // Opens for a soldier.
    void Show(const Ref<BlockSoldier> &chosen);
    // Raises him by a level, for nothing.
    void OnUpgrade();

    Ref<BlockSoldier> solider;
    Ref<Text> detailed, tip, lvs, upgrades, bow_name, def_name, weapon_name;
    Ref<Button> btn_upgrade;
    Ref<Object> lockedObj;

    MORE_FIELDS(BaseDialogController, detailed, tip, lvs, upgrades, bow_name, def_name, weapon_name, btn_upgrade,
                lockedObj)
    METHODS(OnClose, OnUpgrade)

private:
    using BaseDialogController::Show;
    // Fills the texts.
    void DisPlay();
};

}  // namespace Orvane::Game::Lumbrell::Defence
