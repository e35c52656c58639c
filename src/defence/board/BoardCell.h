// Cells of the board and steps between them. A cell is one unit wide, and its middle lies on whole numbers.
#pragma once

#include <compare>
#include <memory>
#include <string>

#include "data/modes/BoardTypes.h"
#include "engine/maths.h"

namespace Orvane::Game::Lumbrell {

// The key under which the board and the path finder know a cell.
struct BoardCell {
    int x = 0, y = 0;

    constexpr auto operator<=>(const BoardCell &) const = default;
    // Its middle in the world.
    constexpr Vec3 Place(float depth = 0) const { return {float(x), float(y), depth}; }
    // The cell so many steps away in one of the four straight directions.
    constexpr BoardCell Towards(DirectionType direction, int steps = 1) const {
        const int right = (direction == DirectionType::Right) - (direction == DirectionType::Left);
        const int up = (direction == DirectionType::Top) - (direction == DirectionType::Bottom);
        return {x + right * steps, y + up * steps};
    }
    // The whole parts of a point, truncated towards zero.
    static constexpr BoardCell Truncated(Vec2 point) { return {ToInt(point.x), ToInt(point.y)}; }
};

// A step of a road.
struct Path {
    Path(int x = 0, int y = 0, DirectionType direction = {}) : x(x), y(y), direction(direction) {}
    // The cell of this step.
    BoardCell Cell() const { return {x, y}; }

    int x, y;
    DirectionType direction;
    // The step's number, and the step that led here.
    int num = 0;
    std::shared_ptr<Path> parent;
};

// A cell with a name.
struct Position2 {
    int x = 0, y = 0;
    std::string name;
};

}  // namespace Orvane::Game::Lumbrell
