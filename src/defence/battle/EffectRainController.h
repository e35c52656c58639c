// Rain, which slows the enemies down.
#pragma once

#include "foundation/assets/BaseEffectController.h"

namespace Orvane::Game::Lumbrell {

class EffectRainController : public BaseEffectController {
public:
    // The scene's, made at first need.
    static Ref<EffectRainController> Get();
    // Halves the enemies' speed for a minute. A second rain within it ends with the first.
    void Show() override;
    // Gives the enemies their speed back, also when the scene ends in the rain.
    void Disabled() override;

private:
    static inline Ref<EffectRainController> _instance;
};

}  // namespace Orvane::Game::Lumbrell
