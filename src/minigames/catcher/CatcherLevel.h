// The level row of the robber's board. It only gives the level its number: the board itself is built in.
#pragma once

#include "minigames/catcher/CatcherUser.h"
#include "minigames/frame/LevelRecord.h"

namespace Orvane::Game::Lumbrell::Catcher {

// The base of a row that never is a reply of the server.
struct PlainRow {
    int64_t id = 0;
    FIELDS(id)
};

class CatcherLevel : public Puzzles::LevelRecord<CatcherLevel, CatcherUser, PlainRow> {
public:
    static constexpr std::string_view Table = "CatcherLevel";

    int catcher_level_id = 0;
    int row = 0, col = 0, player_x = 0, player_y = 0;
    std::string datas, info;

    MORE_FIELDS(LevelRecord, catcher_level_id, row, col, player_x, player_y, datas, info)
    KEY(catcher_level_id)
};

}  // namespace Orvane::Game::Lumbrell::Catcher
