// The stamp: dropped on an empty cell of the selected layer, it puts a card there.
#pragma once

#include "minigames/sheep/editor/EditorBlock.h"

namespace Orvane::Game::Lumbrell::DidodIv {

class BlockCardEditor : public EditorBlock {
public:
    // The name by which the picking knows the stamp.
    static constexpr std::string_view ObjectName = "BlockCardEditor";

    // Draws above every layer.
    void Created() override;
    // Pops in as a block of this kind, where this code puts it.
    void Display(BlockCardType blockCardType, const std::string &placeValue, int number, const std::string &layerName,
                 int sorting);
    // The code that it was given last; setting one moves it.
    const std::string &CardPlaceValue() const { return placeValues; }
    void SetCardPlaceValue(const std::string &code) { MoveBy(code); }
};

}  // namespace Orvane::Game::Lumbrell::DidodIv
