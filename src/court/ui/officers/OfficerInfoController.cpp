/*
 * Draws the card of one office and carries out what its buttons ask. The opening methods set a
 * mode flag, store the office and draw; the actions then work from that stored office and look the
 * officer up again instead of keeping his record. Promotion changes his record, the treasury and
 * his property together and redraws the card. Both dismissals end in Dismiss, which clears what is
 * stored under the office and closes the dialog.
 */
#include "court/ui/officers/OfficerInfoController.h"

#include <vector>

#include "court/events/Answering.h"
#include "court/hall/OfficerResourceController.h"
#include "court/hall/OfficersController.h"
#include "court/hall/PlacesController.h"
#include "court/ui/kit/Stats.h"
#include "court/ui/officers/ItemViewOfficer.h"
#include "court/ui/officers/OfficerBagsInfoController.h"
#include "data/purse/BlockPropType.h"
#include "data/purse/EmpResource.h"
#include "data/purse/EmpResourceAddHelper.h"
#include "empire/records/HallHistory.h"
#include "empire/records/HallOfficerBag.h"
#include "empire/records/HallOfficerHistory.h"
#include "empire/records/HallPlace.h"
#include "empire/records/OfficerHelper.h"
#include "empire/sim/GameController.h"
#include "empire/sim/LogicFinanceController.h"
#include "engine/format.h"
#include "foundation/util/CallIfThere.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

COMPONENT_NAMED(OfficerInfoController, "ZurezaDeru.OfficerInfoController");

namespace {

// The bars take a fraction of this, so a loyalty of 75 is passed on as 0.75.
constexpr float FullTemper = 100;

// Who brought an officer in, by his `flag`.
constexpr std::string_view origins[] = {"皇帝雇佣", "丞相举荐亲属", "丞相举荐贤才", "自荐"};

}  // namespace

void OfficerInfoController::Show(BlockOfficerType officerType) {
    if (!HallOfficer::GetOfficer(officerType)) return;
    // Stored before drawing, because Display finds the officer through this field.
    office = officerType;
    Show();
    Display();
    fireObj->SetActive(isImpeachView);
}

void OfficerInfoController::ShowImpeachView(BlockOfficerType officerType) {
    // Set before Show, which reads it at its end. For a vacant office it becomes false, and Show
    // returns without opening.
    isImpeachView = HallOfficer::GetOfficer(officerType) != nullptr;
    Show(officerType);
}

void OfficerInfoController::ShowDoger(BlockOfficerType officerType) {
    // Display reads this flag for the portrait, the pay formats and the mood bar, so it has to be
    // set before Show.
    isDoger = HallOfficer::GetOfficer(officerType) != nullptr;
    Show(officerType);
}

void OfficerInfoController::Display() {
    const OfficerRef officer = HallOfficer::GetOfficer(office);
    if (!officer) return;
    const OfficerInfo texts = OfficerHelper::GetOfficerInfo(office);
    tx_title->text = texts.full_name;
    tx_info->text = texts.info;
    tx_officerWealths->text = Format("{0}的财产", texts.full_name);
    portrait->Show(isDoger ? BlockOfficerType::Dog : office);
    // The log is sorted by falling id, so the highest id stands on top.
    list->Query<ItemViewOfficer, HallOfficerHistory>("HallOfficerHistory WHERE officer_type = ?",
                                                     "officer_history_id DESC", office);
    // The office may have no block in the hall; the status is then shown as EMPTY.
    const Ref<BaseOfficerBlock> actor = OfficersController::GetOfficer(office);
    tx_status->text = Format("LV:{0}级 [{1}]", officer->lv,
                             OfficerHelper::GetOfficerStatus(actor ? actor->Status() : OfficerStatus::EMPTY));
    // The cast turns a negative flag into a huge number, so one comparison guards both ends. Flags
    // 0 to 3 pick an origin; others leave the text as it was.
    if (size_t(officer->flag) < std::size(origins)) tx_flag_text->text = origins[officer->flag];
    DisplayPay(*officer);
    DisplayTemper(*officer);
}

