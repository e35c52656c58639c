// The screen of the sentences: the phrases that are left, and the line that the tapped ones make.
#pragma once

#include "minigames/frame/PuzzleScreen.h"

namespace Orvane::Game::Lumbrell::Sentence {

// A sentence as it is shown: each clause on a line of its own.
std::string InVerses(const std::string &sentence);

class UIController : public Puzzles::PuzzleScreen<UIController, GameSceneType::Sentence> {
public:
    // Empties the answer line and destroys all phrases.
    static void CleanPanent();
    // The phrases that were tapped, with nothing between them.
    static const std::string &TextValue() { return Get()->answerLine; }
    // Adds a phrase to the answer line.
    static void AddTextValue(const std::string &phrase);
    // Writes the number of the player's level.
    static void LevelInfo();

    Ref<Text> tx_anwers;
    // Stands in the answer line while that is empty.
    Ref<Object> placeholder;

    MORE_FIELDS(PuzzleScreen, tx_anwers, placeholder)

private:
    // Keeps and shows the answer line.
    void SetAnswerLine(std::string text);

    std::string answerLine;
};

}  // namespace Orvane::Game::Lumbrell::Sentence
