/*
 * Builds snapshots of a symbol from a level's line or from another snapshot, and reads the first
 * one stored. The methods for catalogue rows merely pass on to LuckyPropSymbol and do not touch
 * the snapshots.
 */
#include "lucky/records/LuckyCache.h"

#include "lucky/records/LuckyLevelData.h"
#include "lucky/rules/BlockTypeHelper.h"
#include "lucky/rules/LuckyPropSymbol.h"
#include "lucky/rules/RuleTables.h"

namespace Orvane::Game::Lumbrell::Lucky {

RECORD(LuckyCache);

LuckyCache::LuckyCache(PropQualityType qualityType, int spinGold) {
    quality_type = qualityType;
    each_spin_gold = spinGold;
}

// Quality and gold go through the other constructor; the remaining fields are set one by one.
LuckyCache::LuckyCache(const LuckyLevelData &line, bool isReplace)
    : LuckyCache(line.quality_type, line.each_spin_gold) {
    name = line.name;
    group_type = line.group_type;
    type = line.type;
    single = line.single;
    parent_info = line.parent_info;
    info = isReplace ? BlockTypeHelper::Formatting(line.info) : line.info;
    tip = isReplace ? BlockTypeHelper::Formatting(line.tip) : line.tip;
}

std::optional<LuckyCache> LuckyCache::GetLuckyCache() {
    // The query gives no order, so it suits a table that holds at most one snapshot.
    return GameDatabase().First<LuckyCache>("SELECT * FROM LuckyCache LIMIT 1");
}

// Starts from a fresh object, so the key, earningsGold, enhanceNeighborCount and extraGold stay 0.
// A new field is carried over only if a line is added for it here.
LuckyCache LuckyCache::Copy() const {
    LuckyCache copy(quality_type, each_spin_gold);
    copy.spinCount = spinCount;
    copy.spinGetGoldCount = spinGetGoldCount;
    copy.name = name;
    copy.type = type;
    copy.money = money;
    copy.love = love;
    copy.hp = hp;
    copy.continue_gold = continue_gold;
    copy.permanent_gold = permanent_gold;
    copy.tag = tag;
    copy.info = info;
    copy.tip = tip;
    copy.parent_info = parent_info;
    copy.single = single;
    return copy;
}

std::vector<LuckyPropSymbol> LuckyCache::GetProps() { return LuckyPropSymbol::GetProps(); }

void LuckyCache::Update(const LuckyPropSymbol &row) { LuckyPropSymbol::Update(row); }

void LuckyCache::Add(LuckyPropSymbol &row) { LuckyPropSymbol::Add(row); }

}  // namespace Orvane::Game::Lumbrell::Lucky
