#include "defence/ui/results/GameOverController.h"

#include "app/GameMaster.h"
#include "data/player/EmpUser.h"
#include "data/purse/EmpResource.h"
#include "data/purse/EmpResourceHelper.h"
#include "defence/CourtLink.h"
#include "defence/ui/views/GuardArms.h"
#include "empire/army/DefenseLevel.h"
#include "empire/army/EmpGuarder.h"
#include "empire/sim/Price.h"
#include "engine/format.h"
#include "engine/time.h"
#include "foundation/ui/Toast.h"
#include "foundation/util/Utils.h"

namespace Orvane::Game::Lumbrell::Defence {

COMPONENT_NAMED(GameOverController, "Defence.GameOverController");

namespace {

constexpr int LastLevelWithoutOffer = 10, StepsPerLevel = 1;
constexpr float PlainHeight = 880, OfferHeight = 1220;

// Whether the upgrades of the current level cost nothing.
bool IsFree() { return Utils::IsEvenNumber(DefenseLevel::DefCurrentLevelId); }

// Whether the level still allows a step of a piece.
bool HasStepLeft(bool isSword) { return GuardArms::StepsInLevel(isSword) < StepsPerLevel; }

// A penalty, by how far what was collected lies from a par.
int Penalty(float collected) {
    constexpr float Par = 300;
    return 10 * ToInt(std::abs(collected - Par));
}

// The texts of an amount of gold and of land.
std::string GoldText(float gold) { return Format("{0:N0}<size=24>（两黄金）</size>", gold); }
std::string LandText(int area) { return Format("{0:N0}<size=24>（平方公里土地）</size>", area); }

}  // namespace

void GameOverController::Display() {
    BookOutcome();
    const DefenseLevel &level = DefenseLevel::CurrentLevel().value();
    if (level.earn_food != 0 || level.earn_gold != 0) DisplayMain(false);
    else if (isSuccess) DisplaySuccess();
    else DisplayFailed();
}

void GameOverController::DisplaySuccess() {
    gold = WithPurse(Random::Range(300, 1000));
    area = WithArea(Random::Range(100, 300));
    tx_take_gold->text = GoldText(float(gold));
    tx_take_eara->text = LandText(area);
    ShowPanel(contentSuccessObj);
    EmpResourceHelper::CityInfo();
}

void GameOverController::DisplayFailed() {
    gold = Loot(Random::Range(30, 100) + Penalty(DefenseLevel::GetGold()), EmpResource::GoldRealValue());
    area = Loot(Random::Range(100, 300) + Penalty(DefenseLevel::GetArea()), EmpResourceHelper::LandValue());
    // Some of what is paid goes astray, so the treasury loses more than the enemy asks for.
    tx_pay_gold->text = GoldText(ZurezaDeru::Price().Pay(float(gold), 0).gold);
    DefenseLevel::Pay(gold, area);
    tx_pay_eara->text = LandText(area);
    ShowPanel(contentFailedObj);
}

Spoils GameOverController::Reward() const {
    return {.source = SpoilsSource::Level, .level_id = DefenseLevel::DefCurrentLevelId, .gold = gold, .land = area};
}

void GameOverController::OnFailed() {
    // The enemy takes whole square kilometres, and what is left of the last one is no empire.
    if (!EmpUser::IsStart() || EmpResourceHelper::LandValue() >= 1) return DisplayMain(false);
    EmpUser::Restart();
    ShowPanel(contentRestartObj);
}

void GameOverController::OnGameRestart() { GameMaster::ToLogin(); }

void GameOverController::DisplayMain(bool) {
    ShowClosing("第{0}关");
    DisplayOffer();
}

// ---- The guard's arms

void GameOverController::DisplayOffer() {
    const EmpGuarder &guard = EmpGuarder::GetData();
    const bool isLateEnough = DefenseLevel::DefCurrentLevelId > LastLevelWithoutOffer;
    const bool isOffered = guard.status >= 0 && isLateEnough && guard.sword_lv >= 0;
    if (guard.status < 0) tx_tip->text = "还没激活守城侍卫！";
    else if (!isLateEnough) tx_tip->text.clear();
    else tx_tip->text = isOffered ? "升级您的守卫装备！" : "请先激活守城侍卫的装备！";

    contentMainObj->GetRect()->SetHeight(isOffered ? OfferHeight : PlainHeight);
    for (const Ref<ArmsOffer> &offer : {itemViewAtk, itemViewDef}) {
        offer->SetActive(isOffered);
        if (isOffered) offer->Display(IsFree(), HasStepLeft(offer->isSword));
    }
}

void GameOverController::Upgrade(bool isSword) {
    const float price = GuardArms::PriceOf(isSword);
    if (price < 0) return GuardArms::Refuse(isSword, "还没有激活该道具！");
    if (!HasStepLeft(isSword)) return GuardArms::Refuse(isSword, "该级别升级次数已经使用完成！");
    if (!IsFree()) {
        if (EmpResource::GoldValue() < price) return Toast::Show("当前余额不足！请先赚够金币再来！", 2);
        GuardArms::Pay(isSword);
    }
    GuardArms::Upgrade(isSword, !IsFree());
    DisplayOffer();
}

// ---- The ways on

void GameOverController::OnNext() { EnterLevel(DefenseLevel::DefCurrentLevelId + 1); }

void GameOverController::OnReplay() {
    ForgetBattle();
    EnterLevel(DefenseLevel::DefCurrentLevelId);
}

}  // namespace Orvane::Game::Lumbrell::Defence
