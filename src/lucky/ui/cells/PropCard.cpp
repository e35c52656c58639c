/*
 * Fills the large cards: DrawHead writes picture, name and quality, DrawRules lays out the rule
 * text and may set the card's height. A click hands the type that DrawProp kept to the open offer.
 */
#include "lucky/ui/cells/PropCard.h"

#include "engine/format.h"
#include "lucky/ui/ResController.h"
#include "lucky/ui/offers/SelectItemSymbolController.h"

namespace Orvane::Game::Lumbrell::Lucky {

void PropCard::OnClick() { SelectItemSymbolController::Pick(propType); }

void PropCard::DrawHead(const PropInfo &prop, ItemViewTextStyle style) {
    DrawProp(prop.propType, prop.qualityType);
    if (backgroundObj) backgroundObj->SetActive(style == ItemViewTextStyle::Black);
    if (tx_name) tx_name->text = prop.name;
    const std::string quality = ResController::QualityName(prop.qualityType);
    if (tx_qualityInfo) tx_qualityInfo->text = tf_qualityInfo ? "" : quality;
    if (!tf_qualityInfo) return;
    std::string words;
    // Each character becomes a token of its own: a quality name "ab" turns into "<a,b,>".
    for (const std::string &character : Utf8::Characters(quality)) words += character + ",";
    ParseHelper::Display("<" + words + ">", tf_qualityInfo, style);
}

void PropCard::DrawRules(const std::string &info, ItemViewTextStyle style, int tokensInRow, float headHeight) {
    constexpr float LeastHeight = 512, RowHeight = 64;
    ParseHelper::Display(info, tf_content, style);
    const int rows = tf_content->ChildCount() / tokensInRow;
    // With a head of 200, 60 children at 10 in a row give 6 * 64 + 200 = 584; 30 children give
    // 392, so the height stays at 512.
    if (grows) GetRect()->SetHeight(std::max(LeastHeight, float(rows) * RowHeight + headHeight));
}

}  // namespace Orvane::Game::Lumbrell::Lucky
