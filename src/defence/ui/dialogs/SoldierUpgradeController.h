// The pop-up that upgrades a soldier from the battle's purse.
#pragma once

#include <string>

#include "defence/board/BoardCell.h"
#include "defence/ui/dialogs/BoardPopup.h"
#include "defence/units/BlockSoldier.h"
#include "foundation/ui/BaseDialogController.h"

namespace Orvane::Game::Lumbrell::Defence {

class SoldierUpgradeController : public Dialog<SoldierUpgradeController, BoardPopup> {
public:
    static constexpr std::string_view Template = "SoldierUpgradeController";

    // Opens on a soldier.
    void Show(Vec3 pos, const Ref<BlockSoldier> &chosen);
    // Closes when he has fallen.
    void Frame() override;
    // Raises him by a level.
    void OnUpgrade();
    // Closes.
    void OnMore() { OnClose(); }

    // Whether a point lies in the upright strip through its cell.
    bool IsUpgradeBound(float px, float py) const;
    // Alias of IsUpgradeBound.
    bool IsBound(float px, float py) const { return IsUpgradeBound(px, py); }
    // Whether a point lies in the field above its cell.
    bool IsPlaceBound(float px, float py) const;
    // Destroys the block on its cell.
    void RemoveOldBlock() const;

    Ref<BlockSoldier> soldier;
    // The cell on which it was opened.
    BoardCell cell;

    METHODS(OnClose, OnUpgrade, OnMore)

private:
    using BaseDialogController::Show;
    // Fills the card.
    void Display();
};

}  // namespace Orvane::Game::Lumbrell::Defence
