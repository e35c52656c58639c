// What symbols, items, assets and the lines of a level have in common.
#pragma once

#include <string>

#include "foundation/util/AppConstant.h"
#include "lucky/rules/PropType.h"

namespace Orvane::Game::Lumbrell::Lucky {

class BaseProp {
public:
    // Gives an owned prop a key by which it alone is found.
    void NewKey();

    int id = 0;
    ThemeType theme_type{};
    std::string name;
    PropGroupType group_type{};
    PropQualityType quality_type{};
    PropType type{};
    int each_spin_gold = 0;
    int extra_gold = 0;
    std::string tag;
    std::string info;
    std::string tip;
    std::string parent_info;
    int error_code = 0;
    std::string error_reason;
    std::string error_url;
    int64_t now_at = 0;
    int extraNum = 0;
    std::string newGuid;

    FIELDS(id, theme_type, name, group_type, quality_type, type, each_spin_gold, extra_gold, tag, info, tip,
           parent_info, error_code, error_reason, error_url, now_at, extraNum, newGuid)
    NOT_STORED(error_code, error_reason, error_url, now_at, extraNum, newGuid)
};

}  // namespace Orvane::Game::Lumbrell::Lucky
