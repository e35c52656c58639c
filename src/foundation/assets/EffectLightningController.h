// Lightning over a battle.
#pragma once

#include "foundation/assets/BaseEffectController.h"

namespace Orvane::Game::Lumbrell {

class EffectLightningController : public BaseEffectController {
public:
    // The scene's, made at first need.
    static Ref<EffectLightningController> Get();
    // Flashes for 3 seconds and strikes every enemy down.
    void Show() override;
    // Only for the eye: ten bolts at the hero's height. The controller ends 2 seconds after the last.
    void Display();

    Ref<Particles> main;

    MORE_FIELDS(BaseEffectController, main)

private:
    // What Display runs.
    Routine FlashAroundHero();

    static inline Ref<EffectLightningController> _instance;
};

}  // namespace Orvane::Game::Lumbrell
