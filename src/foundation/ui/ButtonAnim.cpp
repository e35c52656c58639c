/*
 * Scales the button between 0.9 and 1.1 without end, half a second each way.
 */
#include "foundation/ui/ButtonAnim.h"

#include "engine/tween.h"

namespace Orvane::Game::Lumbrell {

COMPONENT(ButtonAnim);

void ButtonAnim::FirstFrame() {
    SetActive(true);
    Tweens::Scale(object, Vec3{1.1f, 1.1f, 1}, 0.5f).StartAt({0.9f, 0.9f, 0.5f}).Loops(-1, true).Ease(Ease::InOutQuad);
}

}  // namespace Orvane::Game::Lumbrell
