// Shows how a weapon is placed.
#pragma once

#include "defence/board/guides/Guide.h"

namespace Orvane::Game::Lumbrell {

class GuiderCrossbowController : public DestroyOnClose<Dialog<GuiderCrossbowController, Guide>> {
public:
    static constexpr std::string_view Template = "GuiderCrossbowController";

    // Whether it is up.
    static bool IsShow() { return instance && instance->IsRunning(); }
    // A weapon was placed: praises the player and closes, if it is up.
    static void Close();
    // Points at the free spot that is nearest to where the camera aims.
    void Frame() override;
};

}  // namespace Orvane::Game::Lumbrell
