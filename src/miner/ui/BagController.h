// The bag at the edge of the screen: counts the crystals, and what the miner finds flies into it.
#pragma once

#include <vector>

#include "engine/ui.h"
#include "miner/core/Block.h"
#include "miner/ui/UIPropsItem.h"

namespace Orvane::Game::Lumbrell::Miner {

class BagController : public Component {
public:
    static Ref<BagController> Instance() { return instance; }

    // The buttons of the bar in their order.
    static inline std::vector<Ref<UIPropsItem>> ListPropsItems;

    // The miner has touched a crystal, which a full bag refuses, or a treasure.
    void Get(const Ref<Block> &block);
    void GetItem(const Ref<Block> &block);
    void DisplayNumber();
    // A crystal was used.
    void reset();
    // Opens the bag.
    void Show();

    void Created() override;
    void FirstFrame() override { DisplayNumber(); }

    Ref<Text> numberText;
    Ref<Image> bagPromptNumber;

    FIELDS(numberText, bagPromptNumber)
    METHODS(Show)

private:
    void Bagging(const Ref<Block> &block);
    void BaggingItem(const Ref<Block> &block);
    void PlayBagAction();
    void PlayBagFull();

    static inline Ref<BagController> instance;
};

}  // namespace Orvane::Game::Lumbrell::Miner
