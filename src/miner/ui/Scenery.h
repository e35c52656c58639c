// How the earth looks: its strata, the light of the miner's lamp, and cracks in struck stones.
#pragma once

#include "engine/draw.h"

namespace Orvane::Game::Lumbrell::Miner {

// A layer of earth behind the mine. It hangs on the camera, moves slower than the blocks and changes with the depth.
class Strata : public Component {
public:
    // The stratum of this depth, and the next one that already shines through.
    Ref<Sprite> present, next;
    // How much of the camera's way it makes, and how many rows a stratum is thick.
    float share = 0.5f, rows = 25;
    void LateFrame() override;

    FIELDS(present, next, share, rows)
};

// The dark beyond the light of the lamp. At the top it is still day.
class Lamp : public Component {
public:
    Ref<Mesh> dark;
    float radius = 1.7f, darkness = 0.48f;
    void FirstFrame() override;
    void LateFrame() override;

    FIELDS(dark, radius, darkness)
};

// Shows how many blows a stone has taken.
class Cracks : public Component {
public:
    Ref<Sprite> crack;
    void Show();
    // Stones come back from their pool as new ones.
    void Enabled() override { Show(); }

    FIELDS(crack)
    METHODS(Show)
};

// Moves sideways no further than it can be seen.
class StaysInView : public Component {
public:
    // Half of what must be seen of it, in units.
    float half = 1;
    void LateFrame() override;

    FIELDS(half)
};

}  // namespace Orvane::Game::Lumbrell::Miner
