/*
 * Shows one soldier's arms and numbers and lets the player raise his level. Show and OnUpgrade
 * both end in DisPlay, which rewrites all texts from the soldier, so he must exist whenever it
 * runs.
 */
#include "defence/ui/dialogs/SoldierinfoController.h"

#include "engine/format.h"

namespace Orvane::Game::Lumbrell::Defence {

COMPONENT_NAMED(SoldierinfoController, "Defence.SoldierinfoController");

void SoldierinfoController::Show(const Ref<BlockSoldier> &chosen) {
    BaseDialogController::Show();
    solider = chosen;
    DisPlay();
}

void SoldierinfoController::OnUpgrade() {
    // He may be gone by the time the button is pressed, and DisPlay would then have nothing to
    // read.
    if (!solider) return OnClose();
    solider->OnUpgrade();
    DisPlay();
}

void SoldierinfoController::DisPlay() {
    const float price = solider->soldier.price;
    const bool isHighest = solider->level >= BlockSoldier::HighestLevel;
    // At a price of 100 the button reads 150 at level 0 and 200 at a later level below the
    // highest.
    if (isHighest) upgrades->text = "已是最高级";
    else if (solider->level == 0) upgrades->text = Format("{0} 升级Pro版", 1.5f * price);
    else upgrades->text = Format("{0} 升级Max版", 2 * price);
    // OnUpgrade does not compare levels itself, so in this dialog the disabled button marks the
    // limit.
    btn_upgrade->interactable = !isHighest;
    lockedObj->SetActive(isHighest);

    bow_name->text = solider->BowName();
    weapon_name->text = solider->WeaponName();
    def_name->text = solider->DefName();
    detailed->text = Format("【武力】：{0}\n【防御】：{1}\n【攻击距离】：{2}", solider->BowAtk(), solider->Def(),
                            solider->BowDistince());
    tip->text = "可升级级别，攻击距离！";
    lvs->text = Format("LV{0}(攻击距离：{1})", solider->level, solider->BowDistince());
}

}  // namespace Orvane::Game::Lumbrell::Defence
