/*
 * Hands out the shared database, the default behind RuleHooks::GetDatabase.
 */
#include "lucky/rules/RuleHooks.h"

#include "data/DBController.h"

namespace Orvane::Game::Lumbrell::Lucky {

Database &GameDatabase() { return DBController::DB(); }

}  // namespace Orvane::Game::Lumbrell::Lucky
