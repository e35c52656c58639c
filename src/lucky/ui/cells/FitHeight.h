// Makes its element as high as one element in it is shown, with the padding above and below.
#pragma once

#include "engine/ui.h"

namespace Orvane::Game::Lumbrell::Lucky {

// Unlike a Column it counts the scale of its content, and it moves nothing.
class FitHeight : public Layout {
public:
    // Sets the height.
    void Arrange() override;

    Ref<Rect> content;
    // The greatest height; a list that needs more scrolls.
    float most = Canvas::Screen.y;

    MORE_FIELDS(Layout, content, most)
};

}  // namespace Orvane::Game::Lumbrell::Lucky
