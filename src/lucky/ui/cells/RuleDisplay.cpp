// Rule texts on the screen: the one row of tokens that all dialogs use.

#include <functional>

#include "foundation/util/Utils.h"
#include "lucky/rules/ParseHelper.h"
#include "lucky/rules/PropSymbolOrderParser.h"
#include "lucky/ui/board/SymbolResController.h"
#include "lucky/ui/cells/ItemViewImage.h"
#include "lucky/ui/cells/ItemViewText.h"

namespace Orvane::Game::Lumbrell::Lucky {

namespace {

using Tokens = std::vector<ItemViewData>;
// Adds a text token to a row.
using Writer = std::function<void(const std::string &text, bool isNumber)>;

// Whether a token is a part of a number.
bool IsNumber(const ItemViewData &token) {
    return token.dataType == PropOrderDataType::Text && !token.value.empty() &&
           PropSymbolOrderParserHelper::IsNumber(token.value);
}

// Whether a token is a punctuation mark, which must not begin a line.
bool IsMark(const ItemViewData &token) {
    return token.value.size() > 1 && std::string_view("，。；：！、】").find(token.value) != std::string_view::npos;
}

// Whether a token only fills a row after a line break.
bool IsFiller(const ItemViewData &token) { return token.dataType == PropOrderDataType::Text && token.value.empty(); }

// Puts the tokens into a row; a number is one token, and so is a line break. A mark stays with what it follows.
void Lay(const Tokens &tokens, const Ref<Object> &row, bool isOnDark, bool removeStroe, const Writer &write) {
    for (auto token = tokens.begin(); token != tokens.end();) {
        const ItemViewData &first = *token++;
        if (first.dataType == PropOrderDataType::Image) {
            const Ref<ItemViewImage> picture = SymbolResController::GetItemViewImage(row);
            picture->Display(first.propType, removeStroe);
            if (isOnDark) picture->AddGround();
            if (token == tokens.end() || !IsMark(*token)) continue;
            write((token++)->value, false);
            picture->Append(row->Children().back()->GetRect());
        } else if (IsFiller(first)) {
            token = std::find_if_not(token, tokens.end(), IsFiller);
            SymbolResController::GetItemViewText(row)->BreakLine();
        } else {
            std::string text = first.value;
            while (token != tokens.end() && ((IsNumber(first) && IsNumber(*token)) || IsMark(*token)))
                text += (token++)->value;
            write(text, IsNumber(first));
        }
    }
}

// Empties and shows a row for new tokens; without any it stays as it is.
bool Prepare(const Tokens &tokens, const Ref<Object> &row) {
    if (tokens.empty()) return false;
    Utils::DestoryChilds(row);
    row->SetActive(true);
    return true;
}

}  // namespace

void ParseHelper::Display(std::string_view info, const Ref<Object> &tf_content, ItemViewTextStyle textStyle,
                          int lineNum, bool removeStroe) {
    const Tokens tokens = ParseTextOrder(info, lineNum);
    if (Prepare(tokens, tf_content)) Display(tokens, tf_content, textStyle, removeStroe);
}

void ParseHelper::Display(const Tokens &itemDatas, const Ref<Object> &tf_content, ItemViewTextStyle textStyle,
                          bool removeStroe) {
    Lay(itemDatas, tf_content, textStyle == ItemViewTextStyle::White, removeStroe, [&](const std::string &text, bool) {
        SymbolResController::GetItemViewText(tf_content)->Display(text, textStyle);
    });
}

void ParseHelper::DisplayEx(std::string_view info, const Ref<Object> &tf_content) {
    const Tokens tokens = ParseTextOrder(info, LineLength);
    if (!Prepare(tokens, tf_content)) return;
    Lay(tokens, tf_content, false, false, [&](const std::string &text, bool isNumber) {
        SymbolResController::GetItemViewText2(tf_content)
            ->Display(text, isNumber ? ItemViewTextStyle::Num : ItemViewTextStyle::Black);
    });
}

}  // namespace Orvane::Game::Lumbrell::Lucky
