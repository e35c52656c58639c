#include "court/hall/hud/Advice.h"

#include <algorithm>
#include <optional>
#include <string_view>

#include "app/menus/Menus.h"
#include "court/ui/loans/Loans.h"
#include "data/purse/EmpResourceHelper.h"
#include "empire/CourtHooks.h"
#include "empire/records/EmpCity.h"
#include "empire/records/HallDebitHistory.h"
#include "empire/records/HallDisaster.h"
#include "empire/records/HallNote.h"
#include "empire/records/HallOfficer.h"
#include "empire/records/HallTask.h"
#include "empire/sim/GrainTax.h"
#include "empire/sim/LogicAgroProductivityController.h"
#include "empire/sim/LogicSalaryController.h"
#include "empire/sim/Price.h"
#include "empire/sim/TaskPolicySoldierHelper.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

namespace {

constexpr BlockOfficerType Treasurer = BlockOfficerType::QingZhiSuNeishi, Censor = BlockOfficerType::GongYuShiDafu;

// Whether the people starve.
bool IsFamine() {
    return LogicAgroProductivityController::GetHungerRate(false) > LogicAgroProductivityController::FamineRate;
}

// Whether they do because their harvest is taxed.
bool IsTaxFamine() { return IsFamine() && EmpResourceHelper::FoodTaxing() > 0; }

// Whether the store of untaxed people, whose land bears too little, won't last for a year.
bool IsLandPoor() {
    constexpr float MonthsInYear = 12;
    return EmpResourceHelper::FoodTaxing() <= 0 && LogicAgroProductivityController::IsFamineAhead(MonthsInYear);
}

// What the largest of the due debts comes to.
std::optional<Debits::Sum> LargestDue() {
    const auto debts = HallDebitHistory::GetDueDebits();
    return debts.empty() ? std::nullopt : std::optional(Debits::AmountDue(debts.front()));
}

// Whether the treasury lacks what is soon to be paid: the due debts, a missing army or censor, and the army's pay.
bool IsShortOfFunds() {
    constexpr int MonthsOfPay = 2;
    Price needs = TaskPolicySoldierHelper::IsArmyMissing() ? TaskPolicySoldierHelper::PriceOfArmy() : Price();
    if (const auto due = LargestDue()) needs.PayHonestly(due->gold, due->food);
    needs.Hire(Censor);
    const Bill bill = LogicSalaryController::ArmyBill();
    for (int month = 0; month < MonthsOfPay; ++month) needs.Pay(bill.gold, bill.food);
    return needs.isShort;
}

// Whether a debt is due for which a levy is either not needed or not enough.
bool IsDebtFirst() {
    const auto due = LargestDue();
    return due && (Debits::CanPay(*due) || !Debits::CanPay({due->food - GrainTax::Levy, due->gold - GrainTax::Levy}));
}

// Whether a debt is due that the treasury can pay or a video can end.
bool CanEndDebt() {
    const auto due = LargestDue();
    return due && (Debits::VideosLeft() > 0 || Debits::CanPay(*due));
}

// Whether a levy would fill the treasury without starving anybody.
bool IsTimeToLevy() { return !GrainTax::DoesLevyStarve() && !IsDebtFirst() && IsShortOfFunds(); }

constexpr std::string_view DebtDue = "债务到期，再不偿还，债主便要兴兵";
// Opens the due debts.
void OpenDebts() { Menus::Do("DueDebitInfosController"); }

constexpr Advice list[] = {
    {IsTaxFamine, "百姓在挨饿！把粮税减到零，否则饥民闯殿", [] { Menus::Do("TaxController"); }},
    {IsTimeToLevy, "国库不敷支用，加征一次可解燃眉之急", [] { Menus::Do("TaxController.Once"); }},
    {CanEndDebt, DebtDue, OpenDebts},
    {IsFamine, "百姓在挨饿！设法增产，否则饥民闯殿", [] { Menus::Do("FoodIncreaseController"); }},
    {[] { return HallNote::UnreadNoteNum() > 0; }, "案上有奏折待批，积压过多会遭弹劾",
     [] { Menus::Do("EmperorServiceController.ShowNotes"); }},
    {[] { return HallDisaster::UnreadNum() > 0; }, "灾民待赈，拨下钱粮可得民心",
     [] { Menus::Do("EmperorServiceController.ShowRelief"); }},
    {[] { return !HallOfficer::GetOfficer(Treasurer); }, "任命治粟内史，才有人替朝廷理财",
     [] { dialogHooks.showEnroll(Treasurer); }},
    {[] { return !HallOfficer::GetOfficer(Censor); }, "任命御史大夫，替陛下查办贪官",
     [] { dialogHooks.showEnroll(Censor); }},
    {TaskPolicySoldierHelper::IsArmyMissing, "朝廷尚无军队，筹建之后敌国才不敢相逼",
     [] { Menus::Do("FoundArmyController"); }},
    {IsLandPoor, "田地养不活百姓，趁存粮未尽设法增产", [] { Menus::Do("FoodIncreaseController"); }},
    // Nothing ends it today, so it must not hide what can be done.
    {[] { return LargestDue().has_value(); }, DebtDue, OpenDebts},
    {[] { return EmpCity::DefenceNum() > 0; }, "边城告急，出兵收复可得土地人口", [] { Menus::Do("RecaptureCity"); }},
    {[] { return HallTask::UndoTaskNum() > 0; }, "还有政务未办，看看任务吧", [] { Menus::Do("TaskInfoController"); }},
    {[] { return true; }, "天下无事，正好推行新政", [] { Menus::Do("PolicyInfoController"); }},
};

}  // namespace

const Advice &Advice::Current() {
    return *std::ranges::find_if(list, [](const Advice &advice) { return advice.applies(); });
}

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
