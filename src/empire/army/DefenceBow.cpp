/*
 * Finds the usable bows and changes their stock by kind, straight in the table; picking the best
 * bow rests on the descending type order of the list.
 */
#include "empire/army/DefenceBow.h"

#include "empire/Db.h"
#include "empire/army/Families.h"

namespace Orvane::Game::Lumbrell {

RECORD(DefenceBow);

std::vector<DefenceBow> DefenceBow::GetWeapons() {
    return Db().List<DefenceBow>("SELECT * FROM DefenceBow WHERE status > 0 ORDER BY type DESC");
}

std::optional<DefenceBow> DefenceBow::GetBow(BlockPropType type) {
    return Db().First<DefenceBow>("SELECT * FROM DefenceBow WHERE type = ?", type);
}

std::optional<DefenceBow> DefenceBow::Get() {
    const std::vector<DefenceBow> bows = GetWeapons();
    return bows.empty() ? std::nullopt : std::optional(bows.front());
}

void DefenceBow::UpdateSimple(const DefenceBow &weapon) { Db().Update(weapon); }

void DefenceBow::Activation(BlockPropType type) {
    // Level 0 is left out, so a grant for the plain bow changes nothing.
    Db().Execute("UPDATE DefenceBow SET status = 1, num = num + ? WHERE type = ? AND level > 0", Family::Granted, type);
}

void DefenceBow::Reset() {
    // Level 0 is the one row that stays usable.
    Db().Execute("UPDATE DefenceBow SET status = iif(level = 0, 1, -1), num = iif(level = 0, ?, 0)", Family::Plenty);
}

}  // namespace Orvane::Game::Lumbrell
