/*
 * Searches a way over cells that are made on demand and kept from one search to the next.
 * AStarFindingPath takes nodes from the open list with Pick, prices their neighbours and follows
 * the parents back once it meets the goal. Nodes carry the number of the search that touched them,
 * so nothing has to be cleared in between. WithCorners then turns the diagonal steps into straight
 * ones.
 */
#include "defence/battle/PathGrid.h"

#include <algorithm>
#include <cstdlib>

namespace Orvane::Game::Lumbrell::Defence {

namespace {
constexpr int StraightCost = 10, DiagonalCost = 14;
}

MapNode &PathGrid::GetMapNode(int x, int y) {
    // An existing node keeps its isCharacter mark. Inserting into a map moves no other node, which
    // the open list and the parent pointers rely on.
    return dicMaps.try_emplace({x, y}, MapNode{.x = x, .y = y}).first->second;
}

int PathGrid::GetDistanceNodes(const MapNode &a, const MapNode &b) {
    const int dx = std::abs(a.x - b.x);
    const int dy = std::abs(a.y - b.y);
    // With 5 cells across and 2 up, two diagonal and three straight steps make 28 + 30 = 58.
    return DiagonalCost * std::min(dx, dy) + StraightCost * std::abs(dx - dy);
}

size_t PathGrid::Pick(const std::vector<MapNode *> &open) {
    size_t pick = 0;
    for (size_t i = 1; i < open.size(); ++i)
        if (open[i]->fCost() <= open[pick]->fCost() && open[i]->hCost < open[pick]->hCost) pick = i;
    return pick;
}

std::vector<BoardCell> PathGrid::AStarFindingPath(BoardCell start, BoardCell goal, GridBounds bounds) {
    // New nodes carry 0 and the first search is 1, so older stamps count as untouched.
    ++search;
    MapNode &first = GetMapNode(start.x, start.y);
    const MapNode &last = GetMapNode(goal.x, goal.y);
    std::vector<MapNode *> open{&first};
    while (!open.empty()) {
        const auto picked = open.begin() + std::ptrdiff_t(Pick(open));
        MapNode &node = **picked;
        open.erase(picked);
        node.closedIn = search;
        // A start that is also the goal gives an empty way, just like a goal that cannot be
        // reached.
        if (&node == &last) return GeneratePath(first, last);
        for (MapNode *next : GetNeibourhood(node, bounds)) {
            const int cost = node.gCost + GetDistanceNodes(node, *next);
            // Read before openedIn is stamped below, or a new node would never enter the open
            // list.
            const bool isKnown = next->openedIn == search;
            if (next->closedIn == search || (isKnown && cost >= next->gCost)) continue;
            next->gCost = cost;
            next->hCost = GetDistanceNodes(*next, last);
            next->parent = &node;
            next->openedIn = search;
            if (!isKnown) open.push_back(next);
        }
    }
    return {};
}

std::vector<MapNode *> PathGrid::GetNeibourhood(const MapNode &node, GridBounds bounds) {
    std::vector<MapNode *> around;
    for (int x = std::max(node.x - 1, bounds.left); x <= std::min(node.x + 1, bounds.right); ++x)
        for (int y = std::max(node.y - 1, bounds.down); y <= std::min(node.y + 1, bounds.top); ++y)
            if (MapNode &next = GetMapNode(x, y); &next != &node && !next.isCharacter) around.push_back(&next);
    return around;
}

std::vector<BoardCell> PathGrid::GeneratePath(const MapNode &start, const MapNode &end) {
    std::vector<BoardCell> way;
    for (const MapNode *node = &end; node != &start; node = node->parent) way.push_back({node->x, node->y});
    std::ranges::reverse(way);
    return way;
}

std::vector<BoardCell> WithCorners(BoardCell from, const std::vector<BoardCell> &way,
                                   const std::function<bool(BoardCell)> &holdsTile) {
    std::vector<BoardCell> cells;
    for (const BoardCell to : way) {
        if (to.x != from.x && to.y != from.y) {
            BoardCell corner{from.x, to.y};
            BoardCell other{to.x, from.y};
            // Going right and down, the corner to the right comes first. From (2,2) to (3,1) that
            // is (3,2), and (2,1) if a tile stands there.
            if (to.x > from.x && to.y < from.y) std::swap(corner, other);
            cells.push_back(holdsTile(corner) ? other : corner);
        }
        cells.push_back(to);
        from = to;
    }
    return cells;
}

}  // namespace Orvane::Game::Lumbrell::Defence
