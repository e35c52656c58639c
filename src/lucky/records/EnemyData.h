// One entry of a level's enemy schedule.
#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "lucky/rules/PropType.h"

namespace Orvane::Game::Lumbrell::Lucky {

class EnemyData {
public:
    static constexpr int NoSingleSpin = -1;

    // Reads a schedule such as "3#a2,2-5#b1".
    static std::vector<EnemyData> ReadSchedule(std::string_view text);
    // Reads one half of an entry: "3", "2-5" or "a2".
    static EnemyData GetEnemyData(std::string_view text);

    // The spin at which the enemies come, or a range of spins without its two ends.
    int index = 0, minIndex = 0, maxIndex = 0;
    PropType propType{};
    int num = 0;
    std::string info;

    FIELDS(index, minIndex, maxIndex, propType, num, info)
};

}  // namespace Orvane::Game::Lumbrell::Lucky
