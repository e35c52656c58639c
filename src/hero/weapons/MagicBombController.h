// The bomb pickup: six bombs fly out and burst, then one blast hurts everything on the field.
#pragma once

#include "hero/data/HeroLevelEnemy.h"
#include "hero/weapons/BaseHeroWeaponController.h"

namespace Orvane::Game::Lumbrell::Hero {

class MagicBombController : public BaseHeroWeaponController {
public:
    using BaseHeroWeaponController::Show;
    using Component::Get;
    // The battle's, or a new one.
    static Ref<MagicBombController> Get() { return InitBase("MagicBombController")->Get<MagicBombController>(); }

    // Goes off where the box was taken, with the box's value as damage. With a count below 2 it is only one burst.
    void Show(const DroppedBox &box, Vec3 position, int count);
    // One burst that hurts nobody.
    void Show(Vec3 position);

private:
    // The bombs and the blast of one pickup; the last one under way takes the controller with it.
    Routine Bombing(float mbv, Vec3 posBox);
    // One bomb flies while the battle runs, and bursts.
    Routine Throw(Vec2 start, Vec2 end);

    int bombings = 0;
};

}  // namespace Orvane::Game::Lumbrell::Hero
