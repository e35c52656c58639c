/*
 * Keeps the catcher's board and the cells that show it in step. The board comes from a text or
 * from the edit grid; ShowBoard then replaces the cells, and each new one keeps a pointer to its
 * node, by which CellOf gets from the rules back to the scene. So the cells must be made before
 * borders or paths can be marked. PlayerController must already hold the robber, since he is
 * placed along with the board.
 */
#include "minigames/catcher/MapController.h"

#include "minigames/catcher/CatcherResController.h"
#include "minigames/catcher/PlayerController.h"
#include "minigames/catcher/UIController.h"
#include "minigames/frame/Stage.h"

namespace Orvane::Game::Lumbrell::Catcher {

COMPONENT_NAMED(MapController, "Catcher.MapController");

void MapController::Init(std::string_view datas) {
    instance->board.Read(datas);
    instance->ShowBoard();
    instance->ShowBorders();
}

Nodes MapController::PathFinding(MapNode &startNode) {
    if (!instance) return {};
    // Marks of the last search go first, since the loop below only adds marks.
    for (const Ref<BlockHexagon> &cell : instance->blockHexagons) cell->DisplayPath(false);
    instance->CellOf(&startNode)->Display("起点", 0);
    const Nodes way = instance->board.GetPaths(startNode, instance->board.noteBorders);
    for (const MapNode *node : way) instance->CellOf(node)->DisplayPath(true);
    if (way.empty()) Toast::Show("您获得了胜利！", 2);
    return way;
}

void MapController::OnEdit(int rowNum, int columnNum) {
    instance->board.MakeGrid(rowNum, columnNum);
    instance->ShowBoard();
}

void MapController::OnEditCheckBorder() {
    for (const Ref<BlockHexagon> &cell : instance->blockHexagons) {
        cell->Display("", 0);
        cell->DisplayEdge(false);
    }
    instance->board.FindGridBorders();
    instance->ShowBorders();
}

void MapController::OnEditSaveData() { UIController::Get()->tm_info->text = instance->board.GridText(); }

Ref<BlockHexagon> MapController::CellOf(const MapNode *node) const {
    // The node must belong to the board on show, as the result is dereferenced without a test for
    // the end.
    return *std::ranges::find_if(blockHexagons, [node](const auto &cell) { return cell->mapNode == node; });
}

void MapController::ShowBoard() {
    // A hexagon is one unit wide and four thirds high.
    constexpr Vec2 HalfCell{0.5f, 2.f / 3};
    // The cells of a board before this one point at nodes that are gone.
    for (const Ref<BlockHexagon> &cell : std::exchange(blockHexagons, {}))
        if (cell) Destroy(cell->object);
    // Left and bottom are fixed for cells that start at the origin; only right and top grow. A
    // farthest node at (3, 2) gives 3.5 and about 2.67.
    Area taken{-HalfCell.x, -HalfCell.y, 0, 0};
    for (MapNode &node : board.nodes) {
        blockHexagons.push_back(CreateHexagon(node));
        taken.right = std::max(taken.right, node.position.x + HalfCell.x);
        taken.top = std::max(taken.top, node.position.y + HalfCell.y);
    }
    Puzzles::Stage::Show(taken);
    PlayerController::Player()->paths.clear();
    PlayerController::PlayerMoveing(*board.middle);
}

Ref<BlockHexagon> MapController::CreateHexagon(MapNode &node) {
    const Ref<BlockHexagon> cell = CatcherResController::GetBlockHexagon(node.hexagonType);
    cell->SetPosition(node.position);
    cell->object->name += Format("{0}-{1}", node.x, node.y);
    cell->x = node.x;
    cell->y = node.y;
    cell->hexagonType = node.hexagonType;
    // CellOf compares this address, so the nodes must not move in memory while their cells live.
    cell->mapNode = &node;
    return cell;
}

void MapController::ShowBorders() const {
    for (const MapNode *node : board.noteBorders) {
        CellOf(node)->Display("边框", 0);
        CellOf(node)->DisplayEdge(true);
    }
}

}  // namespace Orvane::Game::Lumbrell::Catcher
