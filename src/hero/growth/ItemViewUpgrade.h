// The cell of a stat: its stars, and the button that buys the next.
#pragma once

#include "hero/growth/HeroUserUpgrade.h"
#include "hero/ui/ItemViewStar.h"

namespace Orvane::Game::Lumbrell::Hero {

class ItemViewUpgrade : public BaseItemView {
public:
    // Shows a row whose lock has been checked.
    void LoadData(const HeroUserUpgrade &row);
    // Buys a star with gold.
    void OnUpgradeGold();
    // Buys one with a video.
    void OnUpgradeAd();
    // Offers energy to a player who has too little for a run.
    void OnClick();
    // Jumps.
    void Play() { PlayAnimator("play", 1); }

    HeroUserUpgrade upgrade;
    Ref<Image> im_icon;
    Ref<Text> tx_name, tx_info, tx_gold, tx_lockedInfo, tx_lockedProgress, tx_lockedValue;
    Ref<ItemViewStar> stars;
    Ref<Object> lockedContentObj, btnLockedObj, btnUpgradeAdObj, btnUpgradeGoldObj;

    MORE_FIELDS(BaseItemView, im_icon, tx_name, tx_info, tx_gold, tx_lockedInfo, tx_lockedProgress, tx_lockedValue,
                stars, lockedContentObj, btnLockedObj, btnUpgradeAdObj, btnUpgradeGoldObj)
    METHODS(OnUpgradeGold, OnUpgradeAd, OnClick)

private:
    // Shows the one button that fits.
    void DisplayButtons();
};

}  // namespace Orvane::Game::Lumbrell::Hero
