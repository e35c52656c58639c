// The player's avatar in both themes: it stands on the main role's cell, has the health, and owns the enemies.
#pragma once

#include <memory>

#include "data/modes/BoardTypes.h"
#include "engine/physics.h"
#include "foundation/ui/ProgressBar.h"
#include "foundation/ui/SceneSingleton.h"

namespace Orvane::Game::Lumbrell::Lucky {

class BlockSymbol;
class LuckyPropSymbol;

// Its health is only shown: nothing ends when it is gone.
class LuckyPlayerController : public SceneSingleton<LuckyPlayerController> {
public:
    using Component::Get;
    // The scene's avatar, or a new one from the template of the theme.
    static Ref<LuckyPlayerController> Get();
    // The object of that avatar.
    static Ref<Object> Transform() { return Get()->object; }
    // Puts it on a cell, whose symbol gives it its full health.
    static void StandOn(BlockSymbol &cell);
    // A spin begins or ends. Its own picture is hidden while the reels roll; enemies can hurt it all the same.
    static void SetRolling(bool isRolling);

    // Sets the enemies' container down in the world, so that they do not ride on the reel.
    void Created() override;
    // Takes its full health, unless it has been hit already.
    void FirstFrame() override;
    // Follows tf_parent, and shows the number of weapons.
    void PhysicsStep() override;
    // An enemy strikes and backs off.
    void ContactEnter(const Contact &contact) override;

    // ---- Place. These never make an avatar.
    // Where it stands; the origin without one.
    static Vec2 Position() { return instance ? instance->object->Position().xy() : Vec2{}; }
    static float GetX() { return Position().x; }
    static float GetY() { return Position().y; }
    // The heading that weapons start from.
    static float Angle() { return instance ? instance->heading : 0; }
    // Whether it faces right; true without one.
    static bool IsToRight() { return !instance || instance->isToRight; }
    // The way that it walks: nowhere, since it stands on its cell.
    static Vec2 PlayerDirection() { return {}; }
    // The quarter that its heading lies in.
    static DirectionType GetDirectionType();

    // ---- Health
    // Its full health; 0 without a symbol.
    float Hp() const;
    // Fills its health and hides the bar.
    void InitHp();
    // Takes health away without showing it, and gives what is left.
    float Damage(float value);
    // The share of its health that is left; 0 without an avatar or a full health.
    static float HpValue();
    // Takes a hit; one of 0 or less counts as 1.
    static void PlayerGetHurt(float realAtk);
    // Heals it, also beyond its full health.
    static void AddCurHP(float value);
    // Plays the effect of a heal.
    static void PlayHpParticle();
    // Plays the effect of a wound.
    static void DisplayBlood();
    // Shows the health, unless it is full or gone.
    static void DisplayProgressBar();

    // ---- Enemies
    // Takes an enemy into the container.
    static void PushEnemy(const Ref<Object> &enemy);
    // The enemy that has been there longest, or nothing.
    static Ref<Object> FirstEnemy();
    // Shows or hides the enemies, and sends them at the avatar.
    static void SetEnableEnemys(bool isEnabled);
    // Sends all enemies at the avatar.
    static void OnAttack();

    static constexpr float Unset = -1;
    Ref<BlockSymbol> blockSymbol;
    std::shared_ptr<LuckyPropSymbol> propSymbol;
    float currentHp = Unset, heading = 0;
    bool isToRight = false;
    Ref<ProgressBar> progressBar;
    Ref<Label> tm_progressValue, tm_weaponNum;
    // tf_root is its own picture, shown while its cell holds another symbol.
    Ref<Object> weaponObj, tf_enemys, tf_root, tf_parent;
    Ref<Particles> particleHP, particleBlood;

    FIELDS(currentHp, heading, progressBar, tm_progressValue, tm_weaponNum, weaponObj, tf_enemys, tf_root, tf_parent,
           particleHP, particleBlood)

private:
    // Its present health, which is the full one until something has changed it.
    float CurrentHp() const { return currentHp == Unset ? Hp() : currentHp; }
};

// Its template has neither enemies nor weapons.
using LuckyMoneyPlayerController = LuckyPlayerController;

}  // namespace Orvane::Game::Lumbrell::Lucky
