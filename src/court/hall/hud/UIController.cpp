/*
 * Fills the hall's HUD from the stored empire and handles its buttons. FirstFrame sets up the
 * resources and then draws everything once; later calls to the display methods read the records
 * afresh, so the HUD keeps hardly any state of its own. The static calls go through the one
 * instance and check that it exists. Buttons that open a screen pass through OnOpen, which refuses
 * while a dialog is showing, and a collected prize is booked before its panel is drawn again.
 */
#include "court/hall/hud/UIController.h"

#include <algorithm>
#include <cmath>
#include <optional>

#include "app/menus/Menus.h"
#include "court/hall/actors/BlockOfficerEmperor.h"
#include "court/hall/hud/WealthsInfoController.h"
#include "data/player/EmpUser.h"
#include "data/purse/EmpResource.h"
#include "data/purse/EmpResourceHelper.h"
#include "defence/units/AttackersController.h"
#include "empire/army/DefenseLevel.h"
#include "empire/records/EmpCity.h"
#include "empire/records/HallDisaster.h"
#include "empire/records/HallMessage.h"
#include "empire/records/HallReward.h"
#include "empire/records/HallTask.h"
#include "empire/records/HallTaskMiner.h"
#include "empire/sim/LogicAgroProductivityController.h"
#include "empire/sim/LogicFinanceController.h"
#include "engine/format.h"
#include "engine/time.h"
#include "foundation/ui/AudioController.h"
#include "foundation/ui/BaseDialogController.h"
#include "foundation/ui/EmpResourceInfoController.h"
#include "foundation/ui/Toast.h"
#include "foundation/ui/ToastEx.h"
#include "foundation/util/AppConstant.h"
#include "foundation/util/Utils.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

COMPONENT_NAMED(UIController, "ZurezaDeru.UIController");

namespace {

// Unread memorials beyond the tenth count on the badge but add no slip to the pile at the start.
constexpr int MonthsInYear = 12, MostSlipsAtStart = 10;
constexpr float BadgeMargin = 14;

// Shows a count on a badge that grows with its digits, or hides it.
void ShowBadge(const Ref<Object> &badge, int count) {
    badge->SetActive(count > 0);
    if (count <= 0) return;
    const Ref<Text> figure = badge->GetBelow<Text>();
    const Ref<Rect> plate = badge->GetRect();
    figure->text = std::to_string(count);
    // The text is set before it is measured. The plate is never narrower than it is high: at a
    // height of 30, a figure 10 wide gives 30, and one 20 wide gives 34.
    plate->SetWidth(std::max(plate->Height(), figure->PreferredWidth() + BadgeMargin));
}

// Shows a prize on its panel, or hides it.
void ShowPrize(const Ref<Object> &panel, const std::optional<HallReward> &prize) {
    panel->SetActive(prize.has_value());
    if (!prize) return;
    panel->Child("value")->Get<Text>()->text = Format("+{0}", Utils::FamatNumber0(prize->gold));
    panel->Child("title")->Get<Text>()->text = prize->title;
}

// The oldest waiting prize of a panel.
std::optional<HallReward> PrizeOf(int type) {
    if (type == 0) return HallReward::GetIdiomChallengeReward();
    // Any type other than 0 and 1 means the mine.
    return type == 1 ? HallReward::GetDefenseReward() : HallReward::GetMinerReward();
}

// The share of their need that the people don't grow.
float Shortage(float production, float need) {
    constexpr float Negligible = 0.01f;
    // Growing 80 of a need of 100 gives 0.2. Without a need there is no shortage, and no division
    // by zero.
    const float share = need > 0 ? 1 - production / need : 0;
    // A surplus makes the share negative and so ends as 0, as does a gap below one percent, such
    // as 99.5 of 100.
    return share < Negligible ? 0 : std::min(share, 1.f);
}

}  // namespace

void UIController::FirstFrame() {
    groupsObj->SetActive(true);
    // This comes before Display, which reads the gold from EmpResource.
    EmpResource::Init();
    DisplayEmpireProgress(true);
    Display();
    DisplayReward();
    WealthsInfoController::DisplayNote({}, std::min(HallNote::UnreadNoteNum(), MostSlipsAtStart), true);
}

