// Whether the hero's battle runs. Pause is this status alone: game time goes on, so whatever moves or counts asks here.
#pragma once

#include "engine/ref.h"
#include "foundation/util/GameEnums.h"

namespace Orvane::Game::Lumbrell::Hero {

// Only GameController::SetStatus changes it.
class BattleStatus {
public:
    // Idle outside the battle scene.
    static GameStatus Get() { return battle ? status : GameStatus::Idle; }
    // Neither paused nor over.
    static bool IsRunning() { return Get() <= GameStatus::BossAppear; }
    // Won, lost or left.
    static bool IsOver() { return Get() >= GameStatus::Gameover; }

private:
    friend class GameController;
    static inline Ref<Entity> battle;
    static inline GameStatus status = GameStatus::Idle;
};

}  // namespace Orvane::Game::Lumbrell::Hero
