// How the mine looks: strata, the light of the lamp, cracks in struck stones, the miner's weight.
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

// What lends the miner weight: he grows long in a fall and short when he lands, in a puff of dust.
class SoftLanding : public Component {
public:
    Ref<::Particles> dust;
    void FirstFrame() override;
    void LateFrame() override;

    FIELDS(dust)

private:
    void Stretch(float by);

    Vec3 whole;
    float height = 0, fallen = 0;
};

// Is there for the first dive only, and leaves when the miner has found his way down.
class ForBeginners : public Component {
public:
    int rows = 12;
    void FirstFrame() override;
    void Frame() override;

    FIELDS(rows)
};

}  // namespace Orvane::Game::Lumbrell::Miner
