// What the shared data wants of modes that stand above it. Each mode fills its own; until then these do the least that
// keeps the purse right.
#pragma once

#include <functional>
#include <map>
#include <optional>
#include <string>

#include "data/BlockPropType.h"
#include "data/CourtTypes.h"

namespace Orvane::Game::Lumbrell::ModeServices {

// ---- Defence: sets the running level's number; starts the level's data anew.
inline std::function<void(int)> defenceLevelId = [](int) {};
inline std::function<void()> restartDefenceLevel = [] {};
// Soldiers without work, and gold for the running level.
inline std::function<int()> idleSoldiers = [] { return 0; };
inline std::function<void(int)> addLevelGold = [](int) {};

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
// The full title of an office.
inline std::function<std::string(ZurezaDeru::BlockOfficerType)> officeTitle = [](ZurezaDeru::BlockOfficerType) {
    return std::string("其他");
};

// The treasury, with its ledger. Without a court the purse itself pays and is paid: EmpResourceHelper fills these in.
using Pay = std::function<void(ZurezaDeru::FinanceType, ZurezaDeru::BlockOfficerType, float)>;
extern Pay payFood, payGold, earnGold;

}  // namespace Orvane::Game::Lumbrell::ModeServices
