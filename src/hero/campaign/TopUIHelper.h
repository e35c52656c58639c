// Asks the server for energy.
#pragma once

#include <functional>

namespace Orvane::Game::Lumbrell::Hero::TopUIHelper {

// Asks for so many points, stores the new amount with the time, and says whether that worked. A failure is toasted.
void ActiveAddEngrgy(int num, std::function<void(bool)> callback);
// Whether such a request waits for its answer.
bool IsAdding();

}  // namespace Orvane::Game::Lumbrell::Hero::TopUIHelper
