// The physics layers of the battlefield, which of them touch, and the tags by which contacts are told apart.
#pragma once

#include <cstdint>

#include "foundation/util/AppConstant.h"

namespace Orvane::Game::Lumbrell::Hero {

// Templates write these numbers: layer="20".
namespace Layer {
// Fences (tag "HeroBlockFrame") and the solid sides of roads ("Wall").
constexpr int Solid = 0;
// The avatar ("Player").
constexpr int Avatar = 17;
// What the hero picks up: "HeroDroppedExp", "HeroDroppedBoxItem", "TreasureBox", "Character", "HealingGrape".
constexpr int Drop = 18;
// The hero's shots, blades, auras and shields ("HeroWeapon").
constexpr int Weapon = 19;
// Monsters, formation groups ("HeroEnemy") and the boss ("Boss"): solid, and triggers while they recoil.
constexpr int Enemy = 20;
// What monsters throw and shoot ("Bullet", "ArrowBomb").
constexpr int EnemyShot = 21;
// Boxes that a hit or a touch opens ("HeroDroppedBox").
constexpr int Box = 22;
// The edge of the ground ("Frame"), a trigger.
constexpr int GroundEdge = 23;

// The mask of one layer, for overlap queries.
constexpr uint32_t Mask(int layer) { return 1u << layer; }

// Tells the physics which layers touch in this scene.
void SetCollisionTable();
}  // namespace Layer

}  // namespace Orvane::Game::Lumbrell::Hero
