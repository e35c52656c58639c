// What queries count and add up. A query names its results like these fields; what it doesn't name stays 0.
#pragma once

#include "engine/fields.h"

namespace Orvane::Game::Lumbrell {

struct BaseSqliteHelper {
    int count = 0, ad_num = 0, gold_num = 0;
    float sum = 0;
    int seq_max = 0, lv = 0;
    FIELDS(count, ad_num, gold_num, sum, seq_max, lv)
};

struct MysteryBoxSqliteHelper {
    int num = 0, perfect_num = 0, epic_num = 0, legendary_num = 0;
    FIELDS(num, perfect_num, epic_num, legendary_num)
};

// A sum of the court's ledger, of food or of gold.
struct FinanceModel {
    float foods = 0;
    FIELDS(foods)
};

}  // namespace Orvane::Game::Lumbrell
