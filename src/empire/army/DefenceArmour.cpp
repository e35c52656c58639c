/*
 * Reads and changes armour stock straight in the table, so rows fetched earlier keep their old
 * numbers.
 */
#include "empire/army/DefenceArmour.h"

#include "empire/Db.h"
#include "empire/army/Families.h"

namespace Orvane::Game::Lumbrell {

RECORD(DefenceArmour);

std::optional<DefenceArmour> DefenceArmour::GetArmour(int lv) {
    return Db().First<DefenceArmour>("SELECT * FROM DefenceArmour WHERE lv = ?", lv);
}

void DefenceArmour::Activation(BlockPropType type) {
    Db().Execute("UPDATE DefenceArmour SET status = 1, num = num + ? WHERE type = ?", Family::Granted, type);
}

void DefenceArmour::Reset() {
    // Level 0 gets status -1 like the rest; only its stock differs.
    Db().Execute("UPDATE DefenceArmour SET status = -1, num = iif(lv = 0, ?, 0)", Family::Plenty);
}

}  // namespace Orvane::Game::Lumbrell
