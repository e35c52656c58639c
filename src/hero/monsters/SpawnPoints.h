// Where monsters enter the field: just outside the view, on the side that they come from. Only geometry and chance.
#pragma once

#include "data/modes/BoardTypes.h"
#include "engine/maths.h"
#include "foundation/assets/BlockFormationType.h"

namespace Orvane::Game::Lumbrell::Hero {

namespace SpawnPoints {
// A point for any direction: a side, or the band from which a flock crosses the view. A Group stands further out.
Vec2 GetFormationDirection(BlockFormationType formationType, DirectionType dir);
// A point beyond a side that the map allows, along the share `range` of it; inside the ring while one stands.
Vec2 GetFourDirectionsPosition(BlockFormationType formationType, DirectionType dir, float range);
// A point on a circle around the hero, just beyond half the view's height.
Vec2 GetAroundRandomPosition();
// A heading from a direction's band to the opposite one; zero for a direction without a band.
Vec2 GetFormationDirectionVector(DirectionType dir);
}  // namespace SpawnPoints

}  // namespace Orvane::Game::Lumbrell::Hero
