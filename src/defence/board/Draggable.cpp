#include "defence/board/Draggable.h"

#include "engine/draw.h"
#include "foundation/ui/CameraController.h"

namespace Orvane::Game::Lumbrell {

// The gap is kept for the whole drag: an element at 100 taken at 90 has an offset of 10, and
// stands at 160 when the finger reaches 150.
void Draggable::PointerPressed(const Pointer &pointer) { offset = Position().xy() - pointer.canvas; }

void Draggable::Dragged(const Pointer &pointer) {
    CameraController::OnDragingStart();
    isDraging = true;
    SetPosition(pointer.canvas + offset);
}

void Draggable::DragEnded(const Pointer &) {
    isDraging = false;
    CameraController::OnDragEnd(0.25f);
}

void Draggable::Disabled() {
    // Named with its class, so a subclass's DragEnded, which may start a slide, does not run here.
    if (isDraging) Draggable::DragEnded({});
}

void Draggable::OnUnSelected() {
    SetActive(true);
    object->SetLocalScale(imgNormalScale);
}

Vec2 Draggable::WorldPoint() const { return Camera::CanvasToWorld(Position()); }

}  // namespace Orvane::Game::Lumbrell
