// The figure that the avatar carries, with the hero's own weapon.
#pragma once

#include "engine/animator.h"
#include "engine/figure.h"
#include "hero/data/HeroWeapon.h"

namespace Orvane::Game::Lumbrell::Hero {

class BasePlayer : public Component {
public:
    // Records its weapon as picked.
    void Created() override;
    // Starts a blade, and the figure's swings with it.
    void FirstFrame() override;

    // Takes a level of its weapon.
    virtual void Show(HeroWeaponLevelType level);
    // Moves the legs as fast as the stick is pushed.
    virtual void PlayMoveing(float animSpeed);
    // A swing, as the hero turns round.
    virtual void OnPlay();
    // The row of its blade; null for a weapon that flies.
    virtual const WeaponRow &Weapon() const { return weapon; }
    // Fires a trigger at a pace.
    void PlayAnimator(std::string_view trigger, float animSpeed);

    Ref<Animator> animator;
    Ref<Figure> figure;
    HeroWeaponType weaponType{};
    HeroPlayerType playerType{};
    HeroWeaponLevelType weaponLevelType = HeroWeaponLevelType::Level1;
    // Its weapon is a blade that the figure swings.
    bool swings = false;
    // The pace of a swing when it turns round.
    float speed = 1;
    WeaponRow weapon;

    FIELDS(animator, figure, weaponType, playerType, swings, speed)

protected:
    // Restarts the cooldown bar if this hero is the one on the field.
    static void Fired(HeroPlayerType hero, float realCd);

private:
    // Swings once in every cooldown.
    Routine PlaySword();
};

// The three heroes. Each one's own weapon calls Play when it fires.
class PlayerGY : public BasePlayer {
public:
    static void Play(float realCd) { Fired(HeroPlayerType::GuanYu, realCd); }
};
class PlayerCC : public BasePlayer {
public:
    static void Play(float realCd) { Fired(HeroPlayerType::CaoCao, realCd); }
};
class PlayerLB : public BasePlayer {
public:
    static void Play(float realCd) { Fired(HeroPlayerType::LvBu, realCd); }
};

}  // namespace Orvane::Game::Lumbrell::Hero
