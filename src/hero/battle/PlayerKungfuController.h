// A circle that turns under the hero and goes where he goes.
#pragma once

#include "engine/object.h"

namespace Orvane::Game::Lumbrell::Hero {

class PlayerKungfuController : public Component {
public:
    // Turns and follows.
    void Frame() override;

    Ref<Object> cicle;
    // Degrees a second.
    float m_RotationSpeed = 0;

    FIELDS(cicle, m_RotationSpeed)
};

}  // namespace Orvane::Game::Lumbrell::Hero
