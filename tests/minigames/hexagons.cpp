// The rules of the robber's board.
#include <gtest/gtest.h>

#include "engine/format.h"
#include "minigames/catcher/GameController.h"
#include "minigames/catcher/HexBoard.h"

namespace Orvane::Game::Lumbrell::Catcher {

namespace {

// The places of some cells, like "4,5 4,4".
std::string Places(const Nodes &nodes) {
    std::vector<std::string> places;
    for (const MapNode *node : nodes) places.push_back(Format("{0},{1}", node->x, node->y));
    return Join(places, " ");
}

}  // namespace

TEST(Hexagons, TheShippedBoardAndItsFirstWay) {
    HexBoard board;
    board.Read(GameController::Board);
    EXPECT_EQ(Places({board.middle}), "5,6");
    ASSERT_EQ(board.noteBorders.size(), 38u);
    EXPECT_EQ(Places({board.noteBorders.back()}), "2,6") << "it only touches the water";
    EXPECT_FALSE(board.noteBorders.back()->isBorder);
    EXPECT_EQ(Places(board.GetPaths(*board.middle, board.noteBorders)), "4,5 4,4 3,3");
}

TEST(Hexagons, NeighboursComeInTheirOrder) {
    HexBoard board;
    board.MakeGrid(8, 8);
    EXPECT_EQ(Places(board.GetNeibourhood(*board.At(4, 4))), "3,3 3,4 3,5 4,3 4,5 5,4");
    EXPECT_EQ(Places(board.GetNeibourhood(*board.At(4, 5))), "3,5 4,4 4,6 5,4 5,5 5,6");
    board.At(1, 0)->isWall = true;
    EXPECT_EQ(Places(board.GetNeibourhood(*board.At(0, 0))), "0,1");
}

TEST(Hexagons, WaysOnSmallBoards) {
    const std::pair<const char *, const char *> cases[] = {
        {"0,1,1,1,0", "1,0 0,0"},  // of two ways of one length, the earlier target
        {"0,2,1,1,0", "3,0 4,0"},  // stone is a wall
        {"0,4,1,3,0", ""},         // and so is fire
        {" 0,1,1,1, 0", ""},       // with a blank it is no edge
        {"1,1,0,1,0", "3,0 4,0"},  // the start is no target
        {"1,1,1,1,", "3,0"},       // a hole's neighbour is one
    };
    for (const auto &[text, way] : cases) {
        HexBoard board;
        board.Read(text);
        EXPECT_EQ(Places(board.GetPaths(*board.middle, board.noteBorders)), way) << text;
    }
}

TEST(Hexagons, EditedGridsFindTheirEdgesAndWriteTheirText) {
    HexBoard board;
    board.MakeGrid(7, 7);
    const auto edges = [&] {
        board.FindGridBorders();
        return board.noteBorders.size();
    };
    EXPECT_EQ(edges(), 24u);
    board.At(3, 3)->hexagonType = HexagonType::Empty;
    EXPECT_EQ(edges(), 24u) << "a single hole has no rim";
    board.At(2, 3)->hexagonType = HexagonType::Empty;
    EXPECT_EQ(edges(), 32u);

    board.MakeGrid(2, 3);
    board.At(2, 1)->hexagonType = HexagonType::Fire;
    EXPECT_EQ(board.GridText(), "\n,1,1,1\n,1,1,3");
}

}  // namespace Orvane::Game::Lumbrell::Catcher
