// Praises whoever breaks many blocks at once.
#pragma once

#include <string>

#include "engine/draw.h"

namespace Orvane::Game::Lumbrell::Miner {

class UIAction : public Component {
public:
    static Ref<UIAction> Instance() { return instance; }
    void Created() override { instance = this; }

    // Blocks that broke by falling since the last praise.
    int FallingNumber() const { return fallingNumber; }
    void SetFallingNumber(int number);
    // A blow broke so many blocks.
    void onAttack(int number);
    // Nothing below four, and nothing while a praise is showing.
    void showAction(int number);

    std::string good, great, excellent, impressive, awsome;
    Ref<Sprite> sprite;
    bool isAction = false;

    FIELDS(good, great, excellent, impressive, awsome, sprite)

private:
    const std::string &Sign(int number) const;

    static inline Ref<UIAction> instance;
    int fallingNumber = 0;
};

}  // namespace Orvane::Game::Lumbrell::Miner
