// Hands taps to the cards. It stands on the object above all of them.
#pragma once

#include "engine/physics.h"

namespace Orvane::Game::Lumbrell::DidodIv {

class TapPicker : public Component {
public:
    // Picks the topmost collider under the finger.
    void Tapped(Vec2 world) override;
    // Clicks the card that was hit, if it is one.
    virtual void OnPickItem2D(const Ref<Collider> &hit);
};

}  // namespace Orvane::Game::Lumbrell::DidodIv
