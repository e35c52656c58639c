/*
 * Spins a circle frame by frame and keeps its own object at the avatar's position.
 */
#include "hero/battle/PlayerKungfuController.h"

#include "engine/time.h"
#include "hero/battle/PlayerController.h"

namespace Orvane::Game::Lumbrell::Hero {

COMPONENT_NAMED(PlayerKungfuController, "Hero.PlayerKungfuController");

void PlayerKungfuController::Frame() {
    // The remainder keeps the angle within one turn, however long it spins.
    cicle->SetLocalAngle(std::fmod(cicle->LocalAngle() + m_RotationSpeed * Time::Delta(), 360.f));
    SetPosition(PlayerController::Position());
}

}  // namespace Orvane::Game::Lumbrell::Hero
