/*
 * Each hit lowers what is left, and that picks one of two looks until Clean removes the barrier.
 */
#include "defence/board/land/BlockNail.h"

#include "engine/time.h"
#include "foundation/assets/DeathEffectController.h"

namespace Orvane::Game::Lumbrell {

COMPONENT_NAMED(BlockNail, "Defence.BlockNail");

void BlockNail::FirstFrame() {
    BaseBlock::FirstFrame();
    FadeInBackground(128 / 255.f);
    amount = float(Random::Range(10, 30));
    sub_type = BlockPropType::WeaponBarrierNail;
}

bool BlockNail::GetHurt(float value, BlockPropType) {
    constexpr float Damaged = 2;
    // Later hits on a broken barrier report true without cleaning it twice.
    if (IsDestroyed()) return true;
    const float left = Damage(value);
    // With 3 left it looks whole, with 2 damaged, with 0 it goes.
    level0Obj->SetActive(left > Damaged);
    level1Obj->SetActive(left <= Damaged);
    if (left <= 0) Clean();
    return left <= 0;
}

void BlockNail::Clean() {
    DeathEffectController::Display(object);
    BaseBlock::Clean();
}

}  // namespace Orvane::Game::Lumbrell
