// One parsed rule of an item.
#pragma once

#include <memory>
#include <string>
#include <vector>

#include "lucky/rules/PropType.h"

namespace Orvane::Game::Lumbrell::Lucky {

// clang-format off
ENUM(PropItemOrderType,
     Empty = 0, EachSpinItemGetGold = 1, EachSpinMakeSymbolGetGold = 2, MakeSymbolChangeSymbol = 3,
     RemoveMatchedSymbol = 4, DisabledMatchedSymbol = 5, RemovedUnifySymbolItemGetGold = 6,
     RemovedMatchedSymbolThenSymbolGetSymbol = 7, WhenMatchedSymbolBeRemovedThenSymbolGetSymbol = 8,
     SymbolBeRemovedGetSymbol = 9, SymbolBeRemovedItemGetGold = 10, SymbolBeRemovedSymbolGetGold = 11,
     MakeMatchedSymbolRemoveMatchedSymbol = 12, MaybeRemoveMatchedSymbol = 13, MaybeMakeMatchedSymbolGetSymbol = 14,
     MakeSymbolRemoveNeibour = 15, MakeSymbolAddRateGetSymbol = 16, MakeMatchedSymbolIncreaseGrowth = 17,
     EachSpinMakeSymbolAddRateHatch = 18, TwoSymbolNeibouringThenTwoSymbolGetGold = 19,
     MakeMatchedSymbolReduceBecomeNumber = 20, MakeMatchedSymbolReduceRemoveNumber = 21,
     MakeMatchedSymbolReduceSpin = 22, MultiSymbolNeibouringThenGetGold = 23,
     MakeMatchedSymbolNeibourMatchedSymbolThenGetGold = 24, MakeMatchedSymbolNeibourMatchedSymbolThenRemove = 25,
     RemovedSymbolSelfGetGold = 26, RemovedSymbolSelfGetSymbol = 27, MakeFarLeftAndFarRightSymbolRemove = 28,
     MakeMatchedSymbolBecomeHighSymbol = 29, ItemBeRemovedThenItemGetSymbol = 30,
     WhenGetGoldMoreThanAmountThenItemGetGold = 31, CanRemoveThisItemThenGetAssignSymbols = 32,
     MakeMatchedGroupSymbolProductionHerb = 33, EachSpinPutInAllMatchedSymbolThenGetGold = 34,
     EachSpinStoreAmountGold = 35, CanRemoveThisItemThenMultiGetStoreGold = 36,
     CanRemoveThisItemThenMaybeMultiGetStoreGold = 37, CanRemoveThisItemThenCanRespin = 38,
     CanRemoveThisItemThenGetSymbols = 39, CanRemoveThisItemAfterMultiSpin = 40,
     CanRemoveThisItemThenSelectAddSymbols = 41, CanRemoveThisItemThenSelectQualityTypeAddSymbols = 42,
     MultiSpinGetGold = 43, EachSpinReduceSelectSymbols = 44, EachSpinGetGoldBecauseEachSymbolIsDifferent = 45,
     EachSpinGetGoldBecauseNoMatchedSymbol = 46, EachSpinGetGoldBecauseAtLeastAmountNeibouringIgnoreEmpty = 47,
     EachSpinGetGoldBecauseAtLeastAmountIgnoreEmpty = 48, EachSpinGetGoldBecauseNoAtLeastAmountIgnoreEmpty = 49,
     EachSpinGetGoldBecauseAmountMatchedSymbol = 50, WhenRespinGetGold = 51, WhenSkipSelectSymbolGetGold = 52,
     WhenGetSymbolGetGold = 53, WhenRemoveSymbolGetGold = 54, WhenPayGetItemOrSymbol = 55,
     MultiSpinAllSymbolsAreNeibouring = 56, MatchedSymbolAreNeibouringIgnoreDistance = 57,
     MakeMatchedSymbolDoubleEffect = 58, MakeCornerSymbolAreNeibouringAllSymbols = 59,
     MakeArrowPointBothDirections = 60, MakeMatchedSymbolGetHighestGoldFromNeighborSymbols = 61,
     MultiSpinItemGetItemOrSymbol = 62, MakeFarLeftMatchedSymbolGetGold = 63, MultiSpinCanSelectManySymbols = 64,
     TaxEvasion = 65, MakeMatchedSymbolGetGold = 66, EachSpinGetRemoveIfRemoveMoreThanNumber = 67,
     EachSpinCanSwapTwoSymbols = 68, MakeMatchedSymbolDisableEffectsThenGetGold = 69,
     FindMatchedSymbolSelfGetGold = 70, WhenAmountSameSymbolNeibourThenGetGoldIgnoreEmpty = 71,
     MakeMatchedSymbolImproveAbility = 72, MatchedSymbolInSameRowThenBecomeAnotherSymbol = 73, ModifyQualityType = 74,
     AllOfMaybeAddRate = 75, SymbolBeRemovedFilterList = 76, MakeMatchedSymbolFindingHighSymbolIncreaseRate = 77,
     FindingHighSymbolIncreaseRate = 78)
// clang-format on

class PropItemData {
public:
    // Leaves the fields at the values written below. FieldsOf in the report makes such a record
    // and prints just what differs from it, so a changed default here also changes what the report
    // shows.
    PropItemData() = default;
    // An order with an amount or a factor.
    PropItemData(float rewardValue, bool isMulti) : rewardValue(rewardValue), isMulti(isMulti) {}

