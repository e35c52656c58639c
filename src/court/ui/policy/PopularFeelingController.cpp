/*
 * Offers worship, relief and a campaign as ways to win back the people, each with its current
 * price. The prices are drawn at opening and again on a timer. A measure that goes through ends in
 * Finish, which closes the dialog and returns to the tasks. The callback hears true at closing,
 * whether or not a measure was taken.
 */
#include "court/ui/policy/PopularFeelingController.h"

#include <optional>

#include "court/events/Answering.h"
#include "court/ui/crisis/Measures.h"
#include "court/ui/kit/Counsel.h"
#include "court/ui/kit/Stats.h"
#include "data/player/ProcessRecorder.h"
#include "empire/records/EmpCity.h"
#include "empire/records/HallPlace.h"
#include "empire/records/Narration.h"
#include "empire/records/OfficerHelper.h"
#include "empire/records/TaskHelper.h"
#include "empire/sim/TaskPolicySoldierHelper.h"
#include "empire/sim/TaskPolicyWorshipHelper.h"
#include "engine/format.h"
#include "foundation/util/CallIfThere.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

COMPONENT_NAMED(PopularFeelingController, "ZurezaDeru.PopularFeelingController");

void PopularFeelingController::Show() {
    BaseDialogController::Show();
    DisplayPrices();
    // Comes before the new timer is set, so that opening the dialog again does not leave two
    // running.
    StopAll();
    Every(Counsel::RefreshSeconds, Counsel::RefreshSeconds, [this] { DisplayPrices(); });
}

void PopularFeelingController::DisplayPrices() {
    const Price worship = TaskPolicyWorshipHelper::PriceOfWorship(), relief = Measures::PriceOfRelief(),
                army = TaskPolicySoldierHelper::PriceOfArmy();
    tx_worship->text = Counsel::WithPrice("慎终追远，民德归厚。须用黄金和青铜器。", worship);
    tx_relief->text = Counsel::WithPrice("拨二十万斤粮食给百姓，民心立时回升。", relief);
    tx_campaign->text = Counsel::WithPrice("兴兵讨贼，打一场胜仗，以振人心。", army);
    // Starts from the terms for worship and takes in the other two, so one line speaks for all
    // three measures.
    LoanTerms loan = worship.loan;
    loan.Include(relief.loan);
    loan.Include(army.loan);
    tx_loan->text = loan.Line();
}

void PopularFeelingController::OnWorship() {
    Measures::Worship();
    Finish();
}

void PopularFeelingController::OnRelief() {
    // When this returns false the dialog stays open and another measure can be chosen.
    if (Measures::RelieveOrBorrow()) Finish();
}

void PopularFeelingController::OnPower() {
    ProcessRecorder::Clean();
    TaskPolicySoldierHelper::FoundArmy(true, true);
    EmpCity::Activation("已被侵占");
    TaskHelper::DefenceTaskStart("有盗贼逃入城中");
    Narrate("收复城池任务已开启");
    ShowNarration();
    Finish();
}

void PopularFeelingController::Finish() {
    // Closing also runs the callback, so the opener hears of it before the tasks come back.
    OnClose();
    Measures::BackToTasks();
}

void PopularFeelingController::Display(BlockOfficerType office) {
    const std::optional<HallPlace> seat = HallPlace::GetPlace(sub_type);
    // Without a seat nothing is written, and the former texts remain.
    if (!seat) return;
    const OfficerInfo info = OfficerHelper::GetOfficerInfo(office);
    tx_title->text = info.full_name;
    tx_info->text = info.info;
    tx_foodValue->text = Stats::Salary(seat->food);
    tx_goldValue->text = Format("<size=32>{0}金/</size>聘请", seat->gold);
}

void PopularFeelingController::OnClose() {
    CourtDialog::OnClose();
    CallIfThere(callback, true);
}

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
