// A coin that lies on land, which is its `parent`.
#pragma once

#include "defence/board/BaseBlock.h"

namespace Orvane::Game::Lumbrell {

class BlockGold : public BaseBlock {
public:
    // Marks its land as carrying gold.
    void FirstFrame() override;
    // Calls OnClick.
    void OnPicked() override { OnClick(); }
    // Collects it with flying coins.
    void OnClick();
    // Pays it into the battle's purse and takes it away.
    void GainFee();
    // Lets coins fly from it.
    void PlayAnim(int num);
    // Alias of PlayAnim.
    void AutoClick(int num) { PlayAnim(num); }

    int gold = 0;

    MORE_FIELDS(BaseBlock, gold)
};

}  // namespace Orvane::Game::Lumbrell
