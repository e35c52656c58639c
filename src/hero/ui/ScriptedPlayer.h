// The player of scripts and of the balance tool: he uses the stick and taps, and sees only what is on the field.
#pragma once

#include "engine/maths.h"
#include "engine/routine.h"

namespace Orvane::Game::Lumbrell::Hero::ScriptedPlayer {

// He steers away from crowds and towards orbs, never touches the stick, or holds it in one direction.
enum class Style { Walking, Standing, Straight };

// Plays until the run is over, for at most so many seconds. He takes the best card of every offer and claims every
// treasure, and never watches a video. The course is where he walks straight on.
Routine Fight(double seconds, Style style, Vec2 course = {});

}  // namespace Orvane::Game::Lumbrell::Hero::ScriptedPlayer
