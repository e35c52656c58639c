// The open bag: gold, all crystals with what they do, and the treasures of this dive.
#pragma once

#include "engine/ui.h"
#include "foundation/ui/BaseDialogController.h"
#include "miner/ui/UIPropsItem.h"

namespace Orvane::Game::Lumbrell::Miner {

class MinerBag;

// One kind of treasure and how many there are.
class CollectedItemView : public BaseItemView {
public:
    void LoadData(const MinerBag &bag);
    // Gives a container a cell for each treasure, and nothing else. Without any a comforting word is shown.
    static void Fill(const Ref<Object> &container, const Ref<CollectedItemView> &prefab,
                     const std::vector<MinerBag> &treasures, const Ref<Object> &comfort);

    BlockType blockType = BlockType::empty;
    Ref<Image> icon;
    Ref<Text> tx_num;

    MORE_FIELDS(BaseItemView, blockType, icon, tx_num)
};

class BagContentController : public Dialog<BagContentController> {
public:
    static constexpr std::string_view Template = "BagContentController";

    // While it is open a tap on a crystal explains it instead of using it.
    static inline bool IsBag = false;

    void FirstFrame() override {}
    void Show() override;
    void OnClose() override;
    void Hide();

    void ShowTip(const Ref<UIPropsItem> &propsItem);
    // Uses the crystal that is being explained.
    void OnTipClick();
    void OnTipClose();

    Ref<CollectedItemView> itemPrefab;
    Ref<Object> tipObj, tf_container, tf_contentCollected, noCrystals, noTreasures;
    Ref<Text> tx_messages, tx_goldCoinValue, tx_tipTitle, tx_tipInfo;
    Ref<UIPropsItem> propsItemCurrent;

    MORE_FIELDS(BaseDialogController, itemPrefab, tipObj, tf_container, tf_contentCollected, noCrystals, noTreasures,
                tx_messages, tx_goldCoinValue, tx_tipTitle, tx_tipInfo)
    METHODS(OnClose, OnTipClick, OnTipClose)
};

// A place of the bag that cannot be used yet.
class UIPropsItemLock : public Component {
public:
    void FirstFrame() override { showLock(false); }
    void showLock(bool isLock);
    void onClick() {}

    Ref<Image> lockin;

    FIELDS(lockin)
    METHODS(onClick)
};

}  // namespace Orvane::Game::Lumbrell::Miner
