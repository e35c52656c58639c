// Makes a button pulse for as long as it exists.
#pragma once

#include "engine/object.h"

namespace Orvane::Game::Lumbrell {

class ButtonAnim : public Component {
public:
    // Starts the pulse.
    void FirstFrame() override;
};

}  // namespace Orvane::Game::Lumbrell
