// The first picture: it shows the version and goes on to the start screen.
#pragma once

#include "engine/ui.h"
#include "foundation/ui/SceneSingleton.h"

namespace Orvane::Game::Lumbrell {

class SplashController : public SceneSingleton<SplashController> {
public:
    // Shows the version and goes on after this frame.
    void FirstFrame() override;
    // The end of a splash advertisement.
    static void HideSplash();
    // Leaves after 8 seconds, for a splash ad that never ends.
    Routine WaittingForLoadScene();

    Ref<Text> txt_version;
    FIELDS(txt_version)
};

}  // namespace Orvane::Game::Lumbrell
