// Says what the slot machine understands of a rule text.
//
//     lucky_rules [--tables FOLDER] [--item] TEXT     the clauses of a text, read as a symbol's or as an item's
//     lucky_rules [--tables FOLDER]                   the whole catalogue: unknown names, clauses that nobody accepts
//     lucky_rules [--tables FOLDER] --all             every clause of the catalogue
//
// The report ends with 1 when it finds something that known-clauses.tsv does not list.
#include <algorithm>
#include <cstdio>
#include <fstream>
#include <set>
#include <string>
#include <vector>

#include "lucky/rules/BlockTypeHelper.h"
#include "lucky/rules/Catalogue.h"
#include "lucky/rules/Phrase.h"
#include "lucky/rules/RuleText.h"

using namespace Orvane::Game::Lumbrell::Lucky;

namespace {

// One clause as the game sees it.
struct Reading {
    std::string clause;
    std::string_view name;
    int kind = 0;
    std::string fields, error;
};

std::string NamesOf(const std::vector<PropType> &types) {
    constexpr size_t most = 6;
    std::string text;
    for (size_t i = 0; i < std::min(types.size(), most); ++i) {
        const auto entry = BlockTypeHelper::GetPropInfo(types[i]);
        text += (i ? "," : "") + (entry ? entry->name : EnumName(types[i]));
    }
    return types.size() > most ? text + "... (" + std::to_string(types.size()) + ")" : text;
}

// The fields of a record that differ from those of a new one.
template <class Order>
std::string FieldsOf(Order &order) {
    Order empty;
    FieldList fields, emptyFields;
    order.CollectFields(fields);
    empty.CollectFields(emptyFields);
    std::string text;
    for (size_t i = 0; i < fields.size(); ++i) {
        const Field &field = fields[i];
        if (field.name == "index" || field.name == "orderType") continue;
        std::string value;
        if (field.type->kind == FieldType::Kind::List) value = NamesOf(*static_cast<std::vector<PropType> *>(field.at));
        else if (field.type->write(field.at) != field.type->write(emptyFields[i].at)) value = field.type->write(field.at);
        if (!value.empty()) text += " " + std::string(field.name) + "=" + value;
    }
    return text;
}

bool IsGroupWord(const std::string &name) {
    const std::string word = "<" + name + ">";
    return BlockTypeHelper::Formatting(word) != word;
}

// The names in a text's brackets that nobody knows. 或 only joins two of them.
std::vector<std::string> UnknownNames(std::string_view text) {
    std::vector<std::string> unknown;
    for (size_t open = text.find('<'); open != std::string_view::npos; open = text.find('<', open + 1)) {
        const size_t close = std::min(text.find_first_of("<>", open + 1), text.size());
        for (const std::string_view piece : RuleText::Split(text.substr(open + 1, close - open - 1), ',')) {
            const std::string plain = RuleText::Without(RuleText::SplitToken(piece).name, {"?"});
            const std::string name(RuleText::Trim(plain));
            const bool isKnown = name.empty() || name == "或" || IsGroupWord(name) ||
                                 BlockTypeHelper::GetPropType(name) != PropType::Empty ||
                                 BlockTypeHelper::GetPropType(piece) != PropType::Empty;
            if (!isKnown) unknown.push_back(name);
        }
    }
    return unknown;
}

template <class Order>
Reading ReadClause(const std::vector<Phrase> &phrases, const std::string &clause, size_t shortest) {
    Reading reading{clause, {}, 0, {}, {}};
    const std::string expanded = BlockTypeHelper::Formatting(clause);
    if (RuleText::Length(expanded) < shortest) return reading;
    try {
        const auto understood = Understand<Order>(phrases, RuleText::CleanClause(expanded));
        if (!understood.phrase) return reading;
        reading.name = understood.phrase->name;
        reading.kind = understood.phrase->kind;
        reading.fields = FieldsOf(*understood.data);
    } catch (const std::exception &error) {
        reading.error = error.what();
    }
    return reading;
}

std::vector<Reading> ReadText(const std::string &text, bool isItem) {
    std::vector<Reading> readings;
    if (text.empty()) return readings;
    for (const std::string &clause : RuleText::SplitClauses(text).texts)
        readings.push_back(isItem ? ReadClause<PropItemData>(ItemPhrases(), clause, 2)
                                  : ReadClause<PropData>(SymbolPhrases(), clause, 3));
    return readings;
}

void Print(const Reading &reading) {
    std::printf("%s\n", reading.clause.c_str());
    if (!reading.error.empty()) std::printf("    FAILS: %s\n", reading.error.c_str());
    else if (reading.name.empty()) std::printf("    NOT UNDERSTOOD\n");
    else std::printf("    %d %s%s\n", reading.kind, reading.name.data(), reading.fields.c_str());
}

// A level that has everything, so that the group words name all their members.
void FillGroups() {
    BlockTypeHelper::Clear();
    for (const LuckyPropSymbol &row : Catalogue().symbols) BlockTypeHelper::Add(row);
    for (const LuckyPropItem &row : Catalogue().items) BlockTypeHelper::Add(row);
    BlockTypeHelper::ResetData();
}

// Number and clause, or number and name.
using Findings = std::set<std::pair<int, std::string>>;

// What the report may find without failing.
Findings ReadKnown(const std::string &path) {
    Findings known;
    std::ifstream file(path);
    std::string line;
    std::getline(file, line);
    while (std::getline(file, line)) {
        const auto cells = RuleText::Split(line, '\t');
        if (cells.size() > 1) known.emplace(RuleText::ToWhole(cells[0]), cells[1]);
    }
    return known;
}

// Prints what is new in a row, or everything, and adds what was found.
void ReportRow(const BaseProp &row, bool isItem, bool isAll, const Findings &known, Findings &found) {
    const auto find = [&](const std::string &what) {
        found.emplace(int(row.type), what);
        return !known.contains({int(row.type), what});
    };
    for (const Reading &reading : ReadText(row.info, isItem)) {
        const bool isEmpty = RuleText::Trim(reading.clause).empty();
        const bool isNew = reading.name.empty() && !isEmpty && find(reading.clause);
        if (!isNew && !isAll) continue;
        std::printf("%d %s: ", int(row.type), row.name.c_str());
        Print(reading);
    }
    for (const std::string &name : UnknownNames(row.info))
        if (find(name)) std::printf("%d %s: UNKNOWN NAME %s\n", int(row.type), row.name.c_str(), name.c_str());
}

// Reads the whole catalogue. True when it holds what is known and nothing else.
bool ReportAll(const Findings &known, bool isAll) {
    Findings found;
    for (const LuckyPropSymbol &row : Catalogue().symbols) ReportRow(row, false, isAll, known, found);
    for (const LuckyPropItem &row : Catalogue().items) ReportRow(row, true, isAll, known, found);
    for (const auto &[type, what] : known)
        if (!found.contains({type, what}))
            std::printf("%d: listed as known, but gone or understood by now: %s\n", type, what.c_str());
    std::printf("%zu found, %zu known\n", found.size(), known.size());
    return found == known;
}

}  // namespace

int main(int count, char **arguments) {
    std::string folder = "src/lucky/rules", text;
    bool isItem = false, isAll = false;
    for (int i = 1; i < count; ++i) {
        const std::string_view argument = arguments[i];
        if (argument == "--tables" && i + 1 < count) folder = arguments[++i];
        else if (argument == "--item") isItem = true;
        else if (argument == "--all") isAll = true;
        else text = argument;
    }
    try {
        UseCatalogue(ReadCatalogue(folder));
        FillGroups();
        if (text.empty()) return ReportAll(ReadKnown(folder + "/known-clauses.tsv"), isAll) ? 0 : 1;
        for (const Reading &reading : ReadText(text, isItem)) Print(reading);
        for (const std::string &name : UnknownNames(text)) std::printf("UNKNOWN NAME %s\n", name.c_str());
        return 0;
    } catch (const std::exception &error) {
        std::fprintf(stderr, "%s\n", error.what());
        return 2;
    }
}
