// Asks the server for energy.
#pragma once

#include <cstdint>
#include <functional>

namespace Orvane::Game::Lumbrell::Hero::TopUIHelper {

// Asks for so many points, stores the new amount with the time, and says whether that worked. A failure is toasted.
void ActiveAddEngrgy(int num, std::function<void(bool)> callback);
// Whether such a request waits for its answer.
bool IsAdding();

// Two moments that are kept in the preferences; -1 until they are set.
int64_t startTime();
void SetstartTime(int64_t ticks);
int64_t endTime();
void SetendTime(int64_t ticks);

}  // namespace Orvane::Game::Lumbrell::Hero::TopUIHelper
