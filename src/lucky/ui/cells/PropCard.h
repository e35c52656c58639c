// The base of the large cards: picture, name, quality and rule text. A template may lack any part but the picture.
#pragma once

#include "lucky/rules/ParseHelper.h"
#include "lucky/rules/PropInfo.h"
#include "lucky/ui/cells/PropCell.h"

namespace Orvane::Game::Lumbrell::Lucky {

class PropCard : public PropCell {
public:
    // Picks what it shows from the open offer.
    void OnClick();
    // Takes the card away.
    void OnClose() { Destroy(object); }

    Ref<Text> tx_name, tx_qualityInfo;
    Ref<Object> tf_qualityInfo, tf_content, backgroundObj;
    // Whether its height follows its rule text.
    bool grows = false;

    MORE_FIELDS(PropCell, tx_name, tx_qualityInfo, tf_qualityInfo, tf_content, backgroundObj, grows)
    METHODS(OnClick, OnClose)

protected:
    // Shows picture, name and quality.
    void DrawHead(const PropInfo &prop, ItemViewTextStyle style);
    // Shows the rule text; the card grows by a row for every so many tokens, on top of a height for its head.
    void DrawRules(const std::string &info, ItemViewTextStyle style, int tokensInRow, float headHeight);
};

}  // namespace Orvane::Game::Lumbrell::Lucky
