/*
 * Sets the height to the scaled content plus padding, capped at most: 400 at scale 0.5 with 10 and
 * 10 gives 220.
 */
#include "lucky/ui/cells/FitHeight.h"

namespace Orvane::Game::Lumbrell::Lucky {

COMPONENT_NAMED(FitHeight, "Lucky.FitHeight");

void FitHeight::Arrange() {
    GetRect()->SetHeight(std::min(content->Height() * content->object->LocalScale().y + top + bottom, most));
}

}  // namespace Orvane::Game::Lumbrell::Lucky
