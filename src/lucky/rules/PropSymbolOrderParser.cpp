/*
 * Files the rules of a symbol's text in its record and keeps the parsed records in one static
 * cache by type. A lookup settles the type first, then tries the cache, then asks the level for
 * its record and parses that in place. Parsing empties the record, expands its text and pushes one
 * parser per clause. The cache lives until Reset, which has to run before another level's texts
 * are parsed.
 */
#include "lucky/rules/PropSymbolOrderParser.h"

#include "engine/format.h"
#include "engine/log.h"
#include "lucky/rules/BlockTypeHelper.h"
#include "lucky/rules/Phrase.h"
#include "lucky/rules/RuleHooks.h"
#include "lucky/rules/RuleText.h"

namespace Orvane::Game::Lumbrell::Lucky {

namespace {

// What the callers get in the place of a symbol that does not exist.
std::shared_ptr<LuckyPropSymbol> EmptyCell() {
    const auto cell = std::make_shared<LuckyPropSymbol>();
    cell->type = PropType::SymbolEmpty;
    return cell;
}

}  // namespace

void PropSymbolOrderParser::AddOrder(std::string_view textOrder) {
    // Symbol clauses need at least three characters, one more than item clauses.
    if (Utf8::Length(textOrder) <= 2) return;
    try {
        orderType = GetPropOrderTypeByRegex(textOrder);
    } catch (const std::exception &error) { Log::Error(" symbol AddOrder ex=" + std::string(error.what())); }
}

PropSymbolOrderType PropSymbolOrderParser::GetPropOrderTypeByRegex(std::string_view order) {
    const auto understood = Understand<PropData>(SymbolPhrases(), RuleText::CleanClause(order));
    if (!understood.phrase) return PropSymbolOrderType::Empty;
    propData = understood.data;
    return orderType = PropSymbolOrderType(understood.phrase->kind);
}

std::shared_ptr<PropData> PropSymbolOrderParser::MatchedAmountSymbolSelfGetGold(std::string_view order) {
    using namespace Fill;
    // Built on the first call and kept for later ones, as the wording does not depend on the
    // clause.
    static const std::vector<Phrase> loose{
        {"MatchedAmountSymbolSelfGetGold",
         41,
         "，= 额外给予=额外增加 给予额外=额外增加 则额外给予=额外增加 则给予额外=额外增加 则额外增加=额外增加 "
         "如果有至少=有 "
         "如果至少有=有",
         "有<*>额外增加<*>",
         {{Read::Reward, "", propType | num | withoutWei}, {Read::Reward, "额外增加", rewardType | rewardValue}}}};
    return Understand<PropData>(loose, RuleText::CleanClause(order)).data;
}

bool PropSymbolOrderParser::IsNumber(std::string_view value) {
    return std::string_view("0123456789.倍-").find(value) != std::string_view::npos;
}

std::shared_ptr<LuckyPropSymbol>
PropSymbolOrderParserHelper::ParseSymbolData(PropType propType, std::shared_ptr<LuckyPropSymbol> propSymbol,
                                             bool isRefresh) {
    if (propType == PropType::SymbolEmpty) return EmptyCell();
    if (propType == PropType::SymbolUnify && !propSymbol) {
        const auto drawn = ruleHooks.GetRandomSymbol();
        if (!drawn) {
            Log::Error("添加错误符号");
            return EmptyCell();
        }
        // From here on the drawn type counts, so the cache is searched and filled under it and not
        // under SymbolUnify.
        propType = drawn->type;
    }
    const auto cached = parsePropCache.find(propType);
    // A hit also wins over a record that the caller passed in, which then stays unparsed;
    // isRefresh forces the parsing.
    if (!isRefresh && cached != parsePropCache.end()) return cached->second;
    if (!propSymbol) propSymbol = ruleHooks.GetPropSymbol(propType);
    // Nothing is cached for a missing record, so a later call asks the level again.
    if (!propSymbol) return EmptyCell();
    ParseSymbolData(*propSymbol);
    parsePropCache.emplace(propType, propSymbol);
    return propSymbol;
}

void PropSymbolOrderParserHelper::ParseSymbolData(LuckyPropSymbol &propSymbol) {
    // Comes before the check for an empty text, so that a symbol whose text is gone loses its old
    // rules too. Without it a refresh would add the same rules a second time.
    propSymbol.Clean();
    // The expanded text stays local. The record keeps its info as written, so a refresh can expand
    // it anew.
    const std::string text = BlockTypeHelper::Formatting(propSymbol.info);
    if (text.empty()) return;
    for (const std::string &clause : RuleText::SplitClauses(text)) {
        PropSymbolOrderParser parser;
        parser.AddOrder(clause);
        propSymbol.Push(parser);
    }
}

void PropSymbolOrderParserHelper::Reset() { parsePropCache.clear(); }

bool PropSymbolOrderParserHelper::IsNumber(std::string_view value) {
    // Searches for the value as one piece: "12" is found, "21" is not. The check for an empty
    // value is needed because find reports an empty text at position 0.
    return !value.empty() && std::string_view("0123456789.倍-%个").find(value) != std::string_view::npos;
}

}  // namespace Orvane::Game::Lumbrell::Lucky
