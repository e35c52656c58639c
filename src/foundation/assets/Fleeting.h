// Ends an effect that nobody takes back.
#pragma once

#include "engine/object.h"

namespace Orvane::Game::Lumbrell {

// Destroys its object once that has been switched on for so many seconds on end; a pool that parks it sooner keeps it.
class Fleeting : public Component {
public:
    // Starts the countdown anew.
    void Enabled() override;

    float seconds = 4;

    FIELDS(seconds)
};

}  // namespace Orvane::Game::Lumbrell
