// The swap of two symbols after the reels have stopped, which an item allows.
#pragma once

#include "lucky/board/BlockSymbol.h"

namespace Orvane::Game::Lumbrell::Lucky {

class Exchange {
public:
    // Opens the swap dialog, if the view has one.
    static void Show();
    // Whether that dialog is open.
    static bool IsShowed() { return bool(dialog); }
    // A tap on a symbol: it is the first of the two, or the second, or it takes the choice back.
    static void Choose(const Cell &cell);
    // Lets go of the chosen cell.
    static void Reset();

private:
    // Swaps the symbols of the chosen cell and another.
    static void OnExchange(const Cell &blockTwo);

    static inline Ref<Object> dialog;
    static inline Cell blockOne;
};

}  // namespace Orvane::Game::Lumbrell::Lucky
