// What lends the miner weight: he grows long in a fall and short when he lands, in a puff of dust.
#pragma once

#include "engine/draw.h"

namespace Orvane::Game::Lumbrell::Miner {

class SoftLanding : public Component {
public:
    Ref<::Particles> dust;
    // Remembers his shape and height.
    void FirstFrame() override;
    // Shapes him by how far he has fallen.
    void LateFrame() override;

    FIELDS(dust)

private:
    // Longer and thinner, or with a negative number shorter and wider.
    void Stretch(float by);

    Vec3 whole;
    float height = 0, fallen = 0;
};

}  // namespace Orvane::Game::Lumbrell::Miner
