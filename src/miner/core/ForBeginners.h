// Is there for the first dive only, and leaves when the miner has found his way down.
#pragma once

#include "engine/object.h"

namespace Orvane::Game::Lumbrell::Miner {

class ForBeginners : public Component {
public:
    int rows = 12;
    // Leaves at once when the player has been down before.
    void FirstFrame() override;
    // Leaves when the miner is deeper than `rows`.
    void Frame() override;

    FIELDS(rows)
};

}  // namespace Orvane::Game::Lumbrell::Miner
