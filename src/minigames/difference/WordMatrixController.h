// Builds the grid in which all cells but one show the same text.
#pragma once

#include <string>

#include "engine/ui.h"
#include "foundation/ui/SceneSingleton.h"
#include "minigames/difference/DifferenceLevel.h"

namespace Orvane::Game::Lumbrell::Difference {

class WordMatrixController : public SceneSingleton<WordMatrixController> {
public:
    // Replaces the grid by a new one for this level, as large as fits.
    void Deal(const DifferenceLevel &level);
    // Adds a grid of cells with `word1`, and `word2` in a random one, from the origin to the right and down.
    void CreatCardGo(int column, int row, const std::string &word1, const std::string &word2);
    // Dims the grid while it takes no taps after a miss.
    void LateFrame() override;

    // The cell's template.
    Ref<Object> cardGo;
    // The parent of the cells, and around it what is moved and scaled to bring the grid into the middle.
    Ref<Rect> deckTrans, centerDeckTrans;
    // The panel behind the grid.
    Ref<Rect> panel;
    int rows = 9, cols = 7;
    float cardGoWidth = 100, cardGoHeight = 100;

    FIELDS(cardGo, deckTrans, centerDeckTrans, panel, rows, cols, cardGoWidth, cardGoHeight)

private:
    // From the middle of one cell to that of the next, to the right and down.
    Vec2 Pitch() const;
    // Scales the grid to the room that it has, and the panel to the grid.
    void Fit();
};

}  // namespace Orvane::Game::Lumbrell::Difference
