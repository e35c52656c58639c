// The flight of all that monsters throw: straight along its own up direction until its time is over. The templates say
// how the kinds differ; the derived classes add what a number cannot say.
#pragma once

#include <string>
#include <vector>

#include "hero/battle/BaseHeroBlock.h"

namespace Orvane::Game::Lumbrell::Hero {

class BlockMonsterShooter;

class BlockFlyWeapon : public BaseHeroBlock {
public:
    // The direction from a place to the hero, in degrees.
    static float AngleToHero(Vec2 from);
    // How far one shot of a fan is turned from the aim. Fans lean half a gap clockwise.
    static float FanAngle(int index, int count);

    // Joins what doesn't count against the cap.
    void FirstFrame() override;
    // Flies, while the battle runs.
    void Frame() override;
    // Ends on what its template names.
    void ContactEnter(const Contact &contact) override;

    // Puts it at a place, heading in a direction.
    void Launch(Vec2 from, float degrees);
    // Never below `leastSpeed`.
    float Speed() const override { return std::max(speed, leastSpeed); }
    // A hit knocks it out of the air.
    bool GetHurt(float value, float hitTime, HurtType hurtType) override;
    // Is gone in a small blast; that is no kill.
    void Clean(bool isEnergy, HurtType hurtType) override;
    // Is gone after `lingerTime`.
    virtual void Died();

    // Who threw it.
    Ref<BlockMonsterShooter> blockParent;
    // The picture, which spins by so many degrees a second; the trail, which shows once the collider works.
    Ref<Object> tf_weapon, trailObj;
    float v3_rotationSpeed = 0;
    // Seconds flown; until its collider works; between its death and its end.
    float lifeTime = 0, effectiveTime = 0.128f, lingerTime = 0;
    float leastSpeed = 4;
    // The tags of what ends its flight.
    std::vector<std::string> endsOn;

    MORE_FIELDS(BaseHeroBlock, td, tf_weapon, trailObj, v3_rotationSpeed, effectiveTime, lingerTime, leastSpeed, endsOn)

protected:
    // One frame of its way.
    virtual void Fly();
    // Its time is over.
    virtual void EndOfLife() { Died(); }
};

}  // namespace Orvane::Game::Lumbrell::Hero
