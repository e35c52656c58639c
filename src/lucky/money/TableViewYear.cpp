/*
 * Splits a log line at its first full-width colon, puts the age in the title and the sentence in
 * the content, and fits the row to the result. A line without that colon leaves the title empty
 * and goes whole into the content.
 */
#include "lucky/money/TableViewYear.h"

#include "lucky/rules/ParseHelper.h"

namespace Orvane::Game::Lumbrell::Lucky {

COMPONENT_NAMED(TableViewYear, "Lucky.TableViewYear");

float TableViewYear::Display(const std::string &info) {
    constexpr std::string_view AfterAge = "：";
    constexpr float Margins = 32;
    // The age comes from the line itself, so that a replayed one keeps it.
    const size_t colon = info.find(AfterAge);
    const bool hasAge = colon != std::string::npos;
    tx_title->text = hasAge ? info.substr(0, colon) : "";
    ParseHelper::Display(hasAge ? info.substr(colon + AfterAge.size()) : info, rt_contentMain->object);
    // The new text has to be laid out before its height is read below.
    ArrangeNow(rt_contentMain);
    const float height = rt_contentMain->Height() * rt_contentMain->object->LocalScale().y + Margins;
    GetRect()->SetHeight(height);
    return height;
}

float TableViewYear::UpdateHeight(int num, bool isTitle) {
    constexpr float InRow = 5, RowHeight = 180, TitleHeight = 150;
    // Seven pictures need two rows, so 360, or 510 with a title.
    const float height = std::ceil(float(num) / InRow) * RowHeight + (isTitle ? TitleHeight : 0);
    rt_contentMain->SetHeight(height);
    return height;
}

}  // namespace Orvane::Game::Lumbrell::Lucky
