/*
 * Runs two cards in one pop-up, chosen by weapon_action: one buys a tower for a free cell, the
 * other upgrades or recycles an existing one. Buying goes from Show through OnTab and Display to
 * OnWeapon and Place; a tower enters through OnUpgradeContent, which sets blockCannon for the
 * later buttons. Gold is checked before anything is built or raised, and taken only afterwards.
 */
#include "defence/ui/dialogs/WeaponSelectUIController.h"

#include <optional>

#include "defence/board/AreasController.h"
#include "defence/board/BoardCell.h"
#include "defence/board/guides/GuiderCrossbowController.h"
#include "defence/board/land/BlockLand.h"
#include "defence/board/land/LandsResourcesController.h"
#include "defence/ui/menus/WeaponInfoController.h"
#include "defence/units/WeaponsController.h"
#include "empire/army/DefenseLevel.h"
#include "engine/format.h"
#include "foundation/ui/Tabs.h"
#include "foundation/ui/Toast.h"

namespace Orvane::Game::Lumbrell::Defence {

COMPONENT_NAMED(WeaponSelectUIController, "Defence.WeaponSelectUIController");

void WeaponSelectUIController::Open(Vec3 pos, WeaponAction action) {
    weapon_action = action;
    selected_pos = pos;
    const Ref<Object> shown = action == WeaponAction::Place ? selectObj : upgradeObj;
    for (const Ref<Object> &page : {selectObj, upgradeObj}) page->SetActive(page == shown);
    // The shown page gives its own size to the card, as the two pages may differ.
    ShowAt(pos, shown->GetRect()->Size());
}

void WeaponSelectUIController::Frame() {
    // Only the upgrade card depends on a tower; while placing, blockCannon may well be empty.
    if (weapon_action == WeaponAction::Upgrade && !blockCannon) OnClose();
}

// ---- Placing

void WeaponSelectUIController::Show(Vec3 pos, BlockPropType ground) {
    sub_type = ground;
    Open(pos, WeaponAction::Place);
    // Reopens on the group that was last chosen, since OnTab stores it.
    OnTab(defaultGroup);
}

void WeaponSelectUIController::OnTab(int group) {
    defaultGroup = group;
    // Groups count from 1 and tabs from 0.
    SelectTab(tabs, group - 1);
    Display(group);
}

void WeaponSelectUIController::Display(int group) {
    DefenceWeapon::BookFactories();
    const std::vector<DefenceWeapon> rows = DefenceWeapon::GetWeapon3(group);
    // Slots beyond the rows are cleared, and rows beyond the slots are not shown. With no rows at
    // all, each slot gets the waiting text after Display, so that it is not overwritten.
    for (size_t i = 0; i < slots.size(); ++i) {
        slots[i]->Display(i < rows.size() ? std::optional(rows[i]) : std::nullopt);
        if (rows.empty()) slots[i]->tx_price->text = "待激活";
    }
}

void WeaponSelectUIController::OnWeapon(int slot) {
    // Points to the slot and not to its weapon, so after the refill below it yields the current
    // weapon. An index out of range throws.
    const Ref<WeaponSlot> chosen = slots.at(size_t(slot));
    // A workshop or a robber may have changed the stock since the slots were filled.
    Display(defaultGroup);
    if (!chosen->IsAvailable()) {
        Toast::Show(slot == 0 ? "您还没解锁该武器!" : "您还没解锁!", 2);
        return WeaponsInfo::WeaponInfoController::Get()->Show();
    }
    if (!DefenseLevel::CurrentLevel()) return Toast::Show("数据错误!", 2);
    if (DefenseLevel::Gold() < chosen->weapon->price) return Toast::Show("金额不足!", 2);
    Place(*chosen->weapon);
}

void WeaponSelectUIController::Place(const DefenceWeapon &weapon) {
    const BoardCell cell = BoardCell::Truncated(selected_pos);
    if (!AreasController::IsBuildable(cell.x, cell.y)) return Toast::Show("暂时没有闲置位置！", 2);
    // May return nothing when the stock has no such weapon; leaving before UseGold means that a
    // failed build costs nothing.
    const Ref<BlockWeapon> tower = WeaponsController::Build(weapon, cell);
    if (!tower) return Toast::Show("库存没有找到武器!", 2);
    tower->SetGrass(sub_type == BlockPropType::PlantGrass);
    DefenseLevel::UseGold(weapon.price);
    GuiderCrossbowController::Close();
    OnClose();
}

// ---- Upgrading and recycling

void WeaponSelectUIController::OnUpgradeContent(const Ref<BlockWeapon> &tower, Vec3 pos) {
    // Set before opening, because Frame closes an upgrade card that has no tower.
    blockCannon = tower;
    Open(pos, WeaponAction::Upgrade);
    DisplayWepon();
}

void WeaponSelectUIController::DisplayWepon() {
    const DefenceWeapon &weapon = *blockCannon->weapon;
    ShowUpgrade(weapon.name, blockCannon->GetSearchDistince(), weapon.price, blockCannon->level);
    returnPriceValue->text = Format("{0}", ReturnPrice());
}

float WeaponSelectUIController::ReturnPrice() const {
    constexpr float Shares[] = {0.5f, 0.75f, 1};
    // Pays by level from the base price alone: for a price of 100 it is 50, 75 or 100, though a
    // tower at level 2 has cost 100 + 80 + 120 = 300. The level must lie within 0 to 2.
    return blockCannon->weapon->price * Shares[blockCannon->level];
}

void WeaponSelectUIController::OnUpgrade() {
    if (!blockCannon) return;
    if (blockCannon->level >= HighestLevel) return Toast::Show("已经是最高级！", 2);
    // Taken before Onpgrade, since the price depends on the level that it raises.
    const float amount = UpgradePrice(blockCannon->weapon->price, blockCannon->level);
    if (amount > DefenseLevel::Gold()) return Toast::Show("余额不足！", 2);
    blockCannon->Onpgrade();
    DefenseLevel::UseGold(amount);
    DisplayWepon();
}

void WeaponSelectUIController::OnDelete() {
    if (!blockCannon) return;
    // Paid before the tower is replaced, because ReturnPrice still reads its weapon and level.
    DefenseLevel::AddGold(ReturnPrice());
    AreasController::Replace(blockCannon, LandsResourcesController::GetLandEmpty());
    OnClose();
    Toast::Show("已回收！", 2);
}

}  // namespace Orvane::Game::Lumbrell::Defence
