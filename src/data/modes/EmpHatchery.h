// The places in which the court breeds animals.
#pragma once

#include <map>
#include <optional>

#include "data/modes/BoardTypes.h"
#include "data/purse/BlockPropType.h"
#include "foundation/net/BaseModel.h"

namespace Orvane::Game::Lumbrell {

class EmpHatchery : public BaseModel {
public:
    int hatchery_id = 0;
    BlockType type{};
    BlockPropType sub_type{};
    // The place's number, by which it is found.
    int index = 0;
    // How often it was started again.
    int num = 0, total = 0;
    int64_t start_at = 0;
    std::string name, info;
    // 1 while it breeds, -1 when it has been emptied.
    int status = 0;
    int64_t birth_at = 0;
    int growth_time = 0;
    // What collecting it yields.
    float gold = 0;

    MORE_FIELDS(BaseModel, hatchery_id, type, sub_type, index, num, total, start_at, name, info, status, birth_at,
                growth_time, gold)
    KEY(hatchery_id)

    // Every place, by its number.
    static std::map<int, EmpHatchery> GetHatcherys();
    // Starts a place and gives its row.
    static std::optional<EmpHatchery> Add(int index, BlockType type, BlockPropType sub_type, float gold);
    // Empties a place; the row that comes back still holds the gold.
    static std::optional<EmpHatchery> Gain(int index);
    // Deletes every place.
    static void Reset();
};

}  // namespace Orvane::Game::Lumbrell
