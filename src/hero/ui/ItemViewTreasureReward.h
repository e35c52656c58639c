// One cell of a treasure: a weapon, the gold with the papers, or the buttons.
#pragma once

#include <vector>

#include "engine/ui.h"
#include "hero/battle/DroppedValue.h"
#include "hero/data/HeroWeapon.h"
#include "hero/ui/ItemViewStar.h"

namespace Orvane::Game::Lumbrell::Hero {

ENUM(TreasureRewardType, Empty = -1, Weapon = 1, Paper, Gold, Button)

class ItemViewTreasureReward : public Component {
public:
    // Fills a weapon's cell from its row.
    void Display(const HeroWeapon &row);
    // Fills the cell of gold and papers.
    void Display(int gold, const std::vector<DroppedValue> &papers);
    // Shows the buttons for before or after the video.
    void DisplayButtons(bool isWatchAd);
    // Claims the treasure.
    void OnGet();
    // Asks for the video that makes more of it.
    void OnAd();

    TreasureRewardType rewardType = TreasureRewardType::Empty;
    Ref<Image> im_icon;
    Ref<ItemViewStar> itemViewStar;
    Ref<Text> tx_name, tx_info;
    // The frames of a weapon, a buff and a super weapon.
    Ref<Object> yellowObj, blueObj, redObj;
    Ref<Object> tf_mainContent, onAdObj, onGetObj, onAdGetObj;
    // Where it is moving to.
    Vec3 v3_endPos;

    FIELDS(rewardType, im_icon, itemViewStar, tx_name, tx_info, yellowObj, blueObj, redObj, tf_mainContent, onAdObj,
           onGetObj, onAdGetObj)
    METHODS(OnGet, OnAd)
};

}  // namespace Orvane::Game::Lumbrell::Hero
