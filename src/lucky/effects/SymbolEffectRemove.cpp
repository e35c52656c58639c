#include "engine/format.h"
#include "engine/time.h"
#include "foundation/util/Logs.h"
#include "lucky/board/SymbolMapHelper.h"
#include "lucky/effects/Orders.h"
#include "lucky/effects/SymbolEffects.h"
#include "lucky/effects/SymbolHelper.h"

namespace Orvane::Game::Lumbrell::Lucky {

namespace {

using Kind = PropSymbolOrderType;

// Gives one of the two cells the gold of a removal, which it takes also after its own was counted.
void PayForRemoval(const Turn &turn, const Cell &receiver, const Cell &victim, float value, bool isMulti = false) {
    receiver->AddEnhanceData(
        {EnhanceType::FromSymbolToSymbol, value, isMulti, turn.cell, victim, {}, Kind::BeRemovedGetGold});
}

// Marks a neighbour for removal, with an arc to it.
void Strike(const Turn &turn, const Cell &victim) {
    victim->AddRemoveOrder(turn.cell);
    turn.Link(victim);
}

// Removes a neighbour for a fixed sum.
void EatForGold(const Turn &turn, const Cell &victim) {
    victim->AddRemoveOrder(turn.cell);
    PayForRemoval(turn, turn.cell, victim, turn.order.rewardValue);
}

// Removes a neighbour for a multiple of its gold.
void EatForWorth(const Turn &turn, const Cell &victim) {
    victim->AddRemoveOrder(turn.cell);
    PayForRemoval(turn, turn.cell, victim, turn.order.rewardValue * float(victim->spinGold));
}

// Removes a neighbour and earns more from then on.
void EatAndGrow(const Turn &turn, const Cell &victim) {
    turn.Symbol().AddContinueGold(turn.order.rewardValue);
    Strike(turn, victim);
}

// Removes a neighbour and the symbol itself.
void StrikeAndGo(const Turn &turn, const Cell &victim) {
    Strike(turn, victim);
    turn.cell->AddRemoveOrder(turn.cell);
}

// Removes both, and the neighbour earns more as it goes.
void RewardAndGo(const Turn &turn, const Cell &victim) {
    victim->AddRemoveOrder(turn.cell);
    turn.cell->AddRemoveOrder(turn.cell);
    PayForRemoval(turn, victim, victim, turn.order.rewardValue, turn.order.isMulti);
}

// By chance removes a neighbour for a fixed sum.
void MaybeEatForGold(const Turn &turn, const Cell &victim) {
    if (turn.Chance()) EatForGold(turn, victim);
}

// By chance removes a neighbour and earns more from then on.
void MaybeEatAndGrow(const Turn &turn, const Cell &victim) {
    if (turn.Chance()) EatAndGrow(turn, victim);
}

// Removes a neighbour by a chance that nothing raises.
void MaybeKill(const Turn &turn, const Cell &victim) {
    if (Random::Value() < turn.order.rate) victim->AddRemoveOrder(turn.cell);
}

// Adds to a neighbour's poison, and removes it when that is full.
void Poison(const Turn &turn, const Cell &victim) {
    victim->propSymbol->dmge += turn.Symbol().FixRate(turn.order.rate);
    if (victim->propSymbol->dmge >= 1) victim->AddRemoveOrder(turn.cell, turn.order.orderType);
}

// Does something to each listed neighbour.
template <void (*Act)(const Turn &, const Cell &)> void EachListed(const Turn &turn) {
    for (const Cell &victim : turn.Others(turn.Listed())) {
        Logs::Log(Format("neibourSymbols.Count={0}->{1}", turn.neighbours.size(), EnumName(victim->propType)));
        Act(turn, victim);
    }
}

// Removes the symbol and all around it, which earn more as they go.
void Explode(const Turn &turn) {
    turn.cell->AddRemoveOrder(turn.cell);
    for (const Cell &victim : turn.Others(turn.Reached()))
        if (victim->HasSymbol()) RewardAndGo(turn, victim);
}

// Removes each neighbouring symbol by chance.
void MaybeStrikeAny(const Turn &turn) {
    for (const Cell &victim : turn.Others(turn.Reached()))
        if (victim->HasSymbol() && turn.ChanceIfEnabled()) Strike(turn, victim);
}

const Handlers handlers = {
    {Kind::RemoveNeighborNoGains, EachListed<Strike>},
    {Kind::RemoveNeighborSelfGetGold, EachListed<EatForGold>},
    {Kind::RemoveNeibourSelfGetContinueGold, EachListed<EatAndGrow>},
    {Kind::RemoveNeibourSelfGetSymbolGold, EachListed<EatForWorth>},
    {Kind::RemoveNeibourSymbolThenSelfRemove, EachListed<StrikeAndGo>},
    {Kind::RemoveNeibourSymbolGetGoldThenSelfRemove, EachListed<RewardAndGo>},
    {Kind::RemoveMatchedSymbolWhenDiceRollSpecificNumber,
     SymbolHelper::OnRemoveMatchedSymbolWhenDiceRollSpecificNumber},
    {Kind::RemoveSelfAndNeighborThenBeRemovedSymbolGetGold, Explode},
    {Kind::MaybeRemoveNeighborSymbol, MaybeStrikeAny},
    {Kind::MaybeRemoveNeighborSelfGetGold, EachListed<MaybeEatForGold>},
    {Kind::MaybeRemoveNeibourSelfGetContinueGold, EachListed<MaybeEatAndGrow>},
    {Kind::MaybeKillMatchedNeighborSymbol, EachListed<MaybeKill>},
    {Kind::MakeMatchedNeighborSymbolPoisoning, EachListed<Poison>},
};

// Whether an order of a symbol says that its time has come.
bool IsTimeUp(const Cell &cell, const PropData &order) {
    LuckyPropSymbol &symbol = *cell->propSymbol;
    switch (order.orderType) {
    case Kind::SelfRemoveImmediately:
        Logs::Log(Format("{0}->{1}->立即删除自己！！", EnumName(symbol.type), EnumName(order.orderType)));
        return true;
    case Kind::SelfRemoveAfterMultiSpin: return symbol.spinCount >= symbol.FixRemoveNum(order.num);
    case Kind::SelfRemoveAfterMultiGetGold: return symbol.spinGetGoldCount >= symbol.FixRemoveNum(order.num);
    case Kind::SelfRemoveBecauseNoMatchedNeighbor: return !SymbolMapHelper::GetMatchedNeighbor(cell, order.propTypes);
    case Kind::SelfRemoveAfterMultiEnhanceMatchedNeighbor:
        return symbol.enhanceNeighborCount >= symbol.FixRemoveNum(order.num);
    default: return false;
    }
}

}  // namespace

void SymbolEffectRemove::OnRemoveNeighbour(const Cell &cell, const Cells &neighbours, bool isNewExera) {
    RunOrders(handlers, cell->propSymbol->removeNeighbourDatas, cell, neighbours, isNewExera);
}

bool SymbolEffectRemove::OnSelfRemove(const Cell &cell) {
    const bool isDue = std::ranges::any_of(cell->propSymbol->selfRemoveDatas,
                                           [&cell](const auto &order) { return IsTimeUp(cell, *order); });
    if (isDue) cell->ExecRemoveOrder();
    return isDue;
}

}  // namespace Orvane::Game::Lumbrell::Lucky
