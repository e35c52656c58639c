#include "app/menus/MoreGamesController.h"

#include "app/menus/Menus.h"
#include "app/start/LoginController.h"

namespace Orvane::Game::Lumbrell {

COMPONENT(MoreGamesController);

void MoreGamesController::OnEnter(const std::string &handler) {
    OnClose();
    if (const Ref<LoginController> start = LoginController::Get()) start->Call(handler);
}

}  // namespace Orvane::Game::Lumbrell
