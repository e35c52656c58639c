/*
 * Connects the catcher's screen with its board and edit mode. The edit buttons hand their work to
 * the other controllers, and the flag's place is worked out from the selected object.
 */
#include "minigames/catcher/UIController.h"

#include "minigames/catcher/GameEditModeController.h"
#include "minigames/catcher/MapController.h"

namespace Orvane::Game::Lumbrell::Catcher {

COMPONENT_NAMED(UIController, "Catcher.UIController");

void UIController::FirstFrame() {
    PuzzleScreen::FirstFrame();
    editButtonObjs->SetActive(AppConfig::IsDebug());
}

void UIController::SetButtons(bool shown) {
    if (instance && instance->buttonObjs) instance->buttonObjs->SetActive(shown);
}

Vec3 UIController::Position() { return instance && instance->tf_selected ? instance->tf_selected->Position() : Vec3(); }

void UIController::FollowMe() {
    constexpr Vec2 Pull{0.05f, 0.02f};
    constexpr Vec3 Above{0, 2.56f, 0};
    const Vec3 own = object->Position();
    // The way starts at this object, not at the flag's last place. From the origin to a selection
    // at (10, 0) it is (10, 2.56), which puts the flag at (0.5, 0.0512).
    const Vec3 way = Position() + Above - own;
    tf_flag->SetPosition(own + Vec3(way.x * Pull.x, way.y * Pull.y));
}

void UIController::OnEditMode() { GameEditModeController::Get()->Show(); }

void UIController::OnEditCheckBorder() { MapController::OnEditCheckBorder(); }

void UIController::OnEditSave() {
    // Fills the label before its panel is opened.
    MapController::OnEditSaveData();
    boardTextObj->SetActive(true);
}

}  // namespace Orvane::Game::Lumbrell::Catcher