void UIController::DisplayEmpireProgress(bool isShowState) {
    const float length = float(AppConstant::daySecond);
    // The last tick of a month passes its end.
    tm_empireTimeSecond->text = Format("计时 {0}:0{1}", std::max(length - AppConfig::progressValue, 0.f), 0);
    // Without the flag only the remaining time changes; the date and the bar stay as they were.
    if (!isShowState) return;
    // Months count from 1, so one is taken off before dividing: month 12 is year 1, month 12, and
    // month 14 is year 2, month 2. A month of 0 is shown like the first.
    const int months = std::max(EmpUser::Month() - 1, 0);
    tm_empireTimeYear->text = Format("第{0}年", months / MonthsInYear + 1);
    tm_empireTimeDay->text = Format("第{0}月", months % MonthsInYear + 1);
    // The bar fills while the time runs down: at 45 of 60 it stands at 0.75, with 15 left.
    progress->filled = AppConfig::progressValue / length;
}

void UIController::Display() {
    DisplayPeopleInfo();
    // The fraction is cut off, so 99.9 counts as 99 and the HUD doesn't promise gold that isn't
    // there.
    tx_golds->text = Utils::FamatNumber(std::trunc(EmpResource::GoldValue()));
    tx_foods->text = Utils::FamatNumber(EmpResourceHelper::FoodValue());
    tx_bows->text = Utils::FamatNumber(EmpResourceHelper::ArrowValue());
    tx_areas->text = Utils::FamatArea(EmpResourceHelper::LandValue());
    const EmpUser &nation = EmpUser::Data();
    // The figures are stored as shares, so 0.75 is shown as 75. This also replaces any line that
    // Info was given since the last call.
    Info(Format("文明：{0:N0}\n清廉：{1:N0}\n武力：{2:N0}", nation.civil * 100, nation.hon * 100, nation.pow * 100));
    tx_lv->text = Format("级别：{0}", nation.lv);
    const float nextLevel = EmpUser::GetNextLevelScore();
    // A next score of 0 leaves the bar empty instead of dividing by zero.
    sd_progressLv->SetSilently(nextLevel > 0 ? EmpUser::GetCurrentScore() / nextLevel : 0);
    DisplayBadges();
}

void UIController::DisplayBadges() {
    ShowBadge(noteFlagObj, HallNote::UnreadNoteNum() + HallDisaster::UnreadNum());
    ShowBadge(defenceFlagObj, EmpCity::DefenceNum());
    ShowBadge(minerFlagObj, HallTaskMiner::MinerTaskNum());
    ShowBadge(messageFlagObj, HallMessage::UnreadNum());
    ShowBadge(taskFlagObj, HallTask::UndoTaskNum());
}

void UIController::DisplayPeopleInfo() {
    const float feeling = EmpUser::Data().ppf * 100;
    // While the people have grain in store, the board shows only that and their mood; production,
    // need and hunger appear once it is used up.
    if (const float store = LogicFinanceController::FoodStore(); store > 0)
        return DisplayFoodInfo(Format("民间粮食:{0:N0}\n当前民心:{1:N2}", Utils::FamatNumber(store), feeling));
    const float production = LogicAgroProductivityController::GetFoodProduction();
    const float need = LogicAgroProductivityController::GetFoodNeed();
    DisplayFoodInfo(Format("生产:{0}/秒\n消耗:{1}/秒\n饥饿:{2:N0}%\n民心:{3:N0}", Utils::FamatNumber2(production),
                           Utils::FamatNumber2(need), Shortage(production, need) * 100, feeling));
}

void UIController::DisplayReward() {
    ShowPrize(idiomRewardObj, PrizeOf(0));
    ShowPrize(defenseRewardObj, PrizeOf(1));
    ShowPrize(minerRewardObj, PrizeOf(2));
}

void UIController::DisplayWarning(const std::string &info) {
    if (instance) instance->txWarning->Display(info);
}

