/*
 * Keeps the progress of the policies in the table and works out what an execution costs and
 * brings. The row holds the base figures, and Scaled derives those of a given execution in a copy,
 * so repeated calls do not add up. A policy is carried out at once by the Activation that raises
 * lv, or as a timed run that the other Activation starts and OnProgress advances until FinishRun
 * applies the gains. In the queries a status of -1 is new, 0 is under way and 1 or more is done.
 */
#include "empire/records/HallTaskPolicy.h"

#include <algorithm>
#include <string_view>

#include "data/player/EmpUser.h"
#include "empire/Db.h"
#include "empire/records/HallHistory.h"
#include "empire/sim/LogicFinanceController.h"
#include "engine/format.h"
#include "engine/maths.h"
#include "engine/time.h"
#include "foundation/util/TimeHelper.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

RECORD(HallTaskPolicy);

namespace {

using Policy = HallTaskPolicy;
using Figure = float Policy::*;

// The figures that Scaled treats by their sign. An effect that is neither here nor scaled by name
// in Scaled stays 0 in the copy.
constexpr Figure effects[] = {&Policy::civil,     &Policy::pow,       &Policy::biz,       &Policy::hon,
                              &Policy::st,        &Policy::ap,        &Policy::ppf,       &Policy::lur,
                              &Policy::food_grow, &Policy::gold_grow, &Policy::popul_grow};

// What each further execution does to the figures of a policy.
struct Scaling {
    // Factors for one step: cost for gold and food, gain for effects above 0, loss for the other
    // effects.
    float cost, gain, loss;
};
// Usual doubles the costs, leaves 75% of a gain and makes a loss a third larger. Harsh halves
// losses as well as gains.
constexpr Scaling Usual{2, 0.75f, 1 / 0.75f}, Recruiting{1.2f, Usual.gain, Usual.loss}, Harsh{2, 0.5f, 0.5f};
// Applies to pcal and yild under every scaling and whatever their sign.
constexpr float FieldGain = 0.5f;
// Costs and losses stop growing here, far beyond any treasury, so that they stay numbers.
constexpr float Largest = 1e15f;

// The figures of a policy after so many further executions.
Policy Scaled(const Policy &row, int steps, const Scaling &scaling) {
    // Starts from defaults, so the key stays 0 and fields such as status and times are not carried
    // over; read those from the row itself.
    Policy copy;
    copy.soldier_num = row.soldier_num;
    copy.name = row.name;
    copy.officer_type_req = row.officer_type_req;
    copy.officer_type_opt = row.officer_type_opt;
    // With no steps, or a negative number of them, the figure stays as stored. The limit is
    // applied after each step, so a long run of doublings cannot reach infinity.
    const auto scale = [&](Figure figure, float factor) {
        copy.*figure = row.*figure;
        for (int step = 0; step < steps; ++step) copy.*figure = std::clamp(copy.*figure * factor, -Largest, Largest);
    };
    scale(&Policy::gold, scaling.cost);
    scale(&Policy::food, scaling.cost);
    scale(&Policy::pcal, FieldGain);
    scale(&Policy::yild, FieldGain);
    // The sign comes from the stored row. Over two usual steps a gain of 0.04 shrinks to 0.03 and
    // then 0.0225, while a loss of -0.03 grows to -0.04 and then about -0.053. A 0 takes the loss
    // factor and stays 0.
    for (const Figure effect : effects) scale(effect, row.*effect > 0 ? scaling.gain : scaling.loss);
    return copy;
}

// Applies the gains of a timed run that has ended.
void FinishRun(Policy &policy) {
    // Cuts losses to 0, so the end of a timed run can only add to the nation's figures.
    const auto gain = [](float value) { return std::max(value, 0.f); };
    // Changes the caller's object only; OnProgress writes it to the table afterwards.
    policy.status = Policy::Done;
    EmpUser::PowerUpdate(gain(policy.civil), gain(policy.pow), gain(policy.hon), gain(policy.st), gain(policy.biz),
                         gain(policy.ap));
    if (policy.food_grow > 0) LogicFinanceController::TaxFoodGrow(ToInt(policy.food_grow));
    if (policy.gold_grow > 0) LogicFinanceController::TaxGoldGrow(ToInt(policy.gold_grow));
    HallHistory::OnPolicyFinished(policy);
}

// The visible policies that the rest of a query selects.
std::vector<Policy> Visible(const std::string &rest) {
    // The text goes straight behind a WHERE condition, so it has to begin with AND or ORDER BY.
    return Db().List<Policy>("SELECT * FROM HallTaskPolicy WHERE display > 0 " + rest);
}

}  // namespace

std::optional<Policy> HallTaskPolicy::GetPolicy(OfficerTaskType type) {
    // The second parameter is the result of the comparison: it is true for the worship alone and
    // then lifts the condition on display.
    return Db().First<Policy>("SELECT * FROM HallTaskPolicy WHERE officer_task_type = ? AND (display > 0 OR ?)", type,
                              type == OfficerTaskType::PolicyWorshipSystem);
}

std::optional<Policy> HallTaskPolicy::GetPolicyPolicyWorshipSystem() {
    return GetPolicy(OfficerTaskType::PolicyWorshipSystem);
}

std::optional<Policy> HallTaskPolicy::GetPolicy() {
    return Db().First<Policy>("SELECT * FROM HallTaskPolicy WHERE status < 1 AND display > 0 ORDER BY task_policy_id");
}

std::vector<Policy> HallTaskPolicy::GetPolicys() { return Visible("ORDER BY officer_task_type, status"); }
std::vector<Policy> HallTaskPolicy::GetPolicysNon() { return Visible("AND status = -1 ORDER BY officer_task_type"); }
std::vector<Policy> HallTaskPolicy::GetPolicysFinished() { return Visible("AND status >= 1 ORDER BY task_policy_id"); }
std::vector<Policy> HallTaskPolicy::GetPolicysProgress() { return Visible("AND status = 0"); }

