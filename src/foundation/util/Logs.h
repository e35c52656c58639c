// The game's own notes, for a view that shows them to developers. Nothing of this reaches players.
#pragma once

#include <string>
#include <string_view>

namespace Orvane::Game::Lumbrell::Logs {

// Adds to the text that grows for the whole run.
void DebugLog(std::string_view text);
// That text.
std::string &DebugEx();

// Writes a line in development mode, and nothing otherwise.
void Log(std::string_view text);
// Writes a warning in development mode, and nothing otherwise.
void Error(std::string_view text);

}  // namespace Orvane::Game::Lumbrell::Logs
