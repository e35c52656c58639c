/*
 * Fills one cell of a treasure, as a weapon, as gold with papers, or as buttons. The buttons' taps
 * are passed to TreasureBoxRewardController, which does the claiming.
 */
#include "hero/ui/ItemViewTreasureReward.h"

#include "app/ads/AdHelper.h"
#include "app/ads/AdTypes.h"
#include "data/purse/BlockPropType.h"
#include "hero/ui/RewardView.h"
#include "hero/ui/TreasureBoxRewardController.h"
#include "hero/weapons/HeroWeaponResController.h"

namespace Orvane::Game::Lumbrell::Hero {

COMPONENT_NAMED(ItemViewTreasureReward, "Hero.ItemViewTreasureReward");

void ItemViewTreasureReward::Display(const HeroWeapon &row) {
    im_icon->picture = HeroWeaponResController::GetWeaponSprite(row.type, row.level_type);
    tx_name->text = row.name;
    tx_info->text = row.note;
    itemViewStar->Display(row);
    // The three conditions exclude each other, so exactly one frame is shown.
    yellowObj->SetActive(IsAttack(row.type) && !row.IsSuper());
    redObj->SetActive(IsAttack(row.type) && row.IsSuper());
    blueObj->SetActive(!IsAttack(row.type));
}

void ItemViewTreasureReward::Display(int gold, const std::vector<DroppedValue> &papers) {
    // Gold leads the list and is added even at 0, where its cell reads "0".
    std::vector<DroppedValue> all{{BlockPropType::MainGold, gold}};
    all.insert(all.end(), papers.begin(), papers.end());
    // The first cell pops up at once and the third after 0.5 seconds.
    RewardView::Fill(tf_mainContent, all, 0, RewardView::SlowGap);
}

// Before the video the player can choose between it and the plain claim; afterwards only the claim
// for the enlarged treasure is left.
void ItemViewTreasureReward::DisplayButtons(bool isWatchAd) {
    onAdObj->SetActive(!isWatchAd);
    onGetObj->SetActive(!isWatchAd);
    onAdGetObj->SetActive(isWatchAd);
}

void ItemViewTreasureReward::OnGet() {
    // Claimed while the dialog is still open, and closed only then.
    TreasureBoxRewardController::OnFinalGet();
    TreasureBoxRewardController::Close();
}

void ItemViewTreasureReward::OnAd() {
    AdHelper::OnAdReward(AdUserActionType::HeroTreasureBox, this, {},
                         [] { TreasureBoxRewardController::Get()->GetAdBoxWeapons(); });
}

}  // namespace Orvane::Game::Lumbrell::Hero
