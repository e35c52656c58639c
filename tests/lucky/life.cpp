// The money theme: its catalogue, the parents, the years and their sentences, and the way into the mine and back.
#include <filesystem>
#include <fstream>

#include "app/menus/MinerInfoController.h"
#include "engine/format.h"
#include "engine/game.h"
#include "engine/json.h"
#include "engine/resources.h"
#include "engine/storage.h"
#include "engine/time.h"
#include "lucky/board/GameController.h"
#include "lucky/board/ItemController.h"
#include "lucky/board/SymbolController.h"
#include "lucky/board/SymbolMapHelper.h"
#include "lucky/money/CacheFile.h"
#include "lucky/money/LuckyDataCache.h"
#include "lucky/money/MoneyController.h"
#include "lucky/money/MoneyHelper.h"
#include "lucky/money/MoneyLogsController.h"
#include "lucky/money/MoneySymbol.h"
#include "lucky/players/ScriptedPlayer.h"
#include "lucky/records/LevelText.h"
#include "lucky/records/LuckyLevelDataHelper.h"
#include "lucky/records/LuckyLevelHelper.h"
#include "lucky/records/LuckyUser.h"
#include "lucky/rules/BlockTypeHelper.h"
#include "lucky/rules/Catalogue.h"
#include "lucky/rules/LuckyAsset.h"
#include "lucky/rules/RuleReport.h"
#include "lucky/rules/RuleTables.h"
#include "lucky/ui/ResController.h"
#include "lucky/ui/UIController.h"
#include "lucky/ui/levels/GameOverController.h"
#include "lucky/ui/levels/LuckyLevelInfoController.h"
#include "support/SceneTest.h"

namespace Orvane::Game::Lumbrell::Lucky {
namespace {

using enum PropType;
using Quality = PropQualityType;

// The file that holds a kept life between leaving for the mine and coming back. Tests cut it,
// block it with a directory and replace its content.
constexpr char RunFile[] = "LuckyMoneyDataInfo.dat";
// One spin is one year, and the life ends with the spin of this age.
constexpr int LastAge = 24;

// Lives through years of the money theme in the real scene. SetUp leaves a newborn with two
// parents; Live spins the years, Leave saves the life as the mine's door does, and entering the
// scene again brings it back. State and Parent look into what is owned, so that a test can compare
// a life before and after, or change a parent's quality.
class LuckyLife : public SceneTest {
protected:
    // Stands before the first year.
    void SetUp() override {
        // The theme comes first because it decides which texts and scene belong to level 1.
        AppConstant::SetLuckyThemeCode("money");
        BlockTypeHelper::Play();
        ScriptedPlayer::PrepareLevel(1);
        BeBorn();
    }

    // Enters the scene and starts a life.
    static void BeBorn() {
        // Entering alone would bring back a life that was kept; StartGame at the end is what
        // begins a new one. The half second lets the scene come up before its level panel is
        // closed. Tests call this again to start over.
        Enter("LuckyMoneyMain");
        RunSeconds(0.5);
        LuckyLevelInfoController::Close();
        GameController::Get()->StartGame(1);
    }

    // Lives so many years, each as soon as the button allows, and lets the last one settle.
    static void Live(int years) {
        for (; years > 0; --years) {
            // Waits for at most 100 frames and then spins in any case, so a button that stays
            // locked shows up in the caller's checks and not as an endless loop. The next spin can
            // come while the year before is still being settled, which several tests rely on.
            // Live(0) just waits.
            for (int frame = 0; frame < 100 && !GameController::CanSpin(); ++frame) RunFrames(1);
            GameController::OnSpin();
        }
        RunSeconds(1.5);
    }

    // Leaves by the mine's door; true when the life was kept. The mine itself is another mode.
    static bool Leave() {
        // The status changes only after the life was saved. A refused save thus leaves the player
        // in the running game.
        if (!MinerInfoController::saveMoneyTheme()) return false;
        AppConstant::gameSceneStatus = GameSceneStatus::ExecuteTask;
        return true;
    }

