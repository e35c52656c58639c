#include "lucky/rules/Catalogue.h"

#include <fstream>
#include <optional>
#include <stdexcept>
#include <unordered_map>

#include "engine/database.h"
#include "lucky/rules/RuleHooks.h"
#include "lucky/rules/RuleText.h"

namespace Orvane::Game::Lumbrell::Lucky {

RECORD(LuckyPropSymbol);
RECORD(LuckyPropItem);
RECORD(LuckyAsset);
RECORD(LuckyNames);
RECORD(LuckyMoneySymbol);
RECORD(LuckyMoneyText);

namespace {

// Lets texts be looked up without a copy.
struct TextHash {
    using is_transparent = void;
    size_t operator()(std::string_view text) const { return std::hash<std::string_view>{}(text); }
};
using NameTable = std::unordered_map<std::string, PropType, TextHash, std::equal_to<>>;

// The rows, and the way to them by name and by type.
struct Index {
    // Takes the rows and indexes them.
    explicit Index(CatalogueRows content) : rows(std::move(content)) {
        for (const LuckyNames &name : rows.names) names[name.kind].emplace(name.name, name.type);
        for (const LuckyPropSymbol &row : rows.symbols) entries.emplace(row.type, &row);
        for (const LuckyPropItem &row : rows.items) entries.emplace(row.type, &row);
        for (const LuckyAsset &row : rows.assets) entries.emplace(row.type, &row);
    }

    CatalogueRows rows;
    std::unordered_map<std::string, NameTable> names;
    std::unordered_map<PropType, const BaseProp *> entries;
};
std::unique_ptr<Index> loaded;

// The catalogue, read from the database at first need.
const Index &Loaded() {
    if (!loaded) loaded = std::make_unique<Index>(ReadCatalogue(ruleHooks.GetDatabase()));
    return *loaded;
}

// The type of a name in the name table of a kind, or Empty.
PropType Find(const std::string &kind, std::string_view name) {
    const auto table = Loaded().names.find(kind);
    if (table == Loaded().names.end()) return PropType::Empty;
    const auto found = table->second.find(name);
    return found == table->second.end() ? PropType::Empty : found->second;
}

// A new entry from a type's row, with other gold if that is given; nothing without a row.
std::shared_ptr<PropInfo> MakeEntry(PropType propType, std::optional<int> gold = {}) {
    const auto found = Loaded().entries.find(propType);
    if (found == Loaded().entries.end()) return nullptr;
    const BaseProp &row = *found->second;
    return std::make_shared<PropInfo>(row.type, row.name, row.quality_type, gold.value_or(row.each_spin_gold), row.info,
                                      -1);
}

// The rows of a .tsv file; throws when it is missing or a cell does not fit.
template <class Row> std::vector<Row> ReadTable(const std::string &path) {
    std::ifstream file(path, std::ios::binary);
    if (!file) throw std::runtime_error(path + ": cannot be read");
    std::string line;
    std::getline(file, line);
    std::vector<std::string> columns;
    for (const std::string_view column : RuleText::Split(line, '\t'))
        columns.emplace_back(column.substr(0, column.size() - column.ends_with('*')));
    std::vector<Row> rows;
    for (int number = 2; std::getline(file, line); ++number) {
        const auto cells = RuleText::Split(line, '\t');
        FieldList fields;
        rows.emplace_back().CollectFields(fields);
        for (size_t i = 0; i < columns.size(); ++i) {
            const Field *field = fields.Find(columns[i]);
            if (i >= cells.size() || !field || !field->type->read(field->at, cells[i]))
                throw std::runtime_error(path + ":" + std::to_string(number) + ": " + columns[i] + " does not fit");
        }
    }
    return rows;
}

}  // namespace

CatalogueRows ReadCatalogue(Database &database) {
    return {database.All<LuckyPropSymbol>(), database.All<LuckyPropItem>(),    database.All<LuckyAsset>(),
            database.All<LuckyNames>(),      database.All<LuckyMoneySymbol>(), database.All<LuckyMoneyText>()};
}

CatalogueRows ReadCatalogue(const std::string &folder) {
    return {ReadTable<LuckyPropSymbol>(folder + "/LuckyPropSymbol.tsv"),
            ReadTable<LuckyPropItem>(folder + "/LuckyPropItem.tsv"),
            ReadTable<LuckyAsset>(folder + "/LuckyAsset.tsv"),
            ReadTable<LuckyNames>(folder + "/LuckyNames.tsv"),
            ReadTable<LuckyMoneySymbol>(folder + "/LuckyMoneySymbol.tsv"),
            ReadTable<LuckyMoneyText>(folder + "/LuckyMoneyText.tsv")};
}

void UseCatalogue(CatalogueRows rows) { loaded = std::make_unique<Index>(std::move(rows)); }

const CatalogueRows &Catalogue() { return Loaded().rows; }

PropType BlockTypeItemInfos::GetItemPropType(std::string_view name) { return Find("item", name); }
PropType BlockTypeSymbolInfos::GetPropType(std::string_view name) { return Find("symbol", name); }
PropType BlockTypeAsssetInfos::GetAsssetType(std::string_view name) { return Find("asset", name); }
PropType MoneySymbolInfos::GetPropType(std::string_view name) { return Find("money", name); }

std::shared_ptr<PropInfo> BlockTypeItem::GetItemPropInfo(PropType propType) {
    return propType < PropType::ItemEnd ? MakeEntry(propType) : nullptr;
}

std::shared_ptr<PropInfo> BlockTypeSymbol::GetSymbolPropInfo(PropType propType) {
    if (propType < PropType::SymbolWeaponStart || propType > PropType::PowerEnd) return nullptr;
    // The money theme's symbols share the table but answer for themselves.
    if (propType > PropType::SymbolEnd && propType < PropType::PowerStart) return nullptr;
    // Weapons have their rows among the items, which earn nothing themselves.
    if (propType < PropType::SymbolWeaponEnd) return MakeEntry(propType, 1);
    if (IsWithin(propType, PropType::DiceThreeSided, PropType::DiceThreeSidedNum3))
        return MakeEntry(PropType::DiceThreeSided);
    if (IsWithin(propType, PropType::DiceFiveSided, PropType::DiceFiveSidedNum5))
        return MakeEntry(PropType::DiceFiveSided);
    return MakeEntry(propType);
}

std::shared_ptr<PropInfo> BlockTypeAssset::GetAsssetPropInfo(PropType propType) {
    return propType > PropType::AsssetStart ? MakeEntry(propType) : nullptr;
}

}  // namespace Orvane::Game::Lumbrell::Lucky
