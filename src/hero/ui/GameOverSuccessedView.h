// The boss is dead. A level's first win also brings land, people and food.
#pragma once

#include "hero/ui/BaseGameOver.h"

namespace Orvane::Game::Lumbrell::Hero {

class GameOverSuccessedView : public BaseGameOver {
public:
    // Shows those rewards, or that they were had before.
    void Display() override;

    Ref<Object> tx_resTip, tf_resContent;

    MORE_FIELDS(BaseGameOver, tx_resTip, tf_resContent)

private:
    // Reads the rewards of a first win, and shows them.
    void DisplayFirstWin();
};

}  // namespace Orvane::Game::Lumbrell::Hero
