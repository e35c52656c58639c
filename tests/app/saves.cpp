// The real program on a save that is damaged, locked, too new or can't be written, and what the player is told.
#include <sys/wait.h>
#include <unistd.h>

#include <csignal>
#include <fstream>

#include "data/DBController.h"
#include "engine/format.h"
#include "engine/game.h"
#include "engine/hand.h"
#include "engine/resources.h"
#include "engine/saves.h"
#include "engine/storage.h"
#include "support/SceneTest.h"
#include "support/errors.h"

namespace fs = std::filesystem;

namespace {

constexpr const char *GoldQuery = "SELECT num FROM EmpResource WHERE prop_type = 5";
// Each run adds 2500 to the 10000 of a new save: 12500 after the first run, 15000 after the
// second. The tests below count on these sums.
constexpr const char *EarnGold = "scene Kit\npurse MainGold 2500\nwait 0.1\n";

// A path as one word of the shell.
std::string Quoted(const std::string &path) { return "'" + Replace(path, "'", "'\\''") + "'"; }

// Most tests run the built game as a process of its own on the test's folder and then open its
// database from here. What they see is therefore what really reached the disk.
class Save : public SceneTest {
protected:
    // Runs the game with a script, after some commands of the shell; its exit code.
    int Play(const std::string &lines, const std::string &shell = "") {
        return Run(lines, shell, "--data " + Quoted(folder));
    }
    // The commands in shell run in the same subshell as the game, so a ulimit or an export holds
    // for it, and each must end with a semicolon. Through exec the game takes the subshell's
    // place, and its exit code comes back unchanged.
    int Run(const std::string &lines, const std::string &shell, const std::string &options) {
        const std::string script = testing::TempDir() + "script";
        std::ofstream(script) << lines;
        const std::string command = Format("({0} exec {1} --headless --script {2} {3}) 2>&1", shell,
                                           Quoted(Resources::BuildPath("game")), Quoted(script), options);
        FILE *output = popen(command.c_str(), "r");
        said.clear();
        // Reads to the end before pclose, since a game with much to say would block on a full
        // pipe. The int keeps EOF apart from a byte of 255.
        for (int c = 0; (c = std::fgetc(output)) != EOF;) said += char(c);
        const int status = pclose(output);
        return WIFEXITED(status) ? WEXITSTATUS(status) : -1;
    }
    // Whether the last run said this on standard error.
    testing::AssertionResult Said(const std::string &text) const {
        return testing::AssertionResult(said.find(text) != std::string::npos) << said;
    }
    // The files of the data folder whose names begin like this.
    std::vector<std::string> Files(const std::string &beginning) const {
        // A directory is listed in no certain order, so a caller may take the first path only once
        // it knows that there is just one.
        std::vector<std::string> paths;
        for (const auto &entry : fs::directory_iterator(folder))
            if (entry.path().filename().string().starts_with(beginning)) paths.push_back(entry.path());
        return paths;
    }
    // Makes the save one of another build.
    void SetEdition(int64_t edition) {
        // The foreign hash makes the next start see another build's save, and the edition tells
        // the direction: 1 is older than this build, INT64_MAX is newer.
        Database(save).Execute("UPDATE ShippedContent SET hash = 'other', edition = ?", edition);
    }
    // Has a process commit gold twice and die, so that both commits lie in the write-ahead log only.
    void KillAGameWithGold() {
        if (const pid_t child = fork()) {
            waitpid(child, nullptr, 0);
            return;
        }
        // Opened in the child, because an SQLite connection must not be carried across a fork.
        Database database(save);
        for (const int gold : {20000, 30000})
            database.RunAlone("UPDATE EmpResource SET num = ? WHERE prop_type = 5", {gold});
        // No destructor runs after this signal, so the database isn't closed and the log isn't
        // merged into the main file. It also keeps the child from returning into the test.
        std::raise(SIGKILL);
    }
    static int64_t Gold(const std::string &path) { return Database(path).Int(GoldQuery); }

