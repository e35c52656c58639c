// Makes a button pulse for as long as it exists.
#pragma once

#include "engine/object.h"

namespace Orvane::Game::Lumbrell {

class ButtonAnim : public Component {
public:
    void FirstFrame() override;
};

}  // namespace Orvane::Game::Lumbrell
