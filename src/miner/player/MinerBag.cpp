/*
 * Keeps the bag in a table with one row per kind and no copy in memory, so the methods work on the
 * database directly. Add and UseBackpack look the row up first and then insert, change or delete
 * it; the two counts split the rows by the sign of collected.
 */
#include "miner/player/MinerBag.h"

#include "data/DBController.h"
#include "miner/player/MinerUser.h"

namespace Orvane::Game::Lumbrell::Miner {

RECORD(MinerBag);

namespace {

// How many things the rows hold that meet a condition of SQL.
int Sum(std::string_view rows) {
    // The condition is pasted into the statement, so pass fixed text only, as Count and ItemCount
    // do.
    const std::string sql = "SELECT sum(num) AS propsCount FROM MinerBag WHERE " + std::string(rows);
    const auto sum = DBController::DB().First<PropsNumber>(sql);
    return sum ? sum->propsCount : 0;
}

}  // namespace

std::vector<MinerBag> MinerBag::getBackpack() { return DBController::DB().All<MinerBag>(); }

std::optional<MinerBag> MinerBag::GetItem(BlockType propsType) {
    return DBController::DB().First<MinerBag>("SELECT * FROM MinerBag WHERE type = ?", propsType);
}

void MinerBag::Add(BlockType type, int number, bool isCollected, int /*lv*/) {
    if (std::optional<MinerBag> row = GetItem(type)) {
        // An existing row keeps its mark as treasure or prop; isCollected matters only when the
        // row is new.
        row->num += number;
        DBController::DB().Update(*row);
        return;
    }
    MinerBag row;
    row.type = type;
    row.num = number;
    row.collected = isCollected ? 1 : -1;
    DBController::DB().Insert(row);
}

void MinerBag::UseBackpack(BlockType props) {
    std::optional<MinerBag> row = GetItem(props);
    if (!row) return;
    if (row->num <= 1) {
        DBController::DB().Delete(*row);
        return;
    }
    --row->num;
    DBController::DB().Update(*row);
}

std::vector<MinerBag> MinerBag::GetItems() {
    return DBController::DB().List<MinerBag>("SELECT * FROM MinerBag WHERE collected > 0 ORDER BY num DESC");
}

int MinerBag::Count() { return Sum("collected <= 0"); }
int MinerBag::ItemCount() { return Sum("collected > 0"); }

void MinerBag::Reset() {
    // This value lives in the preferences, outside the table that is emptied next.
    MinerUser::SetBuying(0);
    DBController::DB().Execute("DELETE FROM MinerBag");
}

}  // namespace Orvane::Game::Lumbrell::Miner
