/*
 * Sells a stored policy for grain and gold. Show lists its costs and gains, and OnGet pays and
 * applies them. Each reads the policy anew through Stored, so no prices are kept between opening
 * and buying. The two walk the same Gains table, so the raises that are listed and those that are
 * granted come from one place.
 */
#include "court/ui/policy/WordFormationController.h"

#include <algorithm>
#include <string_view>

#include "app/menus/MainButton.h"
#include "data/modes/CourtTypes.h"
#include "data/player/EmpUser.h"
#include "data/purse/EmpResource.h"
#include "data/purse/EmpResourceUseHelper.h"
#include "empire/records/BaseTask.h"
#include "empire/records/HallTaskPolicy.h"
#include "engine/format.h"
#include "foundation/ui/Toast.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

COMPONENT_NAMED(WordFormationController, "ZurezaDeru.WordFormationController");

namespace {

// A figure of the nation that the policy may raise.
struct Gain {
    std::string_view name;
    // The member pointers pair a policy amount with the user's figure it raises, so one loop can
    // serve the whole table.
    float BaseTask::*amount;
    float EmpUser::*figure;
};
constexpr Gain Gains[] = {
    {"文明", &BaseTask::civil, &EmpUser::civil}, {"农业", &BaseTask::ap, &EmpUser::ap},
    {"廉洁", &BaseTask::hon, &EmpUser::hon},     {"武力", &BaseTask::pow, &EmpUser::pow},
    {"商业", &BaseTask::biz, &EmpUser::biz},     {"科技", &BaseTask::st, &EmpUser::st},
};

// The policy as it is stored, whatever its level.
HallTaskPolicy Stored() { return HallTaskPolicy::GetPolicy(OfficerTaskType::PolicyCivilWordFormation).value(); }

}  // namespace

void WordFormationController::Show() {
    BaseDialogController::Show();
    const HallTaskPolicy policy = Stored();
    tx_foodValue->text = Format("粮食：{0}<size=28>(斤)</size>", policy.food);
    tx_goldValue->text = Format("黄金：{0}<size=28>(两)</size>", policy.gold);
    tx_timeValue->text = Format("时间：{0}<size=28>(秒)</size>", policy.times);
    tx_info->text = "";
    for (const Gain &gain : Gains)
        if (policy.*gain.amount > 0) tx_info->text += Format("{0}：+{1}\n", gain.name, policy.*gain.amount);
}

void WordFormationController::OnGet() {
    // The dialog closes before the check, so a shortage leaves only the toast.
    OnClose();
    const HallTaskPolicy policy = Stored();
    // Both stocks are checked before either is spent, so lacking grain costs no gold. A stock
    // equal to the price is enough.
    if (policy.gold > EmpResource::GoldRealValue() || policy.food > EmpResource::FoodRealValue())
        return Toast::Show("当前资源不足！", 2);
    EmpResourceUseHelper::UseGold(policy.gold);
    EmpResourceUseHelper::UseFood(policy.food);
    // An amount below 0 must not lower a figure: -3 adds 0, while 2 adds 2.
    for (const Gain &gain : Gains) EmpUser::Data().*gain.figure += std::max(policy.*gain.amount, 0.f);
    EmpUser::Update();
    MenuActions::OnPolicyInfo();
}

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
