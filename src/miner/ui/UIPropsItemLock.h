// A place of the bag that cannot be used yet.
#pragma once

#include "engine/ui.h"

namespace Orvane::Game::Lumbrell::Miner {

class UIPropsItemLock : public Component {
public:
    // It begins without its lock.
    void FirstFrame() override { showLock(false); }
    // Shows or hides the lock.
    void showLock(bool isLock);
    // A tap does nothing.
    void onClick() {}

    Ref<Image> lockin;

    FIELDS(lockin)
    METHODS(onClick)
};

}  // namespace Orvane::Game::Lumbrell::Miner
