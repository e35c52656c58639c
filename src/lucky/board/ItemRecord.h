// What is kept of an owned item while its cell does not exist.
#pragma once

#include "lucky/rules/PropType.h"

namespace Orvane::Game::Lumbrell::Lucky {

struct ItemRecord {
    PropType type{};
    int itemNum = 0, spinCount = 0, storeValue = 0, extraNum = 0, extra_gold = 0;

    FIELDS(type, itemNum, spinCount, storeValue, extraNum, extra_gold)
};

}  // namespace Orvane::Game::Lumbrell::Lucky
