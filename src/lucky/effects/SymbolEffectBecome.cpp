#include "lucky/effects/Orders.h"
#include "lucky/effects/SymbolEffects.h"

namespace Orvane::Game::Lumbrell::Lucky {

namespace {

using Kind = PropSymbolOrderType;

// Changes the symbol when it has been dealt often enough.
void Ripen(const Turn &turn) {
    if (turn.Symbol().spinCount >= turn.Symbol().FixBecomeNum(turn.order.num))
        turn.cell->BecomeAnotherSymbol(turn.order.GetRewardType());
}

// Changes the symbol by chance.
void MaybeBecome(const Turn &turn) {
    if ((!turn.isNewExera || turn.Symbol().isPlaying) && turn.Chance())
        turn.cell->BecomeAnotherSymbol(turn.order.GetRewardType());
}

// The neighbours that the order would change, new or not.
Cells Convertible(const Turn &turn) {
    Cells cells = turn.Others(turn.neighbours);
    std::erase_if(cells, [&turn](const Cell &other) {
        return !Holds(turn.order.propTypes, other->propType) || Holds(turn.order.rewardTypes, other->propType);
    });
    return cells;
}

// Changes the listed neighbours.
void ConvertNeighbours(const Turn &turn) {
    for (const Cell &neighbour : Convertible(turn)) {
        neighbour->BecomeAnotherSymbol(turn.order.GetRewardType());
        turn.Link(neighbour);
        if (turn.order.isRemoveSelf) turn.cell->AddRemoveOrder(nullptr);
    }
}

// Changes the listed neighbours, and is used up after so many.
void ConvertUntilSpent(const Turn &turn) {
    for (const Cell &neighbour : Convertible(turn)) {
        neighbour->BecomeAnotherSymbol(turn.order.GetRewardType());
        if (++turn.order.effectNum >= turn.order.num) turn.cell->AddRemoveOrder(turn.cell);
    }
}

// Changes the symbol when every listed type is next to it.
void BecomeBesideNeighbours(const Turn &turn) {
    const std::vector<PropType> &wanted = turn.order.propTypes;
    const Cells near = wanted.size() > 1 ? turn.Reached() : turn.neighbours;
    const auto isNear = [&near](PropType type) {
        return std::ranges::any_of(near, [type](const Cell &other) { return other->propType == type; });
    };
    if (wanted.empty() ? isNear(turn.order.propType) : std::ranges::all_of(wanted, isNear))
        turn.cell->BecomeAnotherSymbol(turn.order.GetRewardType(), turn.order.num);
}

// Adds a symbol by chance for each listed neighbour.
void MaybeAddForNeighbours(const Turn &turn) {
    for (size_t tries = turn.Others(turn.Listed()).size(); tries > 0; --tries)
        if (turn.Chance()) turn.cell->BeAdded(turn.order.GetRewardType());
}

// Takes one cell of each of these types out of a list; none when a type is missing.
Cells TakeSet(Cells &cells, const std::vector<PropType> &types) {
    Cells set;
    for (const PropType type : types) {
        const auto found = std::ranges::find(cells, type, [](const Cell &cell) { return cell->propType; });
        if (found == cells.end()) return {};
        set.push_back(*found);
        cells.erase(found);
    }
    return set;
}

// Brings the listed neighbours together, which doubles what they spend.
void MakeMatch(const Turn &turn) {
    Cells near = turn.Others(turn.Listed());
    const Cells couple = TakeSet(near, turn.order.propTypes);
    for (const Cell &partner : couple) {
        partner->propSymbol->IncreaseCost(2);
        turn.Link(partner);
    }
    if (couple.size() >= 2)
        turn.cell->AddExtraDatas({.orderType = Kind::PlayEffect, .master = couple[0], .slave = couple[1]});
}

// Turns each full set of the listed neighbours into one new symbol.
void ProduceFromNeighbours(const Turn &turn) {
    std::vector<PropType> recipe;
    for (const PropType type : turn.order.propTypes)
        if (!Holds(recipe, type)) recipe.push_back(type);
    Cells near = turn.Listed();
    for (Cells set = TakeSet(near, recipe); !set.empty(); set = TakeSet(near, recipe)) {
        for (const Cell &ingredient : set) {
            ingredient->AddRemoveOrder(turn.cell);
            turn.Link(ingredient);
        }
        turn.cell->BeAdded(turn.order.GetRewardType());
    }
}

const Handlers handlers = {
    {Kind::MultiSpinSelfBecomeAnotherSymbol, Ripen},
    {Kind::MaybeBecomeAnotherSymbol, MaybeBecome},
    {Kind::MatchedNeighborSymbolBecomeAnotherSymbol, ConvertNeighbours},
    {Kind::MatchedNeighborSymbolSelfBecomeAnotherSymbol, BecomeBesideNeighbours},
    {Kind::MatchedNeighborBecomeAnotherSymbolThenSelfRemove, ConvertUntilSpent},
    {Kind::MatchedNeighborMaybeGetSymbol, MaybeAddForNeighbours},
    {Kind::MatchmakerMatchedNeighborLove, MakeMatch},
    {Kind::MakeMatchedNeighborSymbolProductionSymbol, ProduceFromNeighbours},
};

}  // namespace

void SymbolEffectBecome::OnBecome(const Cell &cell, const Cells &neighbours, bool isNewExera) {
    RunOrders(handlers, cell->propSymbol->becomeDatas, cell, neighbours, isNewExera);
}

}  // namespace Orvane::Game::Lumbrell::Lucky
