/*
 * Keeps the table of what the player owns behind three memories: the last row of each main kind,
 * the last known amounts, and the rows that lists returned. Update writes a row, notes its amount
 * and re-reads the slot of a main kind, so code that changes a stock should end there. Readers
 * choose between Cached, which is quick, and Fresh, which asks the database and renews the slot.
 * Saving does not touch the remembered lists, and plain SQL touches none of the three, so LoadData
 * has to follow such statements.
 */
#include "data/purse/EmpResource.h"

#include <algorithm>
#include <map>

#include "data/DBController.h"
#include "data/purse/EmpResourceAddHelper.h"
#include "foundation/util/TimeHelper.h"

namespace Orvane::Game::Lumbrell {

RECORD(EmpResource);

namespace {

// The kinds that the whole game reads all the time keep their last row; saving refreshes all but the city's.
constexpr BlockPropType mainKinds[] = {
    BlockPropType::MainFood,      BlockPropType::MainGold,      BlockPropType::MainLand, BlockPropType::MainPopul,
    BlockPropType::PeopleSoldier, BlockPropType::PeopleGuarder, BlockPropType::MainCity, BlockPropType::MainEnergy,
    BlockPropType::MainGoldKey,   BlockPropType::MainBookWar,
};

std::map<BlockPropType, std::optional<EmpResource>> mainRows;
std::map<BlockPropType, float> cacheNum;
std::map<BlockPropType, EmpResource> listCache;

// Remembers the rows of a list and passes them on.
std::vector<EmpResource> Listed(std::vector<EmpResource> rows) {
    for (const EmpResource &row : rows) listCache[row.prop_type] = row;
    return rows;
}

constexpr int DailyEnergy = 30;

}  // namespace

std::vector<EmpResource> EmpResource::GetResources(int resourceType) {
    Database &db = DBController::DB();
    if (resourceType == -1)
        return Listed(db.List<EmpResource>("SELECT * FROM EmpResource WHERE status > -1 AND display = 1 "
                                           "ORDER BY gps ASC, resource_id ASC, num DESC"));
    return Listed(db.List<EmpResource>("SELECT * FROM EmpResource WHERE status > -1 AND display = 1 AND gps = ? "
                                       "ORDER BY gps ASC, resource_id ASC, num DESC",
                                       resourceType));
}

std::vector<EmpResource> EmpResource::GetResourcesMain() {
    return Listed(DBController::DB().List<EmpResource>(
        "SELECT * FROM EmpResource WHERE status > -1 AND display = 1 ORDER BY resource_id ASC, num DESC"));
}

// With the cache only rows that a list has returned can be found, so a kind that was already
// exhausted when the lists were read gives nothing, although the fresh query still finds its row.
std::optional<EmpResource> EmpResource::GetResource(BlockPropType type, bool isCache) {
    if (!isCache) return DBController::DB().First<EmpResource>("SELECT * FROM EmpResource WHERE prop_type = ?", type);
    if (listCache.empty()) GetResources(-1);
    const auto found = listCache.find(type);
    return found == listCache.end() ? std::nullopt : std::optional(found->second);
}

float EmpResource::GetResourceNum(BlockPropType type, float defaultValue) {
    const auto row = Get(type);
    return row ? row->num : defaultValue;
}

// Takes the robbers' mark off an empty row but leaves its status alone; a caller that wants the
// row off the lists sets -1 first, as AddKey does.
void EmpResource::Update(EmpResource &row) {
    if (row.num <= 0) row.steal = 0;
    else if (row.status < 0) row.status = 1;
    DBController::DB().Update(row);
    UpdateCacheNum(row);
    UpdateItem(row.prop_type);
}

void EmpResource::Insert(EmpResource &row) {
    if (row.num <= 0) row.steal = 0;
    DBController::DB().Insert(row);
    UpdateCacheNum(row);
    UpdateItem(row.prop_type);
}

void EmpResource::UpdateCacheNum(const EmpResource &row) { cacheNum[row.prop_type] = row.num; }

void EmpResource::UpdateItem(BlockPropType type) {
    const bool isMain = std::find(std::begin(mainKinds), std::end(mainKinds), type) != std::end(mainKinds);
    if (isMain && type != BlockPropType::MainCity) Fresh(type);
}

void EmpResource::Delete(BlockPropType type) {
    if (auto row = Get(type)) {
        row->num -= 1;
        // Writes past Update, so steal and status stay as they were; the caches catch up through
        // LoadData below.
        DBController::DB().Update(*row);
    }
    LoadData();
}

void EmpResource::Delete(const EmpResource &row) { DBController::DB().Delete(row); }

void EmpResource::LoadData() {
    // Statements have changed and deleted rows that are remembered here.
    cacheNum.clear();
    // Listing only adds and overwrites, so without this clearing a deleted kind would stay in the
    // map.
    listCache.clear();
    GetResources(-1);
    for (const BlockPropType type : mainKinds) Fresh(type);
    std::optional<EmpResource> &energy = Cached(BlockPropType::MainEnergy);
    if (!energy || energy->play_d == TimeHelper::PlayDay()) return;
    // This is a floor and not an extra gift: 12 becomes 30, while 45 stays 45. The new play_d
    // makes later loads of the same play day return above.
    energy->num = std::max<float>(energy->num, DailyEnergy);
    energy->play_d = TimeHelper::PlayDay();
    // A copy is needed because energy refers to the cached slot, which Update overwrites through
    // Fresh while it works on its argument by reference.
    EmpResource row = *energy;
    Update(row);
}

// The reference points into a map and stays valid, but its content changes with the next read or
// save of the kind, so copy the row before saving it. Saves refresh main kinds only; the slot of
// another kind would go stale.
std::optional<EmpResource> &EmpResource::Fresh(BlockPropType type) { return mainRows[type] = Get(type); }

std::optional<EmpResource> &EmpResource::Cached(BlockPropType type) {
    std::optional<EmpResource> &row = mainRows[type];
    return row ? row : Fresh(type);
}

namespace {
// The amount of a row; 0 without one.
float Num(const std::optional<EmpResource> &row) { return row ? row->num : 0; }
}  // namespace

// A missing row gives 0 and is not remembered, so one that is inserted later is found.
float EmpResource::GetRealValue(BlockPropType type) {
    if (const auto found = cacheNum.find(type); found != cacheNum.end()) return found->second;
    const auto row = Get(type);
    if (row) UpdateCacheNum(*row);
    return Num(row);
}

float EmpResource::FoodRealValue() { return Num(Fresh(BlockPropType::MainFood)); }
float EmpResource::GoldRealValue() { return Num(Fresh(BlockPropType::MainGold)); }
float EmpResource::EnergyRealValue() { return Num(Fresh(BlockPropType::MainEnergy)); }
float EmpResource::GoldValue() { return Num(Cached(BlockPropType::MainGold)); }
float EmpResource::EnergyValue() { return Num(Cached(BlockPropType::MainEnergy)); }
float EmpResource::GoldKeyValue() { return Num(Cached(BlockPropType::MainGoldKey)); }

void EmpResource::AddGoldValue(float amount) {
    // Lasts until the next re-read: with 100 stored and 5 added GoldValue gives 105, and
    // GoldRealValue then puts the slot back to 100.
    if (auto &row = Cached(BlockPropType::MainGold)) row->num += amount;
}

void EmpResource::SetGoldKeyValue(float amount) {
    if (std::optional<EmpResource> row = Cached(BlockPropType::MainGoldKey)) {
        row->num = amount;
        Update(*row);
    }
}

std::optional<EmpResource> &EmpResource::Popul() { return Cached(BlockPropType::MainPopul); }

float EmpResource::Soldier() { return Num(Fresh(BlockPropType::PeopleSoldier)); }

void EmpResource::AddSoldier(float amount) {
    if (std::optional<EmpResource> row = Fresh(BlockPropType::PeopleSoldier)) {
        row->num += amount;
        Update(*row);
    }
}

int EmpResource::EnergyUpdateTime() {
    const auto &row = Fresh(BlockPropType::MainEnergy);
    return row ? row->updated_at : 0;
}

void EmpResource::SetEnergyUpdateTime(int stamp) {
    if (std::optional<EmpResource> row = Fresh(BlockPropType::MainEnergy)) {
        row->updated_at = stamp < 0 ? TimeHelper::GetTimeStamp10() : stamp;
        // Stamping the play day as well makes LoadData treat this day as served, so it does not
        // raise the energy on it.
        row->play_d = TimeHelper::PlayDay();
        Update(*row);
    }
}

int EmpResource::EnergyPlayDay() {
    const auto &row = Fresh(BlockPropType::MainEnergy);
    return row ? row->play_d : 0;
}

// Only the kind, amount and stamp of a listed row are used; kinds that the list leaves out keep
// their local amount.
void EmpResources::Update(const EmpResources &resources) {
    for (const EmpResource &row : resources.lists)
        EmpResourceAddHelper::UpdateItem(row.prop_type, row.num, row.updated_at);
}

}  // namespace Orvane::Game::Lumbrell
