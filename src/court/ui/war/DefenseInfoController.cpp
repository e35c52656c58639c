/*
 * Prepares the rescue of a besieged city and sends the army out. Show stores the city and the
 * occasion, fills the dialog from them, and keeps the price up to date with a timer. The occasion
 * sets the rules: a first rescue, at the start or at login, may leave without enough men or means,
 * while later ones are held back until both suffice. OnStartDefenceGame applies that rule, and
 * OnDefenceMain sends the expedition and enters the level.
 */
#include "court/ui/war/DefenseInfoController.h"

#include <optional>
#include <string>
#include <vector>

#include "court/events/Answering.h"
#include "court/ui/kit/Counsel.h"
#include "court/ui/war/Expedition.h"
#include "data/modes/CourtTypes.h"
#include "data/purse/BlockPropType.h"
#include "defence/CourtLink.h"
#include "defence/battle/KingController.h"
#include "empire/records/TaskHelper.h"
#include "empire/sim/GrainTax.h"
#include "empire/sim/LogicAgroProductivityController.h"
#include "engine/format.h"
#include "foundation/ui/ProcessRecordsController.h"
#include "foundation/util/AppConstant.h"
#include "foundation/util/GameEnums.h"
#include "foundation/util/Utils.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

COMPONENT_NAMED(DefenseInfoController, "ZurezaDeru.DefenseInfoController");

namespace {

const std::vector<std::string> normalDialogs = {
    "今日定要拿下大片领土！", "一定要多获取些粮食黄金！", "简单挑战，不足为惧！",
    "犯我强汉者虽远必诛！",   "为国效力，努力获取物资！", "发展到位，勤奋努力，土地粮食都是你的",
};
const std::vector<std::string> successDialogs = {
    "区区小儿，不值一提，随便即可拿下",
    "一鼓作气，全数拿下！！",
    "刚才的胜利只不过是小菜一碟！",
    "轻而易举就能拿下胜利，什么都不足为惧了！",
};
const std::vector<std::string> faildDialogs = {
    "失败乃成功之母，这一次定会拿下！",
    "堂堂男儿，就不信拿不下这城池！",
    "重新调整策略鼓舞士气，一举拿下！",
    "胜败乃兵家常事，这次一定会成功拿下！！",
};

// Whether no battle went before.
bool IsFirstRescue(DefenseType type) { return type == DefenseType::Start || type == DefenseType::Login; }

// What a city's land would add to the grain tax.
std::string GrainTaxOf(const EmpCity &city) {
    const float tax = LogicAgroProductivityController::GetFoodProduction(float(city.land)) * GrainTax::Rate();
    // Production of 200 at a rate of 0.1 shows 20 a second; a rate of 0 gives no tax, and the
    // notice about the missing policy appears.
    return tax > 0 ? Format("可增粮食税收：{0:N0}/秒", tax) : "<color=red>没有粮食赋税政策</color>";
}

}  // namespace

void DefenseInfoController::ShowNext(DefenseType type) {
    // Only the next city that is not yet active opens the dialog; with none left, an announcement
    // is all that happens.
    if (const std::optional<EmpCity> next = EmpCity::GetNotActivatedCity()) Get()->Show(*next, type);
    else Announce("所有城池都已收复！");
}

void DefenseInfoController::Show(const EmpCity &target, DefenseType type) {
    // The city and the occasion come first, because the display methods below read them from the
    // fields.
    city = target;
    defenseType = type;
    BaseDialogController::Show();
    EmpCity::SetCurrentCity(city);
    DisplayOccasion();
    DisplayCity();
    DisplayPrice();
    // The dialog can be shown again while its timer runs, so the old one is stopped before a new
    // one starts.
    StopAll();
    Every(Counsel::RefreshSeconds, Counsel::RefreshSeconds, [this] { DisplayPrice(); });
    if (Defence::KingController::GetGuarderNum() > 0) upgradeEquipmentView->Show();
    // The speaker gives way to the equipment view, so this has to be asked after that view had its
    // chance to open.
    speaker->SetActive(!upgradeEquipmentView->object->IsActiveSelf());
}

