/*
 * Runs rule texts through the same grammars as the game and collects what they yield or fail to
 * take. ReadText gives one Reading per clause, UnknownNames looks up the names in the brackets,
 * and FindUnknown joins both into one set for a row. ReadKnown loads findings of the same form
 * from a file, so that the two sets can be compared. Group words and names are resolved through
 * the shared state of BlockTypeHelper, which FillGroups replaces.
 */
#include "lucky/rules/RuleReport.h"

#include <algorithm>
#include <fstream>

#include "engine/format.h"
#include "lucky/rules/BlockTypeHelper.h"
#include "lucky/rules/Catalogue.h"
#include "lucky/rules/Phrase.h"
#include "lucky/rules/RuleText.h"

namespace Orvane::Game::Lumbrell::Lucky::RuleReport {

namespace {

// The names of the first few types, and the number of all when there are more.
std::string NamesOf(const std::vector<PropType> &types) {
    // Eight types give six names followed by "... (8)"; six types give just their names.
    constexpr size_t most = 6;
    std::string text;
    for (size_t i = 0; i < std::min(types.size(), most); ++i) {
        const auto entry = BlockTypeHelper::GetPropInfo(types[i]);
        text += (i ? "," : "") + (entry ? entry->name : EnumName(types[i]));
    }
    return types.size() > most ? text + "... (" + std::to_string(types.size()) + ")" : text;
}

// The fields of a record that differ from those of a new one.
template <class Order> std::string FieldsOf(Order &order) {
    Order empty;
    // Both lists come from the same class and so have the same order, which lets one index pair a
    // field with its default.
    FieldList fields, emptyFields;
    order.CollectFields(fields);
    empty.CollectFields(emptyFields);
    std::string text;
    for (size_t i = 0; i < fields.size(); ++i) {
        const Field &field = fields[i];
        if (field.name == "index" || field.name == "orderType") continue;
        std::string value;
        // A list is not compared with the default: an empty one gives an empty text and drops out
        // below. The cast holds as long as the list fields of the records contain PropType.
        if (field.type->kind == FieldType::Kind::List) value = NamesOf(*static_cast<std::vector<PropType> *>(field.at));
        else if (field.type->write(field.at) != field.type->write(emptyFields[i].at))
            value = field.type->write(field.at);
        if (!value.empty()) text += " " + std::string(field.name) + "=" + value;
    }
    return text;
}

// Whether a name stands for a group.
bool IsGroupWord(const std::string &name) {
    const std::string word = "<" + name + ">";
    // Expansion changes the text just when the bracketed word means something to it, so an
    // unchanged text is no group.
    return BlockTypeHelper::Formatting(word) != word;
}

// What a grammar makes of one clause.
template <class Order> Reading ReadClause(const std::vector<Phrase> &phrases, const std::string &clause, int shortest) {
    // Keeps the clause as it was written, not expanded, so that a finding can be matched with the
    // catalogue and the list of known ones.
    Reading reading{clause, {}, 0, {}, {}};
    const std::string expanded = BlockTypeHelper::Formatting(clause);
    // The limits of 2 for items and 3 for symbols repeat those of the two AddOrder methods and
    // have to change along with them.
    if (Utf8::Length(expanded) < shortest) return reading;
    try {
        const auto understood = Understand<Order>(phrases, RuleText::CleanClause(expanded));
        if (!understood.phrase) return reading;
        reading.name = understood.phrase->name;
        reading.kind = understood.phrase->kind;
        // An exception is kept as text in the reading, so one bad clause does not end the report.
        // If the grammar threw, the name is still empty and FindUnknown lists the clause.
        reading.fields = FieldsOf(*understood.data);
    } catch (const std::exception &error) { reading.error = error.what(); }
    return reading;
}

}  // namespace

std::vector<Reading> ReadText(const std::string &text, bool isItem) {
    std::vector<Reading> readings;
    // SplitClauses would turn an empty text into one empty clause.
    if (text.empty()) return readings;
    for (const std::string &clause : RuleText::SplitClauses(text))
        readings.push_back(isItem ? ReadClause<PropItemData>(ItemPhrases(), clause, 2)
                                  : ReadClause<PropData>(SymbolPhrases(), clause, 3));
    return readings;
}

std::vector<std::string> UnknownNames(std::string_view text) {
    std::vector<std::string> unknown;
    for (size_t open = text.find('<'); open != std::string_view::npos; open = text.find('<', open + 1)) {
        // A bracket that is not closed ends at the next "<" or at the end of the text: "<a<b>"
        // gives "a" and then "b".
        const size_t close = std::min(text.find_first_of("<>", open + 1), text.size());
        for (const std::string_view piece : RuleText::Split(text.substr(open + 1, close - open - 1), ',')) {
            const std::string plain = RuleText::Without(RuleText::SplitToken(piece).name, {"?"});
            const std::string name(RuleText::Trim(plain));
            // The whole piece is tried as well, because SplitToken takes digits and marks such as
            // 个 out of names that really contain them.
            const bool isKnown = name.empty() || name == "或" || IsGroupWord(name) ||
                                 BlockTypeHelper::GetPropType(name) != PropType::Empty ||
                                 BlockTypeHelper::GetPropType(piece) != PropType::Empty;
            if (!isKnown) unknown.push_back(name);
        }
    }
    return unknown;
}

void FillGroups() {
    // The old groups go first, or their members would mix with the catalogue's. Symbols whose
    // names do not resolve at the moment are left out, while items are added without that check.
    BlockTypeHelper::Clear();
    for (const LuckyPropSymbol &row : Catalogue().symbols)
        if (BlockTypeHelper::GetPropType(row.name) != PropType::Empty) BlockTypeHelper::Add(row);
    for (const LuckyPropItem &row : Catalogue().items) BlockTypeHelper::Add(row);
    BlockTypeHelper::ResetData();
}

std::vector<BaseProp> MoneyRows() {
    std::vector<BaseProp> rows;
    for (const LuckyMoneySymbol &symbol : Catalogue().moneySymbols) {
        const auto add = [&](const std::string &info) {
            rows.push_back({.name = symbol.name, .type = symbol.type, .info = info});
        };
        add(symbol.info);
        // A man's text as a parent is only his name.
        if (symbol.parent_info != symbol.name) add(symbol.parent_info);
        // A symbol can give several rows under the same name and type: with a parent text of its
        // own and two matching texts there are four.
        for (const LuckyMoneyText &text : Catalogue().moneyTexts)
            if (text.type == symbol.type) add(text.info);
    }
    return rows;
}

// Clauses and names share one set under the type's number, so a name that is unknown in two places
// of a text is listed once. Blank clauses are no finding.
Findings FindUnknown(const BaseProp &row, bool isItem) {
    Findings findings;
    for (const Reading &reading : ReadText(row.info, isItem))
        if (reading.name.empty() && !RuleText::Trim(reading.clause).empty())
            findings.emplace(int(row.type), reading.clause);
    for (const std::string &name : UnknownNames(row.info)) findings.emplace(int(row.type), name);
    return findings;
}

Findings ReadKnown(const std::string &path) {
    Findings known;
    std::ifstream file(path);
    std::string line;
    // The first line is taken as a heading and dropped. A file that cannot be opened gives an
    // empty set.
    std::getline(file, line);
    while (std::getline(file, line)) {
        const auto cells = RuleText::Split(line, '\t');
        // Lines without a tab are skipped. A first cell that is no whole number throws out of
        // ToWhole.
        if (cells.size() > 1) known.emplace(RuleText::ToWhole(cells[0]), cells[1]);
    }
    return known;
}

}  // namespace Orvane::Game::Lumbrell::Lucky::RuleReport
