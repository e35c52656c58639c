#include "lucky/records/LuckyCache.h"

#include "lucky/rules/RuleTables.h"

namespace Orvane::Game::Lumbrell::Lucky {

RECORD(LuckyCache);

std::optional<LuckyCache> LuckyCache::GetLuckyCache() {
    return GameDatabase().First<LuckyCache>("SELECT * FROM LuckyCache LIMIT 1");
}

}  // namespace Orvane::Game::Lumbrell::Lucky
