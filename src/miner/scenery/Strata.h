// A layer of earth behind the mine. It hangs on the camera, moves slower than the blocks and changes with the depth.
#pragma once

#include "engine/draw.h"

namespace Orvane::Game::Lumbrell::Miner {

class Strata : public Component {
public:
    // The stratum of this depth, and the next one that already shines through.
    Ref<Sprite> present, next;
    // How much of the camera's way it makes, and how many rows a stratum is thick.
    float share = 0.5f, rows = 25;
    // Chooses the pictures of this depth and shifts them.
    void LateFrame() override;

    FIELDS(present, next, share, rows)
};

}  // namespace Orvane::Game::Lumbrell::Miner
