// What the handlers of symbol orders share: the cell at work, its tests, and the records that it leaves.
#pragma once

#include <map>

#include "lucky/board/BlockSymbol.h"
#include "lucky/records/Amounts.h"

namespace Orvane::Game::Lumbrell::Lucky {

enum class UpperEnd { Included, Excluded };

// A random whole number of an order's range.
float DrawRange(const PropData &order, UpperEnd upperEnd = UpperEnd::Included);
// The amount of an order: a random one when it has a range.
float DrawAmount(const PropData &order, UpperEnd upperEnd = UpperEnd::Included);

// One cell carrying out one order. Handlers only leave records; no gold moves during the passes.
struct Turn {
    Cell cell;
    const Cells &neighbours;
    // Whether this is a check of new symbols and not the main pass.
    bool isNewExera;
    PropData &order;

    LuckyPropSymbol &Symbol() const { return *cell->propSymbol; }

    // A random test of the order's chance, with all that raises it.
    bool Chance() const;
    // Like Chance, for chances that an item can switch off.
    bool ChanceIfEnabled() const { return !Symbol().isDisableEffset && Chance(); }
    // Whether the symbol's spins are a multiple of the order's number.
    bool IsDue() const { return Symbol().spinCount % Symbol().FixMultiSpinNum(order.num) == 0; }

    // The neighbours that it may act on: in a check only pairs with a new symbol.
    Cells Reached() const;
    // Those of them that the order lists.
    Cells Listed() const;
    // Cells of a list without the cell itself, which some items make its own neighbour.
    Cells Others(Cells cells) const;

    // Gives the cell gold.
    void PaySelf(float gold, PropSymbolOrderType orderType = {}) const;
    // Gives a neighbour gold or a factor.
    void Pay(const Cell &neighbour, float value, bool isMulti = false) const;
    // Has an arc drawn from a neighbour to the cell.
    void Link(const Cell &neighbour) const;
};

// The handlers of one list of orders, by kind.
using Handlers = std::map<PropSymbolOrderType, void (*)(const Turn &)>;
// Carries out the orders of a list that have a handler.
void RunOrders(const Handlers &handlers, const LuckyPropSymbol::Orders &orders, const Cell &cell,
               const Cells &neighbours, bool isNewExera);

}  // namespace Orvane::Game::Lumbrell::Lucky
