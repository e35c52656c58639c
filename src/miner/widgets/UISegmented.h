// Two tabs.
#pragma once

#include "engine/ui.h"

namespace Orvane::Game::Lumbrell::Miner {

class UISegmented : public Component {
public:
    // Tab 0, or the other for any other number.
    void onClickSegmented(int index);
    // A tap that names no tab does nothing.
    void onClickSegmented() {}

    Ref<Image> segmented0, segmented1;
    Ref<Text> textSegmented0, textSegmented1;
    int segmentedIndex = 0;

    FIELDS(segmented0, segmented1, textSegmented0, textSegmented1, segmentedIndex)
    METHODS(onClickSegmented)
};

}  // namespace Orvane::Game::Lumbrell::Miner
