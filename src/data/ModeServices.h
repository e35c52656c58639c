// What the shared data wants of modes that stand above it. Each mode fills its own; until then these do the least that
// keeps the purse right.
#pragma once

#include <functional>
#include <map>
#include <optional>
#include <string>
#include <vector>

#include "data/BlockPropType.h"
#include "data/CourtTypes.h"

namespace Orvane::Game::Lumbrell::ModeServices {

// ---- Defence: sets the running level's number; starts the level's data anew.
inline std::function<void(int)> defenceLevelId = [](int) {};
inline std::function<void()> restartDefenceLevel = [] {};
// Soldiers without work, and gold for the running level.
inline std::function<int()> idleSoldiers = [] { return 0; };
inline std::function<void(int)> addLevelGold = [](int) {};
// What the idioms of the running level bring in all: forgotten when a level is read, then added to.
inline std::function<void()> resetLevelItems = [] {};
inline std::function<void(BlockPropType, int)> addLevelItem = [](BlockPropType, int) {};
// Makes an ability available, and shows a text above the board to developers.
inline std::function<void(BlockPropType)> activateAbility = [](BlockPropType) {};
inline std::function<void(const std::string &)> showTips = [](const std::string &) {};

// ---- Court
// Shows a line in the hall's information bar.
inline std::function<void(const std::string &)> hallInfo = [](const std::string &) {};
// Land or people have changed: works out what the land yields.
inline std::function<void()> landChanged = [] {};
// The goods that the open order to the miners asks for, and the order's end.
inline std::function<std::optional<std::map<BlockPropType, int>>()> minerOrder = [] {
    return std::optional<std::map<BlockPropType, int>>();
};
inline std::function<void()> minerOrderDone = [] {};
// How many cities the empire holds beside its capital.
inline std::function<int()> controlledCities = [] { return 0; };
// Whether a city waits to be won.
inline std::function<bool()> hasCityToWin = [] { return false; };
// How far an office is with one of its tasks: below 0 it has not begun.
struct OfficerTask {
    int finish_num = 0, status = 0;
};
inline std::function<std::optional<OfficerTask>(ZurezaDeru::BlockOfficerType, ZurezaDeru::OfficerTaskType)>
    officerTask =
        [](ZurezaDeru::BlockOfficerType, ZurezaDeru::OfficerTaskType) { return std::optional<OfficerTask>(); };
// The policies that bring more food, in the court's order.
struct Policy {
    ZurezaDeru::OfficerTaskType officer_task_type{};
    std::string name;
};
inline std::function<std::vector<Policy>()> foodIncreasePolicies = [] { return std::vector<Policy>(); };
// The full title of an office.
inline std::function<std::string(ZurezaDeru::BlockOfficerType)> officeTitle = [](ZurezaDeru::BlockOfficerType) {
    return std::string("其他");
};

// ---- Two-part sayings: saves the level that is being played.
inline std::function<void()> saveSayingLevel = [] {};

// The treasury, with its ledger. Without a court the purse itself pays and is paid: EmpResourceHelper fills these in.
using Pay = std::function<void(ZurezaDeru::FinanceType, ZurezaDeru::BlockOfficerType, float)>;
extern Pay payFood, payGold, earnGold;

}  // namespace Orvane::Game::Lumbrell::ModeServices
