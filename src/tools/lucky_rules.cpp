// Says what the slot machine understands of a rule text.
//
//     lucky_rules [--item] TEXT     the clauses of a text, read as a symbol's or as an item's
//     lucky_rules                   the whole catalogue: unknown names, clauses that nobody accepts
//     lucky_rules --all             every clause of the catalogue
//
// The report ends with 1 when it finds anything but what known-clauses.txt lists. --tables FOLDER reads other tables.
#include <cstdio>
#include <exception>
#include <string>

#include "engine/resources.h"
#include "lucky/rules/Catalogue.h"
#include "lucky/rules/RuleReport.h"

using namespace Orvane::Game::Lumbrell::Lucky;
using namespace RuleReport;

namespace {

// Prints a clause, and what it was read as.
void Print(const Reading &reading) {
    std::printf("%s\n", reading.clause.c_str());
    if (!reading.error.empty()) std::printf("    FAILS: %s\n", reading.error.c_str());
    else if (reading.name.empty()) std::printf("    NOT UNDERSTOOD\n");
    else std::printf("    %d %s%s\n", reading.kind, reading.name.c_str(), reading.fields.c_str());
}

// Prints the clauses of one text, and the names in it that nothing has.
int ReadOne(const std::string &text, bool isItem) {
    for (const Reading &reading : ReadText(text, isItem)) Print(reading);
    for (const std::string &name : UnknownNames(text)) std::printf("UNKNOWN NAME %s\n", name.c_str());
    return 0;
}

// Prints what is new in a row and adds everything that was found.
void ReportRow(const BaseProp &row, bool isItem, bool isAll, const Findings &known, Findings &found) {
    if (isAll)
        for (const Reading &reading : ReadText(row.info, isItem)) {
            std::printf("%d %s: ", int(row.type), row.name.c_str());
            Print(reading);
        }
    for (const auto &finding : FindUnknown(row, isItem)) {
        if (!known.contains(finding))
            std::printf("%d %s: NOT UNDERSTOOD %s\n", finding.first, row.name.c_str(), finding.second.c_str());
        found.insert(finding);
    }
}

// Reads the whole catalogue; 1 when what is not understood differs from what is known.
int ReportAll(const Findings &known, bool isAll) {
    Findings found;
    for (const LuckyPropSymbol &row : Catalogue().symbols) ReportRow(row, false, isAll, known, found);
    for (const LuckyPropItem &row : Catalogue().items) ReportRow(row, true, isAll, known, found);
    Orvane::Game::Lumbrell::AppConstant::SetLuckyThemeCode("money");
    for (const BaseProp &row : MoneyRows()) ReportRow(row, false, isAll, known, found);
    for (const auto &[type, what] : known)
        if (!found.contains({type, what}))
            std::printf("%d: listed as known, but gone or understood by now: %s\n", type, what.c_str());
    std::printf("%zu not understood, %zu known\n", found.size(), known.size());
    return found == known ? 0 : 1;
}

}  // namespace

int main(int count, char **arguments) {
    std::string folder = Resources::ProjectPath("src/lucky/rules"), text;
    bool isItem = false, isAll = false;
    for (int i = 1; i < count; ++i) {
        const std::string argument = arguments[i];
        if (argument == "--tables" && i + 1 < count) folder = arguments[++i];
        else if (argument == "--item") isItem = true;
        else if (argument == "--all") isAll = true;
        else text = argument;
    }
    try {
        UseCatalogue(ReadCatalogue(folder));
        FillGroups();
        return text.empty() ? ReportAll(ReadKnown(folder + "/known-clauses.txt"), isAll) : ReadOne(text, isItem);
    } catch (const std::exception &error) {
        std::fprintf(stderr, "%s\n", error.what());
        return 2;
    }
}
