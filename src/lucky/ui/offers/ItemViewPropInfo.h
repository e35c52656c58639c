// A target of the level that can be bought.
#pragma once

#include "lucky/rules/PropInfo.h"
#include "lucky/ui/cells/PropCell.h"

namespace Orvane::Game::Lumbrell::Lucky {

class ItemViewPropInfo : public PropCell {
public:
    // Fills a list with a cell for each target; `isOnlyMissing` leaves those that are met without a button.
    static void Fill(const Ref<Object> &list, bool isOnlyMissing);
    // Buys one.
    void OnClick();

    Ref<Text> tx_propInfo, tx_price;
    Ref<Object> buyObj;

    MORE_FIELDS(PropCell, tx_propInfo, tx_price, buyObj)
    METHODS(OnClick)

private:
    // Shows a target with what is missing of it, and its price.
    void Display(const PropTypeInfo &target, bool isOnlyMissing);

    PropTypeInfo info;
};

}  // namespace Orvane::Game::Lumbrell::Lucky
