/*
 * Copies the texts of one row into another and cuts a question into its phrases.
 */
#include "minigames/sentence/SentenceLevel.h"

#include "engine/format.h"

namespace Orvane::Game::Lumbrell::Sentence {

RECORD(SentenceLevel);
RECORD(SentenceUser);

// The id and the type stay as they are.
void SentenceLevel::TakeContent(const SentenceLevel &other) {
    question = other.question;
    answer = other.answer;
    successed_info = other.successed_info;
    failed_info = other.failed_info;
    note = other.note;
    info = other.info;
}

std::vector<std::string> SentenceLevel::Phrases() const {
    std::vector<std::string> phrases = Split(question, " ");
    // Blanks in a row can leave empty pieces, which would become blocks without text.
    std::erase(phrases, "");
    return phrases;
}

}  // namespace Orvane::Game::Lumbrell::Sentence
