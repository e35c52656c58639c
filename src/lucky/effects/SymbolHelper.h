// The orders that reach across the whole board: those of symbols that count or enhance their like, and those of items.
#pragma once

#include "lucky/effects/Orders.h"
#include "lucky/rules/PropItemData.h"

namespace Orvane::Game::Lumbrell::Lucky {

class SymbolHelper {
public:
    // ---- Orders of symbols
    // Every other symbol of a type earns more.
    static void OnMakeMatchedSymbolGetGold(const Turn &turn);
    // Every other symbol of a type in the same row earns more.
    static void OnMatchedSymbolInSameRowSelfGetGold(const Turn &turn);
    // Enough symbols of a type earn more: once, or for the "each" kind once for every symbol with the order.
    static void OnMakeAmountMatchedSymbolGetGold(const Turn &turn);
    // A die with a listed face removes the named symbols.
    static void OnRemoveMatchedSymbolWhenDiceRollSpecificNumber(const Turn &turn);

    // ---- Orders of items; each acts on the symbols that it lists
    // Their chances rise for this spin.
    static void OnMakeSymbolAddPossibility(const PropItemData &order);
    // They and their partners next to them earn more, they themselves twice.
    static void OnTwoSymbolNeibouringAllGetGold(const PropItemData &order);
    // In a large enough group of their like they earn more for each member.
    static void OnMultiSymbolNeibouringThenGetGold(const PropItemData &order);
    // They earn more for each partner next to them.
    static void OnMakeMatchedSymbolNeibourMatchedSymbolThenGetGold(const PropItemData &order);
    // They turn into another symbol at once.
    static void OnMakeSymbolChangeSymbol(const PropItemData &order);
    // Enough of them in a row make way for another symbol.
    static void OnMatchedSymbolInSameRowThenBecomeAnotherSymbol(const PropItemData &order);
    // They earn more, or gain an ability, as the order's kind says.
    static void ItemEnhanceSymbolProps(const PropItemData &order);
    // They are removed, each by this chance.
    static void RemoveMatchedSymbol(const PropItemData &order, float rate);
    // They learn to remove neighbours.
    static void OnMakeMatchedSymbolRemoveMatchedSymbol(const PropItemData &order);
    // They are removed when a partner is next to them.
    static void OnMakeMatchedSymbolNeibourMatchedSymbolThenRemove(const PropItemData &order);
};

}  // namespace Orvane::Game::Lumbrell::Lucky
