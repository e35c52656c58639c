// The bag at the edge of the screen: counts the crystals, and what the miner finds flies into it.
#pragma once

#include <vector>

#include "engine/ui.h"
#include "foundation/ui/SceneSingleton.h"
#include "miner/core/Block.h"
#include "miner/ui/UIPropsItem.h"

namespace Orvane::Game::Lumbrell::Miner {

class BagController : public SceneSingleton<BagController> {
public:
    // The buttons of the bar in their order.
    static inline std::vector<Ref<UIPropsItem>> ListPropsItems;

    // The miner has touched a crystal, which a full bag refuses, or a treasure.
    void Get(const Ref<Block> &block);
    void GetItem(const Ref<Block> &block);
    // Shows how many crystals it holds, in red when it is nearly full, and what is in it while it is open.
    void DisplayNumber();
    // A crystal was used.
    void reset();
    // Opens the bag.
    void Show();

    // Forgets the buttons of the last scene.
    void Created() override;
    // Shows its first number.
    void FirstFrame() override { DisplayNumber(); }

    Ref<Text> numberText;
    Ref<Image> bagPromptNumber;

    FIELDS(numberText, bagPromptNumber)
    METHODS(Show)

private:
    // A crystal flies in, unless it has filled the bag.
    void Bagging(const Ref<Block> &block);
    // A find flies in.
    void BaggingItem(const Ref<Block> &block);
    // The bag gulps.
    void PlayBagAction();
    // The bag wobbles.
    void PlayBagFull();
};

}  // namespace Orvane::Game::Lumbrell::Miner
