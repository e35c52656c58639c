/*
 * Sorts the symbols of the catalogue into four lists by quality when constructed, and separately
 * draws random rows.
 */
#include "lucky/records/LuckyKingPropSymbolHelper.h"

#include "lucky/rules/RuleTables.h"

namespace Orvane::Game::Lumbrell::Lucky {

LuckyKingPropSymbolHelper::LuckyKingPropSymbolHelper() {
    for (const LuckyPropSymbol &row : LuckyPropSymbol::GetProps()) {
        // A row of any other quality lands in none of the lists.
        if (row.quality_type == PropQualityType::Normal) NormalProps.push_back(row);
        if (row.quality_type == PropQualityType::Good) GoodProps.push_back(row);
        if (row.quality_type == PropQualityType::Rare) RareProps.push_back(row);
        if (row.quality_type == PropQualityType::Perfect) PerfectProps.push_back(row);
    }
}

std::vector<LuckyPropSymbol> LuckyKingPropSymbolHelper::GetRandomProps() {
    // Asks the database afresh, without the lists. The three rows differ from each other, and a
    // smaller table gives fewer.
    return GameDatabase().List<LuckyPropSymbol>("SELECT * FROM LuckyPropSymbol ORDER BY random() LIMIT 3");
}

}  // namespace Orvane::Game::Lumbrell::Lucky
