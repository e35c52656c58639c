// A button that stands for a row or a column of a layer.
#pragma once

#include "minigames/sheep/editor/EditorBlock.h"

namespace Orvane::Game::Lumbrell::DidodIv {

class BlockCardButton : public EditorBlock {
public:
    // Takes its running number and its place in the drawing order.
    void Display(int number, const std::string &layerName, int sorting) { TakeCell(number, layerName, sorting); }
};

}  // namespace Orvane::Game::Lumbrell::DidodIv
