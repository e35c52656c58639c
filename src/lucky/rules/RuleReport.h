// Shows what the game understands of rule texts, for the tool and the tests.
#pragma once

#include <set>
#include <string>
#include <string_view>
#include <utility>
#include <vector>

#include "lucky/rules/BaseProp.h"

namespace Orvane::Game::Lumbrell::Lucky::RuleReport {

// One clause as the game sees it. Without a name nobody accepts it.
struct Reading {
    std::string clause;
    std::string name;
    int kind = 0;
    // Every field that is not as in a new record: " num=2 rewardValue=4".
    std::string fields;
    std::string error;
};
// What the game makes of each clause of a text, written as it stands in the catalogue.
std::vector<Reading> ReadText(const std::string &text, bool isItem);
// The names in a text's brackets that nobody knows. 或 only joins two of them.
std::vector<std::string> UnknownNames(std::string_view text);
// Lets the group words name every member, as in a level that has everything.
void FillGroups();
// Every text of the money theme as a row. Their names are known only while that theme is set.
std::vector<BaseProp> MoneyRows();

// Types with a clause or a name that is not understood.
using Findings = std::set<std::pair<int, std::string>>;
// The clauses that nobody accepts and the names that nobody knows.
Findings FindUnknown(const BaseProp &row, bool isItem);
// The findings that are listed as known.
Findings ReadKnown(const std::string &path);

}  // namespace Orvane::Game::Lumbrell::Lucky::RuleReport
