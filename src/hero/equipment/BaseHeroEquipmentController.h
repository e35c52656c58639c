// The base of what an ability shows on the field: circles, bombs, pulses, shields.
#pragma once

#include <vector>

#include "engine/animator.h"
#include "engine/physics.h"
#include "hero/data/HeroWeapon.h"

namespace Orvane::Game::Lumbrell::Hero {

class BaseHeroEquipmentController : public Component {
public:
    // Stays on the hero, if it follows him.
    void LateFrame() override;
    // Forgets the monsters that have left it.
    void PhysicsStep() override;
    // Forgets all that it has hit.
    void Disabled() override { struck.clear(); }
    // Is gone.
    virtual void OnClose() { Destroy(object); }
    // The end of its clip.
    void OnPlayFinshed() { OnClose(); }
    // Fires a trigger of its clips.
    void PlayAnimator(std::string_view trigger) { animator->Fire(trigger); }

    // What it hits with: only `type`, `atk` and `atk_time` count.
    HeroWeapon weapon;
    bool isFollowed = true;
    Ref<Animator> animator;
    Ref<Collider> area;

    FIELDS(isFollowed, animator, area)
    METHODS(OnPlayFinshed)

protected:
    // Hits what has entered its area. A recoil begins new contacts, and those are no new entries.
    void Hit(Collider &other);

private:
    std::vector<Ref<Collider>> struck;
};

}  // namespace Orvane::Game::Lumbrell::Hero
