// A snapshot of one symbol with the counters of its run. Nothing takes such snapshots yet.
#pragma once

#include <optional>
#include <vector>

#include "lucky/rules/BaseProp.h"

namespace Orvane::Game::Lumbrell::Lucky {

class LuckyLevelData;
class LuckyPropSymbol;

class LuckyCache : public BaseProp {
public:
    LuckyCache() = default;
    LuckyCache(PropQualityType qualityType, int spinGold);
    // From a line of a level; with `isReplace` its texts have names in the place of the group words.
    LuckyCache(const LuckyLevelData &line, bool isReplace);
    // The first snapshot, if there is one.
    static std::optional<LuckyCache> GetLuckyCache();
    // A new snapshot of the same symbol: it has no key yet, and of the counters only those of spins.
    LuckyCache Copy() const;

    // The rows of the symbols' catalogue, in the order of their keys.
    static std::vector<LuckyPropSymbol> GetProps();
    // Rewrites such a row; a failure is logged.
    static void Update(const LuckyPropSymbol &row);
    // Adds such a row; a failure is logged.
    static void Add(LuckyPropSymbol &row);

    int lucky_cache_id = 0;
    float money = 0, love = 0, hp = 0;
    int continue_gold = 0, permanent_gold = 0, single = 0;
    float dmge = 0;
    int price = 0;
    int spinCount = 0, spinGetGoldCount = 0, earningsGold = 0, enhanceNeighborCount = 0, extraGold = 0;

    MORE_FIELDS(BaseProp, lucky_cache_id, money, love, hp, continue_gold, permanent_gold, single, dmge, price,
                spinCount, spinGetGoldCount, earningsGold, enhanceNeighborCount, extraGold)
    KEY(lucky_cache_id)
};

}  // namespace Orvane::Game::Lumbrell::Lucky
