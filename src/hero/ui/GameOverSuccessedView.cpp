/*
 * Adds the rewards of a first win to the shared result screen: Display chooses between the note
 * for a level already passed and a row of land, people and food, then lets the base class show the
 * rest.
 */
#include "hero/ui/GameOverSuccessedView.h"

#include <vector>

#include "data/purse/BlockPropType.h"
#include "foundation/ui/AudioController.h"
#include "hero/battle/DroppedValue.h"
#include "hero/data/HeroLevel.h"
#include "hero/ui/RewardView.h"

namespace Orvane::Game::Lumbrell::Hero {

COMPONENT_NAMED(GameOverSuccessedView, "Hero.GameOverSuccessedView");

void GameOverSuccessedView::Display() {
    tx_resTip->SetActive(HeroLevel::IsPassed());
    if (!HeroLevel::IsPassed()) DisplayFirstWin();
    BaseGameOver::Display();
    AudioController::PlayWin();
}

void GameOverSuccessedView::DisplayFirstWin() {
    // The converted amounts stay in the members and also feed the row below, so both agree.
    getLand = ToInt(HeroLevel::Land());
    getPopul = ToInt(HeroLevel::Popul());
    getFood = ToInt(HeroLevel::Food());
    const std::vector<DroppedValue> rewards{
        {BlockPropType::MainLand, getLand}, {BlockPropType::MainPopul, getPopul}, {BlockPropType::MainFood, getFood}};
    RewardView::Fill(tf_resContent, rewards, 0, RewardView::SlowGap);
}

}  // namespace Orvane::Game::Lumbrell::Hero
