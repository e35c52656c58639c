// Runs of the game side by side. The engine is one to a process, so each run forks its own and leaves its figures in
// shared memory.
#pragma once

#include <functional>
#include <span>
#include <type_traits>

namespace Processes {

// How many processes the machine can run at once.
int Cores();

// Zeroed memory that this process shares with those that it forks later; it throws when there is none.
void *SharedBytes(size_t size);

// Shared memory as so many plain values.
template <class T> std::span<T> Shared(size_t count) {
    static_assert(std::is_trivial_v<T>);
    return {static_cast<T *>(SharedBytes(sizeof(T) * count)), count};
}

// Calls the task with each number below `count`, each in a process of its own and at most `atOnce` at a time. Gives the
// number of those that crashed, threw or logged an error.
int RunEach(size_t count, size_t atOnce, const std::function<void(size_t)> &task);

}  // namespace Processes
