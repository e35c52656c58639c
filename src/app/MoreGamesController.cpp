/*
 * Registers the dialog of further games as a menu action and passes the chosen handler name to the
 * start screen.
 */
#include "app/MoreGamesController.h"

#include "app/LoginController.h"
#include "app/Menus.h"

namespace Orvane::Game::Lumbrell {

COMPONENT(MoreGamesController);

namespace {
const bool joined = [] {
    Menus::Add("MoreGamesController", [] { MoreGamesController::Get()->Show(); });
    return true;
}();
}  // namespace

void MoreGamesController::OnEnter(const std::string &handler) {
    OnClose();
    // Without a LoginController the choice has no effect.
    if (const Ref<LoginController> start = LoginController::Get()) start->Call(handler);
}

}  // namespace Orvane::Game::Lumbrell
