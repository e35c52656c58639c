// The program's frame: options, window, loop, and scripts that play.
#pragma once

#include <cstdint>
#include <functional>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "engine/maths.h"
#include "engine/routine.h"

struct Options {
    // Without a data folder, a headless run plays a new save that is removed at the end.
    bool headless = false, developer = false;
    std::string scene, shot, script, data, shots;
    // Game seconds after which the program ends; 0 never.
    double seconds = 0;
    std::optional<uint64_t> seed;
    // The line with which the script goes on after a restart, and the wall clock of that moment.
    int from = 0;
    std::optional<double> clock;
};
// What the command line has said.
const Options &GameOptions();
// The name in the window's bar; set before RunGame.
inline std::string gameTitle = "game";
// The window's icon: a picture with a character on it.
struct GameIcon {
    std::string picture;
    char32_t character = ' ';
};
inline GameIcon gameIcon;

// Reads the options, opens the window, calls `start` and runs until the game ends. The result is the exit code: not 0
// when a script failed.
int RunGame(int count, char **arguments, const std::string &firstScene, const std::function<void()> &start);
// Ends the game after this frame.
void QuitGame();
// Runs when the game ends, for what it has started beside itself.
void AtQuit(std::function<void()> task);
// Runs so many seconds of game time at once, for tests.
void RunSeconds(double seconds);
// Runs game frames until the routine has ended, for tests and tools: RunToEnd(Hand::TapWorld(place)).
void RunToEnd(Routine routine);
// Draws the current frame into a PNG file; works without a display.
bool TakePicture(const std::string &file);
// The current frame as a JPEG file's content; with a size only its left part of that width, and that height in the
// middle.
std::string JpegOfScreen(Vec2 size = {});

// ---- Scripts: one command a line, # begins a comment.
//
//     date 2026-12-26 12:00        the wall clock
//     seed 7                       the random numbers
//     scene Login                  enters a scene
//     tap "Canvas/Login/start"     by name or path; "text:准奏" taps what shows this text; "120 300" a point
//     tap world 2.5 -4             a point of the world, which has to be in view and free of the interface
//     drag NAME to NAME 0.3 2      or by points of the screen or the world; seconds of the way, seconds held at its end
//     random 30 stay avoid quit    taps, drags and waits at random for so many seconds; with "stay" the scene is
//                                  entered again when it was left; what is named after "avoid" is never touched
//     seek games by home back      taps those after "by", and at random, until the first is free for a tap
//     scroll NAME                  until the element is in view
//     key left                     press and release; "key left 0.5" holds it
//     type 你好                     into the focused field
//     wait 2 / wait for NAME 5     seconds; until an object is there, at most so many ("wait for text:准奏 5")
//     expect object NAME / expect no object NAME
//     expect text 准奏 / expect no text 准奏
//     expect row "SELECT num FROM EmpResource WHERE id = 5" 100
//     expect row server "SELECT count(*) FROM ServerUser" 1
//     expect field NAME.field 100
//     expect scene Login / expect date 2026-12-26 / expect sound click / expect error "text"
//     call NAME.Method 3           a method that the class lists
//     repeat 5 … end               the lines between
//     restart                      ends the program; a new one goes on with its data folder, date and next line
//     shot menu.png                into the folder that --shots names, or the working folder
//     print TEXT
//
// "(Clone)" may be left out of names. NAME#2 is the second of that name; without a number the first that can be tapped
// is taken. A tap waits up to a second for its target to be there and free, as a player would, and then says what is in
// the way. Rows and fields compare with <, <=, > and >= too: expect row "SELECT gold …" > 100.
//
// The game's own commands are described at the heads of the files in src/*/script/. `ad`, `platform`, `server` and
// `check_version` stand with what they steer: src/app/README.md. The error for an unknown word lists all commands.
//
// Such commands are registered here; they get the words after their name and throw when something is wrong. An error
// fails the script and names its line, and so does any error in the log that the next line does not expect.
using ScriptCommand = std::function<void(const std::vector<std::string> &words)>;
// Adds a command that takes no time.
void AddScriptCommand(std::string_view name, ScriptCommand command);
struct ScriptCommandEntry {
    // Adds it before main begins.
    ScriptCommandEntry(std::string_view name, ScriptCommand command) { AddScriptCommand(name, std::move(command)); }
};
// Commands that take time; they may use others: co_await ScriptLine("tap start").
using ScriptRoutine = std::function<Routine(std::vector<std::string> words)>;
// Adds a command that takes time.
void AddScriptRoutine(std::string_view name, ScriptRoutine routine);
struct ScriptRoutineEntry {
    // Adds it before main begins.
    ScriptRoutineEntry(std::string_view name, ScriptRoutine routine) { AddScriptRoutine(name, std::move(routine)); }
};
// Plays one line of a script.
Routine ScriptLine(std::string line);
// Answers the queries of "expect row" with the first value of the first row; with a name those of "expect row NAME".
using ScriptQuery = std::function<std::string(const std::string &sql)>;
// Sets what answers the queries of a name.
void SetScriptDatabase(ScriptQuery query, std::string_view name = "");
