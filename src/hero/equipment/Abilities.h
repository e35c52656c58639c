// Which abilities the worn pieces grant in this battle, and how strongly. The table is in the .cpp.
#pragma once

#include <array>

#include "foundation/ui/SceneSingleton.h"

namespace Orvane::Game::Lumbrell::Hero {

enum class Ability {
    // Weapon
    BladeHeal,
    // Helmet
    SlowingAura,
    CooldownByKills,
    FollowingCircle,
    CircleDamage,
    FirstBuff,
    LastBuff,
    RewardAttack,
    // Cloak
    CriticalKind,
    CircleByKill,
    CircleSize,
    KnockOut,
    AttackByKills,
    BossDamage,
    BombByKill,
    // Armour
    BulletGuard,
    Windstorm,
    HealRate,
    HealByKills,
    PulseByHit,
    PulseSize,
    Revive,
    ReviveBoost,
    RewardHeal,
    RewardHealSeconds,
    // Bracer
    HealByChicken,
    SpeedByChicken,
    ShieldByKills,
    PulseByHeal,
    PulseDamage,
    HealthySpeed,
    WoundedGuard,
    EternalShield,
    SuperMan,
    // Boots
    FlatSpeed,
    HealByWalking,
    SprintByKills,
    SprintGuard,
    CircleByWalking,
    CircleSpeed,
    GuardByHit,
    AttackByKill,
    RewardSpeed,
    RewardCooldown,
    Count
};

class Abilities : public SceneSingleton<Abilities> {
public:
    // Reads the pieces with which the battle begins.
    void Created() override;
    // Reads the worn pieces again.
    void Show();

    // An ability's value; 0 without it, and outside a battle.
    static float Value(Ability ability) { return instance ? instance->values[size_t(ability)] : 0; }
    // Whether the hero has it.
    static bool Has(Ability ability) { return Value(ability) > 0; }
    // Its value as a factor: 1 without it, or while its condition does not hold.
    static float Factor(Ability ability, bool holds = true) { return holds && Has(ability) ? Value(ability) : 1; }
    // Draws at random whether an ability whose value is a chance in per cent acts.
    static bool Draw(Ability ability);

private:
    std::array<float, size_t(Ability::Count)> values{};
};

}  // namespace Orvane::Game::Lumbrell::Hero
