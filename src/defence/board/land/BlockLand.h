// Land: plain, or with goods that a tap collects.
#pragma once

#include "defence/board/BaseBlock.h"

namespace Orvane::Game::Lumbrell {

class BlockLand : public BaseBlock {
public:
    // Fades in with its goods.
    void FirstFrame() override;
    // Collects its goods, or without any offers to build on it.
    void OnPicked() override;
    // Collects its goods, after which it is empty land.
    virtual void OnClick();
    // Shows or hides the grass.
    void SetGrass(bool shown);

    Ref<Object> grassObj;
    Ref<Sprite> item;
    GoodType goodType = GoodType::EMPTY;
    int num = 0;

    MORE_FIELDS(BaseBlock, grassObj, item, goodType, num)

private:
    // Gives one more use of the skill of the diamond body.
    void CollectKingkong();
};

}  // namespace Orvane::Game::Lumbrell
