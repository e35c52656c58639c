// Selects what is tapped and moves the selected object with the finger; any other drag is the touch camera's.
// It stands on the object above everything that can be picked.
#pragma once

#include "engine/draw.h"
#include "engine/input.h"
#include "minigames/sheep/TapPicker.h"

namespace Orvane::Game::Lumbrell::DidodIv {

class PickingService : public TapPicker, public PointerListener {
public:
    // Takes the touch camera of the scene.
    void Created() override;
    void PointerPressed(const Pointer &pointer) override;
    void DragBegan(const Pointer &) override { OnDragStart(); }
    void Dragged(const Pointer &pointer) override;
    void PointerReleased(const Pointer &pointer) override;
    void DragEnded(const Pointer &pointer) override;
    // Selects what was hit, or nothing, and clicks it.
    void OnPickItem2D(const Ref<Collider> &hit) override;

    // Whether moved objects snap to a grid of whole cells, and whether that grid is straight or diagonal.
    void SetSnappingEnabled(bool flag) { snaps = flag; }
    void SetSnapAngleStraight() { snapAngle = 0; }
    void SetSnapAngleDiagonal() { snapAngle = Diagonal; }
    void ToggleCamAngle(bool angle) { snapAngle = angle ? 0 : Diagonal; }
    // The touch that is under way moves neither an object nor the camera.
    void SetInputOnLockedArea();

    // Nothing while nothing is selected.
    Ref<Object> selectedPickableTransform;

protected:
    // Whether an object can be selected now.
    virtual bool IsPickable(const Ref<Object> &obj) const = 0;
    // An object was tapped; it becomes the selected one after this call.
    virtual void OnPickableTransformSelected(const Ref<Object> &obj) = 0;
    // Follows that call, and says whether the finger had stayed long.
    virtual void OnPickableTransformSelectedExtended(const Ref<Object> &obj, bool isLongTap) = 0;
    // The finger has moved the selected object one step.
    virtual void OnPickableTransformMoved(const Ref<Object> &obj) = 0;
    // An object is selected no longer.
    virtual void OnPickableTransformDeselected(const Ref<Object> &obj) = 0;
    // The finger has let go of the object that it moved.
    virtual void OnPickableTransformMoveEnded(Vec3 startPosition, const Ref<Object> &obj) = 0;
    // The course of every drag, whether it moves an object or the camera.
    virtual void OnDragStart() = 0;
    virtual void OnDragUpdate(const Pointer &pointer) = 0;
    virtual void OnDragStop(const Pointer &pointer) = 0;

    // Ends the selection.
    void Deselect();

    Ref<TouchCamera> touchCamera;

private:
    static constexpr float Diagonal = 45;

    // The nearest point of the snapping grid, or the place itself.
    Vec2 Snapped(Vec2 place) const;

    // What the finger holds, where that stood, and the way from the finger to it.
    Ref<Object> held;
    Vec3 heldFrom;
    Vec2 grip;
    bool wasLongTap = false;
    bool snaps = false;
    float snapAngle = 0;
};

}  // namespace Orvane::Game::Lumbrell::DidodIv
