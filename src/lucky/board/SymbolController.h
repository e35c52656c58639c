// The symbols that the player owns, their deal onto the board, and the one way in for every prop that is gained.
#pragma once

#include <memory>
#include <string_view>
#include <vector>

#include "foundation/ui/SceneSingleton.h"
#include "lucky/rules/LuckyPropSymbol.h"

namespace Orvane::Game::Lumbrell::Lucky {

class SymbolController : public SceneSingleton<SymbolController> {
public:
    using Symbol = std::shared_ptr<LuckyPropSymbol>;
    using Symbols = std::vector<Symbol>;

    // Loads the current level and gives the player its starting symbols; false when the level has no lines.
    static bool Init();
    // Forgets the owned symbols and the deal.
    static void Reset();

    // ---- The deal
    // Takes off what the last spin has put on the owned symbols.
    static void OnSpinStart();
    // Deals 20 of the owned symbols at random, with empty ones where they are fewer.
    static void ResetSymbolData();
    // Takes a random symbol out of the deal; nothing when that is used up.
    static Symbol GetRandomSymbol();
    // A new empty symbol.
    static Symbol GetEmptyProp();
    // Keeps these symbols out of the coming deal.
    static void MarkRemovedPropSymbols(const Symbols &symbols);

    // ---- Gains
    // Gives the player symbols, an item, tokens or a weapon; the result is the last symbol.
    static Symbol AddSymbol(PropType propType, int num, const std::shared_ptr<PropInfo> &propInfo = nullptr);
    // Gives the player what the level has under this name.
    static void AddSymbol(std::string_view name, int num);
    // Makes a symbol an owned one.
    static void AddSelectedProp(const Symbol &symbol);
    // Gives a prop; symbols appear in random empty cells a moment later, and the new-symbol checks expect them.
    static void AddPropSymbolInEmptyPlace(PropType propType, int num);
    // Gives a prop that a cell adds, without telling the new-symbol checks.
    static void AddPropSymbolInEmptyPlace(const Symbol &parent, PropType propType, int num,
                                          const std::shared_ptr<PropInfo> &propInfo);
    // Whether symbols are on their way to the board.
    static bool IsPlacing() { return Get() && Get()->placings > 0; }

    // ---- Losses
    // Takes this very symbol from the owned ones.
    static void Remove(const Symbol &symbol);
    // Takes the symbol of a key from them, and logs that the player did.
    static void Remove(std::string_view newKey);

    // ---- Questions
    // The owned symbols of these types.
    static Symbols GetAllPropSymbol(const std::vector<PropType> &types);
    // How many symbols of a type are owned.
    static int CheckPropSymbolNum(PropType propType) { return int(GetAllPropSymbol({propType}).size()); }
    // The types that may not be offered now.
    static std::vector<PropType> GetIgnores();

    // ---- The money theme's file of symbols; written in money/CacheMoneyData.cpp.
    // Writes the owned symbols.
    static void Save();
    // Puts those of the file in their place, if it has any.
    static void Load();

    // The owned symbols, in the order in which they came.
    static inline Symbols originalSelectedProps;

private:
    // Waits a moment, and for the reels to stop; then places the symbols.
    Routine AddInEmptyPlace(Symbol parent, PropType propType, int num, std::shared_ptr<PropInfo> propInfo);

    static inline Symbols allSymbolCache;
    int placings = 0;
};

}  // namespace Orvane::Game::Lumbrell::Lucky
