/*
 * Turns a level's text into entries. Lines cuts the text, Settings cuts a line into pairs, and
 * Read applies the pairs in order to one entry. The name fills the entry from the catalogue, and
 * the keys after it replace single values, so it has to come before them.
 */
#include "lucky/records/LevelText.h"

#include "engine/format.h"
#include "lucky/rules/BlockTypeHelper.h"
#include "lucky/rules/Catalogue.h"
#include "lucky/rules/RuleText.h"

namespace Orvane::Game::Lumbrell::Lucky {

namespace {

// Takes over what a row of the catalogue says.
void TakeRow(LuckyLevelData &entry, const BaseProp &row) {
    entry.info = row.info;
    entry.tip = row.tip;
    entry.parent_info = row.parent_info;
    // A row without a quality counts as Normal; a "qt" later in the line can still change that.
    entry.quality_type = row.quality_type == PropQualityType::Empty ? PropQualityType::Normal : row.quality_type;
    entry.each_spin_gold = row.each_spin_gold;
    entry.group_type = row.group_type;
}

// The catalogue's row of a type. The money theme's rows join the database later than those that ship.
template <class Row> std::shared_ptr<Row> FindRow(const std::vector<Row> &shipped, PropType type) {
    // The shipped rows are searched before the database. A hit is copied, so changing the result
    // leaves the catalogue as it was.
    const auto found = std::ranges::find(shipped, type, &Row::type);
    return found == shipped.end() ? Row::GetProp(type) : std::make_shared<Row>(*found);
}

// Fills an entry from the catalogue; false when that has no such symbol or item.
bool TakeName(LuckyLevelData &entry, std::string_view name) {
    entry.name = name;
    entry.type = BlockTypeHelper::GetPropType(name);
    if (entry.type == PropType::Empty || entry.type == PropType::ItemEmpty || entry.type == PropType::SymbolEmpty)
        return false;
    // Items lie below SymbolEmpty and symbols above it, which decides the table to search. Only
    // symbols take over a single from their row.
    if (entry.type < PropType::SymbolEmpty) {
        const auto item = FindRow(Catalogue().items, entry.type);
        if (item) TakeRow(entry, *item);
        return item != nullptr;
    }
    const auto symbol = FindRow(Catalogue().symbols, entry.type);
    if (!symbol) return false;
    TakeRow(entry, *symbol);
    entry.single = symbol->single;
    return true;
}

}  // namespace

std::vector<std::string> LevelText::Lines(std::string_view text) {
    // Full-width commas and carriage returns are replaced before the cut, so later code meets only
    // "," and "\n".
    return Split(Trimmed(Replace(Replace(text, "，", ","), "\r", "")), "\n");
}

// The pairs are views into the line, which must outlive them.
std::vector<std::pair<std::string_view, std::string_view>> LevelText::Settings(std::string_view line) {
    std::vector<std::pair<std::string_view, std::string_view>> settings;
    for (const std::string_view piece : RuleText::Split(line, '#')) {
        const auto halves = RuleText::Split(piece, '=');
        if (halves.size() < 2 || halves[0].empty() || halves[1].empty()) continue;
        settings.emplace_back(RuleText::Trim(halves[0]), RuleText::Trim(halves[1]));
    }
    return settings;
}

std::optional<LuckyLevelData> LevelText::Read(std::string_view line) {
    LuckyLevelData entry;
    for (const auto &[key, value] : Settings(line)) {
        // An unknown name ends the reading at once. Keys that match none of these tests have no
        // effect.
        if (key == "name" && !TakeName(entry, value)) return {};
        if (key == "info") entry.info = value;
        if (key == "gold") entry.each_spin_gold = RuleText::ToWhole(value);
        if (key == "qt" || key == "quality") entry.quality_type = PropGroup::GetPropQualityTypeFromName(value);
        if (key == "sin" || key == "single") entry.single = RuleText::ToWhole(value);
        if (key == "price") entry.price = RuleText::ToWhole(value);
        if (key == "hp") entry.hp = RuleText::ToDecimal(value);
    }
    // Reached with an empty type when the line had no usable name.
    if (entry.type == PropType::Empty) return {};
    return entry;
}

}  // namespace Orvane::Game::Lumbrell::Lucky
