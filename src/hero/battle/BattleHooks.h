// What the battle asks of monsters, weapons, equipment and screens, and what these ask of each other. Each folder
// fills its own namespace in its Hooks.cpp; until then every answer is neutral.
#pragma once

#include <functional>
#include <optional>

#include "engine/hook.h"
#include "engine/object.h"
#include "foundation/util/GameEnums.h"
#include "hero/battle/AddHpType.h"
#include "hero/data/HeroLevelEnemy.h"
#include "hero/data/HeroWeapon.h"

namespace Orvane::Game::Lumbrell::Hero {

class BaseHeroBlock;

// hero/monsters
namespace MonsterHooks {
// The run begins: reads the level's rows and starts spawning.
inline Hook<void()> init;
// The run is over: nothing more is released.
inline Hook<void()> stop;
// The time is up: the fence and the boss come.
inline Hook<void()> createBoss;
// The boss, while there is one.
inline Hook<Ref<BaseHeroBlock>()> boss{[] { return Ref<BaseHeroBlock>(); }};
// A random point outside the view at which a single monster enters from a side.
inline Hook<Vec3(DirectionType side)> entryPoint;
// Puts the middle of the ground under the hero again.
inline Hook<void()> resetMap;
// An exploding arrow has touched the hero, who stands at this place.
inline Hook<void(const Ref<Object> &arrow, Vec3 place)> explodeArrow;
}  // namespace MonsterHooks

// hero/weapons
namespace WeaponHooks {
// A battle scene is made: forgets the last run's picks and weapon objects.
inline Hook<void()> reset;
// Records the hero's own weapon as picked.
inline Hook<void(HeroWeaponType, HeroWeaponLevelType)> registerOwn;
// Starts the hero's own weapon at a level.
inline Hook<void(HeroWeaponType, HeroWeaponLevelType)> showOwn;
// The bomb pickup goes off at a place.
inline Hook<void(const DroppedBox &box, Vec3 place, int bombs)> magicBomb;
// The ice pickup of a kind freezes for so many seconds.
inline Hook<void(HeroBlockSubType kind, float seconds)> magicIce;
// The ice magic that is in force; it freezes nobody twice.
inline Hook<Ref<Component>()> iceController;
// For how long newcomers freeze, while the whole field is frozen.
inline Hook<std::optional<float>()> newcomerFreeze;
}  // namespace WeaponHooks

// hero/equipment, beside StatHooks
namespace AbilityHooks {
// ---- The avatar
// The avatar has come into the battle: the helmet's lasting ability begins.
inline Hook<void()> avatarEntered;
// A walking speed, after shoes and fist.
inline Hook<float(float speed)> walkingSpeed{[](float speed) { return speed; }};
// A physics step in which the stick is pushed.
inline Hook<void()> walked;
// A chicken leg is about to heal.
inline Hook<void()> chickenEaten;
// A heal of this amount is about to be added.
inline Hook<void(AddHpType, float amount)> healed;

// ---- Hits given
// Draws whether a hit knocks its target out.
inline Hook<bool()> isKO;
// A weapon or an effect has killed what is no boss. Only types above 0 are real weapons.
inline Hook<void(HeroWeaponType weapon, HeroBlockType target, Vec3 place)> targetKilled;
// Something other than a bomb has killed the boss.
inline Hook<void(Vec3 place)> bossKilled;
// The factor of damage to bosses and treasure carriers.
inline Hook<float()> bossUpDamage{[] { return 1.f; }};
// A treasure carrier has died.
inline Hook<void()> carrierKilled;
// A swing of Guan Yu's blade has touched something.
inline Hook<void()> bladeTouched;

// ---- Hits taken
// Whether the mad warrior's shield stands.
inline Hook<bool()> isInvincible;
// Whether the crocodile bracer's long shield stands.
inline Hook<bool()> isLongDefenseShield;
// A damage after armour, fist and shoes. The hit also ends the extra-reward state.
inline Hook<float(float damage, HeroBlockType, HeroBlockSubType)> damageTaken{
    [](float damage, HeroBlockType, HeroBlockSubType) { return damage; }};
// Raises the mad warrior's shield for so many seconds.
inline Hook<void(float seconds)> raiseInvincibleShield;
// Uses up the armour's revive: the share of health that it gives, or 0.
inline Hook<float()> useRevive;

// ---- Buffs and weapons
// Whether the helmet strengthens the first buff of a run, and the sixth.
inline Hook<bool()> isFirstBuffPowerUp, isLastBuffPowerUp;
// The range buff has changed: lasting effects take the new size.
inline Hook<void()> rangeChanged;
// An explosion that hits with this attack rate.
inline Hook<void(Vec3 place, float atk, HeroWeaponLevelType, float scale)> createBomb;
}  // namespace AbilityHooks

// hero/ui
namespace ScreenHooks {
// Shows the weapons that the last level has unlocked, and calls back when that is over.
inline Hook<void(std::function<void()> done)> showNewWeapons{[](std::function<void()> done) { done(); }};
// Opens the offer of a level-up or a revive.
inline Hook<void()> showOffer;
// Opens the lucky talent's offer at the start.
inline Hook<void()> showStartOffer;
// A pick is being applied: the offer closes, if it is open.
inline Hook<void()> closeOffer;
// Opens the end dialog for an outcome.
inline Hook<void(GameStatus outcome)> showGameOver;
// Coins fly from a place in the world to the gold counter.
inline Hook<void(Vec3 from)> displayGold;
}  // namespace ScreenHooks

}  // namespace Orvane::Game::Lumbrell::Hero
