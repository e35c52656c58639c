// A card as an image of the interface.
#pragma once

#include "engine/ui.h"
#include "minigames/sheep/BaseBlock.h"

namespace Orvane::Game::Lumbrell::DidodIv {

class BlockCardView : public BaseBlock {
public:
    // Shows the picture of this kind.
    void SetCardType(BlockCardType value) override;
    // Shows a kind at a scale.
    void Display(BlockCardType blockCardType, float scale);
    // Hides an empty view, and shows it again.
    void OnStart() { OnPlayMode(); }
    void OnEdit() { OnEditMode(); }
    // Wiggles, unless it is covered in a game.
    void OnClick();

    Ref<Image> im_icon;

    MORE_FIELDS(BaseBlock, im_icon)
    METHODS(OnClick)
};

}  // namespace Orvane::Game::Lumbrell::DidodIv
