/*
 * Cuts rule texts into clauses, pieces and tokens and reads their numbers strictly. SplitClauses
 * comes first, and CleanClause then prepares a clause for the grammar; SplitToken parts a reward
 * into number and name. Trim and Split return views into the caller's text, which must outlive
 * them, while the other cutters return copies. The number readers share NumberText and Refuse, so
 * they accept the same surroundings and fail in the same way.
 */
#include "lucky/rules/RuleText.h"

#include <charconv>
#include <limits>
#include <stdexcept>
#include <utility>

#include "engine/format.h"
#include "engine/time.h"

namespace Orvane::Game::Lumbrell::Lucky::RuleText {

namespace {

// Strings and not characters, because the last two blanks take more than one byte in UTF-8.
constexpr std::string_view blanks[] = {" ", "\t", "\n", "\r", "\v", "\f", "\u3000", "\u00a0"};
constexpr std::string_view numberMarks[] = {"0", "1", "2", "3",  "4", "5", "6", "7",
                                            "8", "9", ".", "倍", "-", "%", "个"};

// The text without blanks around it and without a leading plus sign, which the number readers refuse.
std::string_view NumberText(std::string_view text) {
    text = Trim(text);
    // "+5" becomes "5". "+-5" keeps its plus and is refused later, where cutting it would have
    // made it a valid -5.
    if (text.size() > 1 && text[0] == '+' && text[1] != '-') text.remove_prefix(1);
    return text;
}

// Throws for a text that is no number.
[[noreturn]] void Refuse(std::string_view text) {
    throw std::invalid_argument("not a number: \"" + std::string(text) + "\"");
}

}  // namespace

// The search goes on behind the inserted text, so a replacement may contain what it replaces: "aa"
// with "a" to "ab" becomes "abab". The text to replace must not be empty, as the search would then
// not advance.
void Replace(std::string &text, std::string_view from, std::string_view to) {
    size_t found = text.find(from);
    if (found == std::string::npos) return;
    std::string result;
    size_t begin = 0;
    for (; found != std::string::npos; found = text.find(from, begin)) {
        result.append(text, begin, found - begin).append(to);
        begin = found + from.size();
    }
    text = std::move(result.append(text, begin));
}

std::string Without(std::string_view text, std::initializer_list<std::string_view> marks) {
    std::string result(text);
    for (const std::string_view mark : marks) Replace(result, mark, "");
    return result;
}

std::string_view Trim(std::string_view text) {
    // Goes round until a pass cuts nothing, because the blanks are tried in a fixed order: in a
    // tab followed by a space, the space comes to the front after its turn has passed.
    for (bool isCut = true; isCut;) {
        isCut = false;
        for (const std::string_view blank : blanks) {
            if (text.starts_with(blank)) {
                text.remove_prefix(blank.size());
                isCut = true;
            }
            if (text.ends_with(blank)) {
                text.remove_suffix(blank.size());
                isCut = true;
            }
        }
    }
    return text;
}

std::vector<std::string_view> Split(std::string_view text, char separator) {
    std::vector<std::string_view> pieces;
    // "a,,b" gives "a", "" and "b", and an empty text gives one empty piece, so the result has at
    // least one entry.
    for (size_t end; (end = text.find(separator)) != std::string_view::npos; text.remove_prefix(end + 1))
        pieces.push_back(text.substr(0, end));
    pieces.push_back(text);
    return pieces;
}

int ToWhole(std::string_view text) {
    const std::string_view digits = NumberText(text);
    int value = 0;
    const auto [end, error] = std::from_chars(digits.data(), digits.data() + digits.size(), value);
    // from_chars stops at the first character that does not fit, so "12a" would pass as 12 without
    // the check of the end. Numbers too large for an int are refused through the error code.
    if (digits.empty() || error != std::errc{} || end != digits.data() + digits.size()) Refuse(text);
    return value;
}

float ToDecimal(std::string_view text) {
    const std::string_view digits = NumberText(text);
    float value = 0;
    const auto [end, error] = std::from_chars(digits.data(), digits.data() + digits.size(), value);
    // from_chars also reads words such as "inf" and "nan", so letters other than the exponent's
    // are ruled out here.
    const bool isWord = digits.find_first_not_of("0123456789.-+eE") != std::string_view::npos;
    if (digits.empty() || isWord || error != std::errc{} || end != digits.data() + digits.size()) Refuse(text);
    return value;
}

int Draw(int first, int last) {
    if (first > last) std::swap(first, last);
    // One is added because Range leaves out its upper end: Draw(5, 3) asks for Range(3, 6). The
    // largest int is passed as it stands, since adding to it would overflow.
    return Random::Range(first, last < std::numeric_limits<int>::max() ? last + 1 : last);
}

Token SplitToken(std::string_view text) {
    Token token;
    // Goes by characters, as 倍 and 个 take several bytes. "1.5倍金币" gives "1.5倍" and "金币"; where the
    // number stands does not matter, so "金币2" gives "2" and "金币".
    for (const std::string &character : Utf8::Characters(text)) {
        bool isNumber = false;
        for (const std::string_view mark : numberMarks) isNumber |= character == mark;
        (isNumber ? token.number : token.name).append(character);
    }
    return token;
}

std::vector<std::string> SplitClauses(std::string_view text) {
    std::vector<std::string> clauses;
    // Text outside the brackets is dropped: "(a)x(b)" gives "a" and "b". Brackets do not nest, and
    // an opening one without a closing one ends the search.
    for (size_t open = text.find('('); open != std::string_view::npos; open = text.find('(', open)) {
        const size_t close = text.find(')', open);
        if (close == std::string_view::npos) break;
        clauses.emplace_back(text.substr(open + 1, close - open - 1));
        open = close;
    }
    if (clauses.empty()) clauses.emplace_back(text);
    return clauses;
}

std::string CleanClause(std::string_view clause) {
    // A text without a full pair of brackets arrives here whole and can still carry a closing one,
    // of which one is cut at each end.
    if (clause.starts_with(')')) clause.remove_prefix(1);
    if (clause.ends_with(')')) clause.remove_suffix(1);
    return Without(clause, {"[", "]", "，", "。", "、", " "});
}

}  // namespace Orvane::Game::Lumbrell::Lucky::RuleText
