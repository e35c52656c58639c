// A glow about the hero that takes a fixed amount of health from whatever enters it. No ability starts it.
#pragma once

#include "data/purse/BlockPropType.h"
#include "engine/draw.h"
#include "hero/battle/BaseHeroBlock.h"
#include "hero/equipment/Swirl.h"

namespace Orvane::Game::Lumbrell::Hero {

class BlockEquipmentArmourJXJ : public BaseHeroBlock {
public:
    // Begins, once, as large as this piece of armour makes it.
    void Play(BlockPropType piece);
    // Follows the hero, grows, and fades when its time is up.
    void Frame() override;
    // Hurts.
    void ContactEnter(const Contact &contact) override;

    Ref<Object> tf_weapon;
    Ref<Particles> radiationPerfectParticle, radiationEpicParticle;

    MORE_FIELDS(BaseHeroBlock, tf_weapon, radiationPerfectParticle, radiationEpicParticle)

private:
    // Whether its piece is better than perfect.
    bool IsEpic() const { return propType > BlockPropType::ArmourJXJPerfect; }

    BlockPropType propType = BlockPropType::Empty;
    Swirl swirl{.growth = 0.01f, .scaleMax = 1};
};

}  // namespace Orvane::Game::Lumbrell::Hero
