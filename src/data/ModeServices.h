// What the shared data wants of modes that stand above it. Each mode fills its own; until then these do the least that
// keeps the purse right.
#pragma once

#include <map>
#include <optional>
#include <string>
#include <vector>

#include "data/modes/CourtTypes.h"
#include "data/purse/BlockPropType.h"
#include "engine/hook.h"

namespace Orvane::Game::Lumbrell::ModeServices {

// ---- Defence: sets the running level's number; starts the level's data anew.
inline Hook<void(int)> defenceLevelId;
inline Hook<void()> restartDefenceLevel;
// Soldiers without work, and gold for the running level.
inline Hook<int()> idleSoldiers;
inline Hook<void(int)> addLevelGold;
// What the idioms of the running level bring in all: forgotten when a level is read, then added to.
inline Hook<void()> resetLevelItems;
inline Hook<void(BlockPropType, int)> addLevelItem;
// Makes an ability available, and shows a text above the board to developers.
inline Hook<void(BlockPropType)> activateAbility;
inline Hook<void(const std::string &)> showTips;

// ---- Court
// Shows a line in the hall's information bar.
inline Hook<void(const std::string &)> hallInfo;
// Land or people have changed: works out what the land yields.
inline Hook<void()> landChanged;
// The goods that the open order to the miners asks for, and the order's end.
inline Hook<std::optional<std::map<BlockPropType, int>>()> minerOrder;
inline Hook<void()> minerOrderDone;
// How many cities the empire holds beside its capital.
inline Hook<int()> controlledCities;
// Whether a city waits to be won.
inline Hook<bool()> hasCityToWin;
// How far an office is with one of its tasks: below 0 it has not begun.
struct OfficerTask {
    int finish_num = 0, status = 0;
};
inline Hook<std::optional<OfficerTask>(ZurezaDeru::BlockOfficerType, ZurezaDeru::OfficerTaskType)> officerTask;
// The policies that bring more food, in the court's order.
struct Policy {
    ZurezaDeru::OfficerTaskType officer_task_type{};
    std::string name;
};
inline Hook<std::vector<Policy>()> foodIncreasePolicies;
// The full title of an office.
inline Hook<std::string(ZurezaDeru::BlockOfficerType)> officeTitle{
    [](ZurezaDeru::BlockOfficerType) { return std::string("其他"); }};

// ---- Hero: his hit points as a share of his full ones, not limited to 0 or 1.
inline Hook<float()> heroHpShare{[] { return 1.f; }};

// ---- Two-part sayings: saves the level that is being played.
inline Hook<void()> saveSayingLevel;

// ---- The treasury, with its ledger. Without one the purse itself pays and is paid.
// Takes grain out of the purse.
void PayFoodFromPurse(ZurezaDeru::FinanceType, ZurezaDeru::BlockOfficerType, float amount);
// Takes gold out of it.
void PayGoldFromPurse(ZurezaDeru::FinanceType, ZurezaDeru::BlockOfficerType, float amount);
// Puts gold into it.
void EarnGoldIntoPurse(ZurezaDeru::FinanceType, ZurezaDeru::BlockOfficerType, float amount);
using Pay = Hook<void(ZurezaDeru::FinanceType, ZurezaDeru::BlockOfficerType, float)>;
inline Pay payFood{PayFoodFromPurse};
inline Pay payGold{PayGoldFromPurse};
inline Pay earnGold{EarnGoldIntoPurse};

}  // namespace Orvane::Game::Lumbrell::ModeServices
