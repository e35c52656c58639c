// An archer's arrow: lobbed at where the hero stands, or shot straight from nearby. Afterwards it flies on.
#pragma once

#include "hero/monsters/BlockFlyWeapon.h"

namespace Orvane::Game::Lumbrell::Hero {

class BlockFlyWeaponArrow : public BlockFlyWeapon {
public:
    // Starts from where it is; nothing of an earlier flight remains.
    void Shooting(const Ref<BaseHeroBlock> &archer);
    // Bursts at a place, and flies straight from now on.
    void ShootingCompleted(Vec3 end);
    // Is gone without a blast.
    bool GetHurt(float value, float hitTime, HurtType hurtType) override;
    // Goes back to the quiver.
    void Died() override;

    Ref<BaseHeroBlock> shooter;
    // It flies straight.
    bool isAuroRuning = false;

private:
    // Moves, and points along its way.
    void Fly() override;
    // Where it is at a share of its aimed way.
    Vec2 OnAimedWay(float share) const;

    Vec2 start, target, dir;
    // How high the middle of its way is raised, and the seconds that this way takes.
    float arc = 0, aimedSeconds = 0;
};

}  // namespace Orvane::Game::Lumbrell::Hero
