// What picking and dragging mean in the editor: layers are selected, cards shifted, the stamp dropped.
#pragma once

#include "engine/ui.h"
#include "foundation/ui/SceneSingleton.h"
#include "minigames/sheep/BaseBlock.h"
#include "minigames/sheep/editor/PickingService.h"

namespace Orvane::Game::Lumbrell::DidodIv {

class CameraEventController : public SceneSingleton<CameraEventController, PickingService> {
public:
    // A selection ends with the edit mode.
    void Frame() override;
    // Logs a hit that is no tap on the flat board; the editor has no such colliders.
    static void OnPickItem(const Ref<Collider> &hit);
    // Hides the panels when a row's or column's button was hit, then selects and clicks.
    void OnPickItem2D(const Ref<Collider> &hit) override;

    // The three ways to zoom. The board is flat, so a perspective is the height that it would show of it.
    void SetCameraModeOrtho();
    void SetCameraModePerspective();
    void SetCameraModePerspectiveTranslation();
    // Puts the camera this far in front of the origin.
    void ResetCamPosition(float distance) { touchCamera->SetPosition({0, 0, -distance}); }
    // Whether two fingers may turn the camera.
    void SetRotationEnabled(bool flag) { touchCamera->turns = flag; }
    // Whether two fingers may tilt it.
    void SetTiltEnabled(bool flag) { touchCamera->tilts = flag; }
    // Shows what is hidden, and hides what is shown.
    static void ToggleGameObjectActive(const Ref<Object> &obj) { obj->SetActive(!obj->IsActive()); }
    // Switches the info text off after so many seconds.
    Routine HideInfoText(float delay);

    Ref<Text> textInfo;

    FIELDS(textInfo)
    METHODS(SetCameraModeOrtho, SetCameraModePerspective, SetCameraModePerspectiveTranslation, SetSnappingEnabled,
            SetSnapAngleStraight, SetSnapAngleDiagonal, ToggleCamAngle, SetInputOnLockedArea, SetRotationEnabled,
            SetTiltEnabled)

protected:
    bool IsPickable(const Ref<Object> &obj) const override;
    void OnPickableTransformSelected(const Ref<Object> &obj) override;
    void OnPickableTransformSelectedExtended(const Ref<Object> &obj, bool isLongTap) override;
    void OnPickableTransformMoved(const Ref<Object> &obj) override;
    void OnPickableTransformDeselected(const Ref<Object> &obj) override;
    void OnPickableTransformMoveEnded(Vec3 startPosition, const Ref<Object> &obj) override;
    void OnDragStart() override;
    void OnDragUpdate(const Pointer &pointer) override;
    void OnDragStop(const Pointer &pointer) override;

private:
    // Keeps a dragged card within a cell of its middle, and an empty cell in its place.
    void LimitPos();
    // Puts a card into the layer where the stamp is, and the stamp back.
    void DropStamp(const Ref<BaseBlock> &stamp, const Ref<Object> &layer);
    // Returns the selected stamp or card to its place.
    void PutBack();
    // Whether no other pickable object stands exactly where this one does.
    bool IsPositionFree(const Ref<Object> &obj) const;
    // Sets how near, how far, and at first how high the camera sees, each as half a height.
    void SetZoom(float nearest, float farthest, float size, float distance);
};

}  // namespace Orvane::Game::Lumbrell::DidodIv
