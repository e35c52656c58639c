// The symbols and items of the level that is played, the random draws among them, and the server calls for levels.
#pragma once

#include <functional>
#include <memory>
#include <string_view>
#include <vector>

#include "lucky/records/LuckyLevel.h"
#include "lucky/rules/LuckyPropItem.h"
#include "lucky/rules/LuckyPropSymbol.h"

namespace Orvane::Game::Lumbrell::Lucky {

class LuckyLevelDataHelper {
public:
    using Symbol = std::shared_ptr<LuckyPropSymbol>;
    using Item = std::shared_ptr<LuckyPropItem>;
    using Types = std::vector<PropType>;
    using Qualities = std::vector<PropQualityType>;

    // ---- The server
    // Fetches and stores the list of levels; calls back only on success.
    static void GetLevels(std::function<void(const LuckyLevels &)> callback);
    // Fetches and stores one level with its lines; calls back also with a refusal.
    static void GetLuckyLevelByLvs(int lv, std::function<void(const LuckyLevel &)> callback);
    // Uploads a name for the money theme; calls back only on success.
    static void AddData(std::string_view name, std::function<void(const BaseModel &)> callback);

    // ---- Loading
    // Stores the lines of a level's built-in text.
    static void InitLevelDatas(int lv);
    // Stores the lines of a text as a level's.
    static void InitLevelDatas(int lv, std::string_view text);
    // Stores one line.
    static void InitLevelDatas(int lv, int lv_ori, std::string_view line);
    // Makes these rows the definitions of the run, and their names the meaning of the group words.
    static void Define(const std::vector<LuckyLevelData> &rows);
    // Forgets the definitions and what was parsed of them.
    static void Reset();

    // ---- Definitions. Weapons are among the symbols, since they are offered with them.
    static const std::vector<Symbol> &SymbolsCache() { return symbolsCache; }
    static const std::vector<Item> &ItemsCache() { return itemsCache; }
    // Whether the level has this symbol or item.
    static bool IsExist(PropType propType);
    // Changes the quality of a symbol for the rest of the run.
    static void UpdateSymbolQualityType(PropType propType, PropQualityType targetQualityType);
    // The definition of a symbol; a random one for SymbolUnify.
    static Symbol GetPropSymbol(PropType type);
    // The definition of an item; a random one for the types that stand for a quality or for any item.
    static Item GetPropItem(PropType type);
    // The type of an item of the level, or Empty; a random one for the types that stand for any item.
    static PropType GetItemPropType(PropType type);
    // The definitions of those of the types that the level has.
    static std::vector<Symbol> GetAssignPropSymbols(const Types &propTypes);

    // ---- Draws
    // Any symbol that is no weapon.
    static Symbol GetRandomSymbol();
    // A symbol of a quality; an ignored one only when there is no other.
    static Symbol GetRandomSymbolByQualityType(PropQualityType qualityType, const Types &ignores);
    // An item of a quality; an ignored one only when there is no other.
    static Item GetRandomItemByQualityType(PropQualityType qualityType, const Types &ignores);
    // An offer of different symbols, the first of them of the given or the promised qualities.
    static std::vector<Symbol> GetRandomSymbols(int num, Types ignores = {}, Qualities qualityTypes = {});
    // An offer of different items.
    static std::vector<Item> GetRandomItems(int num, Types ignores = {});
    // The qualities that removed symbols have promised for the next offer.
    static Qualities GetQueueQualityType();

    // How many lines were read since the start, and how many of them were not stored.
    static inline int num = 0, count = 0;

private:
    static inline std::vector<Symbol> symbolsCache;
    static inline std::vector<Item> itemsCache;
};

}  // namespace Orvane::Game::Lumbrell::Lucky
