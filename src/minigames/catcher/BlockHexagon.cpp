/*
 * Handles taps on a cell of the hexagonal board. In EditMode a tap steps the cell to its next
 * kind; otherwise it makes the cell a wall and sets the player looking for a path. Both ways write
 * to mapNode and exchange the visible block through SetLook.
 */
#include "minigames/catcher/BlockHexagon.h"

#include "engine/tween.h"
#include "foundation/ui/AudioController.h"
#include "minigames/catcher/CatcherResController.h"
#include "minigames/catcher/GameController.h"
#include "minigames/catcher/PlayerController.h"
#include "minigames/catcher/UIController.h"
#include "minigames/frame/PieceLook.h"

namespace Orvane::Game::Lumbrell::Catcher {

COMPONENT_NAMED(BlockHexagon, "Catcher.BlockHexagon");

void BlockHexagon::FirstFrame() { UIController::SetPanent(object); }

void BlockHexagon::OnClick() {
    // OnPointerClick and Retype use mapNode unchecked, so a tap without a cell must end here.
    if (!mapNode) return;
    AudioController::PlayButton();
    if (GameController::Status() == GameStatus::EditMode) return Retype();
    OnPointerClick();
    // Comes after the wall is set, so that the search can take it into account.
    PlayerController::Player()->Pathfinding();
}

void BlockHexagon::OnPointerClick() {
    mapNode->isWall = true;
    SetLook(CatcherResController::GetHexagonStone());
}

float BlockHexagon::Display(const std::string &text, int cycleIndex) {
    // Retype goes on from this index.
    nextKind = size_t(cycleIndex);
    tm_info->text = text;
    textValue = text;
    return width;
}

void BlockHexagon::Display(int number) { Puzzles::PopIn(object, number); }

void BlockHexagon::SetTextValue(const std::string &text) {
    // Passing nextKind back changes the text without moving the cycle of kinds.
    Display(text, int(nextKind));
    if (sr_background && Utf8::Length(text) > 1)
        sr_background->size = {Puzzles::PlateWidth(text), Puzzles::PlateHeight};
}

void BlockHexagon::BackgroundBlinkStop() { Tweens::Rewind(object); }

void BlockHexagon::Retype() {
    // The remainder leads from the last kind back to the first.
    hexagonType = HexagonTypes[nextKind++ % HexagonTypes.size()];
    mapNode->hexagonType = hexagonType;
    SetLook(CatcherResController::GetSubBlockHexagon(hexagonType));
}

void BlockHexagon::SetLook(const Ref<Object> &look) {
    // The old block must go, or it would stay in the same place as the new one.
    Destroy(blockObj);
    blockObj = look;
    look->SetParent(object);
    look->SetLocalPosition({});
}

}  // namespace Orvane::Game::Lumbrell::Catcher
