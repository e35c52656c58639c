// Script commands that play the word puzzles by real taps. Each throws when a player could not do it.
//
//     sentence right / sentence wrong      taps the phrases in their order, or backwards
//     saying right / saying wrong          taps the characters of the answer, forwards or backwards
//     odd right / odd wrong                taps the odd cell, or another one
#include <stdexcept>

#include "engine/game.h"
#include "engine/hand.h"
#include "minigames/difference/GameController.h"
#include "minigames/difference/wordPrefab.h"
#include "minigames/sentence/GameController.h"
#include "minigames/xiehouyu/GameController.h"
#include "minigames/xiehouyu/UIController.h"

namespace Orvane::Game::Lumbrell {

namespace {

using Words = std::vector<std::string>;

// Whether a command is to solve the level or to get it wrong.
bool WantsRight(const Words &words) {
    if (words != Words{"right"} && words != Words{"wrong"}) throw std::runtime_error("right or wrong?");
    return words[0] == "right";
}

// The first piece of a kind that is on show with this text.
template <class Piece> Ref<Piece> Showing(const std::string &text, Ref<Text> Piece::*label) {
    for (const Ref<Piece> &piece : Find("Canvas")->GetAllBelow<Piece>(false))
        if (const Ref<Text> shown = (*piece).*label; shown->object->IsActive() && shown->text == text) return piece;
    throw std::runtime_error("nothing shows " + text);
}

// The block with this phrase, which has to be in reach from end to end.
Ref<Sentence::BlockPhrase> BlockOf(const std::string &phrase) {
    for (const auto &block : Sentence::UIController::Get()->tf_main->GetAllBelow<Sentence::BlockPhrase>()) {
        const Vec2 middle = block->Position(), half{block->Width() / 2, 0};
        if (block->TextValue() == phrase && Hand::Reaches(middle - half) && Hand::Reaches(middle + half)) return block;
    }
    throw std::runtime_error("no block in reach shows " + phrase);
}

// Taps the middle of an element of the interface.
Routine TapElement(Vec2 canvas) { return Hand::Tap(canvas + Canvas::Screen / 2); }

// The command "sentence".
Routine PlaySentence(Words words) {
    constexpr float PopInSeconds = 1.7f;
    Words phrases = Sentence::GameController::PlayedLevel()->Phrases();
    if (!WantsRight(words)) std::ranges::reverse(phrases);
    co_await PopInSeconds;
    for (const std::string &phrase : phrases) co_await Hand::TapWorld(BlockOf(phrase)->Position());
}

// The command "saying".
Routine PlaySaying(Words words) {
    using Xiehouyu::BlockAnswerOption;
    Words characters = Utf8::Characters(Xiehouyu::GameController::PlayedLevel()->answer);
    if (!WantsRight(words)) std::ranges::reverse(characters);
    for (const std::string &character : characters)
        co_await TapElement(Showing<BlockAnswerOption>(character, &BlockAnswerOption::tx_answer)->Position());
}

// The command "odd".
Routine PlayOdd(Words words) {
    const auto level = Difference::GameController::PlayedLevel();
    const std::string word = WantsRight(words) ? level->word2 : level->word1;
    co_await TapElement(Showing(word, &Difference::wordPrefab::wordText)->Position());
}

const ScriptRoutineEntry sentence("sentence", PlaySentence), saying("saying", PlaySaying), odd("odd", PlayOdd);

}  // namespace

}  // namespace Orvane::Game::Lumbrell
