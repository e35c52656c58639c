// The real values of a battle, made of the hero's row, the run's buffs, the talents and the equipment's abilities.
// None of them reads the database.
#pragma once

#include "data/modes/HeroTypes.h"
#include "foundation/assets/HurtType.h"

namespace Orvane::Game::Lumbrell::Hero {

struct HeroUserHelper {
    // What the buffs of the run have set; rates are shares, so 0.1 is a tenth more. Buffs assign these directly,
    // except for the two that have a setter below.
    struct Modifiers {
        float player_spd, hp, def, spd, atk, crit, rcvr;
        int bn, bp;
        float bs, td, re, ar, cdr, pus, exp, gdc;
    };
    static inline Modifiers modifiers{};
    // Sets the rate of the walking speed, and works the real speed out anew.
    static void SetPlayerSpd(float rate);
    // Sets the added knock-back, and forgets the real one.
    static void SetRe(float value);
    // Takes all modifiers back, as a battle begins.
    static void Reset();

    // ---- The run's modifiers alone
    static float DefRate() { return modifiers.def; }
    static float WeaponSpd() { return modifiers.spd; }
    static float AtkRate() { return modifiers.atk; }
    static float Rcvr() { return modifiers.rcvr; }
    static float PlayerSpd() { return modifiers.player_spd; }

    // ---- The run's modifiers plus the hero's own bonuses
    static float Crit();
    static int Bn();
    static int Bp();
    static float Bs();
    static float Td();
    static float Re();
    static float Ar();
    static float Exp();
    static float Gdc();
    // The share taken off cooldowns, with helmet, shoes and talent.
    static float CdrRate();

    // ---- The hero
    // Full health.
    static float GetHp();
    // What heals are measured by: the same.
    static float GetBaseHp() { return GetHp(); }
    // What an enemy's attack costs; below 0 when the defence outweighs it.
    static float GetRealDamage(float enemyAtk);
    // The defence as the hero's sheet shows it.
    static float GetRealDef();
    // The multiplier of heals.
    static float GetRealRcvr();
    // The multiplier of dropped gold.
    static float GetRealGold() { return 1 + Gdc(); }
    // The multiplier of experience.
    static float GetRealExp();
    // How far the hero picks things up.
    static float GetRealPus();
    // Works out the walking speed.
    static float GetRealPlayerSpd();
    // The walking speed as it was last worked out.
    static float RealPlayerSpd();
    // Works out the walking speed and keeps it.
    static void ResetPlayerSpd() { realPlayerSpd = GetRealPlayerSpd(); }

    // ---- Hits
    // The damage of a weapon with this attack rate, before critical hits.
    static float GetRealAtk(HeroWeaponType weaponType, float rate);
    // The attack as the hero's sheet shows it.
    static float GetRealAtk();
    // No bonus is added on top.
    static float GetExtraAtkUp() { return 0; }
    // Draws the kind of a hit, with a weapon's own critical chance.
    static HurtType GetCriticalType(float weaponCrit);
    // The speed of the knock-back; once a monster was hit, the factor below takes its place.
    static float GetRealRe();
    // The factor of a hit's recoil time.
    static float GetRealReByAttackTime();

    // ---- A weapon's own values, made real
    // Seconds of cooldown, never under 0.66.
    static float GetRealCd(float cd);
    // Shots in a volley.
    static int GetRealBn(int bn) { return bn + Bn(); }
    // Hits of one shot; -1 is without limit.
    static int GetRealBp(int bp) { return bp < 1 ? -1 : bp + Bp(); }
    // Seconds that a shot lives.
    static float GetRealTd(float td) { return (1 + Td()) * td; }
    // The speed of a shot.
    static float GetRealSpd(float spd) { return (1 + WeaponSpd()) * spd * (1 + GetRealBulletSpd()); }
    // The reach of a shot.
    static float GetRealAr(float ar) { return ar + Ar() + GetRealBulletAr(); }
    // What the talent adds to the reach.
    static float GetRealBulletAr();
    // What the talent adds to the speed, as a share.
    static float GetRealBulletSpd();

private:
    // The last results; 0 or less is none.
    static inline float realPlayerSpd = 0, realRepelEffect = -1;
};

}  // namespace Orvane::Game::Lumbrell::Hero
