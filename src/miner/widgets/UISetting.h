// Switches in the miner's record; they are heard when the sounds are set up again.
#pragma once

#include "engine/object.h"

namespace Orvane::Game::Lumbrell::Miner {

class UISetting : public Component {
public:
    // Switches the music on or off.
    void onClickMusic();
    // Switches the effects on or off.
    void onClickSound();
    // Hides the switches.
    void onClickClose() { SetActive(false); }
    METHODS(onClickMusic, onClickSound, onClickClose)
};

}  // namespace Orvane::Game::Lumbrell::Miner
