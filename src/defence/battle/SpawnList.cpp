/*
 * Flattens a wave's row into one list with an entry per enemy. Of feeds each column to
 * InitEnemyData, whose text overload parses siege engines and passes them on to the numeric one,
 * which does the inserting.
 */
#include "defence/battle/SpawnList.h"

#include "engine/format.h"
#include "engine/parse.h"
#include "engine/time.h"

namespace Orvane::Game::Lumbrell::Defence {

SpawnList SpawnList::Of(const DefenseLevelData &wave) {
    using enum BlockPropType;
    const bool isRandom = wave.random > 0;
    SpawnList list;
    // Without random placement this order is the order of the list: siege engines first, then the
    // kinds of the table below from top to bottom.
    list.InitEnemyData(wave.ladder, AttackerHerculesLadder, isRandom);
    list.InitEnemyData(wave.chariots, AttackerChariot, isRandom);
    list.InitEnemyData(wave.gunbogies, AttackerGunbogie, isRandom);
    const std::pair<int, BlockPropType> counts[] = {{wave.villager, AttackerVillager},
                                                    {wave.orc, AttackerOrc},
                                                    {wave.wild, AttackerWild},
                                                    {wave.robber, AttackerRobber},
                                                    {wave.wild_boss, AttackerWildBoss},
                                                    {wave.orc_boss, AttackerOrcBoss},
                                                    {wave.hercules, AttackerHercules},
                                                    {wave.shield, AttackerShield},
                                                    {wave.warrior, AttackerWarrior},
                                                    {wave.cavalry, AttackerCavalryLight},
                                                    {wave.cavalry_heavy, AttackerCavalryHeavy}};
    for (const auto &[num, type] : counts) list.InitEnemyData(num, type, isRandom);
    return list;
}

void SpawnList::InitEnemyData(int num, BlockPropType type, bool isRandom) {
    // A random place is drawn anew for every enemy, so those of one kind are scattered. A count of
    // zero or less adds nothing.
    for (int i = 0; i < num; ++i)
        lists.insert(isRandom ? lists.begin() + Random::Range(0, int(lists.size())) : lists.end(), type);
}

void SpawnList::InitEnemyData(std::string_view data, BlockPropType type, bool isRandom) {
    constexpr int HighestLevel = 3;
    const std::vector<std::string> parts = Split(data, ",");
    if (parts.size() < 2) return;
    const std::optional<int> level = ParseNumber<int>(parts[0]);
    const std::optional<int> count = ParseNumber<int>(parts[1]);
    if (!level || !count) return;
    const bool hasLevels = type == BlockPropType::AttackerChariot || type == BlockPropType::AttackerGunbogie;
    // The levelled kinds must directly follow their base kind in the enum. "2,5" for chariots adds
    // five of AttackerChariot + 2, while "0,5" or "4,5" adds five of the base kind. Ladders ignore
    // the level.
    if (hasLevels && *level >= 1 && *level <= HighestLevel) type = BlockPropType(int(type) + *level);
    InitEnemyData(*count, type, isRandom);
}

}  // namespace Orvane::Game::Lumbrell::Defence
