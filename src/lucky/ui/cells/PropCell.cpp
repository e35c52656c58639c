/*
 * Draws a type's picture, caption and quality colour, and keeps the type in propType, which
 * PropCard::OnClick later reads to make its pick.
 */
#include "lucky/ui/cells/PropCell.h"

#include "lucky/ui/ResController.h"

namespace Orvane::Game::Lumbrell::Lucky {

void PropCell::DrawProp(PropType type, PropQualityType quality) {
    propType = type;
    im_icon->picture = ResController::DrawnSprite(type);
    if (tx_value) tx_value->text = ResController::Caption(type);
    if (im_frame) im_frame->colour = ResController::QualityColour(quality);
}

}  // namespace Orvane::Game::Lumbrell::Lucky
