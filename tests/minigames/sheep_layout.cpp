// The layout text, the covering rule and the deal.
#include <gtest/gtest.h>

#include "minigames/sheep/CarefulPlayer.h"
#include "minigames/sheep/Faces.h"
#include "minigames/sheep/editor/PictureCheck.h"

using namespace Orvane::Game::Lumbrell::DidodIv;

TEST(SheepLayout, CodesPlaceCardsAroundTheLayersMiddle) {
    // Codes of fewer than five digits and empty ones make no card but still hold their column. The
    // layer has four columns and two rows, so it starts at (-1.5, -0.5). 22521 goes from (-0.5,
    // 0.5) to (-0.7, 0.3), and 33101 from x = 1.5 to 1.8.
    const auto cards = CardsOf("10101,10100,101,1010\n10100,22521,,33101");
    ASSERT_EQ(cards.size(), 3u);
    EXPECT_EQ(cards[0].place, (Vec2{-1.5f, -0.5f}));
    EXPECT_LT(Distance(cards[1].place, {-0.7f, 0.3f}), 1e-5f);
    EXPECT_LT(Distance(cards[2].place, {1.8f, 0.5f}), 1e-5f);
    EXPECT_EQ(CardsOf("10101\n").at(0).place.y, -0.5f) << "a last line break is one more row";
}

TEST(SheepLayout, OneLineBreakOnEachSideOfTheMarkIsDropped) {
    using Pieces = std::vector<std::string>;
    // Of the two breaks after c one belongs to the mark and is dropped, the other stays as part of
    // the layer.
    EXPECT_EQ(SplitLayers("a\n#\nb#c\n\n#\n"), (Pieces{"a", "b", "c\n", ""}));
    EXPECT_EQ(SplitLayers(JoinLayers({"a\nb", "c"})), (Pieces{"a\nb", "c"}));
    // The first row sets the width of two. The short second row is filled up, and 6 and 7 are
    // ignored and counted.
    const LayerCodes layer = LayerCodes::Read("1,2\n3\n4,5,6,7");
    EXPECT_EQ(layer.Text(), "1,2\n3,\n4,5");
    EXPECT_EQ(layer.ignored, 2);
}

TEST(SheepLayout, NudgesAndDragsGiveCodes) {
    using enum BlockCardDirection;
    // Each pair of digits is a direction and its tenths. A nudge against the shift first shortens
    // it (3210 to 3110), from zero it changes sides (3010 to 2110), and at nine it stops. Fixed
    // clears both pairs.
    const std::tuple<const char *, BlockCardDirection, const char *> nudges[]{
        {"3210", Left, "3110"},  {"3010", Left, "2110"},  {"2910", Left, "2910"}, {"2310", Right, "2210"},
        {"1051", Upper, "1050"}, {"1010", Lower, "1051"}, {"2345", Fixed, "1010"}};
    for (const auto &[before, direction, after] : nudges) {
        Placement placement = Placement::Read(before);
        placement.Nudge(direction);
        EXPECT_EQ(placement.Digits(), after) << before;
    }
    // Tenths are cut off, not rounded, so -0.27 gives 2, and a whole step is held at 9. The last
    // case is a float just under 0.3 that must still give 3.
    const std::pair<Vec2, const char *> drags[]{
        {{0.34f, -0.27f}, "3352"}, {{-1, 0}, "2940"}, {{-0.05f, -0.09f}, "3040"}, {{2.8f - 2.5f, 0}, "3340"}};
    for (const auto &[shift, digits] : drags) EXPECT_EQ(Placement::Of(shift).Digits(), digits);
}

TEST(SheepLayout, CardsCoverEachOtherBelowNineTenths) {
    // Cards overlap when their middles are less than 0.9 apart. A shift of (0.6, 0.6) is 0.85 away
    // and covers; (0.7, 0.6) is 0.92 away and does not. Exactly 0.9, as in the second pair, is
    // free.
    const std::pair<const char *, bool> pairs[]{
        {"10101,10101", false},      {"31101,10101", false},
        {"32101,10101", true},       {"10101#10101", true},
        {"10101#36461", true},       {"10101#37461", false},
        {"39101,10100,29101", true}, {"39101#10100,10100,10100,10100,10100,29101", false}};
    for (const auto &[text, overlap] : pairs) {
        const auto cards = CardsOf(text);
        EXPECT_EQ(Overlap(cards.at(0), cards.at(1)), overlap) << text;
    }
}

TEST(SheepLayout, FacesComeInThrees) {
    std::map<BlockCardType, int> counts;
    for (const BlockCardType face : DealInThrees(900)) ++counts[face];
    // Fourteen different faces with Card14 as the highest.
    EXPECT_EQ(counts.size(), 14u);
    EXPECT_EQ(counts.rbegin()->first, BlockCardType::Card14);
    for (const auto &[face, count] : counts) EXPECT_EQ(count % 3, 0);
}

TEST(SheepLayout, TheCarefulPlayerLosesAStackThatCannotBeWon) {
    // All 21 cards share one spot, so their order is fixed. In inTurn any seven in a row differ
    // and fill the tray. In inThrees each face comes three times running and vanishes.
    const std::vector<CardSpot> stack(21);
    std::vector<BlockCardType> inTurn, inThrees;
    for (int card = 0; card < 21; ++card) {
        inTurn.push_back(BlockCardType(11 + card % 7));
        inThrees.push_back(BlockCardType(11 + card / 3));
    }
    EXPECT_FALSE(CarefulPlayer(stack).Play(inTurn).won);
    EXPECT_TRUE(CarefulPlayer(stack).Play(inThrees).won);
}

TEST(SheepLayout, ThePictureCheckCountsFromTheBottom) {
    Bitmap picture{130, 192, std::vector<Colour>(130 * 192)};
    picture.pixels[10 * 130 + 70] = {0, 0, 0, 1};
    // The grid has two columns of 64 pixels, so x = 129 lies in the strip left over at the right,
    // and ink there does not count.
    picture.pixels[100 * 130 + 129] = {0, 0, 0, 1};
    EXPECT_EQ(InkGrid(picture), "\n 0 1\n 0 0\n 0 0");
    EXPECT_EQ(InkGrid(Bitmap::OfPicture("ParsingImage_test").value()),
              "\n 0 0 1 0 0\n 0 0 1 0 0\n 1 1 1 1 1\n 0 0 1 0 0\n 0 0 1 0 0");
}
