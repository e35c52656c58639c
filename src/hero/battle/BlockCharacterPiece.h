// A character that lies on the field, and flies to its slot when the hero takes it.
#pragma once

#include "hero/battle/BaseHeroBlock.h"

namespace Orvane::Game::Lumbrell::Hero {

class BlockCharacter;

class BlockCharacterPiece : public BaseHeroBlock {
public:
    // Lays a new piece.
    static Ref<BlockCharacterPiece> Lay(const std::string &text, Vec2 place);

    const std::string &Text() const { return tm_character->text; }
    // Begins its flight to a slot.
    void Collected(const Ref<BlockCharacter> &slot);
    // Whether it is on that flight.
    bool IsCollected() const { return bool(character); }
    // Flies.
    void Frame() override;

    Ref<Label> tm_character;

    MORE_FIELDS(BaseHeroBlock, tm_character)

private:
    Ref<BlockCharacter> character;
};

}  // namespace Orvane::Game::Lumbrell::Hero
