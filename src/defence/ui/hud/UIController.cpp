/*
 * Keeps the battle's display in step with the battle's numbers. FirstFrame fills everything once,
 * and after that each physics step runs Display, which rewrites the purse, the powers and the
 * people's buttons. Level, progress and the sound picture are not part of that step and change
 * only when their own methods are called. News arrives through static methods that look the
 * display up with Get, so a battle can report without holding a reference to it.
 */
#include "defence/ui/hud/UIController.h"

#include <algorithm>
#include <cmath>

#include "app/GameMaster.h"
#include "data/player/EmpUser.h"
#include "data/purse/EmpResourceHelper.h"
#include "defence/CourtLink.h"
#include "defence/battle/GameController.h"
#include "defence/board/AreasController.h"
#include "empire/army/DefencePeople.h"
#include "empire/army/DefenceSoldier.h"
#include "empire/army/DefenseLevel.h"
#include "empire/records/EmpCity.h"
#include "engine/format.h"
#include "engine/tween.h"
#include "foundation/assets/ResourcesController.h"
#include "foundation/ui/AudioController.h"
#include "foundation/ui/ToastEx.h"
#include "foundation/util/Utils.h"

namespace Orvane::Game::Lumbrell::Defence {

COMPONENT_NAMED(UIController, "Defence.UIController");

namespace {

// Shows how many of a kind of people are left; one that was never unlocked has no button.
template <class People> void ShowPeople(const Ref<DragingButtonPeople> &button) {
    button->SetNum(People::Num());
    // Someone unlocked with nobody left keeps a button that shows 0. The holder is switched, not
    // the button itself.
    button->object->Parent()->SetActive(People::Num() > 0 || People::Status() > 0);
}

}  // namespace

void UIController::FirstFrame() {
    // The panel of hints starts closed, whatever state the scene has it in.
    OnHintClose();
    tx_Land->text = Format("{0}", ZurezaDeru::EmpCity::CurrentCityArea());
    Display();
    ShowMusic();
    ShowLevel();
    ShowProgress();
    ShowPowers();
}

void UIController::Display() {
    // Gold can have a fraction, which is cut off and not rounded, so 9.9 shows as 9 and never
    // promises more than there is.
    tx_golds->text = Utils::FamatNumber(std::trunc(DefenseLevel::Gold()));
    tx_foods->text = Utils::FamatNumber(EmpResourceHelper::FoodValue());
    tx_bows->text = Utils::FamatNumber(EmpResourceHelper::ArrowValue());
    ShowPowers();
    DisplayPeopleInfo();
}

void UIController::ShowProgress() {
    const int finished = DefenseLevel::IdiomFinishedNum, wanted = DefenseLevel::IdiomNum();
    // Both numbers become floats, or the division would give 0 until the end: 3 of 12 fills 0.25.
    // The floor of 1 avoids dividing by zero in a level without idioms.
    Tweens::Fill(progress->object, float(finished) / float(std::max(wanted, 1)), 0.4f);
    if (!DefenseLevel::IsFinishedIdiom()) return ShowAreasTips(Format("已完成成语 {0}/{1}", finished, wanted));
    OnHintView();
    ShowAreasTips("已完成本关全部成语！");
}

void UIController::ShowLevel() { tx_lvInfo->text = Format("{0}", DefenseLevel::DefCurrentLevelId); }

void UIController::ShowPowers() {
    for (const Ref<PowerView> &power : powers) power->Display();
}

void UIController::ShowMusic() {
    const Ref<ResourcesController> resources = ResourcesController::Get();
    btn_music->picture = AudioController::IsEnabled() ? resources->sp_musicOn : resources->sp_musicOff;
}

// ---- News from the battle

void UIController::WavesNum(int num, int tot) {
    const Ref<UIController> hud = Get();
    if (!hud) return;
    hud->groupsObj->SetActive(true);
    hud->tx_groupsNum->text = Format("{0}/{1}波敌人", num, tot);
    hud->im_groupsEmemyHint->SetActive(true);
    hud->im_groupsEmemyHint->Get<Animator>()->Play("_groups_enemy_hint");
    // The warning hides itself after one second. The lambda holds its own reference to the
    // display, since it runs long after this call has returned.
    hud->After(1, [hud] { hud->im_groupsEmemyHint->SetActive(false); });
}

void UIController::SetEnemysGroupsInfo(const std::string &text) {
    if (Get()) Get()->tx_groupsInfo->text = text;
}

void UIController::DisplayPeopleInfo() {
    const Ref<UIController> hud = Get();
    if (!hud) return;
    ShowPeople<DefenceSoldier>(hud->soliderNumValue);
    ShowPeople<DefenceFarmer>(hud->farmerNumValue);
    ShowPeople<DefenceArtisan>(hud->artisanNumValue);
    ShowPeople<DefenceBuilder>(hud->builderNumValue);
}

void UIController::DestroyLandPlace() {
    // The board forgets its places even when there is no display; only the objects that show them
    // depend on one.
    AreasController::ClearPlaces();
    if (Get()) Destroy(Get()->landPlaceContent);
}

// ---- Buttons

void UIController::OnLeave() {
    // With the victory already due, the player gets a message and stays, so that the win can still
    // be delivered.
    if (GameController::IsVictoryDue()) return ToastEx::Show("敌军已退，捷报马上就到！", 2);
    OnHome();
}

void UIController::OnMusic() {
    AudioController::OnOffMusic();
    ShowMusic();
}

void UIController::OnHint() { ToastEx::Show("提示已经使用完，看广告获取更多提示！", 2); }

void UIController::OnHintClose() {
    // FirstFrame calls this in every scene, including those that have no such panel.
    if (obj_hintContent) obj_hintContent->SetActive(false);
}

// A rank below 1 still plays level 1.
void UIController::OnToDefenceMain() { EnterLevel(std::max(EmpUser::GetCurrentLv(), 1)); }

void UIController::OnRelod() { GameMaster::LoadScene("main"); }

}  // namespace Orvane::Game::Lumbrell::Defence
