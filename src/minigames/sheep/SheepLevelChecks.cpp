// What must hold for the boards that ship. The build fails with each line that comes out here.
#include <algorithm>

#include "engine/database.h"
#include "engine/format.h"
#include "minigames/sheep/Faces.h"
#include "minigames/sheep/LayoutText.h"
#include "minigames/sheep/SheepLevel.h"

namespace Orvane::Game::Lumbrell::DidodIv {

namespace {

using Problems = std::vector<std::string>;

// One more would draw in the tray's sorting layer.
constexpr size_t MostLayers = 14;

// Whether a layer has the size that its row names, and a whole code in every cell.
bool IsRegular(const std::string &piece, const SheepLevel &level) {
    const LayerCodes layer = LayerCodes::Read(piece);
    const auto isWhole = [](const std::string &code) {
        return code == Placement::Read(code).Code(code.ends_with('1'));
    };
    return layer.rows == level.row && layer.cols == level.col && layer.ignored == 0 &&
           std::ranges::all_of(layer.codes, isWhole);
}

// Adds what is wrong with the level that should have this number.
void CheckLevel(const SheepLevel &level, int number, Problems &problems) {
    const auto require = [&](bool holds, std::string_view what) {
        if (!holds) problems.push_back(Format("SheepLevel {0} {1}", level.lv, what));
    };
    const std::vector<std::string> pieces = SplitLayers(level.place_datas);
    const std::vector<CardSpot> cards = CardsOf(level.place_datas);
    require(level.lv == number, "does not follow the level before it");
    require(!level.info.empty(), "has no name for its shape");
    require(!cards.empty() && cards.size() % MatchSize == 0, "has cards that do not come out in threes");
    require(pieces.size() <= MostLayers, "has too many layers");
    require(int(pieces.size()) == level.layer, "has another number of layers than it says");
    require(std::ranges::all_of(pieces, [&](const std::string &piece) { return IsRegular(piece, level); }),
            "has a layer of another size, or a broken code");
    require(WindowFor(cards) == BoardWindow, "reaches beyond the screen");
}

const AddRowCheck check([](Database &db) {
    Problems problems;
    int number = 0;
    for (const SheepLevel &level : db.List<SheepLevel>("SELECT * FROM SheepLevel ORDER BY lv"))
        CheckLevel(level, ++number, problems);
    return problems;
});

}  // namespace

}  // namespace Orvane::Game::Lumbrell::DidodIv