    // All that the player has, as a text.
    static std::string State() {
        // The types on the board are added cell by cell, so two states are equal only if the
        // symbols also lie in the same places.
        std::string state = Json::Write(SymbolController::originalSelectedProps) +
                            Json::Write(ItemController::Records()) + Json::Write(MoneyLogsController::Infos());
        for (const Cell &cell : SymbolMapHelper::Lists()) state += EnumName(cell->propType);
        return state + Format(" {0} {1} {2} {3}", LuckyUser::Money(), LuckyUser::MoneyTotal, LuckyUser::Power(PowerIQ),
                              LuckyAsset::GetAsset(AsssetJinYuanBao)->mat_num);
    }

    // The owned parent of a group.
    static LuckyPropSymbol &Parent(PropGroupType group) {
        // Gives the owned symbol itself, not a copy, so a changed quality acts on the life. There
        // is no check of the search result: a parent of the group has to be owned.
        return **std::ranges::find(SymbolController::originalSelectedProps, group, &LuckyPropSymbol::group_type);
    }

    // Adds items to the level, which has none of its own.
    static void DefineItems(const std::vector<std::string> &names) {
        // The new rows go behind the level's own, and all are defined together, so the symbols of
        // the theme stay available. The names must be in the catalogue, as value() needs a row.
        std::vector<LuckyLevelData> rows = LuckyLevelData::GetLevelDatas(1);
        for (const std::string &name : names) rows.push_back(LevelText::Read("name=" + name).value());
        LuckyLevelDataHelper::Define(rows);
    }
};

TEST_F(LuckyLife, TheCatalogueHasItsEntriesNamesAndPictures) {
    int entries = 0, pictures = 0;
    // Walks over the plain numbers of the enum, gaps included; numbers without an entry or picture
    // add nothing to the counts.
    for (int type = int(MoneyThemeStart); type <= int(PowerEnd); ++type) {
        entries += MoneySymbol::GetSymbolPropInfo(PropType(type)) != nullptr;
        pictures += !ResController::GetPropSprite(PropType(type)).empty();
    }
    EXPECT_EQ(entries, 154);
    EXPECT_EQ(pictures, 135);
    EXPECT_EQ(MoneySymbol::GetSymbolPropInfo(IllBingChuang)->name, "生病");
    EXPECT_EQ(MoneySymbol::GetSymbolPropInfo(PeopleMaMa)->upgradeInfos.size(), 7u);
    EXPECT_EQ(MoneySymbol::GetSymbolPropInfo(BabyNaiFen)->qualityInfos.size(), 6u);
    // Names in texts need not be the entry's own: 病床 leads to the illness whose entry is called
    // 生病. A name that is too general, like 上衣, gives Empty, while 儿童上衣 is found.
    const std::pair<const char *, PropType> names[] = {{"病床", IllBingChuang},
                                                       {"上衣", Empty},
                                                       {"儿童上衣", ChildShangYi},
                                                       {"中级旅游", ConsLvYouRare},
                                                       {"梦", ZuoMeng}};
    for (const auto &[name, type] : names) EXPECT_EQ(MoneySymbolInfos::GetPropType(name), type) << name;
}

TEST_F(LuckyLife, EveryLineOfTheLevelIsASymbolOfTheThemeWithAPictureAndATrueText) {
    for (const std::string &line : LevelText::Lines(Resources::Text(LevelText::Path(LevelText::IdOf(1))).value())) {
        const auto row = LevelText::Read(line);
        // Stops the test at a bad line, since the checks after it read the row.
        ASSERT_TRUE(row && row->type > MoneyThemeStart) << line;
        EXPECT_NE(ResController::GetPropSprite(row->type), "") << line;
        EXPECT_TRUE(RuleReport::FindUnknown(*row, false).empty()) << line;
    }
}

TEST_F(LuckyLife, TheBuiltInTextServesWhenNoLinesWereFetched) {
    // SetUp has already begun a life with the stored lines, so they are deleted and a second life
    // is begun without them. Its three symbols are the baby and the two parents.
    GameDatabase().Execute("DELETE FROM LuckyLevelData");
    BeBorn();
    EXPECT_EQ(SymbolController::CheckPropSymbolNum(PeopleBaby), 1);
    EXPECT_EQ(SymbolController::originalSelectedProps.size(), 3u);
}

TEST_F(LuckyLife, EveryFamilyRaisesItsChildThroughAllSchools) {
    for (const Quality quality : {Quality::Normal, Quality::Good, Quality::Rare, Quality::Perfect}) {
        SCOPED_TRACE(EnumName(quality));
        BeBorn();
        // The mother's quality is set after the birth, as BeBorn deals new parents in each round.
        Parent(PropGroupType::MaMa).quality_type = quality;
        // After 23 years the life must still go on, and the 24th ends it. Taking the two apart
        // catches an end that comes a year early.
        Live(LastAge - 1);
        EXPECT_FALSE(GameController::IsOver());
        Live(1);
        EXPECT_TRUE(GameOverController::Current());
        // Though each spin came before the last year's sentence was due.
        const std::vector<std::string> lines = MoneyLogsController::Infos();
        ASSERT_EQ(lines.size(), size_t(LastAge));
        // Line and age differ by one: the sentence for age 1 is at index 0. The prefix shows that
        // no year was skipped or told twice.
        for (size_t age = 1; age <= lines.size(); ++age)
            EXPECT_TRUE(lines[age - 1].starts_with(Format("{0}岁：", age)));
        const std::pair<size_t, std::string> schools[] = {{3, "幼儿园"}, {6, "小学"}, {11, "中学"}, {17, "大学"}};
        for (const auto &[age, school] : schools)
            EXPECT_NE(lines[age - 1].find("上了" + school), std::string::npos) << lines[age - 1];
        // A finished life cannot be carried into the mine.
        EXPECT_FALSE(Leave());
    }
}

TEST_F(LuckyLife, AYearsSentenceTellsItsEventsAndTheirSum) {
    // Writes one year's sentence and returns the newest line of the log.
    const auto tell = [](int age, int gold, const std::vector<EarningData> &earnings) {
        MoneyHelper::Messages(age, gold, earnings);
        return MoneyLogsController::Infos().back();
    };
    EXPECT_EQ(tell(2, 0, {}), "2岁：总计:0");
    EXPECT_EQ(tell(22, 500, {{.name = "毕业生"}}), "22岁：<毕业生>等费用赚了:500");
    // The same steps serve the sentences for ages 6 and 7. The bottle is there twice to show that
    // it is named once while both prices count; the illness with its -90000 appears in neither the
    // words nor the sum.
    const StepData steps[] = {{BabyNaiPing, {}, -1000, 0, "奶瓶"},
                              {ChildMeiShu, {}, -5000, 0, "美术"},
                              {PrimarySchool, {}, 0, 0, "小学"},
                              {BabyNaiPing, {}, -4000, 0, "奶瓶"},
                              {IllFeiYan, {}, -90000, 0, "肺炎"}};
    for (const StepData &step : steps) MoneyHelper::Add(step);
    // The sum is the gold passed in plus the steps without the illness: -20000 - 1000 - 5000 -
    // 4000 = -30000, written as 3万.
    EXPECT_EQ(tell(6, -20000, {{.name = "儿童"}}),
              "6岁：上了小学<小学>。报了<,美术>培训班。购买<奶瓶>。<儿童>等费用总计:3万");
    // With no gold passed in, the same steps leave 10000, hence 1万. The steps are still there, so
    // telling a sentence does not use them up. At 7 the art lesson is worded as extra tuition.
    EXPECT_EQ(tell(7, 0, {}), "7岁：上了小学<小学>。因学习成绩较差给我报了<,美术>辅导班。购买<奶瓶>。总计:1万");
    // The first year is told differently: it takes in initLists and the cost of birth, and leaves
    // out the steps that are still held. 12345 is cut to 1.2万.
    MoneyHelper::initLists = {"甲", "乙"};
    EXPECT_EQ(tell(1, 0, {{.value = -12345, .reason = "增益收支,出生消费"}}),
              "1岁：<婴儿>我出生了，甲，乙，在医院花了1.2万<金币>");
}

TEST_F(LuckyLife, ThePanelAddsUpTheGoldThatHasLandedInAYear) {
    Live(1);
    const Ref<Text> panel = UIController::Get()->flights->tx_goldTempValue;
    EXPECT_TRUE(panel->object->IsActive());
    // A life begins with 0 gold, so after one year the year's sum on the panel and the purse must
    // be the same number.
    EXPECT_EQ(panel->text, std::to_string(LuckyUser::Money())) << "what was banked meanwhile, and what is paid at once";
}

// New goods start from the better parent's quality and sometimes come one step higher. With a Good
// mother and a Rare father, all 500 are Rare or Perfect.
TEST_F(LuckyLife, GoodsFollowTheBetterParentAndLeaveTheDefinitionsAlone) {
    // Taken before anything is added. Quality is set on each new symbol, and if that reached the
    // shared definition, later symbols would inherit it; the comparison at the end would show it.
    const std::string definitions = Json::Write(LuckyLevelDataHelper::SymbolsCache());
    Parent(PropGroupType::MaMa).quality_type = Quality::Good;
    Parent(PropGroupType::BaBa).quality_type = Quality::Rare;
    std::map<Quality, int> counts;
    for (int i = 0; i < 500; ++i) ++counts[MoneyController::AddSymbol(BabyYiFu)->quality_type];
    EXPECT_EQ(counts[Quality::Rare] + counts[Quality::Perfect], 500);
    // About two in five rise a step, 200 of 500. The spread of such a count is near 11, so a
    // margin of 40 is seldom left by chance.
    EXPECT_NEAR(counts[Quality::Perfect], 200, 40);

    // Nothing is written for the quality above the best, so the text below it serves.
    Parent(PropGroupType::BaBa).quality_type = Quality::Perfect;
    std::set<Quality> mothers, fathers;
    for (int i = 0; i < 200; ++i) {
        // Perfect is the top, so there is no step left to rise.
        EXPECT_EQ(MoneyController::AddSymbol(BabyYiFu)->quality_type, Quality::Perfect);
        const auto mother = MoneyController::AddMaMa(PeopleMaMa);
        EXPECT_NE(mother->info.find("幼儿园"), std::string::npos);
        mothers.insert(mother->quality_type);
        fathers.insert(MoneyController::AddBaBa(PeopleBaBa)->quality_type);
    }
    // Four qualities for mothers and four for fathers: new parents are drawn from the whole range,
    // whatever the present ones are.
    EXPECT_EQ(mothers.size() + fathers.size(), 8u);
    EXPECT_EQ(Json::Write(LuckyLevelDataHelper::SymbolsCache()), definitions);

    EXPECT_FALSE(SymbolController::AddSymbol(CarPaoChe, 1));
    EXPECT_TRUE(Logged("propType=CarPaoChe"));
}

TEST_F(LuckyLife, ARemovalTakesOnlyTheSymbolThatItBeganWith) {
    // Goods leave in every one of these years, and the next deal comes before their second is over.
    for (int round = 0; round < 3; ++round) {
        // Three rounds make 12 years, well short of the end at 24. A late removal that hit a
        // symbol of the next deal would leave an owned symbol without a cell.
        Live(4);
        for (const auto &symbol : SymbolController::originalSelectedProps)
            EXPECT_TRUE(SymbolMapHelper::CellOf(symbol)) << symbol->name;
    }
}

TEST_F(LuckyLife, TheLifeComesBackFromTheMineAsItWas) {
    DefineItems({"存钱罐", "老六"});
    ItemController::AddItem(ItemGoodCoinBank_IG, 1);
    ItemController::AddItem(ItemLucky6, 2);
    Live(2);
    const std::string before = State();
    ASSERT_TRUE(Leave());
    // Leaving empties the purse, and the next line drops the symbols, so what comes back can only
    // have been read from the file.
    EXPECT_EQ(LuckyUser::Money(), 0);
    SymbolController::originalSelectedProps.clear();
    // Enters without BeBorn, whose StartGame would begin a new life in place of the kept one.
    Enter("LuckyMoneyMain");
    EXPECT_EQ(State(), before);
    EXPECT_EQ(ItemController::QueryItem(ItemLucky6)->itemNum, 2);

    // The mother goes on to her next stage.
    Live(1);
    // This is the third year, the age of the kindergarten. The mother's change shows that a
    // restored life keeps counting from where it was.
    EXPECT_NE(Parent(PropGroupType::MaMa).info.find("幼儿园妈妈"), std::string::npos);
}

TEST_F(LuckyLife, ALifeIsNotLeftWhileGoldFliesOrWhenItCannotBeKept) {
    GameController::OnSpin();
    // Long enough for gold to be in flight and too short for it to land; saving now would lose it.
    // Live(0) then lets it land.
    RunSeconds(0.8);
    EXPECT_FALSE(Leave());
    Live(0);
    const std::string before = State();
    // Puts a directory where the file should go. The entry inside keeps it from being replaced or
    // removed like an empty one, so the save has to fail, and the life must stay as it was.
    std::filesystem::create_directories(DataFolder::Path() + "/" + RunFile + "/in the way");
    EXPECT_FALSE(Leave());
    EXPECT_EQ(State(), before);
}

TEST_F(LuckyLife, ADamagedFileOrARetryBeginsALifeWithNothingOfTheLast) {
    for (const bool isDamaged : {true, false}) {
        BeBorn();
        Live(4);
        ASSERT_TRUE(Leave());
        // A damaged file is cut after 500 bytes; in the other round the life is first taken up
        // again from the sound file. Either way BeBorn must then start from nothing.
        if (isDamaged) DataFolder::Write(RunFile, DataFolder::Read(RunFile)->substr(0, 500));
        else Enter("LuckyMoneyMain");
        BeBorn();
        if (isDamaged) { EXPECT_TRUE(Logged("is damaged")); }
        // The damaged file no longer stands under its name, while a sound one is still there after
        // the retry.
        EXPECT_EQ(DataFolder::Exists(RunFile), !isDamaged);
        EXPECT_EQ(LuckyUser::Money(), 0);
        EXPECT_EQ(LuckyUser::Power(PowerIQ), 0);
        // Two entries belong to one birth. More would mean that those of an earlier life were not
        // cleared.
        EXPECT_EQ(MoneyHelper::initLists.size(), 2u);
        EXPECT_EQ(SymbolController::originalSelectedProps.size(), 3u);
        EXPECT_TRUE(MoneyLogsController::Infos().empty());
    }
}

TEST_F(LuckyLife, TheSingleFilesAndTheSnapshotGiveBackWhatTheyTook) {
    DefineItems({"存钱罐"});
    ItemController::AddItem(ItemGoodCoinBank_IG, 1);
    Live(4);
    // Covers what the two single files hold, symbols and items. The snapshot also brings back the
    // number of spins, which is checked separately.
    const auto owned = [] {
        return Json::Write(SymbolController::originalSelectedProps) + Json::Write(ItemController::Records());
    };
    const std::string before = owned();
    SymbolController::Save();
    ItemController::Save();
    // Saving the single files must not pass for a snapshot of the run.
    EXPECT_FALSE(LuckyDataCache::HasCache());
    LuckyDataCache::SaveLuckyMoneyCache();

    // Two more years change what is owned, so that loading has something to undo. The same is done
    // before the snapshot is read.
    Live(2);
    SymbolController::Load();
    ItemController::Load();
    EXPECT_EQ(owned(), before);
    Live(2);
    LuckyDataCache::LoadLuckyMoneyCache();
    EXPECT_EQ(owned(), before);
    // Four years were lived when the snapshot was taken; the four lived since then are gone.
    EXPECT_EQ(LuckyLevelHelper::SpinCount, 4);

    // The content is whole but of the other kind. It must be refused because the kind is wrong,
    // not because anything in it is broken.
    DataFolder::Write("PropSymbolsInfo.dat", *DataFolder::Read("PropItemsInfo.dat"));
    EXPECT_FALSE(CacheMoneyData::LoadSymbols());
    EXPECT_TRUE(Logged("is damaged"));
}

// Changes, cuts, repeats or replaces a random stretch of a text.
std::string Mutated(std::string text) {
    // Values of the wrong type or size for a field: 2147483648 is one more than a 32-bit int
    // holds, and \xFF is no valid UTF-8.
    static const std::vector<std::string> words = {"null", "[null]", "-1",   "1e99", "2147483648",
                                                   "{}",   "[]",     "\"\"", "\xFF"};
    // The text must not be empty, as a position inside it is drawn.
    const size_t at = size_t(Random::Range(0, int(text.size()))), length = size_t(Random::Range(1, 40));
    // Points behind the next colon, where a JSON value begins. If no colon follows, npos + 1 wraps
    // to 0 and the start of the text is replaced.
    const size_t value = text.find(':', at) + 1;
    switch (Random::Range(0, 6)) {
    // The mask starts at 1, since xor with 0 would leave the byte as it was.
    case 0: return text.replace(at, 1, 1, char(text[at] ^ Random::Range(1, 256)));
    case 1: return text.substr(0, at);
    case 2: return text.insert(at, text.substr(at, length));
    // These keep the text JSON more often than not.
    default: return text.replace(value, text.find_first_of(",}", value) - value, Random::Pick(words));
    }
}

// MUTATIONS=50000 makes a long run of it, for a build with the sanitizers.
TEST_F(LuckyLife, MutatedFilesAreRefusedOrReadWithoutHarm) {
    Live(4);
    ASSERT_TRUE(CacheMoneyData::SaveCache());
    const std::string file = *DataFolder::Read(RunFile);
    // The content without its heading, so that damage can be done inside and a fitting heading put
    // on again.
    const std::string content(*CacheFile::Unpack("run", file));
    const char *asked = std::getenv("MUTATIONS");
    int accepted = 0;
    for (int left = asked ? std::stoi(asked) : 100; left > 0; --left) {
        const std::string damaged = Mutated(file);
        // A mutation may happen to put back the same text, which is then rightly accepted. A text
        // that differs must fail at the heading.
        EXPECT_TRUE(damaged == file || !CacheFile::Unpack("run", damaged));
        // With a true heading the damage reaches the reader and the board.
        std::ofstream(DataFolder::Path() + "/" + RunFile) << CacheFile::Pack("run", Mutated(content));
        // Both results are allowed for damaged content, but a refusal has to be logged. Values
        // that are odd and still readable go on to the board.
        if (CacheMoneyData::LoadCache()) ++accepted;
        else EXPECT_TRUE(Logged("is damaged"));
        // Refused files may be left under a longer name that begins with the run's, so all names
        // with that beginning are removed before the next round.
        for (const auto &aside : std::filesystem::directory_iterator(DataFolder::Path()))
            if (aside.path().filename().string().starts_with(RunFile)) std::filesystem::remove(aside);
        // Runs the game on with what was accepted, so that a harmful value would show itself here.
        RunFrames(1);
    }
    // If nothing were accepted, the reader would have refused everything and the board would never
    // have met damaged values.
    EXPECT_GT(accepted, 0);
    RecordProperty("accepted", accepted);
}

}  // namespace
}  // namespace Orvane::Game::Lumbrell::Lucky
