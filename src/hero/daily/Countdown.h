// A text that counts down to local midnight, when the server's day turns.
#pragma once

#include <functional>
#include <optional>

#include "engine/ui.h"

namespace Orvane::Game::Lumbrell::Hero {

class Countdown : public Component {
public:
    // Writes the text once a second.
    void Frame() override;

    // Whole days that remain after today; with them the text has no seconds.
    std::optional<int> daysLeft;
    // Told when midnight has passed.
    std::function<void()> dayTurned;

private:
    float deltaTime = 1;
    std::optional<int> day;
};

}  // namespace Orvane::Game::Lumbrell::Hero
