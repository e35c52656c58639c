// The robber, who takes one step towards the edge after every tap.
#pragma once

#include "minigames/catcher/BlockPerson.h"

namespace Orvane::Game::Lumbrell::Catcher {

class BlockRobber : public BlockPerson {
public:
    // His turn. He plans anew only when he has no way, or the very next cell of it is walled.
    void Pathfinding();
    // Takes the next step, or says how the game has ended.
    void PlayerMoveing();
    // Puts him on a cell at once.
    void StandOn(MapNode &node);

    // The cells that he means to go, the next one first.
    Nodes paths;
};

}  // namespace Orvane::Game::Lumbrell::Catcher
