// Follows the miner down and up, never sideways.
#pragma once

#include "foundation/ui/SceneSingleton.h"

namespace Orvane::Game::Lumbrell::Miner {

class FollowCamera : public SceneSingleton<FollowCamera> {
public:
    // Where the miner stands on the screen, relative to its middle, and the share of the way that it makes in a frame.
    float offset = -1, pull = 0.12f;
    // Moves a part of the way to the miner.
    void LateFrame() override;
    // Jumps to a place.
    void MoveTo(Vec3 place) { SetPosition(place); }

    FIELDS(offset, pull)
};

}  // namespace Orvane::Game::Lumbrell::Miner
