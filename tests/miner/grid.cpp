// The rules of the mine on small pictures: b g r y are colours, # is bronze, = ground, d a diamond, . nothing.
#include <gtest/gtest.h>

#include <functional>
#include <sstream>

#include "engine/format.h"
#include "miner/core/Grid.h"

using namespace Orvane::Game::Lumbrell::Miner;

namespace {

// A letter and its kind share the same position in the two lists, so both must be extended
// together and in the same order. The dot is left out on purpose: what is not found counts as
// empty.
constexpr std::string_view Letters = "bgry#=d";
constexpr BlockType Kinds[] = {BlockType::block_Blue,   BlockType::block_Green,  BlockType::block_Red,
                               BlockType::block_Yellow, BlockType::block_Bronze, BlockType::block_Ground,
                               BlockType::diamond_Blue};

// Rows from 0 on; what is missing of a row is empty.
struct Picture {
    std::vector<std::string> rows;

    // Fills each row up to eight cells. The min keeps the unsigned subtraction from wrapping when
    // a row is longer than that.
    explicit Picture(std::string_view text) {
        std::istringstream lines{std::string(text)};
        for (std::string line; lines >> line;)
            rows.push_back(line + std::string(8 - std::min<size_t>(line.size(), 8), '.'));
    }
    // Lets the Grid functions read the picture like a map, column first. Reading outside it
    // throws, so a rule that strays over the edge fails its test.
    BlockType operator()(int x, int y) const {
        const size_t letter = Letters.find(rows.at(size_t(y)).at(size_t(x)));
        return letter == std::string_view::npos ? BlockType::empty : Kinds[letter];
    }
    // Both ends belong to the band, hence the last index and not the number of rows.
    Grid::Band Band() const { return {0, int(rows.size()) - 1}; }

    // One pass of gravity. A block that arrives crushes what is there.
    Picture &Fall() {
        Grid::Fall(*this, Band(), [this](Index cell, int row) {
            // Cells only move down. With an equal row the block would be copied onto itself and
            // then wiped out by the last line.
            ASSERT_GT(row, cell.y);
            char &from = rows[size_t(cell.y)][size_t(cell.x)];
            rows[size_t(row)][size_t(cell.x)] = from;
            from = '.';
        });
        return *this;
    }
    // An empty row is written as a single dot, so it still counts when the text is read again.
    std::string Text() const {
        std::string text;
        for (std::string row : rows)
            text += row.substr(0, row.find_last_not_of('.') + 1) +
                    (row.find_first_not_of('.') == std::string::npos ? ".\n" : "\n");
        return text;
    }
};

std::string Text(std::string_view picture) { return Picture(picture).Text(); }

// Starts with fresh marks, so an earlier search cannot hide cells from this one.
int GroupSize(const Picture &picture, Index start) {
    Grid::Marks marks;
    return int(Grid::Group(picture, picture.Band(), start, marks).size());
}

TEST(MinerGrid, GroupsHangTogetherBySidesInsideTheBand) {
    const Picture picture("........ bbgb.... .bgb.... gbbb.... bbbb....");
    // From (0, 1) the blue cells run down column 1, along row 3 and up column 3: eight in all,
    // without the four in row 4.
    EXPECT_EQ(GroupSize(picture, {0, 1}), 8) << "the last row belongs to no group";
    EXPECT_EQ(GroupSize(picture, {2, 1}), 2);
    EXPECT_EQ(GroupSize(picture, {0, 3}), 1) << "corners do not join";
    EXPECT_EQ(GroupSize(picture, {5, 1}), 1) << "an empty cell is alone";
    EXPECT_EQ(GroupSize(picture, {0, 4}), 0);
    // Column 8 lies outside, so this must be answered before the picture is read.
    EXPECT_EQ(GroupSize(picture, {8, 1}), 0);
}

TEST(MinerGrid, ThingsFall) {
    const struct {
        std::string_view what, before, after;
    } cases[] = {
        {"a lone block falls to the ground", ". r . . =", ". . . r ="},
        {"the first row of the band never moves", "r . . =", "r . . ="},
        {"a block stops beside one of its colour", ". .r r. g. g. ==", ". .. rr g. g. =="},
        {"a diamond does not", ". .d d. g. g. ==", ". .. d. g. gd =="},
        {"a pair with one leg on the ground stays", ". rr g. g. ==", ". rr g. g. =="},
        {"a free pair falls as one", ". rr .. .. ==", ". .. .. rr =="},
        {"a group lands on its highest support", ". rrr ... ... .g. ===", ". ... ... rrr .g. ==="},
        {"a group stops beside its colour", ". .rr ... r.. g.. ===", ". ... ... rrr g.. ==="},
        {"what lies above follows in the same pass", ". g r . . =", ". . . g r ="},
        {"a group crushes what it encloses", ". rrr rdr rrr ... ===", ". ... rrr r.r rrr ==="},
    };
    // One pass only. The expected picture goes through the same Text, so short rows compare equal
    // to padded ones.
    for (const auto &[what, before, after] : cases) EXPECT_EQ(Picture(before).Fall().Text(), Text(after)) << what;
}

TEST(MinerGrid, EverythingComesToRest) {
    // Any mine settles, and nothing then hangs in the air but what a neighbour holds.
    uint32_t state = 7;
    // Its own generator, with unsigned arithmetic that wraps, gives the same mines everywhere. The
    // division drops the lower 16 bits.
    const auto next = [&state](uint32_t below) { return (state = state * 1664525 + 1013904223) / 65536 % below; };
    for (int mine = 0; mine < 300; ++mine) {
        Picture picture("");
        picture.rows.assign(20, "........");
        for (std::string &row : picture.rows)
            for (char &cell : row) cell = "bgry#d......"[next(12)];
        picture.rows.back() = "========";
        int passes = 0;
        // The empty start forces a first pass; the loop ends when a pass changes nothing.
        for (std::string before; before != picture.Text(); ++passes) {
            ASSERT_LT(passes, 60) << picture.Text();
            before = picture.Text();
            picture.Fall();
        }
        for (int x = 0; x < 8; ++x)
            for (int y = 1; y < 18; ++y)
                if (picture(x, y) != BlockType::empty && picture(x, y + 1) == BlockType::empty) {
                    // A lone block above an empty cell should have fallen, so whatever hangs must
                    // belong to a group.
                    ASSERT_GT(GroupSize(picture, {x, y}), 1) << x << " " << y << "\n" << picture.Text();
                }
    }
}

}  // namespace
