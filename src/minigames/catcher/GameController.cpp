/*
 * Starts the robber's game: the purse amounts are read on creation, and the first frame begins
 * play, has MapController build the board and ends the camera's dragging.
 */
#include "minigames/catcher/GameController.h"

#include "engine/format.h"
#include "foundation/ui/CameraController.h"
#include "minigames/catcher/CatcherResController.h"
#include "minigames/catcher/GameOverController.h"
#include "minigames/catcher/MapController.h"

namespace Orvane::Game::Lumbrell::Catcher {

COMPONENT_NAMED(GameController, "Catcher.GameController");

void GameController::Created() {
    PuzzleGame::Created();
    CatcherUser::LoadData();
}

void GameController::FirstFrame() {
    BeginPlaying();
    MapController::Init(Board);
    CameraController::SetCameraMoveing(false);
    CameraController::OnDragEnd(CameraReleaseSeconds);
}

void GameController::Init() {
    constexpr int Side = 10;
    // The grid is only a source of places and names and is gone when Init returns, so no cell may
    // keep a pointer to its nodes.
    HexBoard grid;
    grid.MakeGrid(Side, Side);
    for (const MapNode &node : grid.nodes) {
        const Ref<BlockHexagon> cell = CatcherResController::GetBlockHexagon(HexagonType::Normal);
        cell->SetPosition(node.position);
        cell->object->name = Format("{0}-{1}", node.x, node.y);
    }
}

void GameController::ShowResult() { GameOverController::Get()->Show(true); }

}  // namespace Orvane::Game::Lumbrell::Catcher
