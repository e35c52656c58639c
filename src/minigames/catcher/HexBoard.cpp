/*
 * Builds the board, from a text or as a plain grid, and searches it for the robber's way. Add puts
 * each cell into a deque and a table of keys; neighbours are looked up through the table. GetPaths
 * runs one A* search per target and keeps the shortest way. The searches write their costs and
 * parents into the cells themselves, so a way must be read before the next search. FindGridBorders
 * and GridText need the size that MakeGrid sets and Read does not.
 */
#include "minigames/catcher/HexBoard.h"

#include <algorithm>
#include <cmath>
#include <limits>
#include <set>

#include "engine/format.h"
#include "foundation/util/Logs.h"

namespace Orvane::Game::Lumbrell::Catcher {

namespace {

// The key of a place in the table of cells.
std::string KeyOf(int x, int y) { return Format("{0}-{1}", x, y); }

// Whether a cell is in a list.
bool Has(const Nodes &nodes, const MapNode *node) { return std::ranges::find(nodes, node) != nodes.end(); }

// Whether a cell is a hole in the board.
bool IsHole(const MapNode *node) { return node->hexagonType == HexagonType::Empty; }

// Takes the most promising cell off the open list. A later one only wins when it is also nearer to the target.
MapNode *TakeBest(Nodes &open) {
    MapNode *best = open.front();
    // Both conditions must hold: against a best with total 5 and estimate 3, a cell with total 4
    // and estimate 3 loses. On a tie the earlier cell stays.
    for (MapNode *node : open)
        if (node->totalDistance() <= best->totalDistance() && node->endDistance < best->endDistance) best = node;
    std::erase(open, best);
    return best;
}

}  // namespace

// Holes, stone and fire are walls. The cell (3, 1) lies at (3.5, 1). Members are set in the order
// of their declaration, so isOffset must stay declared before position.
MapNode::MapNode(HexagonType hexagonType, int x, int y)
    : hexagonType(hexagonType), x(x), y(y),
      isWall(hexagonType != HexagonType::Border && hexagonType != HexagonType::Normal), isOffset(y % 2 == 1),
      position(float(x) + (isOffset ? 0.5f : 0.f), float(y)) {}

void HexBoard::Read(std::string_view datas) {
    Clear();
    const std::vector<std::string> lines = Split(datas, "\n");
    for (int y = 0; y < std::ssize(lines); ++y) {
        const std::vector<std::string> cells = Split(lines[y], ",");
        for (int x = 0; x < std::ssize(cells); ++x) {
            MapNode &node = Add(GetHexagonType(cells[x]), x, y);
            node.isBorder = node.hexagonType == HexagonType::Border;
            if (node.isBorder) noteBorders.push_back(&node);
            if (IsHole(&node)) noteEmptys.push_back(&node);
        }
        if (y == std::ssize(lines) / 2) middle = At(int(cells.size()) / 2, y);
    }
    // Waits until all lines are read, as a hole also touches cells of the line after it.
    for (const MapNode *hole : noteEmptys)
        for (MapNode *neighbour : GetNeibourhood(*hole)) AddTarget(neighbour);
}

void HexBoard::MakeGrid(int rows, int columns) {
    Clear();
    rowNum = rows;
    columnNum = columns;
    for (int y = 0; y < rows; ++y)
        for (int x = 0; x < columns; ++x) Add(HexagonType::Normal, x, y);
    middle = At(columns / 2, rows / 2);
}

HexagonType HexBoard::GetHexagonType(std::string_view text) {
    if (text.empty() || text == "-1") return HexagonType::Empty;
    if (text == "0") return HexagonType::Border;
    if (text == "2") return HexagonType::Stone;
    if (text == "3" || text == "4") return HexagonType::Fire;
    return HexagonType::Normal;
}

MapNode *HexBoard::At(int x, int y) const {
    // Places off the board have no key, so callers may ask for x or y of -1 and get null.
    const auto found = dicMaps.find(KeyOf(x, y));
    return found == dicMaps.end() ? nullptr : found->second;
}

Nodes HexBoard::GetNeibourhood(const MapNode &node) const {
    // Of the three cells on the line above or below, one does not touch.
    const int apart = node.isOffset ? -1 : 1;
    Nodes neighbours;
    for (int dx = -1; dx <= 1; ++dx)
        for (int dy = -1; dy <= 1; ++dy) {
            // Skips the cell itself and, on the other lines, the far one: (3, 1) lies at 3.5 and
            // touches x 3 and 4 there, not 2.
            if (dx == (dy == 0 ? 0 : apart)) continue;
            MapNode *neighbour = At(node.x + dx, node.y + dy);
            if (neighbour && !neighbour->isWall) neighbours.push_back(neighbour);
        }
    return neighbours;
}

Nodes HexBoard::GetPaths(MapNode &startNode, const Nodes &endNodes) const {
    int best = std::numeric_limits<int>::max();
    Nodes way;
    for (MapNode *target : endNodes) {
        const int steps = AStarFindingPath(startNode, *target);
        // 0 steps means no way, or a target that is the start. Among equally short ways the first
        // target wins.
        if (steps > 0 && steps < best) {
            best = steps;
            way = GeneratePath(startNode, target);
        }
        Logs::Log(Format("noteSetp={0}--max--{1}", steps, best));
    }
    return way;
}

int HexBoard::AStarFindingPath(MapNode &startNode, MapNode &endNode) const {
    Nodes open{&startNode};
    std::set<const MapNode *> closed;
    while (!open.empty()) {
        MapNode *current = TakeBest(open);
        // The search ends when the target is taken off the open list, not when it is first seen.
        if (current == &endNode) return GenerateNum(startNode, &endNode);
        closed.insert(current);
        for (MapNode *next : GetNeibourhood(*current)) {
            if (closed.contains(next)) continue;
            // The start may still carry a cost from an earlier search; it shifts all costs of this
            // one alike. Other cells get theirs anew when they enter the open list.
            const float cost = GetDistanceNodes(*current, *next) + current->startDistance;
            const bool isOpen = Has(open, next);
            if (isOpen && cost >= next->startDistance) continue;
            next->startDistance = cost;
            next->endDistance = GetDistanceNodes(*next, endNode);
            next->parent = current;
            if (!isOpen) open.push_back(next);
        }
    }
    return 0;
}

Nodes HexBoard::GeneratePath(const MapNode &start, MapNode *end) {
    Nodes way;
    // Must stop at the start, whose parent may be left over from another search.
    for (MapNode *node = end; node && node != &start; node = node->parent) way.push_back(node);
    std::ranges::reverse(way);
    return way;
}

// Neighbours on one line are 1 apart, those on adjacent lines about 1.118, the root of 0.25 + 1.
float HexBoard::GetDistanceNodes(const MapNode &a, const MapNode &b) {
    const Vec2 apart = a.position - b.position;
    return std::sqrt(apart.x * apart.x + apart.y * apart.y);
}

void HexBoard::FindGridBorders() {
    constexpr size_t AllAround = 6;
    noteBorders.clear();
    noteEmptys.clear();
    for (MapNode &node : nodes) {
        if (node.x == 0 || node.x == columnNum - 1 || node.y == 0 || node.y == rowNum - 1) AddTarget(&node);
        if (IsHole(&node)) noteEmptys.push_back(&node);
    }
    for (const MapNode *hole : noteEmptys) {
        const Nodes rim = GetNeibourhood(*hole);
        // A hole with six open neighbours, none of them a hole, is passed over. Two holes side by
        // side each see the other, so both rims become targets.
        if (rim.size() == AllAround && std::ranges::none_of(rim, IsHole)) continue;
        for (MapNode *neighbour : rim) AddTarget(neighbour);
    }
}

std::string HexBoard::GridText() const {
    std::string text;
    for (int y = 0; y < rowNum; ++y) {
        text += "\n";
        for (int x = 0; x < columnNum; ++x)
            if (const MapNode *node = At(x, y)) text += Format(",{0}", node->hexagonType);
    }
    return text;
}

// The table and the lists point into nodes, so they must be emptied together with it.
void HexBoard::Clear() {
    nodes.clear();
    dicMaps.clear();
    noteBorders.clear();
    noteEmptys.clear();
    middle = nullptr;
}

MapNode &HexBoard::Add(HexagonType type, int x, int y) {
    // A deque does not move its elements when it grows at the end, so the pointers kept elsewhere
    // stay valid; a vector would break them.
    MapNode &node = nodes.emplace_back(type, x, y);
    dicMaps.emplace(KeyOf(x, y), &node);
    return node;
}

void HexBoard::AddTarget(MapNode *node) {
    // The check for duplicates matters because a cell can touch several holes, and each entry
    // costs GetPaths a whole search.
    if (!IsHole(node) && !Has(noteBorders, node)) noteBorders.push_back(node);
}

}  // namespace Orvane::Game::Lumbrell::Catcher
