/*
 * Keeps one table row for each board cell and moves soldiers on and off an idiom's tiles. Add
 * creates the rows; the other methods find them by `block_id` or `idiom_id`. Most soldier
 * operations run under Log::Guard, so a database error there is logged and the caller gets a plain
 * result. _UpdateSoldier, Add and Reset let errors through.
 */
#include "data/modes/CityBlock.h"

#include "data/DBController.h"
#include "engine/log.h"

namespace Orvane::Game::Lumbrell {

RECORD(CityBlock);

namespace {

// The tiles of an idiom, in the order in which they were laid.
std::vector<CityBlock> TilesOf(int idiom_id) {
    return DBController::DB().List<CityBlock>("SELECT * FROM CityBlock WHERE idiom_id = ? ORDER BY block_id ASC",
                                              idiom_id);
}

// Whether no second idiom shares a tile.
bool BelongsToOneIdiom(const CityBlock &tile) { return tile.group.find(',') == std::string::npos; }

}  // namespace

int CityBlock::Add(const CityBlock &tile, int, int soldier) {
    Database &db = DBController::DB();
    auto known = db.First<CityBlock>("SELECT * FROM CityBlock WHERE x = ? AND y = ?", tile.x, tile.y);
    if (!known) {
        // The copy is needed because the insert gives the row its key, which is then read from
        // `made`.
        CityBlock made = tile;
        made.city_id = 0;
        made.soldier = soldier;
        db.Insert(made);
        return made.block_id;
    }
    // The next idiom of the chain begins where this one ends.
    if (tile.tail && known->tail == 1 && BelongsToOneIdiom(*known)) {
        known->soldier = soldier;
        known->group = tile.group;
        db.Update(*known);
    }
    return 0;
}

std::vector<CityBlock> CityBlock::GetCityBlocks() {
    return DBController::DB().List<CityBlock>("SELECT * FROM CityBlock ORDER BY block_id ASC");
}

void CityBlock::_UpdateSoldier(int soldier, int block_id) {
    DBController::DB().Execute("UPDATE CityBlock SET soldier = ? WHERE block_id = ?", soldier, block_id);
}

void CityBlock::SoldierUpdate(int soldier, int block_id) {
    Log::Guard("the soldiers of a tile", [&] { _UpdateSoldier(soldier, block_id); });
}

void CityBlock::SoldiersUpdate(int idiom_id, int soldier,
                               const std::function<void(const std::vector<CityBlock> &)> &callback) {
    Log::Guard("the soldiers of an idiom", [&] {
        std::vector<CityBlock> tiles = TilesOf(idiom_id);
        // Soldiers are added to those already there: 6 new ones on 4 tiles add 2, 2, 1 and 1. The
        // check for an empty list prevents a division by zero in the remainder.
        if (!tiles.empty())
            for (int i = 0; i < soldier; ++i) ++tiles[size_t(i) % tiles.size()].soldier;
        for (const CityBlock &tile : tiles)
            if (tile.soldier > 0) DBController::DB().Update(tile);
        // The callback runs after the writes and inside the guard: it is not reached if a write
        // throws, and its own exceptions are logged too.
        if (callback) callback(tiles);
    });
}

int CityBlock::SoldiersReturn(int idiom_id, int) {
    int taken = 0;
    const bool well = Log::Guard("the return of an idiom's soldiers", [&] {
        for (CityBlock &tile : TilesOf(idiom_id)) {
            // Tiles without soldiers need no write. The number is added to `taken` before it is
            // cleared, or it would be lost.
            if (tile.soldier <= 0) continue;
            taken += tile.soldier;
            tile.soldier = 0;
            DBController::DB().Update(tile);
        }
    });
    // A failure gives 0, just like an idiom that had no soldiers; the caller cannot tell them
    // apart.
    return well ? taken : 0;
}

int CityBlock::GetSoldiers(int idiom_id) {
    int soldiers = 0;
    Log::Guard("the soldiers of an idiom", [&] {
        const auto sum = DBController::DB().First<CityBlockSoldiers>(
            "SELECT sum(soldier) AS soldiers FROM CityBlock WHERE idiom_id = ?", idiom_id);
        // If the query throws or gives no row, the result stays 0.
        if (sum) soldiers = sum->soldiers;
    });
    return soldiers;
}

void CityBlock::Reset() { DBController::DB().Execute("DELETE FROM CityBlock"); }

}  // namespace Orvane::Game::Lumbrell
