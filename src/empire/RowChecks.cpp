// What must hold for the rows that ship with the empire. The build fails with each line that comes out here.
#include <string>
#include <string_view>
#include <vector>

#include "data/purse/BlockPropType.h"
#include "empire/army/DefencePropAbilityHelper.h"
#include "engine/database.h"
#include "engine/format.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

namespace {

using Problems = std::vector<std::string>;

// The rows of a table that meet a condition are at fault.
struct Rule {
    // The condition goes into a WHERE clause as it is, so it must be an SQLite expression. A
    // comparison with NULL is not true there and the row would pass; that is why some conditions
    // use IS NOT, IS NULL or ifnull. An unequal sign between two bracketed tests means that one
    // holds without the other. The list called needs uses the same struct the other way round:
    // there a row that meets the condition is wanted, and the fault names what is lacking.
    std::string_view table, fault, condition;
};

// Some worked numbers. City 16 lies in region (16 - 1) / 16 + 1 = 1 and city 17 in region 2, as
// SQLite divides whole numbers without a remainder. Weapon kind 30501 belongs to group 305 - 304 =
// 1. A cast of '4,2' to INTEGER reads the 4 before the comma; as a king's place it fails, since (4
// - 1) % 3 is 0, while '3,2' passes. A camp at '7,1' is just far enough, since 7 - 1 is 6.
// Chariots '2,5' pass, and '4,1' and '2,0' do not.
constexpr Rule rules[] = {
    {"HallPlace", "must be empty and free", "status <> -1 OR prepare <> -1 OR place_index <> -1"},
    {"HallPlace", "needs a name, a salary and a price", "name = '' OR food <= 0 OR gold <= 0"},
    {"HallPlace", "has no actor", "prefab_id NOT IN (1, 2, 3, 31, 33, 34, 35, 36) AND prefab_id NOT BETWEEN 10 AND 19"},
    {"HallOfficer", "must be the emperor, outside the seats", "officer_type <> 1 OR place_id > 0"},
    {"HallTask", "must be closed and have a name", "open <> -1 OR status <> -1 OR name = ''"},
    {"HallTaskOfficerAppoint", "must wait in the place of its key",
     "lv <> task_officer_appoint_id OR lv NOT BETWEEN 1 AND 12 OR status <> -1"},
    {"HallTaskPolicy", "must be new and unlocked", "status <> -1 OR lv <> 0 OR locked <> 0 OR sr > 1"},
    {"HallTaskPolicy", "a new empire hides rows 1 and 8, the kinds 129 and 960",
     "(task_policy_id = 1) <> (officer_task_type = 129) OR (task_policy_id = 8) <> (officer_task_type = 960) OR "
     "(task_policy_id IN (1, 8)) <> (display < 0)"},
    {"HallTaskPolicy", "needs a name, a note and no cost below 0", "name = '' OR note = '' OR gold < 0 OR food < 0"},
    {"HallOfficerTask", "must be visible, pending and of a seat",
     "display IS NOT 1 OR status <> -1 OR officer_type NOT IN (SELECT officer_type FROM HallPlace)"},
    {"HallOfficerTask", "only founding duties come first, and once: others would block their office",
     "(seq >= 1) <> (officer_task_type IN (4001, 5001, 13001, 13002)) OR (seq >= 1 AND target_num <> 1)"},
    {"HallOfficerTask", "the censor would run out of memorials",
     "officer_task_type BETWEEN 5002 AND 5005 AND target_num < 100000"},
    {"HallDebit", "needs a lender and a term of 2 to 12 months", "country = '' OR date NOT BETWEEN 2 AND 12"},
    {"HallDebit", "must lend what its kind says",
     "type NOT IN (1, 2, 3) OR (food > 0) <> (type <> 2) OR (gold > 0) <> (type <> 1)"},
    {"HallDebit", "an automatic loan lies between 100,000 and 3,000,000",
     "type = 3 AND day <= 6 AND (min(food, gold) < 100000 OR max(food, gold) > 3000000)"},
    {"EmpCity", "must be locked and displayed", "status <> -1 OR locked <> 1 OR display IS NOT 1 OR lose_food IS NULL"},
    {"EmpCity", "plays the level of its key, in regions of 16", "lv <> city_id OR state_id <> (city_id - 1) / 16 + 1"},
    {"EmpCity", "needs a name and land", "name = '' OR land <= 0"},
    {"DefenceWeapon", "needs work, prices and a time between shots",
     "min(work_amount, buying_price, price, spd) <= 0 OR selling_price > buying_price"},
    {"DefenceWeapon", "belongs to the group of its family", "[groups] <> type / 100 - 304"},
    {"DefenceWeapon", "is made of something that cannot be had",
     "mat1 = '' OR EXISTS (SELECT 1 FROM (SELECT mat1 AS mat UNION SELECT mat2 UNION SELECT mat3 UNION SELECT mat4) "
     "WHERE mat <> '' AND CAST(mat AS INTEGER) NOT IN (SELECT prop_type FROM EmpResource WHERE res >= 0))"},
    {"DefenceWeapon", "a battle's first gold must buy two crossbows", "type = 30501 AND price > 100"},
    {"DefenseLevel", "must be the level of a city", "id <> level_id OR level_id NOT IN (SELECT lv FROM EmpCity)"},
    {"DefenseLevel", "asks for more idioms than its chain offers",
     "idiom_num < 1 OR idiom_num > (SELECT ifnull(max(group_id), 0) FROM LevelIdiom WHERE level_id = DefenseLevel.id)"},
    {"DefenseLevel", "needs 3 to 6 waves, each with its row",
     "waves NOT BETWEEN 3 AND 6 OR waves <> (SELECT count(DISTINCT wave_id) FROM DefenseLevelData WHERE level_id = "
     "DefenseLevel.id AND wave_id BETWEEN 1 AND DefenseLevel.waves)"},
    {"DefenseLevel", "the chain could run over the king, who stands on 1,1",
     "king_pos NOT LIKE '%,%' OR (CAST(king_pos AS INTEGER) - 1) % 3 = 0"},
    {"DefenseLevel", "the camp must lie well beside the king",
     "pos NOT LIKE '%,%' OR abs(CAST(pos AS INTEGER) - 1) < 6"},
    {"DefenseLevel", "its chain grants nothing, or what has no ability row",
     "level_id NOT IN (SELECT level_id FROM LevelIdiom WHERE prop_type <> 0) OR level_id IN (SELECT level_id FROM "
     "LevelIdiom WHERE prop_type <> 0 AND prop_type NOT IN (SELECT type FROM DefencePropAbility))"},
    {"DefenseLevelData", "needs enemies",
     "villager + robber + wild + shield + orc + hercules + warrior + cavalry + cavalry_heavy < 1"},
    {"DefenseLevelData", "chariots are \"level,count\", and there are no gun carts",
     "(ifnull(chariots, '') <> '' AND chariots NOT GLOB '[1-3],[1-9]*') OR ifnull(gunbogies, '') <> ''"},
    {"DefencePropAbility", "no level grants it", "type NOT IN (SELECT prop_type FROM LevelIdiom)"},
    {"DefenceGate", "key, kind and level must agree", "gate_id <> lv + 1 OR type <> 30102 + lv"},
    {"DefenceGate", "needs work and a price", "work_amount <= 0 OR buying_price <= 0"},
    {"DefenceSword", "grade and level must agree", "type <> level + 1"},
    {"DefenceBow", "kind and level must agree, and an arrow takes time", "type <> 30302 + level OR workload <= 0"},
    {"DefenceArmour", "kind and level must agree", "type <> 30402 + lv"},
    {"DefenceSoldier", "needs attack and defence", "atk <= 0 OR def <= 0"},
    {"EmpGuarder", "needs attack and defence", "atk <= 0 OR def <= 0"},
    {"DefencePropAbility", "kung fu needs a level and a time",
     "type BETWEEN 910 AND 913 AND (level < 1 OR valid_time <= 0)"},
};

// A table has so many rows, each with a value of its own in a column.
struct Size {
    // Names rather than values, so they are written into the query's text and cannot be bound as
    // parameters.
    std::string_view table, column;
    // Stands for two counts at once: all rows, and the different values in the column.
    int rows;
};

// These numbers move together with the rows and with code elsewhere: the 12 weapons match the 12
// rows of TowerKind, and the 6 gates match WeaponsController::Grades. With the rule that a level's
// level_id must be found among the cities, 64 cities and 64 different levels also mean that no
// city is without its level.
constexpr Size sizes[] = {
    {"HallPlace", "officer_type", 12},
    {"HallOfficer", "officer_type", 1},
    {"HallTask", "task_type", 36},
    {"HallTaskOfficerAppoint", "officer_type", 12},
    {"HallTaskPolicy", "officer_task_type", 28},
    {"EmpCity", "name", 64},
    {"DefenseLevel", "level_id", 64},
    {"DefenceWeapon", "type", 12},
    {"DefenceGate", "lv", 6},
    {"DefenceSword", "level", 6},
    {"DefenceBow", "level", 6},
    {"DefenceArmour", "lv", 6},
    {"DefenceSoldier", "soldier_id", 1},
    {"EmpGuarder", "guarder_id", 2},
    {"DefencePropAbility", "type", 54},
};

// The code counts on a row that meets a condition.
constexpr Rule needs[] = {
    {"HallDebit", "an automatic loan for the largest indemnity",
     "type = 3 AND day <= 6 AND min(food, gold) >= 3000000"},
    {"HallOfficerTask", "the army's founding", "officer_type = 4 AND officer_task_type = 4001 AND num > 0"},
    {"HallOfficerTask", "the guard's founding", "officer_type = 13 AND officer_task_type = 13001"},
    {"HallOfficerTask", "the grain tax", "officer_type = 20 AND officer_task_type = 200012"},
    {"HallOfficerTask", "the gold tax", "officer_type = 20 AND officer_task_type = 200013"},
    {"HallTaskPolicy", "a policy of the grain group", "gp = 1"},
};

// The keys of the rows that meet a rule's condition.
std::vector<std::vector<std::string>> Meeting(Database &db, const Rule &rule) {
    // The table keeps its own name, without an alias, because conditions with a subquery refer to
    // the outer row by it, as in DefenseLevel.id. The rowid is what points the reader to the row,
    // and it needs a table that has one.
    return db.Rows(Format("SELECT rowid FROM {0} WHERE {1}", rule.table, rule.condition));
}

// Holds the tables against the three lists above.
Problems CheckTables(Database &db) {
    // Problems are gathered and not thrown, so one build shows all that these lists find.
    Problems problems;
    // Each pair of rule and row gives a line, so a row that breaks two rules is named twice. A
    // line reads like "HallPlace 3: must be empty and free".
    for (const Rule &rule : rules)
        for (const auto &row : Meeting(db, rule))
            problems.push_back(Format("{0} {1}: {2}", rule.table, row[0], rule.fault));
    // Here silence is the fault: an empty result means that the row the code counts on is not
    // there. The lists also work together. The rule for automatic loans allows at most 3,000,000
    // of food or gold, and the need asks for at least that much of both, so the loan for the
    // largest indemnity has to be exactly 3,000,000 of each.
    for (const Rule &need : needs)
        if (Meeting(db, need).empty()) problems.push_back(Format("{0} lacks {1}", need.table, need.fault));
    // The number is bound twice, once for each question mark. Both counts are needed: 12 rows with
    // one value doubled give 12 and 11 and are reported. NULL is not counted as a value, so a row
    // without one is reported as well.
    for (const auto &[table, column, rows] : sizes)
        if (!db.Int(Format("SELECT count(*) = ? AND count(DISTINCT {1}) = ? FROM {0}", table, column), rows, rows))
            problems.push_back(Format("{0} needs {2} rows that differ in {1}", table, column, rows));
    return problems;
}

// Every kind of the catalogue has a row that says the same.
Problems CheckAbilities(Database &db) {
    namespace Catalogue = DefencePropAbilityHelper;
    // A local list, so the kinds added next do not change the catalogue.
    std::vector<BlockPropType> kinds = Catalogue::PropTypes();
    // These three kinds of people are held against the table too, so the catalogue must give a
    // name, a dir and a group for each of them.
    kinds.insert(kinds.end(),
                 {BlockPropType::PeopleArtisan, BlockPropType::PeopleBuilder, BlockPropType::PeopleFarmer});
    Problems problems;
    // All four values must agree in one row, so a missing row and a differing one give the same
    // message. The check runs from the catalogue to the table only; a surplus row shows up through
    // the count of 54 in sizes instead. The brackets let group, a word of SQL, serve as a column
    // name.
    for (const BlockPropType kind : kinds)
        if (!db.Int("SELECT count(*) FROM DefencePropAbility WHERE type = ? AND name = ? AND dir = ? AND [group] = ?",
                    kind, Catalogue::GetName(kind), Catalogue::GetDir(kind), Catalogue::GetGroupId(kind)))
            problems.push_back(Format("DefencePropAbility differs from the catalogue in kind {0}", kind));
    // Empty when the table agrees with the catalogue in each kind that was asked.
    return problems;
}

// These objects matter only for their construction, which hands both functions over as checks;
// nothing else here calls them. A further check needs the same signature, a Database reference in
// and Problems out, and an object of its own.
const AddRowCheck tables(CheckTables), abilities(CheckAbilities);

}  // namespace

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