    const std::string save = folder + "/game.db";
    std::string said;
};

TEST_F(Save, AfterACleanEndTheOneFileHoldsEverything) {
    ASSERT_EQ(Play(EarnGold), 0) << said;
    // Only the main file is copied. Had the last commits still been in the write-ahead log, the
    // copy would lack the 2500.
    fs::copy(save, folder + "/alone.db");
    EXPECT_EQ(Gold(folder + "/alone.db"), 12500);
    EXPECT_TRUE(Files("game.db.").empty()) << "a first start has nothing to copy";
}

TEST_F(Save, AHeadlessRunHasAFolderOfItsOwnThroughARestart) {
    const std::string lines = Format("{0}restart\nexpect row \"{1}\" 12500\n", EarnGold, GoldQuery);
    // Without --data the run must choose a folder itself. Each place where it might look points to
    // the test's folder, which has to be empty afterwards, while the gold must outlast the
    // restart.
    EXPECT_EQ(Run(lines, Format("export HOME={0} XDG_DATA_HOME={0} TMPDIR={0};", Quoted(folder)), ""), 0) << said;
    EXPECT_TRUE(fs::is_empty(folder));
}

TEST_F(Save, ASecondStartEnds) {
    // The test's own process holds the folder, so the game is the second one. It must leave
    // without writing a file there.
    ASSERT_TRUE(Saves::ClaimFolder());
    EXPECT_EQ(Play(EarnGold), 1);
    EXPECT_TRUE(Said("already running"));
    EXPECT_TRUE(fs::is_empty(folder));
}

TEST_F(Save, AFolderThatCannotBeWrittenEndsTheGame) {
    // A plain file stands where a folder is needed. This fails for every user, whereas root would
    // pass over mere permissions.
    DataFolder::Write("file", "");
    EXPECT_EQ(Run(EarnGold, "", "--data " + Quoted(folder + "/file/below")), 1);
    EXPECT_TRUE(Said("cannot save in"));
}

TEST_F(Save, AFirstStartWithoutRoomLeavesNothingBehindThatHarms) {
    // The first limit lets no file grow at all, the second stops the writing partway. The start
    // without a limit further down must then make a whole save from whatever the two left.
    for (const char *limit : {"ulimit -f 0;", "ulimit -f 500;"}) {
        EXPECT_EQ(Play(EarnGold, limit), 1);
        EXPECT_TRUE(Said("no room")) << limit;
    }
    EXPECT_EQ(Play("expect scene Splash\n"), 0) << said;
    EXPECT_EQ(Gold(save), 10000);
    EXPECT_EQ(Database(save).Int("SELECT user_id FROM EmpUser"), 1) << "the shipped row, and no blank one";
}

TEST_F(Save, ADiskThatFillsUpInPlayStopsTheGame) {
    ASSERT_EQ(Play(EarnGold), 0);
    // All 200 rounds would bring 12500 to 12700. The limit has to strike in between, so the gold
    // must end strictly between the two.
    EXPECT_EQ(Play("scene Kit\nrepeat 200\npurse MainGold 1\nwait 0.05\nend\n", "ulimit -f 200;"), 1);
    EXPECT_TRUE(Said("no room"));
    EXPECT_GT(Gold(save), 12500) << "what was saved until then stays";
    EXPECT_LT(Gold(save), 12700);
}

TEST_F(Save, ACopyIsKeptBeforeAnUpgrade) {
    ASSERT_EQ(Play(EarnGold), 0);
    SetEdition(1);
    ASSERT_EQ(Play(EarnGold), 0) << said;
    EXPECT_EQ(Gold(save), 15000);
    ASSERT_EQ(Files("game.db.before-").size(), 1u);
    // The copy has 12500 and the save 15000, so the copy was made before the second run earned
    // anything.
    EXPECT_EQ(Gold(Files("game.db.before-")[0]), 12500);
}

TEST_F(Save, AFailedUpgradeIsNotPlayedOn) {
    ASSERT_EQ(Play(EarnGold), 0);
    SetEdition(1);
    // Takes a table name that the upgrade needs, so that it fails. The gold then stays at 12500,
    // as the script's 2500 must not be earned on a half-changed save.
    Database(save).Execute("CREATE TABLE \"old EmpUser\" (in_the_way)");
    EXPECT_EQ(Play(EarnGold), 1);
    EXPECT_TRUE(Said("up to this build"));
    EXPECT_EQ(Gold(save), 12500);
}

TEST_F(Save, ANewerOneIsLeftAlone) {
    ASSERT_EQ(Play(EarnGold), 0);
    SetEdition(INT64_MAX);
    const auto before = Resources::ReadFile(save);
    EXPECT_EQ(Play(EarnGold), 1);
    EXPECT_TRUE(Said("newer build"));
    // Compared inside EXPECT_TRUE, because EXPECT_EQ would print both files when they differ.
    EXPECT_TRUE(Resources::ReadFile(save) == before);
}

TEST_F(Save, ADamagedOrEmptyOneIsKeptAndToldOf) {
    for (const std::string &content : {std::string(5000, '#'), std::string()}) {
        DataFolder::Write("game.db", content);
        EXPECT_EQ(Play("expect text 存档已损坏\ntap text:继续游戏\nwait 1\nexpect scene Login\n"), 0) << said;
        EXPECT_TRUE(Said("is damaged"));
    }
    // The second round damaged the save again, with an empty file, and must not have written over
    // the copy kept in the first.
    EXPECT_EQ(Resources::ReadFile(save + ".damaged-20260101-120000"), std::string(5000, '#'));
}

TEST_F(Save, AKilledGameIsNoDamageButADamagedLogIs) {
    ASSERT_EQ(Play(EarnGold), 0);
    KillAGameWithGold();
    // 30000 is the later of the two commits, so the whole log has been read back and not just its
    // beginning.
    EXPECT_EQ(Play(Format("expect scene Splash\nexpect row \"{0}\" 30000\n", GoldQuery)), 0) << said;

    // Once in the header, once in the first page.
    for (const int place : {2, 500}) {
        // The game that ran before has used up the log, so each round needs a new one to damage.
        KillAGameWithGold();
        // The log's header has 32 bytes and the first frame's own header 24, so page data begins
        // at byte 56: place 2 hits the former, place 500 the latter. Opening for reading and
        // writing keeps the rest of the file.
        std::fstream(save + "-wal", std::ios::in | std::ios::out).seekp(place) << "####";
        EXPECT_EQ(Play("expect text 部分进度丢失\n"), 0) << said;
    }
    EXPECT_EQ(Files("game.db-wal.damaged").size(), 2u);
}

TEST_F(Save, OfAnEarlyVersionPlaysOnWithItsGoldAndItsMine) {
    {
        // The braces close this connection before the game opens the save. The statements are run
        // line by line, so each must fit on one line.
        Database early(save);
        std::ifstream statements(Resources::ProjectPath("tests/app/early_save.sql"));
        for (std::string line; std::getline(statements, line);)
            if (!line.starts_with("--")) early.RunAlone(line);
    }
    const std::string lines = Format(R"(
        expect row "{0}" 10090
        expect row "SELECT best_lv || ' ' || total_gold FROM MinerUser" "2 255.0"
        expect row "SELECT count(*) FROM MinerLevel" 2
        expect row "SELECT num FROM MinerBag WHERE type = 101" 5
        scene MinerMain
        wait 3
        dig until level 2
        expect row "SELECT total_gold FROM MinerUser" > 255
        restart
        expect row "SELECT best_lv FROM MinerUser" 2
        expect row "{0}" >= 10090
    )",
                                     GoldQuery);
    EXPECT_EQ(Play(lines), 0) << said;
}

