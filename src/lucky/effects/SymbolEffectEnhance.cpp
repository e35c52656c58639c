#include "lucky/effects/ItemHelper.h"
#include "lucky/effects/Orders.h"
#include "lucky/effects/SymbolEffects.h"

namespace Orvane::Game::Lumbrell::Lucky {

namespace {

using Kind = PropSymbolOrderType;

// The neighbours that can be given something: in a check only the new ones.
Cells Receivers(const Turn &turn) {
    Cells cells = turn.neighbours;
    if (turn.isNewExera) std::erase_if(cells, [](const Cell &other) { return !other->propSymbol->isPlaying; });
    return cells;
}

// Gives the listed neighbours gold or a factor. A loss is stored as an amount below 0, but its range is not.
void EnhanceListed(const Turn &turn) {
    const PropData &order = turn.order;
    const bool isForAll = Holds(order.propTypes, PropType::SymbolUnify);
    const bool drawsLoss = isForAll && order.isRange && order.orderType == Kind::EnhanceMatchedNeighborLoseGold;
    for (const Cell &neighbour : Receivers(turn)) {
        if (!isForAll && !Holds(order.propTypes, neighbour->propType)) continue;
        ++turn.Symbol().enhanceNeighborCount;
        turn.Pay(neighbour, drawsLoss ? -DrawRange(order) : order.rewardValue, order.isMulti);
    }
}

// Gives every neighbouring symbol gold or a factor.
void EnhanceAll(const Turn &turn) {
    for (const Cell &neighbour : Receivers(turn)) {
        if (!neighbour->HasSymbol()) continue;
        ++neighbour->propSymbol->enhanceNeighborCount;
        neighbour->AddEnhanceData(
            {EnhanceType::FromSymbolSelf, turn.order.rewardValue, turn.order.isMulti, turn.cell, neighbour});
    }
}

// Gives the symbol gold or a factor for each listed neighbour, up to the order's limit if it has one.
void GainFromListed(const Turn &turn) {
    int count = 0;
    for (const Cell &neighbour : turn.Listed()) {
        turn.cell->AddEnhanceData(
            {EnhanceType::FromSymbolSelf, turn.order.rewardValue, turn.order.isMulti, turn.cell, neighbour});
        if (turn.order.orderType == Kind::NeighborEnhanceSelfLimitGetGold && ++count >= turn.order.maxNum) return;
    }
}

// Makes the best earning around the cell the least that it earns.
void MatchBestNeighbour(const Turn &turn) {
    if (!turn.order.isRewardSelf && !ItemHelper::IsGetHighestGoldFromNeighborSymbol(turn.cell->propType)) return;
    int best = turn.cell->CheckEarning().value;
    for (const Cell &neighbour : turn.Reached()) best = std::max(best, neighbour->CheckEarning().value);
    turn.cell->resetEarningGold = best;
}

const Handlers giving = {
    {Kind::EnhanceMatchedNeighborGetGold, EnhanceListed},
    {Kind::EnhanceMatchedNeighborLoseGold, EnhanceListed},
    {Kind::EnhanceAllNeighborGetGold, EnhanceAll},
};
const Handlers gaining = {
    {Kind::NeighborEnhanceSelfGetGold, GainFromListed},
    {Kind::NeighborEnhanceSelfLimitGetGold, GainFromListed},
};
const Handlers last = {{Kind::GetHighestGoldFromNeighborSymbols, MatchBestNeighbour}};

}  // namespace

void SymbolEffectEnhance::OnEnhanceNeighbours(const Cell &cell, const Cells &neighbours, bool isNewExera) {
    RunOrders(giving, cell->propSymbol->enhanceNeighbourDatas, cell, neighbours, isNewExera);
}

void SymbolEffectEnhance::OnNeighbourEnhance(const Cell &cell, const Cells &neighbours, bool isNewExera) {
    RunOrders(gaining, cell->propSymbol->neighbourEnhanceDatas, cell, neighbours, isNewExera);
}

void SymbolEffectEnhance::OnFinalEnhance(const Cell &cell, const Cells &neighbours, bool isNewExera) {
    RunOrders(last, cell->propSymbol->finalDatas, cell, neighbours, isNewExera);
}

}  // namespace Orvane::Game::Lumbrell::Lucky
