/*
 * Tells drags of the selected object from drags of the camera. A press takes hold only of an
 * object that an earlier tap selected; each drag step moves it, and the end of the drag hands its
 * starting place to the subclass. Taking hold turns the camera's drags off, and the release turns
 * them on again.
 */
#include "minigames/sheep/editor/PickingService.h"

namespace Orvane::Game::Lumbrell::DidodIv {

void PickingService::Created() {
    touchCamera = FindFirst<TouchCamera>();
    TouchCamera::frozen = false;
}

void PickingService::PointerPressed(const Pointer &pointer) {
    held = {};
    for (const Ref<Collider> &hit : Physics::Pick(pointer.world))
        if (selectedPickableTransform == hit->object) held = selectedPickableTransform;
    if (!held) return;
    heldFrom = held->Position();
    // Keeping this offset stops the object from jumping to the finger: object at (5, 3), finger at
    // (4, 3), grip (1, 0).
    grip = heldFrom.xy() - pointer.world;
    touchCamera->drags = false;
}

void PickingService::Dragged(const Pointer &pointer) {
    if (held) {
        held->SetPosition({Snapped(pointer.world + grip), heldFrom.z});
        OnPickableTransformMoved(held);
    }
    OnDragUpdate(pointer);
}

void PickingService::PointerReleased(const Pointer &pointer) {
    constexpr float LongTapSeconds = 0.6f;
    wasLongTap = pointer.held >= LongTapSeconds;
    touchCamera->drags = true;
}

void PickingService::DragEnded(const Pointer &pointer) {
    if (held) OnPickableTransformMoveEnded(heldFrom, std::exchange(held, {}));
    OnDragStop(pointer);
}

void PickingService::OnPickItem2D(const Ref<Collider> &hit) {
    const Ref<Object> obj = hit->object;
    if (!(selectedPickableTransform == obj)) Deselect();
    if (IsPickable(obj)) {
        OnPickableTransformSelected(obj);
        OnPickableTransformSelectedExtended(obj, wasLongTap);
        selectedPickableTransform = obj;
    }
    TapPicker::OnPickItem2D(hit);
}

void PickingService::SetInputOnLockedArea() {
    held = {};
    // PointerReleased turns the drags on again, so they are turned off only while a touch is under
    // way.
    if (!Input::Touches().empty() && !Input::OnInterface()) touchCamera->drags = false;
}

void PickingService::Deselect() {
    held = {};
    if (const Ref<Object> obj = std::exchange(selectedPickableTransform, {})) OnPickableTransformDeselected(obj);
}

Vec2 PickingService::Snapped(Vec2 place) const {
    if (!snaps) return place;
    // Rounding happens in the grid's own axes: at 45, (1, 0) comes back as about (1.41, 0).
    const Vec2 onGrid = Turn(place, -snapAngle);
    return Turn({std::round(onGrid.x), std::round(onGrid.y)}, snapAngle);
}

}  // namespace Orvane::Game::Lumbrell::DidodIv
