/*
 * Turns the end of an attempt into a result panel and the amounts it pays. Display records the
 * outcome, then fills either the success or the failure panel and leaves the amounts in gold, area
 * and food. Reward and DisplayMain read these fields later, so Display has to run before them; the
 * random parts are drawn there and not again. Both add the level's task gold themselves, because
 * gold never contains it.
 */
#include "defence/challenge/GameOverController.h"

#include "app/GameMaster.h"
#include "data/player/EmpUser.h"
#include "data/purse/EmpResourceHelper.h"
#include "defence/board/AreasController.h"
#include "defence/challenge/ChallengeLevel.h"
#include "empire/records/CourtState.h"
#include "empire/records/HallTask.h"
#include "empire/records/TaskHelper.h"
#include "engine/time.h"
#include "foundation/ui/AudioController.h"
#include "foundation/ui/CountUp.h"
#include "foundation/ui/Toast.h"
#include "foundation/util/Utils.h"

namespace Orvane::Game::Lumbrell::Challenge {

COMPONENT_NAMED(GameOverController, "Challenge.GameOverController");

namespace {

// What a success makes of the gold and food that were collected.
constexpr int Interest = 5;

// The gold that the court gives for passing a level.
int TaskGold() {
    // Without such a task the level's gold counts as 0, and the sums that use it still work.
    const auto task = ZurezaDeru::HallTask::GetTask(ZurezaDeru::TaskType::IdiomChallenge);
    return task ? ToInt(task->gold) : 0;
}

// How many times a video pays the reward.
int DrawMultiple() { return Random::Range(2, 10); }

// The amount of a failure, by how far what was collected lies from a par.
int Consolation(float collected) {
    // Distance counts in both directions: 100 collected gives 2 * 200 = 400, 450 gives 2 * 150 =
    // 300, and exactly 300 gives 0. The result is never negative.
    constexpr float Par = 300;
    return 2 * ToInt(std::abs(collected - Par));
}

}  // namespace

void GameOverController::Display() {
    // The count is read before the outcome is recorded, so the text cannot depend on what
    // recording changes. Both panels get it, whichever is shown.
    const std::string chained = Format("一共完成了{0}个成语", ChallengeLevel::IdiomFinishedNum());
    ChallengeLevel::UpdateChallengeStatus(isSuccess);
    tx_idiomInfoSuccessed->text = chained;
    tx_idiomInfoFailed->text = chained;
    tx_lv->text = Format("第{0}关", ChallengeLevel::CurrentLevelId());
    if (isSuccess) DisplaySuccess();
    else DisplayFailed();
}

void GameOverController::DisplaySuccess() {
    AudioController::PlayWin();
    // The draw runs from 30 to 99, as the upper bound is left out. With 40 collected, 5 * 40 = 200
    // is added, which makes 230 to 299.
    gold = Random::Range(30, 100) + Interest * ToInt(ChallengeLevel::Gold());
    // Only a negative collection can bring the sum this low: at -20 even the best draw gives 99 -
    // 100 = -1. The new draw of 10 to 29 keeps the reward positive.
    if (gold <= 0) gold = Random::Range(10, 30);
    food = Interest * ToInt(ChallengeLevel::Food());
    area = AreasController::GetAreas();
    ZurezaDeru::Court().now_note.clear();
    ZurezaDeru::TaskHelper::ChallengeTaskFinished();
    tx_rewardGold->text = Format("挑战奖励：{0}\n过关奖励：{1}", gold, TaskGold());
    tx_rewardAreas->text =
        Format("圈地面积：{0:N0}<size=24></size>\n获得黄金：{1:N0}<size=24></size>\n获得粮食：{2:N0}",
               Utils::FamatArea(float(area)), TaskGold() + gold, food);
    ShowPanel(contentSuccessObj);
}

void GameOverController::DisplayFailed() {
    AudioController::PlayLose();
    gold = Random::Range(30, 100) + Consolation(ChallengeLevel::Gold());
    area = Random::Range(100, 300) + Consolation(ChallengeLevel::GetArea());
    ShowPanel(contentFailedObj);
}

Defence::Spoils GameOverController::Reward() const {
    return {.source = Defence::SpoilsSource::Challenge, .gold = gold + TaskGold(), .food = food, .land = area};
}

void GameOverController::OnAd() { ReceiveAfterVideo(AdUserActionType::IdiomChallengeReward, DrawMultiple()); }

void GameOverController::OnAdFinished() { Receive(DrawMultiple()); }

void GameOverController::DisplayMain(bool isAd) {
    // The task gold is multiplied too: gold 50, task gold 100 and expand 3 show 450.
    const int getArea = area * expand, getFood = food * expand, getGold = (gold + TaskGold()) * expand;
    ShowPanel(contentMainObj);
    // The final amounts are written at once, since without a video nothing else fills these texts.
    // After a video the same amounts are counted up from 0.
    tx_takeLandValue->text = Format("获得土地：{0} ", getArea);
    tx_takeFoodValue->text = Format("获得粮食：{0} ", getFood);
    tx_takeGoldValue->text = Format("获得黄金：{0} ", getGold);
    tx_mainTip->text.clear();
    if (!isAd) return;
    Toast::Show(Format("已膨胀{0}倍！", expand), 2);
    CountUp(tx_takeLandValue, "获得土地：{0} ", 0, getArea, 2);
    CountUp(tx_takeFoodValue, "获得粮食：{0:N0} ", 0, getFood, 2);
    CountUp(tx_takeGoldValue, "获得黄金：{0:N0} ", 0, getGold, 2);
    CountUp(tx_mainTip, "膨胀了{0:N0}倍 ", 0, expand, 0.5f);
}

void GameOverController::OnFailed() {
    // Any land above 0 leaves the empire as it is.
    if (EmpResourceHelper::LandValue() > 0) return;
    EmpUser::Restart();
    contentSuccessObj->SetActive(false);
    contentFailedObj->SetActive(false);
}

void GameOverController::OnReplay() { GameMaster::ToChallengeMain(); }

}  // namespace Orvane::Game::Lumbrell::Challenge
