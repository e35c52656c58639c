/*
 * Keeps the people's feeling in the player's data and lets a low one end in riots. PPF turns an
 * action into a change and leaves its reason in Court(), from where AddPPFValue takes it for the
 * message after saving. Independently of that, Watch runs on a timer, compares the feeling with
 * the table of uprisings and sends rioters through LogicMobController, whose famine check in turn
 * lowers the feeling through PPF.
 */
#include "empire/sim/LogicPopularFeelingController.h"

#include <algorithm>
#include <cmath>
#include <string_view>

#include "data/player/EmpUser.h"
#include "empire/records/CourtState.h"
#include "empire/records/HallTask.h"
#include "empire/records/HallUrgentTask.h"
#include "empire/sim/Bands.h"
#include "empire/sim/LogicController.h"
#include "empire/sim/LogicMobController.h"
#include "engine/format.h"
#include "engine/time.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

COMPONENT_NAMED(LogicPopularFeelingController, "ZurezaDeru.LogicPopularFeelingController");

namespace {

constexpr Band bands[] = {
    {0, "心如死灰"},  {10, "以死抗争"}, {20, "奋起反抗"}, {30, "怨声载道"}, {40, "离心离德"},  {50, "心存不满"},
    {60, "马马虎虎"}, {70, "安居乐业"}, {80, "热烈拥护"}, {90, "忠心耿耿"}, {100, "圣人降世"},
};

constexpr ChangeLines lines{
    .fallHigh = {"{0}民心大降{1:N0}%", "{0}民心降低{1:N0}%"},
    .fallLow = {"{0}民心大降{1:N0}%,当前为{2:N0}点,{3}", "{0}民心降低{1:N0}%,当前为{2:N0}点,{3}"},
    .riseHigh = {"{0}民心大增{1:N0}%,当前为{2:N0}点,{3}", "{0}民心增加{1:N0}%,当前为{2:N0}点,{3}"},
    .riseLow = {"{0}民心大增{1:N0}%", "{0}民心回升{1:N0}%,当前为{2:N0}点,{3}"},
};

// The random change that an action brings.
struct Reaction {
    TaskType action;
    float low, high;
    std::string_view reason;
};

// The first number must be the lower one, so for losses the larger loss stands first. A row
// without a reason leaves it empty in the message.
constexpr Reaction reactions[] = {
    {TaskType::DisasterRelief, 0.1f, 0.12f},
    {TaskType::Tax, -0.08f, -0.03f},
    {TaskType::TaxRate, -0.08f, -0.02f},
    {TaskType::TaxForce, -0.12f, -0.05f},
    {TaskType::Disaster, -0.2f, -0.1f, "发生自然灾"},
};

// At a feeling of up to so much, rioters come when a draw below 100 exceeds a number.
struct Uprising {
    float feeling;
    int drawAbove, rioters;
    std::string_view reason;
};

// Must stay sorted by rising feeling, because Watch takes the first row that fits. The draw runs
// from 0 to 99, so -1 makes the uprising certain, while 30 lets it happen in 69 of 100 looks.
constexpr Uprising uprisings[] = {
    {0, -1, 80, "{0},发生大规模叛乱"},
    {0.1f, 30, 60, "民心过低,{0},发生大规模叛乱"},
    {0.2f, 60, 30, "民众{0},发生叛乱"},
    {0.3f, 80, 10, "民众{0},发生叛乱"},
};

// Counts a worship, which impresses less each time, and gives what it adds to the feeling.
float Worship() {
    auto task = HallTask::GetTaskByTaskType(TaskType::WorshipSystem);
    // Read before the count goes up, so the first worship adds the full 0.1, the second 0.06 and
    // the third 0.036. Without a task nothing is counted and each worship adds 0.1.
    const int before = task ? task->num : 0;
    LogicCivilizationController::GetCivil(TaskType::WorshipSystem, OfficerTaskType::Empty);
    if (task) {
        ++task->num;
        HallTask::Update(*task);
    }
    return float(0.1 * std::pow(0.6, before));
}

}  // namespace

void LogicPopularFeelingController::FirstFrame() {
    constexpr float WatchSeconds = 10;
    Every(WatchSeconds, WatchSeconds, Watch);
}

float LogicPopularFeelingController::PPF(TaskType taskType, float ppfv) {
    constexpr float UsualAnswer = 0.1f;
    // The reason outlives the call in Court(); without this, a worship after a disaster would be
    // told with the disaster's reason.
    Court().PPFReason.clear();
    if (taskType == TaskType::Empty || taskType == TaskType::WorshipSystem) {
        const float change = taskType == TaskType::Empty ? ppfv : Worship();
        AddPPFValue(change);
        return change;
    }
    if (const auto reaction = std::ranges::find(reactions, taskType, &Reaction::action);
        reaction != std::end(reactions)) {
        // Has to be set before AddPPFValue, which reads it for the message.
        Court().PPFReason = reaction->reason;
        AddPPFValue(Random::Range(reaction->low, reaction->high));
    }
    // Reached by table actions and unknown ones alike, so this answer is not the change that was
    // applied.
    return UsualAnswer;
}

float LogicPopularFeelingController::PPFValue() { return EmpUser::Data().ppf; }

void LogicPopularFeelingController::AddPPFValue(float value) {
    EmpUser::Data().ppf += value;
    EmpUser::Update();
    lines.Tell(Court().PPFReason, value, PPFValue(), Status());
}

std::string LogicPopularFeelingController::Status() { return BandOf(bands, PPFValue()); }

void LogicPopularFeelingController::Watch() {
    const auto uprising =
        std::ranges::find_if(uprisings, [](const Uprising &one) { return PPFValue() <= one.feeling; });
    // A feeling of 0.15 finds the row for 0.2, so a draw above 60 sends 30 rioters. Above 0.3 no
    // row fits and nothing is drawn.
    if (uprising == std::end(uprisings) || RandCorrection() <= uprising->drawAbove) return;
    AddInsurgency(uprising->rioters, Format(uprising->reason, Status()), MobType::Murder);
}

void LogicPopularFeelingController::AddInsurgency(int num, const std::string &reason, MobType mobType,
                                                  int delay_second) {
    // The cast relies on MobType and UrgentTaskType using the same numbers for the same kinds, so
    // the two must be changed together.
    LogicMobController::AddMob(num, reason, UrgentTaskType(mobType), delay_second);
}

int LogicPopularFeelingController::RandCorrection() { return Random::Range(0, 100); }

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
