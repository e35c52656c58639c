/*
 * Turns a drag into the shared targetPosition: the offset noted at the start keeps the object from
 * jumping to the finger.
 */
#include "hero/fishing/FishController.h"

namespace Orvane::Game::Lumbrell::Hero {

COMPONENT_NAMED(FishController, "Hero.FishController");

namespace {

constexpr float Reach = 12, FlickSeconds = 0.3f;

}  // namespace

void FishController::DragBegan(const Pointer &pointer) {
    fingerIndex = pointer.finger;
    deltaPosition = pointer.world.x - Position().x;
    start = Position().y;
    targetPosition = {Position().x, 0, Position().z};
}

void FishController::Dragged(const Pointer &pointer) {
    if (pointer.finger != fingerIndex) return;
    targetPosition = {Clamp(pointer.world.x - deltaPosition, -Reach, Reach), 0, Position().z};
}

void FishController::DragEnded(const Pointer &pointer) {
    // A hold of zero is no flick, which also keeps the division below from dividing by zero.
    const bool isFlick = pointer.held > 0 && pointer.held < FlickSeconds;
    // From a height of 3, a flick of 0.2 seconds aims at -15.
    targetPosition = {pointer.world.x - deltaPosition, isFlick ? -start / pointer.held : 0, Position().z};
}

}  // namespace Orvane::Game::Lumbrell::Hero
