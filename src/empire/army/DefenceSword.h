// The swords of soldiers and guards, one row for each level.
#pragma once

#include <optional>
#include <string>
#include <vector>

#include "data/purse/BlockPropType.h"
#include "empire/army/Families.h"
#include "foundation/net/BaseModel.h"

namespace Orvane::Game::Lumbrell {

class DefenceSword : public BaseModel {
public:
    int sword_id = 0;
    std::string name;
    PropLevelType type{};
    int level = 0;
    // In stock; of these not handed out, and handed out.
    int num = 0, idle = 0, used = 0;
    // Above 0 it can be used.
    int status = -1;
    int tip = 0;
    // The price of an upgrade, and its rise with each step.
    float price = 0, increase = 0;
    float atk = 0, atk_dist = 0;
    std::string note;

    MORE_FIELDS(BaseModel, sword_id, name, type, level, num, idle, used, status, tip, price, increase, atk, atk_dist,
                note)
    KEY(sword_id)

    // The usable rows that have idle swords, the best first.
    static std::vector<DefenceSword> GetSwords();
    // The row of a level.
    static std::optional<DefenceSword> GetSword(int lv);
    // Hands out the best idle sword; nothing unless more than `index` rows have one.
    static std::optional<DefenceSword> Get(int index);
    // Writes the row.
    static void UpdateSimple(const DefenceSword &weapon);
    // Grants pieces of any family of equipment, or the palace guard.
    static void Activation(BlockPropType type);
    // Leaves only the plain swords.
    static void Reset();
};

}  // namespace Orvane::Game::Lumbrell
