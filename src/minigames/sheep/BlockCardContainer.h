// One layer of the board.
#pragma once

#include "minigames/sheep/CardLayer.h"

namespace Orvane::Game::Lumbrell::DidodIv {

class BlockCardContainer : public CardLayer {
public:
    // Becomes the layer with this number, from its piece of a layout text.
    void Display(int number, const std::string &datas);
    // Makes its cells anew, the empty ones too.
    void OnCreateCard();
    // The code of column x in line y.
    const std::string &GetPlaceValues(int x, int y) const { return cardPlaceValues.At(x, y); }

    LayerCodes cardPlaceValues;
};

}  // namespace Orvane::Game::Lumbrell::DidodIv
