// What the window, or a play script, tells the game: fingers and keys on their way in. For the engine itself.
#pragma once

#include <string>
#include <string_view>

#include "engine/maths.h"
#include "engine/ref.h"

class Rect;

// The window loop and scripts call these at any moment; Stages::Input hands them to the game in the next frame, in the
// order in which they came. Screen points are pixels of the canvas, (0, 0) in its lower left corner.
namespace Events {
// A finger goes down; finger 0 is the mouse.
void Press(int finger, Vec2 screen);
// The second press of a double click. It is dropped when the first has closed or covered its own button, since the
// player has not seen what lies there now.
void PressAgain(int finger, Vec2 screen);
// A finger that is down moves.
void Move(int finger, Vec2 screen);
// A finger lifts.
void Release(int finger, Vec2 screen);
// Turned by so many notches, up and right are positive.
void Wheel(Vec2 screen, Vec2 notches);
// Names are in lower case: "left", "space", "escape", "backspace", "return", "a".
void Key(std::string_view name, bool down);
// Finished characters, from the keyboard or an input method.
void Type(std::string_view text);
// What the input method still composes.
void Compose(std::string_view text);
// The interface element that a finger holds down right now: the renderer draws buttons pressed.
Ref<Rect> Held();
}  // namespace Events

// The window that shows the game. Without one nothing happens here, and the clipboard is a text of the program.
namespace Window {
// Opens it; false when there is no display.
bool Open();
// Whether there is a window.
bool IsOpen();
// Whether it is minimised; no frame passes meanwhile.
bool IsMinimised();
// Closes it.
void Close();
// Hands on what the player did; false when he closes the window.
bool Poll();
// Draws the current frame, unless the window shows the same already. True when that waited for the display.
bool Show();

// Input methods open their list of characters beside the given point of the screen.
void StartTyping(Vec2 screen);
// Closes the input method.
void StopTyping();
// The text on the clipboard.
std::string Clipboard();
// Puts a text on the clipboard.
void SetClipboard(std::string_view text);
}  // namespace Window

// Holds all sound where it is, or lets it go on.
void SuspendSound(bool suspended);

// The play script that runs beside the frames. RunGame opens it after the first scene was entered.
namespace Script {
// Reads a script; false, with an error in the log, when it cannot be read or has an unknown command.
bool Start(const std::string &file);
// Goes on as far as this frame allows; called before each game frame.
void Step();
// Whether one was started and has not come to its end or failed.
bool Running();
// Whether a line has failed.
bool Failed();
// The line after "restart" when the script has asked for that; else 0.
int RestartLine();
}  // namespace Script
