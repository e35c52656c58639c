// What a treasure box holds, popping up one after the other. Each box has a dialog of its own.
#pragma once

#include <vector>

#include "foundation/ui/BaseDialogController.h"
#include "hero/battle/BaseHeroBlock.h"
#include "hero/battle/BaseHeroDialogController.h"
#include "hero/battle/DroppedValue.h"
#include "hero/data/HeroWeapon.h"
#include "hero/ui/ItemViewTreasureReward.h"

namespace Orvane::Game::Lumbrell::Hero {

class TreasureBoxRewardController
    : public DestroyOnClose<Dialog<TreasureBoxRewardController, BaseHeroDialogController>> {
public:
    static constexpr std::string_view Template = "TreasureBoxRewardController";
    using BaseHeroDialogController::Show;

    // Pauses the battle, and shows a box's rewards after so many seconds.
    void Show(const Ref<BaseHeroBlock> &box, float delay);
    // The video was watched: multiplies gold and papers, and adds two weapons.
    void GetAdBoxWeapons();
    // Takes the weapons, and adds gold and papers to the run's loot.
    static void OnFinalGet();
    // Closes the dialog if there is one.
    static void Close();
    // Lets the battle go on, and is gone with its box.
    void OnClose() override;

    // The parent of the cells, and the ribbon that stays above them.
    Ref<Object> tf_rootPanent, title;
    Ref<ItemViewTreasureReward> obj_itemWeaponPrefab, obj_itemRewardPrefab, obj_itemButtonPrefab;
    // What is to be claimed.
    int get_gold = 0;
    std::vector<DroppedValue> droppedValues;
    std::vector<HeroWeapon> list;
    bool watch_ad = false;

    MORE_FIELDS(BaseDialogController, tf_rootPanent, title, obj_itemWeaponPrefab, obj_itemRewardPrefab,
                obj_itemButtonPrefab)

private:
    // Draws the rewards at random, and opens.
    void Display();
    // Shows all cells anew, two a second.
    Routine Poping();
    // A new cell that grows into its place and pushes those before it up.
    Ref<ItemViewTreasureReward> Pop(const Ref<ItemViewTreasureReward> &original);

    Ref<BaseHeroBlock> treasureBox;
    std::vector<Ref<ItemViewTreasureReward>> listItemViews;
};

}  // namespace Orvane::Game::Lumbrell::Hero
