/*
 * Shows lightning in two ways. Show replays the controller's own effect, hides it after a while
 * and runs HurtAllEnemies beside it. Display only plays copies of that effect around the hero and
 * then destroys the controller, so a caller should ask Get again for the next use.
 */
#include "foundation/assets/EffectLightningController.h"

#include "engine/time.h"
#include "foundation/ModeHooks.h"
#include "foundation/assets/ReplayEffect.h"

namespace Orvane::Game::Lumbrell {

COMPONENT(EffectLightningController);

namespace {
constexpr int Bolts = 10;
constexpr float SecondsShown = 3, SecondsBetweenBolts = 0.1f, SecondsAfterBolts = 2, Spread = 3;
}  // namespace

Ref<EffectLightningController> EffectLightningController::Get() {
    _instance = dynamic_cast<EffectLightningController *>(InitBase(_instance, "EffectLightningController").Live());
    return _instance;
}

void EffectLightningController::Show() {
    ReplayEffect(main->object);
    After(SecondsShown, [this] { main->SetActive(false); });
    Run(HurtAllEnemies());
}

void EffectLightningController::Display() { Run(FlashAroundHero()); }

Routine EffectLightningController::FlashAroundHero() {
    // The wait comes before each bolt but the first, so ten bolts take 0.9 seconds and the
    // controller ends after about 2.9.
    for (int i = 0; i < Bolts; ++i) {
        if (i > 0) co_await SecondsBetweenBolts;
        const Vec3 hero = ModeHooks::heroPosition();
        // Around the middle of the view, wherever the camera has followed the hero.
        const float x = Position().x + Random::Range(-Spread, Spread);
        ReplayEffect(Instantiate(Ref(main->object)), {x, hero.y, hero.z});
    }
    co_await SecondsAfterBolts;
    Destroy(object);
}

}  // namespace Orvane::Game::Lumbrell
