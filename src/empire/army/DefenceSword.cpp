/*
 * Keeps the sword stock in step: a grant raises `num` and `idle` alike, and handing one out moves
 * it from `idle` to `used` while `num` stays. `Activation` also serves other equipment, choosing
 * the table by the family of the kind.
 */
#include "empire/army/DefenceSword.h"

#include "empire/Db.h"
#include "empire/army/DefenceArmour.h"
#include "empire/army/DefenceBow.h"
#include "empire/army/EmpGuarder.h"

namespace Orvane::Game::Lumbrell {

RECORD(DefenceSword);

std::vector<DefenceSword> DefenceSword::GetSwords() {
    return Db().List<DefenceSword>("SELECT * FROM DefenceSword WHERE status > 0 AND idle > 0 ORDER BY type DESC");
}

std::optional<DefenceSword> DefenceSword::GetSword(int lv) {
    return Db().First<DefenceSword>("SELECT * FROM DefenceSword WHERE level = ?", lv);
}

std::optional<DefenceSword> DefenceSword::Get(int index) {
    const std::vector<DefenceSword> swords = GetSwords();
    // `index` is only held against the row count: with 2 rows, 0 and 1 both give the first row and
    // 2 gives nothing.
    if (swords.empty() || index >= int(swords.size())) return {};
    DefenceSword best = swords.front();
    // Cannot fall below 0, as `GetSwords` lists only rows with an idle sword.
    --best.idle;
    ++best.used;
    UpdateSimple(best);
    return best;
}

void DefenceSword::UpdateSimple(const DefenceSword &weapon) { Db().Update(weapon); }

void DefenceSword::Activation(BlockPropType type) {
    // Matched by level, because `type` in this table is a `PropLevelType`.
    if (Families::Swords.Has(type))
        Db().Execute("UPDATE DefenceSword SET num = num + ?, idle = idle + ?, status = 1 WHERE level = ?",
                     Family::Granted, Family::Granted, Families::Swords.Level(type));
    if (Families::Gates.Has(type))
        Db().Execute("UPDATE DefenceGate SET num = num + ?, status = 1 WHERE type = ?", Family::Granted, type);
    if (Families::Towers.Has(type))
        Db().Execute("UPDATE DefenceWeapon SET num = num + 1, status = 1 WHERE type = ?", type);
    if (type == BlockPropType::PeopleGuarder) EmpGuarder::Activation(type);
    DefenceBow::Activation(type);
    DefenceArmour::Activation(type);
}

void DefenceSword::Reset() {
    // Has to run first, since it locks level 0 too.
    Db().Execute("UPDATE DefenceSword SET status = -1, num = 0, idle = 0, used = 0");
    Db().Execute("UPDATE DefenceSword SET status = 1, num = ?, idle = ? WHERE level = 0", Family::Plenty,
                 Family::Plenty);
}

}  // namespace Orvane::Game::Lumbrell
