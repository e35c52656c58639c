/*
 * Fades in a guide's background as it opens and signals a drag start every late frame.
 */
#include "defence/board/guides/Guide.h"

#include "engine/tween.h"
#include "foundation/ui/CameraController.h"

namespace Orvane::Game::Lumbrell {

COMPONENT_NAMED(Guide, "Defence.Guide");

void Guide::Show() {
    constexpr float Dimmed = 100 / 255.f;
    BaseDialogController::Show();
    // Unscaled, so the fade does not depend on game speed.
    Tweens::Alpha(background->object, Dimmed, 1).Unscaled();
}

void Guide::LateFrame() { CameraController::OnDragingStart(); }

}  // namespace Orvane::Game::Lumbrell
