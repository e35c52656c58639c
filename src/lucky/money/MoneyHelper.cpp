/*
 * Sorts the year's new symbols into purchases, classes and schools, and turns them into a line for
 * the life log and the board. Add files each event by its type, and Messages then picks the
 * sentence for the age. Messages leaves the lists as they are, so Reset has to come before the
 * next year's events, or the old ones are told again. The facts of the birth are kept apart and
 * have a reset of their own.
 */
#include "lucky/money/MoneyHelper.h"

#include "engine/format.h"
#include "foundation/util/Logs.h"
#include "foundation/util/Utils.h"
#include "lucky/board/BoardView.h"
#include "lucky/money/MoneyLogsController.h"
#include "lucky/records/Amounts.h"

namespace Orvane::Game::Lumbrell::Lucky {

namespace {

using Steps = std::vector<StepData>;
using enum PropType;

// Ages 0 and 1 get the sentence of the birth, and 2 is the first with a plain one. From 7 on,
// classes are worded as extra lessons.
constexpr int FirstPlainAge = 2, SchoolAge = 7;

// The types from `first` to `last`, and the list that their events go to.
struct EventRange {
    PropType first, last;
    Steps &logs;
};
// Ranges follow the order of the PropType values, so a type inserted between two ends joins that
// list. Equal ends stand for a single type.
const EventRange eventRanges[] = {
    {BabyYiFu, BabyYingErChe, MoneyHelper::buyLogs},
    {ChildShangYi, ChildWanJuBaiXueGongZhu, MoneyHelper::buyLogs},
    {StudentShuBao, StudentXiaoFu, MoneyHelper::buyLogs},
    {ElecPingBanDianNao, ElecYouXiJi, MoneyHelper::buyLogs},
    {ChildGangQin, ChildWuDao, MoneyHelper::studyLogs},
    {StudentBuKeYingYu, StudentBuKeYinYue, MoneyHelper::studyLogs},
    {ChildYouErYuan, ChildYouErYuan, MoneyHelper::schoolLogs},
    {PrimarySchool, PrimarySchool, MoneyHelper::schoolLogs},
    {MiddleSchool, MiddleSchool, MoneyHelper::schoolLogs},
    {University, University, MoneyHelper::schoolLogs},
};

// The names of a list, each put into a pattern.
template <class List> std::string Each(const List &list, std::string_view pattern) {
    std::string text;
    for (const auto &entry : list) text += Format(pattern, entry.name);
    return text;
}

// The gold of some events.
int GoldOf(const Steps &steps) {
    int gold = 0;
    for (const StepData &step : steps) gold = Sum(gold, ToInt(step.value));
    return gold;
}

}  // namespace

void MoneyHelper::Add(StepData stepData) {
    const auto range = std::ranges::find_if(eventRanges, [&stepData](const EventRange &each) {
        return IsWithin(stepData.propType, each.first, each.last);
    });
    // A type outside these ranges only leaves a line in the debug log and does not appear in the
    // year's sentence.
    if (range == std::end(eventRanges)) return Logs::Log("Add propType =" + EnumName(stepData.propType));
    const auto held = std::ranges::find(range->logs, stepData.propType, &StepData::propType);
    // A repeat keeps the first event's name and place: two purchases of one type at 30 each become
    // one entry with value 60 and num 2.
    if (held != range->logs.end()) {
        held->value += stepData.value;
        ++held->num;
        return;
    }
    stepData.num = 1;
    range->logs.push_back(std::move(stepData));
}

void MoneyHelper::Reset() {
    for (Steps *logs : {&buyLogs, &studyLogs, &schoolLogs}) logs->clear();
}

void MoneyHelper::Messages(int age, int totalGold, const std::vector<EarningData> &earningDatas) {
    const std::string line =
        Format("{0}岁：{1}", age, age < FirstPlainAge ? OnBorn(earningDatas) : OnYear(age, totalGold, earningDatas));
    MoneyLogsController::Push(line);
    boardView->DebugInfo(line);
}

std::string MoneyHelper::OnBorn(const std::vector<EarningData> &earningDatas) {
    float cost = 0;
    // If several earnings carry this reason, the last one sets the cost. If none does, the cost
    // stays 0.
    for (const EarningData &earning : earningDatas)
        if (earning.reason.find("出生消费") != std::string::npos) cost = std::abs(float(earning.value));
    return "<婴儿>我出生了，" + Join(initLists, "，") + "，在医院花了" + Utils::FamatNumber1(cost) + "<金币>";
}

std::string MoneyHelper::OnYear(int age, int totalGold, const std::vector<EarningData> &earningDatas) {
    std::string text = Each(schoolLogs, "上了{0}<{0}>。");
    if (!studyLogs.empty())
        text += Format(age < SchoolAge ? "报了<{0}>培训班。" : "因学习成绩较差给我报了<{0}>辅导班。",
                       Each(studyLogs, ",{0}"));
    if (!buyLogs.empty()) text += "购买" + Each(buyLogs, "<{0}>") + "。";
    const std::string costs = earningDatas.empty() ? "" : Each(earningDatas, "<{0}>") + "等费用";
    // With 50 earned, a school at -30 and purchases at -40, the sum is -20. It fails the test
    // below, so the last line tells it as 20, without the sign. A sum of 0 goes the same way.
    const int sum = Sum(Sum(totalGold, GoldOf(schoolLogs)), Sum(GoldOf(studyLogs), GoldOf(buyLogs)));
    if (sum >= 1) return text + Format("{0}赚了:{1}", costs, sum);
    return text + costs + "总计:" + Utils::FamatNumber0(std::abs(float(sum)));
}

}  // namespace Orvane::Game::Lumbrell::Lucky
