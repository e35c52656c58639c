// The bar of collected characters. An idiom that they complete comes down on the monsters as lightning.
#pragma once

#include <string>
#include <vector>

#include "engine/animator.h"
#include "engine/ui.h"
#include "foundation/ui/SceneSingleton.h"

namespace Orvane::Game::Lumbrell::Hero {

class BlockCharacter;

class UICharacterController : public SceneSingleton<UICharacterController> {
public:
    // Takes the piece that the hero has touched into the first free slot, if there is one.
    static void PushCharacter(const Ref<Object> &touched);
    // Books and plays the first of the level's idioms whose characters are all held.
    static void CheckCharacterMatchingIdiom();
    // Shows an idiom, and frees the slots of its characters.
    static void PlayCollectIdiomSuccessed(const std::string &idiom);
    // The end of that clip: bombs and lightning, and a second later the blow.
    void OnIdiomsPlayFinshed();
    // Fires a trigger of the bar.
    void PlayAnimator(std::string_view trigger);

    Ref<Animator> animator;
    std::vector<Ref<BlockCharacter>> blockCharacters;
    // The four characters of the idiom's clip.
    std::vector<Ref<Text>> tx_characters;
    // The bar, hidden until the first piece.
    Ref<Object> obj_Characters;

    FIELDS(animator, blockCharacters, tx_characters, obj_Characters)
    METHODS(OnIdiomsPlayFinshed)

private:
    // Kills around the hero, as soon as the battle runs.
    static Routine Strike();
};

}  // namespace Orvane::Game::Lumbrell::Hero
