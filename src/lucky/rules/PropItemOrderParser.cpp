/*
 * Builds a fresh item from a definition and the rules written in its text. ParsePropItemData
 * copies the definition, expands the text and splits it into clauses; a new parser takes each
 * clause through AddOrder and GetPropOrderType to the item grammar and is then pushed onto the
 * item. A clause that throws or is not understood leaves its parser at the Empty order, and the
 * loop goes on with the next.
 */
#include "lucky/rules/PropItemOrderParser.h"

#include "engine/format.h"
#include "engine/log.h"
#include "lucky/rules/BlockTypeHelper.h"
#include "lucky/rules/Phrase.h"
#include "lucky/rules/RuleHooks.h"
#include "lucky/rules/RuleText.h"

namespace Orvane::Game::Lumbrell::Lucky {

namespace {

// What the callers get in the place of an item that does not exist.
std::shared_ptr<LuckyPropItem> EmptyItem(PropType type) {
    const auto item = std::make_shared<LuckyPropItem>();
    item->type = type;
    return item;
}

}  // namespace

void PropItemOrderParser::AddOrder(std::string_view textOrder, PropItemOrderType) {
    // Counts characters and not bytes, since a single Chinese character already takes three bytes
    // in UTF-8.
    if (Utf8::Length(textOrder) < 2) return;
    try {
        orderType = GetPropOrderType(textOrder);
    } catch (const std::exception &error) { Log::Error(" item AddOrder ex=" + std::string(error.what())); }
}

PropItemOrderType PropItemOrderParser::GetPropOrderType(std::string_view order) {
    const auto understood = Understand<PropItemData>(ItemPhrases(), RuleText::CleanClause(order));
    if (!understood.phrase) return PropItemOrderType::Empty;
    propItemData = understood.data;
    return PropItemOrderType(understood.phrase->kind);
}

bool PropItemOrderParser::IsNumber(std::string_view value) {
    return std::string_view("0123456789.倍").find(value) != std::string_view::npos;
}

std::shared_ptr<LuckyPropItem> PropItemOrderParserHelper::ParsePropItemData(PropType propType) {
    if (propType == PropType::ItemEmpty) return EmptyItem(propType);
    auto definition = ruleHooks.GetPropItem(propType);
    if (!definition) definition = LuckyPropItem::GetProp(propType);
    // A type without a definition comes back as SymbolEmpty, whereas ItemEmpty above keeps its own
    // type.
    if (!definition) return EmptyItem(PropType::SymbolEmpty);
    const auto item = std::make_shared<LuckyPropItem>(*definition);
    item->Reset();
    item->info = BlockTypeHelper::Formatting(item->info);
    for (const std::string &clause : RuleText::SplitClauses(item->info)) {
        PropItemOrderParser parser;
        parser.AddOrder(clause);
        item->Push(parser);
    }
    return item;
}

}  // namespace Orvane::Game::Lumbrell::Lucky