// The stored pay is divided by the days of a year for the daily figure. Grain is first converted
// from shi by GrainPerShi, while gold is divided as it is.
void OfficerInfoController::DisplayPay(const HallOfficer &officer) {
    tx_foodValue->text = Format(isDoger ? "{0}石<size=28>({1:N0}/日)</size>" : "{0:N0}石<size=20>({1:N0}/日)</size>",
                                officer.food, officer.food * HallOfficer::GrainPerShi / Stats::DaysInYear);
    tx_goldValue->text = Format(isDoger ? "{0}金<size=28>({1:N0}/日)</size>" : "{0:N0}金<size=20>({1:N0}/日)</size>",
                                officer.gold, officer.gold / Stats::DaysInYear);
}

void OfficerInfoController::DisplayTemper(const HallOfficer &officer) {
    Stats::ShowBar(sl_progressAble, tx_progress_able_value, officer.able / FullTemper, "{0:N0}");
    Stats::ShowBar(sl_progressHp, tx_progress_hp_value, officer.hp / FullTemper, "{0:N0}");
    Stats::ShowBar(sl_progressLoyalty, tx_progressLoyaltyValue, officer.loyalty / FullTemper, "{0:N0}");
    // For a dog keeper the mood bar is not updated.
    if (!isDoger) Stats::ShowBar(sl_progressMood, tx_progress_mood_value, officer.mood / FullTemper, "{0:N0}");
}

void OfficerInfoController::OnRewardPromote() {
    constexpr float Raise = 0.5f;
    const OfficerRef officer = HallOfficer::GetOfficer(office);
    if (!officer) return;
    // Taken from the salary before the raise. With 100 shi the cost is 50 shi in grain units, and
    // the salary then becomes 150.
    const float cost = officer->food * Raise * HallOfficer::GrainPerShi;
    // Leaves before anything is changed, so a refused promotion has no effect on rank, pay or
    // property.
    if (EmpResource::FoodRealValue() < cost) return Announce("当前国库粮食不足！");
    ++officer->lv;
    officer->food *= 1 + Raise;
    LogicFinanceController::PayFood(FinanceType::PromoteSalary, office, cost);
    // The grain that leaves the treasury goes into his property, in the same amount.
    HallOfficerBag::Add(office, BlockPropType::MainFood, cost);
    // Comes after the changes above, so it receives the new rank and salary.
    HallOfficer::OnRewardPromote(*officer);
    HallOfficerHistory::Add(true, office, OfficerActionType::Promotion);
    GameController::OnOperation(OnOperationType::OfficerPromotion, BlockOfficerType::HuangDi);
    Display();
    OfficerBagsInfoController::FinishRewardTask(office);
    Announce("已晋升一级，奉酬提高50%！");
}

void OfficerInfoController::OnReward() { OfficerBagsInfoController::Get()->Show(office, false); }

void OfficerInfoController::OnOfficerBags() { OfficerBagsInfoController::Get()->Show(office, true); }

void OfficerInfoController::OnFireNow() { Dismiss(""); }

void OfficerInfoController::OnFireNowGetWealth() {
    // Read before Dismiss, which deletes these records. The line below reports how many records
    // there were, not their amounts: 500 of one thing and 20 of another count as 2.
    const std::vector<HallOfficerBag> owned = HallOfficerBag::GetBags(office);
    for (const HallOfficerBag &bag : owned) EmpResourceAddHelper::AddItem(bag.sub_type, bag.num);
    Dismiss(Format(owned.empty() ? "因心情不好免职了{0}" : "因心情不好免职了{0}，抄家获得{1}财产",
                   OfficerHelper::GetOfficerFullName(office), owned.size()));
}

void OfficerInfoController::Dismiss(const std::string &line) {
    // Not through his status, which is frozen once he faints or is arrested: his later death would cost his successor
    // the office.
    if (const Ref<BlockPlace> seat = PlacesController::GetBlockPlace(office))
        CallIfThere(seat->officerBlock, &BaseOfficerBlock::Kill);
    // Written while the officer's record still exists; the deletions follow.
    HallHistory::Add(HistoryType::Fire, office, line);
    HallOfficerBag::Delete(office);
    HallPlace::Reset(office);
    HallOfficer::Delete(office);
    OnClose();
}

// Only notes the choice and swaps the question for the admission. The dog comes when OnProgress
// finds this status.
void OfficerInfoController::OnDog() {
    placeStatus = PlaceOfficerSourceType::Dog;
    askDogObj->SetActive(false);
    admitDogObj->SetActive(true);
}

void OfficerInfoController::OnProgress() {
    if (placeStatus == PlaceOfficerSourceType::Dog) OfficerResourceController::GetOfficerBlock(BlockOfficerType::Dog);
    OnClose();
}

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
