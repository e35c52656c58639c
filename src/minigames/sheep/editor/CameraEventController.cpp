/*
 * Handles selecting, dragging and dropping in the level editor, and sets the camera's zoom range.
 * A selected layer or card is highlighted and reported to EditorMapController. While a card is
 * dragged, its distance from its own cell is limited; at the end of the drag, that shift becomes
 * its place code. The stamp takes another way: it is tried on the selected layer and then goes
 * home. Outside edit mode nothing can be picked, and an existing selection is dropped.
 */
#include "minigames/sheep/editor/CameraEventController.h"

#include <algorithm>

#include "engine/format.h"
#include "engine/log.h"
#include "engine/time.h"
#include "foundation/ui/Toast.h"
#include "minigames/sheep/GameController.h"
#include "minigames/sheep/editor/BlockCardEditor.h"
#include "minigames/sheep/editor/EditorMapController.h"
#include "minigames/sheep/editor/EditorUIController.h"

namespace Orvane::Game::Lumbrell::DidodIv {

COMPONENT_NAMED(CameraEventController, "DidodIv.CameraEventController");

namespace {

constexpr Vec3 StampHome{0, -3, 0};
constexpr Colour HighlightColour{0, 0, 1, 1};
// How much of that colour lies on a selected object: its faces stay readable.
constexpr float HighlightShare = 0.28f;

// Lays the highlight's colour over all sprites of an object; a share of 0 takes it off.
void Highlight(const Ref<Object> &obj, float share) {
    for (const Ref<Sprite> &sprite : obj->GetAllBelow<Sprite>()) {
        sprite->flashColour = HighlightColour;
        sprite->flash = share;
    }
}

// Lets an object swell and shrink back.
Routine Pulse(Ref<Object> obj) {
    constexpr float Seconds = 0.25f, Swell = 0.2f;
    // The object may vanish between two frames, so it is tested each time. The scale peaks at 1.2
    // after 0.125 seconds.
    for (float elapsed = 0; obj && elapsed < Seconds; elapsed += Time::Delta()) {
        obj->SetLocalScale(Vec3{1, 1, 1} * (1 + Swell * std::sin(Pi * elapsed / Seconds)));
        co_await NextFrame{};
    }
    // The last frame rarely hits the end of the curve exactly, so the scale is set to 1 here.
    if (obj) obj->SetLocalScale({1, 1, 1});
}

// Whether two coordinates differ by no more than a rounding error.
bool Coincide(float a, float b) {
    constexpr float Relative = 1e-6f, Least = 8 * std::numeric_limits<float>::denorm_min();
    // The tolerance grows with the numbers: at 3 it is 0.000003. The tiny least value is for two
    // zeros, whose difference of 0 would not be below a tolerance of 0.
    return std::abs(a - b) < std::max(Relative * std::max(std::abs(a), std::abs(b)), Least);
}

// Half the height that a camera with this field of view sees at a distance.
float HalfHeight(float degrees, float distance) { return distance * std::tan(Radians(degrees / 2)); }

}  // namespace

void CameraEventController::Frame() {
    // Checked every frame, so a selection does not outlive edit mode, however that ends.
    if (GameController::Status() != GameStatus::EditMode) Deselect();
}

void CameraEventController::OnPickItem(const Ref<Collider> &hit) { Log::Info("Picked a collider: " + hit->type->name); }

void CameraEventController::OnPickItem2D(const Ref<Collider> &hit) {
    Log::Info("Picked a 2D collider: " + hit->type->name + "--_name--" + hit->Name());
    if (hit->Get<BlockCardButton>()) EditorUIController::HideButtons();
    PickingService::OnPickItem2D(hit);
}

bool CameraEventController::IsPickable(const Ref<Object> &obj) const {
    if (GameController::Status() != GameStatus::EditMode) return false;
    const Ref<BaseBlock> block = obj->Get<BaseBlock>();
    // Relies on the order of BlockCardStatus: a block whose status comes after Idle is refused. An
    // object without a block must be a layer.
    return block ? block->status <= BlockCardStatus::Idle : bool(obj->Get<EditorBlockCardContainer>());
}

void CameraEventController::OnPickableTransformSelected(const Ref<Object> &obj) {
    Log::Info("OnPickableTransformSelected() - pickableTransform: " + obj->name);
    // Selecting the same object again does not make it swell again.
    if (!(selectedPickableTransform == obj)) Run(Pulse(obj));
    Highlight(obj, HighlightShare);
    if (const Ref<EditorBlockCardContainer> layer = obj->Get<EditorBlockCardContainer>()) {
        layer->SetBorder(true);
        EditorMapController::OnSelectedLayer(layer);
    } else if (const Ref<BlockCard> card = obj->Get<BlockCard>()) {
        EditorMapController::OnSelectedBlockCard(card);
    }
}

void CameraEventController::OnPickableTransformSelectedExtended(const Ref<Object> &obj, bool isLongTap) {
    Log::Info(
        Format("OnPickableTransformSelectedExtended() - SelectedTransform: {0}, IsLongTap: {1}", obj->name, isLongTap));
}

void CameraEventController::OnPickableTransformMoved(const Ref<Object> &obj) {
    Log::Info("Moved transform: " + obj->name);
}

void CameraEventController::OnPickableTransformDeselected(const Ref<Object> &obj) {
    Log::Info("OnPickableTransformDeselected() - pickableTransform: " + obj->name);
    obj->SetLocalScale({1, 1, 1});
    Highlight(obj, 0);
    if (const Ref<EditorBlockCardContainer> layer = obj->Get<EditorBlockCardContainer>()) layer->SetBorder(false);
}

void CameraEventController::OnPickableTransformMoveEnded(Vec3 startPosition, const Ref<Object> &obj) {
    Highlight(obj, HighlightShare);
    // A move onto an occupied place is undone as a whole; the object does not look for a free
    // place nearby.
    if (!IsPositionFree(obj)) obj->SetPosition(startPosition);
}

bool CameraEventController::IsPositionFree(const Ref<Object> &obj) const {
    const Vec3 place = obj->Position();
    return std::ranges::none_of(object->GetAllBelow<Collider>(false), [&](const Ref<Collider> &other) {
        const Vec3 there = other->Position();
        // Depth is ignored, and just the same point counts: an object at (2, 3) does not block
        // (2.5, 3). Things that cannot be picked block nothing.
        return !(obj == other->object) && Coincide(place.x, there.x) && Coincide(place.y, there.y) &&
               IsPickable(other->object);
    });
}

void CameraEventController::OnDragStart() {
    if (EditorMapController::SelectedContainerTransform()) EditorUIController::HideButtons();
}

void CameraEventController::OnDragUpdate(const Pointer &pointer) {
    const Ref<Object> obj = selectedPickableTransform;
    if (!obj) return;
    const auto text = [](Vec2 point) { return Format("({0:F1}, {1:F1})", point.x, point.y); };
    Log::Info(Format("OnDragUpdate世界：{0}屏幕：{1},name={2}local={3},Offset={4}", text(pointer.world),
                     text(pointer.screen), obj->name, text(obj->LocalPosition()), text(pointer.delta)));
    // Limited at every update, so the card is held back during the drag and not just when it is
    // let go.
    LimitPos();
}

void CameraEventController::LimitPos() {
    constexpr float Farthest = 1;
    // Uses the selection without a test, so callers must make sure that there is one.
    const Ref<BlockCard> card = selectedPickableTransform->Get<BlockCard>();
    if (!card) return;
    // An empty cell cannot be nudged and returns to its own place.
    if (card->cardType == BlockCardType::Empty) return card->object->SetLocalPosition(card->localPos);
    Vec2 shift = card->object->LocalPosition().xy() - card->localPos.xy();
    if (std::abs(shift.x) > Farthest) shift.x = Clamp(shift.x, -Farthest, Farthest);
    else shift.y = Clamp(shift.y, -Farthest, Farthest);
    card->object->SetLocalPosition(card->localPos.xy() + shift);
}

void CameraEventController::OnDragStop(const Pointer &pointer) {
    Log::Info(Format("OnDragStop: ({0:F1}, {1:F1})", pointer.screen.x, pointer.screen.y));
    const Ref<Object> layer = EditorMapController::SelectedContainerTransform();
    if (!layer) {
        Toast::Show("没有选择的编辑层！", 2);
        // Without a layer there is nothing to edit, so what was dragged goes back.
        return PutBack();
    }
    const Ref<BaseBlock> block = selectedPickableTransform ? selectedPickableTransform->Get<BaseBlock>() : nullptr;
    if (!block) return;
    // The stamp leaves here, before the lines that would turn its position into a place code.
    if (block->cardType == BlockCardType::EditorButton) return DropStamp(block, layer);
    // The shift is measured from the card's own cell, not from where the drag began, so repeated
    // nudges do not add up.
    block->SetCardPlaceValues(Placement::Of(block->object->LocalPosition() - block->localPos).Digits());
    LimitPos();
    // A moved card may cover others or uncover them, so the masks are worked out after its final
    // place is set.
    EditorMapController::CheckCardMasked();
}

void CameraEventController::DropStamp(const Ref<BaseBlock> &stamp, const Ref<Object> &layer) {
    stamp->object->SetParent(layer);
    // Must come before PutBack, which takes the stamp away from the place where it was dropped.
    EditorMapController::CheckIsEmptyCard(stamp);
    PutBack();
}

void CameraEventController::PutBack() {
    const Ref<Object> obj = selectedPickableTransform;
    if (!obj) return;
    // The stamp is known by its name. Its home is a place in the world, so it does not matter
    // which layer it hangs under.
    if (obj->name == BlockCardEditor::ObjectName) obj->SetPosition(StampHome);
    // With its shift, so that a nudged card goes on showing what will be saved.
    else if (const Ref<BlockCard> card = obj->Get<BlockCard>()) card->SetCardPlaceValues(card->placement.Digits());
}

// Half the visible height may go from 4 to 13 and starts at 7, with the camera 20 away.
void CameraEventController::SetCameraModeOrtho() { SetZoom(4, 13, 7, 20); }

void CameraEventController::SetCameraModePerspective() {
    constexpr float Narrowest = 30, Widest = 60, Away = 10;
    // Expresses a change of the field of view as sizes: 30 to 60 degrees at a distance of 10 give
    // about 2.68 to 5.77, starting at the widest.
    SetZoom(HalfHeight(Narrowest, Away), HalfHeight(Widest, Away), HalfHeight(Widest, Away), Away);
}

void CameraEventController::SetCameraModePerspectiveTranslation() {
    constexpr float Field = 60, Nearest = 5, Farthest = 40, Away = 10;
    // Here the field stays at 60 degrees and the distance changes: 5 to 40 give about 2.89 to
    // 23.09, starting at 5.77 for a distance of 10.
    SetZoom(HalfHeight(Field, Nearest), HalfHeight(Field, Farthest), HalfHeight(Field, Away), Away);
}

void CameraEventController::SetZoom(float nearest, float farthest, float size, float distance) {
    touchCamera->nearest = nearest;
    touchCamera->farthest = farthest;
    touchCamera->Get<Camera>()->size = size;
    ResetCamPosition(distance);
}

Routine CameraEventController::HideInfoText(float delay) {
    // Tested before the wait, so without a text the routine ends at once.
    if (!textInfo) co_return;
    co_await delay;
    textInfo->SetActive(false);
}

}  // namespace Orvane::Game::Lumbrell::DidodIv
