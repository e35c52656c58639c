// Small helpers for rule texts: pieces, numbers read strictly, clauses.
#pragma once

#include <string>
#include <string_view>
#include <vector>

namespace Orvane::Game::Lumbrell::Lucky::RuleText {

// Puts one text in the place of every occurrence of another.
void Replace(std::string &text, std::string_view from, std::string_view to);
// The text without any occurrence of the given marks.
std::string Without(std::string_view text, std::initializer_list<std::string_view> marks);
// The text without the blanks at both ends.
std::string_view Trim(std::string_view text);
// The pieces between the separators, empty ones included.
std::vector<std::string_view> Split(std::string_view text, char separator);

// Reads a whole number, blanks around it allowed; anything else throws std::invalid_argument.
int ToWhole(std::string_view text);
// Reads a decimal number. Words like "nan" are none.
float ToDecimal(std::string_view text);

// A whole number between both ends, which belong to the range and may stand in either order.
int Draw(int first, int last);

// The two halves of a reward token: "1.5倍" and "金币".
struct Token {
    std::string number, name;
};
// Sorts the characters of a reward token into its number and its name.
Token SplitToken(std::string_view text);

// The clauses of a rule text: what stands between "(" and the next ")", or the whole text when nothing does.
std::vector<std::string> SplitClauses(std::string_view text);
// Drops the stray brackets and the punctuation that the wordings do without.
std::string CleanClause(std::string_view clause);

}  // namespace Orvane::Game::Lumbrell::Lucky::RuleText
