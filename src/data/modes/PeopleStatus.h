// How a person moves and which clip shows it, in every mode.
#pragma once

#include "engine/fields.h"

namespace Orvane::Game::Lumbrell {

ENUM(PeopleStatus, Empty = 0, Appear, Cheer, IdleDownReport, IdleSide, IdleDown, IdleUp, IdleLeft, IdleRight, BowDown,
     BowUp, BowLeft, BowRight, SwordUp, SwordDown, SwordLeft, SwordRight, WalkUp, WalkDown, WalkLeft, WalkRight, RobUp,
     RobDown, RobLeft, RobRight, RunUp, RunDown, RunLeft, RunRight, CatchUp, CatchSide, DragUp, DragSide, Faint, Drink,
     OnFollowing, OnRoad, Forzen, Play, Shoot, Clean, BeAttack)

}  // namespace Orvane::Game::Lumbrell
