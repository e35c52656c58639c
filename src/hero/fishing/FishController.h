// Works out where a drag on its object aims. It moves nothing itself.
#pragma once

#include "engine/input.h"

namespace Orvane::Game::Lumbrell::Hero {

class FishController : public Component, public PointerListener {
public:
    // Aims at its own place.
    void FirstFrame() override { targetPosition = Position(); }
    // Notes where the finger holds it.
    void DragBegan(const Pointer &pointer) override;
    // Aims along with that finger.
    void Dragged(const Pointer &pointer) override;
    // A flick also aims up or down.
    void DragEnded(const Pointer &pointer) override;

    static inline Vec3 targetPosition;

private:
    // How far right of its middle the finger holds it, and its height when the drag began.
    float deltaPosition = 0, start = 0;
    int fingerIndex = -1;
};

}  // namespace Orvane::Game::Lumbrell::Hero
