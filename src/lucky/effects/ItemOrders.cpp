#include "lucky/effects/ItemOrders.h"

#include "engine/format.h"
#include "engine/time.h"
#include "foundation/ui/Toast.h"
#include "lucky/board/Bill.h"
#include "lucky/board/GameController.h"
#include "lucky/board/SymbolController.h"
#include "lucky/board/SymbolMapHelper.h"
#include "lucky/effects/SymbolHelper.h"
#include "lucky/records/LuckyUser.h"
#include "lucky/rules/RuleText.h"

namespace Orvane::Game::Lumbrell::Lucky {

namespace {

using Kind = PropItemOrderType;
using Map = SymbolMapHelper;
using Order = const PropItemData &;
using ItemHandlers = std::map<Kind, void (*)(BlockItem &, Order)>;

// ---- After the reels have stopped

// Hands an order to an action on the board that has no use for the item.
template <void (*Action)(Order)> void OnBoard(BlockItem &, Order order) { Action(order); }

// Removes the symbols at both edges of the board when both are there, for a bonus.
void ClearEdges(BlockItem &item, Order order) {
    const Cells left = Map::GetFarLeftSymbolByTypeList(order.propType);
    const Cells right = Map::GetFarRightSymbolByTypeList(order.subPropType);
    if (left.empty() || right.empty()) return;
    item.AddEnhanceData(order.rewardValue, false);
    for (const Cells *edge : {&left, &right})
        for (const Cell &cell : *edge) cell->AddRemoveOrder(nullptr);
}

// Turns one symbol of each listed type into the reward.
void Cook(BlockItem &, Order order) {
    for (const PropType type : order.propTypes) Map::GetBlockSymbol(type)->AddRemoveOrder(nullptr);
    SymbolController::AddPropSymbolInEmptyPlace(order.GetRewardType(), std::max(ToInt(order.rewardValue), 1));
}

// Takes gold from the spin into the item.
void Store(BlockItem &item, Order order) {
    item.propItem->extra_gold = ToInt(-order.rewardValue);
    item.propItem->storeValue = Sum(item.propItem->storeValue, ToInt(order.rewardValue));
}

// Gives one of a type; a token is seen to fly.
void Give(BlockItem &item, PropType reward) {
    if (IsToken(reward)) item.DisplayAnimImmediate(reward, 1);
    SymbolController::AddPropSymbolInEmptyPlace(reward, 1);
}

// Gives the reward every so many spins, unless it stands for a pick, which comes as an offer.
void GiveWhenDue(BlockItem &item, Order order) {
    const PropType reward = order.GetRewardType();
    const bool isPick = reward == PropType::ItemUnify || reward == PropType::SymbolUnify ||
                        IsWithin(reward, PropType::SymbolNormal, PropType::SymbolPerfect);
    if (!isPick && item.propItem->IsDue(order.num)) Give(item, reward);
}

// Gives the reward to a player who holds enough remove tokens.
void GiveToHoarder(BlockItem &item, Order order) {
    if (LuckyUser::Remove() >= order.num) Give(item, order.GetRewardType());
}

// Earns one gold for each listed symbol on the board.
void CountSymbols(BlockItem &item, Order order) {
    item.propItem->extra_gold = int(Map::GetSymbolsByType(order.propTypes).size());
}

// Removes the listed symbols, by the order's chance if it has one.
void RemoveListed(BlockItem &, Order order) {
    SymbolHelper::RemoveMatchedSymbol(order, order.orderType == Kind::MaybeRemoveMatchedSymbol ? order.rate : 1);
}

constexpr auto Enhance = OnBoard<SymbolHelper::ItemEnhanceSymbolProps>;
constexpr auto RaiseChances = OnBoard<SymbolHelper::OnMakeSymbolAddPossibility>;
constexpr auto TeachRemoving = OnBoard<SymbolHelper::OnMakeMatchedSymbolRemoveMatchedSymbol>;

const ItemHandlers actions = {
    {Kind::EachSpinMakeSymbolGetGold, Enhance},
    {Kind::MakeSymbolChangeSymbol, OnBoard<SymbolHelper::OnMakeSymbolChangeSymbol>},
    {Kind::RemoveMatchedSymbol, RemoveListed},
    {Kind::RemovedMatchedSymbolThenSymbolGetSymbol, RemoveListed},
    {Kind::MakeMatchedSymbolRemoveMatchedSymbol, TeachRemoving},
    {Kind::MaybeRemoveMatchedSymbol, RemoveListed},
    {Kind::MaybeMakeMatchedSymbolGetSymbol, Enhance},
    {Kind::MakeSymbolRemoveNeibour, TeachRemoving},
    {Kind::MakeSymbolAddRateGetSymbol, RaiseChances},
    {Kind::MakeMatchedSymbolIncreaseGrowth, RaiseChances},
    {Kind::EachSpinMakeSymbolAddRateHatch, RaiseChances},
    {Kind::TwoSymbolNeibouringThenTwoSymbolGetGold, OnBoard<SymbolHelper::OnTwoSymbolNeibouringAllGetGold>},
    {Kind::MultiSymbolNeibouringThenGetGold, OnBoard<SymbolHelper::OnMultiSymbolNeibouringThenGetGold>},
    {Kind::MakeMatchedSymbolNeibourMatchedSymbolThenGetGold,
     OnBoard<SymbolHelper::OnMakeMatchedSymbolNeibourMatchedSymbolThenGetGold>},
    {Kind::MakeMatchedSymbolNeibourMatchedSymbolThenRemove,
     OnBoard<SymbolHelper::OnMakeMatchedSymbolNeibourMatchedSymbolThenRemove>},
    {Kind::MakeFarLeftAndFarRightSymbolRemove, ClearEdges},
    {Kind::MakeMatchedGroupSymbolProductionHerb, Cook},
    {Kind::EachSpinStoreAmountGold, Store},
    {Kind::MakeMatchedSymbolGetHighestGoldFromNeighborSymbols, Enhance},
    {Kind::MultiSpinItemGetItemOrSymbol, GiveWhenDue},
    {Kind::MakeFarLeftMatchedSymbolGetGold, Enhance},
    {Kind::EachSpinGetRemoveIfRemoveMoreThanNumber, GiveToHoarder},
    {Kind::MakeMatchedSymbolDisableEffectsThenGetGold, Enhance},
    {Kind::FindMatchedSymbolSelfGetGold, CountSymbols},
    {Kind::WhenAmountSameSymbolNeibourThenGetGoldIgnoreEmpty, Enhance},
    {Kind::MakeMatchedSymbolImproveAbility, Enhance},
    {Kind::MatchedSymbolInSameRowThenBecomeAnotherSymbol,
     OnBoard<SymbolHelper::OnMatchedSymbolInSameRowThenBecomeAnotherSymbol>},
    {Kind::MakeMatchedSymbolFindingHighSymbolIncreaseRate, Enhance},
};

// ---- When the player uses the item up

// Queues offers of the order's symbols.
void OfferAssigned(BlockItem &, Order order) {
    GameController::AssignPropTypes = order.rewardTypes;
    for (int left = std::min(order.num, MostAtOnce); left > 0; --left)
        GameController::Get()->AddPopQueue(PopDialogType::AssignSymbol, order.rewardTypes);
}

// Pays the stored gold out.
void PayOut(BlockItem &item, Order) { LuckyUser::AddMoney(Bill::StoredGold(item)); }

// Pays a multiple of the stored gold out, or nothing.
void Gamble(BlockItem &item, Order order) {
    const LuckyPropItem &store = *item.propItem;
    if (Random::Value() >= order.rate) return Toast::Show(Format("{0}没有获得金币", store.name), 2);
    const int gold = ToInt(double(store.storeValue) * RuleText::Draw(order.minNum, order.maxNum));
    LuckyUser::AddMoney(gold);
    Toast::Show(Format("{0}获得{1}金币", store.name, gold), 2);
}

// Adds the order's symbols.
void AddSymbols(BlockItem &, Order order) {
    SymbolController::AddPropSymbolInEmptyPlace(order.GetPropType(), order.num);
}

// Adds what the item's other orders promise for its removal.
void AddPromised(BlockItem &item, Order) {
    for (const auto &promise : item.propItem->beRemovedDatas)
        for (const PropType type : promise->rewardTypes)
            SymbolController::AddPropSymbolInEmptyPlace(type, std::max(promise->num, 1));
}

// Queues usual offers.
void OfferAny(BlockItem &, Order order) { GameController::Get()->AddPopQueue(PopDialogType::SelectSymbol, order.num); }

// Queues offers of three qualities.
void OfferByQuality(BlockItem &, Order order) {
    const Ref<GameController> game = GameController::Get();
    game->AddPopQueue(PopDialogType::SelectSymbol, PropQualityType::Normal, order.num);
    game->AddPopQueue(PopDialogType::SelectSymbol, PropQualityType::Good, order.rewardNum);
    game->AddPopQueue(PopDialogType::SelectSymbol, PropQualityType::Rare, order.extraNum);
}

const ItemHandlers uses = {
    {Kind::CanRemoveThisItemThenGetAssignSymbols, OfferAssigned},
    {Kind::CanRemoveThisItemThenMultiGetStoreGold, PayOut},
    {Kind::CanRemoveThisItemThenMaybeMultiGetStoreGold, Gamble},
    {Kind::CanRemoveThisItemThenGetSymbols, AddSymbols},
    {Kind::CanRemoveThisItemAfterMultiSpin, AddPromised},
    {Kind::CanRemoveThisItemThenSelectAddSymbols, OfferAny},
    {Kind::CanRemoveThisItemThenSelectQualityTypeAddSymbols, OfferByQuality},
};

// Runs an order's handler, if a table has one.
void Dispatch(const ItemHandlers &handlers, BlockItem &item, Order order) {
    if (const auto handler = handlers.find(order.orderType); handler != handlers.end()) handler->second(item, order);
}

}  // namespace

void ItemOrders::Act(BlockItem &item, Order order) { Dispatch(actions, item, order); }

bool ItemOrders::IsWaitingForGroup(Order order) {
    return order.orderType == Kind::MakeMatchedGroupSymbolProductionHerb &&
           std::ranges::any_of(order.propTypes, [](PropType type) { return !Map::GetBlockSymbol(type); });
}

bool ItemOrders::Earns(const LuckyPropItem &item, Order order) {
    switch (order.orderType) {
    case Kind::EachSpinItemGetGold: return true;
    case Kind::MultiSpinGetGold: return item.IsDue(order.num);
    case Kind::EachSpinGetGoldBecauseEachSymbolIsDifferent: return Map::IsEachSymbolIsDifferent(order.isContainEmpty);
    case Kind::EachSpinGetGoldBecauseNoMatchedSymbol: return Map::IsNoMatchedSymbol(order.propTypes);
    case Kind::EachSpinGetGoldBecauseAtLeastAmountNeibouringIgnoreEmpty:
        return Map::IsAtLeastAmountNeibouringIgnoreEmpty(order.num);
    case Kind::EachSpinGetGoldBecauseAtLeastAmountIgnoreEmpty: return Map::IsAtLeastAmountIgnoreEmpty(order.num);
    case Kind::EachSpinGetGoldBecauseNoAtLeastAmountIgnoreEmpty: return Map::IsNoAtLeastAmountIgnoreEmpty(order.num);
    case Kind::EachSpinGetGoldBecauseAmountMatchedSymbol:
        return Map::IsAmountMatchedSymbol(order.GetPropType(), order.num);
    default: return false;
    }
}

bool ItemOrders::IsUse(Order order) { return uses.contains(order.orderType); }

void ItemOrders::Use(BlockItem &item, Order order) { Dispatch(uses, item, order); }

}  // namespace Orvane::Game::Lumbrell::Lucky
