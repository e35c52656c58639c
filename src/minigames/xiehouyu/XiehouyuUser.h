// How far the player has come with the two-part sayings.
#pragma once

#include "minigames/frame/PuzzleCalls.h"
#include "minigames/frame/UserRecord.h"

namespace Orvane::Game::Lumbrell::Xiehouyu {

class XiehouyuUser : public Puzzles::UserRecord<XiehouyuUser> {
public:
    static constexpr std::string_view Table = "XiehouyuUser", LevelTable = "XiehouyuLevel";

    int xiehouyu_user_id = 0, play_at = 0, hint = 0;

    MORE_FIELDS(UserRecord, xiehouyu_user_id, play_at, hint)
    KEY(xiehouyu_user_id)

    // Moves the player on, and marks the level that is left as passed or skipped.
    static void OnPassedUpgrade(bool isSuccessed);
    // The row as the table has it, past the cache.
    static std::optional<XiehouyuUser> GetSentenceUser() { return FirstRow(); }
    // Asks what the server knows of the player of the sentences; nothing is stored.
    static void GetUsers(Puzzles::Accepted<XiehouyuUser> callback = {}) {
        Puzzles::Call(Puzzles::SentenceUserApi, {}, std::move(callback));
    }
};

}  // namespace Orvane::Game::Lumbrell::Xiehouyu
