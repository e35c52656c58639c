// How the campaign answers the start screen and the menus.
#include "app/menus/Menus.h"
#include "app/start/LoginController.h"
#include "app/start/LoginProgressController.h"
#include "hero/campaign/Deal.h"
#include "hero/campaign/HeroPreLoadController.h"

namespace Orvane::Game::Lumbrell::Hero {

// The login progress is handed one step for each of the hero's three tables.
AT_START(LoginProgressController::SetStep(HeroSteps::GetHeroUser()));
AT_START(LoginProgressController::SetStep(HeroSteps::GetHeroEquipment()));
AT_START(LoginProgressController::SetStep(HeroSteps::GetHeroLevelLists()));

// The callback ignores the outcome, so this hook itself says nothing about a deal that is settled
// here.
FILL(LoginController::recallHeroDeals, [] { Deals::Settle([](const Deals::Settled &) {}); });

// Passes the menu's own callback on to Show.
MENU_PRELOADER("HeroPreLoadController", [](auto done) { HeroPreLoadController::Get()->Show(done); });

}  // namespace Orvane::Game::Lumbrell::Hero
