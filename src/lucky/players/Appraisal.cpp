/*
 * Estimates in gold per spin what a symbol or item would add to the present holdings. Each parsed
 * order is turned into a rough mean by its type: Alone judges it by itself, Together against one
 * other owned symbol, and the item functions do the same for items. OfSymbol and OfItem sum these
 * parts, and OfChoice picks between the two. The figures depend on the owned symbols, the items,
 * the level's targets and the rents still to come, so they change during a run.
 */
#include "lucky/players/Appraisal.h"

#include "lucky/board/ItemController.h"
#include "lucky/board/SymbolController.h"
#include "lucky/board/SymbolMapHelper.h"
#include "lucky/records/Amounts.h"
#include "lucky/records/LuckyLevelHelper.h"
#include "lucky/rules/PropItemOrderParser.h"
#include "lucky/rules/PropSymbolOrderParser.h"

namespace Orvane::Game::Lumbrell::Lucky {

namespace {

using Kind = PropSymbolOrderType;
using ItemKind = PropItemOrderType;
using Symbol = LuckyPropSymbol;

// The chances that two symbols on the board are neighbours, and that they share a row.
constexpr float Adjacent = 0.29f, SameRow = 0.21f;
constexpr float SpinsInPeriod = 7, TargetWorth = 3;

// About how many spins are still to come.
float Horizon() {
    // With 12 rents and an index of 4 this gives 56 spins. It never falls below 7, so the
    // functions below can divide by it.
    return SpinsInPeriod * float(std::max(LuckyLevelHelper::PayNum() - LuckyLevelHelper::CurrentPayIndex(), 1));
}

// The plain gold of a symbol.
float Gold(const Symbol &symbol) { return float(symbol.each_spin_gold + symbol.GetAddGold()); }

// The mean amount of an order.
float Amount(const PropData &order) {
    // A range from 1 to 4 counts as 2.5.
    return order.isRange ? float(order.minNum + order.maxNum) / 2 : order.rewardValue;
}

// What an amount or a factor adds to a symbol.
template <class Order> float Boost(const Order &order, const Symbol &symbol) {
    // A factor of 3 on a symbol of 2 gold adds 4. Negative gold is taken as zero, so that a factor
    // does not deepen a loss.
    return order.isMulti ? (order.rewardValue - 1) * std::max(Gold(symbol), 0.f) : order.rewardValue;
}

// The mean plain gold of what an order brings forth.
float ProductGold(const PropData &order) {
    float gold = 0;
    for (const PropType type : order.rewardTypes)
        gold += Gold(*PropSymbolOrderParserHelper::ParseSymbolData(type, nullptr, false));
    // An order that names no products gives 0, which also avoids a division by zero.
    return order.rewardTypes.empty() ? 0 : gold / float(order.rewardTypes.size());
}

// What symbols that come at a rate add over the rest of the run; weak ones only take the room of better ones.
float Supply(const PropData &order, float rate) {
    constexpr float Crowding = 1.8f;
    // Symbols that arrive evenly over a run are there for half of it on average, hence the half. A
    // rate of 0.1 over 56 spins gives 2.8, and a product of 3 gold makes that 2.8 * 1.2 = 3.36.
    // The count stops at 3, and a product below 1.8 gold makes the result negative.
    return std::clamp(rate * Horizon() / 2, 0.f, 3.f) * (ProductGold(order) - Crowding);
}

// What an order earns without any other symbol.
float Alone(const Symbol &symbol, const PropData &order) {
    // An order without a period counts as one of every spin.
    const float period = float(std::max(order.num, 1));
    switch (order.orderType) {
    case Kind::EachSpinSelfGetRandomGold:
    case Kind::EachSpinSelfGetGold: return Amount(order);
    case Kind::EachSpinSelfLoseGold: return -Amount(order);
    case Kind::MultiSpinSelfGetGold: return Amount(order) / period;
    // The reward grows with each period, so its mean is half of the last value. A period of 7 in
    // 56 spins gives 3.5 times the reward, and a period longer than the run gives nothing.
    case Kind::MultiGetGoldThenGetContinueGold: return order.rewardValue * std::max(Horizon() / period - 1, 0.f) / 2;
    case Kind::EachSpinSelfMaybeGetSymbol: return Supply(order, order.rate);
    case Kind::EachSpinSelfGetSymbol: return Supply(order, 1);
    case Kind::EachSpinProductionOutput: return Supply(order, order.rewardValue);
    case Kind::MultiSpinSelfGetSymbol: return Supply(order, 1 / period);
    case Kind::MaybeBecomeAnotherSymbol:
        // The symbol's own gold is taken off because the product replaces it. A rate of 0.05 over
        // 56 spins would give 1.4, which is capped at one sure change.
        return std::min(order.rate * Horizon() / 2, 1.f) * (ProductGold(order) - Gold(symbol));
    case Kind::MultiSpinSelfBecomeAnotherSymbol:
        // The gain counts for the part of the run after the change: a period of 14 in 56 spins
        // leaves three quarters.
        return std::max(1 - period / Horizon(), 0.f) * (ProductGold(order) - Gold(symbol));
    case Kind::MaybeStealGold:
    case Kind::MaybeGetGold: return order.rate * order.rewardValue;
    case Kind::WhenSymbolLocatedInTheCornerSelfGetGold: return order.rewardValue / 5;
    case Kind::EnhanceRandomDirectionSymbolGetGold: return (order.rewardValue - 1) * 3;
    case Kind::GetHighestGoldFromNeighborSymbols: return 8;
    case Kind::MaybeRemoveNeighborSymbol:
    case Kind::MaybeDisableNeighborGetGold:
    case Kind::MaybeSkipSelectSymbols: return -order.rate * 12;
    case Kind::SelfRemoveAfterMultiSpin:
    case Kind::SelfRemoveAfterMultiGetGold: return -Gold(symbol) / 2;
    // Order types that are not judged count as zero, so OverOrders can pass any order to this
    // function.
    default: return 0;
    }
}

// What an order of one symbol earns because another one is owned.
float Together(const Symbol &symbol, const PropData &order, const Symbol &other) {
    // An order can name its partners in a list or as a single type, and a match in either is
    // enough.
    if (!Holds(order.propTypes, other.type) && order.propType != other.type) return 0;
    // Used where the symbol itself changes, which happens once whatever triggers it. With three
    // possible partners, each owned one is credited with a third.
    const float share = 1 / float(std::max<size_t>(order.propTypes.size(), 1));
    switch (order.orderType) {
    case Kind::EnhanceMatchedNeighborGetGold:
    // The boost is measured on the gold of whichever symbol receives it: the other one here, the
    // symbol itself in the next case.
    case Kind::EnhanceMatchedNeighborLoseGold: return Adjacent * Boost(order, other);
    case Kind::NeighborEnhanceSelfGetGold: return Adjacent * Boost(order, symbol);
    case Kind::EnhanceMatchedSymbolGetGold: return order.rewardValue;
    case Kind::EnhanceSymbolInSameRowSelfGetGold: return SameRow * Boost(order, other);
    case Kind::EnhanceAmountSymbolSelfGetGold: return order.rewardValue / float(std::max(order.num, 1));
    case Kind::EnhanceAmountSymbolPerSelfGetGold: return order.rewardValue * 0.7f;
    // The reward comes once, so it is spread over the remaining spins, while the removed symbol's
    // gold is lost on each of them.
    case Kind::RemoveNeighborSelfGetGold: return (order.rewardValue / Horizon() + 1 - Gold(other)) / 2;
    case Kind::RemoveNeibourSelfGetContinueGold: return order.rewardValue * 0.6f;
    case Kind::MatchedNeighborSymbolBecomeAnotherSymbol: return (ProductGold(order) - Gold(other)) * 0.8f;
    case Kind::MatchedNeighborSymbolSelfBecomeAnotherSymbol: return share * (ProductGold(order) - Gold(symbol)) * 0.6f;
    case Kind::MakeMatchedNeighborSymbolPoisoning:
    case Kind::MaybeKillMatchedNeighborSymbol: return -Gold(other);
    default: return 0;
    }
}

// The sum of a measure over all orders of a symbol that can be judged.
template <class Measure> float OverOrders(const Symbol &symbol, const Measure &measure) {
    float sum = 0;
    for (const auto *orders :
         {&symbol.spinDatas, &symbol.becomeDatas, &symbol.enhanceNeighbourDatas, &symbol.neighbourEnhanceDatas,
          &symbol.removeNeighbourDatas, &symbol.selfRemoveDatas, &symbol.finalDatas})
        for (const auto &order : *orders) sum += measure(*order);
    return sum;
}

// What an item adds to one symbol.
float ItemOnSymbol(const LuckyPropItem &item, const Symbol &symbol) {
    float gold = 0;
    for (const auto &order : item.enhanceSymbolDatas) {
        if (!Holds(order->propTypes, symbol.type)) continue;
        // For a matched symbol of 4 gold, an improved ability counts as another 4, and any
        // remaining kind of order as a flat 1.
        if (order->orderType == ItemKind::EachSpinMakeSymbolGetGold) gold += Boost(*order, symbol);
        else gold += order->orderType == ItemKind::MakeMatchedSymbolImproveAbility ? Gold(symbol) : 1;
    }
    return gold;
}

// What an order of an item earns by itself.
float ItemAlone(const PropItemData &order) {
    switch (order.orderType) {
    case ItemKind::EachSpinItemGetGold: return order.rewardValue;
    case ItemKind::MultiSpinGetGold: return order.rewardValue / float(std::max(order.num, 1));
    case ItemKind::EachSpinStoreAmountGold:
    case ItemKind::EachSpinGetGoldBecauseNoMatchedSymbol: return order.rewardValue;
    case ItemKind::WhenSkipSelectSymbolGetGold:
    case ItemKind::WhenGetSymbolGetGold:
    case ItemKind::EachSpinGetGoldBecauseAtLeastAmountIgnoreEmpty: return order.rewardValue / 2;
    case ItemKind::FindingHighSymbolIncreaseRate:
    case ItemKind::MultiSpinAllSymbolsAreNeibouring:
    case ItemKind::MakeCornerSymbolAreNeibouringAllSymbols:
    case ItemKind::WhenPayGetItemOrSymbol: return 5;
    // An order without a judgement still gets a little, so that an item of such orders ranks above
    // nothing.
    default: return 0.3f;
    }
}

}  // namespace

float Appraisal::OfSymbol(const Symbol &symbol) {
    const auto &owned = SymbolController::originalSelectedProps;
    // The share of spins in which another owned symbol is on the board. The added one makes room
    // for the judged symbol, and up to a full board the share is 1. Owning about twice what the
    // board holds halves every partnership.
    const float presence = std::min(1.f, float(SymbolMapHelper::Size) / float(owned.size() + 1));
    float worth = Gold(symbol) + OverOrders(symbol, [&](const PropData &order) { return Alone(symbol, order); });
    // Adding 2 - Gold cancels the plain gold counted above and puts a fixed 2 in its place; the
    // next line does so with 3.
    if (symbol.type == PropType::DiceThreeSided) worth += 2 - Gold(symbol);
    if (symbol.type == PropType::DiceFiveSided) worth += 3 - Gold(symbol);
    for (const auto &other : owned) {
        // Compares addresses, so an owned symbol is not its own partner while a second one of the
        // same type still counts.
        if (other.get() == &symbol) continue;
        worth += presence * OverOrders(symbol, [&](const PropData &order) { return Together(symbol, order, *other); });
        // The owned symbol's orders may also profit from this one, so each pair is judged in both
        // directions.
        worth += presence * OverOrders(*other, [&](const PropData &order) { return Together(*other, order, symbol); });
    }
    for (const Ref<BlockItem> &item : ItemController::BlockItems()) worth += ItemOnSymbol(*item->propItem, symbol);
    // A target adds its bonus until it is reached; after that the symbol is worth its gold alone.
    for (const PropTypeInfo &target : LuckyLevel::TargetInfoData())
        if (target.propType == symbol.type && target.finishedNum < target.targetNum) worth += TargetWorth;
    return worth;
}

float Appraisal::OfItem(PropType propType) {
    const auto item = PropItemOrderParserHelper::ParsePropItemData(propType);
    float worth = 0;
    for (const auto *orders : {&item->spinDatas, &item->oneTimeDatas})
        for (const auto &order : *orders) worth += ItemAlone(*order);
    // Sums over all owned symbols without weighing by presence, so an item gains worth as matching
    // symbols are collected.
    for (const auto &symbol : SymbolController::originalSelectedProps) worth += ItemOnSymbol(*item, *symbol);
    return worth;
}

float Appraisal::OfChoice(PropType propType) {
    // Types below SymbolStart are items, except for weapons, which are parsed and judged as
    // symbols.
    if (propType < PropType::SymbolStart && !IsWeapon(propType)) return OfItem(propType);
    return OfSymbol(*PropSymbolOrderParserHelper::ParseSymbolData(propType, nullptr, false));
}

}  // namespace Orvane::Game::Lumbrell::Lucky
