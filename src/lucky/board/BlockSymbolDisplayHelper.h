// Arrows, dice, bags and fortune slips: what they draw by chance, and how long the spin waits for that to be seen.
#pragma once

#include <string_view>

#include "lucky/board/BlockSymbol.h"

namespace Orvane::Game::Lumbrell::Lucky {

ENUM(ArrowDirectionType, Empty = -1, Up = 0, Lower = 1, Left = 3, Right = 4, UpLeft = 5, UpRight = 6, LowerLeft = 7,
     LowerRight = 8)

class BlockSymbolDisplayHelper {
public:
    // One turn of an arrow: a pause of 0.3 s and the turn itself.
    static constexpr float ArrowSeconds = 0.5f;

    // Points an arrow in a random direction, or two, and enhances the cells in line.
    static void Arrow(BlockSymbol &arrow);
    // The cells from an arrow to the edge of the board, nearest first.
    static Cells GetArrowTargetBlocks(ArrowDirectionType direction, const BlockSymbol &arrow);
    // The angle that the picture of an arrow turns to.
    static float GetArrowAngle(ArrowDirectionType direction);

    // Rolls a die; its face is its gold of this spin.
    static void Dice(BlockSymbol &die);
    // A random face of a cell's die.
    static PropType DisplayDice(const BlockSymbol &die);
    // What a face is worth.
    static int GetGoldByType(PropType face);

    // The two lines on a bag or a slip; empty for all other types.
    static std::string_view Label(PropType type);

    // False while an arrow turns or a die rolls.
    static inline bool IsFinished = true;
};

}  // namespace Orvane::Game::Lumbrell::Lucky
