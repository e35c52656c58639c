// The treasures and starting gifts from which the founder of a new empire picks.
#pragma once

#include <optional>
#include <vector>

#include "data/purse/BlockPropType.h"
#include "foundation/net/BaseModel.h"

namespace Orvane::Game::Lumbrell {

class HallThingAble : public BaseModel {
public:
    int thing_id = 0;
    int gp = 0;
    // What the pick grants, and how much of it.
    BlockPropType sub_type{};
    float num = 0, total = 0;
    std::string name, info;
    // Changes of culture, strength, integrity, technology, agriculture and commerce.
    float civil = 0, pow = 0, hon = 0, st = 0, ap = 0, biz = 0;
    // Offered while it is above -1.
    int status = 0;
    int display = 0, res = 0;

    MORE_FIELDS(BaseModel, thing_id, gp, sub_type, num, total, name, info, civil, pow, hon, st, ap, biz, status,
                display, res)
    KEY(thing_id)

    // The first pick that grants a kind.
    static std::optional<HallThingAble> Get(BlockPropType type);
    // What is on offer, shuffled anew each time.
    static std::vector<HallThingAble> GetThings();
    // Writes the row.
    static void Update(const HallThingAble &thing);
    // Whether the empire holds the jade ruyi; once true, it stays so in this run.
    static bool IsRuyi();
    // Displays every pick but the two that begin hidden.
    static void Reset();

    static inline bool isRuyi = false;
};

}  // namespace Orvane::Game::Lumbrell
