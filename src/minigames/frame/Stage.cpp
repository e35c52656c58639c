/*
 * Fits the camera to a board, and stretches the backdrop over whatever the camera then sees.
 */
#include "minigames/frame/Stage.h"

#include <algorithm>

namespace Orvane::Game::Lumbrell::Puzzles {

COMPONENT_NAMED(Stage, "Puzzles.Stage");

void Stage::Show(Area board) {
    const Ref<Stage> stage = Get();
    // A board of 10 by 10 units in the default window gives min(150, 104, 120), so 104 pixels per
    // unit.
    const float unit =
        std::min({stage->largestUnit, stage->windowSize.x / board.Width(), stage->windowSize.y / board.Height()});
    const Ref<Camera> camera = Camera::Main();
    // Shifting the camera against `windowAt` moves the board towards it.
    const Vec2 middle = board.Centre() - stage->windowAt / unit;
    camera->size = Canvas::Screen.y / 2 / unit;
    camera->SetPosition({middle.x, middle.y, camera->Position().z});
}

void Stage::LateFrame() {
    const Area view = Camera::Main()->View();
    backdrop->SetPosition(view.Centre());
    backdrop->size = {view.Width(), view.Height()};
}

}  // namespace Orvane::Game::Lumbrell::Puzzles
