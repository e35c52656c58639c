// One parsed rule of a symbol: what its kind needs to know of who, what and how much.
#pragma once

#include <memory>
#include <string>
#include <vector>

#include "lucky/rules/PropType.h"

namespace Orvane::Game::Lumbrell::Lucky {

// The kinds of symbol rules. ExecBecomeOrder and ExecRemoveOrder share their numbers with two other kinds; the board
// relies on that.
// clang-format off
ENUM(PropSymbolOrderType,
     PlayEffect = -11, SelfUpgrade = -10, ExecAddOrder = -7, ExecBecomeOrder = 6, ExecRemoveOrder = 5, BeRemoved = -3,
     BeRemovedGetGold = -2, BeRemovedThenGetSymbol = -1, Empty = 0, BeDisableGetGold = 1, BeDisableRemoved = 2,
     ReduceSpin = 3, RemoveNeighborNoGains = 4, RemoveNeighborSelfGetGold = 5, RemoveNeibourSelfGetContinueGold = 6,
     RemoveNeibourSelfGetSymbolGold = 7, RemoveNeibourSymbolThenSelfRemove = 8,
     RemoveNeibourSymbolGetGoldThenSelfRemove = 9, RemoveMatchedSymbolWhenDiceRollSpecificNumber = 10,
     RemoveSelfAndNeighborThenBeRemovedSymbolGetGold = 11, BeRemovedThenGetItemOrSymbol = 12,
     BeRemovedThenReturnSelfGetGold = 13, BeRemovedThenGetRemovedSymbol = 14, BeRemovedThenGetGold = 15,
     BeRemovedThenLoseGold = 16, SelfRemoveImmediately = 17, SelfRemoveAfterMultiSpin = 18,
     SelfRemoveAfterMultiGetGold = 19, SelfRemoveBecauseNoMatchedNeighbor = 20,
     SelfRemoveAfterMultiEnhanceMatchedNeighbor = 21, EachSpinSelfMaybeGetSymbol = 22, EachSpinSelfGetSymbol = 23,
     EachSpinProductionOutput = 24, EachSpinUpGoldThenBeRemovedGetUnknownGold = 25, EachSpinSelfGetRandomGold = 26,
     EachSpinSelfGetGold = 27, EachSpinSelfLoseGold = 28, MultiSpinSelfGetGold = 29,
     MultiGetGoldThenGetContinueGold = 30, MultiSpinSelfBecomeAnotherSymbol = 31, MultiSpinSelfGetSymbol = 32,
     MultiSpinSelfUpgrade = 33, EnhanceMatchedNeighborGetGold = 34, EnhanceAllNeighborGetGold = 35,
     EnhanceMatchedNeighborProductionRate = 36, EnhanceRandomDirectionSymbolGetGold = 37,
     EnhanceMatchedNeighborLoseGold = 38, EnhanceMatchedSymbolGetGold = 39, EnhanceSymbolInSameRowSelfGetGold = 40,
     EnhanceAmountSymbolSelfGetGold = 41, EnhanceAmountSymbolPerSelfGetGold = 42, MaybeBecomeAnotherSymbol = 43,
     MaybeRemoveNeighborSymbol = 44, MaybeStealGold = 45, MaybeDisableNeighborGetGold = 46,
     MaybeSkipSelectSymbols = 47, MaybeGetGold = 48, MaybeProhibitSkip = 49, MaybeFineMatchedNeighborSymbolGold = 50,
     MaybeRemoveNeighborSelfGetGold = 51, MaybeRemoveNeibourSelfGetContinueGold = 52,
     MaybeKillMatchedNeighborSymbol = 53, MatchedNeighborSymbolIncreasesGrowth = 54,
     MatchedNeighborSymbolBecomeAnotherSymbol = 55, MatchedNeighborSymbolSelfBecomeAnotherSymbol = 56,
     MatchedNeighborBecomeAnotherSymbolThenSelfRemove = 57, MatchedNeighborMaybeGetSymbol = 58,
     MatchmakerMatchedNeighborLove = 59, WhenGetGoldThenGetContinueGold = 60,
     WhenSymbolLocatedInTheCornerSelfGetGold = 61, FindingHighSymbolReducedRate = 62,
     FindingHighSymbolIncreaseRate = 63, MakeMatchedNeighborSymbolPoisoning = 64,
     MakeMatchedNeighborSymbolProductionSymbol = 65, MakePowerAbilityIncrease = 66, MakePowerAbilityDecrease = 67,
     NeighborDisableBeRemovedThenNeighborGetContinueGold = 68, NeighborEnhanceSelfGetGold = 69,
     NeighborEnhanceSelfLimitGetGold = 70, SelectSymbolBecomeRareorBetter = 71, SelectSymbolBecomeNormal = 72,
     RobMatchedNeighborGold = 73, GetHighestGoldFromNeighborSymbols = 74, OnBornThenGetGold = 75,
     OnBornThenLoseGold = 76)
// clang-format on

ENUM(PropRemoveType, Empty = 0, SpinRemoveSelf = 1, SpinGoldRemoveSelf = 2, BeRemoved = 2)

class PropData {
public:
    // An empty order with the next running number.
    PropData();
    // An order with an amount or a factor, and no running number.
    PropData(float rewardValue, bool isMulti);
    // A twin for an owned symbol, without the running number and what happened to this one.
    std::shared_ptr<PropData> Copy() const;

    // One of the subjects, another one each time.
    PropType GetPropType() const;
    // One of the rewards, another one each time.
    PropType GetRewardType() const;
    // One of the rewards for a removed symbol: rare or better when an owned item sees to that.
    PropType GetRewardType(PropType removed) const;
    // One of the rewards that are rare or better, or the single reward when none is.
    PropType GetFilterRewardType() const;

    int index = 0;
    PropType parentType{};
    PropType propType{};
    PropType subPropType{};
    PropSymbolOrderType orderType{};
    PropType rewardType{};
    std::vector<PropType> propTypes;
    std::vector<PropType> rewardTypes;
    std::string name;
    bool isMulti = false;
    float rewardValue = 0;
    float outputValue = 0;
    float rate = 0;
    int num = 0;
    int minNum = 0;
    int maxNum = 0;
    bool isRange = false;
    int effectNum = 0;
    int totalNum = 0;
    bool isRemoveSelf = false;
    bool isRewardSelf = false;
    bool isTemporary = false;

    // The running number of the next record.
    static inline int id = 0;

    FIELDS(index, parentType, propType, subPropType, orderType, rewardType, propTypes, rewardTypes, name, isMulti,
           rewardValue, outputValue, rate, num, minNum, maxNum, isRange, effectNum, totalNum, isRemoveSelf,
           isRewardSelf, isTemporary)
};

}  // namespace Orvane::Game::Lumbrell::Lucky
