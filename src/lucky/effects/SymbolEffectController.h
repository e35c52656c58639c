// A spin from the stop of its reels to its banking: the passes over the board, then the cells' gold one after another.
#pragma once

#include "foundation/ui/SceneSingleton.h"
#include "lucky/board/EffectRecords.h"

namespace Orvane::Game::Lumbrell::Lucky {

class SymbolEffectController : public SceneSingleton<SymbolEffectController> {
public:
    // A spin begins: no reel has stopped yet.
    static void OnSpinStart();
    // Whether cells of this spin have still to take their symbols.
    static bool AreReelsRolling() { return Get() && Get()->awaitedStops > 0; }
    // One cell has stopped; with the last of them the spin is resolved.
    static void CountReelStop();
    // Resolves the board as it stands, and shows and banks its gold.
    static void OnSpinFinished();
    // What both themes do when the reels have stopped: the fight, the items and the symbols act.
    static void ActOnBoard();
    // The three passes over the board; with new cells, a check of those only.
    static void OnCheckEffect(const Cells &newCells = {});

    // From the stop of the reels until the next offer. Symbols that are gained meanwhile count as new.
    static inline bool isPlaying = false;

private:
    // Waits for the swap, if an item allows one.
    static Routine CheckSpinFinishedEvent();
    // Lets the cells earn one after another.
    static Routine WaittingForPlayEffectsFinished();
    // Waits for the new symbols and the gold, banks that, and ends the spin.
    static Routine CheckEffectFinishedEvent(int gold);

    int awaitedStops = 0;
};

}  // namespace Orvane::Game::Lumbrell::Lucky
