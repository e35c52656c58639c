/*
 * Turns one clause of rule text into a filled record by trying the rows of a table in order.
 * Understand rewrites the clause for a phrase, matches the phrase's pattern line by line, and then
 * lets a Filler run the steps on a new record. A step sets constants or flags, or cuts out a
 * bracket, converts it and stores it in the fields its fill bits name. When a step returns false,
 * the record is dropped and the next phrase is tried. Fields that a record type lacks are skipped
 * at compile time.
 */
#include "lucky/rules/Phrase.h"

#include <algorithm>

#include "engine/log.h"
#include "lucky/rules/BlockTypeHelper.h"
#include "lucky/rules/ItemOrderRegexParser.h"
#include "lucky/rules/ParseHelper.h"
#include "lucky/rules/PropData.h"
#include "lucky/rules/PropItemData.h"
#include "lucky/rules/RuleHooks.h"
#include "lucky/rules/RuleText.h"

namespace Orvane::Game::Lumbrell::Lucky {

namespace {

using namespace Fill;

// More of one symbol than anyone can want; a text from outside may ask for millions.
constexpr int mostRepeats = 100;

// The text between an opening and the next ">" on the same line.
std::string_view Between(std::string_view clause, std::string_view opening) {
    // An opening whose line ends before ">" is passed over and the search goes on one character
    // later, so "<a", a line break and "<b>" give "b". An empty bracket and a missing one both
    // come back as an empty view.
    for (size_t open = clause.find(opening); open != std::string_view::npos; open = clause.find(opening, open + 1)) {
        const size_t begin = open + opening.size(), end = clause.find_first_of(">\n", begin);
        if (end != std::string_view::npos && clause[end] == '>') return clause.substr(begin, end - begin);
    }
    return {};
}

// Reads a reward token of a symbol.
std::shared_ptr<PropData> ReadReward(std::string_view token, const PropData &) {
    return ParseHelper::GetRewardGold(token);
}
// Reads a reward token of an item.
std::shared_ptr<PropItemData> ReadReward(std::string_view token, const PropItemData &) {
    return ItemOrderRegexParser::GetRewardGold(token);
}

// Carries out a phrase's steps on a new record.
template <class Order> class Filler {
public:
    Filler(Order &order, std::string_view written, std::string_view clause)
        : order(order), written(written), clause(clause) {}

    // False when the clause lacks what the step needs.
    bool Do(const Step &step) {
        if (!DoWithout(step)) return DoBracket(step);
        return true;
    }

private:
    // Steps that read no bracket; false for the others.
    bool DoWithout(const Step &step) {
        if (step.read == Read::Set) SetConstants(step.fill);
        else if (step.read == Read::When) {
            // The key is looked for in the clause before rewriting, so a word that a rewrite
            // deletes can still set a flag. When it is absent, the flag keeps its value and the
            // step still succeeds.
            if (written.find(step.key) != std::string_view::npos) SetFlags(step.fill, true);
        } else if (step.read == Read::Unless) {
            if (written.find(step.key) != std::string_view::npos) SetFlags(step.fill, false);
        } else if (step.read == Read::Kind) order.orderType = decltype(order.orderType)(step.fill);
        else return false;
        return true;
    }

    // Finds a step's bracket and reads it as the step says.
    bool DoBracket(const Step &step) {
        const std::string_view bracket =
            step.read == Read::Quality ? Between(clause, step.key) : Bracket(clause, step.key);
        if (bracket.empty() && !(step.fill & optional)) return false;
        // Only a single name says something by being empty: that nothing is named.
        if (bracket.empty() && step.read != Read::Type) return true;
        switch (step.read) {
        case Read::Names: return TakeNames(bracket, step.fill);
        case Read::Type: return TakeType(BlockTypeHelper::GetPropType(bracket), step.fill);
        case Read::Whole: return TakeWhole(RuleText::ToWhole(bracket), step.fill);
        case Read::Coins: return TakeWhole(RuleText::ToWhole(RuleText::Without(bracket, {"金币"})), step.fill);
        case Read::Decimal: return TakeDecimal(RuleText::ToDecimal(bracket), step.fill);
        case Read::Percent: return TakeDecimal(RuleText::ToDecimal(bracket) / 100, step.fill);
        case Read::Reward: return TakeReward(bracket, step.fill);
        case Read::Rewards: return TakeRewards(bracket, step.fill);
        case Read::Quality: return TakeQuality(bracket);
        default: return true;
        }
    }

    // Sets the named fields to 1, to their fixed type, or to true.
    void SetConstants(uint64_t fill) {
        if (fill & num) order.num = 1;
        if (fill & rewardValue) order.rewardValue = 1;
        if (fill & toCoins) order.rewardType = PropType::MoneyCoin;
        // Passes its own mask instead of the step's, so filters such as known or symbolsOnly have
        // no effect on this type.
        if (fill & toRemoveToken) AddType(PropType::ItemTokenRemove, rewardType | rewardTypes);
        SetFlags(fill, true);
    }

    // Sets or clears the named flags.
    void SetFlags(uint64_t fill, bool value) {
        if (fill & isRewardSelf) order.isRewardSelf = value;
        if (fill & isMulti) order.isMulti = value;
        if constexpr (requires { order.isRemoveSelf; })
            if (fill & isRemoveSelf) order.isRemoveSelf = value;
        if constexpr (requires { order.isContainEmpty; })
            if (fill & isContainEmpty) order.isContainEmpty = value;
    }

    // Puts a type into the named fields, unless it is one that is left out.
    void AddType(PropType type, uint64_t fill) {
        if (fill & known && type == PropType::Empty) return;
        if (fill & noCell && type == PropType::SymbolEmpty) return;
        if (fill & symbolsOnly && type <= PropType::SymbolEmpty) return;
        if (fill & propType) order.propType = type;
        if (fill & rewardType) order.rewardType = type;
        if (fill & propTypes) order.propTypes.push_back(type);
        if (fill & rewardTypes) order.rewardTypes.push_back(type);
        if constexpr (requires { order.subPropTypes; }) {
            if (fill & subPropType) order.subPropType = type;
            if (fill & subPropTypes) order.AddSubPropType(type);
        }
    }

    // Takes a type; false when the step declines it.
    bool TakeType(PropType type, uint64_t fill) {
        // Both tests run before AddType, so a refused type is not written to the record.
        if (fill & declineUnknown && type == PropType::Empty) return false;
        if (fill & declineCell && type == PropType::SymbolEmpty) return false;
        AddType(type, fill);
        return true;
    }

    // Takes each name of a list.
    bool TakeNames(std::string_view names, uint64_t fill) {
        // The decline bits are not looked at here: a list whose names are all filtered out still
        // succeeds and adds nothing.
        for (const std::string_view name : RuleText::Split(names, ',')) {
            const PropType type = BlockTypeHelper::GetPropType(name);
            if (fill & reportLeftOut && (type == PropType::Empty || type == PropType::SymbolEmpty))
                Log::Error(">>>>>>>>SymbolBeRemovedGetSymbol propType=" + EnumName(type) +
                           " prop=" + std::string(name) + " ");
            AddType(type, fill);
        }
        return true;
    }

    // Puts a whole number into the named fields.
    bool TakeWhole(int number, uint64_t fill) {
        if (fill & atLeastOne) number = std::max(number, 1);
        if (fill & num) order.num = number;
        if (fill & maxNum) order.maxNum = number;
        if (fill & rewardValue) order.rewardValue = float(number);
        if constexpr (requires { order.extraNum; }) {
            if (fill & rewardNum) order.rewardNum = number;
            if (fill & extraNum) order.extraNum = number;
        }
        return true;
    }

    // Puts a decimal number into the named fields.
    bool TakeDecimal(float number, uint64_t fill) {
        if (fill & rate) order.rate = number;
        if (fill & rewardValue) order.rewardValue = number;
        if (fill & num) order.num = ToInt(number);
        return true;
    }

    // Takes each reward token of a list; false when one is declined.
    bool TakeRewards(std::string_view tokens, uint64_t fill) {
        const auto parts = RuleText::Split(tokens, ',');
        if (fill & countParts) order.num = int(parts.size());
        return std::all_of(parts.begin(), parts.end(), [&](std::string_view part) {
            return (part.empty() && fill & skipEmpty) || TakeReward(part, fill);
        });
    }

    // Takes the amount and the type of one reward token.
    bool TakeReward(std::string_view token, uint64_t fill) {
        const std::string shortened = fill & withoutWei ? RuleText::Without(token, {"位"}) : std::string(token);
        const auto reward = ReadReward(shortened, order);
        // Leaves before the amount is taken, so a token for the empty cell adds neither type nor
        // number.
        if (fill & noCell && reward->rewardType == PropType::SymbolEmpty) return true;
        if (IsAmountTaken(*reward, fill)) TakeAmount(*reward, fill);
        // With repeated, a number of 3 lists the type three times, 0 not at all, and 5000 stops at
        // 100. The number stored by TakeAmount is not limited.
        const int times = fill & repeated ? std::clamp(reward->num, 0, mostRepeats) : 1;
        for (int i = 0; i < times; ++i)
            if (!TakeType(reward->rewardType, fill)) return false;
        if (fill & toCoins) order.rewardType = PropType::MoneyCoin;
        return true;
    }

    // Whether a reward's amount meets the step's condition.
    static bool IsAmountTaken(const Order &reward, uint64_t fill) {
        if (fill & ifPositive) return reward.rewardValue > 0;
        if (fill & ifNotZero) return reward.rewardValue != 0;
        if (fill & ifWhole) return reward.num > 0;
        return true;
    }

    // Takes a reward's amount, its range, or a number drawn from that.
    void TakeAmount(const Order &reward, uint64_t fill) {
        // The order below matters: the drawn number overwrites the plain one, and the lower limit
        // comes last so that it covers both.
        bool isRange = false;
        if constexpr (requires { order.isRange; }) isRange = reward.isRange;
        const bool isDrawn = isRange && fill & (drawNum | drawValue);
        if (!isDrawn || !(fill & instead)) TakePlainAmount(reward, fill);
        // With bounds the ends are copied and isRange ends up false even for a real range. With
        // range or a draw alone the mark stays true.
        if (fill & bounds || (isRange && fill & range) || isDrawn) {
            order.minNum = reward.minNum;
            order.maxNum = reward.maxNum;
            if constexpr (requires { order.isRange; }) order.isRange = isRange && !(fill & bounds);
        }
        if (isDrawn) TakeDrawnAmount(reward, fill);
        if (fill & atLeastOne) {
            if (fill & num) order.num = std::max(order.num, 1);
            if (fill & rewardValue) order.rewardValue = std::max(order.rewardValue, 1.f);
        }
    }

    // Takes the amount as it is written.
    void TakePlainAmount(const Order &reward, uint64_t fill) {
        const int whole = fill & wholeNum ? ToInt(reward.rewardValue) : reward.num;
        const bool isNumTaken = !(fill & numIfWhole) || whole > 0;
        const float value = fill & truncated ? float(ToInt(reward.rewardValue)) : reward.rewardValue;
        if (fill & rewardValue) order.rewardValue = fill & negative ? -value : value;
        if (fill & num && isNumTaken) order.num = whole;
        if (fill & maxNum) order.maxNum = whole;
        if (fill & rate) order.rate = value;
        if (fill & isMulti) order.isMulti = reward.isMulti;
        if constexpr (requires { order.rewardNum; })
            if (fill & rewardNum && isNumTaken) order.rewardNum = whole;
    }

    // Takes a random number of the reward's range.
    void TakeDrawnAmount(const Order &reward, uint64_t fill) {
        // belowLast turns a range of 1 to 5 into a draw from 1 to 4, and leaves 3 to 3 alone so
        // that the upper end does not fall below the lower.
        const int last = fill & belowLast && reward.maxNum > reward.minNum ? reward.maxNum - 1 : reward.maxNum;
        const int number = RuleText::Draw(reward.minNum, last);
        if (fill & drawNum) order.num = number;
        // Without drawValue the token's own amount goes into rewardValue even if the step does not
        // name that field. With negative it is left alone, which keeps the sign set by
        // TakePlainAmount.
        if (fill & drawValue) order.rewardValue = float(number);
        else if (!(fill & negative)) order.rewardValue = reward.rewardValue;
    }

    // Takes the word for a quality, and gives the order's symbol that quality at once.
    bool TakeQuality(std::string_view description) {
        // A record type without a target quality accepts the step and does nothing.
        if constexpr (requires { order.targetQualityType; }) {
            order.targetQualityType = BlockTypeHelper::GetQualityType(description);
            // Reads order.propType, so the step that fills it must stand earlier in the phrase.
            ruleHooks.UpdateSymbolQualityType(order.propType, order.targetQualityType);
        }
        return true;
    }

    // The record and both texts belong to the caller and must outlive the filler.
    Order &order;
    std::string_view written, clause;
};

}  // namespace

// The name, prefix, step keys, rewrites and pattern pieces are views into the texts passed in, so
// those texts must outlive the phrase, as string literals do.
Phrase::Phrase(std::string_view name, int kind, std::string_view rewriteList, std::string_view patternList,
               std::vector<Step> steps, std::string_view prefix)
    : name(name), kind(kind), steps(std::move(steps)), prefix(prefix) {
    // "周围=相邻 的=" gives two pairs, the second replacing 的 with nothing. An entry without "=" is
    // dropped, and no entry can contain a space.
    for (const std::string_view rewrite : RuleText::Split(rewriteList, ' '))
        if (const size_t sign = rewrite.find('='); sign != std::string_view::npos)
            rewrites.emplace_back(rewrite.substr(0, sign), rewrite.substr(sign + 1));
    for (std::string_view text : RuleText::Split(patternList, '|')) {
        Pattern &pattern = patterns.emplace_back();
        if ((pattern.isAtStart = text.starts_with('^'))) text.remove_prefix(1);
        if ((pattern.isAtEnd = text.ends_with('$'))) text.remove_suffix(1);
        // "抢劫相邻<*>数额<*>" gives the literals "抢劫相邻<", ">数额<" and ">", to be found in that order.
        pattern.literals = RuleText::Split(text, '*');
    }
}

std::string Phrase::Rewrite(std::string_view clause) const {
    std::string text(clause);
    // Each pair works on the result of the one before, so their order in the table matters.
    for (const auto &[from, to] : rewrites) RuleText::Replace(text, from, to);
    if (!prefix.empty() && text.starts_with('<')) text.insert(0, prefix);
    return text;
}

bool Phrase::Pattern::Fits(std::string_view line, bool isFirst, bool isLast) const {
    if ((isAtStart && !isFirst) || (isAtEnd && !isLast)) return false;
    // A single literal tied to both ends needs equality: for "ab" the line "abab" starts and ends
    // with it and would pass the tests below.
    if (isAtStart && isAtEnd && literals.size() == 1) return line == literals.front();
    if (isAtStart && !line.starts_with(literals.front())) return false;
    for (const std::string_view &literal : literals) {
        // Compares addresses, not text, since the same literal can occur twice. Earlier literals
        // are already cut off, so "a*a$" does not fit a lone "a".
        if (isAtEnd && &literal == &literals.back()) return line.ends_with(literal);
        const size_t found = line.find(literal);
        if (found == std::string_view::npos) return false;
        // Taking the leftmost match leaves the longest rest for the literals that follow, so no
        // later match could fit where this one fails.
        line.remove_prefix(found + literal.size());
    }
    return true;
}

// Lines are tested one at a time, so "*" cannot reach across a line break.
bool Phrase::Fits(std::string_view rewritten) const {
    const auto fitsAny = [&](std::string_view line, bool isFirst, bool isLast) {
        return std::any_of(patterns.begin(), patterns.end(),
                           [&](const Pattern &pattern) { return pattern.Fits(line, isFirst, isLast); });
    };
    if (rewritten.find('\n') == std::string_view::npos) return fitsAny(rewritten, true, true);
    const auto lines = RuleText::Split(rewritten, '\n');
    for (size_t i = 0; i < lines.size(); ++i) {
        // A text ending in a line break has an empty last part, so the line before it counts as
        // last too: of the parts "a", "b" and "", both "b" and "" do.
        const bool isLast = i + 1 == lines.size() || (i + 2 == lines.size() && lines.back().empty());
        if (fitsAny(lines[i], i == 0, isLast)) return true;
    }
    return false;
}

// With the key 数额, "<甲>数额<5>" gives "5": the key must stand directly between two brackets. The
// result is a view into clause and lasts as long as that text.
std::string_view Bracket(std::string_view clause, std::string_view key) {
    return Between(clause, key.empty() ? "<" : ">" + std::string(key) + "<");
}

// The order of the table decides when several phrases fit. The result points into phrases, so that
// vector must outlive it and must not reallocate.
template <class Order> Understood<Order> Understand(const std::vector<Phrase> &phrases, std::string_view clause) {
    for (const Phrase &phrase : phrases) {
        const std::string rewritten = phrase.Rewrite(clause);
        if (!phrase.Fits(rewritten)) continue;
        // Each attempt gets a new record, because a refused phrase may leave its own half filled.
        // For PropData this also uses up a running number.
        auto order = std::make_shared<Order>();
        order->orderType = decltype(order->orderType)(phrase.kind);
        Filler<Order> filler(*order, clause, rewritten);
        if (std::all_of(phrase.steps.begin(), phrase.steps.end(), [&](const Step &step) { return filler.Do(step); }))
            return {&phrase, order};
    }
    return {};
}

template Understood<PropData> Understand(const std::vector<Phrase> &phrases, std::string_view clause);
template Understood<PropItemData> Understand(const std::vector<Phrase> &phrases, std::string_view clause);

}  // namespace Orvane::Game::Lumbrell::Lucky
