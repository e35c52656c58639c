// Remembers where a tip that introduces a crystal was sent.
#pragma once

#include "engine/object.h"

namespace Orvane::Game::Lumbrell::Miner {

class UIPopMessage : public Component {
public:
    Vec3 posCurrent, posEnd;
    FIELDS(posCurrent, posEnd)
};

}  // namespace Orvane::Game::Lumbrell::Miner
