#include "hero/equipment/Abilities.h"

#include "data/purse/BlockPropType.h"
#include "engine/time.h"
#include "hero/data/EquipmentSlot.h"
#include "hero/data/HeroUser.h"

namespace Orvane::Game::Lumbrell::Hero {

COMPONENT_NAMED(Abilities, "Hero.Abilities");

namespace {

// What a family of pieces grants at each quality that has abilities; 0 is nothing.
struct Grant {
    BlockPropType family;
    Ability ability;
    float perfect, epic, legendary = epic;
};

// A family's code plus this is its perfect piece.
constexpr int PerfectOffset = 4;

using enum BlockPropType;
using enum Ability;

// clang-format off
constexpr Grant Grants[] = {
    // family     ability            perfect, epic      moment, and what the value is
    {WeaponQLYYD, BladeHeal,         0, 0, 0.03f},   // the blade touches something: share of health

    {HelmetQS,    SlowingAura,       1,     2},      // always: the strength of the slowing
    {HelmetJZ,    CooldownByKills,   0.1f,  0.3f},   // every 200th kill: the most that is gathered
    {HelmetXY,    FollowingCircle,   1,     1},      // always: attack rate
    {HelmetXY,    CircleDamage,      0,     2},      // every circle: factor
    {HelmetXM,    FirstBuff,         1,     1},      // the run's first buff
    {HelmetXM,    LastBuff,          0,     1},      // the run's sixth buff
    {HelmetSJ,    RewardAttack,      1.2f,  1.5f},   // extra reward: factor

    {CloakLP,     CriticalKind,      6,     7},      // six hits in a hundred: their HurtType
    {CloakSP,     CircleByKill,      1,     1},      // six kills in a hundred: attack rate
    {CloakSP,     CircleSize,        0,     1.414f}, // every circle: factor
    {CloakTB,     KnockOut,          2,     2},      // every hit: chance in per cent
    {CloakTB,     AttackByKills,     0,     0.3f},   // every 200th kill: the most that is gathered
    {CloakZL,     BossDamage,        1.2f,  1.5f},   // hits on bosses and carriers: factor
    {CloakJS,     BombByKill,        1.3f,  2.6f},   // every kill: attack rate

    {ArmourQRJ,   BulletGuard,       10,    10},     // shots taken: how many are weakened
    {ArmourQRJ,   Windstorm,         0,     1},      // a weakened shot
    {ArmourTZJ,   HealRate,          0.2f,  0.2f},   // every heal: added to the multiplier
    {ArmourTZJ,   HealByKills,       0,     0.05f},  // every 200th kill: share of health
    {ArmourJXJ,   PulseByHit,        10,    10},     // a hit taken: attack rate
    {ArmourJXJ,   PulseSize,         0,     1.414f}, // every pulse: factor
    {ArmourMGJ,   Revive,            0.5f,  1},      // the first death: share of health
    {ArmourMGJ,   ReviveBoost,       0,     0.1f},   // that revive: added to the rates of attack and speed
    {ArmourLBJ,   RewardHeal,        0.03f, 0.1f},   // extra reward: share of health
    {ArmourLBJ,   RewardHealSeconds, 3,     5},      // seconds between those heals

    {FistZH,      HealByChicken,     0.3f,  0.3f},   // a chicken leg: the most that is gathered
    {FistZH,      SpeedByChicken,    0,     0.3f},   // a chicken leg: the most that is gathered
    {FistJE,      ShieldByKills,     1,     3},      // every 200th kill: the ShieldType
    {FistQJ,      PulseByHeal,       15,    15},     // every heal: damage for each point healed
    {FistQJ,      PulseDamage,       0,     2},      // every pulse: factor
    {FistHX,      HealthySpeed,      1.2f,  1.2f},   // above half health: factor
    {FistHX,      WoundedGuard,      0,     0.8f},   // below half health: factor of damage
    {FistYH,      EternalShield,     1,     1},      // a carrier's death
    {FistYH,      SuperMan,          0,     2},      // that shield's first contact: factor of speed

    {ShoeGH,      FlatSpeed,         1,     1},      // always: added to the speed
    {ShoeGH,      HealByWalking,     0,     0.01f},  // 3 seconds walked: share of health
    {ShoeYF,      SprintByKills,     1.3f,  1.3f},   // every 200th kill: factor of speed
    {ShoeYF,      SprintGuard,       0,     0.8f},   // that sprint: factor of damage
    {ShoeHH,      CircleByWalking,   1,     1},      // 4 seconds walked: attack rate
    {ShoeHH,      CircleSpeed,       0,     2},      // each of those circles: added to the speed
    {ShoeBB,      GuardByHit,        0.8f,  0.8f},   // after a hit taken: factor of damage
    {ShoeBB,      AttackByKill,      0,     1},      // after every kill
    {ShoeXH,      RewardSpeed,       1.3f,  1.3f},   // extra reward: factor
    {ShoeXH,      RewardCooldown,    0,     0.3f},   // extra reward: share taken off cooldowns
};
// clang-format on

// What a row grants to the wearer of a piece.
float ValueFor(const Grant &grant, BlockPropType piece) {
    const std::array byQuality{grant.perfect, grant.epic, grant.legendary};
    const int quality = int(piece) - int(grant.family) - PerfectOffset;
    return quality >= 0 && quality < std::ssize(byQuality) ? byQuality[size_t(quality)] : 0;
}

}  // namespace

void Abilities::Created() {
    SceneSingleton::Created();
    Show();
}

void Abilities::Show() {
    values = {};
    for (const EquipmentSlot &slot : EquipmentSlots) {
        const auto piece = HeroUser::GetEquipment(slot.start);
        if (!piece) continue;
        for (const Grant &grant : Grants) values[size_t(grant.ability)] += ValueFor(grant, piece->type);
    }
}

bool Abilities::Draw(Ability ability) { return Has(ability) && float(Random::Range(0, 100)) < Value(ability); }

}  // namespace Orvane::Game::Lumbrell::Hero
