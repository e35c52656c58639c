// Land with an animal, which a tap turns into gold.
#pragma once

#include "defence/board/land/BlockLand.h"

namespace Orvane::Game::Lumbrell {

// `num` is the gold that it brings.
class BlockAnimal : public BlockLand {
public:
    // Becomes an animal of a kind.
    void SetAnimal(BlockPropType propType);
    // Calls OnClick.
    void OnPicked() override { OnClick(); }
    // Pays once, after which it is empty land.
    void OnClick() override;

    bool isClick = false;
};

// An animal that stands by itself and leaves a coin after a while.
class Animal : public BaseBlock {
public:
    // Takes its cell and begins to wait.
    void FirstFrame() override;
};

}  // namespace Orvane::Game::Lumbrell
