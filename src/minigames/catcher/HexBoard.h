// The robber's board as plain rules: its text, who neighbours whom, and the A* search for the way out.
#pragma once

#include <deque>
#include <map>
#include <string>
#include <string_view>
#include <vector>

#include "engine/maths.h"

namespace Orvane::Game::Lumbrell::Catcher {

enum class HexagonType { Empty = -1, Border = 0, Normal = 1, Stone = 2, Fire = 3 };

// A cell. Odd lines lie half a cell further right.
struct MapNode {
    MapNode(HexagonType hexagonType, int x, int y);
    float totalDistance() const { return startDistance + endDistance; }

    HexagonType hexagonType;
    int x, y;
    bool isWall, isOffset;
    // Whether the robber has escaped once he stands here.
    bool isBorder = false;
    Vec2 position;
    // What the searches have left: the cost from the start, the estimate to the target, the cell before. Nothing
    // clears them.
    float startDistance = 0, endDistance = 0;
    MapNode *parent = nullptr;
};
using Nodes = std::vector<MapNode *>;

// All orders in here decide between ways of the same length, and so where the robber goes.
class HexBoard {
public:
    HexBoard() = default;
    HexBoard(const HexBoard &) = delete;

    // ---- Building. Both replace the board.
    // From a text: a line for each y, and in it a number for each x, separated by commas.
    void Read(std::string_view datas);
    // Normal cells only, and no edge.
    void MakeGrid(int rows, int columns);
    // The kind that a cell's text stands for; what is unknown is a normal cell.
    static HexagonType GetHexagonType(std::string_view text);

    // The cell at a place, or nothing.
    MapNode *At(int x, int y) const;
    // Forgets the cell of a key "x-y", so that it is nobody's neighbour any more.
    void RemoveMapNode(const std::string &key) { dicMaps.erase(key); }
    // The neighbours that are no walls, column by column from the left, each from below.
    Nodes GetNeibourhood(const MapNode &node) const;

    // ---- Searching
    // The way to the target that is the fewest steps away, without the start; empty when there is none.
    Nodes GetPaths(MapNode &startNode, const Nodes &endNodes) const;
    // The steps of the best way between two cells, 0 without one.
    int AStarFindingPath(MapNode &startNode, MapNode &endNode) const;
    // The way that the last search found, without the start, and its length.
    static Nodes GeneratePath(const MapNode &start, MapNode *end);
    static int GenerateNum(const MapNode &start, MapNode *end) { return int(GeneratePath(start, end).size()); }
    // The straight line between two cells.
    static float GetDistanceNodes(const MapNode &a, const MapNode &b);

    // ---- Editing a grid
    // Makes targets of the grid's frame and of the rims of its holes; a single hole inside the grid has no rim.
    void FindGridBorders();
    // The grid's kinds as a text, in which every line begins with a line break and every cell with a comma.
    std::string GridText() const;

    // All cells in the order in which they were made, and by their keys.
    std::deque<MapNode> nodes;
    std::map<std::string, MapNode *> dicMaps;
    // Where the robber runs to, and the holes.
    Nodes noteBorders, noteEmptys;
    // Where the robber begins.
    MapNode *middle = nullptr;
    // The size of a grid.
    int rowNum = 0, columnNum = 0;

private:
    // Forgets all cells.
    void Clear();
    // Makes a cell and registers it under its key.
    MapNode &Add(HexagonType type, int x, int y);
    // Makes a target of a cell, unless it is one or a hole.
    void AddTarget(MapNode *node);
};

}  // namespace Orvane::Game::Lumbrell::Catcher
