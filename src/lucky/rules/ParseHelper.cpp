/*
 * Reads the rule language for several uses: a reward token becomes a PropData, a text becomes the
 * characters and pictures of a row, its tags decide when it is shown, and its angle brackets give
 * the types that it names. For the screen, ParseTextOrder cuts the text into cells of one
 * character and hands the content of each closed bracket to GetProp or GetAngleBracketsProps,
 * which append to the same list. ParseTextOrderTool makes no tokens and passes over square
 * brackets. No state is kept between calls.
 */
#include "lucky/rules/ParseHelper.h"

#include "engine/format.h"
#include "engine/log.h"
#include "lucky/rules/BlockTypeHelper.h"
#include "lucky/rules/PropSymbolOrderParser.h"
#include "lucky/rules/RuleText.h"

namespace Orvane::Game::Lumbrell::Lucky {

namespace {

// What stands for the rest of a row after a line break.
constexpr std::string_view filler = "empty";

// Reads "5", "-3", "1.5倍", "50%" or "1-3".
void ReadNumber(PropData &reward, std::string_view number) {
    reward.isMulti = number.ends_with("倍");
    // The per cent sign sets no flag: 50% simply gives 50.
    const std::string digits = RuleText::Without(number, {"倍", "个", "%"});
    // The counter may be part of a name: 半个椰子.
    if (digits.empty()) return;
    // A range has at least three characters and does not begin with a dash: 1-3 is one, while -3
    // is a negative number.
    if (digits.find('-') == std::string::npos || digits.front() == '-' || digits.size() < 3) {
        reward.rewardValue = RuleText::ToDecimal(digits);
        reward.num = ToInt(reward.rewardValue);
        return;
    }
    const auto ends = RuleText::Split(digits, '-');
    reward.minNum = RuleText::ToWhole(ends[0]);
    reward.maxNum = RuleText::ToWhole(ends[1]);
    reward.isRange = true;
    // Nothing is drawn here: 100-200 gives 100 as num and rewardValue, and isRange tells that
    // maxNum counts too.
    reward.num = reward.minNum;
    reward.rewardValue = float(reward.minNum);
}

// Inside a bracket the signs of a choice are shown like numbers.
bool IsShown(std::string_view character) {
    return PropSymbolOrderParserHelper::IsNumber(character) || character == "?" || character == "或";
}

// A piece of a list without its number.
std::string NameOf(std::string_view piece) {
    std::string name;
    for (const std::string &character : Utf8::Characters(piece))
        if (!IsShown(character)) name.append(character);
    return name;
}

// Appends a text token.
void AddText(std::vector<ItemViewData> &itemDatas, std::string_view text) {
    itemDatas.emplace_back(PropOrderDataType::Text, text);
}

}  // namespace

ItemViewData::ItemViewData(PropOrderDataType dataType, std::string_view value)
    : dataType(dataType), value(value == filler ? std::string_view() : value) {}

std::shared_ptr<PropData> ParseHelper::GetRewardGold(std::string_view textOrder) {
    const auto reward = std::make_shared<PropData>();
    try {
        const auto [number, name] = RuleText::SplitToken(textOrder);
        // When this throws, the lines below are skipped and the reward keeps its default type and
        // name.
        if (!number.empty()) ReadNumber(*reward, number);
        const std::string plain = RuleText::Without(name, {"<", ">"});
        reward->rewardType = reward->propType = BlockTypeHelper::GetPropType(plain);
        reward->name = plain;
    } catch (const std::exception &error) { Log::Error(" GetRewardGold ex=" + std::string(error.what())); }
    return reward;
}

std::vector<ItemViewData> ParseHelper::ParseTextOrder(std::string_view info, int lineNum) {
    const std::string text = BlockTypeHelper::Formatting(info);
    std::vector<std::string> cells;
    for (const std::string &character : Utf8::Characters(text)) {
        // The letter n breaks a row just as a real line break does, so it is not shown as text.
        if (character != "\n" && character != "n") cells.push_back(character);
        else if (lineNum > 0)
            cells.insert(cells.end(), size_t(lineNum) - cells.size() % size_t(lineNum), std::string(filler));
    }

    std::vector<ItemViewData> itemDatas;
    // The first brace outside a bracket ends what is shown; tags in braces are the business of
    // ParseDisplayType.
    for (size_t i = 0; i < cells.size() && cells[i] != "{"; ++i) {
        if (cells[i] == "(" || cells[i] == ")" || cells[i] == "}") continue;
        if (cells[i] != "[" && cells[i] != "<") {
            AddText(itemDatas, cells[i]);
            continue;
        }
        const bool isSquare = cells[i] == "[";
        std::string group;
        // Stops on the closing sign, which the outer loop then steps over. Fillers from a line
        // break inside the bracket are left out, or they would become part of the name.
        for (++i; i < cells.size() && cells[i] != (isSquare ? "]" : ">"); ++i)
            if (cells[i] != filler) group.append(cells[i]);
        // The bracket was never closed: its content is dropped, the tokens before it stay.
        if (i == cells.size()) break;
        if (isSquare) GetProp(itemDatas, group);
        else GetAngleBracketsProps(itemDatas, group);
    }
    return itemDatas;
}

void ParseHelper::GetProp(std::vector<ItemViewData> &itemDatas, std::string_view textOrder) {
    std::string name;
    for (const std::string &character : Utf8::Characters(textOrder)) {
        // 5金币 gives the text 5 and then the picture of 金币; a number of several digits becomes one
        // token for each digit.
        if (PropSymbolOrderParserHelper::IsNumber(character)) AddText(itemDatas, character);
        else name.append(character);
    }
    itemDatas.emplace_back(PropOrderDataType::Image, BlockTypeHelper::GetPropType(name));
}

void ParseHelper::GetAngleBracketsProps(std::vector<ItemViewData> &itemDatas, std::string_view textOrders) {
    // The pieces below are views, so the shortened text is kept in a variable that outlives the
    // loop.
    const std::string text = RuleText::Without(textOrders, {"个"});
    for (const std::string_view piece : RuleText::Split(text, ',')) {
        // For 2个樱桃,金币 the list gets the text 2, the picture of 樱桃 and the picture of 金币.
        for (const std::string &character : Utf8::Characters(piece))
            if (IsShown(character)) AddText(itemDatas, character);
        const std::string name = NameOf(piece);
        if (name.find("符号") != std::string::npos)
            for (const std::string &character : Utf8::Characters(name)) AddText(itemDatas, character);
        else if (!name.empty()) itemDatas.emplace_back(PropOrderDataType::Image, BlockTypeHelper::GetPropType(name));
    }
}

DisplayType ParseHelper::ParseDisplayType(std::string_view info) {
    // Stays the answer when no known tag is found.
    DisplayType result = DisplayType::FinshedLevelShow;
    for (size_t open = 0; (open = info.find_first_of("{[", open)) != std::string_view::npos;) {
        // Either closing sign ends either opening one. The tag between them must match in full,
        // and an unknown one leaves the result as it is.
        const size_t close = info.find_first_of("]}", open);
        if (close == std::string_view::npos) break;
        const std::string_view tag = info.substr(open + 1, close - open - 1);
        if (tag == "一直显示" || tag == "显示" || tag == "默认显示") result = DisplayType::AlwaysShow;
        if (tag == "过关后显示" || tag == "过关显示") result = DisplayType::FinshedLevelShow;
        open = close + 1;
    }
    return result;
}

std::vector<PropType> ParseHelper::ParseTextOrderTool(std::string_view info) {
    std::vector<PropType> types;
    for (size_t open = 0; (open = info.find('<', open)) != std::string_view::npos;) {
        const size_t close = info.find('>', open);
        if (close == std::string_view::npos) break;
        // A type that is named twice is listed twice.
        for (const PropType type : GetAngleBracketsPropsTool(info.substr(open + 1, close - open - 1)))
            types.push_back(type);
        open = close + 1;
    }
    return types;
}

std::vector<PropType> ParseHelper::GetAngleBracketsPropsTool(std::string_view textOrders) {
    std::vector<PropType> types;
    const std::string text = RuleText::Without(textOrders, {"个"});
    for (const std::string_view piece : RuleText::Split(text, ',')) {
        const std::string name = NameOf(piece);
        if (name.empty() || name.find("符号") != std::string::npos) continue;
        const PropType type = BlockTypeHelper::GetPropType(name);
        // The bounds rest on the order of PropType: ItemLucky6 is still included, SymbolEnd is
        // not. A type declared outside them is left out without a message.
        if (type >= PropType::ItemLucky6 && type < PropType::SymbolEnd && type != PropType::SymbolEmpty &&
            type != PropType::MoneyCoin)
            types.push_back(type);
    }
    return types;
}

}  // namespace Orvane::Game::Lumbrell::Lucky
