/*
 * Carries out orders that pick their cells from the whole board and not just from a symbol's
 * neighbours. Orders of symbols come with a Turn, through the handler tables of SymbolEffectSpin
 * and SymbolEffectRemove; orders of items come as plain PropItemData. The methods gather cells
 * through SymbolMapHelper, then queue gold, factors or removals on them, or change a symbol's
 * chances, orders or type.
 */
#include "lucky/effects/SymbolHelper.h"

#include "engine/time.h"
#include "lucky/board/SymbolController.h"
#include "lucky/board/SymbolMapHelper.h"

namespace Orvane::Game::Lumbrell::Lucky {

namespace {

using Map = SymbolMapHelper;
using ItemKind = PropItemOrderType;

// The cells that an item's order lists.
Cells Listed(const PropItemData &order) { return Map::GetSymbolsByType(order.propTypes); }

// Gives a cell the gold or factor of an item's order, so many times.
void Enhance(const Cell &cell, const PropItemData &order, size_t times = 1) {
    for (; times > 0; --times) cell->AddEnhanceData({EnhanceType::FromSymbolSelf, order.rewardValue, order.isMulti});
}

// What an enhancing order of an item does to one of its cells.
void EnhanceSymbol(const Cell &cell, const PropItemData &order) {
    LuckyPropSymbol &symbol = *cell->propSymbol;
    switch (order.orderType) {
    case ItemKind::MaybeMakeMatchedSymbolGetSymbol:
        if (Random::Value() <= order.rate) SymbolController::AddPropSymbolInEmptyPlace(order.rewardType, 1);
        return;
    case ItemKind::MakeMatchedSymbolGetHighestGoldFromNeighborSymbols:
        return cell->AddExtraDatas({PropSymbolOrderType::GetHighestGoldFromNeighborSymbols});
    case ItemKind::MakeFarLeftMatchedSymbolGetGold: return Enhance(cell, order, cell->x == 0);
    case ItemKind::MakeMatchedSymbolDisableEffectsThenGetGold:
        symbol.isDisableEffset |= order.num > 0;
        // The clamp comes before the cast because a negative num would become a huge unsigned
        // count: -1 gives no entry, 3 gives three, and MostAtOnce is the ceiling.
        return Enhance(cell, order, size_t(std::clamp(order.num, 0, MostAtOnce)));
    case ItemKind::WhenAmountSameSymbolNeibourThenGetGoldIgnoreEmpty:
        return Enhance(cell, order, int(Map::GetSameNeibours(cell).size()) >= order.num);
    case ItemKind::MakeMatchedSymbolImproveAbility:
        if (cell->HasSymbol()) symbol.abilityRate = order.rewardValue + 1;
        return;
    case ItemKind::MakeMatchedSymbolFindingHighSymbolIncreaseRate:
        return symbol.AddFindingHighSymbolIncreaseRate(order);
    default: return Enhance(cell, order);
    }
}

}  // namespace

void SymbolHelper::OnMakeMatchedSymbolGetGold(const Turn &turn) {
    for (const Cell &other : turn.Others(Map::GetAllSameTypeSymbols(turn.order.propType)))
        other->AddEnhanceData({EnhanceType::FromSymbolSelf, DrawAmount(turn.order), turn.order.isMulti});
}

void SymbolHelper::OnMatchedSymbolInSameRowSelfGetGold(const Turn &turn) {
    for (const Cell &other : turn.Others(Map::GetAllSameTypeSymbols(turn.order.propType)))
        if (other->y == turn.cell->y) turn.Pay(other, DrawAmount(turn.order), turn.order.isMulti);
}

void SymbolHelper::OnMakeAmountMatchedSymbolGetGold(const Turn &turn) {
    const PropData &order = turn.order;
    const Cells cells = Map::GetAllSameTypeSymbols(order.propType);
    if (int(cells.size()) < order.num) return;
    const bool addsUp = order.orderType == PropSymbolOrderType::EnhanceAmountSymbolPerSelfGetGold;
    // For the kind that does not add up, the order type stored in the entry marks the cell as
    // served. With num 3 and three such symbols that all carry the order, each ends with one
    // entry; the adding kind gives each of them three, nine in all.
    for (const Cell &cell : cells)
        if (addsUp || !cell->GetEnhanceDataOrderType(order.orderType))
            cell->AddEnhanceData(
                {EnhanceType::FromSymbolSelf, order.rewardValue, order.isMulti, turn.cell, cell, order.orderType});
}

void SymbolHelper::OnRemoveMatchedSymbolWhenDiceRollSpecificNumber(const Turn &turn) {
    const auto showsFace = [&faces = turn.order.propTypes](const Cell &cell) {
        return Holds(faces, cell->propType) || Holds(faces, cell->subPropType);
    };
    // One matching die anywhere on the board is enough, and further ones change nothing. Checks of
    // new symbols are left out, so a die that has already counted does not strike again.
    if (turn.isNewExera || std::ranges::none_of(Map::Lists(), showsFace)) return;
    for (const Cell &victim : Map::GetSymbolsByType(turn.order.rewardTypes)) victim->AddRemoveOrder(turn.cell);
}

void SymbolHelper::OnMakeSymbolAddPossibility(const PropItemData &order) {
    for (const Cell &cell : Listed(order)) cell->propSymbol->AddRate(order.rewardValue, order.isMulti);
}

void SymbolHelper::OnTwoSymbolNeibouringAllGetGold(const PropItemData &order) {
    for (const Cell &cell : Listed(order))
        for (const Cell &partner : Map::GetMatchedNeighbors(cell, order.subPropTypes)) {
            // For each pair the cell gets two entries and the partner one: with a reward of 2 gold
            // and two partners, the cell gains 8 and each partner 2. If both types stand in both
            // lists, the pair is met from either side and each gets three entries.
            const EnhanceData shared{EnhanceType::FromSymbolToSymbol, order.rewardValue, order.isMulti, cell, partner};
            Enhance(cell, order);
            cell->AddEnhanceData(shared);
            partner->AddEnhanceData(shared);
        }
}

void SymbolHelper::OnMultiSymbolNeibouringThenGetGold(const PropItemData &order) {
    for (const Cell &cell : order.propTypes.empty() ? Map::GetNotEmpty() : Listed(order)) {
        // The same number is threshold and multiplier: with num 3, a result of 4 gives the cell
        // four entries and a result of 2 none.
        const size_t members = Map::GetSameNeibours(cell).size();
        if (cell->HasSymbol() && int(members) >= order.num) Enhance(cell, order, members);
    }
}

void SymbolHelper::OnMakeMatchedSymbolNeibourMatchedSymbolThenGetGold(const PropItemData &order) {
    for (const Cell &cell : Listed(order))
        Enhance(cell, order, Map::GetMatchedNeighbors(cell, order.subPropTypes).size());
}

void SymbolHelper::OnMakeSymbolChangeSymbol(const PropItemData &order) {
    // Taken once before the loop, so all the cells turn into the same type.
    const PropType target = order.GetRewardType();
    for (const Cell &cell : Listed(order)) cell->ChangeProp(target);
}

void SymbolHelper::OnMatchedSymbolInSameRowThenBecomeAnotherSymbol(const PropItemData &order) {
    const PropType reward = order.GetRewardType();
    for (int y = 0; y < Map::Rows; ++y) {
        Cells row = Listed(order);
        std::erase_if(row, [y](const Cell &cell) { return cell->y != y; });
        // Each row is judged alone: with num 3, a row that holds four gives up all four for a
        // single new symbol, and a row of two stays as it is.
        if (int(row.size()) < order.num) continue;
        for (const Cell &cell : row) cell->AddRemoveOrder(nullptr);
        SymbolController::AddPropSymbolInEmptyPlace(reward, 1);
    }
}

void SymbolHelper::ItemEnhanceSymbolProps(const PropItemData &order) {
    const bool isForAll = order.orderType == ItemKind::WhenAmountSameSymbolNeibourThenGetGoldIgnoreEmpty;
    for (const Cell &cell : isForAll ? Map::GetNotEmpty() : Listed(order)) EnhanceSymbol(cell, order);
}

void SymbolHelper::RemoveMatchedSymbol(const PropItemData &order, float rate) {
    // A rate of 1 or more skips the draw, so removal is certain; below that, a rate of 0.25
    // removes on a draw of 0.1 and spares on 0.25.
    for (const Cell &cell : Listed(order))
        if (rate >= 1 || Random::Value() < rate) cell->AddRemoveOrder(nullptr);
}

// Nothing is removed here: the new order joins the symbol's own and strikes when
// SymbolEffectRemove::OnRemoveNeighbour next runs, so this must come before that pass to count in
// it.
void SymbolHelper::OnMakeMatchedSymbolRemoveMatchedSymbol(const PropItemData &order) {
    for (const Cell &cell : Listed(order))
        cell->propSymbol->AddRemoveNeighbourDatas(order.rewardTypes, PropSymbolOrderType::RemoveNeighborNoGains);
}

void SymbolHelper::OnMakeMatchedSymbolNeibourMatchedSymbolThenRemove(const PropItemData &order) {
    for (const Cell &cell : Listed(order))
        if (Map::GetMatchedNeighbor(cell, order.subPropTypes)) cell->AddRemoveOrder(nullptr);
}

}  // namespace Orvane::Game::Lumbrell::Lucky
