// A slot of the bar of characters.
#pragma once

#include <map>
#include <string>

#include "engine/ui.h"
#include "hero/battle/BaseHeroBlock.h"

namespace Orvane::Game::Lumbrell::Hero {

class BlockCharacter : public BaseHeroBlock {
public:
    using BaseHeroBlock::Clean;
    using BaseHeroBlock::Display;

    // Forgets all characters, as a battle begins.
    static void Clean() { dicCharacter.clear(); }
    // How many different characters the slots hold.
    static int Count() { return int(dicCharacter.size()); }
    // Whether a slot holds a character.
    static bool Contain(const std::string &value) { return dicCharacter.contains(value); }

    // Takes a character; it counts at once, and shows when its piece arrives.
    void SetText(const std::string &value);
    const std::string &Text() const { return characterValue; }
    bool IsEmpty() const { return characterValue.empty(); }
    // Shows its character, and looks whether that completes an idiom.
    void Display() override;
    // Becomes free if it holds this character; says whether it did.
    bool Remove(const std::string &value);

    Ref<::Text> tx_character;

    MORE_FIELDS(BaseHeroBlock, tx_character)

private:
    std::string characterValue;
    // How many slots hold each character.
    static inline std::map<std::string, int> dicCharacter;
};

}  // namespace Orvane::Game::Lumbrell::Hero
