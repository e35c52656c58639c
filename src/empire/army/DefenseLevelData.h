// The waves of the defence levels, one row each.
#pragma once

#include <string>

#include "engine/fields.h"

namespace Orvane::Game::Lumbrell {

class DefenseLevelData {
public:
    int id = 0, level_id = 0;
    // From 1 on.
    int wave_id = 0;
    int num = 0;
    int dog = 0, villager = 0, hercules = 0, robber = 0, shield = 0, wild = 0, wild_boss = 0, orc = 0, orc_boss = 0,
        warrior = 0, cavalry = 0, cavalry_heavy = 0, ladder = 0;
    // Siege engines, as "level,count".
    std::string chariots, gunbogies;
    // Above 0 the enemies come in random order.
    int random = 0;
    int status = 0;

    FIELDS(id, level_id, wave_id, num, dog, villager, hercules, robber, shield, wild, wild_boss, orc, orc_boss, warrior,
           cavalry, cavalry_heavy, ladder, chariots, gunbogies, random, status)
    KEY(id)

    // A wave of the current level; without a row, the level's own force.
    static DefenseLevelData GetLevelData(int wave_id);
    // A wave of any level, whose own force comes without dogs.
    static DefenseLevelData LevelDataSql(int level_id, int wave_id);
    // Lists a wave's enemies for the battle's display.
    static std::string EnemysGroupsInfo(const DefenseLevelData &levelData);
};

}  // namespace Orvane::Game::Lumbrell
