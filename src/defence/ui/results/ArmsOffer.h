// The row in which a level's result offers a step of the guard's sword or armour.
#pragma once

#include <string>

#include "engine/object.h"
#include "engine/ui.h"

namespace Orvane::Game::Lumbrell::Defence {

class ArmsOffer : public Component {
public:
    // Shows the piece, and its price unless no step is left.
    void Display(bool isFree, bool isOpen);

    bool isSword = false;
    Ref<Image> icon, priceIcon;
    Ref<Text> tx_name, tx_sub_lv, tx_up_price;
    Ref<Object> priceObj;
    std::string sp_gold = "sp_gold", sp_ad = "defence_gift";

    FIELDS(isSword, icon, priceIcon, tx_name, tx_sub_lv, tx_up_price, priceObj, sp_gold, sp_ad)
};

}  // namespace Orvane::Game::Lumbrell::Defence
