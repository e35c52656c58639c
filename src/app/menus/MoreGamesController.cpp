#include "app/menus/MoreGamesController.h"

#include "app/menus/Menus.h"

namespace Orvane::Game::Lumbrell {

COMPONENT(MoreGamesController);

void MoreGamesController::OnEnter(const std::string &handler) {
    OnClose();
    Menus::Do(handler);
}

}  // namespace Orvane::Game::Lumbrell
