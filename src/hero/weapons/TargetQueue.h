// Hands the monsters nearest to the hero out one by one, so that the shots of a volley spread over them.
#pragma once

#include <deque>

#include "engine/object.h"

namespace Orvane::Game::Lumbrell::Hero {

class TargetQueue {
public:
    // The next living target, or nothing. Only an empty queue looks up the `num` nearest monsters anew.
    Ref<Object> Next(int num);
    // Drops the first entry if it has been destroyed, and says whether it did.
    bool DropDead();

private:
    std::deque<Ref<Object>> targets;
};

}  // namespace Orvane::Game::Lumbrell::Hero
