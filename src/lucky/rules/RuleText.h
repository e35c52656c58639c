// Small helpers for rule texts: pieces, numbers read strictly, clauses.
#pragma once

#include <string>
#include <string_view>
#include <vector>

namespace Orvane::Game::Lumbrell::Lucky::RuleText {

void Replace(std::string &text, std::string_view from, std::string_view to);
std::string Without(std::string_view text, std::initializer_list<std::string_view> marks);
std::string_view Trim(std::string_view text);
std::vector<std::string_view> Split(std::string_view text, char separator);

// Read the whole text, blanks around it allowed; anything else throws std::invalid_argument.
int ToWhole(std::string_view text);
float ToDecimal(std::string_view text);

// A whole number between both ends, which belong to the range and may stand in either order.
int Draw(int first, int last);

// Sorts the characters of a reward token into its number ("1.5倍") and its name ("金币").
struct Token {
    std::string number, name;
};
Token SplitToken(std::string_view text);

// The clauses of a rule text: what stands between "(" and the next ")", or the whole text when nothing does.
std::vector<std::string> SplitClauses(std::string_view text);
// Drops the stray brackets and the punctuation that the wordings do without.
std::string CleanClause(std::string_view clause);

}  // namespace Orvane::Game::Lumbrell::Lucky::RuleText
