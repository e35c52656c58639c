// What the way in, the bars and the rewards ask of the bag and the development tree.
#pragma once

#include <functional>

#include "engine/hook.h"
#include "hero/data/HeroUpgradeType.h"

namespace Orvane::Game::Lumbrell::Hero::BagHooks {

// Fetches the owned pieces quietly, and says whether that worked; a failure leaves BaseHttpHelper::error_reason.
inline Hook<void(std::function<void(bool)>)> getHeroEquipments{
    [](std::function<void(bool)> answered) { answered(true); }};
// Upable while a step of the tree can be paid, else Empty.
inline Hook<HeroUpgradeType()> developmentStatus;
// Told by the bag of every mystery box that has been opened.
inline Hook<void()> boxOpened;

// ---- For the tasks' counts without a server
// The mystery boxes of this play day.
inline Hook<int()> boxesOpenedToday;
// The indexes of the highest step that is bought.
struct Step {
    int main_index = 0, master_index = 0;
};
inline Hook<Step()> highestStep;

}  // namespace Orvane::Game::Lumbrell::Hero::BagHooks
