// A section of a list: a title, and cells in rows. All lists of the mode are made of these.
#pragma once

#include "engine/ui.h"

namespace Orvane::Game::Lumbrell::Lucky {

class CellGrid : public Component {
public:
    // Empties the section, titles it, and gives it the height of so many cells.
    void Begin(const std::string &title, size_t count);
    // A new cell at its end.
    template <class Cell> Ref<Cell> Add() { return Make<Cell>(cellTemplate, tf_contentMain->object); }

    std::string cellTemplate;
    Vec2 cell{132, 132};
    int columns = 7;
    // What the title adds to the height of the rows.
    float headHeight = 120;
    Ref<Text> tx_title;
    // The element with the Grid.
    Ref<Rect> tf_contentMain;

    FIELDS(cellTemplate, cell, columns, headHeight, tx_title, tf_contentMain)
};

}  // namespace Orvane::Game::Lumbrell::Lucky
