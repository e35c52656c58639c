/*
 * Turns one reward token of an item rule into a PropItemData: the amount is read first, then the
 * name is looked up as the type that is paid.
 */
#include "lucky/rules/ItemOrderRegexParser.h"

#include "engine/log.h"
#include "lucky/rules/BlockTypeHelper.h"
#include "lucky/rules/RuleText.h"

namespace Orvane::Game::Lumbrell::Lucky {

namespace {

// Reads "5", "2倍" or "1-3".
void ReadNumber(PropItemData &reward, std::string number) {
    // The mark has to be noted before it is cut off: 2倍 sets isMulti and leaves 2 as the number.
    reward.isMulti = number.ends_with("倍");
    RuleText::Replace(number, "倍", "");
    if (number.find('-') == std::string::npos) {
        reward.rewardValue = RuleText::ToDecimal(number);
        reward.num = ToInt(reward.rewardValue);
        return;
    }
    // Both ends of 1-3 are kept, while rewardValue holds the one number drawn between them.
    const auto ends = RuleText::Split(number, '-');
    reward.minNum = RuleText::ToWhole(ends[0]);
    reward.maxNum = RuleText::ToWhole(ends[1]);
    reward.rewardValue = float(RuleText::Draw(reward.minNum, reward.maxNum));
}

}  // namespace

std::shared_ptr<PropItemData> ItemOrderRegexParser::GetRewardGold(std::string_view textOrder) {
    const auto reward = std::make_shared<PropItemData>();
    try {
        const auto [number, name] = RuleText::SplitToken(RuleText::Without(textOrder, {"个", ","}));
        // An exception here skips the lookup below as well, so the reward keeps its default type.
        if (!number.empty()) ReadNumber(*reward, number);
        reward->rewardType = reward->propType = BlockTypeHelper::GetPropType(name);
    } catch (const std::exception &error) { Log::Error(" GetRewardGold ex=" + std::string(error.what())); }
    return reward;
}

}  // namespace Orvane::Game::Lumbrell::Lucky
