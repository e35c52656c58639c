// A fish that swims across the lake, and comes in again from the other side.
#pragma once

#include "foundation/ui/SceneSingleton.h"
#include "foundation/util/TextHelper.h"

namespace Orvane::Game::Lumbrell::Hero {

class Fish : public SceneSingleton<Fish> {
public:
    // Begins to swim.
    void FirstFrame() override { InitFish(); }
    // Swims; each further call adds as much speed again.
    void InitFish() { Run(FishMoveing()); }
    // Goes to where it comes in.
    void Return();

    bool isleft = false;
    // Units for each step.
    float fishSpeed = 0.005f;

    FIELDS(isleft)

private:
    // Steps without end.
    Routine FishMoveing();
};

}  // namespace Orvane::Game::Lumbrell::Hero
