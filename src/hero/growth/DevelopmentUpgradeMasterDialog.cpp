/*
 * Fills the dialog for one talent and sells it in one of three ways. OnGold and OnBook check what
 * is held and buy at once, while OnAd counts videos in adNumCache and buys when the count reaches
 * the price. The count is static, so it outlives the dialog and goes on when the talent is opened
 * again.
 */
#include "hero/growth/DevelopmentUpgradeMasterDialog.h"

#include "data/purse/EmpResource.h"
#include "engine/format.h"
#include "hero/growth/DevelopmentBookTipController.h"

namespace Orvane::Game::Lumbrell::Hero {

COMPONENT_NAMED(DevelopmentUpgradeMasterDialog, "Hero.DevelopmentUpgradeMasterDialog");

namespace {

// The whole amount held of a kind.
int Held(BlockPropType type) { return ToInt(EmpResource::GetResourceNum(type, 0)); }

}  // namespace

void DevelopmentUpgradeMasterDialog::Display() {
    constexpr float OwnedHeight = 300, OpenHeight = 460;
    const HeroDevelopment &step = development;
    const bool isOwned = step.master_status >= 1;
    const bool costsGold = step.master_upgtype == DevelopmentUpgradeType::Gold;
    const bool costsVideos = step.master_upgtype == DevelopmentUpgradeType::Ad;
    tx_title->text = step.master_name;
    tx_info->text = step.master_info;
    // All three price texts are filled whatever the talent costs; the SetActive calls below decide
    // which of them is seen.
    tx_price->text = Format("{0}/({1})", step.master_upgvalue, Held(BlockPropType::MainBookWar));
    tx_goldValue->text = Format("{0}/({1})", step.master_upgvalue, Held(BlockPropType::MainGold));
    tx_adValue->text = Format("观看{0}个广告解锁<color=orange>({1}/{2})</color>", step.master_upgvalue,
                              adNumCache[step.master_index], step.master_upgvalue);
    onGoldObj->SetActive(step.IsNextMaster() && costsGold);
    onAdObj->SetActive(step.IsNextMaster() && costsVideos);
    onBookObj->SetActive(step.IsNextMaster() && !costsGold && !costsVideos);
    onTipObj->SetActive(!isOwned && !step.IsNextMaster());
    GetRect()->SetHeight(isOwned ? OwnedHeight : OpenHeight);
}

void DevelopmentUpgradeMasterDialog::OnGold() {
    if (HasGold(development.master_upgvalue)) Buy(HeroDevelopmentType::Master, development, this);
}

void DevelopmentUpgradeMasterDialog::OnAd() {
    Watch(AdUserActionType::HeroDevelopmentMaster, development.master_upgvalue, [step = development, self = Ref(this)] {
        // With a price of 3, the first two videos only raise the count and the third buys. The
        // count is not put back, so if that purchase does not go through, a fourth video gives 4
        // >= 3 and tries again.
        if (++adNumCache[step.master_index] >= step.master_upgvalue) Buy(HeroDevelopmentType::Master, step, self);
        // The dialog may be gone when the video ends; the count has been raised by then, and only
        // the redraw is left out.
        if (self) self->Display();
    });
}

void DevelopmentUpgradeMasterDialog::OnBook() {
    if (Held(BlockPropType::MainBookWar) < development.master_upgvalue) DevelopmentBookTipController::Get()->Show();
    else Buy(HeroDevelopmentType::Master, development, this);
}

}  // namespace Orvane::Game::Lumbrell::Hero
