// What the player owns: one row for each kind. Every kind ships its row, so what counts is the amount, never whether
// the row is there. The column start_num, which only the .tsv names, is what a new empire gets of a good of the court.
#pragma once

#include <vector>

#include "data/purse/BlockPropType.h"
#include "foundation/net/BaseModel.h"

namespace Orvane::Game::Lumbrell {

class EmpResource : public BaseModel {
public:
    int resource_id = 0;
    // Lists sort by it. Rows of group 1 survive a new empire.
    int gps = 0;
    BlockPropType prop_type{};
    float grow = 0, tax = 0, buff = 0;
    // The amount held, and the gold gained on the current play day.
    float num = 0, num_d = 0;
    int value = 0;
    float total = 0;
    std::string name, info;
    // 1 while it holds something, -1 when it is exhausted; lists show what is above -1 and has display 1.
    int status = 0, display = 0;
    // Robbers may take from it.
    int steal = 0;
    int play_d = 0, updated_at = 0, created_at = 0;

    MORE_FIELDS(BaseModel, resource_id, gps, prop_type, grow, tax, buff, num, num_d, value, total, name, info, status,
                display, steal, play_d, updated_at, created_at)
    KEY(resource_id)
    INDEXED(prop_type)

    // ---- Rows. "Fresh" ones are read from the database now.
    // What lists show, of one group or (-1) of all.
    static std::vector<EmpResource> GetResources(int resourceType);
    // All of that, in the order of the keys.
    static std::vector<EmpResource> GetResourcesMain();
    // The row of a kind: as the last list had it, or fresh.
    static std::optional<EmpResource> GetResource(BlockPropType type, bool isCache);
    // The fresh row of a kind.
    static std::optional<EmpResource> Get(BlockPropType type) { return GetResource(type, false); }
    // Its amount.
    static float GetResourceNum(BlockPropType type, float defaultValue);

    // Saves a row. One that was used up and holds something again is listed again.
    static void Update(EmpResource &row);
    // Stores a new row.
    static void Insert(EmpResource &row);
    // Remembers a row's amount for GetRealValue.
    static void UpdateCacheNum(const EmpResource &row);
    // Reads the cached row of a main kind afresh.
    static void UpdateItem(BlockPropType type);
    // Takes one piece, or the whole row away.
    static void Delete(BlockPropType type);
    static void Delete(const EmpResource &row);

    // Alias of LoadData.
    static void Init() { LoadData(); }
    // Fills the caches and, once a play day, raises the energy to 30.
    static void LoadData();

    // ---- Amounts
    // The amount of a kind as it was last saved.
    static float GetRealValue(BlockPropType type);
    // These three read their row afresh.
    static float FoodRealValue();
    static float GoldRealValue();
    static float EnergyRealValue();
    // The gold of the cached row.
    static float GoldValue();
    // Adds to the cached row without saving.
    static void AddGoldValue(float amount);
    // The energy of the cached row.
    static float EnergyValue();
    // The gold keys of the cached row.
    static float GoldKeyValue();
    // Sets and saves them.
    static void SetGoldKeyValue(float amount);
    // The cached row of the people.
    static std::optional<EmpResource> &Popul();
    // The free soldiers, read afresh.
    static float Soldier();
    // Adds to them and saves.
    static void AddSoldier(float amount);
    // When the energy last changed.
    static int EnergyUpdateTime();
    // Sets that, to now for a stamp below 0.
    static void SetEnergyUpdateTime(int stamp);
    // The play day on which it did.
    static int EnergyPlayDay();

    // The row of a main kind as it was last read; read now when it is not there.
    static std::optional<EmpResource> &Cached(BlockPropType type);
    // Reads that row now.
    static std::optional<EmpResource> &Fresh(BlockPropType type);

    // The server's list has been applied in this run.
    static inline bool IsUpdated = false;
};

// The server's list of what the player owns.
class EmpResources : public BaseModel {
public:
    std::vector<EmpResource> lists;
    MORE_FIELDS(BaseModel, lists)
    // Lets the listed amounts replace the local ones.
    static void Update(const EmpResources &resources);
};

// What a robber got away with.
struct Rob {
    BlockPropType sub_type{};
    float amount = 0;
    std::string unit;
};

}  // namespace Orvane::Game::Lumbrell
