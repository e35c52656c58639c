// A board of stacked tiles.
#pragma once

#include "minigames/frame/LevelRecord.h"
#include "minigames/sheep/SheepUser.h"

namespace Orvane::Game::Lumbrell::DidodIv {

class SheepLevel : public Puzzles::LevelRecord<SheepLevel, SheepUser> {
public:
    static constexpr std::string_view Table = "SheepLevel";

    int sheep_level_id = 0;
    int layer = 0, row = 0, col = 0;
    // The layout text, from which alone the board is built.
    std::string place_datas;
    std::string card_datas, info;

    MORE_FIELDS(LevelRecord, sheep_level_id, layer, row, col, place_datas, card_datas, info)
    KEY(sheep_level_id)

    // Merges downloaded levels into the table.
    static void Add(const std::vector<SheepLevel> &levels) { Merge(levels); }
    // Whether this row's board has cards; one without could never be won.
    bool IsPlayable() const;
    // Takes over what a downloaded row says of the board.
    void TakeContent(const SheepLevel &other);
};

}  // namespace Orvane::Game::Lumbrell::DidodIv
