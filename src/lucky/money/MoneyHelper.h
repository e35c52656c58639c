// Collects what happens in a year of the life, and tells it in one sentence of the life log.
#pragma once

#include <string>
#include <vector>

#include "lucky/board/EffectRecords.h"

namespace Orvane::Game::Lumbrell::Lucky {

// A purchase, a class or a school of this year; repeats are summed.
struct StepData {
    PropType propType{};
    PropQualityType qualityType{};
    float value = 0;
    int num = 0;
    std::string name;
};

class MoneyHelper {
public:
    // Notes a fact of the birth.
    static void Add(const std::string &info) { initLists.push_back(info); }
    // Forgets those facts.
    static void ResetInit() { initLists.clear(); }
    // Notes that a symbol has come, if it is a purchase, a class or a school.
    static void Add(StepData stepData);
    // Forgets the events of the year.
    static void Reset();

    // Writes the sentence of an age into the log, from its events and from what the cells have earned.
    static void Messages(int age, int totalGold, const std::vector<EarningData> &earningDatas);

    // In the order in which they came.
    static inline std::vector<StepData> buyLogs, studyLogs, schoolLogs;
    static inline std::vector<std::string> initLists;

private:
    // The sentence of the first year, and that of any other.
    static std::string OnBorn(const std::vector<EarningData> &earningDatas);
    static std::string OnYear(int age, int totalGold, const std::vector<EarningData> &earningDatas);
};

}  // namespace Orvane::Game::Lumbrell::Lucky