void UIController::Info(const std::string &msg) {
    constexpr int LongText = 22;
    if (!instance) return;
    instance->tm_empireInfos->text = msg;
    // The length is counted in characters, not bytes, as a Chinese character takes three bytes in
    // UTF-8. A text of 22 still gets the large font, one of 23 the small.
    instance->tm_empireInfos->font = Utf8::Length(msg) > LongText ? 0.22f : 0.3f;
}

void UIController::DisplayFoodInfo(const std::string &info) {
    if (instance) instance->tm_foodInfo->text = info;
}

void UIController::ShowTips(const std::string &words) {
    if (!instance) return;
    instance->hintWords = words;
    instance->tx_tip->text = Format("{0}", DefenseLevel::DefCurrentLevelId);
}

// ---- Places

Vec3 UIController::PlaceOf(Ref<Object> UIController::*anchor) {
    // The anchor is passed as a pointer to a member, so that the check for a HUD stands in one
    // place.
    return instance ? (instance.Live()->*anchor)->Position() : Vec3();
}

Vec3 UIController::GoldPos(bool isWorld) {
    const Vec3 place = PlaceOf(&UIController::goldPos);
    // Without a HUD the zero is returned as it is, since converting it would give some other
    // point.
    return instance && isWorld ? Vec3(Camera::CanvasToWorld(place)) : place;
}

Vec3 UIController::BambooSlipPos() { return PlaceOf(&UIController::bambooSlipPos); }

Vec3 UIController::BagPos() { return PlaceOf(&UIController::bagPos); }

Vec3 UIController::FoodPos() {
    // The offset is added after the conversion, so it is 60 in units of the screen, not of the
    // world.
    return instance ? Camera::WorldToScreen(PlaceOf(&UIController::foodPos)) + Vec2{0, 60} : Vec2();
}

Vec3 UIController::PopulPos() { return PlaceOf(&UIController::populPos); }

Vec3 UIController::GetBattlefieldPosition() { return PlaceOf(&UIController::battlefieldObj); }

// ---- Buttons

void UIController::OnReward(int type) {
    // The prize is looked up again at the click; if none is waiting, nothing is paid.
    std::optional<HallReward> prize = PrizeOf(type);
    if (!prize) return;
    HallReward::Finished(*prize);
    // The panel shows only the gold, but the food of the prize is paid too.
    LogicFinanceController::Earn(FinanceType::Reward, prize->gold, prize->food);
    AudioController::PlayGold();
    // Drawn after Finished, so that the panel shows the next waiting prize or hides.
    DisplayReward();
    Toast::Show(
        Format("已获取奖励黄金{0},粮食{1}！", Utils::FamatNumber0(prize->gold), Utils::FamatNumber0(prize->food)), 2,
        -5);
}

void UIController::OnOpen(const std::string &screen) {
    // A memorial may have opened while the finger was down, and must not be covered.
    if (BaseDialogController::IsDialogShowed()) return;
    AudioController::PlayButton();
    drawer->SetActive(false);
    Menus::Do(screen);
}

void UIController::OnMarket(int category) {
    // Set before the screen opens, because OnOpen passes on only its name.
    EmpResourceInfoController::PopUpType = category;
    OnOpen("WeaponTradeController");
}

void UIController::OnHint() { ToastEx::Show("提示已经使用完，看广告获取更多提示！", 2); }

void UIController::OnAddSoldier() {
    constexpr int Fighters = 9;
    // One height is drawn for both ends, so the two points lie level with each other.
    const float y = Random::Range(-3.f, -2.8f);
    AttackersController::MarchArmyForBattle(Fighters, Fighters, {-5, y}, {5, y}, "", "");
}

// The callback is empty, so at the end the gauge is hidden and nothing else follows. This
// countdown is separate from that of InvasionCountdownController.
void UIController::InvasionCountdown() { Run(countdown.Drain(InvasionCountdownImg, 60, {})); }

void UIController::testtest() { BlockOfficerEmperor::SetEmperorStatus(EmperorStatus::Beinvaded); }

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
