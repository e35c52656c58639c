/*
 * Sells upgrades for one soldier while the battle runs on. Show stores him and his cell, then
 * places the card and fills it; Frame closes the pop-up once he is gone. The bounds and the
 * removal work from the stored cell, not from the soldier.
 */
#include "defence/ui/dialogs/SoldierUpgradeController.h"

#include "defence/board/AreasController.h"
#include "empire/army/DefenseLevel.h"
#include "foundation/ui/Toast.h"
#include "foundation/ui/ToastEx.h"

namespace Orvane::Game::Lumbrell::Defence {

COMPONENT_NAMED(SoldierUpgradeController, "Defence.SoldierUpgradeController");

void SoldierUpgradeController::Show(Vec3 pos, const Ref<BlockSoldier> &chosen) {
    soldier = chosen;
    cell = BoardCell::Truncated(pos);
    ShowAt(pos, card->size);
    Display();
}

void SoldierUpgradeController::Frame() {
    if (!soldier) OnClose();
}

void SoldierUpgradeController::Display() {
    ShowUpgrade(soldier->title, soldier->BowDistince(), soldier->soldier.price, soldier->level);
}

void SoldierUpgradeController::OnUpgrade() {
    if (!soldier) return;
    if (soldier->level >= HighestLevel) return ToastEx::Show("已经是最高级！", 2);
    // Worked out before the upgrade, which raises the level: from level 0 at a price of 100 it is
    // 80, but read afterwards it would be 120.
    const float upPrice = UpgradePrice(soldier->soldier.price, soldier->level);
    if (DefenseLevel::Gold() < upPrice) return Toast::Show("当前金币不足！", 2);
    soldier->OnUpgrade();
    DefenseLevel::UseGold(upPrice);
    Display();
}

bool SoldierUpgradeController::IsUpgradeBound(float px, float py) const {
    // One cell wide and four high, centred on the cell: for cell (2, 1), x from 1.5 to 2.5 and y
    // from -1 to 3, edges excluded.
    return std::abs(px - float(cell.x)) < 0.5f && std::abs(py - float(cell.y)) < 2;
}

bool SoldierUpgradeController::IsPlaceBound(float px, float py) const {
    // Three cells wide and two high: for cell (2, 1), x from 0.5 to 3.5 and y from 1.5 to 3.5.
    return std::abs(px - float(cell.x)) < 1.5f && std::abs(py - float(cell.y) - 1.5f) < 1;
}

void SoldierUpgradeController::RemoveOldBlock() const { AreasController::Pull(AreasController::At(cell), true); }

}  // namespace Orvane::Game::Lumbrell::Defence
