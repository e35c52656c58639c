// Works on the dictionary, the idiom chains and the two-part sayings, and writes into the files that ship.
//
// clang-format off
//     idiom_tool levels [LEVEL …]         makes these chains anew, as level files and as rows; without a number all
//     idiom_tool mend                     replaces only the idioms whose tray spells another one, and what hangs on them
//     idiom_tool rewards                  keeps the chains and writes anew what they grant
//     idiom_tool chain LEVEL 马 [STEPS]   prints one chain that starts after a character
//     idiom_tool training LEVEL STEPS     prints two training chains
//     idiom_tool statistics               counts how idioms link, for idioms.tsv
//     idiom_tool duplicates               prints the ids of idioms that stand twice
//     idiom_tool references               finds the idioms near each saying's answer, for XiehouyuData.tsv
//     idiom_tool words STEP …             prepares the tables of alike characters, by the names of its steps
//     idiom_tool table NAME               prints a table in the form of the .tsv files
//     idiom_tool pictures NAME NAME       says how alike two pictures are
//     idiom_tool texts TEXT TEXT          says how alike two texts are
// clang-format on
//
// It keeps a database of its own in the build folder, made from game.db.
#include <algorithm>
#include <cstdio>
#include <map>
#include <set>
#include <stdexcept>

#include "data/DBController.h"
#include "data/authoring/Similarity.h"
#include "data/authoring/SqliteHelper.h"
#include "data/authoring/TextSimilarity.h"
#include "data/idioms/TextResourceHelper.h"
#include "defence/battle/SkillsController.h"
#include "empire/army/Families.h"
#include "engine/format.h"
#include "engine/parse.h"
#include "engine/resources.h"
#include "engine/storage.h"
#include "engine/time.h"
#include "tools/idiom_tool/ChainMender.h"

using namespace Orvane::Game::Lumbrell;

