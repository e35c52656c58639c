/*
 * Keeps the integrity in the player's data and derives the corruption rate from it. Honest turns
 * actions into changes, and these go through AddHonestValue, which stores, saves and then tells
 * them. The rate is worked out from the current integrity on each call, so a change shows in it at
 * once.
 */
#include "empire/sim/LogicHonestController.h"

#include <cmath>

#include "data/player/EmpUser.h"
#include "empire/sim/Bands.h"
#include "empire/sim/LogicPopularFeelingController.h"
#include "engine/time.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru::LogicHonestController {

namespace {

constexpr Band bands[] = {
    {10, "腐败至极,国家名存实亡"},
    {20, "百姓深感绝望偷偷运输钱粮、偷渡他国"},
    {30, "官吏贪污受贿的越来越大胆,数额惊人"},
    {40, "靠出卖官职来搜刮财富"},
    {50, "人人都心照不宣"},
    {60, "官员开始贪得无厌"},
    {70, "贪腐风气开始弥漫"},
    {80, "偶尔出现贪腐事件"},
    {90, "官场清廉,人人洁身自好"},
    {100, "社会和谐,文官不贪财,武将不惧死"},
};

// No line uses {0}, the reason, since AddHonestValue passes an empty one.
constexpr ChangeLines lines{
    .fallHigh = {"廉洁大降{1:N0}%", "廉洁降低{1:N0}%"},
    .fallLow = {"廉洁大降{1:N0}%,当前为{2:N0}点,{3}", "廉洁降低{1:N0}%,当前为{2:N0}点,{3}"},
    .riseHigh = {"廉洁大增{1:N0}%,当前为{2:N0}点,{3}", "廉洁增加{1:N0}%,当前为{2:N0}点,{3}"},
    .riseLow = {"廉洁大增{1:N0}%点", "廉洁增加{1:N0}%点"},
};

// Raises the integrity by the censor's work, which pleases the people too.
void CleanUp(float gain) {
    AddHonestValue(gain);
    // With TaskType::Empty, PPF applies the given amount itself instead of drawing one from its
    // table.
    LogicPopularFeelingController::PPF(TaskType::Empty, Random::Range(0.01f, 0.05f));
}

}  // namespace

float GetCorruptionRate() {
    // Rounded, so that an integrity of 0.7 gives exactly 1 and nothing is embezzled.
    constexpr double Precision = 1e4;
    // An integrity of 0.5 gives 3 and one of 0.6 gives 2; above 0.8 the result is negative, hence
    // the lower limit that payers apply.
    return float(std::round((0.8 - GetHonest()) * 10 * Precision) / Precision);
}

float GetHonest() { return EmpUser::Data().hon; }

void AddHonestValue(float value) {
    EmpUser::Data().hon += value;
    EmpUser::Update();
    lines.Tell("", value, GetHonest(), Status());
}

float Honest(TaskType taskType, OfficerTaskType officerTaskType) {
    // The checks are independent, so one call can apply both an officer's task and a court action;
    // a pair that matches none changes nothing and only reads the integrity.
    if (officerTaskType == OfficerTaskType::GongYuShiTaskCorruption) CleanUp(Random::Range(0.01f, 0.1f));
    if (officerTaskType == OfficerTaskType::GongYuShiDafuTaskCensorate) CleanUp(0.1f);
    if (taskType == TaskType::WorshipSystem) AddHonestValue(0.1f);
    if (taskType == TaskType::TaxForce) AddHonestValue(-Random::Range(0.25f, 0.35f));
    if (taskType == TaskType::Tax) AddHonestValue(-0.1f);
    return GetHonest();
}

std::string Status() { return BandOf(bands, GetHonest()); }

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru::LogicHonestController
