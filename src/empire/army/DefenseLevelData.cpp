/*
 * Works out which enemies a wave brings and lists them as text. Both lookups end in WaveOf, which
 * prefers the stored row of level and wave and otherwise composes one from the level's own
 * columns. Nothing is cached or written here.
 */
#include "empire/army/DefenseLevelData.h"

#include <string_view>
#include <utility>
#include <vector>

#include "empire/Db.h"
#include "empire/army/DefenseLevel.h"
#include "engine/format.h"

namespace Orvane::Game::Lumbrell {

RECORD(DefenseLevelData);

namespace {

// A level's row for a wave, or else the level's own force with so many dogs.
DefenseLevelData WaveOf(const DefenseLevel &level, int wave_id, int dogs) {
    // A stored row is returned as it stands; `dogs` and the level's own force play no part then.
    if (const auto row = Db().First<DefenseLevelData>(
            "SELECT * FROM DefenseLevelData WHERE level_id = ? AND wave_id = ?", level.level_id, wave_id))
        return *row;
    // Designated initialisers must follow the order of declaration. Members not named keep their
    // defaults, so `id` and `level_id` are 0 in a composed wave.
    return {.wave_id = wave_id,
            .dog = dogs,
            .villager = level.villager,
            .hercules = level.hercules,
            .robber = level.robber,
            .wild = level.wild,
            .wild_boss = level.wild_boss,
            .orc = level.orc,
            .orc_boss = level.orc_boss,
            .warrior = level.warrior,
            .cavalry = level.cavalry,
            .cavalry_heavy = level.cavalry_heavy,
            .chariots = level.chariots,
            .gunbogies = level.gunbogies};
}

}  // namespace

DefenseLevelData DefenseLevelData::GetLevelData(int wave_id) {
    const DefenseLevel level = DefenseLevel::CurrentLevel().value_or(DefenseLevel());
    return WaveOf(level, wave_id, level.dog);
}

DefenseLevelData DefenseLevelData::LevelDataSql(int level_id, int wave_id) {
    return WaveOf(DefenseLevel::GetLevel(level_id).value_or(DefenseLevel{.level_id = level_id}), wave_id, 0);
}

std::string DefenseLevelData::EnemysGroupsInfo(const DefenseLevelData &wave) {
    const std::pair<std::string_view, int> kinds[] = {
        {"{0}个小兵", wave.villager},
        {"{0}个壮兵", wave.hercules},
        {"{0}个强盗兵", wave.robber},
        {"{0}个盾兵", wave.shield},
        {"{0}个兽兵", wave.wild},
        {"{0}个超级兽兵", wave.wild_boss},
        {"{0}个野人兵", wave.orc},
        {"{0}个超级野人兵", wave.orc_boss},
        {"{0}个勇士", wave.warrior},
        {"{0}个轻骑兵", wave.cavalry},
        {"{0}个重骑兵", wave.cavalry_heavy},
    };
    std::vector<std::string> groups;
    // Kinds with a count of 0 are skipped: 3 villagers and 2 robbers give "3个小兵,2个强盗兵".
    for (const auto &[pattern, count] : kinds)
        if (count > 0) groups.push_back(Format(pattern, count));
    return Join(groups, ",");
}

}  // namespace Orvane::Game::Lumbrell
