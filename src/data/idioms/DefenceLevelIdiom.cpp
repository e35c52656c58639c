/*
 * Supplies the rows and idioms of chain levels, from the table LevelIdiom or, when isTextData is
 * set, from level texts held in _pre_levelIdioms. GetLevelFirst finds the opening row and replaces
 * that cache when it lacks the level; SelectIdioms then picks one step's rows by group and dragon.
 * IdiomsOf turns chain rows into dictionary idioms that carry the rows' own settings. With text
 * levels, GetLevelFirst has to come before SelectIdioms whenever the level changes.
 */
#include "data/idioms/DefenceLevelIdiom.h"

#include <algorithm>

#include "data/DBController.h"
#include "data/ModeServices.h"
#include "data/idioms/TextResourceHelper.h"
#include "engine/format.h"

namespace Orvane::Game::Lumbrell {

RECORD_NAMED(DefenceLevelIdiom, "LevelIdiom");

namespace {

// Chain rows by which developers try steps out.
struct LevelData : DefenceLevelIdiom {
    int lv_index = 0;
    MORE_FIELDS(DefenceLevelIdiom, lv_index)
    KEY(id)
};
RECORD(LevelData);

using Rows = std::vector<DefenceLevelIdiom>;

// The opening row of a level among some rows.
std::optional<DefenceLevelIdiom> Opening(const Rows &rows, int level) {
    const auto found = std::find_if(rows.begin(), rows.end(), [&](const DefenceLevelIdiom &row) {
        return row.level_id == level && row.group_id == 0;
    });
    // Hands out a copy, so the result outlives a change of the cache.
    return found == rows.end() ? std::nullopt : std::optional(*found);
}

// The idioms of chain rows, with what each row brings; those that the dictionary lacks are left out.
std::vector<Idiom> IdiomsOf(const Rows &rows) {
    std::map<int, const DefenceLevelIdiom *> byId;
    std::string ids;
    // The first row of an idiom wins: rows for 7, 12 and 7 give "7,12", bound below as the single
    // parameter [7,12]. No rows give [], which matches nothing.
    for (const DefenceLevelIdiom &row : rows)
        if (byId.emplace(row.idiom_id, &row).second) ids += (ids.empty() ? "" : ",") + std::to_string(row.idiom_id);
    std::vector<Idiom> idioms = DBController::DB().List<Idiom>(
        "SELECT * FROM idioms WHERE id IN (SELECT value FROM json_each(?))", "[" + ids + "]");
    for (Idiom &idiom : idioms) {
        // The lookup cannot fail, as the query returns only ids that are in byId.
        const DefenceLevelIdiom &row = *byId.at(idiom.id);
        idiom.type = row.type;
        idiom.prop_type = row.prop_type;
        idiom.group_id = row.group_id;
        idiom.items = row.items;
    }
    return idioms;
}

}  // namespace

std::optional<DefenceLevelIdiom> DefenceLevelIdiom::GetLevelFirst(int level) {
    if (!isTextData)
        return DBController::DB().First<DefenceLevelIdiom>(
            "SELECT * FROM LevelIdiom WHERE level_id = ? AND group_id = 0", level);
    if (const auto known = Opening(_pre_levelIdioms, level)) return known;
    Rows rows = TextResourceHelper::GetLevelTextDatas(level);
    // A level without text leaves the cache as it was.
    if (rows.empty()) return {};
    _pre_levelIdioms = std::move(rows);
    return Opening(_pre_levelIdioms, level);
}

std::vector<Idiom> DefenceLevelIdiom::SelectIdioms(int level_id, int group_id, std::string_view dragon) {
    Rows rows;
    if (isTextData) {
        // Loads only into an empty cache. One that holds just another level stays, and the filter
        // below then finds nothing.
        if (_pre_levelIdioms.empty()) _pre_levelIdioms = TextResourceHelper::GetLevelTextDatas(level_id);
        std::copy_if(_pre_levelIdioms.begin(), _pre_levelIdioms.end(), std::back_inserter(rows),
                     [&](const DefenceLevelIdiom &row) {
                         return row.level_id == level_id && row.group_id == group_id && row.dragon == dragon;
                     });
    } else
        rows = DBController::DB().List<DefenceLevelIdiom>(
            "SELECT * FROM LevelIdiom WHERE level_id = ? AND group_id = ? AND dragon = ?", level_id, group_id, dragon);
    return IdiomsOf(rows);
}

std::optional<DefenceLevelIdiom> DefenceLevelIdiom::GetChallgeFirst() {
    // The id that comes back numbers an idiom of the dictionary, not a row of LevelIdiom.
    return DBController::DB().First<DefenceLevelIdiom>(
        "SELECT id, word FROM idioms WHERE focus >= ? ORDER BY random() LIMIT 1", Idiom::Presentable);
}

std::vector<Idiom> DefenceLevelIdiom::GetIdioms(int index, std::string_view dragon) {
    // No level is asked for, so rows of different levels with this group and dragon come together.
    return IdiomsOf(DBController::DB().List<DefenceLevelIdiom>(
        "SELECT * FROM LevelIdiom WHERE group_id = ? AND dragon = ?", index, dragon));
}

std::vector<Idiom> DefenceLevelIdiom::SelectsSql(int index, std::string_view, bool) {
    std::string words;
    // All words of one lv_index go into a single tip, so A and B show as " [A]  [B] ".
    for (const DefenceLevelIdiom &row :
         DBController::DB().List<DefenceLevelIdiom>("SELECT * FROM LevelData WHERE lv_index = ?", index))
        words += Format(" [{0}] ", row.word);
    ModeServices::showTips(words);
    return {};
}

}  // namespace Orvane::Game::Lumbrell
