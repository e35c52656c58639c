// The panel that explains the level map. Closing it sends the scout on his way.
#pragma once

#include "foundation/ui/SceneSingleton.h"

namespace Orvane::Game::Lumbrell::Defence {

class GuideShow : public SceneSingleton<GuideShow> {
public:
    // Shows it.
    void OnGuideShow() { SetActive(true); }
    // Hides it and signals the scout.
    void OnGuideClose();

    METHODS(OnGuideShow, OnGuideClose)
};

}  // namespace Orvane::Game::Lumbrell::Defence
