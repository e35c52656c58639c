// The box that a treasure carrier leaves. An arrow points to it while it is out of sight.
#pragma once

#include "foundation/assets/HurtType.h"
#include "hero/battle/BaseHeroBlock.h"
#include "hero/ui/ChestMain.h"

namespace Orvane::Game::Lumbrell::Hero {

class BlockTreasureBox : public BaseHeroBlock {
public:
    using BaseHeroBlock::Display;

    // Moves the arrow.
    void LateFrame() override;
    // Flies to the middle of the view, grows, opens, and shows its rewards.
    void Display() override;
    // It cannot be hit.
    bool GetHurt(float, float, HurtType) override { return false; }
    // Makes way for the next box, and is gone.
    void Clean(bool isExp, HurtType hurtType) override;

    Ref<ChestMain> chestMain;
    // The box as it lies on the field; the pointer, and its arrow.
    Ref<Object> closedBox, tf_indicator, tf_triangle;

    MORE_FIELDS(BaseHeroBlock, chestMain, closedBox, tf_indicator, tf_triangle)
};

}  // namespace Orvane::Game::Lumbrell::Hero
