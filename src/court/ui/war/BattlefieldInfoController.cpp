/*
 * Runs a foreign war from the first march to its verdict. Show stores which country is attacked,
 * names the sides, and sends both armies and the emperor's own soldiers onto the field. Reports of
 * what still stands then arrive through OnUpdateCntry, and UpdateCntry moves the bars until one
 * side reaches zero. After a short banner OnClose hands the verdict to
 * BattlefieldGameOverController and clears the field. The field index decides throughout which
 * side is ours: 0 makes it the second, any other value the first.
 */
#include "court/ui/war/BattlefieldInfoController.h"

#include <vector>

#include "court/ui/kit/Stats.h"
#include "court/ui/war/BattlefieldGameOverController.h"
#include "defence/units/AttackersController.h"
#include "empire/records/ZurezaDeruHelper.h"
#include "engine/format.h"
#include "engine/time.h"
#include "foundation/ui/FlashTipsController.h"
#include "foundation/util/CallIfThere.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

COMPONENT_NAMED(BattlefieldInfoController, "ZurezaDeru.BattlefieldInfoController");

namespace {

// How far from the aisle the two sides enter.
constexpr float Flank = 5;

// The random number of figures in a foreign army.
int ArmySize() {
    constexpr float Smallest = 0.05f, Largest = 100;
    // Gives roughly 5 to 100 figures; a draw of 0.4 makes 40.
    return ToInt(Random::Range(Smallest, 1.f) * Largest);
}

}  // namespace

void BattlefieldInfoController::Show(int target, const HallNote &note) {
    // Has to be set first, since NameSides, March and Display all read it to tell our side from
    // the enemy's.
    index = target;
    Show();
    // The result dialog has no memorial of its own, so the countries are left there for it to use
    // after a victory.
    BattlefieldGameOverController::Countrys = note.countrys;
    tx_note->text = Format("{0}。{1}", note.note, note.idea);
    const Sides names = NameSides(note.countrys);
    March(names);
    tx_title->text = "战场";
    tx_officer->text = Format("{0}和{1}的战争", names.first, names.second);
    Display();
}

BattlefieldInfoController::Sides BattlefieldInfoController::NameSides(const std::string &countrys) {
    const std::vector<std::string> countries = Split(countrys, ",");
    // A single country means a civil war, so two gangs drawn at random take the places of the two
    // sides, without a mark for ours.
    if (countries.size() < 2) {
        tx_opt1->text = Random::Pick(ZurezaDeruHelper::ListGangs);
        tx_opt2->text = Random::Pick(ZurezaDeruHelper::ListGangs);
        tx_info->text = Format("{0}内部混战，联合{1}攻打{2}", countrys, tx_opt1->text, tx_opt2->text);
        return {tx_opt1->text, tx_opt2->text};
    }
    // Only the first two countries count. For "赵,魏" and target 0 the sides are 赵人 and 魏人, 赵 is
    // marked as the enemy and 魏 as ours, and the text reads 联合魏人攻打赵人.
    const Sides names{countries[0] + "人", countries[1] + "人"};
    const bool isFirstOurs = index != 0;
    tx_opt1->text = Format(isFirstOurs ? "{0}(我方)" : "{0}(敌方)", countries[0]);
    tx_opt2->text = Format(isFirstOurs ? "{0}(敌方)" : "{0}(我方)", countries[1]);
    tx_info->text = Format(isFirstOurs ? "联合{0}攻打{1}" : "联合{1}攻打{0}", names.first, names.second);
    return names;
}

void BattlefieldInfoController::March(const Sides &names) const {
    constexpr int OwnFigures = 20;
    constexpr float OwnDelay = 3, OwnRow = -6;
    const int first = ArmySize();
    const int second = ArmySize();
    const float row = Random::Range(-5.f, -4.8f);
    // The armies go first, because their march starts the counts anew.
    AttackersController::MarchArmyForBattle(first, second, {-Flank, row}, {Flank, row}, names.first, names.second);
    // Attacking the first country puts our 20 figures on side 1 at x = 5; otherwise they join side
    // 0 at x = -5.
    AttackersController::MarchMySolider(index == 0 ? 1 : 0, OwnFigures, {index == 0 ? Flank : -Flank, OwnRow},
                                        OwnDelay);
}

// Our bar is green and the enemy's red, and only our side gets its reinforcement control.
void BattlefieldInfoController::Display() {
    const bool isFirstOurs = index != 0;
    opt1AddObj->SetActive(isFirstOurs);
    opt2AddObj->SetActive(!isFirstOurs);
    cntry_progress1->filling->picture = isFirstOurs ? sp_progress_green : sp_progress_red;
    cntry_progress2->filling->picture = isFirstOurs ? sp_progress_red : sp_progress_green;
}

void BattlefieldInfoController::OnAddSoldier(int side) {
    constexpr int Reinforcement = 10;
    constexpr float Row = -4;
    AttackersController::MarchMySolider(side, Reinforcement, {side == 1 ? Flank : -Flank, Row}, 0);
    Display();
}

void BattlefieldInfoController::OnUpdateCntry(float first, float second) {
    CallIfThere(Current(), &BattlefieldInfoController::UpdateCntry, first, second);
}

void BattlefieldInfoController::UpdateCntry(float first, float second) {
    constexpr float BannerSeconds = 3;
    // Reports may still come in while the banner is up. Without this guard they could change the
    // verdict or schedule another close.
    if (isFinished) return;
    Stats::ShowBar(cntry_progress1, tx_progress_value1, first, "{0:N0}%");
    Stats::ShowBar(cntry_progress2, tx_progress_value2, second, "{0:N0}%");
    if (first > 0 && second > 0) return;
    isFinished = true;
    // We win when the enemy's share is gone. For index 0, shares of 0 and 40 are a victory; for
    // index 1 the same shares are a defeat. If both reach zero in one report, it counts as won.
    isWon = (index == 0 ? first : second) <= 0;
    opt1AddObj->SetActive(false);
    opt2AddObj->SetActive(false);
    FlashTipsController::Show(isWon ? TipsType::Successed : TipsType::Failed, isWon ? "战斗胜利！" : "战斗失败！");
    After(BannerSeconds, [this] { OnClose(); });
}

// Leaving a war that is still undecided brings neither spoils nor an indemnity, but the field is
// cleared all the same.
void BattlefieldInfoController::OnClose() {
    HallNote::Init();
    CourtDialog::OnClose();
    // The result counts the soldiers who still stand, so it comes before the field is cleared.
    if (isFinished) BattlefieldGameOverController::Get()->BattlefieldShow(isWon);
    AttackersController::CleanAttacker();
}

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
