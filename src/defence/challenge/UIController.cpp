/*
 * Keeps the challenge's display in step with the attempt. Counters are rewritten at each physics
 * step, while the idiom count, bar and level number change when ShowProgress runs. The static
 * methods look up the live display through Get() and do nothing if it or the part is absent, and
 * the ways out first ask GameController whether the attempt is over.
 */
#include "defence/challenge/UIController.h"

#include "app/GameMaster.h"
#include "defence/board/AreasController.h"
#include "defence/challenge/ChallengeLevel.h"
#include "defence/challenge/GameController.h"
#include "engine/tween.h"
#include "foundation/util/Utils.h"

namespace Orvane::Game::Lumbrell::Challenge {

COMPONENT_NAMED(UIController, "Challenge.UIController");

void UIController::PhysicsStep() {
    // The fraction is cut off before formatting, so 99.9 shows as 99 and not as an amount that has
    // yet to be reached.
    tx_golds->text = Utils::FamatNumber(std::trunc(ChallengeLevel::Gold()));
    tx_foods->text = Utils::FamatNumber(std::trunc(ChallengeLevel::Food()));
    tx_areas->text = Utils::FamatArea(float(AreasController::Area()));
}

void UIController::ShowProgress() {
    const int finished = ChallengeLevel::IdiomFinishedNum(), wanted = ChallengeLevel::IdiomNum();
    if (ChallengeLevel::IsFinishedIdiom()) OnHintView();
    tx_idiomsInfo->text = Format("已完成成语 {0}/{1}", finished, wanted);
    // The casts keep the fraction, so 3 of 12 fills the bar to 0.25. The lower bound of 1 avoids a
    // division by zero when no idioms are wanted.
    Tweens::Fill(progress->object, float(finished) / float(std::max(wanted, 1)), 0.4f);
    ShowLevel();
}

void UIController::ShowLevel() { tx_lv->text = Format("{0}", ChallengeLevel::CurrentLevelId()); }

void UIController::WavesNum(int num, int tot) {
    // groupsNum is not tested itself, so a display that sets groupsObj must set groupsNum as well.
    if (!Get() || !Get()->groupsObj) return;
    Get()->groupsObj->SetActive(true);
    Get()->groupsNum->text = Format("{0}/{1}", num, tot);
}

void UIController::SetEnemysGroupsInfo(const std::string &text) {
    if (Get() && Get()->groupsInfo) Get()->groupsInfo->text = text;
}

void UIController::ShowButtons(bool shown) {
    if (Get() && Get()->buttonsObj) Get()->buttonsObj->SetActive(shown);
}

// An attempt that is over is booked by its result, so all ways out wait for that.

void UIController::OnFishing() {
    if (!GameController::IsOver()) GameMaster::ToFishing();
}

void UIController::OnReplay() {
    if (!GameController::IsOver()) GameMaster::ToChallengeMain();
}

void UIController::OnLeave() {
    if (!GameController::IsOver()) OnHome();
}

}  // namespace Orvane::Game::Lumbrell::Challenge
