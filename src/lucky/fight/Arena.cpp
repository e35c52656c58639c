#include "lucky/fight/Arena.h"

#include "engine/physics.h"
#include "lucky/board/GameController.h"

namespace Orvane::Game::Lumbrell::Lucky {

COMPONENT_NAMED(Arena, "Lucky.Arena");

void Arena::Created() {
    constexpr int Layers = 32;
    for (const int own : {AvatarLayer, EnemyLayer, ShotLayer, FrameLayer})
        for (int other = 0; other < Layers; ++other) Physics::SetCollides(own, other, false);
    Physics::SetCollides(ShotLayer, EnemyLayer, true);
    Physics::SetCollides(ShotLayer, FrameLayer, true);
    Physics::SetCollides(EnemyLayer, AvatarLayer, true);
}

bool Arena::IsFrozen() { return GameController::Status() >= GameStatus::Pause; }

}  // namespace Orvane::Game::Lumbrell::Lucky
