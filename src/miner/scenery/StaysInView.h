// Moves sideways no further than it can be seen.
#pragma once

#include "engine/object.h"

namespace Orvane::Game::Lumbrell::Miner {

class StaysInView : public Component {
public:
    // Half of what must be seen of it, in units.
    float half = 1;
    // Stands above its parent, as far as the view allows.
    void LateFrame() override;

    FIELDS(half)
};

}  // namespace Orvane::Game::Lumbrell::Miner
