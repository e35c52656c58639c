// What farmers and artisans share.
#pragma once

#include "defence/board/BaseBlock.h"

namespace Orvane::Game::Lumbrell {

class BlockWorker : public BaseBlock {
public:
    // True when the hit was deadly.
    bool GetHurt(float value, BlockPropType subType) override;
    // Plays a clip, the faster the higher his level.
    void PlayAnimator(std::string_view trigger, float speed);
    // Raises his level if it can be raised, and gives it.
    virtual int OnUpgrade() = 0;

protected:
    // He has died: takes him off the books.
    virtual void Strike() = 0;
};

}  // namespace Orvane::Game::Lumbrell