std::vector<Policy> HallTaskPolicy::GetFoodIncreaseTaskPolicy() {
    // Does not look at display, so hidden policies are listed too. Among equal lv the higher sort
    // comes first, then the lower key.
    return Db().List<Policy>("SELECT * FROM HallTaskPolicy WHERE gp = 1 ORDER BY lv, sort DESC, task_policy_id");
}

void HallTaskPolicy::Update(const Policy &policy) { Db().Update(policy); }

std::optional<Policy> HallTaskPolicy::Activation(OfficerTaskType officerTaskType) {
    auto policy = GetPolicy(officerTaskType);
    if (!policy) return {};
    policy->locked = 0;
    policy->status = Done;
    // Raised before the row is returned, so RealTaskPolicy without isDisplay gives the figures of
    // this very execution: the first has lv 1, takes no step and costs the base figures.
    ++policy->lv;
    Update(*policy);
    return policy;
}

void HallTaskPolicy::Activation(OfficerTaskType type, int status) {
    auto policy = GetPolicy(type);
    if (!policy) return;
    policy->play_d = TimeHelper::PlayMonth();
    policy->status = status;
    policy->play_at = TimeHelper::GetTimeStamp10();
    Update(*policy);
}

void HallTaskPolicy::OnProgress(Policy &policy) {
    constexpr float JustBegun = 0.01f;
    if (policy.status != UnderWay) return;
    // Measures up to the stamp of the previous call, not up to now. With play_at 1000, updated_at
    // 1030 and times 60 it gives 0.5. A stamp from before the start gives a negative value, shown
    // below as JustBegun. A run without a length counts as complete.
    const float done = policy.times > 0 ? float(policy.updated_at - policy.play_at) / policy.times : 1;
    // Must come before Update, which then stores Done with the rest, so a later call with the
    // fresh row returns at the top. An old copy that still says UnderWay would apply the gains
    // again.
    if (done >= 1) FinishRun(policy);
    policy.prog_value = done < 0 ? JustBegun : std::min(done, 1.f);
    policy.updated_at = TimeHelper::GetTimeStamp10();
    Update(policy);
}

void HallTaskPolicy::UpdateSuccessRate() {
    for (Policy &policy : Visible("AND sr < 1")) {
        // Dividing by the key makes later policies rise more slowly: key 1 gains at most 0.1 a
        // call, key 10 at most 0.01. Keys must not be 0. A row that has reached 1 is no longer
        // selected.
        policy.sr = std::min(policy.sr + Random::Range(0.01f, 0.1f) / float(policy.task_policy_id), 1.f);
        Update(policy);
    }
}

void HallTaskPolicy::Reset() {
    // With lv at 0, the next execution costs the base figures again.
    Db().Execute("UPDATE HallTaskPolicy SET status = -1, lv = 0, display = iif(task_policy_id IN (1, 8), -1, 1)");
}

Policy HallTaskPolicy::RealTaskPolicy(const Policy &taskPolicy, bool isDisplay) {
    const bool recruits = taskPolicy.officer_task_type == OfficerTaskType::PolicyFarmerToSoldier;
    // A policy with lv 3 and a base cost of 100 gold took two steps for its last execution, 400,
    // and takes three for the next, 800. Recruiting multiplies by 1.2 instead, which gives 144 and
    // 172.8.
    Policy copy = Scaled(taskPolicy, isDisplay ? taskPolicy.lv : taskPolicy.lv - 1, recruits ? Recruiting : Usual);
    copy.lv = taskPolicy.lv;
    return copy;
}

Policy HallTaskPolicy::RealTaskPolicyDisplay(const Policy &taskPolicy) {
    Policy copy = RealTaskPolicy(taskPolicy, true);
    copy.lv = 0;
    return copy;
}

Policy HallTaskPolicy::RealTaskPolicy2(const Policy &taskPolicy) {
    // The copy keeps the default lv of 0, unlike the one from RealTaskPolicy.
    Policy copy = Scaled(taskPolicy, taskPolicy.lv - 1, Harsh);
    copy.yild = 0;
    return copy;
}

std::string HallTaskPolicy::GetRewardInfo(const Policy &policy) {
    struct Line {
        std::string_view name;
        double value;
        std::string_view unit;
    };
    // The number of soldiers is the same at every level, since Scaled copies it without a factor.
    const Policy real = RealTaskPolicy(policy, false);
    // Fractions are multiplied by 100 to be shown in per cent; yild is already in per cent.
    const Line all[] = {
        {"文明", real.civil * 100.0, "%"},      {"武力", real.pow * 100.0, "%"}, {"民心", real.ppf * 100.0, "%"},
        {"农业", real.ap * 100.0, "%"},         {"科技", real.st * 100.0, "%"},  {"廉洁", real.hon * 100.0, "%"},
        {"商业", real.biz * 100.0, "%"},        {"土地", real.lur * 100.0, "%"}, {"亩产量", real.yild, "%"},
        {"粮食", real.food_grow, "/秒"},        {"黄金", real.gold_grow, "/秒"}, {"人口", real.popul_grow, "/秒"},
        {"士兵", double(real.soldier_num), ""},
    };
    std::vector<std::string> lines;
    // Effects of 0 get no line. Only the plus sign is added here, as a negative number brings its
    // own.
    for (const auto &[name, value, unit] : all)
        if (value != 0) lines.push_back(Format("{0}:{1}{2}{3}", name, value > 0 ? "+" : "", Shown(value), unit));
    return Join(lines, "\n");
}

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
