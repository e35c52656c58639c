// Path finding and the lists of waves, without a scene.
#include <gtest/gtest.h>

#include "defence/battle/PathGrid.h"
#include "defence/battle/SpawnList.h"

using namespace Orvane::Game::Lumbrell;
using namespace Orvane::Game::Lumbrell::Defence;

namespace {

using Picture = std::vector<std::string>;

// Draws the road from S to K into a picture whose # are tiles; a road over a tile is an X.
Picture WithRoad(Picture picture) {
    // The first line of a picture is its highest row, so y is turned over: with three lines, cell
    // (0, 2) is the first character of the first line. All lines must be as long as the first.
    const int top = int(picture.size()) - 1;
    const int right = int(picture[0].size()) - 1;
    const auto at = [&](BoardCell cell) -> char & { return picture[size_t(top - cell.y)][size_t(cell.x)]; };
    PathGrid grid;
    BoardCell start, goal;
    for (int y = 0; y <= top; ++y)
        for (int x = 0; x <= right; ++x) {
            grid.GetMapNode(x, y).isCharacter = at({x, y}) == '#';
            if (at({x, y}) == 'S') start = {x, y};
            if (at({x, y}) == 'K') goal = {x, y};
        }
    const std::vector<BoardCell> way = grid.AStarFindingPath(start, goal, {0, right, 0, top});
    EXPECT_EQ(grid.AStarFindingPath(start, goal, {0, right, 0, top}), way) << "a search leaves nothing to the next";
    // The goal is skipped so that K stays in the picture. S stays because the way does not contain
    // the start, and with no way at all nothing is drawn.
    for (const BoardCell cell : WithCorners(start, way, [&](BoardCell cell) { return at(cell) == '#'; }))
        if (cell != goal) at(cell) = at(cell) == '#' ? 'X' : 'o';
    return picture;
}

}  // namespace

TEST(Road, GoesAroundTilesInStraightSteps) {
    EXPECT_EQ(WithRoad({"S..K"}), (Picture{"SooK"}));
    EXPECT_EQ(WithRoad({"S#K", ".#.", "..."}), (Picture{"S#K", "o#o", "ooo"}));
    // One diagonal step leads from (0, 0) to (1, 1), and the corner put in is (0, 1). Here and in
    // the next picture it lies in the upper row.
    EXPECT_EQ(WithRoad({".K", "S."}), (Picture{"oK", "S."}));
    EXPECT_EQ(WithRoad({"S.", ".K"}), (Picture{"So", ".K"}));
    EXPECT_EQ(WithRoad({"#K", "S#"}), (Picture{"#K", "SX"})) << "between two tiles the corner falls on one";
    EXPECT_EQ(WithRoad({"S#K", ".#."}), (Picture{"S#K", ".#."})) << "no way";
}

TEST(Road, ALaterNodeIsPickedOnlyWhenNearerAndNoDearer) {
    // The sums are 50, 40 and 50. The second is cheaper but farther from the goal, 35 against 30,
    // so the first stays. The third costs the same and is nearer, 20 against 30, so it wins.
    MapNode first{.gCost = 20, .hCost = 30}, cheaper{.gCost = 5, .hCost = 35}, nearer{.gCost = 30, .hCost = 20};
    EXPECT_EQ(PathGrid::Pick({&first, &cheaper}), 0u);
    EXPECT_EQ(PathGrid::Pick({&first, &cheaper, &nearer}), 2u);
}

TEST(SpawnList, ReadsCountsAndSiegeEngines) {
    using enum BlockPropType;
    DefenseLevelData wave;
    wave.villager = 2;
    wave.orc = wave.dog = wave.ladder = 1;
    wave.chariots = "2,2";
    // The order is fixed: ladder, chariots, then those on foot. In "2,2" the second number is the
    // count.
    EXPECT_EQ(SpawnList::Of(wave).lists, (std::vector{AttackerHerculesLadder, AttackerChariot2, AttackerChariot2,
                                                      AttackerVillager, AttackerVillager, AttackerOrc}));
    SpawnList list;
    // All texts go into one list, so its single entry shows that the first five add nothing and
    // that "4,1" adds one.
    for (const char *text : {"", ",", "2", "x,3", "1,-2", "4,1"}) list.InitEnemyData(text, AttackerChariot, false);
    EXPECT_EQ(list.lists, std::vector{AttackerChariot});
}
