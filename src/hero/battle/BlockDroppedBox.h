// A box that the level lays on the field. Any hit or touch opens it; an arrow points to it while it is out of sight.
#pragma once

#include "hero/battle/BaseHeroBlock.h"

namespace Orvane::Game::Lumbrell::Hero {

class BlockDroppedBox : public BaseHeroBlock {
public:
    // Joins the other drops.
    void FirstFrame() override;
    // Moves the arrow.
    void LateFrame() override;

    using BaseHeroBlock::Display;
    // Appears at the row's place, or near the hero when that is (0, 0).
    void Display(const DroppedBox &row);
    // Opens; that is no kill.
    bool GetHurt(float value, float hitTime, HurtType hurtType) override;
    // Leaves its item and is gone.
    void Clean(bool isExp, HurtType hurtType) override;

    Ref<Object> tf_indicator;
    DroppedBox droppedBox;

    MORE_FIELDS(BaseHeroBlock, tf_indicator)
};

}  // namespace Orvane::Game::Lumbrell::Hero
