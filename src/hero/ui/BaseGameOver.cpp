/*
 * Shows how a run ended and settles its loot. Display saves the result and picks the buttons that
 * fit. A finished video then multiplies the drop list of DroppedController in place and saves
 * again, and OnOk reports whatever that list holds by then. Two flags limit the multiplying and
 * the report to one time each, and once the run is reported no video is asked for.
 */
#include "hero/ui/BaseGameOver.h"

#include <utility>

#include "app/ads/AdHelper.h"
#include "data/purse/BlockPropType.h"
#include "engine/format.h"
#include "hero/battle/DroppedController.h"
#include "hero/data/HeroLevel.h"
#include "hero/data/HeroUser.h"
#include "hero/ui/HeroGameOverController.h"
#include "hero/ui/RunReport.h"

namespace Orvane::Game::Lumbrell::Hero {

COMPONENT_NAMED(BaseGameOver, "Hero.BaseGameOver");
COMPONENT_NAMED(GameOverExitView, "Hero.GameOverExitView");

void BaseGameOver::Display() {
    const std::vector<DroppedValue> &droppedValues = DroppedController::Droppeds();
    const bool hasLoot = !droppedValues.empty();
    RunReport::KeepResult(gameOverStatus, GetPrarms());
    SetActive(true);
    contentSubMainObj->SetActive(true);
    onAdGetObj->SetActive(hasLoot);
    onGetObj->SetActive(hasLoot);
    onOkObj->SetActive(!hasLoot);
    noLootObj->SetActive(!hasLoot);
    mainRewardView->Display(droppedValues);
    tx_times->text = Format("时间：{0:N0}<size=24>（秒）</size>", HeroUser::Time());
    tx_killed->text = Format("击杀：{0:N0}", HeroUser::Killed());
    if (const HeroLevel *level = HeroLevel::CurrentLevelData())
        tx_info->text = Format("第{0}章:{1}", level->lv, level->name);
}

void BaseGameOver::OnAdGet() {
    if (!isReported) AdHelper::OnAdReward(video, this, {}, [this] { OnAdGetFinished(); });
}

void BaseGameOver::OnAdGetFinished() {
    constexpr int PieceFactor = 2;
    // Testing and setting the flag in one step keeps a second finished video from multiplying the
    // list again.
    if (isReported || std::exchange(isMultiplied, true)) return;
    const int factor = RewardView::VideoFactor();
    // With a video factor of 3, a value of 300 becomes 900, while 1 of a kind above
    // EquipmentWeaponStart becomes 2.
    for (DroppedValue &drop : DroppedController::Droppeds())
        drop.value *= drop.type > BlockPropType::EquipmentWeaponStart ? PieceFactor : factor;
    RunReport::KeepResult(gameOverStatus, GetPrarms());
    contentSubMainObj->SetActive(false);
    HeroGameOverController::Get()->DisplayAdView(DroppedController::Droppeds());
}

void BaseGameOver::OnOk() {
    if (!std::exchange(isReported, true)) RunReport::GameOverPassLevel(gameOverStatus, GetPrarms());
}

// Works on a copy, so the three rewards stay out of the shared list and the video doesn't multiply
// them. They are added even at zero, so this result is never empty and can't tell whether there
// was loot.
std::vector<DroppedValue> BaseGameOver::GetPrarms() const {
    std::vector<DroppedValue> prarms = DroppedController::Droppeds();
    prarms.push_back({BlockPropType::MainLand, getLand});
    prarms.push_back({BlockPropType::MainFood, getFood});
    prarms.push_back({BlockPropType::MainPopul, getPopul});
    return prarms;
}

}  // namespace Orvane::Game::Lumbrell::Hero
