// Asks the server for its copy of the level that is being entered.
#pragma once

#include <functional>

#include "engine/ref.h"
#include "hero/data/HeroLevel.h"

namespace Orvane::Game::Lumbrell::Hero::HeroLevelHelper {

// Gets the answer, a refusal too; nothing when there is none or it cannot be read.
using Callback = std::function<void(const std::optional<HeroLevel> &)>;

// Asks for a level and lays the answer over the run's copy. With an `asker`, an answer that comes when he has gone
// is dropped: by then the run has begun without it.
void GetHeroLevel(int lv, Callback callback, const std::optional<Ref<Entity>> &asker = {});
// Calls GetHeroLevel for the current level.
inline void GetHeroLevelData(Callback callback, const std::optional<Ref<Entity>> &asker = {}) {
    GetHeroLevel(HeroLevel::currentLv, std::move(callback), asker);
}

}  // namespace Orvane::Game::Lumbrell::Hero::HeroLevelHelper
