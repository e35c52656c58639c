// Draws the animals of breeding land.
#pragma once

#include <string>

#include "defence/board/land/BlockAnimal.h"
#include "foundation/ui/SceneSingleton.h"

namespace Orvane::Game::Lumbrell {

class AnimalsController : public SceneSingleton<AnimalsController> {
public:
    // Land with a random animal, about every second time.
    static Ref<BlockAnimal> GetBlockAnimal();

    std::string blockAnimalObj;

    FIELDS(blockAnimalObj)
};

}  // namespace Orvane::Game::Lumbrell