namespace {

using Words = std::vector<std::string>;

// The word at a place of the command line; it throws when there is none.
const std::string &WordAt(const Words &words, size_t index) {
    if (index >= words.size()) throw std::runtime_error("a word is missing");
    return words[index];
}

// The whole number at a place of the command line.
int NumberAt(const Words &words, size_t index) {
    const std::optional<int> number = index < words.size() ? ParseNumber<int>(words[index]) : std::nullopt;
    if (!number) throw std::runtime_error("a number is missing");
    return *number;
}

// ---- Tables and their files

// The path of the .tsv file of a table.
std::string FileOf(const std::string &table) { return Resources::ProjectPath("src/data/idioms/" + table + ".tsv"); }

// The names of the columns in the first line of such a file, without their marks.
Words ColumnsOf(const std::string &head) {
    return Split(Replace(Replace(Replace(head, "*", ""), "!", ""), "+", ""), "\t");
}

// Fills a table from its file: the build refuses changed words until this tool has made anew what depends on them.
void ReadTable(const std::string &table) {
    const std::vector<std::string> lines = Split(Resources::ReadFile(FileOf(table)).value(), "\n");
    std::vector<std::string> names = ColumnsOf(lines[0]);
    for (std::string &name : names) name = Database::Quoted(name);
    const std::string insert = Format("INSERT INTO {0} ({1}) VALUES ({2})", Database::Quoted(table), Join(names, ", "),
                                      Join(Words(names.size(), "?"), ", "));
    DBController::DB().Execute("DELETE FROM " + Database::Quoted(table));
    for (size_t i = 1; i < lines.size(); ++i) {
        if (lines[i].empty()) continue;
        const std::vector<std::string> cells = Split(lines[i], "\t");
        DBController::DB().Run(insert, SqlValues(cells.begin(), cells.end()));
    }
}

// Takes columns over from the database into the rows of a .tsv file, whose first column is the key.
void WriteColumns(const std::string &table, const std::vector<std::string> &columns) {
    const std::string path = FileOf(table);
    std::vector<std::string> lines = Split(Resources::ReadFile(path).value(), "\n");
    const std::vector<std::string> names = ColumnsOf(lines[0]);
    std::string list = Database::Quoted(names[0]);
    for (const std::string &column : columns) list += ", " + Database::Quoted(column);
    std::map<std::string, std::vector<std::string>> rows;
    for (auto &row : DBController::DB().Rows("SELECT " + list + " FROM " + Database::Quoted(table)))
        rows[row[0]] = std::move(row);
    for (size_t i = 1; i < lines.size(); ++i) {
        std::vector<std::string> cells = Split(lines[i], "\t");
        const auto found = rows.find(cells[0]);
        if (found == rows.end()) continue;
        for (size_t k = 0; k < columns.size(); ++k)
            cells.at(size_t(std::find(names.begin(), names.end(), columns[k]) - names.begin())) = found->second[k + 1];
        lines[i] = Join(cells, "\t");
    }
    Resources::WriteFile(path, Join(lines, "\n"));
}

// Prints the names and rows of a table.
void PrintTable(const Words &words) {
    const std::string &table = WordAt(words, 0);
    std::vector<std::string> names;
    for (const auto &row : DBController::DB().Rows("SELECT name FROM pragma_table_info(?)", {table}))
        names.push_back(row[0]);
    std::puts(Join(names, "\t").c_str());
    for (const auto &row : DBController::DB().Rows("SELECT * FROM " + Database::Quoted(table)))
        std::puts(Join(row, "\t").c_str());
}

// ---- Chains

constexpr int LastLevel = 64;
// Chains grow from the fewest steps to the most within so many levels.
constexpr int FewestSteps = 3, MostSteps = 7, GrowingLevels = 32;

// Runs the generator until it puts its chain out.
std::string Grow() {
    std::string text;
    SqliteHelper::output = [&](const std::string &lines) { text = lines; };
    while (!SqliteHelper::levels.empty()) SqliteHelper::Step();
    return text;
}

// A chain that is being made, as it stands between two steps.
struct Draft {
    std::deque<DefenceLevelIdiom> levels = SqliteHelper::levels;
    std::vector<DefenceLevelIdiom> levelIdioms = SqliteHelper::levelIdioms;
    // Lets the generator go on from here.
    void Restore() const {
        SqliteHelper::levels = levels;
        SqliteHelper::levelIdioms = levelIdioms;
    }
};

// Makes one more step; how many idioms can follow where fewest can, 0 at a dead end.
int TryStep(int level, int step) {
    SqliteHelper::output = [](const std::string &) {};
    while (!SqliteHelper::levels.empty() && SqliteHelper::levels.front().group_id < step) SqliteHelper::Step();
    constexpr int Plenty = 30;
    int fewest = SqliteHelper::levels.empty() ? 0 : Plenty;
    for (const DefenceLevelIdiom &row : SqliteHelper::levels)
        fewest = std::min(fewest, SqliteHelper::Choices(level, step + 1, row.dragon_next));
    return fewest;
}

// Grows a chain to its last step, each time with the best of several attempts; nothing when it gets stuck.
std::string GrowWell(int level, std::string_view character) {
    constexpr int AttemptsForStep = 100;
    Draft{{}, {}}.Restore();
    SqliteHelper::SelectsText(level, 1, character, -1);
    for (int step = 2; step <= SqliteHelper::plan.lastStep; ++step) {
        const Draft before;
        Draft best;
        int most = 0;
        for (int attempt = 0; attempt < AttemptsForStep; ++attempt) {
            before.Restore();
            const int score = TryStep(level, step);
            // The last step need not go on.
            const bool whole = score > 0 || (step == SqliteHelper::plan.lastStep && !SqliteHelper::levels.empty());
            if (whole && score + 1 > most) {
                most = score + 1;
                best = Draft();
            }
        }
        if (most == 0) return "";
        best.Restore();
    }
    return Grow();
}

// The new thing that each level grants, eight levels to a line.
// clang-format off
constexpr int abilities[LastLevel] = {
    -100,  20102, 20105, 20101, 30601, 802,   200103, 30102,
    304,   30502, 30202, 910,   20104, 801,   30602,  30402,
    -102,  911,   30302, 30503, 30103, 803,   501,    30203,
    30701, 30403, 30303, 804,   30104, 912,   30603,  30204,
    30404, 805,   30304, 30702, 30105, 913,   30205,  30405,
    30305, 30703, 802,   30106, 30206, 30406, 801,    30801,
    30306, 803,   30107, 804,   30207, 30802, 30407,  802,
    30307, 801,   803,   30803, 804,   802,   803,    804};
// clang-format on
// Levels whose new thing changes nothing in a battle, or may be known already, also store a use of a power of nature
// that an earlier level has unlocked.
const std::map<int, int> storedPowers{{7, 802},  {16, 801}, {18, 802}, {19, 801}, {23, 803}, {26, 803}, {30, 804},
                                      {33, 801}, {34, 803}, {38, 804}, {40, 803}, {46, 804}, {55, 803}};
// What is found in the fields.
constexpr int finds[] = {5,  204, 101, 103, 210, 5, 110, 201, 301, 214, 5,
                         11, 202, 212, 307, 551, 5, 215, 552, 553, 554, 555};
// The first level hands the crossbow over once the player has learnt to chain.
constexpr int CrossbowStep = 2;
// Finds lie only on treasure land, which the opening of this level unlocks. Where the table names it, it grows denser.
constexpr int TreasureLevel = 2;
// King kong's uses lie in the fields from this level on. The first one teaches it, before an idiom would unlock it.
constexpr int KingKongLevel = 16;

// The step that grants a level's ability. Planting and towers are needed from the start, and all else is earned by
// the first step in which no idiom names a weather, which would come in its place.
int GrantingStep(int level, const std::vector<DefenceLevelIdiom> &rows) {
    if (level == 1 || Families::Towers.Has(BlockPropType(abilities[level - 1]))) return 0;
    std::set<int> stormy;
    for (const DefenceLevelIdiom &row : rows)
        if (SkillsController::CheckNatureAbility(row.word, {}) != BlockPropType::Empty) stormy.insert(row.group_id);
    int step = 1;
    while (stormy.contains(step)) ++step;
    return step <= FewestSteps ? step : 0;
}

// What the idioms of a step bring, as a level file has it.
std::string Rewards(int level, int step, int grantingStep) {
    using enum BlockPropType;
    Words parts;
    if (step == grantingStep) parts.push_back(Format("prop={0}", abilities[level - 1]));
    else if (level == 1 && step == CrossbowStep) parts.push_back(Format("prop={0}", int(CrossbowNormal)));
    else if (level == TreasureLevel && step == 0) parts.push_back(Format("prop={0}", int(Treasure)));
    if (step == grantingStep && storedPowers.contains(level)) parts.push_back(Format("{0}=1", storedPowers.at(level)));
    if (level >= KingKongLevel && step == 0) parts.push_back(Format("{0}=1", int(KungfuKingkong)));
    if (level >= TreasureLevel)
        parts.push_back(Format("{0}={1}", finds[size_t(level * 3 + step) % std::size(finds)], 1 + level / 24));
    return Join(parts, "&");
}

// The rows of a chain as the generator has put it out.
std::vector<DefenceLevelIdiom> Rows(int level, const std::string &text) {
    std::vector<DefenceLevelIdiom> rows;
    for (const std::string &line : Split(text, "\n")) {
        const std::vector<std::string> fields = Split(Trimmed(line), ",");
        if (fields.size() < 5) continue;
        DefenceLevelIdiom &row = rows.emplace_back();
        row.level_id = level;
        row.word = Replace(fields[0], "'", "");
        row.idiom_id = std::stoi(fields[1]);
        row.group_id = std::stoi(fields[2]);
        row.dragon = Replace(fields[3], "'", "");
        row.type = std::stoi(fields[4]);
    }
    return rows;
}

// The characters with which the best-known idioms begin as well as end, again and again.
std::set<std::string> EndlessLinks(int rank) {
    std::vector<Idiom> idioms =
        DBController::DB().List<Idiom>("SELECT * FROM idioms ORDER BY focus DESC LIMIT ?", rank);
    for (;;) {
        std::set<std::string> firsts, lasts, links;
        for (const Idiom &idiom : idioms) {
            firsts.insert(idiom.w1);
            lasts.insert(idiom.w4);
        }
        std::set_intersection(firsts.begin(), firsts.end(), lasts.begin(), lasts.end(),
                              std::inserter(links, links.end()));
        if (!std::erase_if(idioms,
                           [&](const Idiom &idiom) { return !links.count(idiom.w1) || !links.count(idiom.w4); }))
            return links;
    }
}

// What the generator is asked for in a level.
ChainPlan PlanFor(int level) {
    ChainPlan plan;
    plan.lastStep = std::min(FewestSteps + (level - 1) * (MostSteps - FewestSteps + 1) / GrowingLevels, MostSteps);
    plan.rowLimit = 1000;
    plan.explained = plan.noneTwice = plan.unambiguous = true;
    plan.narrow = 0.85f;
    return plan;
}

// A chain of so many whole steps: from short ones of the best-known idioms to long ones of rarer ones.
std::string MakeLevel(int level, const std::set<std::string> &openings, const std::set<int> &worn) {
    constexpr int Attempts = 40, MostWidenings = 200;
    // How many of the best-known idioms a chain may use: at least, for each level, and more after each failure.
    constexpr int LeastRank = 1200, RankForLevel = 100, Widening = 150;
    ChainPlan &plan = SqliteHelper::plan;
    plan = PlanFor(level);
    plan.worn = worn;
    const int presentable =
        int(DBController::DB().Int("SELECT count(*) FROM idioms WHERE focus >= ?", Idiom::Presentable));
    for (int attempt = 0; attempt < MostWidenings * Attempts; ++attempt) {
        Random::Seed(uint64_t(level) * 1000003 + uint64_t(attempt));
        // What cannot be done with the best-known idioms takes a few more.
        const int rank = std::min(LeastRank + level * RankForLevel + attempt / Attempts * Widening, presentable);
        // The last levels have all idioms at hand already, and fall back on those that others have used.
        if (rank == presentable && attempt == Attempts / 4) plan.worn.clear();
        if (attempt % Attempts == 0) {
            plan.leastFocus =
                DBController::DB().Int("SELECT focus FROM idioms ORDER BY focus DESC LIMIT 1 OFFSET ?", rank - 1);
            plan.links = EndlessLinks(rank);
        }
        const auto opening = Idiom::GetRandomIdiom();
        if (!plan.links.count(opening->w4)) continue;
        const std::string text = GrowWell(level, opening->w4);
        const std::vector<DefenceLevelIdiom> rows = Rows(level, text);
        if (rows.empty() || rows.back().group_id != plan.lastStep || openings.count(rows[0].word)) continue;
        std::printf("level %d: %s, %d steps, %zu rows, the %d best-known idioms\n", level, rows[0].word.c_str(),
                    plan.lastStep, rows.size(), rank);
        return text;
    }
    throw std::runtime_error("no chain for level " + std::to_string(level));
}

// What the levels so far have used, so that the next one avoids it.
struct Usage {
    std::set<std::string> openings;
    std::map<int, int> uses;
    std::set<int> worn;

