// One volley of each kind of weapon. The controller has its row, and an enemy where the kind needs one.
#pragma once

namespace Orvane::Game::Lumbrell::Lucky {

class BaseLuckyWeaponController;

namespace Launches {
using Weapon = BaseLuckyWeaponController;

// ---- On a course of their own: FlyingLaunches.cpp
// Swords all around; at level 6 a fan.
void Swords(Weapon &owner);
// Spinning blades all around.
void ChaosBlades(Weapon &owner);
// Axes that are thrown up; at level 6 a whirl.
void Axes(Weapon &owner);
// Rings that fly at an enemy and come back.
void Rings(Weapon &owner);
// A fan of arrows.
void Arrows(Weapon &owner);
// Waves of shards along the diagonals; at level 6 all where the mirror points.
void Shards(Weapon &owner);
// Flowers that drift apart.
void Lotuses(Weapon &owner);
// Darts in random directions.
void Darts(Weapon &owner);

// ---- At the oldest enemy: SeekingLaunches.cpp
// Seals that chase it; at level 6 a ring.
void Seals(Weapon &owner);
// Blades that chase it one after another, unless some are still to come.
void IceBlades(Weapon &owner);
// Notes that chase it from an arc.
void Notes(Weapon &owner);
// Lightning that strikes it.
void Lightning(Weapon &owner);
// Bolts that chase it one after another; at level 6 from the corner of the screen.
void Bolts(Weapon &owner);

// ---- Around the avatar: CloseLaunches.cpp
// New blades, and the swing that leads to Slash.
void Blades(Weapon &owner);
// Aims the blades and lets them cut, one after another.
void Slash(Weapon &owner);
// New shields on the turning disc.
void Shields(Weapon &owner);
// A new cover, as large as its level.
void Cover(Weapon &owner);
// Ten swords that curve into the turning ring; at level 6 rings of four that fly outward.
void CirclingSwords(Weapon &owner);
}  // namespace Launches

}  // namespace Orvane::Game::Lumbrell::Lucky
