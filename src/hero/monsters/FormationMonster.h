// A formation that a level has planned, and the schedule of all of them.
#pragma once

#include <vector>

#include "hero/data/HeroLevelEnemy.h"

namespace Orvane::Game::Lumbrell::Hero {

class BaseHeroBlock;

// ---- The ranges of formation types
// One shooter on his own.
constexpr bool IsOneShooter(BlockFormationType type) {
    return type >= BlockFormationType::OneShooterStart && type <= BlockFormationType::OneShooterEnd;
}
// A grid of spear throwers.
constexpr bool IsThrowerGrid(BlockFormationType type) {
    return type > BlockFormationType::ThrowerSpearStart && type < BlockFormationType::ThrowerSpearEnd;
}
// A flock of birds.
constexpr bool IsFlock(BlockFormationType type) {
    return type > BlockFormationType::BirdStart && type < BlockFormationType::BirdEnd;
}
// A grid of archers.
constexpr bool IsArcherGrid(BlockFormationType type) {
    return type > BlockFormationType::ArcherStart && type < BlockFormationType::ArcherEnd;
}
// A ring of soldiers around the hero.
constexpr bool IsRing(BlockFormationType type) {
    return type > BlockFormationType::CircularStart && type < BlockFormationType::CircularEnd;
}
// A fence around the hero.
constexpr bool IsFence(BlockFormationType type) {
    return type >= BlockFormationType::RailStart && type < BlockFormationType::RailEnd;
}

struct FormationMonster {
    // No volley follows another sooner.
    static constexpr float LeastCooldown = 2;

    BlockFormationType formation_type{};
    DirectionType formation_dir{};
    int formation_num = 0;
    // Health and attack count when they are above 0.
    float formation_spd = 0, formation_hp = 0, formation_atk = 0;
    int time_st = 0;
    float monster_er = 0;
    // The heading of a flock that crosses the view.
    Vec2 formation_v3dir;
    HeroBlockSubType monster_type{};
    BlockFormationMaterialType formation_mat{};
    // Seconds between volleys; a shot's life, speed and attack; the distance within which nobody fires.
    float formation_wpn_cd = 0, formation_wpn_td = 0, formation_wpn_spd = 0, formation_wpn_atk = 0,
          formation_wpn_da = 0;

    // Gives a group or a member the formation's health and attack.
    void Strengthen(BaseHeroBlock &block) const;

    // ---- The schedule
    static std::vector<FormationMonster> listFormationEnemys;
    // Empties it.
    static void Reset() { listFormationEnemys.clear(); }
    // Registers a row's formation, as often as the row says.
    static void CheckFormation(const HeroLevelEnemy &row);
    // Builds the first one whose time has come, if any.
    static void CreateFormationMonster();
    // Builds a formation now.
    static void CreateFormationMonster(FormationMonster formation);
};

}  // namespace Orvane::Game::Lumbrell::Hero
