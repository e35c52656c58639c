// Gives its sprite one of several pictures each time that it is switched on.
#pragma once

#include <string>
#include <vector>

#include "engine/object.h"

namespace Orvane::Game::Lumbrell {

class RandomPicture : public Component {
public:
    // Draws the picture.
    void Enabled() override;

    std::vector<std::string> pictures;

    FIELDS(pictures)
};

}  // namespace Orvane::Game::Lumbrell
