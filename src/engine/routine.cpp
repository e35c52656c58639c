#include "engine/routine.h"

#include <algorithm>
#include <vector>

#include "engine/internal/world.h"
#include "engine/log.h"
#include "engine/object.h"
#include "engine/time.h"

namespace {

struct Entry {
    uint64_t id;
    Ref<Component> owner;
    Routine routine;
    // The frame in which it had its first stretch.
    int64_t born = Time::FrameCount();
    bool stopped = false;
};

// Entries keep their place while others join, since a routine may start further ones.
std::vector<std::unique_ptr<Entry>> entries;
uint64_t lastId = 0;

// The routine of a number, or nothing when it has ended. Numbers only grow.
Entry *Find(uint64_t id) {
    const auto found = std::ranges::lower_bound(entries, id, {}, &Entry::id);
    return found != entries.end() && (*found)->id == id ? found->get() : nullptr;
}

// Takes one step and says whether the routine goes on. Errors end it.
bool Step(Entry &entry) {
    bool goesOn = false;
    Log::Guard(entry.owner->Name(), [&] { goesOn = entry.routine.Step(); });
    return goesOn && !entry.stopped;
}

// Calls once after so many game seconds.
Routine CallLater(float seconds, std::function<void()> call) {
    co_await seconds;
    call();
}

// Calls after a delay, and then after every interval.
Routine CallRepeatedly(float delay, float interval, std::function<void()> call) {
    co_await delay;
    for (;;) {
        call();
        co_await interval;
    }
}

}  // namespace

// A hair's breadth, so that sixty frames are one second.
constexpr double Hair = 1e-6;

std::suspend_always Routine::promise_type::await_transform(float seconds) {
    until = Time::Now() + double(seconds) - Hair;
    return {};
}
std::suspend_always Routine::promise_type::await_transform(Unscaled wait) {
    unscaledUntil = Time::UnscaledNow() + double(wait.seconds) - Hair;
    return {};
}
std::suspend_always Routine::promise_type::await_transform(Until wait) {
    condition = std::move(wait.done);
    return {};
}
Routine::InnerEnd Routine::promise_type::await_transform(Routine routine) {
    inner = std::make_unique<Routine>(std::move(routine));
    // What it does before its first wait happens now, as with any routine.
    if (!inner->Step()) inner.reset();
    return InnerEnd(*this);
}

void Routine::InnerEnd::await_resume() const {
    if (outer.innerError) std::rethrow_exception(std::exchange(outer.innerError, {}));
}

bool Routine::Step() {
    if (!handle || handle.done()) return false;
    promise_type &state = handle.promise();
    if (state.inner) {
        try {
            if (state.inner->Step()) return true;
        } catch (...) { state.innerError = std::current_exception(); }
        state.inner.reset();
    }
    if (state.until > Time::Now() || state.unscaledUntil > Time::UnscaledNow()) return true;
    if (state.condition) {
        if (!state.condition()) return true;
        state.condition = nullptr;
    }
    handle.resume();
    if (state.error) std::rethrow_exception(state.error);
    return !handle.done();
}

Running Component::Run(Routine routine) {
    if (IsDestroyed() || !object) return {};
    if (!object->IsActive()) {
        bool isEnding = dying;
        for (const Object *above = object; above; above = above->parent) isEnding = isEnding || above->dying;
        if (!isEnding) Log::Error(object->name + " is inactive, so its " + type->name + " cannot run a routine");
        return {};
    }
    auto entry = std::make_unique<Entry>(Entry{++lastId, this, std::move(routine)});
    Entry &running = *entry;
    const uint64_t id = running.id;
    hasRoutines = true;
    // It is listed before it runs: its first stretch may stop everything of its owner, itself included.
    entries.push_back(std::move(entry));
    if (!Step(running)) running.stopped = true;
    return {id};
}

Running Component::After(float seconds, std::function<void()> call) { return Run(CallLater(seconds, std::move(call))); }

Running Component::Every(float delay, float interval, std::function<void()> call) {
    return Run(CallRepeatedly(delay, interval, std::move(call)));
}

void StopRoutines(Component &owner) {
    if (!std::exchange(owner.hasRoutines, false)) return;
    for (const auto &entry : entries)
        if (entry->owner.target == &owner) entry->stopped = true;
}

void Component::StopAll() { StopRoutines(*this); }

Running::operator bool() const {
    const Entry *entry = Find(id);
    return entry && !entry->stopped;
}

void Running::Stop() const {
    if (Entry *entry = Find(id)) entry->stopped = true;
}

void Stages::Routines() {
    // Those that started in this frame, also during this walk, have had their first stretch and wait for the next.
    const size_t count = entries.size();
    for (size_t i = 0; i < count; ++i) {
        Entry &entry = *entries[i];
        if (!entry.stopped && entry.born != Time::FrameCount() && !Step(entry)) entry.stopped = true;
    }
}

void SweepRoutines() {
    // The locals of a routine may start and stop others as they go, so they are freed when the list is whole again.
    std::vector<std::unique_ptr<Entry>> ended;
    for (std::unique_ptr<Entry> &entry : entries)
        if (entry->stopped) ended.push_back(std::move(entry));
    std::erase(entries, nullptr);
}
