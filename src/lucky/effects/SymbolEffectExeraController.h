// The checks of symbols that came onto the board during a spin: they and their neighbours act on each other, in cycles
// until no new one comes.
#pragma once

#include "foundation/ui/SceneSingleton.h"
#include "lucky/board/EffectRecords.h"

namespace Orvane::Game::Lumbrell::Lucky {

class SymbolEffectExeraController : public SceneSingleton<SymbolEffectExeraController> {
public:
    // A cell has received a new symbol.
    static void AddNewSymbol(const Cell &cell) { Get()->blockSymbolsPool.push_back(cell); }
    // So many new symbols are on their way.
    static void AddValue(int num);
    // Starts the cycles if there are new symbols, and gives their number.
    static int StartCheckNewSymbols();
    // Whether no cycle runs or waits.
    static bool IsFinished() { return !Get()->cycles; }
    // The gold that the cycles have shown so far.
    static int GoldValue() { return Get()->goldValue; }
    // Ends the cycles and forgets the new symbols.
    static void Clean();

private:
    // The cycles.
    Routine CheckNewSymbols();
    // One cycle: the passes for these cells, then the gold and the actions of all that they have touched.
    void CheckSymbols(const Cells &newSymbols);

    Cells blockSymbolsPool;
    int goldValue = 0, addValue = 0;
    Running cycles;
};

}  // namespace Orvane::Game::Lumbrell::Lucky
