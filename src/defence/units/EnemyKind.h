// What tells the kinds of enemies apart. Health, attack, name and look stand in their templates, in Enemies.xml.
#pragma once

#include <string_view>

#include "data/purse/BlockPropType.h"
#include "engine/time.h"

namespace Orvane::Game::Lumbrell::Defence {

// Bounds of a random number.
struct Spread {
    float low = 1, high = 1;
    // Draws one.
    float Draw() const { return Random::Range(low, high); }
};

struct EnemyKind {
    // What it does about a block on the cell that it is going to enter.
    enum class Ahead { Nothing, GrabsGold, SmashesGoods };
    // What it does about goods on the cell that it has reached.
    enum class OnGoods { WalksOn, Robs, Smashes, SmashesOrRobs };
    // What is heard and seen when it swings its weapon.
    enum class Swing { SeldomHeard, Heard, Silent, Scuffle, Brawl };
    // What the gold for it is a multiple of: its attack, the mean of attack and full health, or 1.
    enum class Worth { Attack, Strength, Flat };

    BlockPropType type{};
    // Its name, with a random rank {0}, its health {1} and its attack {2}; without one, the template's title.
    std::string_view label{};
    // The size of its body; 0 leaves the template's.
    Spread scale{0, 0};

    // ---- On the road
    // How far a step ends beside the middle of the road, at most.
    float sway = 0.1f;
    // Runs while the cavalry fights the guards.
    bool hurries = false;
    // Its third step releases the stored characters, and barriers strike it twice.
    bool isCareless = false;
    // Turns to a gate before it batters it.
    bool facesAhead = false;
    bool fightsWorkers = false;
    Ahead ahead = Ahead::Nothing;
    OnGoods onGoods = OnGoods::WalksOn;

    // ---- In a fight
    bool keepsFirstGuard = false;
    Swing swing = Swing::SeldomHeard;
    bool isSafeWithLoot = false;
    bool isArrowProof = false;
    // The factors of the damage from stones and from crossbow bolts.
    Spread fromStones{}, fromBolts{};

    // ---- At its end
    Spread gold{};
    Worth worth = Worth::Attack;
    // It also pays when it gets away with loot.
    bool paysOnLeaving = false;
    bool criesOut = true;

    // The row of a kind; a plain one for kinds that have none.
    static const EnemyKind &Of(BlockPropType type);
};

}  // namespace Orvane::Game::Lumbrell::Defence
