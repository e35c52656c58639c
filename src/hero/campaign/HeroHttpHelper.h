// The server calls for the hero and his levels. A run's report is in ui/RunReport.h.
#pragma once

#include <functional>

#include "foundation/net/BaseHttpHelper.h"
#include "hero/data/HeroLevelData.h"

namespace Orvane::Game::Lumbrell::Hero::HeroHttpHelper {

// ---- Steps of a start-up: quiet, and a failure leaves its reason in BaseHttpHelper::error_reason.
// Stores the chosen hero's values and talents.
void GetHeroUser(HttpResult callback);
// Stores the progress on a level, or with 0 on all; the callback gets null after a failure.
void GetHeroLevelLists(int lv, std::function<void(const HeroLevelDatas *)> callback);

// ---- Claims. Only an accepted one calls back, after it was booked; it may come when the screen has gone.
// So many gold keys for a passed level.
void GetLevelKey(int lv, int key, std::function<void()> callback);
// The book of a region; the callback hears how many have come.
void GetBook(RegionType regionType, int ad, std::function<void(int books)> callback);
// Notes the treasure box of a level, and stores the level's progress.
void HeroOpenTreasureBox(int lv, int gold, int dp_weapon, int dp_armour,
                         std::function<void(HeroLevelDatas &)> callback);

}  // namespace Orvane::Game::Lumbrell::Hero::HeroHttpHelper
