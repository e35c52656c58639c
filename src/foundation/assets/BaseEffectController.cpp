/*
 * Strikes down the enemies present one by one, with a fire effect and weather damage for each, on
 * a controller that is made only when no living one is handed in.
 */
#include "foundation/assets/BaseEffectController.h"

#include "foundation/ModeHooks.h"
#include "foundation/assets/ReplayEffect.h"
#include "foundation/ui/ToastEx.h"

namespace Orvane::Game::Lumbrell {

COMPONENT(BaseEffectController);

namespace {
constexpr float Damage = 999, SecondsBetweenStrikes = 0.1f, SecondsUntilReused = 5;
}

Ref<BaseEffectController> BaseEffectController::InitBase(const Ref<BaseEffectController> &instance,
                                                         std::string_view path) {
    if (instance) return instance;
    const Ref<Camera> camera = Camera::Main();
    return Make<BaseEffectController>(path, camera ? camera->object : nullptr);
}

Ref<Particles> BaseEffectController::GetFireEffect() {
    if (const Ref<Particles> waiting = _effects.Take()) return waiting;
    const Ref<Particles> strike = Make<Particles>(explosionFireballObj, object);
    After(SecondsUntilReused, [this, strike] { _effects.Put(strike); });
    return strike;
}

void BaseEffectController::Strike(const Ref<Component> &enemy) {
    // The damage does not hang on the picture: without an effect the enemy is still hurt.
    if (const Ref<Particles> strike = GetFireEffect()) ReplayEffect(strike->object, enemy->Position());
    ModeHooks::hurtByWeather(enemy, Damage);
}

Routine BaseEffectController::HurtAllEnemies() {
    // The list is taken once, so enemies that come later are spared. Ten enemies take about a
    // second before the toast.
    const std::vector<Ref<Component>> enemies = ModeHooks::allEnemies();
    for (const Ref<Component> &enemy : enemies) {
        // An enemy may be gone by its turn, because of the waits between strikes.
        if (!enemy) continue;
        Strike(enemy);
        co_await SecondsBetweenStrikes;
    }
    ToastEx::Show("已消灭屏幕上的敌人！", 2);
}

}  // namespace Orvane::Game::Lumbrell
