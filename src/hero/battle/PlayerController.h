// The avatar: walks where the stick points, and keeps the hero's health. Its static getters are safe without one.
#pragma once

#include "data/modes/BoardTypes.h"
#include "engine/draw.h"
#include "engine/physics.h"
#include "foundation/ui/SceneSingleton.h"
#include "hero/battle/AddHpType.h"
#include "hero/data/HeroWeapon.h"

namespace Orvane::Game::Lumbrell {
class ProgressBar;
}

namespace Orvane::Game::Lumbrell::Hero {

class BasePlayer;
class Stick;
class WeaponProgressBar;

class PlayerController : public SceneSingleton<PlayerController> {
public:
    // Makes the selected hero's figure.
    void FirstFrame() override;
    // Walks.
    void PhysicsStep() override;
    // Hands what touches the hero himself to PlayerBeAttackedHelper.
    void ContactEnter(const Contact &contact) override;

    // ---- Where he is
    static Ref<Object> Transform() { return instance ? instance->object : nullptr; }
    static Vec3 Position() { return instance ? instance->object->Position() : Vec3(); }
    static float GetX() { return Position().x; }
    static float GetY() { return Position().y; }
    // Where his weapon is held.
    static Vec3 PositionWeapon() { return instance ? instance->tf_weapon->Position() : Vec3(); }
    // The last push of the stick.
    static Vec2 PlayerDirection() { return instance ? instance->playerDirection : Vec2(); }
    // Its angle in degrees, counter-clockwise from the right.
    static float Angle() { return instance ? instance->angle : 0; }
    // The quarter that this angle lies in; its borders count as Right.
    static Lumbrell::DirectionType DirectionType();
    static bool IsToRight() { return !instance || instance->isToRight; }
    static HeroPlayerType PlayerType() { return instance ? instance->playerType : HeroPlayerType::GuanYu; }
    // Units a second, with the equipment's abilities.
    static float PlayerSpeed();

    // ---- His own weapon
    // A weapon was picked: the figure takes the level if it is its own.
    static void Show(HeroWeaponType weaponType, HeroWeaponLevelType weaponLevelType);
    // The cooldown bar begins again, and fills in so many seconds.
    static void ResetPlayerWeaponCd(float realCd);

    // ---- His health
    // Loses health, and answers the share that is left; 0 while the battle stands still.
    static float PlayerGetHurt(float realAtk);
    // Heals by the rule of a kind; `rateValue` is a share of the full health or an amount, where the kind asks for one.
    static void AddCurHP(AddHpType type, float rateValue);
    // Clears the field, comes back with a share of his health, and is offered a weapon.
    static void OnRevive(float value);
    // The share of his health that he has.
    static float GetHpProgressValue();
    // Shows that share on his bar.
    static void DisplayProgressBar() { DisplayProgressBar(GetHpProgressValue()); }
    static void DisplayProgressBar(float value);
    // The sparkle of a heal.
    static void PlayHpParticle();
    // The splash of a hit.
    static void DisplayBlood();

    // An idiom is complete: all but the boss die around him.
    static void OnCharacterBomb();

    Ref<ProgressBar> progressBar;
    Ref<WeaponProgressBar> weaponProgressBar;
    Ref<Body> rb2d;
    // What is mirrored when he turns; what pushes him back; where his weapon is held; the arrow of his heading.
    Ref<Object> tf_root, tf_target, tf_weapon, tf_dirArrow;
    Ref<Label> tx_info;
    Ref<Stick> joystick;
    Ref<Particles> particleHP, particleBlood;
    Ref<BasePlayer> player;
    HeroPlayerType playerType = HeroPlayerType::GuanYu;
    // The size of tf_root, and seconds for which tf_target still pushes him back.
    float scale = 0.5f, hitTime = 0;
    float angle = 0;
    bool isToRight = true;

    FIELDS(progressBar, weaponProgressBar, rb2d, tf_root, tf_target, tf_weapon, tf_dirArrow, tx_info, joystick,
           particleHP, particleBlood, playerType, scale, hitTime, angle, isToRight)

private:
    // One step as the stick says.
    void Walk(Vec2 push);
    // Looks and points where the stick is pushed.
    void TurnTo(Vec2 push);

    Vec2 playerDirection;
    // The seconds of his weapon's cooldown, and those that have passed.
    float basePlayerWeaponCd = 1, currentPlayerWeaponCd = 0;
};

}  // namespace Orvane::Game::Lumbrell::Hero
