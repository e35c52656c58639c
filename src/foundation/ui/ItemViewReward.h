// The cells that reward screens fill, and who makes them.
#pragma once

#include "data/purse/BlockPropType.h"
#include "engine/ui.h"
#include "foundation/ui/BaseDialogController.h"
#include "foundation/ui/SceneSingleton.h"

namespace Orvane::Game::Lumbrell {

// An icon with "+N". Fewer than one hides the cell.
class ItemViewReward : public BaseItemView {
public:
    // Fills the cell.
    void LoadData(BlockPropType propType, int num);
    // Pops after a delay.
    void Display(float delay);
    // Buttons of the cell that do nothing.
    void OnUpgrade() {}
    void OnUpgradeGold() {}
    void OnUpgradeAdFinished() {}

    BlockPropType propType{};
    Ref<Image> im_background, im_icon;
    Ref<Text> tx_value;

    MORE_FIELDS(BaseItemView, propType, im_background, im_icon, tx_value)
    METHODS(OnUpgrade, OnUpgradeGold, OnUpgradeAdFinished)
};

class RewardResController : public SceneSingleton<RewardResController> {
public:
    // Puts a cell that pops in after a delay under the parent, or the card of a piece of equipment.
    static void DisplayReward(BlockPropType propType, int num, const Ref<Object> &parent, float delay);
    // A new cell; nothing in a scene without the controller.
    static Ref<ItemViewReward> GetItemViewReward();
    // A new card, likewise.
    static Ref<Object> GetEquipmentItemView();

    // Template paths.
    std::string itemViewRewardPrefabObj = "ItemViewReward", itemViewEquipmentPrefabObj = "ItemViewEquipment";

    FIELDS(itemViewRewardPrefabObj, itemViewEquipmentPrefabObj)
};

}  // namespace Orvane::Game::Lumbrell
