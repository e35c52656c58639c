/*
 * Reads and writes the LuckyAsset table through the database that ruleHooks hands out at each
 * call, so no row is cached here.
 */
#include "lucky/rules/LuckyAsset.h"

#include "engine/log.h"
#include "lucky/rules/RuleTables.h"

namespace Orvane::Game::Lumbrell::Lucky {

LuckyAsset::LuckyAsset(PropQualityType qualityType, int spinGold) {
    quality_type = qualityType;
    each_spin_gold = spinGold;
}

std::shared_ptr<LuckyAsset> LuckyAsset::GetAsset(PropType type) {
    return FirstRow<LuckyAsset>("SELECT * FROM LuckyAsset WHERE type = ?", type);
}

std::vector<LuckyAsset> LuckyAsset::GetAssets() {
    // Rows with num 2, 3 and 3 that earn 1, 8 and 5 come out as 3 with 5, 3 with 8, 2 with 1.
    return ruleHooks.GetDatabase().List<LuckyAsset>("SELECT * FROM LuckyAsset ORDER BY num DESC, each_spin_gold ASC");
}

void LuckyAsset::Update(const LuckyAsset &row) { ruleHooks.GetDatabase().Update(row); }

void LuckyAsset::Add(LuckyAsset &row) {
    Log::Guard("LuckyAsset Add", [&row] { ruleHooks.GetDatabase().Insert(row); });
}

}  // namespace Orvane::Game::Lumbrell::Lucky
