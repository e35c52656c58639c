/*
 * Counts the open contacts of each pair of colliders and keeps a pair for a short while after its
 * last contact ends. A contact that begins again within that time continues the old pair. Nothing
 * announces a departure by itself, so the owner has to ask TakeLeft.
 */
#include "foundation/shots/Covered.h"

#include "engine/time.h"

namespace Orvane::Game::Lumbrell {

namespace {

// After a switch the new contact begins within this time.
constexpr float SwitchSeconds = 3 * Time::PhysicsSeconds;

}  // namespace

// A collider that no longer exists has left at once, without the wait.
bool Covered::Pair::HasLeft() const { return !other || (contacts < 1 && Time::Now() - endedAt > SwitchSeconds); }

Covered::Pair *Covered::Find(const Contact &contact) {
    for (Pair &pair : pairs)
        if (pair.other.Live() == &contact.other && pair.own.Live() == &contact.own) return &pair;
    return nullptr;
}

bool Covered::Enter(const Contact &contact) {
    // Drops expired pairs first, so that a late return counts as a new arrival.
    std::erase_if(pairs, [](const Pair &pair) { return pair.HasLeft(); });
    Pair *const known = Find(contact);
    if (known) ++known->contacts;
    else pairs.push_back({&contact.own, &contact.other, 1});
    return !known;
}

void Covered::Exit(const Contact &contact) {
    Pair *const known = Find(contact);
    if (!known) return;
    --known->contacts;
    known->endedAt = Time::Now();
}

std::vector<Ref<Collider>> Covered::TakeLeft() {
    std::vector<Ref<Collider>> left;
    for (const Pair &pair : pairs)
        if (pair.other && pair.HasLeft()) left.push_back(pair.other);
    std::erase_if(pairs, [](const Pair &pair) { return pair.HasLeft(); });
    return left;
}

std::vector<Ref<Collider>> Covered::TakeAll() {
    std::vector<Ref<Collider>> all;
    // The exchange empties `pairs` and keeps the old list alive for the loop.
    for (const Pair &pair : std::exchange(pairs, {}))
        if (pair.other) all.push_back(pair.other);
    return all;
}

}  // namespace Orvane::Game::Lumbrell
