// What must hold for the hero's rows that ship. The build fails with each line that comes out here.
#include "engine/database.h"

namespace Orvane::Game::Lumbrell::Hero {

namespace {

// What is wrong with each row that a query finds; its first column names the row.
struct Rule {
    // The query states the opposite of the rule: it selects what breaks it, and an empty result is
    // a pass. Only the first column reaches the message, so a new query must put a value there by
    // which the row can be found, such as lv or hero_weapon_id. Where a query counts a whole
    // table, that column is the count: for HeroDevelopmentMaster, 2 means that there are two rows.
    const char *fault, *query;
};

// In SQL a comparison with null is null, and WHERE drops such a row, which would let it pass. So
// HeroRegion uses IS NOT, which reports a region without levels, and HeroWeapon wraps its test in
// ifnull, so that a null attack is reported. The tables depend on each other: if the first region
// holds levels 1 to 3 and the second 4 to 12, their lv are 0 and 3, their book_unlock_lv 3 and 12,
// and level 5 has sub_lv 5 - 3 = 2. The sizes 3 and 9 must match the constants in LevelRun.cpp.
constexpr Rule Rules[] = {
    {"HeroUser: not the heroes 1 to 3 with one selected",
     "SELECT count(*) FROM HeroUser HAVING count(DISTINCT hero_type) <> 3 OR min(hero_type) <> 1 OR max(hero_type) <> "
     "3 OR total(played) <> 1"},
    {"HeroUser: no health or no speed", "SELECT name FROM HeroUser WHERE hp <= 0 OR player_spd <= 0"},
    {"HeroDevelopmentMaster: not one row", "SELECT count(*) FROM HeroDevelopmentMaster HAVING count(*) <> 1"},

    {"HeroRegion: lv is not the last level before it, or book_unlock_lv not its own last", R"(
        SELECT name FROM HeroRegion r
        WHERE lv IS NOT (SELECT min(lv) - 1 FROM HeroLevel WHERE region_type = r.region_type)
           OR book_unlock_lv IS NOT (SELECT max(lv) FROM HeroLevel WHERE region_type = r.region_type))"},
    {"HeroRegion: only the first is open", "SELECT name FROM HeroRegion WHERE (status >= 0) <> (region_type = 0)"},
    {"HeroLevel: not 3 levels in the first region and 9 in each other",
     "SELECT region_type FROM HeroLevel GROUP BY region_type HAVING count(*) <> iif(region_type = 0, 3, 9)"},
    {"HeroLevel: out of order", R"(
        SELECT lv FROM HeroLevel l WHERE hero_level_id <> lv
           OR sub_lv <> lv - (SELECT lv FROM HeroRegion WHERE region_type = l.region_type))"},
    {"HeroLevel: only the first is unlocked", "SELECT lv FROM HeroLevel WHERE (locked = 0) <> (lv = 1) OR status > 0"},
    {"HeroLevel: no duration, or no curve of experience",
     "SELECT lv FROM HeroLevel WHERE duration <= 0 OR exp_incr <= 0 OR exp_base <= 0 OR exp <> exp_base"},
    {"HeroLevel: the road does not fit the map", R"(
        SELECT lv FROM HeroLevel WHERE NOT (map_type = 0 AND road_type = 0
           OR map_type = 1 AND road_type BETWEEN 11 AND 14 OR map_type = 2 AND road_type BETWEEN 61 AND 64))"},
    {"HeroLevel: no boss whose death wins", R"(
        SELECT lv FROM HeroLevel
        WHERE NOT (boss IN (2001, 2002, 2003, 2051, 2052, 2100, 2101, 2102) OR boss BETWEEN 2201 AND 2210))"},
    {"HeroLevel: the boss's formation is no fence",
     "SELECT lv FROM HeroLevel WHERE NOT (formation_type BETWEEN 800 AND 806 OR formation_type BETWEEN 830 AND 832)"},

    {"HeroLevel: it does not say for which hero it is made, or asks for less than the one before", R"(
        SELECT l.lv FROM HeroLevel l LEFT JOIN HeroLevel b ON b.lv = l.lv - 1
        WHERE NOT (l.made_for_atk + 0 >= ifnull(b.made_for_atk + 0, 1) AND l.made_for_hp + 0 > ifnull(b.made_for_hp + 0, 0)))"},

    {"HeroLevelEnemy: not 8 to 20 rows in a level",
     "SELECT lv FROM HeroLevel l WHERE (SELECT count(*) FROM HeroLevelEnemy WHERE lv = l.lv) NOT BETWEEN 8 AND 20"},
    {"HeroLevelEnemy: no monster and no formation that the level before did not have", R"(
        SELECT lv FROM HeroLevel l WHERE NOT EXISTS (SELECT 1 FROM HeroLevelEnemy e WHERE e.lv = l.lv AND (
            e.monster_type > 0 AND e.monster_type NOT IN (SELECT monster_type FROM HeroLevelEnemy WHERE lv = l.lv - 1)
            OR e.formation_type > 0
               AND e.formation_type NOT IN (SELECT formation_type FROM HeroLevelEnemy WHERE lv = l.lv - 1))))"},
    {"HeroLevelEnemy: monsters of no kind, or without speed", R"(
        SELECT hero_level_enemy_id FROM HeroLevelEnemy WHERE monster_frq > 0 AND (monster_spd <= 0 OR monster_type NOT IN
            (SELECT sub_type FROM MonsterKind WHERE sub_type > 100 AND body IN ('HeroWalker', 'HeroBird', 'HeroShooter')
             UNION VALUES (411), (412))))"},
    {"HeroLevelEnemy: a wave after the boss has come",
     "SELECT lv FROM HeroLevelEnemy JOIN HeroLevel USING (lv) WHERE time_st >= duration"},
    {"HeroLevelEnemy: a ring on a road, whose walls would break it", R"(
        SELECT lv FROM HeroLevelEnemy e JOIN HeroLevel USING (lv)
        WHERE map_type > 0 AND e.formation_type BETWEEN 600 AND 699)"},
    {"HeroLevelEnemy: the first wave does not begin at 0",
     "SELECT lv FROM HeroLevelEnemy GROUP BY lv HAVING min(time_st) <> 0"},
    {"HeroLevelEnemy: a wave's first row has no max", R"(
        SELECT lv FROM HeroLevelEnemy WHERE max < 1
           AND hero_level_enemy_id IN (SELECT min(hero_level_enemy_id) FROM HeroLevelEnemy GROUP BY lv, time_st))"},
    {"HeroLevelEnemy: two treasure rows in a wave",
     "SELECT lv FROM HeroLevelEnemy WHERE tb > 0 GROUP BY lv, time_st HAVING count(*) > 1"},
    {"HeroLevelEnemy: a direction that spawns at the origin",
     "SELECT lv FROM HeroLevelEnemy WHERE monster_dir > 10 OR formation_dir > 10"},
    {"HeroLevelEnemy: boxes at (0, 0) never appear",
     "SELECT lv FROM HeroLevelEnemy WHERE mb > 0 AND mb_x = 0 AND mb_y = 0"},

    {"HeroLevelIdiom: a level has not two more than its region's number",
     "SELECT lv FROM HeroLevel l WHERE (SELECT count(*) FROM HeroLevelIdiom WHERE lv = l.lv) <> region_type + 2"},
    {"HeroLevelIdiom: not open, or no idiom of the dictionary with four different characters", R"(
        SELECT word FROM HeroLevelIdiom WHERE status <> -1
           OR word NOT IN (SELECT word FROM idioms WHERE w1 NOT IN (w2, w3, w4) AND w2 NOT IN (w3, w4) AND w3 <> w4))"},

    {"HeroWeapon: not 20 weapons and 18 buffs",
     "SELECT count(DISTINCT type) FROM HeroWeapon HAVING count(DISTINCT type) <> 38"},
    {"HeroWeapon: a type without each of its levels once", R"(
        SELECT type FROM HeroWeapon GROUP BY type
        HAVING count(*) <> CASE WHEN type BETWEEN 1 AND 20 THEN 6 WHEN type BETWEEN 301 AND 316 THEN 3
                                WHEN type IN (317, 318) THEN 1 ELSE 0 END
            OR count(DISTINCT level_type) <> count(*) OR min(level_type) <> 1 OR max(level_type) <> count(*))"},
    {"HeroWeapon: the status is not -1 for a super level, -9 for purse and chicken leg, and else 1",
     "SELECT hero_weapon_id FROM HeroWeapon WHERE status <> iif(type > 316, -9, iif(level_type = 6, -1, 1))"},
    {"HeroWeapon: purse or chicken leg could be unlocked",
     "SELECT type FROM HeroWeapon WHERE type > 316 AND (locked <> 1 OR unlock_lv <> 0)"},
    {"HeroWeapon: a weapon without partner, attack, shots, lifetime or speed", R"(
        SELECT hero_weapon_id FROM HeroWeapon WHERE type <= 20
           AND NOT ifnull(buff_type BETWEEN 301 AND 316 AND atk > 0 AND bn > 0 AND td > 0 AND spd > 0, 0))"},
    {"HeroWeapon: the zither's notes begin at the age of 1, and would burst at once",
     "SELECT hero_weapon_id FROM HeroWeapon WHERE type = 16 AND td <= 1"},
    {"HeroWeapon: the lotus's petals would hit nothing",
     "SELECT hero_weapon_id FROM HeroWeapon WHERE type = 15 AND ifnull(bp, 0) < 1"},
    {"HeroWeapon: no name or note", "SELECT hero_weapon_id FROM HeroWeapon WHERE name = '' OR note = ''"},
    {"HeroWeapon: a super level that is not named after its weapon, or would show that it pierces nobody", R"(
        SELECT s.hero_weapon_id FROM HeroWeapon s JOIN HeroWeapon p ON p.type = s.type AND p.level_type = 1
        WHERE s.level_type = 6 AND (s.name <> '超-' || p.name OR s.bp < 1))"},

    {"HeroUserUpgrade: not ten different stats for each hero", R"(
        SELECT name FROM HeroUser u
        WHERE (SELECT count(DISTINCT upgrade_type) FROM HeroUserUpgrade WHERE hero_type = u.hero_type) <> 10)"},
    {"HeroUserUpgrade: a star without effect or price, or more than five", R"(
        SELECT hero_user_upgrade_id FROM HeroUserUpgrade WHERE upgrade_type NOT BETWEEN 6 AND 16 OR upgrade_type = 9
           OR upg_value <= 0 OR (upgrade_type IN (7, 8) AND upg_value < 1) OR gold < 1 OR max_lv NOT BETWEEN 1 AND 5)"},
    {"HeroDevelopment: out of order", R"(
        SELECT id FROM HeroDevelopment d WHERE id <> hero_development_id OR id <> main_index
           OR id <> (SELECT count(*) FROM HeroDevelopment WHERE id <= d.id) OR (master_type > 0
              AND master_index <> (SELECT count(*) FROM HeroDevelopment WHERE id <= d.id AND master_type > 0)))"},
    {"HeroDevelopment: not each of the 19 talents that have an effect once", R"(
        SELECT count(*) FROM HeroDevelopment WHERE master_type <> -1
        HAVING count(*) <> 19 OR count(DISTINCT master_type) <> 19 OR total(master_type IN (0, 6, 18, 19)) > 0)"},
    {"HeroDevelopment: a price of a kind that nothing charges", R"(
        SELECT id FROM HeroDevelopment
        WHERE main_upgtype NOT IN (1, 2) OR (master_type > 0 AND master_upgtype NOT IN (1, 2, 5)))"},

    {"HeroEquipmentData: a kind without its six qualities in order", R"(
        SELECT type / 10 FROM HeroEquipmentData GROUP BY type / 10
        HAVING count(*) <> 6 OR count(DISTINCT type) <> 6 OR count(DISTINCT hero_equipment_data_id - type) <> 1)"},
    {"HeroEquipmentData: the quality is not that of the code",
     "SELECT type FROM HeroEquipmentData WHERE quality_type <> type % 10 - 1 OR quality_type NOT BETWEEN 1 AND 6"},
    {"HeroEquipmentData: the default weapon is missing",
     "SELECT 80032 WHERE 80032 NOT IN (SELECT type FROM HeroEquipmentData)"},
};

// Constructing this object hands the check over while static objects are initialised; nothing here
// calls it by name. The lambda captures nothing and Rules is constexpr, so neither depends on the
// order in which other static objects are built. The queries run only when the check is called
// with a database. To the compiler they are plain text, so a misspelt column or table shows up
// only then, not when this code is compiled.
const AddRowCheck check([](Database &shipped) {
    // Problems are gathered over all the rules instead of stopping at the first, so one run shows
    // everything. One mistake can therefore give many lines: a level with duration 0 breaks the
    // rule about duration, and each of its waves also breaks the one about coming after the boss,
    // as any time_st from 0 up is >= 0. With 12 enemy rows that makes 13 lines for one wrong
    // number.
    std::vector<std::string> problems;
    // A rule about single rows says nothing of rows that are absent. Grouping HeroLevelEnemy by lv
    // gives no group for a level without waves, so the rule that the first wave begins at 0 would
    // pass it; the rule of 8 to 20 rows starts from HeroLevel and catches it. HAVING without GROUP
    // BY makes one group even of an empty table, so an empty HeroDevelopmentMaster still gives a
    // line, with the count 0. Keep such counting rules beside the others.
    for (const Rule &rule : Rules)
        for (const auto &row : shipped.Rows(rule.query)) problems.push_back(std::string(rule.fault) + ": " + row[0]);
    // Empty when no query returned a row. The lines keep the order of Rules, and equal lines can
    // occur: several queries on HeroLevelEnemy select lv and not the row's id, so two late waves
    // in level 4 give the same line twice.
    return problems;
});

}  // namespace

}  // namespace Orvane::Game::Lumbrell::Hero
