/*
 * Presents one policy and carries it out on request. Show looks the policy up by its kind, writes
 * the texts that stay fixed, and then keeps the stock and the price current on a timer. Only the
 * kind is stored, so the price and the execution are worked out from it anew. After the execution
 * the opener is told, the dialog closes, and the narration comes last.
 */
#include "court/ui/policy/PolicyRuleController.h"

#include <algorithm>
#include <cmath>
#include <optional>
#include <string_view>
#include <utility>

#include "court/events/Answering.h"
#include "court/ui/kit/Counsel.h"
#include "court/ui/policy/ItemViewPolicy.h"
#include "data/modes/HallThingAble.h"
#include "data/player/ProcessRecorder.h"
#include "data/purse/EmpResource.h"
#include "empire/records/OfficerHelper.h"
#include "empire/records/TaskHelper.h"
#include "empire/sim/LogicLandController.h"
#include "empire/sim/TaskPolicyHelper.h"
#include "engine/format.h"
#include "foundation/util/CallIfThere.h"
#include "foundation/util/Utils.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

COMPONENT_NAMED(PolicyRuleController, "ZurezaDeru.PolicyRuleController");

namespace {

// Writes a cost into its line, which is left out when there is none.
void ShowCost(const Ref<Text> &text, std::string_view pattern, float cost) {
    // The sign is dropped here because the patterns bring their own minus where one is wanted.
    text->text = Format(pattern, Utils::FamatNumber(std::abs(cost)));
    // Hides the parent and not just the text, so that the whole line disappears.
    text->object->Parent()->SetActive(cost != 0);
}

// The chance of success, which the jade ruyi makes five times as good.
std::string SuccessRate(float sr) {
    // A rate of 0.15 gives 75% with the ruyi and 15% without. From 0.2 up the ruyi reaches the cap
    // of 100%.
    if (HallThingAble::IsRuyi()) return Format("成功率：{0:N0}%", std::min(sr * 500, 100.f));
    return Format("预测成功率：{0:N0}%", sr * 100);
}

}  // namespace

std::string PolicyRuleController::Effects(const HallTaskPolicy &policy) {
    struct Change {
        std::string_view name;
        float value;
        std::string_view unit;
    };
    // Shares are stored as fractions and multiplied by 100; the growth per second and the soldiers
    // are shown as stored.
    const Change changes[] = {
        {"文明", policy.civil * 100, "%"}, {"民心", policy.ppf * 100, ""},     {"农业", policy.ap * 100, "%"},
        {"科技", policy.st * 100, "%"},    {"廉洁", policy.hon * 100, "%"},    {"武力", policy.pow * 100, "%"},
        {"商业", policy.biz * 100, "%"},   {"土地", policy.lur * 100, "%"},    {"粮食", policy.food_grow, "/秒"},
        {"黄金", policy.gold_grow, "/秒"}, {"人口", policy.popul_grow, "/秒"}, {"士兵", float(policy.soldier_num), ""},
    };
    std::string lines;
    // Changes of zero get no line. The sign is written apart from the amount, so a civil of -0.05
    // becomes "文明：-5%".
    for (const auto &[name, value, unit] : changes)
        if (value != 0) lines += Format("{0}：{1}{2:N0}{3}\n", name, value > 0 ? "+" : "-", std::abs(value), unit);
    // Kept out of the table because it needs two decimals, and only a gain is listed.
    if (policy.pcal > 0) lines += Format("人均可耕地：+{0:N2}亩\n", policy.pcal);
    return lines;
}

void PolicyRuleController::Show(OfficerTaskType kind, std::function<void(bool)> executed) {
    const std::optional<HallTaskPolicy> policy = HallTaskPolicy::GetPolicy(kind);
    // The dialog's object already exists when Show is called, so it is destroyed instead of being
    // left unopened.
    if (!policy) return Destroy(object);
    // Has to be set before DisplayPrice, which asks for the price of this kind.
    officerTaskType = kind;
    callback = std::move(executed);
    Display(*policy);
    BaseDialogController::Show();
    DisplayPrice();
    Every(Counsel::RefreshSeconds, Counsel::RefreshSeconds, [this] { DisplayPrice(); });
}

void PolicyRuleController::DisplayPrice() {
    tx_resInfo->text = Format("库存粮食:{0},黄金:{1}", Utils::FamatNumber2(EmpResource::FoodRealValue()),
                              Utils::FamatNumber2(EmpResource::GoldRealValue()));
    const Price price = TaskPolicyHelper::PriceOf(officerTaskType);
    Counsel::ShowPriceAndLoan(tx_price, price);
    Counsel::Recommend(btn_execute, !price.isShort && officerTaskType != OfficerTaskType::PolicyTaxAddIncome);
}

void PolicyRuleController::Display(const HallTaskPolicy &policy) {
    // Grain, gold, effects and title come from this next execution, while people, time and chance
    // are read from the policy passed in.
    const HallTaskPolicy next = HallTaskPolicy::RealTaskPolicy(policy, true);
    ShowCost(tx_foodValue, "粮食：-{0}<size=28></size>", next.food);
    ShowCost(tx_goldValue, "黄金：-{0}<size=28></size>", next.gold);
    ShowCost(tx_populValue, "人口：-{0}<size=28></size>", policy.popul);
    ShowCost(tx_timeValue, "时间：{0}<size=28></size>", policy.times);
    tx_officer->text = Format("责任人：{0}", OfficerHelper::GetOfficerFullName(policy.officer_type_req));
    tx_info->text = policy.info.empty() ? policy.note : policy.info;
    tx_result->text = Effects(next);
    tx_sr->text = SuccessRate(policy.sr);
    tx_title->text = next.name;
    im_field->picture = PictureOfPolicy(policy.officer_task_type);
}

void PolicyRuleController::OnExecute() {
    ProcessRecorder::Clean();
    TaskPolicyHelper::Execute(officerTaskType);
    TaskHelper::PolicyTaskFinished(officerTaskType);
    LogicLandController::Init(false);
    OnProgressFinished();
    // Last, because closing a dialog lets the court go on.
    ShowNarration();
}

void PolicyRuleController::OnProgressFinished() {
    tx_execute->text = "已完成";
    // The callback is called only here, so closing the dialog without executing tells the opener
    // nothing. It runs before OnClose, while the dialog is still open.
    CallIfThere(callback, true);
    OnClose();
}

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
