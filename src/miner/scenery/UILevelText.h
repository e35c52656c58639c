// The caption of a level breathes.
#pragma once

#include "engine/object.h"

namespace Orvane::Game::Lumbrell::Miner {

class UILevelText : public Component {
public:
    // Begins to fade in and out, without end.
    void FirstFrame() override;
};

}  // namespace Orvane::Game::Lumbrell::Miner
