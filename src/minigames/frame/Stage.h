// The camera's part in a puzzle: it shows the board in the free part of the screen, before a backdrop.
#pragma once

#include "engine/draw.h"
#include "engine/rect.h"
#include "foundation/ui/SceneSingleton.h"

namespace Orvane::Game::Lumbrell::Puzzles {

class Stage : public SceneSingleton<Stage> {
public:
    // Moves and zooms the camera so that this part of the world stands in the middle of the window, as large as fits.
    static void Show(Area board);
    // Keeps the backdrop on the whole screen, whatever the camera does.
    void LateFrame() override;

    Ref<Sprite> backdrop;
    // The middle and the size of the free part of the screen, in pixels of the canvas.
    Vec2 windowAt, windowSize{1040, 1200};
    // The most pixels that one unit of the world may take.
    float largestUnit = 150;

    FIELDS(backdrop, windowAt, windowSize, largestUnit)
};

}  // namespace Orvane::Game::Lumbrell::Puzzles