// The names that only the first of two sets has, a line each.
std::string OnlyIn(const std::set<std::string> &names, const std::set<std::string> &others) {
    // The sets are sorted, so the lines come out in alphabetical order.
    std::string lines;
    for (const std::string &name : names)
        if (!others.contains(name)) lines += name + "\n";
    return lines;
}

// A column under another name is an empty one to every save that there is.
TEST_F(Save, KeepsTheNamesOfItsColumns) {
    ASSERT_EQ(Play("scene Login\nwait 1\n"), 0) << said;
    std::set<std::string> present, listed;
    for (const char *file : {"game.db", "server.db"})
        for (const auto &row : Database(folder + "/" + file)
                                   .Rows("SELECT record.name || '.' || stored.name FROM sqlite_schema AS record, "
                                         "pragma_table_info(record.name) AS stored WHERE record.type = 'table'"))
            present.insert(row[0]);
    std::ifstream list(Resources::ProjectPath("tests/app/saved_columns.txt"));
    for (std::string column; std::getline(list, column);) listed.insert(column);

    // A renamed column shows up in both lists, under its old name as gone and under its new one as
    // added. The first check is an ASSERT, so the advice to add lines isn't given while a name is
    // gone.
    const std::string gone = OnlyIn(listed, present), added = OnlyIn(present, listed);
    ASSERT_TRUE(gone.empty()) << "Columns have gone or have another name, and saves lose what they held. Give them "
                                 "their old names back, or take from tests/app/saved_columns.txt what no save needs:\n"
                              << gone;
    EXPECT_TRUE(added.empty()) << "Columns are new. Add these lines to tests/app/saved_columns.txt:\n" << added;
}

TEST_F(Save, AGameThatStopsInPlayTellsThePlayer) {
    Saves::troubleScene = "SaveTrouble";
    Enter("Login");
    Database &db = Orvane::Game::Lumbrell::DBController::DB();
    // SQLite doesn't go below the pages already in use, so this freezes the file at its present
    // size. The nine million bytes of the next statement can't fit.
    db.RunAlone("PRAGMA max_page_count = 1");
    EXPECT_THROW(db.Execute("UPDATE EmpUser SET name = zeroblob(9000000)"), DiskError);
    // This one fits into a page that exists, but it belongs to the same frame as the failed
    // statement. The file must keep its 10000, so neither is committed.
    db.Execute("UPDATE EmpResource SET num = 1");
    RunFrames(2);
    RunToEnd(ScriptLine("expect text 磁盘空间不足"));
    RunToEnd(ScriptLine("expect text 退出游戏"));
    EXPECT_TRUE(Logged("no room"));
    EXPECT_EQ(Gold(save), 10000) << "half a frame is not saved";
}

}  // namespace
