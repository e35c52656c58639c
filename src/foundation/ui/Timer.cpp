/*
 * Runs a task once after a delay, as a routine on a host component or else on the controller that
 * is kept across scenes.
 */
#include "foundation/ui/Timer.h"

namespace Orvane::Game::Lumbrell {

COMPONENT(TimerController);

namespace Timer {

Routine DelayTask(float delay, Task task) {
    co_await delay;
    task();
}

void Schedule(float delay, Task task) { Schedule(TimerController::Get(), delay, std::move(task)); }

void Schedule(const Ref<Component> &host, float delay, Task task) {
    if (host && host->object->IsActive()) host->Run(DelayTask(delay, std::move(task)));
}

}  // namespace Timer

}  // namespace Orvane::Game::Lumbrell
