// The kung-fu skills and their levels.
#pragma once

#include <optional>

#include "data/purse/BlockPropType.h"
#include "foundation/net/BaseModel.h"

namespace Orvane::Game::Lumbrell {

class EmpKungfu : public BaseModel {
public:
    int kungfu_id = 0;
    std::string name;
    // What activating it shows: a title, and what it does.
    std::string sub_name;
    int level = 0;
    BlockPropType type{}, kungfu_type{};
    // Seconds for which it stays in force.
    int valid_time = 0;
    int num = 0, play = 0, status = 0, activate_at = 0;
    std::string info;

    MORE_FIELDS(BaseModel, kungfu_id, name, sub_name, level, type, kungfu_type, valid_time, num, play, status,
                activate_at, info)
    KEY(kungfu_id)

    // A skill at a level.
    static std::optional<EmpKungfu> GetKungfu(BlockPropType type, int level);
};

}  // namespace Orvane::Game::Lumbrell
