// What the shared data wants of modes that stand above it. Each mode fills its own; until then nothing happens.
#pragma once

#include <functional>

namespace Orvane::Game::Lumbrell::ModeServices {

// ---- Defence: sets the running level's number; starts the level's data anew.
inline std::function<void(int)> defenceLevelId = [](int) {};
inline std::function<void()> restartDefenceLevel = [] {};

}  // namespace Orvane::Game::Lumbrell::ModeServices
