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
    static std::vector<FiscalDeficitData> GetDatas();
    static std::vector<FiscalDeficitData> GetDefaultData();
};

struct TaskinfoData : CourtOption<ZurezaDeru::OfficerTaskType> {
    static std::vector<TaskinfoData> GetDatas();
    static std::vector<TaskinfoData> GetDefaultData();
};

struct FoodIncreaseData : CourtOption<ZurezaDeru::OfficerTaskType> {
    static std::vector<FoodIncreaseData> GetFoodIncreaseDatas();
    static std::vector<FoodIncreaseData> GetDefaultData();
};

}  // namespace Orvane::Game::Lumbrell
