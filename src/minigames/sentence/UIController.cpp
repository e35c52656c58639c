/*
 * Keeps the answer line and shows it. Changes to the line go through SetAnswerLine, which updates
 * the text and the placeholder together.
 */
#include "minigames/sentence/UIController.h"

#include "minigames/sentence/SentenceUser.h"

namespace Orvane::Game::Lumbrell::Sentence {

COMPONENT_NAMED(UIController, "Sentence.UIController");

// Breaks after each of the five marks; trimming drops the break that a closing mark leaves, so
// "甲，乙。" becomes two lines.
std::string InVerses(const std::string &sentence) {
    std::string verses = sentence;
    for (const std::string mark : {"，", "。", "；", "？", "！"}) verses = Replace(verses, mark, mark + "\n");
    return Trimmed(verses);
}

void UIController::CleanPanent() {
    Get()->SetAnswerLine("");
    PuzzleScreen::CleanPanent();
}

void UIController::AddTextValue(const std::string &phrase) { Get()->SetAnswerLine(TextValue() + phrase); }

void UIController::LevelInfo() { Get()->tx_lv->text = Format("{0}", SentenceUser::CurrentLvId()); }

void UIController::SetAnswerLine(std::string text) {
    // Kept without line breaks, because IsSolved compares it with the answer.
    answerLine = std::move(text);
    tx_anwers->text = InVerses(answerLine);
    placeholder->SetActive(answerLine.empty());
}

}  // namespace Orvane::Game::Lumbrell::Sentence
