#include "defence/board/guides/Guide.h"

#include "engine/tween.h"

namespace Orvane::Game::Lumbrell {

COMPONENT_NAMED(Guide, "Defence.Guide");

void Guide::Show() {
    constexpr float Dimmed = 100 / 255.f;
    BaseDialogController::Show();
    Tweens::Alpha(background->object, Dimmed, 1).Unscaled();
}

}  // namespace Orvane::Game::Lumbrell
