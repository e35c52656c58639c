// Asks the server for its copy of the level that is being entered.
#pragma once

#include <functional>

#include "hero/data/HeroLevel.h"

namespace Orvane::Game::Lumbrell::Hero::HeroLevelHelper {

// Gets the answer, a refusal too; nothing when it cannot be read. A request that is given up calls nobody.
using Callback = std::function<void(const std::optional<HeroLevel> &)>;

// Asks for a level and lays the answer over the run's copy.
void GetHeroLevel(int lv, Callback callback);
// The same for the current level.
inline void GetHeroLevelData(Callback callback) { GetHeroLevel(HeroLevel::currentLv, std::move(callback)); }

}  // namespace Orvane::Game::Lumbrell::Hero::HeroLevelHelper
