// The card of an item in an offer.
#pragma once

#include "lucky/ui/cells/PropCard.h"

namespace Orvane::Game::Lumbrell::Lucky {

class ItemViewItem : public PropCard {
public:
    // Shows an item.
    void Display(const PropInfo &prop, ItemViewTextStyle style);
};

}  // namespace Orvane::Game::Lumbrell::Lucky
