#include "hero/battle/Layers.h"

#include <utility>

#include "engine/crowd.h"
#include "engine/physics.h"

namespace Orvane::Game::Lumbrell::Hero::Layer {

namespace {

constexpr int All[] = {Solid, Avatar, Drop, Weapon, Enemy, EnemyShot, Box, GroundEdge};

// No other pair touches: a thousand orbs cost nothing to a crowd that walks over them.
constexpr std::pair<int, int> Touching[] = {
    {Avatar, Solid},      {Avatar, Drop},     {Avatar, Enemy},         {Avatar, EnemyShot}, {Avatar, Box},
    {Avatar, GroundEdge}, {Weapon, Enemy},    {Weapon, EnemyShot},     {Weapon, Box},       {Enemy, Enemy},
    {Enemy, Solid},       {EnemyShot, Solid}, {EnemyShot, GroundEdge},
};

}  // namespace

void SetCollisionTable() {
    for (const int one : All)
        for (const int other : All) Physics::SetCollides(one, other, false);
    for (const auto &[one, other] : Touching) Physics::SetCollides(one, other, true);
    Physics::SetCrowd(Enemy);
}

}  // namespace Orvane::Game::Lumbrell::Hero::Layer
