// A ring of wind about the hero that hits with its own weapon. No ability starts it.
#pragma once

#include "engine/draw.h"
#include "hero/battle/BaseHeroBlock.h"
#include "hero/equipment/Swirl.h"

namespace Orvane::Game::Lumbrell::Hero {

class BlockEquipmentArmourQRJ : public BaseHeroBlock {
public:
    // Begins to grow.
    void Play();
    // Follows the hero and grows.
    void Frame() override;
    // Hits, until its hits are used up.
    void ContactEnter(const Contact &contact) override;

    Ref<Object> tf_weapon;
    Ref<Particles> particle;
    // So many hits end it; 0 is without limit.
    float realBp = 0;

    MORE_FIELDS(BaseHeroBlock, tf_weapon, particle, realBp)

private:
    Swirl swirl;
};

}  // namespace Orvane::Game::Lumbrell::Hero
