// The bag on the screen: what the miner finds flies into it.
#pragma once

#include "engine/ui.h"
#include "miner/core/Block.h"
#include "miner/ui/UIPropsItem.h"

namespace Orvane::Game::Lumbrell::Miner {

class BagController : public Component {
public:
    static Ref<BagController> Instance() { return instance; }
    // The bar's buttons, in its order.
    static inline std::vector<Ref<UIPropsItem>> ListPropsItems;

    Ref<Text> numberText;
    Ref<Image> bagPromptNumber;

    void Get(const Ref<Block> &block);
    void GetItem(const Ref<Block> &block);
    void DisplayNumber();
    void reset();
    void Show();

    FIELDS(numberText, bagPromptNumber)
    METHODS(Show)

private:
    static inline Ref<BagController> instance;
};

}  // namespace Orvane::Game::Lumbrell::Miner
