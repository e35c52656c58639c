// Keeps the camera on the hero, along each axis by itself, and shakes it when he is hit.
#pragma once

#include "foundation/ui/SceneSingleton.h"

namespace Orvane::Game::Lumbrell::Hero {

class FollowCamera : public SceneSingleton<FollowCamera> {
public:
    // Moves after the hero has.
    void LateFrame() override;
    // One of its shakes, at random.
    static void Shake();

    // A road switches one of them off.
    bool followHorizontal = true, followVertical = true;

    FIELDS(followHorizontal, followVertical)
};

}  // namespace Orvane::Game::Lumbrell::Hero
