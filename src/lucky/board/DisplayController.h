// The flights of gold and tokens to their counters: when each is booked. The view draws them.
#pragma once

#include "foundation/ui/SceneSingleton.h"
#include "lucky/rules/PropType.h"

namespace Orvane::Game::Lumbrell::Lucky {

class DisplayController : public SceneSingleton<DisplayController> {
public:
    // How long the first piece of a flight shows its amount, and the time between the pieces.
    static constexpr float LabelSeconds = 1, PieceSeconds = 0.05f;
    static constexpr int MostPieces = 11;

    // Hides the panels of pending gold and tokens, for a new spin.
    static void Init();
    // Gold of a symbol; it is pending until the spin is banked.
    static void SymbolDisplayGoldAnim(Vec3 startPos, int goldNum);
    // Gold of an item, pending in the same way.
    static void ItemDisplayGoldAnim(Vec3 startPos, int goldNum, float delay = 0);
    // Gold that goes into the purse when it arrives.
    static void DisplayGoldImmediate(Vec3 startPos, int num, float delay = 0);
    // Tokens, which their giver books; the pending gold is banked after them.
    static void DisplayItemImmediate(PropType propType, Vec3 startPos, int num);
    // Banks the pending gold.
    static void DisplayGold();
    // Whether gold is on its way straight into the purse.
    static bool IsPaying() { return Get() && Get()->payments > 0; }

    // The gold above 0 that has left the symbols in this spin.
    static inline int MoneySymbolValue = 0;

private:
    // One flight of coins or tokens, until its last piece has left.
    static Routine Fly(PropType propType, Vec3 from, int amount, float delay);
    // The three kinds of flights, with what each books.
    Routine FlyPending(Vec3 from, int gold, float delay);
    Routine FlyIntoPurse(Vec3 from, int gold, float delay);
    static Routine FlyTokens(PropType token, Vec3 from, int num);
    // Adds gold to the panel of what has arrived.
    void ShowArrived(int gold);

    int goldTextValue = 0;
    int payments = 0;
};

}  // namespace Orvane::Game::Lumbrell::Lucky
