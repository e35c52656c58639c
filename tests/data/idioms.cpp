// The dictionary, the chains of the levels, and the tools that make them.
#include "support/SceneTest.h"

#include <algorithm>
#include <set>

#include "data/DBController.h"
#include "data/ModeServices.h"
#include "data/authoring/SqliteHelper.h"
#include "data/authoring/TextSimilarity.h"
#include "data/authoring/WordTables.h"
#include "data/idioms/TextResourceHelper.h"
#include "data/idioms/XiehouyuData.h"
#include "engine/format.h"
#include "engine/resources.h"

using namespace Orvane::Game::Lumbrell;

namespace {

// Checks the shipped dictionary, the level files and the generator that writes such levels. Level
// text goes through the same reader whether it is written in a case or put out by the generator,
// so the generator is tested by what the game can load. Levels are then walked from their opening,
// where GetLevelFirst has to come before SelectIdioms because it opens the level. Type 1 means
// that an idiom begins with the linking character, type 4 that it ends with it. Much of the state
// is static, including the plan and the unfinished chains of SqliteHelper.
class Idioms : public SceneTest {
protected:
    // The idiom that many cases look at.
    static Idiom Known(std::string_view word) { return Idiom::SearchIdiom(word).value(); }
};

TEST_F(Idioms, TheDictionaryIsWholeAndLinksAtBothEnds) {
    // The exact number catches a lost row as well as an added one.
    EXPECT_EQ(DBController::DB().Int("SELECT count(*) FROM idioms"), 23209);
    // Numbers never change: level files and players' boards refer to them.
    EXPECT_EQ(Known("不好意思").id, 1);
    EXPECT_EQ(Known("一马当先").id, 787) << "the idioms were numbered anew";
    EXPECT_FALSE(Idiom::SearchIdiom("走头无路")) << "a misspelling";
    EXPECT_GE(Known("画龙点睛").focus, Idiom::Presentable);
    EXPECT_EQ(Known("替天行道").pinyin, "tì tiān xíng dào");
    // An unsuitable idiom is marked by a low focus and not removed: Known would throw if the row
    // were gone.
    EXPECT_LT(Known("色胆包天").focus, Idiom::Presentable);
    EXPECT_EQ(Known("当务之急").source, "《孟子·尽心上》");
    const Idiom horse = Known("一马当先");
    // The table stores for each idiom how many others can follow its last character. The stored
    // number is compared with a fresh count, since nothing else shows that it has gone stale.
    EXPECT_EQ(DBController::DB().Int("SELECT w4_num_1 FROM idioms WHERE id = ?", horse.id),
              DBController::DB().Int("SELECT count(*) FROM idioms WHERE w1 = ?", horse.w4));
}

TEST_F(Idioms, RandomPicks) {
    // No idiom comes back in a run, also not the only one that would fit.
    std::set<int> ids;
    // Positions count from zero, so position 1 is column w2. This count is what the loop must
    // reach before it runs dry.
    const int64_t fitting = DBController::DB().Int("SELECT count(*) FROM idioms WHERE w2 = '马'");
    while (const auto idiom = Idiom::GetRandomIdiom(1, "马")) EXPECT_TRUE(ids.insert(idiom->id).second);
    EXPECT_EQ(int64_t(ids.size()), fitting);
    // One random pick could meet the limits by luck, so the picks are repeated.
    for (int i = 0; i < 20; ++i) {
        EXPECT_GE(Idiom::GetRandomIdiom()->focus, 100'000'000);
        const auto any = Idiom::GetIdiom("马");
        ASSERT_TRUE(any);
        EXPECT_EQ(any->GetSelectedValue(), "马");
        const auto key = Idiom::GetRandomIdiomForKey("风");
        EXPECT_NE(key->word.find("风"), std::string::npos);
        EXPECT_GT(key->focus, 1'000'000);
    }
    // The key is searched for as it stands, quote included, and no idiom contains it.
    EXPECT_FALSE(Idiom::GetRandomIdiomForKey("' OR 1 --"));
}

TEST_F(Idioms, HintsLeaveTheLinkingCharacterAlone) {
    using Hints = std::map<int, std::string>;
    struct Case {
        int type;
        std::function<void(Idiom &)> hint;
        Hints hints;
    };
    // The linking character already lies on the board, so type 1 never hints at index 0 and type 4
    // never at index 3. Asking for five random hints gives the three that remain, and index 7 ends
    // up on the last character.
    const Case cases[] = {
        {1, [](Idiom &idiom) { idiom.SetHintsRandomWord(5); }, {{1, "马"}, {2, "当"}, {3, "先"}}},
        {4, [](Idiom &idiom) { idiom.SetHintsRandomWord(5); }, {{0, "一"}, {1, "马"}, {2, "当"}}},
        {4, [](Idiom &idiom) { idiom.SetHintsRandomWord(0); }, {}},
        {4,
         [](Idiom &idiom) {
             idiom.SetHintsGuideWord(1);
             // The repeated call does not complete the word: 马 at index 1 stays hidden.
             idiom.SetHintsGuideWord(1);
         },
         {{0, "一"}, {2, "当"}}},
        {1, [](Idiom &idiom) { idiom.SetHintsGuideWord(1); }, {{1, "马"}, {2, "当"}}},
        {1, [](Idiom &idiom) { idiom.SetHintsIndexWord(7); }, {{3, "先"}}},
    };
    for (const Case &one : cases) {
        // Each case starts from a fresh idiom, because hints pile up in the object. The type must
        // be set before the hint, as it decides which character is left out.
        Idiom idiom = Known("一马当先");
        idiom.type = one.type;
        one.hint(idiom);
        EXPECT_EQ(idiom.HintWords(), one.hints) << one.type;
    }
    const Idiom idiom = Known("一马当先");
    EXPECT_FALSE(idiom.GetHintsWord(0)) << "every idiom begins without hints";
    EXPECT_EQ(idiom.GetText(0, DirectionType::Bottom), "马");
    // To the right of the last character the word starts again at the first, and an index far past
    // the end does the same. To the left, index 3 gives its own character.
    EXPECT_EQ(idiom.GetText(3, DirectionType::Right), "一");
    EXPECT_EQ(idiom.GetText(3, DirectionType::Left), "先");
    EXPECT_EQ(idiom.GetText(9, DirectionType::Right), "一");
}

// ---- Level files

// Reads a text as a level file.
std::vector<DefenceLevelIdiom> ReadLevel(const std::string &text) {
    // Tests run side by side, so each has a file of its own.
    const std::string name =
        Format("data_idioms_{0}.txt", testing::UnitTest::GetInstance()->current_test_info()->name());
    // LoadTextData gets only a name, so the file has to lie in the folder where the game looks for
    // its texts.
    const std::string path = Resources::ProjectPath("assets/texts/" + name);
    Resources::WriteFile(path, text);
    std::vector<DefenceLevelIdiom> rows;
    // The message is kept until the file is removed, so a broken level leaves nothing behind in
    // the assets. Callers see a runtime_error whatever the reader threw.
    std::string error;
    try {
        rows = TextResourceHelper::LoadTextData(7, name);
    } catch (const std::exception &thrown) { error = thrown.what(); }
    std::filesystem::remove(path);
    if (!error.empty()) throw std::runtime_error(error);
    return rows;
}

TEST_F(Idioms, LevelFiles) {
    std::map<BlockPropType, int> tally;
    // The tally is replaced just as the game would see it: one hook clears it for a new level, the
    // other adds up what the rows contain.
    ModeServices::resetLevelItems.Replace([&] { tally.clear(); });
    ModeServices::addLevelItem.Replace([&](BlockPropType kind, int count) { tally[kind] += count; });
    const auto rows =
        ReadLevel("'画龙点睛',3051,2,'龙',1\r\n\n too, short\n '一马当先', 120 ,1,'先',4,prop=8&&5=300&x=y=z\n"
                  "'一马当先',120,3,'先',4,5=2& 11 = 1 \n'一马当先',120,1,'先',4,5=300,more\n");
    // The blank line and the one with too few fields are skipped without an error, and spaces
    // around fields and quotes do not matter.
    ASSERT_EQ(rows.size(), 4u);
    EXPECT_EQ(
        std::tuple(rows[0].word, rows[0].idiom_id, rows[0].group_id, rows[0].dragon, rows[0].type, rows[0].level_id),
        std::tuple("画龙点睛", 3051, 2, "龙", 1, 7));
    EXPECT_TRUE(rows[0].items.empty());
    // The key prop fills prop_type and is no item. The empty piece between the two & signs and
    // x=y=z are passed over, which leaves 5=300.
    EXPECT_EQ(std::pair(int(rows[1].prop_type), rows[1].items),
              std::pair(8, std::map<BlockPropType, int>{{BlockPropType(5), 300}}));
    EXPECT_TRUE(rows[3].items.empty()) << "a seventh field leaves the sixth unread";
    // Item 5 adds up over the rows, 300 + 2 = 302. The row with seven fields adds nothing.
    EXPECT_EQ(tally, (std::map<BlockPropType, int>{{BlockPropType(5), 302}, {BlockPropType(11), 1}}));

    // A wrong number, an empty one, one with letters behind it and an item named twice all reject
    // the file. A good row comes first, so the error arises after reading has begun.
    for (const char *broken : {"'一马当先',x,1,'先',4", "'一马当先',120,,'先',4", "'一马当先',120,1,'先',4th",
                               "'一马当先',120,1,'先',4,5=1&5=2"})
        EXPECT_THROW(ReadLevel(std::string("'画龙点睛',3051,2,'龙',1\n") + broken), std::exception) << broken;
    EXPECT_EQ(tally[BlockPropType(5)], 302) << "a broken level leaves the tally alone";

    // Sixteen levels share a folder: (16 - 1) / 16 is 0 and (17 - 1) / 16 is 1.
    EXPECT_EQ(TextResourceHelper::Folder(16), "_level/_group0/_level16/");
    EXPECT_EQ(TextResourceHelper::Folder(17), "_level/_group1/_level17/");
    EXPECT_FALSE(DefenceLevelIdiom::GetLevelFirst(1000));
}

// Every way through a level, from its opening on: two idioms can follow each, and none comes twice.
int PlayAllWays(int level) {
    // This call also opens the level; SelectIdioms returns nothing for a level that is not open.
    const auto opening = DefenceLevelIdiom::GetLevelFirst(level);
    if (!opening) return 0;
    int steps = 0;
    // The character at position 3 is the last of the four. A set is used because two ways may
    // arrive at the same character, and following it twice would report its idioms as repeated.
    std::set<std::string> links{Utf8::Cut(opening->word, 3, 1)};
    std::set<int> met{opening->idiom_id};
    // Looking up one link is enough to see whether the step exists. steps takes the old value of
    // step before it rises, so it holds the last step that was played.
    for (int step = 1; !DefenceLevelIdiom::SelectIdioms(level, step, *links.begin()).empty(); steps = step++) {
        std::set<std::string> next;
        for (const std::string &link : links) {
            const std::vector<Idiom> idioms = DefenceLevelIdiom::SelectIdioms(level, step, link);
            std::set<int> types;
            for (const Idiom &idiom : idioms) {
                types.insert(idiom.type);
                // The end that touches the link depends on the type, and the other end is handed
                // on: 一马当先 reached through 一 continues with 先.
                EXPECT_EQ(idiom.type == 1 ? idiom.w1 : idiom.w4, link) << level << " " << idiom.word;
                EXPECT_TRUE(met.insert(idiom.id).second) << level << " has twice " << idiom.word;
                EXPECT_NE(idiom.explain, "") << idiom.word;
                // The two sides must be equal: on level 1 no idiom has items, on later levels each
                // one has some.
                EXPECT_EQ(idiom.items.empty(), level == 1) << "finds need treasure land: " << idiom.word;
                next.insert(idiom.type == 1 ? idiom.w4 : idiom.w1);
            }
            // Both directions must be open for each link, or a player who chose that way could not
            // go on.
            EXPECT_EQ(types, (std::set<int>{1, 4})) << level << " gets stuck at step " << step << " with " << link;
        }
        links = std::move(next);
    }
    return steps;
}

TEST_F(Idioms, EveryLevelCanBePlayedToItsEndOnEveryWay) {
    // The first level needs at least three steps, and after that no level may be shorter than the
    // one before it. A level without an opening counts 0 steps and fails here.
    int before = 3;
    for (int level = 1; level <= 64; ++level) {
        const int steps = PlayAllWays(level);
        EXPECT_GE(steps, before) << level;
        before = steps;
    }
    EXPECT_GE(before, 7) << "the last level should be the longest";
    // Level 64 was the last one opened by the loop.
    EXPECT_TRUE(DefenceLevelIdiom::SelectIdioms(4, 1, "不").empty()) << "another level than the one that was opened";
}

TEST_F(Idioms, TheTableHasTheSameLevelsAsTheFiles) {
    const auto line = [](const DefenceLevelIdiom &row) {
        return Format("{0} {1} {2} {3} {4} {5}", row.level_id, row.group_id, row.idiom_id, row.dragon, row.type,
                      row.prop_type);
    };
    std::vector<std::string> files, table;
    for (int level = 1; level <= 64; ++level)
        for (const DefenceLevelIdiom &row : TextResourceHelper::GetLevelTextDatas(level)) files.push_back(line(row));
    // Sorting by rowid compares the order of insertion too, so the table must have been filled in
    // the order of the files.
    for (const DefenceLevelIdiom &row :
         DBController::DB().List<DefenceLevelIdiom>("SELECT * FROM LevelIdiom ORDER BY rowid"))
        table.push_back(line(row));
    EXPECT_EQ(files, table);

    const auto words = [](const std::vector<Idiom> &idioms) {
        // A set, because the two sources may return the same idioms in different order.
        std::set<std::string> result;
        for (const Idiom &idiom : idioms) result.insert(idiom.word);
        return result;
    };
    const std::string link = Utf8::Cut(DefenceLevelIdiom::GetLevelFirst(5)->word, 3, 1);
    const auto fromFile = words(DefenceLevelIdiom::SelectIdioms(5, 1, link));
    // From here on levels come from the table, so the words from the file had to be collected
    // before.
    DefenceLevelIdiom::isTextData = false;
    EXPECT_EQ(words(DefenceLevelIdiom::SelectIdioms(5, 1, link)), fromFile);
    // Without this, two empty answers would also count as equal.
    EXPECT_EQ(fromFile.size(), 2u);
    EXPECT_EQ(DefenceLevelIdiom::GetLevelFirst(5)->group_id, 0);
}

TEST_F(Idioms, DevelopersSeeTheWordsOfAStep) {
    std::string tips;
    ModeServices::showTips.Replace([&](const std::string &text) { tips = text; });
    DBController::DB().Execute(
        "INSERT INTO LevelData (lv_index, word) VALUES (3, '一马当先'), (3, '先声夺人'), (4, '人山人海')");
    // The words are shown and not returned. Each has a space on both sides of its brackets, which
    // makes two between neighbours, and the word of index 4 stays out.
    EXPECT_TRUE(DefenceLevelIdiom::SelectsSql(3).empty());
    EXPECT_EQ(tips, " [一马当先]  [先声夺人] ");
}

TEST_F(Idioms, TheChallengeOpensWithAnyKnownIdiom) {
    const auto opening = DefenceLevelIdiom::GetChallgeFirst();
    ASSERT_TRUE(opening);
    EXPECT_EQ(Known(opening->word).id, opening->id);
    EXPECT_TRUE(opening->items.empty());
}

// ---- The generator

class Generator : public Idioms {
protected:
    Generator() {
        // The hook holds a pointer to this fixture and may only be called while the case is
        // running.
        SqliteHelper::output = [this](const std::string &text) { output.push_back(text); };
    }
    // Some characters only begin or only end idioms, and a chain that reaches one ends early.
    static void AvoidDeadEnds() {
        // With two arguments SQLite's min compares within one row, so both counts must reach 20
        // for a character to be used as a link.
        for (const auto &row :
             DBController::DB().Rows("SELECT DISTINCT w1 FROM idioms WHERE min(w1_num, w1_num_4) >= 20"))
            SqliteHelper::plan.links.insert(row[0]);
    }
    void RunToTheEnd() {
        // The limit of 5000 turns a chain that never finishes into a failed check instead of a
        // test that hangs.
        for (int i = 0; i < 5000 && !SqliteHelper::levels.empty(); ++i) SqliteHelper::Step();
        EXPECT_TRUE(SqliteHelper::levels.empty()) << "it never ends";
    }

