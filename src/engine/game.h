// The program's frame: options, window, loop, and scripts that play.
#pragma once

#include <cstdint>
#include <functional>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

struct Options {
    bool headless = false, developer = false;
    std::string scene, shot, script, data;
    // Game seconds after which the program ends; 0 never.
    double seconds = 0;
    std::optional<uint64_t> seed;
};
const Options &GameOptions();

// Reads the options, opens the window, calls `start` and runs until the game ends. The result is the exit code: not 0
// when a script failed.
int RunGame(int count, char **arguments, const std::string &firstScene, const std::function<void()> &start);
void QuitGame();
// Runs so many seconds of game time at once, for tests.
void RunSeconds(double seconds);
// Draws the current frame into a PNG file; works without a display.
bool TakePicture(const std::string &file);

// ---- Scripts: one command a line, # begins a comment.
//
//     date 2026-12-26 12:00        the wall clock
//     tap "Canvas/Login/start"     by name or path; "text:准奏" taps what shows this text; "120 300" a point
//     drag NAME to NAME 0.3        or by points, in seconds
//     key left                     press and release; "key left 0.5" holds it
//     type 你好                     into the focused field
//     wait 2 / wait for NAME 5     seconds; until an object is there, at most so many
//     expect object NAME / expect no object NAME
//     expect text 准奏 / expect no text 准奏
//     expect row "SELECT num FROM EmpResource WHERE id = 5" 100
//     expect scene Login / expect sound click / expect error "text"
//     shot menu.png                into the folder that --shots names, or the working folder
//
// Commands of the game's own join here. An error fails the script and names its line.
using ScriptCommand = std::function<void(const std::vector<std::string> &words)>;
void AddScriptCommand(std::string_view name, ScriptCommand command);
struct ScriptCommandEntry {
    ScriptCommandEntry(std::string_view name, ScriptCommand command) { AddScriptCommand(name, std::move(command)); }
};
