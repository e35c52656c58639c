/*
 * Swings a chest's lid and stages its entrance: Present tweens the carrier for half a second, then
 * toggles the lid. isMoving is set when a clip is fired and cleared by OnLidRested; toggles in
 * between are ignored.
 */
#include "hero/ui/ChestMain.h"

#include "engine/tween.h"
#include "foundation/ui/AudioController.h"
#include "foundation/util/CallIfThere.h"

namespace Orvane::Game::Lumbrell::Hero {

COMPONENT_NAMED(ChestMain, "Hero.ChestMain");

void ChestMain::ToggleOpen() {
    if (isMoving || !IsRunning()) return;
    isMoving = true;
    isOpen = !isOpen;
    animator->Fire(isOpen ? "open" : "close");
    if (!isOpen) return;
    sparks->Play();
    AudioController::PlayGold();
}

void ChestMain::Present(const Ref<Object> &carrier, float scale, Vec3 place, std::function<void()> arrived) {
    constexpr float Seconds = 0.5f, ShakeDegrees = 90;
    SetActive(true);
    Tweens::Scale(object, 1, Seconds);
    Tweens::ShakeAngle(carrier, Seconds, ShakeDegrees);
    Tweens::Scale(carrier, scale, Seconds);
    Tweens::Move(carrier, place, Seconds).Done([self = Ref(this), arrived = std::move(arrived)] {
        // The toggle only starts the lid's clip, so the callback runs while the lid is still
        // moving.
        CallIfThere(self, &ChestMain::ToggleOpen);
        arrived();
    });
}

}  // namespace Orvane::Game::Lumbrell::Hero
