// The board in the scene: a cell for every node of the rules, with its labels and marks.
#pragma once

#include <string_view>
#include <vector>

#include "foundation/ui/SceneSingleton.h"
#include "minigames/catcher/BlockHexagon.h"

namespace Orvane::Game::Lumbrell::Catcher {

class MapController : public SceneSingleton<MapController> {
public:
    // Builds the board of a text and puts the robber in its middle.
    static void Init(std::string_view datas);
    // Finds and marks the shortest way out from a cell. Where there is none, a toast says that the player has won.
    static Nodes PathFinding(MapNode &startNode);

    // ---- The edit mode: a grid of normal cells, its edges, its text
    static void OnEdit(int rowNum, int columnNum);
    static void OnEditCheckBorder();
    static void OnEditSaveData();

    // The cell that shows a node.
    Ref<BlockHexagon> CellOf(const MapNode *node) const;

    HexBoard board;
    std::vector<Ref<BlockHexagon>> blockHexagons;

private:
    // Makes the cells of a new board, places the robber and brings everything into view.
    void ShowBoard();
    // Makes the cell of a node.
    static Ref<BlockHexagon> CreateHexagon(MapNode &node);
    // Labels the cells that the robber runs to.
    void ShowBorders() const;
};

}  // namespace Orvane::Game::Lumbrell::Catcher
