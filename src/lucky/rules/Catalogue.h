// The mode's fixed content: every symbol, item and asset, and the names by which rule texts call them. It stands in the
// tables beside this file and is read once.
#pragma once

#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "lucky/rules/LuckyAsset.h"
#include "lucky/rules/LuckyPropItem.h"
#include "lucky/rules/LuckyPropSymbol.h"
#include "lucky/rules/PropInfo.h"

class Database;

namespace Orvane::Game::Lumbrell::Lucky {

// A name and what it stands for. The same name may stand for an item and for a symbol.
class LuckyNames {
public:
    std::string kind;
    std::string name;
    PropType type{};

    FIELDS(kind, name, type)
};

// A symbol of the money theme. `single` is how many of it may be owned, 0 for any number.
class LuckyMoneySymbol {
public:
    PropType type{};
    std::string tag, name;
    PropQualityType quality_type{};
    int each_spin_gold = 0, single = 0;
    std::string info, tip, parent_info;

    FIELDS(type, tag, name, quality_type, each_spin_gold, single, info, tip, parent_info)
};

// The rule text that a symbol of the money theme has in one quality, for good or at one stage of its upgrades.
class LuckyMoneyText {
public:
    static constexpr int NoStage = -1;

    PropType type{};
    int stage = NoStage;
    PropQualityType quality_type{};
    std::string info;

    FIELDS(type, stage, quality_type, info)
};

struct CatalogueRows {
    std::vector<LuckyPropSymbol> symbols;
    std::vector<LuckyPropItem> items;
    std::vector<LuckyAsset> assets;
    std::vector<LuckyNames> names;
    std::vector<LuckyMoneySymbol> moneySymbols;
    std::vector<LuckyMoneyText> moneyTexts;
};
// Reads the catalogue from a database.
CatalogueRows ReadCatalogue(Database &database);
// From the .tsv files of a folder; throws when one is missing or wrong.
CatalogueRows ReadCatalogue(const std::string &folder);

// Makes these rows the catalogue. Without a call the first lookup takes those of the game's database.
void UseCatalogue(CatalogueRows rows);
// The rows that are in use.
const CatalogueRows &Catalogue();

// Name tables: whole names only, Empty for unknown ones.
class BlockTypeItemInfos {
public:
    // The item of a name.
    static PropType GetItemPropType(std::string_view name);
};
class BlockTypeSymbolInfos {
public:
    // The symbol or weapon of a name.
    static PropType GetPropType(std::string_view name);
};
class BlockTypeAsssetInfos {
public:
    // The asset of a name.
    static PropType GetAsssetType(std::string_view name);
};
class MoneySymbolInfos {
public:
    // The money theme's symbol of a name.
    static PropType GetPropType(std::string_view name);
};

// Entry tables: a new entry for each call, or nothing.
class BlockTypeItem {
public:
    // The entry of an item.
    static std::shared_ptr<PropInfo> GetItemPropInfo(PropType propType);
};
class BlockTypeSymbol {
public:
    // The entry of a symbol, a weapon or a life attribute; the faces of a die answer with their die.
    static std::shared_ptr<PropInfo> GetSymbolPropInfo(PropType propType);
};
class BlockTypeAssset {
public:
    // The entry of an asset.
    static std::shared_ptr<PropInfo> GetAsssetPropInfo(PropType propType);
};

}  // namespace Orvane::Game::Lumbrell::Lucky
