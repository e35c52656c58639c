// Lets a block be tapped.
#pragma once

#include "engine/object.h"

namespace Orvane::Game::Lumbrell::Defence {

// Stands beside a collider, and hands its taps to `OnPicked` of the block at or above it while the mode allows taps.
class PickItemsController : public Component {
public:
    // Passes the tap on.
    void Tapped(Vec2 world) override;
    // The point of the screen at which the last tap was taken.
    static Vec3 TouchPoint() { return touchPoint; }
    // Lets coins fly from there to the counter.
    static void ShowCoins();

private:
    static inline Vec3 touchPoint;
};

}  // namespace Orvane::Game::Lumbrell::Defence
