// The sign over the miner's head that tells of health won or lost.
#pragma once

#include <string>

#include "engine/draw.h"
#include "foundation/ui/SceneSingleton.h"

namespace Orvane::Game::Lumbrell::Miner {

class UIActionFlashText : public SceneSingleton<UIActionFlashText> {
public:
    // Stays over the miner's head.
    void Frame() override;
    // Pops up for a gain or a loss, and fades away.
    void ShowEnergy(bool isIncreased);

    std::string increasedEnergy, reduceEnergy;
    Ref<Sprite> sprite;

    FIELDS(increasedEnergy, reduceEnergy, sprite)
};

}  // namespace Orvane::Game::Lumbrell::Miner
