/*
 * Turns a tap on a phrase into text in the answer line, and stores the win at once when that tap
 * completes the sentence.
 */
#include "minigames/sentence/BlockPhrase.h"

#include "engine/tween.h"
#include "foundation/ui/AudioController.h"
#include "minigames/sentence/GameController.h"

namespace Orvane::Game::Lumbrell::Sentence {

COMPONENT_NAMED(BlockPhrase, "Sentence.BlockPhrase");
COMPONENT_NAMED(SentenceResController, "Sentence.SentenceResController");

void BlockPhrase::Tapped(Vec2 world) {
    AudioController::PlayButton();
    UIController::AddTextValue(TextValue());
    WordBlock::Tapped(world);
    // Comes last, since IsSolved compares the answer line that AddTextValue has just extended.
    if (GameController::IsSolved()) GameController::Get()->StoreWin();
}

void BlockPhrase::BackgroundBlinkStop() { Tweens::Rewind(object); }

}  // namespace Orvane::Game::Lumbrell::Sentence
