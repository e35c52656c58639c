// The formations in which monsters come, and what fences are made of. Level rows store these numbers.
#pragma once

#include "engine/fields.h"

namespace Orvane::Game::Lumbrell::Hero {

// Single shooters up to 50, then by hundreds: grids of throwers, flocks, grids of archers, rings, fences. In grids and
// flocks the last two digits count the members.
ENUM(BlockFormationType, Empty = -1, OneShooterStart = 0, OneShooterSpear1 = 1, OneShooterSpear3, OneShooterSpear6,
     OneShooterSpear9, OneShooterArrow1 = 6, OneShooterArrow3, OneShooterArrow6, OneShooterArrow9,
     OneShooterShortSword1 = 11, OneShooterShortSword3, OneShooterShortSword6, OneShooterShortSword9,
     OneShooterDart1 = 16, OneShooterDart3, OneShooterDart6, OneShooterDart9, OneShooterDagger1 = 21, OneShooterDagger3,
     OneShooterDagger6, OneShooterDagger9, OneShooterSuriken1 = 26, OneShooterSuriken3, OneShooterSuriken6,
     OneShooterSuriken9, OneShooterIronBall1 = 31, OneShooterIronBall3, OneShooterIronBall6, OneShooterIronBall9,
     OneShooterMachete1 = 36, OneShooterMachete3, OneShooterMachete6, OneShooterMachete9, OneShooterFireball1 = 41,
     OneShooterFireball3, OneShooterFireball6, OneShooterFireball9, OneShooterShield1 = 46, OneShooterShield3,
     OneShooterShield6, OneShooterShield9, OneShooterEnd = 50, Group = 51, ThrowerSpearStart = 100, Thrower1X3 = 103,
     Thrower2X3 = 106, Thrower3X3 = 109, Thrower4X4 = 116, Thrower5X5 = 125, Thrower6X6 = 136, Thrower7X7 = 149,
     Thrower8X8 = 164, Thrower9X9 = 181, ThrowerSpearEnd = 199, BirdStart = 200, BirdGroup8 = 208, BirdGroup16 = 216,
     BirdGroup24 = 224, BirdGroup32 = 232, BirdGroup48 = 248, BirdGroup64 = 264, BirdEnd = 299, ArcherStart = 300,
     Archer1X3 = 303, Archer2X3 = 306, Archer3X3 = 309, Archer4X4 = 316, Archer5X5 = 325, Archer6X6 = 336,
     Archer7X7 = 349, Archer8X8 = 364, Archer9X9 = 381, ArcherEnd = 399, CircularStart = 600, CircularFixed = 601,
     CircularFixedThrower = 606, CircularFixedRrandomThrower = 612, CircularCirclingMoveing = 618,
     CircularCirclingMoveingRrandomThrower = 624, CircularScaleMoveing = 632, CircularScaleMoveingdThrower = 640,
     CircularEnd = 699, RailStart = 800, RailFitMiddle0 = 800, RailFitMiddle1, RailFitMiddle2, RailFitMiddle3,
     RailFitMiddle4, RailFitMiddle5, RailFitMiddle6, RailFitTop0 = 810, RailFitTop1, RailFitTop2, RailFitTop3,
     RailFitTop4, RailFitTop5, RailFitTop6, RailFitBottom0 = 820, RailFitBottom1, RailFitBottom2, RailFitBottom3,
     RailFitBottom4, RailFitBottom5, RailFitBottom6, RailFitCircle8 = 830, RailFitCircle10 = 831, RailFitCircle12 = 832,
     RailEnd = 899)
ENUM(BlockFormationMaterialType, Empty = -1, Stone1 = 1, Stone2, Stone3, Stone4, Stone5, Wood1 = 11, Wood2, Wood3,
     Iron1 = 21, Iron2, Iron3)

}  // namespace Orvane::Game::Lumbrell::Hero
