/*
 * Prepares an asset's row for use: ParseAssetData expands the group words in its text, splits that
 * into clauses and pushes one parser per clause onto the asset. The orders hold no rule, as
 * GetPropOrderType answers Empty for every clause. GetRewardGold reads a single amount and name on
 * its own.
 */
#include "lucky/rules/AsssetOrderParser.h"

#include "engine/format.h"
#include "engine/time.h"
#include "lucky/rules/BlockTypeHelper.h"
#include "lucky/rules/RuleText.h"

namespace Orvane::Game::Lumbrell::Lucky {

PropType AsssetData::GetPropType() const { return propTypes.empty() ? propType : Random::Pick(propTypes); }

PropType AsssetData::GetRewardType() const { return rewardTypes.empty() ? rewardType : Random::Pick(rewardTypes); }

std::shared_ptr<AsssetData> AsssetOrderRegexParser::GetRewardGold(std::string_view textOrder) {
    // "3个烧饼" loses its counter and splits into "3" and "烧饼"; "2倍" sets isMulti with a rewardValue
    // of 2. Without a number, the amounts stay 0.
    auto [number, name] = RuleText::SplitToken(RuleText::Without(textOrder, {"个", ","}));
    const auto reward = std::make_shared<AsssetData>();
    if (!number.empty()) {
        reward->isMulti = number.ends_with("倍");
        reward->rewardValue = RuleText::ToDecimal(RuleText::Without(number, {"倍"}));
        reward->num = ToInt(reward->rewardValue);
    }
    reward->propType = reward->rewardType = BlockTypeHelper::GetPropType(name);
    return reward;
}

void AsssetOrderParser::AddOrder(std::string_view textOrder, AsssetOrderType) {
    if (Utf8::Length(textOrder) >= 2) orderType = GetPropOrderType(textOrder);
}

AsssetOrderType AsssetOrderParser::GetPropOrderType(std::string_view) { return AsssetOrderType::Empty; }

bool AsssetOrderParser::IsNumber(std::string_view value) {
    // This is a substring search, so it suits one character at a time: "12" is found but "21" is
    // not.
    return std::string_view("0123456789.倍").find(value) != std::string_view::npos;
}

bool AsssetOrderParserHelper::IsNumber(std::string_view value) {
    return !value.empty() && AsssetOrderParser::IsNumber(value);
}

std::shared_ptr<LuckyAsset> AsssetOrderParserHelper::ParseAssetData(PropType propType) {
    const auto found = propType == PropType::ItemEmpty ? nullptr : LuckyAsset::GetAsset(propType);
    if (!found) {
        const auto empty = std::make_shared<LuckyAsset>();
        // The result is never null: ItemEmpty keeps its type, and a type without an asset comes
        // back as SymbolEmpty.
        empty->type = propType == PropType::ItemEmpty ? propType : PropType::SymbolEmpty;
        return empty;
    }
    found->info = BlockTypeHelper::Formatting(found->info);
    for (const std::string &clause : RuleText::SplitClauses(found->info)) {
        AsssetOrderParser parser;
        parser.AddOrder(clause);
        found->Push(parser);
    }
    return found;
}

}  // namespace Orvane::Game::Lumbrell::Lucky
