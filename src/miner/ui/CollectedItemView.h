// One kind of treasure and how many there are.
#pragma once

#include <vector>

#include "engine/ui.h"
#include "foundation/ui/BaseDialogController.h"
#include "miner/player/MinerBag.h"

namespace Orvane::Game::Lumbrell::Miner {

class CollectedItemView : public BaseItemView {
public:
    // Shows the picture and number of a row of the bag.
    void LoadData(const MinerBag &bag);
    // Gives a container a cell for each treasure, and nothing else. Without any a comforting word is shown.
    static void Fill(const Ref<Object> &container, const Ref<CollectedItemView> &prefab,
                     const std::vector<MinerBag> &treasures, const Ref<Object> &comfort);

    BlockType blockType = BlockType::empty;
    Ref<Image> icon;
    Ref<Text> tx_num;

    MORE_FIELDS(BaseItemView, blockType, icon, tx_num)
};

}  // namespace Orvane::Game::Lumbrell::Miner
