// The sign over the miner's head that tells of health won or lost.
#pragma once

#include <string>

#include "engine/draw.h"

namespace Orvane::Game::Lumbrell::Miner {

class UIActionFlashText : public Component {
public:
    static Ref<UIActionFlashText> Instance() { return instance; }
    void Created() override { instance = this; }
    void Frame() override;
    void ShowEnergy(bool isIncreased);

    std::string increasedEnergy, reduceEnergy;
    Ref<Sprite> sprite;

    FIELDS(increasedEnergy, reduceEnergy, sprite)

private:
    static inline Ref<UIActionFlashText> instance;
};

// The caption of a level breathes.
class UILevelText : public Component {
public:
    void FirstFrame() override;
};

}  // namespace Orvane::Game::Lumbrell::Miner
