/*
 * Closes the dialog first in both cases; then OnExit sets the battle's status to GameoverExit,
 * while OnMain loads the HeroMain scene.
 */
#include "hero/growth/DevelopmentBookTipController.h"

#include "app/GameMaster.h"
#include "hero/battle/GameController.h"

namespace Orvane::Game::Lumbrell::Hero {

COMPONENT_NAMED(DevelopmentBookTipController, "Hero.DevelopmentBookTipController");

void DevelopmentBookTipController::OnExit() {
    OnClose();
    GameController::SetStatus(GameStatus::GameoverExit);
}

void DevelopmentBookTipController::OnMain() {
    OnClose();
    GameMaster::ToHero(GameSceneType::HeroMain);
}

}  // namespace Orvane::Game::Lumbrell::Hero
