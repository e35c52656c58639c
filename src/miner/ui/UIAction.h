// Praise for whoever breaks many blocks at once.
#pragma once

#include "engine/draw.h"

namespace Orvane::Game::Lumbrell::Miner {

class UIAction : public Component {
public:
    static Ref<UIAction> Instance() { return instance; }
    int fallingNumber() const { return falling; }
    // Blocks that broke by themselves count together until a praise is shown.
    void setFallingNumber(int value);
    void onAttack(int number);
    void showAction(int number);

private:
    static inline Ref<UIAction> instance;
    int falling = 0;
};

}  // namespace Orvane::Game::Lumbrell::Miner
