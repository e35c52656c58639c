// The player of scripts and of the balance tool: he uses the stick and taps, and sees only what is on the field.
#pragma once

#include "engine/routine.h"

namespace Orvane::Game::Lumbrell::Hero::ScriptedPlayer {

// A walker steers away from crowds and towards orbs; the other never touches the stick.
enum class Style { Walking, Standing };

// Plays until the run is over, for at most so many seconds. He takes the best card of every offer and claims every
// treasure, and never watches a video.
Routine Fight(double seconds, Style style);

}  // namespace Orvane::Game::Lumbrell::Hero::ScriptedPlayer
