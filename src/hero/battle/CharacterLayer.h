// Lays the characters of the level's next idiom near the hero, one at a time and only those that he still lacks.
#pragma once

#include "engine/object.h"

namespace Orvane::Game::Lumbrell::Hero {

class BlockCharacterPiece;

class CharacterLayer : public Component {
public:
    // Counts battle time until the boss comes.
    void Frame() override;

    // Seconds until the next piece, and from each to the one after it.
    float leftTime = 10, interval = 20;

    FIELDS(leftTime, interval)

private:
    Ref<BlockCharacterPiece> piece;
};

}  // namespace Orvane::Game::Lumbrell::Hero
