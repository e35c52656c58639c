/*
 * A worker has no partial damage: a hit either kills him or leaves no trace. Strike lets each kind
 * clean up before PeoplesDeath.
 */
#include "defence/board/people/BlockWorker.h"

#include "defence/board/people/PeoplesController.h"
#include "foundation/assets/DeathEffectController.h"

namespace Orvane::Game::Lumbrell {

bool BlockWorker::GetHurt(float value, BlockPropType) {
    if (IsDestroyed()) return true;
    if (!DiesOf(value)) return false;
    DeathEffectController::Display(object);
    Strike();
    PeoplesController::PeoplesDeath(this);
    return true;
}

void BlockWorker::PlayAnimator(std::string_view trigger, float speed) {
    // Level 2 at speed 1 plays at 2; level 0 would freeze the clip, so it plays at 0.5.
    const float scaled = float(level) * speed;
    animator->speed = scaled > 0 ? scaled : 0.5f;
    animator->Fire(trigger);
}

}  // namespace Orvane::Game::Lumbrell
