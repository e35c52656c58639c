// The sign over the miner when health is won or lost.
#pragma once

#include "engine/draw.h"

namespace Orvane::Game::Lumbrell::Miner {

class UIActionFlashText : public Component {
public:
    static Ref<UIActionFlashText> Instance() { return instance; }
    void ShowEnergy(bool isIncreased);

private:
    static inline Ref<UIActionFlashText> instance;
};

}  // namespace Orvane::Game::Lumbrell::Miner
