// Cards, five to a row. Its grid sets its height.
#pragma once

#include <vector>

#include "hero/bag/EquipmentItemView.h"

namespace Orvane::Game::Lumbrell::Hero {

class EquipmentTable : public Component {
public:
    // Makes a card for each piece, and says whether three have the same code. Without pieces the table hides.
    bool Show(const std::vector<HeroEquipment> &list, bool isMain);
    // Shows every card's piece as the table has it now.
    void ReDisplay();
    // Whether there are three cards of a code.
    bool IsCombinable(BlockPropType type) const;

    Ref<Text> tx_title;
    Ref<Object> tf_contentMain;
    std::vector<Ref<EquipmentItemView>> equipmentItemViewsCache;

    FIELDS(tx_title, tf_contentMain)
};

}  // namespace Orvane::Game::Lumbrell::Hero
