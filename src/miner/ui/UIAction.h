// Praises whoever breaks many blocks at once.
#pragma once

#include <string>

#include "engine/draw.h"
#include "foundation/ui/SceneSingleton.h"

namespace Orvane::Game::Lumbrell::Miner {

class UIAction : public SceneSingleton<UIAction> {
public:
    // Blocks that broke by falling since the last praise.
    int FallingNumber() const { return fallingNumber; }
    // Sets that number, and praises it when it is large enough.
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
    // The picture that praises so many blocks.
    const std::string &Sign(int number) const;

    int fallingNumber = 0;
};

}  // namespace Orvane::Game::Lumbrell::Miner
