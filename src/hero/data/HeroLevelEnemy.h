// What a level sends against the hero, and when. The rows of a level that share a `time_st` are one wave.
#pragma once

#include <memory>
#include <string>
#include <vector>

#include "data/modes/BoardTypes.h"
#include "foundation/assets/BlockFormationType.h"
#include "hero/data/BlockTypes.h"
#include "hero/data/LevelTypes.h"

namespace Orvane::Game::Lumbrell::Hero {

class HeroLevelEnemy {
public:
    int64_t id = 0;
    int hero_level_enemy_id = 0, hero_region_id = 0, lv = 0;
    // The second of the run at which its wave begins.
    int time_st = 0, time_ed = 0;

    // ---- Plain monsters: monster_frq is monsters a frame, monster_er the chance of an orb.
    HeroBlockSubType monster_type{}, boss{};
    int monster_frq_max = 0;
    float monster_frq = 0, monster_spd = 0, monster_atk = 0, monster_def = 0, monster_hp = 0, monster_er = 0;
    DirectionType monster_dir{};
    // Above 0 they don't count against the wave's cap.
    int monster_ic = 0;
    float monster_wpn_cd = 0, monster_wpn_td = 0, monster_wpn_spd = 0, monster_wpn_atk = 0, monster_wpn_da = 0;

    // ---- A formation, from type 1 on
    BlockFormationType formation_type{};
    DirectionType formation_dir{};
    int formation_num = 0;
    float formation_spd = 0, formation_hp = 0, formation_atk = 0;
    float formation_wpn_cd = 0, formation_wpn_td = 0, formation_wpn_da = 0, formation_wpn_spd = 0,
          formation_wpn_atk = 0;

    // The cap on monsters in the field; a wave's first row sets it.
    int max = 0;

    // ---- Treasure carriers
    HeroBlockSubType tb_type{};
    int tb = 0;
    float tb_hp = 0, tb_atk = 0;
    int eb = 0;

    // ---- Boxes: what is in them, how many, their value, the first one's place and the line of the others
    HeroBlockSubType mb_type{};
    int mb = 0;
    float mbv = 0;
    int mb_x = 0, mb_y = 0;
    DroppedBoxDirectionType mb_dt{};

    // The spawner's frames since the row's last monster.
    int tick = 0;

    FIELDS(id, hero_level_enemy_id, hero_region_id, lv, time_st, time_ed, monster_type, boss, monster_frq_max,
           monster_frq, monster_spd, monster_atk, monster_def, monster_hp, monster_er, monster_dir, monster_ic,
           monster_wpn_cd, monster_wpn_td, monster_wpn_spd, monster_wpn_atk, monster_wpn_da, formation_type,
           formation_dir, formation_num, formation_spd, formation_hp, formation_atk, formation_wpn_cd, formation_wpn_td,
           formation_wpn_da, formation_wpn_spd, formation_wpn_atk, max, tb_type, tb, tb_hp, tb_atk, eb, mb_type, mb,
           mbv, mb_x, mb_y, mb_dt)
    KEY(hero_level_enemy_id)
    INDEXED(lv)

    // Every read in a run gives the same objects, so that their ticks go on.
    using Rows = std::vector<std::shared_ptr<HeroLevelEnemy>>;

    // A level's rows by time: the server's if it has sent some, else the table's, read once for each run.
    static Rows GetLevelEnemys(int lv);
    // Puts the server's rows in the place of the table's for this run; an empty list changes nothing.
    static void SetCache(const std::vector<HeroLevelEnemy> &rows);
    // Forgets the rows of the last run.
    static void Reset();
    // The wave of the current level that began last; empty before the first.
    static Rows Monsters();
};

// A box that the spawner has planned from a row.
struct DroppedBox {
    HeroBlockSubType mb_type{};
    int mb = 0;
    float mbv = 0;
    int mb_x = 0, mb_y = 0;
    // The same for all boxes of a row, which appear together.
    std::string key;
};

}  // namespace Orvane::Game::Lumbrell::Hero
