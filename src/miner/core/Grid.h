// The rules of the grid as functions over "the kind at column and row": groups, falls and what may be dug where.
// They know no objects, so that a small picture made of letters tests them.
#pragma once

#include <algorithm>
#include <array>
#include <concepts>
#include <utility>
#include <vector>

#include "miner/core/BlockType.h"

namespace Orvane::Game::Lumbrell::Miner::Grid {

constexpr int Width = 8, Height = 100;

// The rows that exist as objects around the miner, both ends included.
struct Band {
    int top = 0, bottom = 0;
};

// Blocks of these kinds join into groups with their neighbours, stick to them, and break together.
constexpr bool IsBlock(BlockType kind) {
    return (kind >= BlockType::block_Blue && kind <= BlockType::block_Yellow) || kind == BlockType::block_Bronze ||
           kind == BlockType::block_Ground;
}

// Crystals: the miner walks into them and takes them.
constexpr bool IsDiamond(BlockType kind) {
    return (kind >= BlockType::diamond_Blue && kind <= BlockType::diamond_Gray) ||
           kind == BlockType::crystal_Energy_Blue || kind == BlockType::crystal_Energy_Red ||
           kind == BlockType::crystal_Energy_black;
}

template <class T>
concept Kinds = requires(const T &kindAt) {
    { kindAt(0, 0) } -> std::same_as<BlockType>;
};

// Whether a cell lies in the band, its last row aside.
constexpr bool IsInside(Band band, Index cell) {
    return cell.x >= 0 && cell.x < Width && cell.y >= band.top && cell.y < band.bottom;
}

// Left, below, right, above.
constexpr std::array<Index, 4> Neighbours(Index cell) {
    return {{{cell.x - 1, cell.y}, {cell.x, cell.y + 1}, {cell.x + 1, cell.y}, {cell.x, cell.y - 1}}};
}

using Marks = std::array<std::array<bool, Height>, Width>;

// The cells of one kind that hang together with `start`, which comes first; none when it lies outside the band. The
// last row of the band belongs to no group. `marks` tells afterwards which cells are in it.
template <Kinds K> std::vector<Index> Group(const K &kindAt, Band band, Index start, Marks &marks) {
    marks = {};
    if (!IsInside(band, start)) return {};
    const BlockType kind = kindAt(start.x, start.y);
    std::vector<Index> group{start};
    marks[size_t(start.x)][size_t(start.y)] = true;
    if (kind == BlockType::empty) return group;
    for (size_t next = 0; next < group.size(); ++next) {
        // By value, since the list grows.
        for (const Index side : Neighbours(Index(group[next]))) {
            if (!IsInside(band, side) || marks[size_t(side.x)][size_t(side.y)] || kindAt(side.x, side.y) != kind)
                continue;
            marks[size_t(side.x)][size_t(side.y)] = true;
            group.push_back(side);
        }
    }
    return group;
}

// Whether a block of this kind would stick to what stands in a cell.
template <Kinds K> bool Sticks(const K &kindAt, BlockType kind, int x, int y) {
    return IsBlock(kind) && x >= 0 && x < Width && kindAt(x, y) == kind;
}

// Where a single object comes to rest that falls from row `from` towards the empty row `to`: a block stays beside the
// first one of its own colour.
template <Kinds K> int FallOfOne(const K &kindAt, int x, int from, int to) {
    const BlockType kind = kindAt(x, from);
    for (int row = from; row < to; ++row)
        if (Sticks(kindAt, kind, x - 1, row) || Sticks(kindAt, kind, x + 1, row)) return row;
    return to;
}

// How many rows the lowest cell of a column can fall before something below it holds it, or a block of its colour on
// one of the sides that count.
template <Kinds K> int FallOfColumn(const K &kindAt, Band band, Index lowest, bool left, bool right) {
    const auto [x, y] = lowest;
    const BlockType kind = kindAt(x, y);
    for (int row = y + 1; row <= band.bottom; ++row) {
        if (kindAt(x, row) != BlockType::empty) return row - 1 - y;
        if ((left && Sticks(kindAt, kind, x - 1, row)) || (right && Sticks(kindAt, kind, x + 1, row))) return row - y;
    }
    return band.bottom - y;
}

// How many rows a whole group can fall. It comes column by column, the lowest cell of each first.
template <Kinds K> int FallOfGroup(const K &kindAt, Band band, const std::vector<Index> &group) {
    int distance = Height, column = -1;
    for (const Index cell : group) {
        if (std::exchange(column, cell.x) == cell.x) continue;
        // Only the outer columns of a group have neighbours that are not its own.
        const bool left = cell.x == group.front().x, right = cell.x == group.back().x;
        distance = std::min(distance, FallOfColumn(kindAt, band, cell, left, right));
    }
    return distance;
}

// Lets everything without support fall. `move(cell, row)` must change the grid at once: what lies above falls after it.
template <Kinds K, class Move> void Fall(const K &kindAt, Band band, Move &&move) {
    Marks marks;
    for (int x = 0; x < Width; ++x)
        for (int row = band.bottom - 1; row > band.top; --row) {
            if (kindAt(x, row) != BlockType::empty) continue;
            int above = row - 1;
            while (above > band.top && kindAt(x, above) == BlockType::empty) --above;
            if (above <= band.top) break;
            std::vector<Index> group;
            if (IsBlock(kindAt(x, above))) group = Group(kindAt, band, {x, above}, marks);
            if (group.size() < 2) {
                move(Index{x, above}, FallOfOne(kindAt, x, above, row));
                continue;
            }
            // The first row of the band never moves.
            std::erase_if(group, [&](Index cell) { return cell.y == band.top; });
            std::sort(group.begin(), group.end(), [](Index a, Index b) { return a.x != b.x ? a.x < b.x : a.y > b.y; });
            const int distance = FallOfGroup(kindAt, band, group);
            if (distance < 1) continue;
            for (const Index cell : group) move(cell, cell.y + distance);
        }
}

}  // namespace Orvane::Game::Lumbrell::Miner::Grid
