// The dark beyond the light of the lamp. At the top it is still day.
#pragma once

#include "engine/draw.h"

namespace Orvane::Game::Lumbrell::Miner {

class Lamp : public Component {
public:
    Ref<Mesh> dark;
    float radius = 1.7f, darkness = 0.48f;
    // Builds the rings of dark around the light.
    void FirstFrame() override;
    // Follows the miner, flickers, and darkens with the depth.
    void LateFrame() override;

    FIELDS(dark, radius, darkness)
};

}  // namespace Orvane::Game::Lumbrell::Miner
