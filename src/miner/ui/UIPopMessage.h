// Where a tip is on its way.
#pragma once

#include "engine/object.h"

namespace Orvane::Game::Lumbrell::Miner {

class UIPopMessage : public Component {
public:
    Vec3 posCurrent, posEnd;
};

}  // namespace Orvane::Game::Lumbrell::Miner
