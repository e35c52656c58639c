/*
 * Keeps the breeding places in the database, each found by its number and not by its key. Add
 * fills a place, Gain empties it, and a later Add starts it again in the same row. Nothing is
 * cached, so each call goes to the database.
 */
#include "data/modes/EmpHatchery.h"

#include "data/DBController.h"
#include "foundation/util/TimeHelper.h"

namespace Orvane::Game::Lumbrell {

RECORD(EmpHatchery);

namespace {

// The place with a number.
std::optional<EmpHatchery> At(int index) {
    return DBController::DB().First<EmpHatchery>("SELECT * FROM EmpHatchery WHERE [index] = ?", index);
}

}  // namespace

std::map<int, EmpHatchery> EmpHatchery::GetHatcherys() {
    std::map<int, EmpHatchery> byIndex;
    // Should two rows share a number, emplace keeps the first.
    for (EmpHatchery &row : DBController::DB().All<EmpHatchery>()) byIndex.emplace(row.index, std::move(row));
    return byIndex;
}

std::optional<EmpHatchery> EmpHatchery::Add(int index, BlockType type, BlockPropType sub_type, float gold) {
    std::optional<EmpHatchery> row = At(index);
    const bool isNew = !row;
    if (isNew) row.emplace();
    else {
        // A first start leaves both counts at 0, so a place started three times holds 2.
        ++row->num;
        ++row->total;
    }
    row->index = index;
    row->type = type;
    row->sub_type = sub_type;
    row->gold = gold;
    row->start_at = row->birth_at = TimeHelper::GetTimeStamp10();
    row->status = 1;
    if (isNew) DBController::DB().Insert(*row);
    else DBController::DB().Update(*row);
    return row;
}

std::optional<EmpHatchery> EmpHatchery::Gain(int index) {
    std::optional<EmpHatchery> row = At(index);
    if (!row) return row;
    // The row is saved with gold 0 and the copy then gets the amount back for the caller, so a
    // second Gain yields 0.
    const float gold = std::exchange(row->gold, 0.f);
    row->status = -1;
    row->start_at = row->birth_at = -1;
    DBController::DB().Update(*row);
    row->gold = gold;
    return row;
}

void EmpHatchery::Reset() { DBController::DB().Execute("DELETE FROM EmpHatchery"); }

}  // namespace Orvane::Game::Lumbrell
