// What must hold for the rows that ship with the shared tables. The build fails with each line that comes out here.
#include <map>
#include <set>

#include "data/idioms/Idiom.h"
#include "data/purse/BlockPropType.h"
#include "engine/database.h"
#include "engine/format.h"
#include "foundation/util/Utils.h"

namespace Orvane::Game::Lumbrell {

namespace {

using Problems = std::vector<std::string>;

// A line for each row of a query, which names the row in its first column.
void Refuse(Database &db, Problems &problems, const std::string &what, const std::string &sql) {
    for (const auto &row : db.Rows(sql)) problems.push_back(what + ": " + row[0]);
}

// No two rows may have the same values in these columns.
void Unique(Database &db, Problems &problems, const std::string &table, const std::string &columns) {
    Refuse(db, problems, table + " has twice the same " + columns,
           "SELECT " + Replace(columns, ",", " || ', ' ||") + " FROM " + table + " GROUP BY " + columns +
               " HAVING count(*) > 1");
}

// A table that ships no row is there to be filled by play, and upgrades tell rows apart by their keys.
Problems CheckKeys(Database &db) {
    Problems problems;
    for (const RecordClass *record : AllRecords())
        if (db.Int("SELECT count(*) FROM pragma_table_info(?) WHERE pk = 1", record->table) == 0 &&
            db.Int("SELECT count(*) FROM " + Database::Quoted(record->table)) == 0)
            problems.push_back(record->table + " ships no rows, so play fills it: it needs a KEY or a GIVEN_KEY");
    return problems;
}

// ---- The dictionary

// Whether the dictionary has the word and the game may put it forward.
bool IsPresentable(Database &db, const std::string &word) {
    return db.Int("SELECT focus FROM idioms WHERE word = ?", word) >= Idiom::Presentable;
}

// Every idiom is whole and can be linked at both ends.
Problems CheckIdioms(Database &db) {
    Problems problems;
    Unique(db, problems, "idioms", "word");
    Refuse(db, problems, "an idiom without its four characters",
           "SELECT word FROM idioms WHERE word <> w1 || w2 || w3 || w4 OR "
           "length(w1) <> 1 OR length(w2) <> 1 OR length(w3) <> 1 OR length(w4) <> 1");
    Refuse(db, problems, "an idiom without four syllables",
           "SELECT word FROM idioms WHERE pinyin <> trim(pinyin) OR "
           "pinyin LIKE '%  %' OR length(pinyin) - length(replace(pinyin, ' ', '')) <> 3");
    Refuse(db, problems, "a dead end: no other idiom begins or ends with this end of an idiom", R"(
        SELECT word || ', ' || c FROM (SELECT word, w1 AS c FROM idioms UNION SELECT word, w4 FROM idioms)
        GROUP BY c HAVING count(*) = 1)");
    Refuse(db, problems, "an idiom without an explanation whose focus makes it presentable",
           Format("SELECT word FROM idioms WHERE coalesce(explain, '') = '' AND focus >= {0}", Idiom::Presentable));
    Refuse(db, problems, "old link numbers (idiom_tool statistics makes them anew)", R"(
        WITH first AS (SELECT w1 AS c, count(*) AS n FROM idioms GROUP BY w1),
             last AS (SELECT w4 AS c, count(*) AS n FROM idioms GROUP BY w4)
        SELECT word FROM idioms
        WHERE w1_num <> (SELECT n FROM first WHERE c = w1) OR w4_num_1 <> (SELECT n FROM first WHERE c = w4)
           OR w4_num <> (SELECT n FROM last WHERE c = w4) OR w1_num_4 <> (SELECT n FROM last WHERE c = w1))");
    return problems;
}

// Chains hold only presentable idioms, under their own numbers.
Problems CheckChains(Database &db) {
    Problems problems;
    Refuse(db, problems, "LevelIdiom: no presentable idiom of that number (idiom_tool levels makes a level anew)",
           Format("SELECT word || ' in level ' || level_id FROM LevelIdiom AS chain WHERE NOT EXISTS (SELECT 1 FROM "
                  "idioms WHERE id = chain.idiom_id AND word = chain.word AND focus >= {0})",
                  Idiom::Presentable));
    return problems;
}

// ---- The purse. Founding an empire keeps only group 1 and needs these kinds.

// Every kind that the code counts on, or that can be gained, has its row.
Problems CheckResources(Database &db) {
    Problems problems;
    Unique(db, problems, "EmpResource", "prop_type");
    Refuse(db, problems, "EmpResource: sub_type is not prop_type",
           "SELECT prop_type FROM EmpResource WHERE sub_type <> prop_type");
    Refuse(db, problems, "EmpResource: a new empire would lose it", "SELECT prop_type FROM EmpResource WHERE gps <> 1");
    for (const int kind : {1, 2, 3, 4, 5, 7, 9, 11, 20101, 20102, -43, -53, -41, -42, -51, -52, -2, -20102, -20101})
        if (db.Int("SELECT count(*) FROM EmpResource WHERE prop_type = ?", kind) == 0)
            problems.push_back("EmpResource lacks the kind " + std::to_string(kind));
    Refuse(db, problems, "EmpResource: a new empire would not get the shipped amount",
           "SELECT prop_type FROM EmpResource WHERE start_num <> num");
    Refuse(db, problems, "EmpResource: a card without a name", "SELECT prop_type FROM EmpResource WHERE name = ''");
    Refuse(db, problems, "EmpResource lacks a kind that can be gained",
           "SELECT sub_type FROM HallThingAble UNION SELECT type FROM EmpHerb UNION SELECT type FROM EmpKungfu "
           "EXCEPT SELECT prop_type FROM EmpResource");
    Refuse(db, problems, "EmpResource: nobody would be paid, or the pay would be listed",
           "SELECT prop_type FROM EmpResource WHERE prop_type IN (-41, -42, -51, -52) AND (num <= 0 OR display <> 0)");
    return problems;
}

// ---- What is made and learnt

// Every recipe is made of goods that can be had.
Problems CheckHerbs(Database &db) {
    Problems problems;
    Unique(db, problems, "EmpHerb", "type");
    Refuse(db, problems, "EmpHerb: the name is too short for its two lines",
           "SELECT name FROM EmpHerb WHERE length(name) < 2");
    for (const auto &row : db.Rows("SELECT name, mat1, mat2, mat3, mat4, mat5 FROM EmpHerb"))
        for (size_t i = 1; i < row.size(); ++i) {
            if (row[i].empty()) continue;
            const std::vector<std::string> parts = Split(row[i], ",");
            const int kind = Utils::ValueToInt(parts[0]);
            const int amount = parts.size() == 2 ? Utils::ValueToInt(parts[1]) : 0;
            if (amount < 1 || db.Int("SELECT count(*) FROM EmpResource WHERE prop_type = ?", kind) == 0)
                problems.push_back("EmpHerb: " + row[0] + " needs \"" + row[i] + "\", which nobody can have");
        }
    return problems;
}

// Every skill has its levels, from 1 without gaps.
Problems CheckKungfu(Database &db) {
    Problems problems;
    Unique(db, problems, "EmpKungfu", "type, level");
    Refuse(db, problems, "EmpKungfu: the levels don't go up from 1 without gaps",
           "SELECT type FROM EmpKungfu GROUP BY type HAVING min(level) <> 1 OR max(level) <> count(*)");
    for (int type = 910; type <= 915; ++type)
        if (db.Int("SELECT count(*) FROM EmpKungfu WHERE type = ?", type) == 0)
            problems.push_back(Format("EmpKungfu lacks the skill {0}", type));
    if (db.Int("SELECT valid_time FROM EmpKungfu WHERE type = 911 AND level = 1") != 10)
        problems.push_back("EmpKungfu: the first level of 911 has to last 10 seconds");
    return problems;
}

// ---- What a new empire picks from

// The picks offer land, people, soldiers, ministers and the ruyi.
Problems CheckHallThings(Database &db) {
    Problems problems;
    Unique(db, problems, "HallThingAble", "name");
    if (db.Int("SELECT max(thing_id) FROM HallThingAble") < 24) problems.push_back("HallThingAble does not reach 24");
    Refuse(db, problems, "HallThingAble: only 19 and 24 begin hidden",
           "SELECT thing_id FROM HallThingAble WHERE (display = -1) <> (thing_id IN (19, 24))");
    Refuse(db, problems, "HallThingAble: too few soldiers for a new empire",
           "SELECT thing_id FROM HallThingAble WHERE sub_type = 20102 AND num < 3000");
    for (const int kind : {1, 3, 505, 20102, 20121})
        if (db.Int("SELECT count(*) FROM HallThingAble WHERE sub_type = ?", kind) == 0)
            problems.push_back("HallThingAble grants no " + std::to_string(kind));
    return problems;
}

// ---- Sayings

// Every answer fits the board and refers to presentable idioms.
Problems CheckSayings(Database &db) {
    Problems problems;
    Unique(db, problems, "XiehouyuData", "riddle");
    Unique(db, problems, "XiehouyuData", "answer");
    Refuse(db, problems, "XiehouyuData: the answer has no 2 to 10 characters",
           "SELECT riddle FROM XiehouyuData WHERE length(answer) NOT BETWEEN 2 AND 10");
    for (const char *sign : {"，", "。", "、", "；", "！", "？", "：", "“", "”", "（", "）", "—", ",", ".", ";", " "})
        for (const auto &row : db.Rows("SELECT riddle FROM XiehouyuData WHERE instr(answer, ?) > 0", {sign}))
            problems.push_back("XiehouyuData: a sign in the answer: " + row[0]);
    for (const auto &row : db.Rows("SELECT riddle, idiom_refers FROM XiehouyuData"))
        for (const std::string &word : Split(row[1], ","))
            if (!IsPresentable(db, word))
                problems.push_back(Format("XiehouyuData: {0} refers to \"{1}\", no presentable idiom", row[0], word));
    return problems;
}

const AddRowCheck checks[] = {AddRowCheck(CheckIdioms),  AddRowCheck(CheckChains), AddRowCheck(CheckResources),
                              AddRowCheck(CheckHerbs),   AddRowCheck(CheckKungfu), AddRowCheck(CheckHallThings),
                              AddRowCheck(CheckSayings), AddRowCheck(CheckKeys)};

}  // namespace

}  // namespace Orvane::Game::Lumbrell
