// The run's time, and the boss's call when it is up. Only the battle scene's overlay has one.
#pragma once

#include "engine/object.h"

namespace Orvane::Game::Lumbrell::Hero {

class RunClock : public Component {
public:
    // Counts while the battle runs.
    void PhysicsStep() override;
};

}  // namespace Orvane::Game::Lumbrell::Hero
