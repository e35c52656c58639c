/*
 * Shows how much of a prop the player has, and lets the prop be picked and dragged. The number
 * comes from the amounts cached in CatcherUser, and Display both writes it and answers it, so
 * OnClick refreshes the badge as it checks. Dragging starts the camera's dragging state, which the
 * end of the drag or a click closes again.
 */
#include "minigames/catcher/BlockProp.h"

#include "foundation/ui/AudioController.h"
#include "foundation/ui/CameraController.h"
#include "minigames/catcher/CatcherUser.h"
#include "minigames/catcher/GameController.h"
#include "minigames/catcher/UIController.h"

namespace Orvane::Game::Lumbrell::Catcher {

COMPONENT_NAMED(BlockProp, "Catcher.BlockProp");

void BlockProp::FirstFrame() {
    index = Id();
    Display();
}

int BlockProp::Display() {
    const int count = ToInt<int>(Holding());
    tipObj->SetActive(count >= 1);
    tx_tipValue->text = std::to_string(count);
    return count;
}

void BlockProp::ShowTipMaskView() {
    tipObj->SetActive(true);
    tx_tipValue->text.clear();
}

void BlockProp::OnClick() {
    if (Display() > 0) {
        // The props share one flag, so hanging it on this one takes it off the prop picked before.
        const Ref<Object> flag = UIController::Get()->tf_flag;
        flag->SetParent(object, false);
        flag->SetLocalPosition({});
        flag->SetActive(true);
    }
    CameraController::OnDragEnd(CameraReleaseSeconds);
}

void BlockProp::OnUnSelected() {
    SetActive(true);
    object->SetLocalScale({1, 1, 1});
}

void BlockProp::PointerPressed(const Pointer &pointer) {
    AudioController::PlayButton();
    // Keeps the distance to the finger: a prop at 100 pressed at 90 stores 10, and a finger at 150
    // then puts it at 160.
    offset = imgRect->at - pointer.canvas;
}

void BlockProp::Dragged(const Pointer &pointer) {
    CameraController::OnDragingStart();
    isDraging = true;
    imgRect->at = pointer.canvas + offset;
}

void BlockProp::DragEnded(const Pointer &) {
    offset = {};
    isDraging = false;
    CameraController::OnDragEnd(CameraReleaseSeconds);
}

float BlockProp::Holding() const {
    switch (propType) {
    case BlockPropType::PeopleSoldier: return CatcherUser::SoldierValue();
    case BlockPropType::WeaponBomb: return CatcherUser::BombValue();
    case BlockPropType::NaturePowerFire: return CatcherUser::FireValue();
    // Any other kind counts as 0, so its badge hides and it gets no flag.
    default: return 0;
    }
}

}  // namespace Orvane::Game::Lumbrell::Catcher
