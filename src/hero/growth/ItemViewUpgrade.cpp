/*
 * Shows one stat of a hero as a cell and sells its next star, for gold or for a video. The cell
 * works on its own copy of the row, taken in LoadData, and picks its button by that copy's lock.
 * Both ways of paying end in OnUpgrade, which has the screen built anew on success.
 */
#include "hero/growth/ItemViewUpgrade.h"

#include "data/purse/EmpResource.h"
#include "foundation/ui/AudioController.h"
#include "foundation/ui/Toast.h"
#include "foundation/util/Utils.h"
#include "hero/battle/HeroResController.h"
#include "hero/campaign/Deal.h"
#include "hero/campaign/Energy.h"
#include "hero/campaign/EnergyController.h"
#include "hero/growth/HeroUserUpgradeController.h"

namespace Orvane::Game::Lumbrell::Hero {

COMPONENT_NAMED(ItemViewUpgrade, "Hero.ItemViewUpgrade");

namespace {

// Adds a star, and builds the screen anew.
void OnUpgrade(HeroUserUpgrade row, bool isAd) {
    // The row is a copy, so the star does not reach the cell's own upgrade; the cell shows it once
    // LoadData brings a new row.
    if (!row.AddStar(isAd)) return Toast::Show("已升到最高级！", 2);
    HeroUserUpgradeController::Display(row.upgrade_type, row.IncreaseText());
    AudioController::PlayGold();
    Toast::Show("已成功升级！", 2);
}

}  // namespace

void ItemViewUpgrade::LoadData(const HeroUserUpgrade &row) {
    upgrade = row;
    object->name = "star" + EnumName(row.upgrade_type);
    tx_name->text = row.name;
    tx_info->text = row.note;
    im_icon->picture = HeroResController::GetUpgradeSprite(row.upgrade_type);
    stars->max_lv = row.max_lv;
    stars->current_lv = row.lv;
    stars->Display();
    DisplayButtons();
}

void ItemViewUpgrade::DisplayButtons() {
    const bool isOpen = upgrade.locked == HeroUserUpgrade::Open;
    const bool isFull = upgrade.locked == HeroUserUpgrade::Full;
    btnUpgradeGoldObj->SetActive(isOpen && !upgrade.IsPaidByVideo());
    btnUpgradeAdObj->SetActive(isOpen && upgrade.IsPaidByVideo());
    // A full row gets this button too, but with its content hidden and a text of its own.
    btnLockedObj->SetActive(!isOpen);
    lockedContentObj->SetActive(!isFull);
    tx_gold->text = Format("消耗{0}金币升级1星", Utils::FamatNumber0(upgrade.gold));
    tx_lockedValue->text = isFull ? "已满级" : "";
    tx_lockedInfo->text = upgrade.unlock_info;
    tx_lockedProgress->text = upgrade.unlock_progress;
}

void ItemViewUpgrade::OnUpgradeGold() {
    Deals::SpendGold(this, [this] {
        // Gold equal to the price is enough.
        if (upgrade.gold > EmpResource::GoldRealValue()) Toast::Show("金币不足！", 2);
        else OnUpgrade(upgrade, false);
    });
}

void ItemViewUpgrade::OnUpgradeAd() {
    // Captures the row by value, so the star goes to the stat that was shown when the video began,
    // whatever the cell holds by then.
    WatchThenClaim(AdUserActionType::DefenseUpgradeSword, [row = upgrade] { OnUpgrade(row, true); });
}

void ItemViewUpgrade::OnClick() {
    if (EmpResource::EnergyRealValue() < Energy::ForLevel) EnergyController::Get()->Show();
}

}  // namespace Orvane::Game::Lumbrell::Hero
