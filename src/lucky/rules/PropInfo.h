// What the catalogue says of a type. Every lookup makes a new one, which belongs to who asked.
#pragma once

#include <map>
#include <string>
#include <vector>

#include "lucky/rules/PropType.h"

namespace Orvane::Game::Lumbrell::Lucky {

class PropInfo {
public:
    PropInfo() = default;
    // An entry without a tip.
    PropInfo(PropType propType, std::string name, PropQualityType qualityType, int gold, std::string info, int price);
    // An entry with a tip, which its card shows in place of the rule text.
    PropInfo(PropType propType, std::string name, PropQualityType qualityType, int gold, std::string info,
             std::string tip, int price);
    // The text for a role, empty when it has none.
    std::string GetRoleInfo(RoleType roleType) const;

    PropType propType{};
    std::string name;
    PropQualityType qualityType{};
    int money = 0;
    std::string info;
    std::string tip;
    int price = 0;
    int max = 0;
    int year = 0;
    int earn = 0;
    int minEarn = 0, maxEarn = 0;
    int iq = 0, minIq = 0, maxIq = 0;
    int wealth = 0, minWealth = 0, maxWealth = 0;
    std::vector<std::map<PropQualityType, std::string>> upgradeInfos;
    std::map<PropQualityType, std::string> qualityInfos;
    std::map<RoleType, std::string> roleInfos;

    // Whether the constructors put names in the place of the group words. Texts are kept as they are written, because
    // each level has groups of its own.
    static inline bool isReplace = false;

    FIELDS(propType, name, qualityType, money, info, tip, price, max, year, earn, minEarn, maxEarn, iq, minIq, maxIq,
           wealth, minWealth, maxWealth, upgradeInfos, qualityInfos, roleInfos)
};

// One target of a level, and how far it is reached.
class PropTypeInfo {
public:
    PropType propType{};
    std::string name;
    std::string info;
    int targetNum = 0;
    int finishedNum = 0;
    int price = 0;
    int spinGold = 0;

    FIELDS(propType, name, info, targetNum, finishedNum, price, spinGold)
};

}  // namespace Orvane::Game::Lumbrell::Lucky
