// One reel: five cells above each other, of which the first only scrolls through.
#pragma once

#include <vector>

#include "lucky/board/BlockSymbol.h"

namespace Orvane::Game::Lumbrell::Lucky {

class SymbolsContentController : public Component {
public:
    // Numbers its cells and enters the lower four into the board's map.
    void Created() override;
    // Empties its cells.
    void OnReset();
    // Starts it; in the money theme it is filled at once.
    void OnSpin();
    // The reels of the scene.
    static std::vector<Ref<SymbolsContentController>> All();

    // Its column on the board, from the left.
    int x = 0;
    // The length of a unit in its own space; cells stand 1.6 units apart, from 4 at the top.
    float unit = 1;
    Cells blockSymbols;

    FIELDS(x, unit, blockSymbols)

private:
    // Scrolls its cells by so many units a frame; each takes its symbol when it first comes in at the top.
    Routine Roll(float speed);
    // Puts its cells in their rows.
    void ResetPos();
    // Puts its cells in their rows and reports the four that count.
    void OnSpinFinished();

    static inline std::vector<Ref<SymbolsContentController>> reels;
};

}  // namespace Orvane::Game::Lumbrell::Lucky
