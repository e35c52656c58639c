// What tells the twelve towers apart. Their range, attack, health and pace stand in DefenceWeapon.tsv.
#pragma once

#include "data/purse/BlockPropType.h"
#include "foundation/assets/GoodType.h"

namespace Orvane::Game::Lumbrell::Defence {

struct TowerKind {
    // What one shot is.
    enum class Shot { Bolt, HeavyBolt, BoltVolley, Ball, StoneVolley, Shell };

    BlockPropType type{};
    // What a robber carries away of it.
    GoodType good = GoodType::WEAPON_CANNON_GOLD_TYPE3;
    Shot shot = Shot::Ball;
    // What each level adds to its range, and to the radius of a shell's blast.
    float rangePerLevel = 0, splashPerLevel = 0;

    // The row of a kind; a plain one for kinds that are no towers.
    static const TowerKind &Of(BlockPropType type);
};

}  // namespace Orvane::Game::Lumbrell::Defence
