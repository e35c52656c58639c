// An element of the interface that follows the finger while the board stands still under it.
#pragma once

#include "engine/ui.h"

namespace Orvane::Game::Lumbrell {

class Draggable : public Component, public PointerListener {
public:
    // Takes hold where the finger is, so that the element does not jump.
    void PointerPressed(const Pointer &pointer) override;
    // Keeps the drag for itself.
    void DragBegan(const Pointer &) override {}
    // Follows the finger.
    void Dragged(const Pointer &pointer) override;
    // Gives the board back to the camera.
    void DragEnded(const Pointer &) override;
    // Grows under the finger.
    void PointerEntered(const Pointer &) override { object->SetLocalScale(imgReduceScale); }
    // Shrinks again.
    void PointerLeft(const Pointer &) override { object->SetLocalScale(imgNormalScale); }
    // Ends a drag whose end it will not hear of.
    void Disabled() override;
    // Shows it again in its own size.
    void OnUnSelected();
    // The point of the world under its middle.
    Vec2 WorldPoint() const;

    Vec3 imgReduceScale{1.2f, 1.2f, 1}, imgNormalScale{1, 1, 1};
    bool isDraging = false;

    FIELDS(imgReduceScale, imgNormalScale)

private:
    Vec2 offset;
};

}  // namespace Orvane::Game::Lumbrell
