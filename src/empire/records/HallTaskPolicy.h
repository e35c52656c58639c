// The national policies. `lv` counts how often one was carried out; each time it costs more and brings less.
#pragma once

#include <optional>
#include <string>
#include <vector>

#include "data/modes/CourtTypes.h"
#include "empire/records/BaseTask.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

class HallTaskPolicy : public BaseTask {
public:
    int task_policy_id = 0;
    // The success rate that the player is shown, as a fraction.
    float sr = 0;
    // Changes of land use, of arable land for each worker, and of the yield in per cent.
    float lur = 0, pcal = 0, yild = 0;
    float popul = 0;
    int soldier_num = 0;
    // Changes of what comes in each second.
    float food_grow = 0, gold_grow = 0, popul_grow = 0;
    float food_base = 0, gold_base = 0, popul_base = 0;
    // The seconds of a timed run, and how far it is from 0 to 1.
    float times = 0, prog_value = 0;
    int locked = 0, display = 0;

    MORE_FIELDS(BaseTask, task_policy_id, sr, lur, pcal, yild, popul, soldier_num, food_grow, gold_grow, popul_grow,
                food_base, gold_base, popul_base, times, prog_value, locked, display)
    KEY(task_policy_id)

    // The visible policy of a kind; the worship also when it is hidden.
    static std::optional<HallTaskPolicy> GetPolicy(OfficerTaskType type);
    // The worship, hidden or not.
    static std::optional<HallTaskPolicy> GetPolicyPolicyWorshipSystem();
    // The first visible policy that was not carried out yet.
    static std::optional<HallTaskPolicy> GetPolicy();
    // The visible policies.
    static std::vector<HallTaskPolicy> GetPolicys();
    // Those that were never carried out.
    static std::vector<HallTaskPolicy> GetPolicysNon();
    // Those that were.
    static std::vector<HallTaskPolicy> GetPolicysFinished();
    // Those whose timed run is under way.
    static std::vector<HallTaskPolicy> GetPolicysProgress();
    // The policies that bring more grain, the least used first.
    static std::vector<HallTaskPolicy> GetFoodIncreaseTaskPolicy();

    // Writes the row.
    static void Update(const HallTaskPolicy &policy);
    // Marks a policy as carried out once more and gives its row.
    static std::optional<HallTaskPolicy> Activation(OfficerTaskType officerTaskType);
    // Starts a timed run with the status `UnderWay`.
    static void Activation(OfficerTaskType type, int status);
    // Advances a timed run, and applies its gains at the end.
    static void OnProgress(HallTaskPolicy &policy);
    // Raises every success rate a little, up to 1.
    static void UpdateSuccessRate();
    // Makes every policy new again and hides the two that have no cell.
    static void Reset();

    // Costs and effects of the last execution, or with `isDisplay` of the next. The copy names no row.
    static HallTaskPolicy RealTaskPolicy(const HallTaskPolicy &taskPolicy, bool isDisplay);
    // Those of the next execution, without the level.
    static HallTaskPolicy RealTaskPolicyDisplay(const HallTaskPolicy &taskPolicy);
    // Those of the last execution by a harsher rule, which halves every effect.
    static HallTaskPolicy RealTaskPolicy2(const HallTaskPolicy &taskPolicy);
    // A line for each effect at the policy's level.
    static std::string GetRewardInfo(const HallTaskPolicy &policy);
};

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
