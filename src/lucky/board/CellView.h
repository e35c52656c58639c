// How a cell of the board or an item cell looks and moves. The rules call it and never wait for it.
#pragma once

#include <string_view>

#include "lucky/rules/PropType.h"

namespace Orvane::Game::Lumbrell::Lucky {

class BlockSymbol;

class CellView {
public:
    virtual ~CellView() = default;

    // ---- Both kinds of cells
    // Draws the picture of the cell's propType, with a die's subPropType and the label of a bag or slip.
    virtual void Display() {}
    // Shows the counter and the "+n" badge; 0 or less hides one.
    virtual void DisplayFlag(int /*counter*/, int /*addedGold*/) {}
    // Fires a trigger: "play", "remove", "bacome" or "arrow".
    virtual void Play(std::string_view /*trigger*/, float /*speed*/) {}

    // ---- Cells of the board
    // Back to upright and full size, for a new spin or a new symbol.
    virtual void Reset() {}
    // Shows any symbol, in the filler cell of a reel.
    virtual void DisplayFiller() {}
    // Shows gold or a factor that another symbol or an item has added to the cell's earning.
    virtual void ShowBonus(float /*value*/, bool /*isMulti*/) {}
    // A lightning arc from this cell to another.
    virtual void ArcTo(BlockSymbol &) {}
    // An explosion, where a symbol has gone or changed. The explosion ends by itself.
    virtual void PlayBomb() {}
    // Turns an arrow to an angle, within BlockSymbolDisplayHelper::ArrowSeconds.
    virtual void TurnArrow(float /*degrees*/) {}
    // Shows a face of the die while it rolls, and at last the one that counts.
    virtual void ShowFace(PropType) {}
    // Flickers the label of a fortune slip for about a second.
    virtual void WaittingForDraw() {}
    // Shakes the first cell of a swap, or lets it rest again.
    virtual void SetShaking(bool) {}
    // The reel of this cell has stopped.
    virtual void Stopped() {}
};

}  // namespace Orvane::Game::Lumbrell::Lucky
