// The open bag: gold, all crystals with what they do, and the treasures of this dive.
#pragma once

#include "engine/ui.h"
#include "foundation/ui/BaseDialogController.h"
#include "miner/ui/CollectedItemView.h"
#include "miner/ui/UIPropsItem.h"

namespace Orvane::Game::Lumbrell::Miner {

class BagContentController : public Dialog<BagContentController> {
public:
    static constexpr std::string_view Template = "BagContentController";

    // While it is open a tap on a crystal explains it instead of using it.
    static inline bool IsBag = false;

    // There is nothing to prepare: Show fills it.
    void FirstFrame() override {}
    // Opens the bag.
    void Show() override;
    // Takes the buttons of the bar into the bag, and lists the treasures.
    void Display();
    // Closes the bag.
    void OnClose() override;
    // Gives the buttons back to the bar.
    void Hide();

    // Explains a crystal above its button.
    void ShowTip(const Ref<UIPropsItem> &propsItem);
    // Uses the crystal that is being explained.
    void OnTipClick();
    // Takes the explanation away.
    void OnTipClose();

    Ref<CollectedItemView> itemPrefab;
    Ref<Object> tipObj, tf_container, tf_contentCollected, noCrystals, noTreasures;
    Ref<Text> tx_messages, tx_goldCoinValue, tx_tipTitle, tx_tipInfo;
    Ref<UIPropsItem> propsItemCurrent;

    MORE_FIELDS(BaseDialogController, itemPrefab, tipObj, tf_container, tf_contentCollected, noCrystals, noTreasures,
                tx_messages, tx_goldCoinValue, tx_tipTitle, tx_tipInfo)
    METHODS(OnClose, OnTipClick, OnTipClose)
};

}  // namespace Orvane::Game::Lumbrell::Miner
