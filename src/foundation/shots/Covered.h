// What a shot or an area covers. A collider that switches between solid and trigger ends its contacts and begins new
// ones; this tells those from a real arrival.
#pragma once

#include <vector>

#include "engine/physics.h"

namespace Orvane::Game::Lumbrell {

class Covered {
public:
    // Notes a contact that begins; true when the other has really come in.
    bool Enter(const Contact &contact);
    // Notes a contact that ends.
    void Exit(const Contact &contact);
    // Forgets those that have really left, and answers the ones that still exist.
    std::vector<Ref<Collider>> TakeLeft();
    // Forgets all, as the area ends, and answers the ones that still exist.
    std::vector<Ref<Collider>> TakeAll();
    // Forgets all.
    void Clear() { pairs.clear(); }

private:
    struct Pair {
        Ref<Collider> own, other;
        int contacts = 0;
        // Game time at which its last contact ended.
        double endedAt = 0;

        // Whether its contacts ended too long ago for a switch.
        bool HasLeft() const;
    };
    // The pair of a contact, or null.
    Pair *Find(const Contact &contact);

    std::vector<Pair> pairs;
};

}  // namespace Orvane::Game::Lumbrell
