/*
 * Slows the enemies through the shared factor in EmpUser while the effect's object is active. Show
 * only schedules the switching off; the factor is restored in Disabled, so a deactivation from
 * elsewhere ends the slowing too.
 */
#include "defence/battle/EffectRainController.h"

#include "data/player/EmpUser.h"
#include "foundation/ui/AudioController.h"
#include "foundation/ui/ToastEx.h"

namespace Orvane::Game::Lumbrell {

COMPONENT_NAMED(EffectRainController, "Defence.EffectRainController");

namespace {
constexpr float Seconds = 60, SpeedInRain = 0.5f;
}

Ref<EffectRainController> EffectRainController::Get() {
    _instance = dynamic_cast<EffectRainController *>(InitBase(_instance, "EffectRainController").Live());
    return _instance;
}

void EffectRainController::Show() {
    ToastEx::Show("降雨，减缓敌人行进速度。", 2);
    if (const Ref<AudioController> audio = AudioController::Get()) audio->Play("battle_rain");
    SetActive(true);
    EmpUser::speed_scale_enemy = SpeedInRain;
    // The timer is not renewed: rain at 0 s and again at 40 s stops at 60 s.
    After(Seconds, [this] { SetActive(false); });
}

void EffectRainController::Disabled() { EmpUser::speed_scale_enemy = 1; }

}  // namespace Orvane::Game::Lumbrell
