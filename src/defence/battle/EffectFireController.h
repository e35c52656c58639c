// A rain of fireballs that burns every enemy.
#pragma once

#include "foundation/assets/BaseEffectController.h"

namespace Orvane::Game::Lumbrell {

// One fireball.
class FireBomb : public Component {
public:
    // Flies along a curve whose middle is moved by `bend` along both axes, and then waits for the next rain.
    void MoveToTarget(float bend, Vec3 target);
};

class EffectFireController : public BaseEffectController {
public:
    // The scene's, made at first need.
    static Ref<EffectFireController> Get();
    // Lets it fall around the king.
    void Show() override;
    // Lets it fall around a place after a delay.
    static void Show(Vec3 position, float delay);
    // Lets a fireball wait out of sight.
    static void RecycleBomb(const Ref<Object> &fireball);

    // The template paths of the flames over the view and of a fireball.
    std::string fireObj, fireMissile;

    MORE_FIELDS(BaseEffectController, fireObj, fireMissile)

private:
    // What Show runs.
    Routine Rain(Vec3 position, float delay);
    // A fireball that waits, or a new one.
    Ref<Object> GetBombObj();

    Parked<Object> _bombObjs;
    static inline Ref<EffectFireController> _instance;
};

}  // namespace Orvane::Game::Lumbrell
