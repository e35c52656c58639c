// A barrier of stakes, the cheapest weapon. It looks broken before it gives way.
#pragma once

#include "defence/board/BaseBlock.h"

namespace Orvane::Game::Lumbrell {

class BlockNail : public BaseBlock {
public:
    // Fades in, whole.
    void FirstFrame() override;
    // True when the hit broke it. The game's speed adds nothing to the damage.
    bool GetHurt(float value, BlockPropType subType) override;
    // Falls apart.
    void Clean() override;

    // Its whole look and its damaged one.
    Ref<Object> level0Obj, level1Obj;
    float amount = 0;

    MORE_FIELDS(BaseBlock, level0Obj, level1Obj, amount)
};

}  // namespace Orvane::Game::Lumbrell