void DefenseInfoController::DisplayOccasion() {
    const bool isRetry = defenseType == DefenseType::Failed, isFirst = IsFirstRescue(defenseType);
    btn_CloseObj->SetActive(defenseType == DefenseType::Login);
    btn_ZurezaderuObj->SetActive(defenseType != DefenseType::Login);
    // A retry leaves the title as it was. For the others a first rescue reads 解救 and a later one
    // 收复, followed by the city's name.
    if (!isRetry) tx_title->text = Format(isFirst ? "解救{0}" : "收复{0}", city.name);
    tx_playValue->text = isRetry ? "重新再战" : "奔赴战场";
    speaker->Display(isRetry ? faildDialogs : isFirst ? normalDialogs : successDialogs);
}

void DefenseInfoController::DisplayCity() {
    tx_note->text = Format("{0}被围攻,等待救援", city.name);
    tx_info->text = Format("该城占地面积：{0}，人口：{1}\n{2}，黄金税收：+{3}/秒，民心增加", city.land,
                           Utils::FamatNumber0(float(city.popul_num)), GrainTaxOf(city), city.gold_tax);
    landPrize->LoadData(BlockPropType::MainLand, city.land);
    foodPrize->LoadData(BlockPropType::MainFood, city.food_reward);
    goldPrize->LoadData(BlockPropType::MainGold, city.gold_reward);
    const Expedition missing(city);
    tx_armyNumValue->text = Format("士兵：{0}", missing.soldiers);
    tx_armyFoodValue->text = Format("军粮：{0}", ToInt(missing.food));
    tx_armyGoldValue->text = Format("军饷：{0}", ToInt(missing.gold));
}

void DefenseInfoController::DisplayPrice() {
    const Expedition army(city);
    // Uses the same tests as OnStartDefenceGame, so the advice matches what the button will do.
    // Missing funds are named before missing soldiers.
    if (!IsFirstRescue(defenseType) && !(army.IsAffordable() && army.IsManned())) {
        tx_price->text = army.IsAffordable() ? "士兵不足，须先回朝招募" : "钱粮不足，须先回朝筹备";
        tx_price->colour = Palette::Vermilion;
        return Counsel::Recommend(btn_play, false);
    }
    const Price price = army.WholePrice();
    Counsel::ShowPriceAndLoan(tx_price, price);
    // Put in front of the text that was just written, so it must follow ShowPriceAndLoan.
    if (!army.IsManned()) tx_price->text = "士兵不足，将就地招募。连同招募在内：\n" + tx_price->text;
    Counsel::Recommend(btn_play, !price.isShort);
}

void DefenseInfoController::OnStartDefenceGame() {
    // Worked out anew at the click, since the treasury and the troops may have changed since the
    // price was last drawn.
    const Expedition army(city);
    if (IsFirstRescue(defenseType)) return OnDefenceMain();
    if (!army.IsAffordable()) {
        Announce("军饷或粮草不足！请先筹备资源！！");
        // A shortage starts a task that helps to mend it instead of the battle: one for the funds,
        // or below, recruitment of the soldiers.
        return TaskHelper::OnDueDebitStart(OfficerTaskType::PolicyPopulIncrease);
    }
    if (!army.IsManned()) {
        Announce(Format("士兵不足，请先去招募{0}士兵！！", army.soldiers));
        return TaskHelper::OnFarmerToSoldierStart(army.soldiers);
    }
    OnDefenceMain();
}

void DefenseInfoController::OnDefenceMain() {
    // A first rescue gets here without any check, so Send may report that the army was not ready.
    const bool wasReady = Expedition(city).Send();
    ProcessRecordsController::Get()->Show("遣兵调将", "马上出发",
                                          [level = city.lv](bool) { Defence::EnterLevel(level); });
    if (!wasReady) ProcessRecordsController::AddFilter(ProcessType::ChargeOff);
    OnClose();
}

void DefenseInfoController::OnZurezaderu() {
    OnClose();
    // If the court is already the current scene, closing the dialog is enough.
    if (AppConstant::gameType != GameSceneType::Zurezaderu) Defence::GoHome();
}

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
