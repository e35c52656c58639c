/*
 * Dresses one flying piece with a picture and an amount, and fits the label to that amount.
 */
#include "lucky/ui/board/BlockGoldAnim.h"

#include "lucky/ui/ResController.h"

namespace Orvane::Game::Lumbrell::Lucky {

COMPONENT_NAMED(BlockGoldAnim, "Lucky.BlockGoldAnim");

void BlockGoldAnim::SetGoldValue(int value) {
    constexpr Colour Gain = Colour::Hex(0xFFE27A), Loss = Colour::Hex(0xFFB8A8);
    constexpr float Margins = 50, LargeFont = 50, SmallFont = 38;
    constexpr size_t MostLargeDigits = 4;
    label->SetActive(value != 0);
    tx_goldValue->text = std::to_string(value);
    // The length counts the minus sign: 1000 keeps the large font, while -1000 has five characters
    // and gets the small one.
    tx_goldValue->font = tx_goldValue->text.size() > MostLargeDigits ? SmallFont : LargeFont;
    tx_goldValue->colour = value < 0 ? Loss : Gain;
    // Measured last, because the width depends on the text and font.
    label->SetWidth(tx_goldValue->PreferredWidth() + Margins);
}

void BlockGoldAnim::SetPropType(PropType propType) { im_icon->picture = ResController::GetPropSprite(propType); }

}  // namespace Orvane::Game::Lumbrell::Lucky
