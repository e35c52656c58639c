#include "hero/battle/BlockCharacter.h"

#include "hero/battle/UICharacterController.h"

namespace Orvane::Game::Lumbrell::Hero {

COMPONENT_NAMED(BlockCharacter, "Hero.BlockCharacter");

void BlockCharacter::SetText(const std::string &value) {
    characterValue = value;
    ++dicCharacter[value];
}

void BlockCharacter::Display() {
    // An idiom may have used the character while its piece was still in the air.
    if (IsEmpty()) return;
    tx_character->text = characterValue;
    PlayAnimator(PeopleStatus::Play, 1);
    UICharacterController::CheckCharacterMatchingIdiom();
}

bool BlockCharacter::Remove(const std::string &value) {
    if (IsEmpty() || characterValue != value) return false;
    if (--dicCharacter[value] <= 0) dicCharacter.erase(value);
    characterValue.clear();
    tx_character->text.clear();
    PlayAnimator(PeopleStatus::Clean, 1);
    return true;
}

}  // namespace Orvane::Game::Lumbrell::Hero
