#include "engine/time.h"
#include "lucky/board/Offer.h"
#include "lucky/board/SymbolMapHelper.h"
#include "lucky/effects/Orders.h"
#include "lucky/effects/SymbolEffects.h"
#include "lucky/effects/SymbolHelper.h"
#include "lucky/records/LuckyUser.h"

namespace Orvane::Game::Lumbrell::Lucky {

namespace {

using Kind = PropSymbolOrderType;

// Queues symbols, each of a type drawn anew: as many as the order's range says, or else as given.
void AddSymbols(const Turn &turn, int num) {
    if (turn.order.isRange) num = std::max(ToInt(DrawRange(turn.order)), 1);
    for (int left = std::min(num, MostAtOnce); left > 0; --left)
        turn.cell->BeAdded(turn.order.GetRewardType(), 1, turn.Symbol().propInfo);
}

// Raises the symbol's gold for good after every so many earnings.
void GrowWithEarnings(const Turn &turn) {
    LuckyPropSymbol &symbol = turn.Symbol();
    if (symbol.spinGetGoldCount >= 1 && symbol.spinGetGoldCount % symbol.FixMultiSpinNum(turn.order.num) == 0)
        symbol.AddContinueGold(turn.order.rewardValue);
}

// By chance keeps all neighbours from earning.
void DisableNeighbours(const Turn &turn) {
    if (!turn.ChanceIfEnabled()) return;
    for (const Cell &neighbour : turn.Reached()) neighbour->AddExtraDatas({Kind::BeDisableGetGold});
}

// Fines each listed neighbour by a chance that nothing raises.
void FineNeighbours(const Turn &turn) {
    for (const Cell &neighbour : turn.Listed())
        if (Random::Value() <= turn.order.rate) turn.Pay(neighbour, -DrawRange(turn.order));
}

// Takes gold from each listed neighbour.
void RobNeighbours(const Turn &turn) {
    for (const Cell &neighbour : turn.Listed()) turn.Pay(neighbour, -DrawRange(turn.order));
}

// Raises the chances of the listed neighbours for this spin.
void HelpGrowth(const Turn &turn) {
    for (const Cell &neighbour : turn.Listed()) {
        neighbour->propSymbol->AddRate(turn.order.rate, false);
        turn.Link(neighbour);
    }
}

// Raises or lowers a life attribute of the player.
void ChangePower(const Turn &turn) {
    const float sign = turn.order.orderType == Kind::MakePowerAbilityDecrease ? -1 : 1;
    LuckyUser::UpdatePower(turn.order.propType, sign * DrawAmount(turn.order));
    ++turn.order.effectNum;
}

// clang-format off
// The orders that concern the symbol itself, and so act in the main pass only.
const Handlers ownOrders = {
    {Kind::EachSpinSelfGetSymbol, [](const Turn &turn) { AddSymbols(turn, turn.order.num); }},
    {Kind::EachSpinProductionOutput, [](const Turn &turn) { turn.order.outputValue += turn.order.rewardValue; }},
    {Kind::EachSpinUpGoldThenBeRemovedGetUnknownGold,
     [](const Turn &turn) { turn.PaySelf(turn.order.rewardValue, turn.order.orderType); }},
    {Kind::EachSpinSelfGetRandomGold, [](const Turn &turn) { turn.PaySelf(DrawAmount(turn.order)); }},
    {Kind::EachSpinSelfGetGold, [](const Turn &turn) { turn.PaySelf(DrawAmount(turn.order)); }},
    {Kind::EachSpinSelfLoseGold, [](const Turn &turn) { turn.PaySelf(-DrawAmount(turn.order)); }},
    {Kind::MultiSpinSelfGetGold, [](const Turn &turn) { if (turn.IsDue()) turn.PaySelf(DrawAmount(turn.order)); }},
    {Kind::MultiGetGoldThenGetContinueGold, GrowWithEarnings},
    {Kind::MultiSpinSelfGetSymbol,
     [](const Turn &turn) { if (turn.IsDue()) AddSymbols(turn, ToInt(turn.order.rewardValue)); }},
    {Kind::MultiSpinSelfUpgrade, [](const Turn &turn) {
         if (turn.IsDue()) turn.cell->AddExtraDatas({turn.order.orderType, {}, ToInt(turn.order.rewardValue)});
     }},
    {Kind::EnhanceMatchedSymbolGetGold, SymbolHelper::OnMakeMatchedSymbolGetGold},
    {Kind::EnhanceSymbolInSameRowSelfGetGold, SymbolHelper::OnMatchedSymbolInSameRowSelfGetGold},
    {Kind::EnhanceAmountSymbolSelfGetGold, SymbolHelper::OnMakeAmountMatchedSymbolGetGold},
    {Kind::EnhanceAmountSymbolPerSelfGetGold, SymbolHelper::OnMakeAmountMatchedSymbolGetGold},
    {Kind::MaybeStealGold, [](const Turn &turn) { if (turn.ChanceIfEnabled()) turn.PaySelf(turn.order.rewardValue); }},
    {Kind::MaybeGetGold, [](const Turn &turn) { if (turn.ChanceIfEnabled()) turn.PaySelf(turn.order.rewardValue); }},
    {Kind::MaybeSkipSelectSymbols, [](const Turn &turn) { if (turn.ChanceIfEnabled()) ++Offer::queueSkips; }},
    {Kind::MaybeProhibitSkip, [](const Turn &turn) { if (turn.ChanceIfEnabled()) Offer::isHideSkip = true; }},
    {Kind::WhenSymbolLocatedInTheCornerSelfGetGold,
     [](const Turn &turn) { if (SymbolMapHelper::IsCorner(*turn.cell)) turn.PaySelf(DrawAmount(turn.order)); }},
};
// clang-format on

// The orders that act in the checks of new symbols too.
const Handlers outwardOrders = {
    {Kind::MaybeDisableNeighborGetGold, DisableNeighbours},
    {Kind::MaybeFineMatchedNeighborSymbolGold, FineNeighbours},
    {Kind::MatchedNeighborSymbolIncreasesGrowth, HelpGrowth},
    {Kind::MakePowerAbilityIncrease, ChangePower},
    {Kind::MakePowerAbilityDecrease, ChangePower},
    {Kind::RobMatchedNeighborGold, RobNeighbours},
};

}  // namespace

void SymbolEffectSpin::OnSpin(const Cell &cell, const Cells &neighbours, bool isNewExera) {
    for (const auto &order : cell->propSymbol->spinDatas) {
        const Turn turn{cell, neighbours, isNewExera, *order};
        if (outwardOrders.contains(order->orderType)) outwardOrders.at(order->orderType)(turn);
        if (isNewExera) continue;
        if (ownOrders.contains(order->orderType)) ownOrders.at(order->orderType)(turn);
        // A symbol that has brought forth another does nothing more in this spin.
        if (order->orderType == Kind::EachSpinSelfMaybeGetSymbol && turn.ChanceIfEnabled())
            return cell->BeAdded(order->GetRewardType());
    }
}

void SymbolEffectSpin::Onproduction(const Cell &cell) {
    for (const auto &order : cell->propSymbol->spinDatas) {
        if (order->orderType != Kind::EachSpinProductionOutput) continue;
        if (order->rate > 1) order->outputValue += order->rate * order->outputValue;
        const float whole = std::trunc(order->outputValue);
        order->outputValue -= whole;
        cell->BeAdded(order->GetRewardType(), ToInt(whole));
    }
}

}  // namespace Orvane::Game::Lumbrell::Lucky
