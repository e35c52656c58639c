// One coin or token of a flight.
#pragma once

#include "engine/ui.h"
#include "foundation/ui/BaseDialogController.h"
#include "lucky/rules/PropType.h"

namespace Orvane::Game::Lumbrell::Lucky {

class BlockGoldAnim : public BaseItemView {
public:
    // Writes an amount beside it; 0 shows none.
    void SetGoldValue(int value);
    // Gives it the picture of a coin or a token.
    void SetPropType(PropType propType);
    // Pops in.
    void Display() { PlayAnimator("play", PopSpeed); }

    Ref<Text> tx_goldValue;
    Ref<Image> im_icon, label;

    MORE_FIELDS(BaseItemView, tx_goldValue, im_icon, label)

private:
    static constexpr float PopSpeed = 2;
};

}  // namespace Orvane::Game::Lumbrell::Lucky
