// Starts the guard over the play time of minors, and ends the game when it says so.
#pragma once

#include "engine/object.h"

namespace Orvane::Game::Lumbrell {

class AntiAddictionController : public Component {
public:
    static Ref<AntiAddictionController> Get();
    void Created() override { instance = this; }

    // Not in development mode.
    void InitTap();
    void OnAntiAddiction();
    void Show() {}
    void Display() {}

private:
    static inline Ref<AntiAddictionController> instance;
};

}  // namespace Orvane::Game::Lumbrell
