// Is there for the first dive only.
#pragma once

#include "engine/object.h"

namespace Orvane::Game::Lumbrell::Miner {

class ForBeginners : public Component {
public:
    // Leaves at once when the player has been down before.
    void FirstFrame() override;
};

}  // namespace Orvane::Game::Lumbrell::Miner
