// The least display with which a battle can be played: the word buttons, the progress and a way home.
#pragma once

#include "defence/board/BoardHud.h"

namespace Orvane::Game::Lumbrell::Defence {

class BattleTray : public BoardHud {
protected:
    void ShowProgress() override;
    void ShowLevel() override {}
};

}  // namespace Orvane::Game::Lumbrell::Defence
