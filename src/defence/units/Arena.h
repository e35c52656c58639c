// Where the units fight: in the defence, or on the court's battlefield. All that they do differently there is here.
#pragma once

#include <string_view>

#include "defence/board/BaseBlock.h"

namespace Orvane::Game::Lumbrell::Defence {

struct Arena {
    // The one of the running game.
    static const Arena &Current();

    // There are a road, a king, stocks and rewards. Without them the units only play the fight of two armies.
    bool isDefence;
    // The sorting layer of the player's soldiers in a fight of two armies.
    std::string_view soldierSorting;
    // Strikes a dead unit off its lists and destroys it.
    void (*remove)(const Ref<BaseBlock> &unit);
    // The nearest attacker to shoot at, closer than a distance.
    Ref<BaseBlock> (*findTarget)(Vec2 place, float distance);
};

}  // namespace Orvane::Game::Lumbrell::Defence
