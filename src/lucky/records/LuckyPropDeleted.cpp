/*
 * Keeps the removals as rows of a database table, one row for each call of Insert(). Nothing is
 * held in memory here, so each lookup asks the database.
 */
#include "lucky/records/LuckyPropDeleted.h"

#include "lucky/rules/RuleTables.h"

namespace Orvane::Game::Lumbrell::Lucky {

RECORD(LuckyPropDeleted);

void LuckyPropDeleted::Insert(PropType propType, int gen, PropType killer_type) {
    LuckyPropDeleted row;
    row.prop_type = propType;
    row.group_type = PropGroup::GetPropGroupType(propType);
    row.gen = gen;
    row.killer_type = killer_type;
    GameDatabase().Insert(row);
}

std::vector<LuckyPropDeleted> LuckyPropDeleted::GetProps() { return GameDatabase().All<LuckyPropDeleted>(); }

std::optional<LuckyPropDeleted> LuckyPropDeleted::GetProp(PropType type) {
    return GameDatabase().First<LuckyPropDeleted>("SELECT * FROM LuckyPropDeleted WHERE prop_type = ?", type);
}

std::optional<LuckyPropDeleted> LuckyPropDeleted::GetOneRandomProp() {
    // The draw weighs entries, not types: if three of four eligible rows have the same type, that
    // type comes up three times in four.
    return GameDatabase().First<LuckyPropDeleted>(
        "SELECT * FROM LuckyPropDeleted WHERE prop_type != ? ORDER BY random() LIMIT 1", PropType::BagTime_SG);
}

void LuckyPropDeleted::Init() { GameDatabase().Execute("DELETE FROM LuckyPropDeleted"); }

}  // namespace Orvane::Game::Lumbrell::Lucky
