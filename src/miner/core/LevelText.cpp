// The text of the levels: how it is read, and what the build asks of it.
#include <algorithm>
#include <set>
#include <sstream>

#include "engine/database.h"
#include "engine/format.h"
#include "engine/parse.h"
#include "engine/resources.h"
#include "miner/core/Util.h"

namespace Orvane::Game::Lumbrell::Miner {

namespace {

// The whole part of a number, or 0 for a text that is none.
int Number(const std::string &text) { return ToInt(ParseNumber<double>(text).value_or(0)); }

// "id=3#data=0,1#diamond=10": the fields of a line, without those that lack a key or a value.
std::vector<std::pair<std::string, std::string>> FieldsOf(const std::string &line) {
    // A line with fewer than four parts yields no fields at all. ParseLevelData then finds no id
    // and drops it, and Fault reports it through the id that stayed 0.
    std::vector<std::pair<std::string, std::string>> fields;
    const std::vector<std::string> parts = Split(line, "#");
    if (parts.size() <= 3) return fields;
    for (const std::string &part : parts) {
        // A part without "=" is passed over, and only the first two pieces count: "id=3=4" gives
        // the key "id" with the value "3".
        const std::vector<std::string> pair = Split(part, "=");
        if (pair.size() < 2) continue;
        const std::string key = Trimmed(pair[0]), value = Trimmed(pair[1]);
        if (!key.empty() && !value.empty()) fields.emplace_back(key, value);
    }
    return fields;
}

}  // namespace

// Fields may come in any order, since the level is stored only after the whole line is read. Each
// "data" adds one more list, while a repeated number replaces the one before. Of two lines with
// the same id the later wins, and a line without an id leaves no trace.
LevelTable Util::ParseLevelData(std::string_view text) {
    LevelTable table;
    for (const std::string &line : Split(text, "\n")) {
        LevelData level;
        std::optional<int> id;
        for (const auto &[key, value] : FieldsOf(line)) {
            if (key == "id") id = Number(value);
            if (key == "data") level.listLevel.push_back(value);
            if (key == "diamond") level.diamondNum = Number(value);
            if (key == "energy") level.energyNum = Number(value);
            if (key == "item") level.itemNum = Number(value);
        }
        if (id) table[*id] = std::move(level);
    }
    return table;
}

LevelTable Util::ReadLevelData() { return ParseLevelData(Resources::Text("Text/level_data").value_or("")); }

// ---- What the build asks of the levels that ship

namespace {

// Whether a level's list may hold this kind.
bool MayShip(BlockType kind) {
    using enum BlockType;
    // Any number can be cast to the enum, so from Item_Stone on it must also be the value of a
    // named member. Below that only the kinds listed here pass; the ground and the empty cell are
    // not among them.
    if (kind >= Item_Stone)
        return std::ranges::any_of(EnumMembers<BlockType>(), [&](const auto &item) { return item.value == int(kind); });
    constexpr BlockType kinds[] = {block_Blue,          block_Green,       block_Red,      block_Yellow,
                                   block_Bronze,        diamond_Blue,      diamond_Green,  diamond_Purple,
                                   diamond_Red,         diamond_Yellow,    diamond_Bronze, diamond_Gray,
                                   crystal_Energy_Blue, crystal_Energy_Red};
    return std::ranges::find(kinds, kind) != std::end(kinds);
}

// Whether a text is a small whole number without a sign.
bool IsWhole(const std::string &text) {
    // At most five digits, so the largest value is 99999 and Number cannot overflow. "-1" and
    // "1.5" fail on their sign and point.
    return !text.empty() && text.find_first_not_of("0123456789") == std::string::npos && text.size() < 6;
}

// What is wrong with one line.
std::string Fault(const std::string &line, std::set<int> &ids) {
    // The limit holds for diamonds, crystals and items together: 100, 50 and 30 make 180 and pass,
    // one more is a fault.
    constexpr int MostHidden = 180;
    int id = 0, specials = 0, lists = 0;
    for (const auto &[key, value] : FieldsOf(line)) {
        if (key == "data") {
            ++lists;
            for (const std::string &kind : Split(value, ","))
                if (!IsWhole(kind) || !MayShip(BlockType(Number(kind))))
                    return "no level may hold the kind \"" + kind + "\"";
        } else if (!IsWhole(value)) {
            return key + " is not a number";
        } else if (key == "id") {
            id = Number(value);
        } else if (key == "diamond" || key == "energy" || key == "item") {
            // Repeated fields add up here, although the parser keeps only the last of them.
            specials += Number(value);
        } else {
            return "unknown field " + key;
        }
    }
    // The id is still 0 when the line has too few fields, when it has no id, or when it says 0, so
    // one message covers all three.
    if (id < 1) return "a level needs an id above 0 and more than three fields";
    // The set is shared by all lines of one check. A line that failed on a field has returned
    // before this and does not claim its id.
    if (!ids.insert(id).second) return "the level " + std::to_string(id) + " stands there twice";
    if (!lists) return "a level needs a list of blocks";
    return specials > MostHidden ? "too much is hidden in 90 rows" : "";
}

// Building this constant hands the check over. It gathers the faults of all lines instead of
// stopping at the first, so one run shows everything.
const AddRowCheck levelsAreSound([](Database &) {
    std::vector<std::string> faults;
    std::set<int> ids;
    std::istringstream text(Resources::Text("Text/level_data").value_or(""));
    int number = 0;
    for (std::string line; std::getline(text, line);) {
        // Blank lines count too, so that the number in a message is that of the line in the text.
        ++number;
        if (Trimmed(line).empty()) continue;
        if (const std::string fault = Fault(line, ids); !fault.empty())
            faults.push_back("level_data.txt:" + std::to_string(number) + ": " + fault);
    }
    if (ids.empty()) faults.push_back("level_data.txt: there are no levels");
    return faults;
});

}  // namespace

}  // namespace Orvane::Game::Lumbrell::Miner
