/*
 * Stores a run as JSON text under one preferences key and puts it back. Saving and loading both
 * start from Snapshot, so a field added to the record has to be filled there and assigned in
 * MoneyCache.
 */
#include "lucky/money/LuckyDataCache.h"

#include "engine/json.h"
#include "engine/storage.h"
#include "lucky/board/ItemController.h"
#include "lucky/board/SymbolController.h"
#include "lucky/records/LuckyLevelHelper.h"

namespace Orvane::Game::Lumbrell::Lucky {

namespace {

constexpr std::string_view Key = "LuckyMoneyData";

}  // namespace

LuckyMoneyData LuckyDataCache::Snapshot() {
    // The values must follow the order of the record's fields. Two neighbours are both lists of
    // int, so swapping them would still compile.
    return {SymbolController::originalSelectedProps,
            ItemController::Records(),
            LuckyLevelHelper::SpinCount,
            LuckyLevelHelper::payMoneys,
            LuckyLevelHelper::spinNums,
            LuckyLevelHelper::spinEnemys};
}

void LuckyDataCache::SaveLuckyMoneyCache() {
    Preferences::SetText(Key, Json::Write(Snapshot()));
    Preferences::Save();
}

bool LuckyDataCache::HasCache() { return Preferences::Has(Key); }

void LuckyDataCache::LoadLuckyMoneyCache() {
    if (HasCache()) MoneyCache();
}

void LuckyDataCache::MoneyCache() {
    // Starting from the present run gives fields that the text lacks their current values. The
    // assignments below wait until both reading and check have succeeded.
    LuckyMoneyData data = Snapshot();
    if (!Json::Read(Preferences::Text(Key), data) || !CacheMoneyData::IsWhole(data.originalSelectedProps)) return;
    SymbolController::originalSelectedProps = data.originalSelectedProps;
    ItemController::Restore(data.blockItems);
    LuckyLevelHelper::SpinCount = data.spinCount;
    LuckyLevelHelper::payMoneys = data.payMoneys;
    LuckyLevelHelper::spinNums = data.spinNums;
    LuckyLevelHelper::spinEnemys = data.spinEnemys;
}

}  // namespace Orvane::Game::Lumbrell::Lucky
