// The remedies that the court offers as buttons when gold, safety or food run short. Each class has them all and picks
// up to three by the state of the empire.
#pragma once

#include <string>
#include <vector>

#include "data/modes/CourtTypes.h"

namespace Orvane::Game::Lumbrell {

template <class Type> struct CourtOption {
    // The task or policy that the button starts.
    Type type;
    std::string name, info;
};

struct FiscalDeficitData : CourtOption<ZurezaDeru::TaskType> {
    // Every remedy for a deficit.
    static std::vector<FiscalDeficitData> GetDatas();
    // Those that fit the empire now.
    static std::vector<FiscalDeficitData> GetDefaultData();
};

struct TaskinfoData : CourtOption<ZurezaDeru::OfficerTaskType> {
    // Every remedy for an unsafe empire.
    static std::vector<TaskinfoData> GetDatas();
    // Those that fit it now.
    static std::vector<TaskinfoData> GetDefaultData();
};

struct FoodIncreaseData : CourtOption<ZurezaDeru::OfficerTaskType> {
    // Every remedy for hunger.
    static std::vector<FoodIncreaseData> GetFoodIncreaseDatas();
    // Those that fit the empire now.
    static std::vector<FoodIncreaseData> GetDefaultData();
};

}  // namespace Orvane::Game::Lumbrell
