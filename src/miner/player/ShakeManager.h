// A layer that trembles sideways with everything on it.
#pragma once

#include "engine/object.h"

namespace Orvane::Game::Lumbrell::Miner {

class ShakeManager : public Component {
public:
    // Made at first need.
    static Ref<ShakeManager> Instance();
    void Created() override { instance = this; }
    void Frame() override;

    bool isLeft = true;
    float offset = 0.02f;
    FIELDS(offset)

private:
    static inline Ref<ShakeManager> instance;
};

}  // namespace Orvane::Game::Lumbrell::Miner
