// The small cell of an offer of many symbols.
#pragma once

#include "lucky/ui/cells/PropCard.h"

namespace Orvane::Game::Lumbrell::Lucky {

class ItemViewSymbolSmall : public PropCard {
public:
    // Shows a symbol's picture and name.
    void Display(const PropInfo &prop) { DrawHead(prop, ItemViewTextStyle::White); }
};

}  // namespace Orvane::Game::Lumbrell::Lucky
