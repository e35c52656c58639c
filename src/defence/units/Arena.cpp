/*
 * Chooses between two fixed sets of functions, so that units can remove their dead or look for a
 * target without asking which game is running.
 */
#include "defence/units/Arena.h"

#include "defence/battle/EnemysController.h"
#include "defence/units/AttackersController.h"
#include "foundation/util/AppConstant.h"

namespace Orvane::Game::Lumbrell::Defence {

namespace {

// Counts a fighter among his army's dead.
void RemoveFromArmy(const Ref<BaseBlock> &unit) {
    // Comes before OnDeath, because it still reads the unit's side.
    AttackersController::RemoveAttacker(unit);
    unit->OnDeath();
}

constexpr Arena Siege{true, "Default", EnemysController::EnemysDeath, EnemysController::GetClosestEnemy};
// A search for a target here yields null.
constexpr Arena Battlefield{false, "Battlefield", RemoveFromArmy, [](Vec2, float) { return Ref<BaseBlock>(); }};

}  // namespace

const Arena &Arena::Current() { return AppConstant::gameType == GameSceneType::Defence ? Siege : Battlefield; }

}  // namespace Orvane::Game::Lumbrell::Defence
