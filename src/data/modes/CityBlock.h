// The characters on a land board that soldiers defend: one row for each tile.
#pragma once

#include <functional>
#include <string>
#include <vector>

#include "engine/fields.h"

namespace Orvane::Game::Lumbrell {

class CityBlock {
public:
    int block_id = 0;
    int id = 0, city_id = 0;
    // The idiom whose character the tile shows, and the character's place in it.
    int idiom_id = 0, index = 0;
    std::string text;
    // 1 where the idiom ends.
    int tail = 0;
    int soldier = 0;
    // The ids of all idioms that share the tile, separated by commas.
    std::string group;
    int x = 0, y = 0;

    FIELDS(block_id, id, city_id, idiom_id, index, text, tail, soldier, group, x, y)
    KEY(block_id)

    // Records a tile as it stands on the board, with so many soldiers, and gives the key of its new row; 0 when its
    // cell had one already. `city_id` is not stored.
    static int Add(const CityBlock &tile, int city_id, int soldier);
    // Every tile, in the order in which they were laid.
    static std::vector<CityBlock> GetCityBlocks();
    // Sets the soldiers of a tile.
    static void _UpdateSoldier(int soldier, int block_id);
    // Sets the soldiers of a tile; an error is only logged.
    static void SoldierUpdate(int soldier, int block_id);
    // Deals new soldiers out over an idiom's tiles in turn; the callback gets the tiles, none when there are none.
    static void SoldiersUpdate(int idiom_id, int soldier,
                               const std::function<void(const std::vector<CityBlock> &)> &callback);
    // Takes all soldiers off an idiom's tiles and says how many there were.
    static int SoldiersReturn(int idiom_id, int soldier = 0);
    // The soldiers on an idiom's tiles.
    static int GetSoldiers(int idiom_id);
    // Deletes every tile.
    static void Reset();
};

// The sum of an idiom's soldiers.
struct CityBlockSoldiers {
    int soldiers = 0;
    FIELDS(soldiers)
};

}  // namespace Orvane::Game::Lumbrell
