// What the rest of the game asks of the owned items, and the events that they answer.
#pragma once

#include <optional>

#include "lucky/board/BlockItem.h"

namespace Orvane::Game::Lumbrell::Lucky {

class ItemHelper {
public:
    // ---- Neighbours
    // Whether all symbols are neighbours in this spin.
    static bool IsAllSymbolsAreNeibouring();
    // Whether a type has the whole board for neighbours.
    static bool IsNeibouringIgnoreDistance(PropType propType);
    // Whether the corners are neighbours of all symbols.
    static bool IsCornerSymbolAreNeibouringAllSymbols();

    // ---- Symbols
    // 2 when the effects of a type are doubled, else 1.
    static int IsDoubleEffect(PropType propType);
    // Whether arrows point twice.
    static bool IsArrowPointBothDirections();
    // Whether a low roll of a die is repeated.
    static bool IsLuckyDice();
    // Whether a type earns what its best neighbour earns.
    static bool IsGetHighestGoldFromNeighborSymbol(PropType propType);
    // Whether a type earns what its best neighbour earns, by the items' one-time orders.
    static bool IsGetHighestGoldFromNeighborSymbols(PropType propType);
    // How much less gold a symbol takes away.
    static int TaxEvasionValue();
    // Whether two symbols may be swapped after the reels have stopped.
    static bool IsCanSwapTwoSymbols();
    // Whether a removed symbol of a type leaves something rare or better.
    static bool IsBeRemovedFilterList(PropType propType);
    // How much sooner a type removes itself, changes, and pays.
    static int ReduceRemoveNumber(PropType propType);
    static int ReduceBecomeNumber(PropType propType);
    static int ReduceSpin(PropType propType);
    // From 1 on, the chance that replaces all chances of symbols.
    static float AllOfMaybeAddRate();

    // ---- Offers and the rent
    // The items' factor on the chances of better offers.
    static float GetFindingHighSymbolIncreaseRate();
    // How many symbols an offer shows.
    static int SelectSymbolsNum();
    // How many more it shows in this spin.
    static int IsSelectManySymbols();
    // How many further offers are due after this spin; their items begin to count anew.
    static int GetAdditionalItemOrSymbolNum();
    // The item that buys one more spin, or nothing.
    static Ref<BlockItem> IsCanAddSpin();

    // ---- Events
    // A symbol is about to be removed. The answer forbids that, or names symbols or gold that it leaves.
    static std::optional<ExtraData> OnBeRemoved(PropType propType);
    // Like OnBeRemoved, also while the player deletes.
    static std::optional<ExtraData> OnRemoved(PropType propType);
    // The player has spent a remove token.
    static void OnRemove();
    // The player uses an item up.
    static void OnRemove(BlockItem &blockItem);
    // The rent is paid.
    static void OnPay();
    // An offer was drawn anew.
    static void OnRespin();
    // An offer was skipped.
    static void OnSkip();
    // A symbol was gained.
    static void OnGetSymbol();

    // While the player deletes a symbol with a token, OnBeRemoved has no answer.
    static inline bool isPlayerDeleting = false;
};

}  // namespace Orvane::Game::Lumbrell::Lucky
