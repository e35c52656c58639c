#include "defence/board/chain/NextMove.h"

#include <algorithm>

#include "defence/board/AreasController.h"
#include "defence/board/BoardHud.h"
#include "defence/board/chain/IdiomBoard.h"
#include "defence/board/chain/IdiomsController.h"

namespace Orvane::Game::Lumbrell {

namespace {

// How many tiles stand near the end of a direction, where they would hem the next idiom in.
int Crowding(DirectionType direction) {
    constexpr int Reach = 3;
    const BoardCell end = IdiomBoard::Get()->Dragon()->Cell().Towards(direction, Reach);
    int tiles = 0;
    for (int x = end.x - Reach; x <= end.x + Reach; ++x)
        for (int y = end.y - Reach; y <= end.y + Reach; ++y) tiles += AreasController::IsCharacters(x, y);
    return tiles;
}

// The button with the character that a cell still lacks, an unmarked one if there is a choice.
Ref<DragingButton> ButtonFor(const Ref<Character> &cell) {
    const std::optional<Idiom> &idiom = Defence::IdiomsController::CandidateFor(cell->direction);
    if (!idiom || idiom->GetHintsWord(cell->index) || cell->textValue == idiom->Character(cell->index)) return {};
    Ref<DragingButton> found;
    for (const Ref<DragingButton> &button : BoardHud::Get()->dragings)
        if (button->IsRunning() && button->characterText == idiom->Character(cell->index))
            if (!found || found->isShowHintView) found = button;
    return found;
}

}  // namespace

std::vector<NextMove> NextMove::All() {
    if (!IdiomBoard::Get() || !BoardHud::Get()) return {};
    std::vector<NextMove> moves;
    for (const Ref<Character> &cell : IdiomBoard::Get()->Explorers())
        if (const Ref<DragingButton> button = ButtonFor(cell)) moves.push_back({button, cell});
    std::ranges::stable_sort(moves, {}, [](const NextMove &move) { return Crowding(move.cell->direction); });
    return moves;
}

std::optional<NextMove> NextMove::Find() {
    const std::vector<NextMove> moves = All();
    return moves.empty() ? std::nullopt : std::optional(moves.front());
}

}  // namespace Orvane::Game::Lumbrell
