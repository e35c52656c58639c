#include "tools/common/Processes.h"

#include <algorithm>
#include <cstdio>
#include <cstdlib>
#include <stdexcept>
#include <sys/mman.h>
#include <sys/wait.h>
#include <thread>
#include <unistd.h>

#include "engine/log.h"

namespace Processes {

namespace {

// Starts the process of one task.
void Fork(size_t number, const std::function<void(size_t)> &task) {
    // The child would print what is still buffered a second time.
    std::fflush(nullptr);
    const pid_t child = fork();
    if (child < 0) throw std::runtime_error("cannot start a process");
    if (child > 0) return;
    Log::Guard("a run", [&] { task(number); });
    std::exit(Log::Errors() ? EXIT_FAILURE : EXIT_SUCCESS);
}

// Waits for the next process to end, and says whether it has failed.
bool NextFails() {
    int status = 0;
    return wait(&status) < 0 || status != 0;
}

}  // namespace

int Cores() { return std::max(int(std::thread::hardware_concurrency()), 1); }

void *SharedBytes(size_t size) {
    void *memory = mmap(nullptr, size, PROT_READ | PROT_WRITE, MAP_SHARED | MAP_ANONYMOUS, -1, 0);
    if (memory == MAP_FAILED) throw std::runtime_error("there is no shared memory");
    return memory;
}

int RunEach(size_t count, size_t atOnce, const std::function<void(size_t)> &task) {
    int failures = 0;
    for (size_t number = 0; number < count; ++number) {
        if (number >= atOnce) failures += NextFails();
        Fork(number, task);
    }
    for (size_t running = std::min(count, atOnce); running > 0; --running) failures += NextFails();
    return failures;
}

}  // namespace Processes
