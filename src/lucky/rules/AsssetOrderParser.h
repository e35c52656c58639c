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
    AsssetData(float rewardValue, bool isMulti) : rewardValue(rewardValue), isMulti(isMulti) {}
    void AddRate(float upRate) { rate += upRate; }
    PropType GetPropType() const;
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
    static std::shared_ptr<AsssetData> GetRewardGold(std::string_view textOrder);
};

class AsssetOrderParser {
public:
    void AddOrder(std::string_view textOrder, AsssetOrderType preOrderType = {});
    AsssetOrderType GetPropOrderType(std::string_view order);
    static bool IsNumber(std::string_view value);

    AsssetOrderType orderType{};
    std::shared_ptr<AsssetData> asssetData;
};

class AsssetOrderParserHelper {
public:
    static std::shared_ptr<LuckyAsset> ParseAssetData(PropType propType);
    static bool IsNumber(std::string_view value);
};

}  // namespace Orvane::Game::Lumbrell::Lucky
