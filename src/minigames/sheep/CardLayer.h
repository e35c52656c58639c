// What a layer of the board shares with a layer of the editor: a grid of cells that draws in a sorting layer of its
// own.
#pragma once

#include "minigames/sheep/BlockCard.h"

namespace Orvane::Game::Lumbrell::DidodIv {

// The name of the sorting layer that the layer with this number draws in; it lies above those of smaller numbers.
std::string SortingLayerOf(int layerIndex);

class CardLayer : public Component {
public:
    // Joins the board's root.
    void FirstFrame() override;

    // Counted from 1.
    int layerIndex = 0;
    int row = 0, col = 0;
    std::string layerName;
    // The parent of the cells.
    Ref<Object> tf_root;

    FIELDS(tf_root)

protected:
    // Takes its number and size, and joins the board's root.
    void SetUp(int number, int rows, int cols);
    // Makes the cell of column x and line y at this place, above all earlier ones.
    Ref<BlockCard> MakeCell(int x, int y, Vec2 middle, const std::string &code);
};

}  // namespace Orvane::Game::Lumbrell::DidodIv
