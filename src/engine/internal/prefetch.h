// A walk over thousands of objects spends most of its time waiting for memory. These ask for it ahead of time.
#pragma once

#include <algorithm>
#include <vector>

#include "engine/object.h"

// Asks the processor to load so many bytes into its cache. Memory that has been freed does no harm.
// Inlined, since the compiler drops the call of a function that only prefetches.
[[gnu::always_inline]] inline void Prefetch(const void *start, size_t bytes = 1) {
    constexpr size_t CacheLine = 64;
    const auto address = reinterpret_cast<uintptr_t>(start);
    for (uintptr_t line = address / CacheLine * CacheLine; line < address + bytes; line += CacheLine)
        __builtin_prefetch(reinterpret_cast<const void *>(line));
}

// Remembers the way of a walk through the tree, and prefetches along it when the next walk takes nearly the same way.
class WalkPrefetcher {
public:
    // `componentBytes` is how much the walk reads of an object's first component.
    explicit WalkPrefetcher(size_t componentBytes) : componentBytes(componentBytes) {}

    // A new walk begins.
    void Begin() {
        std::swap(before, now);
        now.clear();
        next = 0;
    }

    // The walk has come to an object.
    void Reach(const Object &object) {
        // What has gone since the last walk is skipped; what is new leaves the place in it as it is.
        const size_t end = std::min(before.size(), next + LongestGap);
        size_t found = next;
        while (found < end && before[found].object != &object) ++found;
        for (; found < end && next <= found; ++next)
            if (next + Ahead < before.size()) Fetch(before[next + Ahead]);
        const std::vector<Component *> &parts = object.Components();
        now.push_back({&object, parts.data(), parts.empty() ? nullptr : parts[0], object.Children().data()});
    }

private:
    static constexpr size_t Ahead = 8, LongestGap = 100;

    // The addresses that a walk reads for one object.
    struct Stop {
        const void *object, *components, *firstComponent, *children;
    };

    // Prefetches all of them.
    [[gnu::always_inline]] void Fetch(const Stop &stop) const {
        Prefetch(stop.object, sizeof(Object));
        if (stop.components) Prefetch(stop.components);
        if (stop.firstComponent) Prefetch(stop.firstComponent, componentBytes);
        if (stop.children) Prefetch(stop.children);
    }

    size_t componentBytes;
    std::vector<Stop> before, now;
    size_t next = 0;
};
