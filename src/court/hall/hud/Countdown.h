// A gauge that drains. One that was stopped goes on from where it was.
#pragma once

#include <functional>

#include "engine/routine.h"
#include "engine/ui.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

struct Countdown {
    // Drains a gauge while `isPlay` holds; at the end it hides it and calls back.
    Routine Drain(Ref<Image> gauge, float seconds, std::function<void(bool)> callback);

    float fTimeCount = 0;
    bool isPlay = false;
};

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