    // Raises its chance.
    void AddRate(float upRate) { rate += upRate; }
    // Lists one more partner.
    void AddSubPropType(PropType type) { subPropTypes.push_back(type); }
    // One of the targets, another one each time.
    PropType GetPropType() const;
    // One of the rewards, another one each time.
    PropType GetRewardType() const;

    int spinCount = 0;
    // Its zero value is Empty, the order that GetPropOrderType gives back when no wording takes
    // the clause. The report skips this field, since Reading::kind already carries the number.
    PropItemOrderType orderType{};
    PropType propType{};
    PropType subPropType{};
    PropType rewardType{};
    // Whole, while the parser's own num is a float. Zero is the default too, so in the report a
    // rule that sets 0 looks like one that sets nothing.
    int num = 0;
    int rewardNum = 0;
    std::string name;
    // Read together with isMulti: 1.5 with isMulti set is a factor of 1.5, and 3 without it is an
    // amount of 3.
    float rewardValue = 0;
    bool isRewardSelf = false;
    // Summed up by AddRate, which sets no upper bound: 0.25 and then 0.5 give 0.75.
    float rate = 0;
    // The report casts a list field to a vector of PropType without looking at its element type,
    // so a list of something else must not be registered below unless FieldsOf changes with it.
    std::vector<PropType> propTypes;
    // AddSubPropType appends without looking for duplicates, so a type that is added twice stands
    // here twice.
    std::vector<PropType> subPropTypes;
    std::vector<PropType> rewardTypes;
    PropQualityType targetQualityType{};
    bool isMulti = false;
    int minNum = 0;
    int maxNum = 0;
    bool isSingle = false;
    bool isContainEmpty = false;
    int extraNum = 0;
    int removeNum = 0;

    // FieldsOf walks the fields that are named here and pairs them by position with those of a
    // fresh record. A new member has to join the list as well, or the report will not show it. The
    // name orderType is compared as text there, so renaming that member means changing FieldsOf
    // too.
    FIELDS(spinCount, orderType, propType, subPropType, rewardType, num, rewardNum, name, rewardValue, isRewardSelf,
           rate, propTypes, subPropTypes, rewardTypes, targetQualityType, isMulti, minNum, maxNum, isSingle,
           isContainEmpty, extraNum, removeNum)
};

}  // namespace Orvane::Game::Lumbrell::Lucky
