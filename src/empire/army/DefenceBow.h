// The bows of soldiers, one row for each level.
#pragma once

#include <optional>
#include <string>
#include <vector>

#include "data/purse/BlockPropType.h"
#include "foundation/net/BaseModel.h"

namespace Orvane::Game::Lumbrell {

class DefenceBow : public BaseModel {
public:
    int bow_id = 0;
    std::string name;
    int level = 0;
    BlockPropType type{};
    int num = 0, idle = 0, used = 0, total = 0;
    // The seconds that a new artisan needs for an arrow.
    float workload = 0;
    float atk = 0, atk_dist = 0, spd = 0, price = 0, gold = 0;
    std::string cons;
    // Above 0 it can be used.
    int status = -1;
    int tip = 0;
    std::string note;

    MORE_FIELDS(BaseModel, bow_id, name, level, type, num, idle, used, total, workload, atk, atk_dist, spd, price, gold,
                cons, status, tip, note)
    KEY(bow_id)

    // The usable bows, the best first.
    static std::vector<DefenceBow> GetWeapons();
    // The bow of a kind.
    static std::optional<DefenceBow> GetBow(BlockPropType type);
    // The best usable bow; nothing is counted.
    static std::optional<DefenceBow> Get();
    // Writes the row.
    static void UpdateSimple(const DefenceBow &weapon);
    // Grants bows of a better kind than the plain one; nothing for other kinds.
    static void Activation(BlockPropType type);
    // Leaves only the plain bows.
    static void Reset();
};

}  // namespace Orvane::Game::Lumbrell
