// The line of the HUD that tells the emperor what is most pressing.
#pragma once

#include <string_view>

namespace Orvane::Game::Lumbrell::ZurezaDeru {

struct Advice {
    // The first of the list that applies.
    static const Advice &Current();

    bool (*applies)();
    std::string_view text;
    // Opens the screen in which it is done.
    void (*follow)();
};

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
