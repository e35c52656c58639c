// A second snapshot of a run, as JSON among the preferences. The trip into the mine does not use it.
#pragma once

#include <vector>

#include "lucky/money/CacheMoneyData.h"
#include "lucky/records/EnemyData.h"

namespace Orvane::Game::Lumbrell::Lucky {

struct LuckyMoneyData {
    CacheMoneyData::Symbols originalSelectedProps;
    CacheMoneyData::Items blockItems;
    int spinCount = 0;
    std::vector<int> payMoneys, spinNums;
    std::vector<EnemyData> spinEnemys;

    FIELDS(originalSelectedProps, blockItems, spinCount, payMoneys, spinNums, spinEnemys)
};

class LuckyDataCache {
public:
    // Takes the snapshot, and stores it at once.
    static void SaveLuckyMoneyCache();
    // Whether there is one.
    static bool HasCache();
    // Brings it back, if there is one.
    static void LoadLuckyMoneyCache();

private:
    // The run as it stands.
    static LuckyMoneyData Snapshot();
    // Reads the snapshot over the run; what it lacks stays as it is.
    static void MoneyCache();
};

}  // namespace Orvane::Game::Lumbrell::Lucky
