// Starts the guard over the play time of minors, and ends the game when it says so.
#pragma once

#include "engine/object.h"
#include "foundation/ui/SceneSingleton.h"

namespace Orvane::Game::Lumbrell {

class AntiAddictionController : public LazySingleton<AntiAddictionController> {
public:
    static constexpr std::string_view Template = "AntiAddictionController";

    // Not in development mode.
    void InitTap();
    // Sets the guard up, and starts it half a second later.
    void OnAntiAddiction();
    void Show() {}
    void Display() {}
};

}  // namespace Orvane::Game::Lumbrell
