// How far the player has come with the sentences.
#pragma once

#include "minigames/frame/PuzzleCalls.h"
#include "minigames/frame/UserRecord.h"

namespace Orvane::Game::Lumbrell::Sentence {

class SentenceUser : public Puzzles::UserRecord<SentenceUser> {
public:
    static constexpr std::string_view Table = "SentenceUser", LevelTable = "SentenceLevel";

    int sentence_user_id = 0, play_at = 0;

    MORE_FIELDS(UserRecord, sentence_user_id, play_at)
    KEY(sentence_user_id)

    // The row as the table has it, past the cache.
    static std::optional<SentenceUser> GetSentenceUser() { return FirstRow(); }
    // Asks what the server knows of the player; nothing is stored.
    static void GetSentenceUsers(Puzzles::Accepted<SentenceUser> callback = {}) {
        Puzzles::Call(Puzzles::SentenceUserApi, {}, std::move(callback));
    }
};

}  // namespace Orvane::Game::Lumbrell::Sentence
