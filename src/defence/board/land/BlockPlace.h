// A spot on which the player may put a weapon. Spots are a layer of their own under the blocks.
#pragma once

#include "defence/board/BaseBlock.h"

namespace Orvane::Game::Lumbrell {

class BlockPlace : public BaseBlock {
public:
    // Lights up softly.
    void PlayBlink() { animator->Fire("blink"); }
    // Lights up brightly.
    void PlayFlash() { animator->Fire("flash"); }
    // Calls OnLandEmpty.
    void OnPicked() override { OnLandEmpty(); }
    // Opens the weapon picker here.
    void OnLandEmpty();
};

}  // namespace Orvane::Game::Lumbrell