    // Counts the idioms of one more level.
    void Add(const std::vector<DefenceLevelIdiom> &rows) {
        constexpr int OftenEnough = 3;
        openings.insert(rows.at(0).word);
        for (const DefenceLevelIdiom &row : rows)
            if (++uses[row.idiom_id] >= OftenEnough) worn.insert(row.idiom_id);
    }
};

// Writes the file of a level.
void WriteLevel(int level, const std::vector<DefenceLevelIdiom> &rows) {
    const int grantingStep = GrantingStep(level, rows);
    std::string file;
    for (const DefenceLevelIdiom &row : rows) {
        const std::string rewards = Rewards(level, row.group_id, grantingStep);
        file += Format("'{0}',{1},{2},'{3}',{4}{5}\n", row.word, row.idiom_id, row.group_id, row.dragon, row.type,
                       rewards.empty() ? "" : "," + rewards);
    }
    Resources::WriteFile(Resources::ProjectPath("assets/texts/" + TextResourceHelper::Folder(level) + "chain.txt"),
                         file);
}

// Writes LevelIdiom.tsv from the level files.
void WriteLevelTable() {
    std::string table = "level_id\tgroup_id\tidiom_id\tword\tdragon\tdragon_next\ttype\tprop_type\n";
    for (int level = 1; level <= LastLevel; ++level)
        for (const DefenceLevelIdiom &row : TextResourceHelper::GetLevelTextDatas(level))
            table += Format("{0}\t{1}\t{2}\t{3}\t{4}\t{5}\t{6}\t{7}\n", level, row.group_id, row.idiom_id, row.word,
                            row.dragon, Utf8::Cut(row.word, row.type == 1 ? 3 : 0, 1), row.type, int(row.prop_type));
    Resources::WriteFile(FileOf("LevelIdiom"), table);
}

// Makes the named levels anew and keeps the others; all of them when none is named.
void MakeLevels(const Words &words) {
    ReadTable("idioms");
    std::vector<int> anew;
    Usage usage;
    for (int level = 1; level <= LastLevel; ++level) {
        if (words.empty() || std::count(words.begin(), words.end(), std::to_string(level))) anew.push_back(level);
        else usage.Add(TextResourceHelper::GetLevelTextDatas(level));
    }
    for (const int level : anew) {
        const std::vector<DefenceLevelIdiom> rows = Rows(level, MakeLevel(level, usage.openings, usage.worn));
        usage.Add(rows);
        WriteLevel(level, rows);
    }
    WriteLevelTable();
}

// Writes every level anew with the chain that it has.
void WriteRewards(const Words &) {
    for (int level = 1; level <= LastLevel; ++level) WriteLevel(level, TextResourceHelper::GetLevelTextDatas(level));
    WriteLevelTable();
}

// Writes every level anew with as much of its chain as is unambiguous.
void MendLevels(const Words &) {
    for (int level = 1; level <= LastLevel; ++level)
        WriteLevel(level, ChainMender(TextResourceHelper::GetLevelTextDatas(level)).Mended());
    WriteLevelTable();
}

// Grows one chain after a character and prints it.
void PrintChain(const Words &words) {
    if (words.size() > 2) SqliteHelper::plan.lastStep = NumberAt(words, 2);
    SqliteHelper::SelectsText(NumberAt(words, 0), 1, WordAt(words, 1), -1);
    std::printf("%s\n", Grow().c_str());
}

// ---- Steps for the tables of alike characters

// Runs the named steps in their order.
void PrepareWords(const Words &words) {
    using namespace Xiehouyu::TextSimilarity;
    const std::map<std::string, void (*)()> steps{
        {"Read", Read},
        {"ReadWord", ReadWord},
        {"ReadWordNlp", ReadWordNlp},
        {"ReadWordNlpStructure", ReadWordNlpStructure},
        {"UpdateWordData", UpdateWordData},
        {"UpdateStrokes", UpdateStrokes},
        {"UpdateStructure", UpdateStructure},
        {"UpdateNewData", UpdateNewData},
        {"UpdateNewSimilarData", UpdateNewSimilarData},
        {"UpdateNewSimilarData2", UpdateNewSimilarData2},
        {"AddWordDataSimilar", AddWordDataSimilar},
        {"UpdateNewSimilarStrokes", UpdateNewSimilarStrokes},
        {"LoadIdioms", LoadIdioms},
        {"Main", Main},
    };
    for (const std::string &word : words) {
        const auto step = steps.find(word);
        if (step == steps.end()) throw std::runtime_error("there is no step " + word);
        step->second();
    }
}

const std::map<std::string, void (*)(const Words &)> commands{
    {"levels", MakeLevels},
    {"mend", MendLevels},
    {"rewards", WriteRewards},
    {"chain", PrintChain},
    {"training",
     [](const Words &words) {
         std::printf("%s\n", SqliteHelper::CreateTrainLevel(NumberAt(words, 0), NumberAt(words, 1)).c_str());
     }},
    {"statistics",
     [](const Words &) {
         ReadTable("idioms");
         SqliteHelper::SelectsSql();
         WriteColumns("idioms", {"w1_num", "w4_num", "w4_num_1", "w1_num_4"});
     }},
    {"duplicates", [](const Words &) { std::printf("%s\n", SqliteHelper::Select().c_str()); }},
    {"references",
     [](const Words &) {
         ReadTable("idioms");
         ReadTable("XiehouyuData");
         Xiehouyu::TextSimilarity::LoadIdioms();
         WriteColumns("XiehouyuData", {"idiom_refers"});
     }},
    {"words", PrepareWords},
    {"table", PrintTable},
    {"pictures",
     [](const Words &words) {
         std::printf("%g\n", double(Util::pHash::PicSimilarity(Util::Texture::Named(WordAt(words, 0)),
                                                               Util::Texture::Named(WordAt(words, 1)))));
     }},
    {"texts",
     [](const Words &words) {
         std::printf("%g\n", Util::TextsSimilarity::SimilarityCos(WordAt(words, 0), WordAt(words, 1)));
     }},
};

}  // namespace

int main(int count, char **arguments) {
    const auto command = count > 1 ? commands.find(arguments[1]) : commands.end();
    if (command == commands.end()) {
        std::fprintf(stderr, "the commands stand at the top of src/tools/idiom_tool.cpp\n");
        return 2;
    }
    try {
        DataFolder::SetPath(Resources::BuildPath("idiom_tool_data"));
        SqliteHelper::output = [](const std::string &) {};
        command->second(Words(arguments + 2, arguments + count));
        DBController::DB().Commit();
    } catch (const std::exception &error) {
        std::fprintf(stderr, "%s\n", error.what());
        return 1;
    }
    return 0;
}
