// The part of a scripted player that knows the idioms. It plays by real drags, in the defence and in the challenge.
//
//     spell 3          in a script: makes so many right moves, each as soon as the board allows it
//     spell all 2      moves until the chain ends, one every 2 seconds
//     misspell         drops a wrong character
//     tap_link         taps the link character
#pragma once

#include "engine/routine.h"

namespace Orvane::Game::Lumbrell::Defence::Speller {

// Where a chain heads: to open land, which makes it straight, anywhere at random, or back to its own tiles.
enum class Course { Straight, Winding, Coiled };

// Whether there is a right move to make now.
bool CanMove();
// Makes the next right move, after dragging the board until its cell is in reach. Without one it does nothing.
Routine Move(Course course = Course::Straight);
// Drags the board until a point of the world can be tapped; it gives up after a few seconds.
Routine BringIntoReach(float x, float y);

}  // namespace Orvane::Game::Lumbrell::Defence::Speller