    std::vector<std::string> output;
};

TEST_F(Generator, MakesALevelThatCanBeRead) {
    AvoidDeadEnds();
    // The plan has to be set before SelectsText starts the chain. With 4 as the last step the
    // groups run from 0, the opening, to 4.
    SqliteHelper::plan.lastStep = 4;
    SqliteHelper::SelectsText(7, 1, "马", -1);
    RunToTheEnd();
    ASSERT_EQ(output.size(), 1u);
    const auto rows = ReadLevel(output[0]);
    EXPECT_EQ(rows[0].group_id, 0) << "without an opening no level can be entered";
    EXPECT_EQ(Utf8::Cut(rows[0].word, 3, 1), "马");
    EXPECT_EQ(rows.back().group_id, 4);
    std::set<std::pair<int, int>> met;
    // An idiom may not come twice within a step. The pair holds the step as well, so this check
    // does not cover repeats in different steps.
    for (const DefenceLevelIdiom &row : rows) {
        EXPECT_TRUE(met.insert({row.group_id, row.idiom_id}).second) << row.word << " twice at step " << row.group_id;
        EXPECT_EQ(Utf8::Cut(row.word, row.type == 1 ? 0 : 3, 1), row.dragon);
    }
}

TEST_F(Generator, EndsAtTheRowLimitWithAWholeStep) {
    AvoidDeadEnds();
    // The last step is set out of reach so that the row limit is what ends the chain.
    SqliteHelper::plan.lastStep = 100;
    SqliteHelper::plan.rowLimit = 20;
    SqliteHelper::SelectsText(7, 1, "人", -1);
    RunToTheEnd();
    ASSERT_EQ(output.size(), 1u);
    const auto rows = ReadLevel(output[0]);
    // The limit does not cut a step short. If no links coincide, the opening and three steps make
    // 1 + 2 + 4 + 8 = 15 rows, and the next whole step brings them to 31.
    EXPECT_GE(rows.size(), 20u);
    EXPECT_LT(rows.size(), 70u);
    // Whatever the step before hands on can be continued.
    const int last = rows.back().group_id;
    for (const DefenceLevelIdiom &row : rows)
        if (row.group_id == last - 1) {
            // The free end of the idiom, opposite to the one that linked it, must find exactly two
            // followers in the last step.
            const std::string link = Utf8::Cut(row.word, row.type == 1 ? 3 : 0, 1);
            EXPECT_EQ(std::count_if(rows.begin(), rows.end(),
                                    [&](const auto &next) { return next.group_id == last && next.dragon == link; }),
                      2);
        }
}

TEST_F(Generator, CandidatesByIndexAndDeadEnds) {
    // An index of 3 picks the fourth idiom by focus, while -1 in the other cases leaves the choice
    // to the generator.
    const auto best =
        DBController::DB().List<Idiom>("SELECT * FROM idioms WHERE w1 = '人' ORDER BY focus DESC LIMIT 30");
    SqliteHelper::SelectsText(7, 1, "人", 3);
    EXPECT_EQ(SqliteHelper::levelIdioms.at(1).word, best[3].word);
    EXPECT_EQ(SqliteHelper::levels.size(), 2u);
    // A character that begins nothing puts out what there is, and adds nothing.
    SqliteHelper::SelectsSql(7, 2, "Q", -1);
    ASSERT_EQ(output.size(), 1u);
    EXPECT_TRUE(SqliteHelper::levels.empty() && SqliteHelper::levelIdioms.empty());
    // The output is one statement per line and is executed as it stands, which proves that it is
    // valid and reaches the table.
    for (const std::string &statement : Split(output[0], "\n"))
        if (!Trimmed(statement).empty()) DBController::DB().Execute(statement);
    EXPECT_EQ(DBController::DB().Int("SELECT count(*) FROM LevelIdiom WHERE level_id = 7 AND word = ?", best[3].word),
              1);
    SqliteHelper::SelectsText(7, 1, "Q", -1);
    EXPECT_EQ(output.size(), 1u) << "there was nothing to put out";
}

TEST_F(Generator, TrainingChainsAndStatistics) {
    std::vector<std::string> lines;
    // The chain is random and may end early, so it is tried until one has all four steps: an empty
    // first line and two lines for each step make 9.
    for (int i = 0; i < 100 && lines.size() < 9; ++i) {
        lines = Split(SqliteHelper::CreateTrainLevel(6, 4), "\n");
        EXPECT_EQ(lines.size() % 2, 1u) << "a step has both lines or none";
    }
    ASSERT_EQ(lines.size(), 9u);
    EXPECT_TRUE(lines[0].empty());
    for (int i = 1; i <= 8; ++i) {
        EXPECT_TRUE(lines[size_t(i)].starts_with(
            "INSERT INTO TrainLevelIdiom(lv, idiom_id, word, selected, selected_dragon, gp) VALUES(6, "));
        EXPECT_TRUE(lines[size_t(i)].ends_with(Format(", {0});", (i + 1) / 2))) << lines[size_t(i)];
    }
    for (const std::string &line : lines)
        if (!line.empty()) DBController::DB().Execute(line);
    EXPECT_EQ(DBController::DB().Int("SELECT count(*) FROM TrainLevelIdiom WHERE lv = 6"), 8);

    DBController::DB().Execute(
        "INSERT INTO idioms (id, word, w1, w2, w3, w4) VALUES (900000, '一马当先', '一', '马', '当', '先')");
    // Select names the later copy of a word that occurs twice. As nothing else is listed, the
    // shipped words are all different.
    EXPECT_EQ(SqliteHelper::Select(), "900000,");
    const int64_t before = DBController::DB().Int("SELECT w1_num FROM idioms WHERE id = 787");
    // Without arguments this counts the links anew instead of building a level. The added copy
    // also begins with 一, so the number for 787 rises by one.
    SqliteHelper::SelectsSql();
    EXPECT_EQ(DBController::DB().Int("SELECT w1_num FROM idioms WHERE id = 787"), before + 1);
    EXPECT_EQ(DBController::DB().Int("SELECT w4_num_1 FROM idioms WHERE w4 = '马' LIMIT 1"),
              DBController::DB().Int("SELECT count(*) FROM idioms WHERE w1 = '马'"));
}

// ---- Sayings and alike characters

using namespace Xiehouyu;

TEST_F(Idioms, EverySayingHasIdiomsForItsWrongOptions) {
    const auto sayings = XiehouyuData::GetXiehouyuDatas();
    EXPECT_GE(sayings.size(), 200u);
    for (const XiehouyuData &saying : sayings) {
        const std::vector<std::string> idioms = Split(saying.idiom_refers, ",");
        EXPECT_LE(idioms.size(), 8u);
        for (const std::string &idiom : idioms) {
            EXPECT_TRUE(Idiom::SearchIdiom(idiom)) << saying.riddle << ": " << idiom;
            // A similarity above zero means that the edit distance is smaller than the longer
            // text, so a wrong option has something in common with the right answer.
            EXPECT_GT(TextSimilarity::FindSimilarity(saying.answer, idiom), 0.1199) << saying.riddle << ": " << idiom;
        }
    }
}

TEST_F(Idioms, NearTexts) {
    EXPECT_EQ(TextSimilarity::FindSimilarity("", ""), 1);
    // Twelve of sixteen characters have to be added: 1 - 12 / 16 = 0.25. Two empty texts are taken
    // as equal, which avoids dividing by zero.
    EXPECT_EQ(TextSimilarity::FindSimilarity("高谈阔论", "高谈阔论高谈阔论高谈阔论高谈阔论"), 0.25);
    // Keeping 马 saves nothing: dropping 一, changing two characters and adding 功 also takes four
    // steps.
    EXPECT_EQ(TextSimilarity::GetEditDistance("一马当先", "马到成功"), 4);
    EXPECT_EQ(TextSimilarity::GetEditDistance("kitten", "sitting"), 3);
    EXPECT_THROW(TextSimilarity::FindSimilarity({}, "先"), std::invalid_argument);

    std::vector<XiehouyuRecord> kept;
    // The first four are the most similar, so the order in the list and the order by similarity
    // lead to different results.
    for (int i = 0; i < 12; ++i) kept.push_back({std::string(1, char('a' + i)), i < 4 ? 0.5 : 0.2});
    EXPECT_EQ(TextSimilarity::Join(kept), "e,f,g,h,i,j,k,l") << "the least similar ones of many";
    // With nine entries Join still takes the first eight; with twelve it chose by similarity.
    kept.resize(9);
    EXPECT_EQ(TextSimilarity::Join(kept), "a,b,c,d,e,f,g,h") << "few stay in their order";
    EXPECT_EQ(TextSimilarity::Join({}), "");
}

TEST_F(Idioms, TablesOfAlikeCharacters) {
    XiehouyuData saying;
    saying.answer = "没头没脑；摸不着头脑";
    // Several answers are separated by ；. The first becomes the answer, and the full text is kept
    // in answers.
    XiehouyuData::Insert(saying);
    EXPECT_EQ(DBController::DB().Text("SELECT answer FROM XiehouyuData ORDER BY xiehouyu_data_id DESC LIMIT 1"),
              "没头没脑");
    EXPECT_EQ(DBController::DB().Text("SELECT answers FROM XiehouyuData ORDER BY xiehouyu_data_id DESC LIMIT 1"),
              "没头没脑；摸不着头脑");

    // -1 leaves a value alone: the structure keeps its 0 here, and the next call keeps the 4
    // strokes. Both calls work on the same row.
    EXPECT_EQ(WordData::UpdateData("木", 4, -1)->structure, 0);
    EXPECT_EQ(WordData::UpdateData("木", -1, 2)->strokes, 4);
    EXPECT_EQ(DBController::DB().Int("SELECT count(*) FROM WordData"), 1);

    // The strokes of the first character are left unset on purpose. They are filled in from the
    // row for 木 above, which therefore has to exist first.
    WordSimilar2 pair;
    pair.word = "木";
    pair.word2 = "本";
    pair.strokes2 = 5;
    WordSimilar2::Insert(pair);
    TextSimilarity::AddWordDataSimilar();
    WordDataSimilar::Insert(pair);
    // num counts both attempts to insert the pair, although only the first made a row.
    EXPECT_EQ(WordDataSimilar::num, 2);
    EXPECT_EQ(DBController::DB().Int("SELECT count(*) FROM WordDataSimilar"), 1) << "each pair once";
    EXPECT_EQ(DBController::DB().Int("SELECT strokes1 FROM WordDataSimilar"), 4)
        << "missing strokes come from the character";

    DBController::DB().Execute("INSERT INTO WordSimilarData (word, two_word, similar1) VALUES ('木', '本', 0.5)");
    // The pair 木 and 本 is in both sources and must arrive once, so three source rows make two.
    DBController::DB().Execute("INSERT INTO b2 (word, word2) VALUES ('木', '本'), ('日', '目')");
    TextSimilarity::UpdateNewSimilarData();
    TextSimilarity::UpdateNewSimilarData2();
    // Strokes are filled into rows that already exist, so this comes after both copies.
    TextSimilarity::UpdateNewSimilarStrokes();
    EXPECT_EQ(DBController::DB().Int("SELECT count(*) FROM WordSimilarDataNew"), 2);
    EXPECT_EQ(DBController::DB().Int("SELECT strokes FROM WordSimilarDataNew WHERE word = '木'"), 4);
}

}  // namespace
