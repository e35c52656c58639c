/*
 * Carries a collected character from the field to its slot on the canvas. Until Collected names a
 * slot, Frame does nothing; on arrival the slot shows the character and the piece is destroyed.
 */
#include "hero/battle/BlockCharacterPiece.h"

#include "engine/time.h"
#include "hero/battle/BlockCharacter.h"

namespace Orvane::Game::Lumbrell::Hero {

COMPONENT_NAMED(BlockCharacterPiece, "Hero.BlockCharacterPiece");

namespace {

constexpr float ArrivalDistance = 0.2f;

}  // namespace

Ref<BlockCharacterPiece> BlockCharacterPiece::Lay(const std::string &text, Vec2 place) {
    const Ref<BlockCharacterPiece> piece = Make<BlockCharacterPiece>("HeroCharacterPiece");
    piece->tm_character->text = text;
    piece->SetPosition(place);
    return piece;
}

void BlockCharacterPiece::Collected(const Ref<BlockCharacter> &slot) {
    character = slot;
    // With the camera, so that the slot doesn't run away from it as the hero walks.
    object->SetParent(Camera::Main()->object);
}

void BlockCharacterPiece::Frame() {
    if (!character) return;
    const Vec2 way = Camera::CanvasToWorld(character->Position()) - Position().xy();
    // The step grows with the distance left: at 4 units it is twice as long as at 2. It would only
    // creep at the end, so 0.2 counts as arrived.
    if (way.Length() > ArrivalDistance) return object->Translate(way * Speed() * Time::Delta());
    character->Display();
    Destroy(object);
}

}  // namespace Orvane::Game::Lumbrell::Hero
