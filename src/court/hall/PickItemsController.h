// Turns a tap on something in the hall into a screen. The name of the tapped object says which.
#pragma once

#include "engine/object.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

// Stands beside a collider.
class PickItemsController : public Component {
public:
    // Hands its own object on.
    void Tapped(Vec2) override { OnPickItem2D(object); }
    // Opens the screen of an object, unless a dialog is open or the reign has ended.
    static void OnPickItem2D(const Ref<Object> &hit);
};

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
