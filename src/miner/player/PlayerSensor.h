// Feels what the miner touches with head and feet.
#pragma once

#include <vector>

#include "engine/physics.h"

namespace Orvane::Game::Lumbrell::Miner {

class PlayerSensor : public Component {
public:
    // The one over the head also feels falling blocks.
    bool isTop = false;
    // Hands a find, or a block on the head, to the controls.
    void ContactEnter(const Contact &contact) override;

    // Both sensors take a thing only once. Says whether this is the first time.
    static bool Collect(const Ref<Object> &object);

    FIELDS(isTop)

private:
    static inline std::vector<Ref<Object>> collectedObjs;
};

}  // namespace Orvane::Game::Lumbrell::Miner
