/*
 * Keeps the soldiers' row as a shared copy beside the count of those placed. Until the row is
 * loaded, `Num` gives 0 and `Delete` does nothing. `Delete` reads the row again, which discards
 * what `SetLV` or `SetFree` changed without saving.
 */
#include "empire/army/DefenceSoldier.h"

#include <algorithm>

#include "empire/Db.h"
#include "empire/army/Families.h"

namespace Orvane::Game::Lumbrell {

RECORD(DefenceSoldier);

std::optional<DefenceSoldier> &DefenceSoldier::Data() {
    static std::optional<DefenceSoldier> row;
    return row;
}

DefenceSoldier DefenceSoldier::GetData() {
    std::optional<DefenceSoldier> row = Db().First<DefenceSoldier>("SELECT * FROM DefenceSoldier");
    if (!row) Db().Insert(row.emplace());
    return *row;
}

void DefenceSoldier::Init() {
    used = 0;
    Data() = GetData();
}

void DefenceSoldier::Delete(int) {
    if (!Data()) return;
    // Both counts fall by one, so `Num` holds: 5 owned and 2 placed leave 3, and so do 4 and 1.
    used = std::max(used - 1, 0);
    Db().Execute("UPDATE DefenceSoldier SET num = max(num - 1, 0) WHERE soldier_id = ?", Data()->soldier_id);
    Data() = GetData();
}

int DefenceSoldier::Num() { return Data() ? std::max(Data()->num - used, 0) : 0; }

float DefenceSoldier::Distince() {
    constexpr int Untrained = 3, Shortest = 5;
    // Level 2 gives 5, level 8 gives 8; without a row it is 3.
    return float(Data() ? std::max(Data()->level, Shortest) : Untrained);
}

void DefenceSoldier::SetLV(int level) {
    if (Data()) Data()->level = level;
}

void DefenceSoldier::SetFree(int idle) {
    if (Data()) Data()->idle = idle;
}

void DefenceSoldier::Activation(BlockPropType type) {
    if (!Data()) Data() = GetData();
    DefenceSoldier &row = *Data();
    // Taken before the status becomes 1 below. Once unlocked, a sword or armour level of 1 or more
    // is kept.
    const bool isLocked = row.status < 1;
    if (type == BlockPropType::PeopleSoldier) ++row.num;
    else if (Families::Swords.Has(type) && (isLocked || row.sword_lv < 1)) row.sword_lv = 0;
    else if (Families::Armours.Has(type) && (isLocked || row.armour_lv < 1)) row.armour_lv = 0;
    else return;
    row.status = 1;
    Db().Update(row);
}

void DefenceSoldier::Reset() {
    Db().Execute("UPDATE DefenceSoldier SET num = 0, status = -1, sword_lv = -1, armour_lv = -1");
    used = 0;
    Data().reset();
}

}  // namespace Orvane::Game::Lumbrell
