// How far the player has come with the tiles.
#pragma once

#include "minigames/frame/UserRecord.h"

namespace Orvane::Game::Lumbrell::DidodIv {

class SheepUser : public Puzzles::UserRecord<SheepUser> {
public:
    static constexpr std::string_view Table = "SheepUser", LevelTable = "SheepLevel";

    int sheep_user_id = 0, play_at = 0;

    MORE_FIELDS(UserRecord, sheep_user_id, play_at)
    KEY(sheep_user_id)

    // The row as the table has it, past the cache.
    static std::optional<SheepUser> GetSheepUser() { return FirstRow(); }
};

}  // namespace Orvane::Game::Lumbrell::DidodIv
