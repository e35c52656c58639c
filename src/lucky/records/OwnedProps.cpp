// What an owned symbol or item works out during a run: counts and chances as the items change them, and its badge.
#include "lucky/effects/ItemHelper.h"
#include "lucky/records/Amounts.h"
#include "lucky/rules/LuckyPropItem.h"
#include "lucky/rules/LuckyPropSymbol.h"
#include "lucky/rules/Theme.h"

namespace Orvane::Game::Lumbrell::Lucky {

namespace {

using Kind = PropSymbolOrderType;
using ItemKind = PropItemOrderType;

// How long it is until a count next reaches a multiple of the period; 0 without a period.
int Countdown(int count, int period) { return period > 0 ? period - count % period : 0; }

// A new order of a kind.
std::shared_ptr<PropData> NewOrder(Kind kind) {
    const auto order = std::make_shared<PropData>();
    order->orderType = kind;
    return order;
}

// Whether a list has an order of a kind.
bool HasOrder(const LuckyPropSymbol::Orders &orders, Kind kind) {
    return std::ranges::any_of(orders, [kind](const auto &order) { return order->orderType == kind; });
}

// The number that one order puts on its symbol's badge, if it is of a kind that does.
std::optional<int> BadgeOf(LuckyPropSymbol &symbol, const PropData &order) {
    switch (order.orderType) {
    case Kind::EachSpinUpGoldThenBeRemovedGetUnknownGold: return order.totalNum;
    // These badges start over at each multiple: with a period of 3, the counts 0, 1, 2 and 3 show
    // 3, 2, 1 and 3.
    case Kind::MultiSpinSelfGetGold:
    case Kind::MultiSpinSelfGetSymbol: return Countdown(symbol.spinCount, symbol.FixMultiSpinNum(order.num));
    case Kind::MultiGetGoldThenGetContinueGold:
        return Countdown(symbol.spinGetGoldCount, symbol.FixMultiSpinNum(order.num));
    case Kind::SelfRemoveAfterMultiSpin: {
        // This countdown ends instead of starting over: without the check, a symbol at spin 4 of 4
        // would show 4 again, not 0.
        const int spins = symbol.FixRemoveNum(order.num);
        return symbol.spinCount == spins ? 0 : Countdown(symbol.spinCount, spins);
    }
    case Kind::SelfRemoveAfterMultiEnhanceMatchedNeighbor: return symbol.enhanceNeighborCount;
    case Kind::SelfRemoveAfterMultiGetGold: return Countdown(symbol.spinGetGoldCount, symbol.FixRemoveNum(order.num));
    case Kind::MultiSpinSelfBecomeAnotherSymbol:
        return Countdown(symbol.spinGetGoldCount, symbol.FixBecomeNum(order.num));
    default: return {};
    }
}

}  // namespace

// Also refreshes `reduceRemoveNum`, which is why asking for a badge can change the symbol. The
// floor of 1 keeps the result usable as a period: 5 less 2 gives 3, but 5 less 9 gives 1.
int LuckyPropSymbol::FixRemoveNum(int num) {
    reduceRemoveNum = ItemHelper::ReduceRemoveNumber(type);
    return std::max(ToInt(double(num) - reduceRemoveNum), 1);
}

int LuckyPropSymbol::FixBecomeNum(int num) {
    reduceBecomeNum = ItemHelper::ReduceBecomeNumber(type);
    return std::max(ToInt(double(num) - reduceBecomeNum), 1);
}

// Works like FixRemoveNum(), with the items' cut in spins kept in `reduceMultiSpinNum`.
int LuckyPropSymbol::FixMultiSpinNum(int num) {
    reduceMultiSpinNum = ItemHelper::ReduceSpin(type);
    return std::max(ToInt(double(num) - reduceMultiSpinNum), 1);
}

float LuckyPropSymbol::FixRate(float rate) const {
    // A chance for all symbols of 1 or more replaces the whole calculation, the symbol's own
    // factors included. Below 1 it has no effect.
    const float forAll = ItemHelper::AllOfMaybeAddRate();
    if (forAll >= 1) return forAll;
    // Bonuses are added before the factors apply: a rate of 0.2 with an increase of 0.1, a
    // multiplier of 2 and an ability rate of 1 gives 0.6. A multiplier of 0 or less counts as 1,
    // so it cannot wipe out the chance. The result is not capped here.
    return (increaseRate + rate) * (increaseRateMulti > 0 ? increaseRateMulti : 1) * AbilityRate();
}

int LuckyPropSymbol::GetFlagNum() {
    int badge = 0;
    // The order of the lists matters: the last order that has a number wins, so one in
    // `becomeDatas` covers one in `spinDatas`.
    for (const Orders *orders : {&spinDatas, &selfRemoveDatas, &becomeDatas})
        for (const auto &order : *orders) badge = BadgeOf(*this, *order).value_or(badge);
    const bool showsLoss = !IsWithin(type, PropType::FoodBeehive_SR, PropType::FoodPaoCai) &&
                           quality_type != PropQualityType::Main && !IsMoneyTheme();
    // A loss is shown as a positive number, -4 as 4, and only when no order has put a badge above
    // 0.
    return badge <= 0 && earningsGold < 0 && showsLoss ? ToInt(-double(earningsGold)) : badge;
}

int LuckyPropSymbol::GetAddGold() const { return Sum(continue_gold, permanent_gold); }

void LuckyPropSymbol::AddContinueGold(float gold) { continue_gold = Sum(continue_gold, ToInt(gold)); }

float LuckyPropSymbol::GetFindingHighSymbolIncreaseRate() const {
    float rate = 0;
    // Both kinds go into one sum, which the quality draw reads as a factor above 1 and as a
    // divisor below -1. Orders of 3 and -1 give 2 and double the luck; no order gives 0 and leaves
    // it alone.
    for (const auto &order : oneTimeDatas)
        if (order->orderType == Kind::FindingHighSymbolReducedRate ||
            order->orderType == Kind::FindingHighSymbolIncreaseRate)
            rate += order->rewardValue;
    return rate;
}

void LuckyPropSymbol::AddFindingHighSymbolIncreaseRate(const PropItemData &itemOrder) {
    // The first such order stays, so a second item neither stacks with it nor replaces its value.
    if (HasOrder(oneTimeDatas, Kind::FindingHighSymbolIncreaseRate)) return;
    const auto order = NewOrder(Kind::FindingHighSymbolIncreaseRate);
    order->propType = itemOrder.propType;
    order->isMulti = itemOrder.isMulti;
    order->rewardValue = itemOrder.rewardValue;
    oneTimeDatas.push_back(order);
}

void LuckyPropSymbol::AddRemoveNeighbourDatas(const std::vector<PropType> &types, Kind orderType) {
    // `orderType` matters only while the list is empty. Otherwise the types join every order that
    // is there, whatever its kind, and those an order already has are skipped.
    if (removeNeighbourDatas.empty()) removeNeighbourDatas.push_back(NewOrder(orderType));
    for (const auto &order : removeNeighbourDatas)
        for (const PropType added : types)
            if (!Holds(order->propTypes, added)) order->propTypes.push_back(added);
}

void LuckyPropSymbol::AddHighestNeighbourOrder() {
    if (!HasOrder(finalDatas, Kind::GetHighestGoldFromNeighborSymbols))
        finalDatas.push_back(NewOrder(Kind::GetHighestGoldFromNeighborSymbols));
}

void LuckyPropSymbol::AddSelfRemoveDatas() {
    selfRemoveDatas.push_back(NewOrder(Kind::SelfRemoveImmediately));
    // The mark lets ResetSelfRemoveDatas() take out this order and leave the symbol's lasting
    // ones. Repeated calls add further orders, and one reset clears them all.
    selfRemoveDatas.back()->isTemporary = true;
}

void LuckyPropSymbol::ResetSelfRemoveDatas() {
    std::erase_if(selfRemoveDatas, [](const auto &order) { return order->isTemporary; });
}

bool LuckyPropSymbol::IsSelfRemoveImmediately() const { return HasOrder(selfRemoveDatas, Kind::SelfRemoveImmediately); }

// Changes the orders in place, so calls compound: a cost of 3 doubled twice is 12. Both ends of
// the range are scaled, and orders of other kinds stay as they are.
void LuckyPropSymbol::IncreaseCost(float multi) {
    for (const auto &order : spinDatas) {
        if (order->orderType != Kind::EachSpinSelfLoseGold) continue;
        order->minNum = ToInt(double(order->minNum) * multi);
        order->maxNum = ToInt(double(order->maxNum) * multi);
    }
}

int LuckyPropItem::GetFlagNum() const {
    int badge = 0;
    // Tells a countdown that has reached 0 from having no countdown, so that the stored value does
    // not cover that 0.
    bool countsDown = false;
    for (const Orders *orders : {&spinDatas, &oneTimeDatas})
        for (const auto &order : *orders) switch (order->orderType) {
            case ItemKind::EachSpinPutInAllMatchedSymbolThenGetGold: badge = extraNum; break;
            case ItemKind::CanRemoveThisItemAfterMultiSpin:
                // Runs down once and stays at 0: with `num` 4, spin 3 shows 1 and spin 6 shows 0.
                // The kinds below start over at each multiple instead.
                badge = std::max(order->num - spinCount, 0);
                countsDown = true;
                break;
            case ItemKind::MultiSpinItemGetItemOrSymbol:
            case ItemKind::MultiSpinGetGold:
            case ItemKind::MultiSpinAllSymbolsAreNeibouring:
            case ItemKind::MultiSpinCanSelectManySymbols:
                badge = Countdown(spinCount, order->num);
                countsDown = true;
                break;
            default: break;
            }
    return storeValue > 0 && !countsDown ? storeValue : badge;
}

// 0 means due only before the first spin is counted, and -1 means due at every count. Any other
// number is due at its multiples, 0 included: 3 is due at 0, 3 and 6. Zero must be tested first,
// since a remainder by 0 is undefined.
bool LuckyPropItem::IsDue(int num) const { return num == 0 ? spinCount == 0 : num == -1 || spinCount % num == 0; }

}  // namespace Orvane::Game::Lumbrell::Lucky
