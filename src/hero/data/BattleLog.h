// The battle's notes for developers, which the HUD shows.
#pragma once

#include <string>

#include "engine/format.h"
#include "engine/hook.h"

namespace Orvane::Game::Lumbrell::Hero::BattleLog {

// Whether a view shows the lines. While none does, no line is even put together, so hits may write here.
inline bool isShown = false;
// Takes a finished line.
inline Hook<void(const std::string &)> write;

// Adds a line, made as Format makes it.
template <class... Values> void Info(std::string_view pattern, const Values &...values) {
    if (isShown) write(Format(pattern, values...));
}

}  // namespace Orvane::Game::Lumbrell::Hero::BattleLog
