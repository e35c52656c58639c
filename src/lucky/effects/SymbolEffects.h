// The handlers of symbol orders, a class for each family. Each takes the cell, its neighbours, and whether this is a
// check of new symbols.
#pragma once

#include "lucky/board/BlockSymbol.h"

namespace Orvane::Game::Lumbrell::Lucky {

class SymbolEffectSpin {
public:
    // What a symbol does in every spin.
    static void OnSpin(const Cell &cell, const Cells &neighbours, bool isNewExera);
    // Turns what a symbol has produced so far into symbols.
    static void Onproduction(const Cell &cell);
};

class SymbolEffectBecome {
public:
    // What turns the symbol, or its neighbours, into others.
    static void OnBecome(const Cell &cell, const Cells &neighbours, bool isNewExera);
};

class SymbolEffectEnhance {
public:
    // What the symbol gives its neighbours.
    static void OnEnhanceNeighbours(const Cell &cell, const Cells &neighbours, bool isNewExera);
    // What it gets for having them.
    static void OnNeighbourEnhance(const Cell &cell, const Cells &neighbours, bool isNewExera);
    // Lifts a wild symbol to what its best neighbour earns.
    static void OnFinalEnhance(const Cell &cell, const Cells &neighbours, bool isNewExera);
};

class SymbolEffectRemove {
public:
    // Marks neighbours for removal.
    static void OnRemoveNeighbour(const Cell &cell, const Cells &neighbours, bool isNewExera);
    // Removes the symbol if it is marked or its time has come; says whether that was tried.
    static bool OnSelfRemove(const Cell &cell);
};

}  // namespace Orvane::Game::Lumbrell::Lucky
