// Watches a battle for faults that its result does not show. The balance tool and tests add it to the scene.
#pragma once

#include <map>
#include <string>

#include "engine/object.h"

namespace Orvane::Game::Lumbrell {
class BlockFormationFrame;
}

namespace Orvane::Game::Lumbrell::Hero {

class BaseHeroBlock;

class BattleWatch : public Component {
public:
    // Checks the boss and the monsters while the battle runs; a pause counts for no limit.
    void PhysicsStep() override;

    // The first fault that it saw; empty while there is none.
    std::string fault;
    // Whether a boss has come, and whether the hero has outrun his fence at more than his own speed, as he may.
    bool hasSeenBoss = false, hasOutrun = false;

private:
    // The boss must land within 10 seconds, and the fence must not part him from the hero for 5.
    void WatchBoss();
    // No monster that is free to walk may stay more than 40 units behind for 5 seconds.
    void WatchStragglers();
    // Keeps a fault, unless there was one before.
    void Report(const std::string &what);

    Ref<BlockFormationFrame> fence;
    // Seconds since the boss's entry, and for which the fence has parted the two.
    float bossSeconds = 0, partedSeconds = 0;
    // Whether the hero was faster than his own speed while the fence closed.
    bool wasFaster = false;
    // The seconds that each straggler has been far behind.
    std::map<const BaseHeroBlock *, float> stragglers;
};

}  // namespace Orvane::Game::Lumbrell::Hero
