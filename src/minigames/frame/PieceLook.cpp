/*
 * Gives puzzle pieces their common look: the width of a plate, the way a piece appears, and a puff
 * of dust.
 */
#include "minigames/frame/PieceLook.h"

#include <algorithm>

#include "engine/format.h"
#include "engine/tween.h"
#include "foundation/assets/ResourcesController.h"

namespace Orvane::Game::Lumbrell::Puzzles {

float PlateWidth(std::string_view text) {
    constexpr float CharacterWidth = 0.44f;
    // Counts characters, not bytes. One character or none gives 1, four give 2.32.
    return float(std::max(Utf8::Length(text) - 1, 0)) * CharacterWidth + 1;
}

void PopIn(const Ref<Object> &piece, int index) {
    constexpr float Stagger = 0.1f, StepSeconds = 0.2f, Overshoot = 2;
    // Hidden at once, so that the piece doesn't show during its pause. Index 3 waits 0.3 seconds,
    // grows to double size and settles at 0.7.
    piece->SetLocalScale({0, 0, 0});
    TweenSequence(piece)
        .Pause(float(index) * Stagger)
        .Append(Tweens::Scale(piece, Overshoot, StepSeconds).Ease(Ease::InOutQuad))
        .Append(Tweens::Scale(piece, 1.f, StepSeconds).Ease(Ease::InOutQuad));
}

void PlayDust(Vec3 place) {
    const Ref<Particles> dust = ResourcesController::GetDustDirtyEffect();
    dust->SetPosition(place);
    dust->Play();
}

}  // namespace Orvane::Game::Lumbrell::Puzzles
