// The finger of a scripted player. It goes through real input, so it reaches only what a person could reach.
//
//     co_await Hand::TapWorld(block->Position());       // in a routine or a script command
//     RunToEnd(Hand::DragWorld(tower, cell));           // in a test or a tool (engine/game.h)
//     RunToEnd(ScriptLine("tap text:下井"));             // by name, like any line of a script
//
// Screen points are pixels of the canvas, (0, 0) in its lower left corner. The game hears of a move in its next frame.
#pragma once

#include <string>
#include <vector>

#include "engine/maths.h"
#include "engine/routine.h"

namespace Hand {

constexpr float DragSeconds = 0.3f;

// Puts the finger down, where it stays and steers until it is released.
void Press(Vec2 screen);
// Moves the finger that is down.
void Move(Vec2 screen);
// Lifts it.
void Release(Vec2 screen);

// Presses and releases; it takes two frames.
Routine Tap(Vec2 screen);
// Presses, moves in a straight line, stays at its end for `hold` seconds, and releases.
Routine Drag(Vec2 from, Vec2 to, float seconds = DragSeconds, float hold = 0);

// Whether a point of the world is on the screen, and no interface element would take a press there.
bool Reaches(Vec2 world);
// Taps where the camera shows this point of the world when the move begins.
Routine TapWorld(Vec2 world);
// Drags between points of the world.
Routine DragWorld(Vec2 from, Vec2 to, float seconds = DragSeconds, float hold = 0);

struct RandomPlay {
    float seconds = 0;
    // Enters the scene again whenever a tap has led out of it.
    bool stay = false;
    // What is never touched, named as in scripts.
    std::vector<std::string> avoid;
};
// Taps, drags and waits at random, mostly on what takes taps. The same seed gives the same moves.
Routine PlayAtRandom(RandomPlay wish);

}  // namespace Hand
