// What all uses of the rule language share: reward tokens, and how a text is cut for the screen.
#pragma once

#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "engine/ref.h"
#include "lucky/rules/PropData.h"

namespace Orvane::Game::Lumbrell::Lucky {

class LuckyLevelData;

ENUM(DisplayType, Empty, AlwaysShow, FinshedLevelShow)
ENUM(ItemViewTextStyle, Empty, White, Black, Num)
ENUM(PropOrderDataType, Empty, Text, Image)

// One piece of a text on the screen: a character or a picture.
class ItemViewData {
public:
    ItemViewData() = default;
    // A character; the filler of a row becomes an empty text.
    ItemViewData(PropOrderDataType dataType, std::string_view value);
    // The picture of a type.
    ItemViewData(PropOrderDataType dataType, PropType propType) : dataType(dataType), propType(propType) {}

    PropOrderDataType dataType{};
    std::string value;
    PropType propType{};
};

class ParseHelper {
public:
    // Reads what a bracket promises, such as 10金币, 3倍金币 or 100-200金币. A malformed number is logged.
    static std::shared_ptr<PropData> GetRewardGold(std::string_view textOrder);

    // Cuts a text into characters and pictures. A line break fills the row; 0 cells in a row leave out the filling.
    static std::vector<ItemViewData> ParseTextOrder(std::string_view info, int lineNum);
    // Shows the number of a square bracket as text and its name as a picture.
    static void GetProp(std::vector<ItemViewData> &itemDatas, std::string_view textOrder);
    // Shows each name of an angle bracket as a picture, with its number before it. Words for symbols at large stay
    // text.
    static void GetAngleBracketsProps(std::vector<ItemViewData> &itemDatas, std::string_view textOrders);
    // Whether a level's description is shown from the start: the last tag that says so decides.
    static DisplayType ParseDisplayType(std::string_view info);

    // ---- On the screen; written in ui/cells/RuleDisplay.cpp.
    static constexpr int LineLength = 10;
    // Fills a row with the words and pictures of a text; an empty text leaves it as it is. With `removeStroe` the
    // pictures are items that a tap cashes in.
    static void Display(std::string_view info, const Ref<Object> &tf_content,
                        ItemViewTextStyle textStyle = ItemViewTextStyle::Black, int lineNum = LineLength,
                        bool removeStroe = false);
    // Adds tokens to a row.
    static void Display(const std::vector<ItemViewData> &itemDatas, const Ref<Object> &tf_content,
                        ItemViewTextStyle textStyle, bool removeStroe);
    // Fills a row with one line whose numbers stand out.
    static void DisplayEx(std::string_view info, const Ref<Object> &tf_content);

    // The items and symbols that a text points at.
    static std::vector<PropType> ParseTextOrderTool(std::string_view info);
    // The items and symbols in one bracket; gold and empty cells are neither.
    static std::vector<PropType> GetAngleBracketsPropsTool(std::string_view textOrders);

    // Writes into missingInfo what the level's texts name and the level lacks.
    static void PrintMissingStrings(const std::vector<LuckyLevelData> &datas);
    // Logs the symbols that the level's texts name and no row is called after, each with the first row that names it.
    static void PrintMissingStringsCopy(const std::vector<LuckyLevelData> &datas);
    // Writes into missingItemInfo the items that would suit the level's symbols and that it lacks.
    static void FindMissingItems(const std::vector<LuckyLevelData> &datas);
    // The reports of the last level check.
    static inline std::string missingInfo, missingItemInfo;
};

}  // namespace Orvane::Game::Lumbrell::Lucky
