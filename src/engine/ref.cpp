/*
 * Gives each life a slot, reusing freed ones, and tells successive owners apart by generation.
 */
#include "engine/ref.h"

namespace {
// The slots that no life holds.
std::vector<uint32_t> &FreeSlots() {
    static auto *free = new std::vector<uint32_t>;
    return *free;
}
}  // namespace

// Starts with slot 0 in place, so no life ever gets it.
std::vector<Life::Slot> &Life::slots = *new std::vector<Life::Slot>(1);

Life::Life() {
    std::vector<uint32_t> &free = FreeSlots();
    if (free.empty()) {
        slot = uint32_t(slots.size());
        slots.emplace_back();
    } else {
        slot = free.back();
        free.pop_back();
    }
    slots[slot].live = true;
    generation = slots[slot].generation;
}

Life::~Life() {
    slots[slot].live = false;
    // Handles to the old owner must stop matching before the slot is reused.
    ++slots[slot].generation;
    FreeSlots().push_back(slot);
}
