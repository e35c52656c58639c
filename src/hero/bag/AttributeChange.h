// What improves when a piece becomes one of the next quality.
#pragma once

#include "engine/ui.h"
#include "hero/data/HeroEquipment.h"

namespace Orvane::Game::Lumbrell::Hero {

class AttributeChange : public Component {
public:
    // Shows the rows in which the second piece is better.
    void Display(const HeroEquipment &before, const HeroEquipment &after);
    // Hides all rows.
    void OffSetpanel() { SetActive(false); }

    Ref<Text> tx_name, attribute_LV, attribute_HP, attribute_ATT, attribute_note;

    FIELDS(tx_name, attribute_LV, attribute_HP, attribute_ATT, attribute_note)
};

}  // namespace Orvane::Game::Lumbrell::Hero
