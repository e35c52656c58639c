// Work to be done once, a little later.
#pragma once

#include <functional>

#include "engine/object.h"
#include "foundation/ui/SceneSingleton.h"

namespace Orvane::Game::Lumbrell {

// Outlives every scene; tasks without a host of their own run on it.
class TimerController : public LazySingleton<TimerController> {
public:
    static constexpr bool KeptAcrossScenes = true;
};

namespace Timer {
using Task = std::function<void()>;

// Once after a delay in game seconds, always on a later frame. The second form binds the task to its host: it is
// dropped when the host is destroyed or switched off first, or is gone already.
void Schedule(float delay, Task task);
void Schedule(const Ref<Component> &host, float delay, Task task);
inline void Schedule(const Ref<Component> &host, const Ref<Object> &, float delay, Task task) {
    Schedule(host, delay, std::move(task));
}
// A routine that waits and calls once; whoever runs it is its host.
Routine DelayTask(float delay, Task task);
// Alias of DelayTask.
inline Routine DelayToInvokeDo(float delay, Task task) { return DelayTask(delay, std::move(task)); }
}  // namespace Timer

}  // namespace Orvane::Game::Lumbrell
