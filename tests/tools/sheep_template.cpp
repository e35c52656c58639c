// The board template tool: masks, their order, and whole drawings.
#include <gtest/gtest.h>

#include "engine/format.h"
#include "tools/sheep_template/BlockPixelConstant.h"
#include "tools/sheep_template/ParsingModel.h"
#include "tools/sheep_template/ParsingPicture.h"

using namespace Orvane::Game::Lumbrell::DidodIv;

namespace {

constexpr Colour Black{0, 0, 0, 1}, Grey{0.5f, 0.5f, 0.5f, 1};

// A row of a mask, with # for black.
std::string RowOf(const ColorGrid &mask, size_t row) {
    // Row 0 is the top of a mask, while pictures start at the bottom; only exact black becomes #.
    std::string text;
    for (const Colour colour : mask[row]) text += colour == Black ? '#' : '.';
    return text;
}

// A white picture with one rectangle, counted from the lower left.
Bitmap Drawing(int width, int height, Area area = {}, Colour colour = Black) {
    // Pixel (x, y) is at y * width + x. Right and top are exclusive, and nothing clips the area,
    // so it must lie inside the picture.
    Bitmap picture{width, height, std::vector<Colour>(size_t(width * height))};
    for (int y = int(area.bottom); y < int(area.top); ++y)
        for (int x = int(area.left); x < int(area.right); ++x) picture.pixels[size_t(y * width + x)] = colour;
    return picture;
}

}  // namespace

TEST(SheepTemplate, FamiliesHaveTheirShapes) {
    // Number 3 on the left keeps seven black columns of ten cells, hence 70; number 8 on the upper
    // right lacks a 5 by 5 corner, hence 75.
    const std::tuple<const MaskFamily &, size_t, int, const char *, const char *, int> masks[]{
        {ColorOffsetLeft(), 9, 3, "#######...", "#######...", 70},
        {ColorOffsetRight(), 9, 9, ".........#", ".........#", 10},
        {ColorOffsetLower(), 9, 2, "..........", "##########", 80},
        {ColorOffsetUpper(), 9, 1, "##########", "..........", 90},
        {ColorOffsetUpperRight(), 26, 24, "..########", "..........", 48},
        {ColorOffsetUpperRight(), 26, 8, "##########", ".....#####", 75},
        {ColorOffsetUpperLeft(), 31, 6, "####......", "..........", 16},
        {ColorOffsetLowerLeft(), 33, 51, "..........", "#####.....", 45},
        {ColorOffsetLowerRight(), 33, 3, "...#######", "##########", 91}};
    for (const auto &[family, size, number, top, bottom, black] : masks) {
        EXPECT_EQ(family.Models().size(), size);
        EXPECT_EQ(RowOf(family.Model(number), 0), top);
        EXPECT_EQ(RowOf(family.Model(number), 9), bottom);
        EXPECT_EQ(ColorOffsetFixed::BlackSimilarity(&family.Model(number)), black);
    }
    EXPECT_EQ(ColorOffsetFixed::WhiteSimilarity(nullptr), -1);
}

TEST(SheepTemplate, EachRegisteredMaskShowsItsPlace) {
    BlockPixelConstant::Init();
    // The second call must not add the 62 masks again.
    BlockPixelConstant::Init();
    ASSERT_EQ(BlockPixelConstant::colorModels.size(), 62u);
    for (size_t i = 1; i < 62; ++i) {
        // Shifts are fractions of a ten-pixel block; rounding keeps a float just under 3 from
        // being cut to 2.
        const Vec2 shift = BlockPixelConstant::colorModelsPlace[i].Shift() * 10;
        EXPECT_EQ(*BlockPixelConstant::colorModels[i], Footprint(int(lround(shift.x)), int(lround(shift.y)))) << i;
    }
    // In 21521, 2 and 1 mean Left by 1, 5 and 2 mean Lower by 2, and a flag ends the code.
    const std::map<size_t, std::string> codes{{0, "10100"},  {2, "31101"},  {7, "21101"},  {12, "10511"},
                                              {17, "10411"}, {22, "21521"}, {33, "31541"}, {61, "35441"}};
    for (const auto &[index, code] : codes) EXPECT_EQ(BlockPixelConstant::PlaceInfo(index), code);
    EXPECT_EQ(BlockPixelConstant::Info(22), "X方向:Left,偏移:1,Y方向:Lower,偏移:2 是否空白:1");
}

TEST(SheepTemplate, DrawingsBecomeCodesFromTheBottom) {
    // Only whole blocks of ten pixels count, so 25 by 27 gives two rows of two. Black from (2, 4)
    // is shifted right by 2 and up by 4, hence 32441. Grey matches no mask and leaves its code
    // empty; a width of 9 leaves three empty rows, joined by two line breaks.
    const std::pair<Bitmap, const char *> drawings[]{{Drawing(25, 27, {0, 0, 10, 10}), "10101,10100\n10100,10100"},
                                                     {Drawing(10, 10, {3, 0, 10, 10}), "33101"},
                                                     {Drawing(10, 10, {2, 4, 10, 10}), "32441"},
                                                     {Drawing(30, 10, {10, 0, 20, 10}, Grey), "10100,,10100"},
                                                     {Drawing(20, 9), ""},
                                                     {Drawing(9, 30), "\n\n"}};
    for (const auto &[picture, text] : drawings) EXPECT_EQ(ParsingPicture::OnPictureParsing(picture), text);
    EXPECT_FALSE(Bitmap::OfFile("no such file.png"));
}

TEST(SheepTemplate, TheShippedDrawingIsABoard) {
    const std::string text =
        ParsingPicture::OnPictureParsing(Bitmap::OfPicture(ParsingPicture::ShippedPicture).value());
    // The fourth row from the bottom, with its end blocks shifted two pixels inwards.
    EXPECT_EQ(Split(text, "\n").at(3), "32101,10101,10101,10101,10101,10101,22101");
    EXPECT_EQ(CardsOf(text).size(), 24u);
    EXPECT_EQ(WindowFor(CardsOf(text)), BoardWindow);
}

TEST(SheepTemplate, TextsCompareByTheirCharacters) {
    // The counts of a and b are (2, 1) and (1, 1), giving 3 / sqrt(10); counting the space would
    // lower it.
    EXPECT_NEAR(ParsingModel::SimilarityCos(" aab", "ab"), 0.948683, 1e-6);
    EXPECT_NEAR(ParsingModel::SimilarityCos("一马当先", "当先一马"), 1, 1e-9);
    EXPECT_EQ(ParsingModel::SimilarityCos("abc", "xyz"), 0);
    // A blank text has nothing to count, so the zero length must not become a divisor.
    EXPECT_EQ(ParsingModel::SimilarityCos("abc", " "), 0);
}
