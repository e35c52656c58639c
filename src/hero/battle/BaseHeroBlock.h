// The base of everything on the battlefield: monsters, shots, boxes, drops.
#pragma once

#include <string>

#include "data/modes/PeopleStatus.h"
#include "engine/animator.h"
#include "engine/figure.h"
#include "engine/physics.h"
#include "foundation/assets/HurtType.h"
#include "hero/data/HeroLevelEnemy.h"
#include "hero/data/HeroWeapon.h"

namespace Orvane::Game::Lumbrell {
class ProgressBar;
class SpriteOutliner;
}  // namespace Orvane::Game::Lumbrell

namespace Orvane::Game::Lumbrell::Hero {

class BaseHeroBlock : public Component {
public:
    // Finds its parts, fixes its full health, freezes with a frozen field, and registers a monster. Derived classes
    // call it first.
    void FirstFrame() override;
    // A monster leaves the register.
    void Destroyed() override;
    // The block that a collider belongs to, or nothing.
    static Ref<BaseHeroBlock> Of(const Collider &collider) { return collider.object->GetAbove<BaseHeroBlock>(); }

    // ---- Coming and going
    // Shows it; the base does nothing.
    virtual void Display() {}
    // Takes health, attack and the chance of an orb from an enemy row.
    virtual void Display(const HeroLevelEnemy &enemy);
    // Breaks a formation up; the base does nothing.
    virtual void Dismiss(bool /*isDied*/) {}
    // A monster's death: counts the kill, and leaves a talent's drop or, with `isExp` and luck, an orb.
    virtual void Clean(bool isExp, HurtType hurtType);

    // ---- Hits
    // Takes a hit with its recoil time; true when it is dead or gone afterwards. The base only says true.
    virtual bool GetHurt(float /*value*/, float /*atkTime*/, HurtType) { return true; }
    // Loses health, and answers what is left. Bosses, carriers and formations show it on a bar.
    virtual float Damage(float value);
    // Sets health and full health.
    void InitHp(float value) { hp = hpOriginal = value; }
    // Sets health, full health and the attack.
    void InitData(float health, float attack);
    // Flashes its outline.
    void BeAttack();
    // Seconds of recoil after a hit, and after touching the hero.
    virtual void SetBeAttackTime(float seconds) { beAttackTime = seconds; }
    virtual void SetAttackTime(float seconds) { attackTime = seconds; }

    // ---- A shot of the hero
    // Takes its weapon's row and, with it, its size.
    virtual void SetWeapon(const WeaponRow &row);
    virtual const WeaponRow &Weapon() const { return weapon; }
    // Grows to the real reach of its weapon, if that is above 1.
    virtual void SetAr();

    // ---- Moving
    // A monster's speed with its slowing, a shot's real speed, or else `speed`.
    virtual float Speed() const;
    virtual void SetSpeed(float value) { speed = value; }
    // Joins a formation, as a trigger, or leaves it.
    void SetParent(const Ref<Object> &parent);
    // Every 2 seconds: if it is out of sight, this far away and behind the hero, it comes from ahead again.
    void ResetPosition(float distance);
    // Whether it is on the screen or near: a screen to the left and below, 128 pixels all around.
    virtual bool IsInScreen() const;
    // Whether it is on the screen.
    virtual bool IsRealInScreen() const;
    // Whether a place of the world is on the screen or within 128 pixels of it.
    static bool IsInScreen(Vec3 place);
    // A random depth, by which a crowd keeps its drawing order.
    static float GetZ();

    // ---- Clips; a frozen block plays none.
    // Faces as the state says, and fires its trigger.
    virtual void PlayAnimator(PeopleStatus peopleStatus, float animSpeed);
    // Fires a trigger, at the enemies' pace times this one.
    void PlayAnimatorTrigger(std::string_view trigger, float animSpeed);
    virtual void SetStatus(PeopleStatus value) { status = value; }
    virtual PeopleStatus Status() const { return status; }

    // ---- Ice and slowing; only what has a body to show them is touched. A freeze of 0 seconds lasts 3.
    // Freezes where it stands, once for each ice magic.
    void BeFrozen(float duration);
    // Freezes by a weapon's frost, as often as it comes.
    void PlayFrozen(float duration);
    // Freezes the members of a formation; the base does nothing.
    virtual void FrozenFormation(float /*duration*/) {}
    // With true it is slow for 2 seconds from now, as strongly as `flag` says; false changes nothing.
    void SetIsSpeedDown(bool slow);
    // Shows the sign of slowness, or ends the slowness.
    void SetBeSpeedDown(bool slow);
    // Lets the slowness run out; monsters call it in every physics step of a running battle.
    void CountSpeedDown();
    // The outline of its body, made at first need.
    Ref<SpriteOutliner> GetBodyEffect();

    HeroBlockType type = HeroBlockType::Empty;
    HeroBlockSubType subType = HeroBlockSubType::Empty;
    PeopleStatus status = PeopleStatus::Empty;
    // The formation that carries it; what is mirrored when it turns; what it moves towards.
    Ref<Object> tf_parent, tf_root, tf_target;
    // Its body is a sprite or a figure. Drops and the hero's shots name neither, so that nothing freezes them.
    Ref<Sprite> sr_body;
    Ref<Figure> figure;
    Ref<Label> tx_info;
    Ref<Body> rb2d;
    Ref<Collider> cd2d;
    Ref<Animator> animator;
    Ref<ProgressBar> progressBar;
    WeaponRow weapon;
    // The size of tf_root.
    float scale = 0.5f;
    // hpOriginal is the full health, -1 until it is known.
    float hp = 1, hpOriginal = -1, atk = 1, def = 1, speed = 1;
    // A shot's hits so far, and its time.
    float bp = 0, td = 0;
    // The chance that its death leaves an orb.
    float expRate = 0.8f;
    float beAttackTime = 0, attackTime = 0, speedDownLeftTime = 0;
    // From 2 on a slowing is strong.
    int flag = 0;
    HeroBossSkillType boss_skill = HeroBossSkillType::Empty;
    bool isDeath = false, isClean = false, isInScreen = false, isFrozen = false, isSpeedDown = false;
    // It stands in the register's list of the living, and in that of those who have hit the hero.
    bool isRegistered = false, isAttacker = false;
    // The slowing aura lets it walk through other monsters.
    bool isPassing = false;
    // The ice magic that froze it last.
    Ref<Component> frozenController;

    FIELDS(type, subType, tf_root, sr_body, figure, tx_info, rb2d, cd2d, animator, scale, hp, atk, def, speed, expRate,
           boss_skill)

private:
    // Whether there is a sprite or figure to show ice, hits and slowness.
    bool HasBody() const { return sr_body || figure; }
    // Shows its health on a bar, made at first need.
    void ShowHealth();
    // Tries the talents' drops in random order; true when one of them lies here now.
    bool DropByTalent();
    // Mirrors tf_root to look left or right.
    void Face(bool right);
    // Ends a freeze.
    void Thaw();

    Ref<SpriteOutliner> bodyEffect;
    Ref<Object> speedDownEffect, frozenEffect;
    // Seconds since ResetPosition last looked.
    float deltaTime = 0;
};

}  // namespace Orvane::Game::Lumbrell::Hero
