/*
 * Stores the symbols and items of a level and turns them into the definitions of a run. Server
 * entries are reduced to one per type, written out as text lines and read by the same parser as
 * the built-in text. Both ways end in the single-row Add, which inserts a row or merges it into
 * the stored one. A static list of the types already stored makes repeats drop out, so a new load
 * has to begin with Clear.
 */
#include "lucky/records/LuckyLevelData.h"

#include "lucky/records/Amounts.h"
#include "lucky/records/LuckyLevelDataHelper.h"
#include "lucky/records/LuckyUser.h"
#include "lucky/rules/BlockTypeHelper.h"
#include "lucky/rules/RuleTables.h"

namespace Orvane::Game::Lumbrell::Lucky {

RECORD(LuckyLevelData);

namespace {

// One entry for each type: a later one replaces the first when it is for a higher level that the player has reached.
std::vector<const LuckyLevelData *> OnePerType(const std::vector<LuckyLevelData> &entries) {
    std::vector<const LuckyLevelData *> kept;
    std::map<PropType, size_t> places;
    for (const LuckyLevelData &entry : entries) {
        // The size before the push is the index that a new entry gets. With the player at level 5
        // and entries of one type for levels 1, 4 and 9, the 4 takes the place of the 1 and the 9
        // is passed over.
        const auto [place, isNew] = places.emplace(BlockTypeHelper::GetPropType(entry.name), kept.size());
        if (isNew) kept.push_back(&entry);
        else if (entry.lv > kept[place->second]->lv && entry.lv <= LuckyUser::CurrentLvId())
            kept[place->second] = &entry;
    }
    return kept;
}

}  // namespace

std::vector<LuckyLevelData> LuckyLevelData::GetLevelDatas(int lv) {
    return GameDatabase().List<LuckyLevelData>(
        "SELECT * FROM LuckyLevelData WHERE lv = ? AND theme_type = ? ORDER BY lk_level_data_id", lv,
        AppConstant::LuckyThemeType());
}

std::optional<LuckyLevelData> LuckyLevelData::GetLevelData(int lv, PropType propType) {
    return GameDatabase().First<LuckyLevelData>(
        "SELECT * FROM LuckyLevelData WHERE type = ? AND lv = ? AND theme_type = ?", propType, lv,
        AppConstant::LuckyThemeType());
}

int LuckyLevelData::GetLevelDataPrice(PropType propType) {
    return int(GameDatabase().Int("SELECT price FROM LuckyLevelData WHERE type = ?", propType));
}

std::vector<LuckyLevelData> LuckyLevelData::InitLevelsData(int lv) {
    std::vector<LuckyLevelData> rows = GetLevelDatas(lv);
    if (rows.empty()) {
        LuckyLevelDataHelper::InitLevelDatas(lv);
        rows = GetLevelDatas(lv);
    }
    // Runs also without rows, so that the definitions of an earlier level do not remain.
    LuckyLevelDataHelper::Define(rows);
    return rows;
}

void LuckyLevelData::Add(int lv, LuckyLevelData data) {
    if (Holds(propTypes, data.type)) return Log::Warn("重复的配置文件" + EnumName(data.type) + " ");
    propTypes.push_back(data.type);
    data.theme_type = AppConstant::LuckyThemeType();
    // The search uses lv but the row is written with data.lv, so the caller must have set both
    // alike.
    const auto stored = GetLevelData(lv, data.type);
    if (!stored) return GameDatabase().Insert(data);
    // With the stored key the update hits the existing row. Price, group and tag stay as stored,
    // whatever the new entry says.
    data.lk_level_data_id = stored->lk_level_data_id;
    data.price = stored->price;
    data.group_type = stored->group_type;
    data.tag = stored->tag;
    Update(data);
}

void LuckyLevelData::Add(int lv, const std::vector<LuckyLevelData> &levelDatas) {
    Clear();
    for (const LuckyLevelData *entry : OnePerType(levelDatas)) {
        // An info that begins with #info brings its own key: for the name A, both x and #info=x
        // give name=A#info=x.
        const bool isPlainText = !entry->info.empty() && !entry->info.starts_with("#info");
        const std::string line = "name=" + entry->name + (isPlainText ? "#info=" : "") + entry->info;
        LuckyLevelDataHelper::InitLevelDatas(lv, entry->lv, line);
    }
}

void LuckyLevelData::Update(const LuckyLevelData &row) { GameDatabase().Update(row); }

}  // namespace Orvane::Game::Lumbrell::Lucky
