// A sentence, cut into phrases.
#pragma once

#include "minigames/frame/LevelRecord.h"
#include "minigames/sentence/SentenceUser.h"

namespace Orvane::Game::Lumbrell::Sentence {

ENUM(SentenceType, Empty = 0, Normal = 1, Line = 2)

// The `note` of a shipped row says where its sentence comes from.
class SentenceLevel : public Puzzles::LevelRecord<SentenceLevel, SentenceUser> {
public:
    static constexpr std::string_view Table = "SentenceLevel";

    int sentence_level_id = 0;
    SentenceType type{};
    // The phrases with a blank between them, and the same without.
    std::string question, answer;
    std::string successed_info, failed_info, info;

    MORE_FIELDS(LevelRecord, sentence_level_id, type, question, answer, successed_info, failed_info, info)
    KEY(sentence_level_id)

    // Merges downloaded levels into the table.
    static void Add(const std::vector<SentenceLevel> &levels) { Merge(levels); }
    // Whether there is something to deal and something to find.
    bool IsPlayable() const { return !question.empty() && !answer.empty(); }
    // Takes over the texts of a downloaded row.
    void TakeContent(const SentenceLevel &other);
    // The pieces of the question in their right order.
    std::vector<std::string> Phrases() const;
};

}  // namespace Orvane::Game::Lumbrell::Sentence
