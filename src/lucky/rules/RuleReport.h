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
std::vector<Reading> ReadText(const std::string &text, bool isItem);
std::vector<std::string> UnknownNames(std::string_view text);
void FillGroups();
// Every text of the money theme as a row. Their names are known only while that theme is set.
std::vector<BaseProp> MoneyRows();

// Types with a clause or a name that is not understood.
using Findings = std::set<std::pair<int, std::string>>;
Findings FindUnknown(const BaseProp &row, bool isItem);
Findings ReadKnown(const std::string &path);

}  // namespace Orvane::Game::Lumbrell::Lucky::RuleReport
