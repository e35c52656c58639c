/*
 * Reads and changes the tower rows through static methods that keep no cache, so each call sees
 * the table as it is now. Changes go either straight to SQL or through a loaded object that
 * OnUpdate writes back; an object loaded before a direct statement is stale, and saving it would
 * undo that change. A status above 0 means owned. Factory work is booked on demand, so `num` is as
 * old as the last booking until BookFactories runs.
 */
#include "empire/army/DefenceWeapon.h"

#include <algorithm>

#include "data/modes/EmpHerb.h"
#include "data/purse/EmpResourceHelper.h"
#include "empire/Db.h"
#include "empire/army/DefencePropAbility.h"

namespace Orvane::Game::Lumbrell {

RECORD(DefenceWeapon);

bool DefenceWeapon::IsBuildWeaponsFactory() { return !GetUnlockedWeapons().empty(); }

// Reset sets task_status to -1, so after it all orders count as open and the lowest `lv` comes
// first.
std::optional<DefenceWeapon> DefenceWeapon::GetTask() {
    return Db().First<DefenceWeapon>("SELECT * FROM DefenceWeapon WHERE task_status <= 0 ORDER BY lv");
}

std::optional<DefenceWeapon> DefenceWeapon::GetWeapon(BlockPropType type) {
    return Db().First<DefenceWeapon>("SELECT * FROM DefenceWeapon WHERE type = ? AND status > 0", type);
}

// Ignores status, unlike GetWeapon. A kind without a row makes value() throw
// std::bad_optional_access.
DefenceWeapon DefenceWeapon::GetRow(BlockPropType type) {
    return Db().First<DefenceWeapon>("SELECT * FROM DefenceWeapon WHERE type = ?", type).value();
}

int DefenceWeapon::GetCrossBowNum(BlockPropType propType) { return GetWeapon(propType).value_or(DefenceWeapon()).num; }

std::vector<DefenceWeapon> DefenceWeapon::GetWeapon3(int group) {
    // GROUPS is an SQLite keyword, hence the brackets.
    return Db().List<DefenceWeapon>("SELECT * FROM DefenceWeapon WHERE [groups] = ? ORDER BY status DESC, type LIMIT 3",
                                    group);
}

std::vector<DefenceWeapon> DefenceWeapon::GetWeapons() {
    return Db().List<DefenceWeapon>("SELECT * FROM DefenceWeapon ORDER BY weapon_id");
}

std::vector<DefenceWeapon> DefenceWeapon::GetMfgWeapons() {
    return Db().List<DefenceWeapon>("SELECT * FROM DefenceWeapon WHERE worker_num > 0 ORDER BY weapon_id");
}

std::vector<DefenceWeapon> DefenceWeapon::GetUnlockedWeapons() {
    return Db().List<DefenceWeapon>("SELECT * FROM DefenceWeapon WHERE status > 0");
}

BaseSqliteHelper DefenceWeapon::GetWeaponInfo() {
    // An aggregate without GROUP BY yields one row even when no tower is owned, so the dereference
    // holds; both values are then NULL.
    return *Db().First<BaseSqliteHelper>("SELECT max(lv) AS lv, sum(num) AS sum FROM DefenceWeapon WHERE status > 0");
}

void DefenceWeapon::OnProduction(BlockPropType subType, const std::map<BlockPropType, int> &mats) {
    Db().Together([&] {
        EmpResourceHelper::OnProduction(mats);
        DefencePropAbility::PropAbilityActivation(subType);
        // Counts in SQL instead of through a loaded object, and sets status, so the first piece
        // made also makes the tower owned.
        Db().Execute("UPDATE DefenceWeapon SET num = num + 1, status = 1 WHERE type = ?", subType);
    });
}

void DefenceWeapon::Activation(BlockPropType type) {
    Db().Execute("UPDATE DefenceWeapon SET status = 1, locked = -1, num = num + 1 WHERE type = ?", type);
}

void DefenceWeapon::Delete(DefenceWeapon &weapon, int) {
    // A stock of 1 becomes 0 and 0 stays 0; the caller's object changes along with the row.
    weapon.num = std::max(weapon.num - 1, 0);
    OnUpdate(weapon);
}

void DefenceWeapon::Delete(BlockPropType propType) {
    if (auto weapon = GetWeapon(propType)) Delete(*weapon);
}

void DefenceWeapon::AddBow(BlockPropType propType, int bow) {
    Db().Execute("UPDATE DefenceWeapon SET num = num + ? WHERE type = ? AND status > 0", bow, propType);
}

void DefenceWeapon::OnUpdate(const DefenceWeapon &weapon) { Db().Update(weapon); }

void DefenceWeapon::OnUpdate(std::vector<DefenceWeapon> &weapons) {
    for (DefenceWeapon &weapon : weapons) {
        weapon.MarkPaid();
        OnUpdate(weapon);
    }
}

void DefenceWeapon::OnWorkerRunAway(std::vector<DefenceWeapon> &weapons) {
    for (DefenceWeapon &weapon : weapons) {
        // Must come before LoseWorkers: without craftsmen OnUpdateWorking returns at once, and
        // their unbooked work would be lost.
        OnUpdateWorking(weapon);
        weapon.LoseWorkers();
        OnUpdate(weapon);
    }
}

void DefenceWeapon::OnUpdateWorking(DefenceWeapon &weapon, float second) {
    if (weapon.worker_num < 1) return;
    weapon.CountForTask(weapon.Work(second));
    OnUpdate(weapon);
}

void DefenceWeapon::BookFactories() {
    for (DefenceWeapon &weapon : GetMfgWeapons()) OnUpdateWorking(weapon);
}

void DefenceWeapon::Reset() {
    // The rows stay, with level, materials and group untouched.
    Db().Execute("UPDATE DefenceWeapon SET status = -1, num = 0, worker_num = 0, work_at = 0, workload = 0, progress = "
                 "0, payed_m = -1, payed_at = -1, locked = 1, task_status = -1, task_finished = 0");
}

// The herb workshop runs the same factories, but its pieces don't count for the court's order.
int EmpHerb::Num(const DefenceWeapon &weapon) { return weapon.num; }

void EmpHerb::OnUpdate(const DefenceWeapon &weapon) { DefenceWeapon::OnUpdate(weapon); }

void EmpHerb::OnUpdateWorking(DefenceWeapon &weapon) {
    if (weapon.worker_num < 1) return;
    weapon.Work(-1);
    OnUpdate(weapon);
}

}  // namespace Orvane::Game::Lumbrell
