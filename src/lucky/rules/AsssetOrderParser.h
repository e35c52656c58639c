// Reads the rule texts of assets. They describe how an asset grows; no clause of them is a rule yet.
#pragma once

#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "lucky/rules/LuckyAsset.h"
#include "lucky/rules/LuckyPropSymbol.h"

namespace Orvane::Game::Lumbrell::Lucky {

ENUM(AsssetOrderType, Empty = 0, EachSpinItemGetGold = 1, EachSpinMakeSymbolGetGold = 2)

class AsssetData {
public:
    AsssetData() = default;
    // An order with an amount or a factor.
    AsssetData(float rewardValue, bool isMulti) : rewardValue(rewardValue), isMulti(isMulti) {}
    // Raises its chance.
    void AddRate(float upRate) { rate += upRate; }
    // One of the subjects, another one each time.
    PropType GetPropType() const;
    // One of the rewards, another one each time.
    PropType GetRewardType() const;

    int spinCount = 0;
    PropItemOrderType orderType{};
    PropType propType{};
    PropType rewardType{};
    int num = 0;
    std::string name;
    float rewardValue = 0;
    bool isRewardSelf = false;
    float rate = 0;
    std::vector<PropType> propTypes;
    std::vector<PropType> rewardTypes;
    bool isMulti = false;
    bool isSingle = false;
    std::vector<std::shared_ptr<LuckyPropSymbol>> propSymbols;
    bool isContainEmpty = false;
};

class AsssetOrderRegexParser {
public:
    // Reads what a bracket promises. There are no ranges here, and a malformed number is the caller's to catch.
    static std::shared_ptr<AsssetData> GetRewardGold(std::string_view textOrder);
};

class AsssetOrderParser {
public:
    // Takes a clause of an asset's text.
    void AddOrder(std::string_view textOrder, AsssetOrderType preOrderType = {});
    // The kind of a clause: always Empty, since no wording is a rule of an asset.
    AsssetOrderType GetPropOrderType(std::string_view order);
    // Whether a character belongs to a number; an empty text does.
    static bool IsNumber(std::string_view value);

    AsssetOrderType orderType{};
    std::shared_ptr<AsssetData> asssetData;
};

class AsssetOrderParserHelper {
public:
    // The row of an asset with its text read.
    static std::shared_ptr<LuckyAsset> ParseAssetData(PropType propType);
    // Whether a character belongs to a number; an empty text does not.
    static bool IsNumber(std::string_view value);
};

}  // namespace Orvane::Game::Lumbrell::Lucky
