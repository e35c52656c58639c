// How far the player has come with the odd characters.
#pragma once

#include "minigames/frame/PuzzleCalls.h"
#include "minigames/frame/UserRecord.h"

namespace Orvane::Game::Lumbrell::Difference {

class DifferenceUser : public Puzzles::UserRecord<DifferenceUser> {
public:
    static constexpr std::string_view Table = "DifferenceUser", LevelTable = "DifferenceLevel";

    int difference_user_id = 0, play_at = 0;

    MORE_FIELDS(UserRecord, difference_user_id, play_at)
    KEY(difference_user_id)

    // The row as the table has it, past the cache.
    static std::optional<DifferenceUser> GetSentenceUser() { return FirstRow(); }
    // Asks what the server knows of the player of the sentences; nothing is stored.
    static void GetSentenceUsers(Puzzles::Accepted<DifferenceUser> callback = {}) {
        Puzzles::Call(Puzzles::SentenceUserApi, {}, std::move(callback));
    }
};

}  // namespace Orvane::Game::Lumbrell::Difference
