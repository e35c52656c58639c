// The wordings of the rule language. A clause of a rule text is held against the phrases of its grammar in order; the
// first that fits fills a new order record. Each phrase is one row of a table: what to rewrite, what must stand there,
// and which bracket goes into which field.
//
//     {"RobMatchedNeighborGold", 73, "周围=相邻 的=", "抢劫相邻<*>数额<*>",
//      {{Names, "", propTypes | known}, {Reward, "数额", bounds | toCoins}}}
#pragma once

#include <cstdint>
#include <memory>
#include <string>
#include <string_view>
#include <vector>

namespace Orvane::Game::Lumbrell::Lucky {

// How a bracket is read, or what is done without one.
enum class Read {
    Names,    // a list of names
    Type,     // the whole bracket is one name
    Whole,    // a whole number
    Coins,    // a whole number, with or without the word 金币
    Decimal,  // a decimal number
    Percent,  // a decimal number, divided by 100
    Reward,   // a reward token such as 3倍金币
    Rewards,  // a list of reward tokens
    Quality,  // the word for a quality
    Set,      // no bracket: sets the named fields
    When,     // sets the named flags when the clause, as it was written, holds the key
    Unless,   // clears them when it does
    Kind,     // the record's own kind, where it differs from the phrase's
};

// Which fields a step fills, and how.
namespace Fill {
enum Field : uint64_t {
    nothing = 0,
    // Types go into single fields, where the last one stays, and into lists.
    propType = 1 << 0,
    subPropType = 1 << 1,
    rewardType = 1 << 2,
    propTypes = 1 << 3,
    subPropTypes = 1 << 4,
    rewardTypes = 1 << 5,
    // Numbers.
    rewardValue = 1 << 6,
    num = 1 << 7,
    rewardNum = 1 << 8,
    extraNum = 1 << 9,
    maxNum = 1 << 10,
    rate = 1 << 11,
    isMulti = 1 << 12,
    bounds = 1 << 13,  // both ends of a range, also when there is none
    range = 1 << 14,   // both ends and the mark, only when there is one
    // Flags.
    isRemoveSelf = 1 << 15,
    isRewardSelf = 1 << 16,
    isContainEmpty = 1 << 17,
    // Which types are left out; declines refuses the clause instead.
    known = 1 << 18,        // names that nobody knows
    noCell = 1 << 19,       // the empty cell
    symbolsOnly = 1 << 20,  // everything up to the empty cell
    declineUnknown = 1 << 21,
    declineCell = 1 << 22,
    // What is done to an amount.
    negative = 1 << 23,
    truncated = 1 << 24,
    atLeastOne = 1 << 25,
    drawNum = 1 << 26,    // a number drawn from the range goes into num,
    drawValue = 1 << 27,  // or into rewardValue,
    instead = 1 << 28,    // and the plain amount is then not taken
    belowLast = 1 << 29,  // the upper end is not drawn
    // An amount is only taken when it is above 0, when it is not 0, or when it has a whole part.
    ifPositive = 1 << 30,
    ifNotZero = 1ull << 31,
    ifWhole = 1ull << 32,
    numIfWhole = 1ull << 33,  // num and rewardNum alone wait for a whole part
    wholeNum = 1ull << 34,    // num is the whole part, also of a drawn amount
    // Lists of reward tokens.
    skipEmpty = 1ull << 35,   // empty parts do not count
    countParts = 1ull << 36,  // num starts as the number of parts
    repeated = 1ull << 37,    // a type is listed as often as its number says
    // The rest.
    optional = 1ull << 38,       // a missing bracket is no reason to decline
    withoutWei = 1ull << 39,     // the counter 位 is no part of a name
    toCoins = 1ull << 40,        // rewardType is gold
    toRemoveToken = 1ull << 41,  // rewardType and rewardTypes are the removal token
    reportLeftOut = 1ull << 42,  // names that are left out are logged
};
constexpr Field operator|(Field a, Field b) { return Field(uint64_t(a) | uint64_t(b)); }
}  // namespace Fill

struct Step {
    Read read;
    std::string_view key;  // the bracket behind "key", or the first one
    uint64_t fill = 0;
};

class Phrase {
public:
    // rewrites: "from=to from=to", one after another; nothing behind the sign deletes.
    // pattern: literal text, "*" for anything, "|" between alternatives, "^" and "$" for the clause's ends.
    // prefix: put in front of a clause that starts with a bracket.
    Phrase(std::string_view name, int kind, std::string_view rewrites, std::string_view pattern,
           std::vector<Step> steps, std::string_view prefix = {});

    // The clause with its synonyms made uniform, so that one pattern does for all of them.
    std::string Rewrite(std::string_view clause) const;
    // Whether the phrase's pattern stands anywhere in a rewritten clause.
    bool Fits(std::string_view rewritten) const;

    std::string_view name;
    int kind;
    std::vector<Step> steps;

private:
    struct Pattern {
        bool isAtStart = false, isAtEnd = false;
        std::vector<std::string_view> literals;
        // Whether its literals follow one another in a line.
        bool Fits(std::string_view line, bool isFirst, bool isLast) const;
    };
    std::vector<std::pair<std::string_view, std::string_view>> rewrites;
    std::vector<Pattern> patterns;
    std::string_view prefix;
};

// The bracket behind a key ("" for the first one); empty when there is none.
std::string_view Bracket(std::string_view clause, std::string_view key);

// What came of a clause: the phrase that took it and the record it filled, or neither.
template <class Order> struct Understood {
    const Phrase *phrase = nullptr;
    std::shared_ptr<Order> data;
};

// Finds the first phrase that takes a cleaned clause. A malformed number throws.
// Order is PropData for symbols and PropItemData for items.
template <class Order> Understood<Order> Understand(const std::vector<Phrase> &phrases, std::string_view clause);

// The wordings of symbol rules.
const std::vector<Phrase> &SymbolPhrases();
// The wordings of item rules.
const std::vector<Phrase> &ItemPhrases();

}  // namespace Orvane::Game::Lumbrell::Lucky
