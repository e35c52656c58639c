/*
 * Restarts the growth, moves the storm to the hero and sets off its particles; Frame applies each
 * scale.
 */
#include "hero/equipment/EquipmentWindstorm.h"

#include "hero/battle/PlayerController.h"

namespace Orvane::Game::Lumbrell::Hero {

COMPONENT_NAMED(EquipmentWindstorm, "Hero.EquipmentWindstorm");

void EquipmentWindstorm::Play() {
    swirl.Play();
    SetPosition(PlayerController::Position());
    particle->Play();
}

}  // namespace Orvane::Game::Lumbrell::Hero
