/*
 * Finds the text of an idiom-chain level and turns each of its lines into a row. Both loaders end
 * in the same parser, which also replaces the level's items in ModeServices, so loading a level
 * changes shared state and is no mere read. When the text is missing or empty they return no rows
 * and leave those items alone. Errors in a line are thrown on to the caller.
 */
#include "data/idioms/TextResourceHelper.h"

#include <set>
#include <stdexcept>

#include "data/ModeServices.h"
#include "engine/format.h"
#include "engine/parse.h"
#include "engine/resources.h"
#include "engine/time.h"
#include "foundation/util/AppConstant.h"
#include "foundation/util/Utils.h"

namespace Orvane::Game::Lumbrell {

COMPONENT(TextResourceHelper);

namespace {

// The number that a field of a line is; anything else is an error.
int WholeNumber(std::string_view field, std::string_view line) {
    if (const auto value = ParseNumber<int>(field)) return *value;
    throw std::runtime_error("\"" + Trimmed(field) + "\" is no whole number in the level line " + std::string(line));
}

// "prop=803&5=300" is an ability and so much of a resource.
void ReadRewards(std::string_view field, DefenceLevelIdiom &row) {
    std::set<std::string> keys;
    for (const std::string &pair : Split(field, "&")) {
        const std::vector<std::string> parts = Split(pair, "=");
        // A piece that is not one key and one value, such as an empty one after a trailing "&", is
        // passed over.
        if (parts.size() != 2) continue;
        const std::string key = Trimmed(parts[0]);
        if (!keys.insert(key).second)
            throw std::runtime_error("the reward " + key + " stands twice in " + std::string(field));
        const int value = Utils::ValueToInt(parts[1]);
        // "prop=803&5=300" sets `prop_type` to 803 and adds 300 to the item of kind 5.
        if (key == "prop") row.prop_type = BlockPropType(value);
        else row.items[BlockPropType(Utils::ValueToInt(key))] += value;
    }
}

// The rows of a level's text; what they bring is told to the defence.
std::vector<DefenceLevelIdiom> Parse(int level, std::string_view text) {
    std::vector<DefenceLevelIdiom> rows;
    for (const std::string &line : Split(text, "\n")) {
        const std::vector<std::string> fields = Split(line, ",");
        // Blank and short lines are skipped without an error, whereas a line with enough fields
        // must have whole numbers in the second, third and fifth.
        if (fields.size() < 5) continue;
        DefenceLevelIdiom &row = rows.emplace_back();
        row.level_id = level;
        row.word = Utils::FormattedWord(fields[0]);
        row.idiom_id = WholeNumber(fields[1], line);
        row.group_id = WholeNumber(fields[2], line);
        row.dragon = Utils::FormattedWord(fields[3]);
        row.type = WholeNumber(fields[4], line);
        // The sixth field is optional; a row of five fields keeps its default ability and an empty
        // `items`.
        if (fields.size() == 6) ReadRewards(fields[5], row);
    }
    // Only a level that is whole replaces what the level before brought.
    ModeServices::resetLevelItems();
    // Each row reports its own amounts, so two rows with 5=300 and 5=200 make two calls for kind
    // 5. The ability in `prop_type` is not reported here; it stays in the row.
    for (const DefenceLevelIdiom &row : rows)
        for (const auto &[kind, count] : row.items) ModeServices::addLevelItem(kind, count);
    return rows;
}

}  // namespace

std::string TextResourceHelper::Folder(int level_id) {
    // Levels count from 1 and groups from 0. Without the subtraction the last level of each group
    // would land in the next one.
    return Format("_level/_group{0}/_level{1}/", (level_id - 1) / AppConfig::GroupLevelNum, level_id);
}

std::vector<DefenceLevelIdiom> TextResourceHelper::GetLevelTextDatas(int level_id) {
    const auto files = Resources::Folder(Folder(level_id));
    // Only the first file of the folder is read, even if there are several.
    if (files.empty() || files[0].text.empty()) return {};
    return Parse(level_id, files[0].text);
}

std::vector<DefenceLevelIdiom> TextResourceHelper::LoadTextData(int level, std::string_view text_fullname) {
    // Resources are looked up without the extension here. Cutting it off lets a path from
    // GetFiles, which ends in ".txt", be passed in directly.
    if (text_fullname.ends_with(".txt")) text_fullname.remove_suffix(4);
    const auto text = Resources::Text(text_fullname);
    return text && !text->empty() ? Parse(level, *text) : std::vector<DefenceLevelIdiom>();
}

std::optional<std::string> TextResourceHelper::GetFiles(int levelid) {
    std::vector<std::string> names;
    for (const auto &file : Resources::Folder(Folder(levelid))) names.push_back(Folder(levelid) + file.name + ".txt");
    if (names.empty()) return {};
    // With several files each call may give a different one. The check above keeps Pick from
    // getting an empty list.
    return Random::Pick(names);
}

}  // namespace Orvane::Game::Lumbrell
