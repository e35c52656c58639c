// Path finding on the battlefield: an A* search on a sparse grid in which the tiles of idioms block the way.
#pragma once

#include <functional>
#include <map>
#include <utility>
#include <vector>

#include "defence/board/BoardCell.h"

namespace Orvane::Game::Lumbrell::Defence {

// The cells that a search may enter, edges included.
struct GridBounds {
    int left = 0, right = 0, down = 0, top = 0;
};

struct MapNode {
    // A tile stands here, so nobody walks through.
    bool isCharacter = false;
    int x = 0, y = 0;
    // The cost from the start and the estimate to the goal; a straight step costs 10.
    int gCost = 0, hCost = 0;
    MapNode *parent = nullptr;
    // The numbers of the last searches that opened and that closed it.
    int openedIn = 0, closedIn = 0;

    // The estimate of the whole way through this node.
    int fCost() const { return gCost + hCost; }
};

class PathGrid {
public:
    // The node of a cell; a free one is made where there is none.
    MapNode &GetMapNode(int x, int y);
    // Forgets a cell's node, which opens the cell.
    void Remove(int x, int y) { dicMaps.erase({x, y}); }
    // The way from the first step after the start up to the goal, with diagonal steps; empty when there is none.
    std::vector<BoardCell> AStarFindingPath(BoardCell start, BoardCell goal, GridBounds bounds);

    // The cost of the shortest free way between two nodes.
    static int GetDistanceNodes(const MapNode &a, const MapNode &b);
    // The place in the open list of the node to go on with: a later one wins when it is nearer and no dearer.
    static size_t Pick(const std::vector<MapNode *> &open);

private:
    // The free nodes around one, within the bounds.
    std::vector<MapNode *> GetNeibourhood(const MapNode &node, GridBounds bounds);
    // Follows the parents from the end back to the start.
    static std::vector<BoardCell> GeneratePath(const MapNode &start, const MapNode &end);

    std::map<std::pair<int, int>, MapNode> dicMaps;
    int search = 0;
};

// The same way with a corner in each diagonal step. A corner avoids a tile if its first choice holds one.
std::vector<BoardCell> WithCorners(BoardCell from, const std::vector<BoardCell> &way,
                                   const std::function<bool(BoardCell)> &holdsTile);

}  // namespace Orvane::Game::Lumbrell::Defence
