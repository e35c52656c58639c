// What enemies and shots have in common: health, poses, and the looks of a hit and of frost.
#pragma once

#include "data/modes/PeopleStatus.h"
#include "engine/animator.h"
#include "engine/physics.h"
#include "foundation/assets/HurtType.h"
#include "foundation/ui/SpriteOutliner.h"

namespace Orvane::Game::Lumbrell::Lucky {

class Fighter : public Component {
public:
    // Sets its full health.
    void InitHp(float health) { currentHp = hp = health; }
    // Sets its full health and its attack.
    void InitData(float health, float attack);
    // Takes health away and gives what is left.
    virtual float Damage(float value);
    // Takes a hit; true when it is dead afterwards.
    virtual bool GetHurt(float /*value*/, float /*atkTime*/, HurtType) { return true; }
    // Removes it.
    virtual void Clean(bool /*isExp*/) { Destroy(object); }
    // A random depth.
    static float GetZ();

    // Takes a pose, unless it is frozen.
    void PlayAnimator(PeopleStatus pose, float rate);
    // Fires a trigger of its clips, unless it is frozen.
    void PlayAnimatorTrigger(std::string_view trigger, float rate);
    // Lets its size tremble, or ends that.
    void OnAnimition(bool play);
    // Flashes its outline.
    void BeAttack();
    // Stops its clips and ices it over for so many seconds; 3 when they are not above 0.
    void BeFrozen(float duration);

    static constexpr float Unset = -1;
    PeopleStatus status{};
    float hp = 1, currentHp = Unset, atk = 1, def = 1, speed = 1;
    // The size of tf_root, which holds the picture.
    float scale = 0.5f;
    bool isDeath = false, isFrozen = false, isToRight = true;
    Ref<Object> tf_root, tf_target;
    Ref<Animator> animator;
    Ref<Body> rb2d;
    Ref<SpriteOutliner> bodyEffect;

    FIELDS(hp, atk, def, speed, scale, tf_root, animator, rb2d, bodyEffect)

protected:
    // Turns the picture to one side.
    void Face(bool toRight);

private:
    // Jumps a little to the side that it faces.
    void Lunge();
};

}  // namespace Orvane::Game::Lumbrell::Lucky
