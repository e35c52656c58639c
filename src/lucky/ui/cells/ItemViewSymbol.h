// The card of a symbol or a weapon, in an offer or in a sheet of details.
#pragma once

#include "lucky/ui/cells/PropCard.h"

namespace Orvane::Game::Lumbrell::Lucky {

class ItemViewSymbol : public PropCard {
public:
    // Shows a symbol or an asset; `goldInfo` stands before its gold.
    void Display(const PropInfo &prop, ItemViewTextStyle style, const std::string &goldInfo = "");
    // Shows a weapon at the level that a pick would give it.
    void WeaponDisplay(const PropInfo &prop, ItemViewTextStyle style);

    Ref<Text> tx_goldInfo;
    Ref<Object> tf_gold;
    // Says of an asset that its gold is only shown, never paid.
    Ref<Object> keepsakeObj;

    MORE_FIELDS(PropCard, tx_goldInfo, tf_gold, keepsakeObj)
};

}  // namespace Orvane::Game::Lumbrell::Lucky
