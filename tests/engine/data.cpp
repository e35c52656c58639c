// Records, JSON, the shipped database, preferences and the data folder.
#include <gtest/gtest.h>

#include <algorithm>
#include <csignal>
#include <cstdlib>
#include <filesystem>
#include <fstream>
#include <sys/stat.h>
#include <sys/wait.h>
#include <unistd.h>

#include "engine/database.h"
#include "engine/internal/world.h"
#include "engine/json.h"
#include "engine/log.h"
#include "engine/resources.h"
#include "engine/storage.h"
#include "engine/time.h"
#include "engine/upgrade.h"
#include "support/errors.h"

namespace fs = std::filesystem;

namespace {

// Millet follows Wheat and is 8. The numbers matter beside the names: JSON writes map keys as
// numbers, and a table cell may hold either.
ENUM(Grain, Rice = 5, Wheat = 7, Millet)

class StoredBase {
public:
    int id = 0;
    // Listed as a field but not as a stored one: JSON carries it, while a row that is read back
    // leaves it at 0.
    int error_code = 0;
    FIELDS(id, error_code)
    NOT_STORED(error_code)
};

// Has no table of its own. Sacks travel inside a Barn, as JSON text in a single column.
struct Sack {
    int weight = 1;
    std::string label;
    FIELDS(weight, label)
};

// Carries one field of each kind that records must handle: inherited, enum, float, 64-bit, bool,
// list, map and one that is not stored. The base class's fields come first in the written order.
class Barn : public StoredBase {
public:
    int barn_id = 0;
    std::string name;
    Grain grain = Grain::Rice;
    float share = 0;
    // The default differs from 0 on purpose of the checks: an empty cell in a shipped table gives
    // -1, while NULL in a row reads 0.
    int64_t built_at = -1;
    bool open = false;
    std::vector<Sack> sacks;
    std::map<Grain, int> amounts;
    std::vector<int> memory;
    KEY(barn_id)
    MORE_FIELDS(StoredBase, barn_id, name, grain, share, built_at, open, sacks, amounts, memory)
    MORE_NOT_STORED(StoredBase, memory)
};
RECORD(Barn);

// Reads the same table.
struct BarnName {
    int barn_id = 0;
    std::string name;
    FIELDS(barn_id, name)
};

// With a given key, a value other than 0 is kept as it is and 0 asks the database for the next
// free one.
struct Saying {
    int id = 0;
    std::string word;
    int focus = 0;
    GIVEN_KEY(id)
    FIELDS(id, word, focus)
};
RECORD_NAMED(Saying, "sayings");

// A record without a key can be inserted and listed, but Update throws, having nothing to find the
// row by.
struct Diary {
    std::string line;
    FIELDS(line)
};
RECORD(Diary);

// A folder for one test, removed at its end.
class DataTest : public testing::Test {
protected:
    // mkdtemp replaces the X's in place, so it needs a string that may be written to. The player's
    // folder is one level below the test's own, which leaves room for files that lie outside it
    // but are still removed at the end.
    DataTest() {
        std::string name = (fs::temp_directory_path() / "data-XXXXXX").string();
        folder = mkdtemp(name.data());
        DataFolder::SetPath(folder + "/player");
    }
    ~DataTest() override { fs::remove_all(folder); }

    // Writes beside the player's folder, not into it. Binary mode keeps line ends such as \r\n as
    // given, and the temporary stream closes within its statement, so the content is on disk when
    // the path is returned.
    std::string File(const std::string &name, const std::string &content) const {
        const std::string path = folder + "/" + name;
        std::ofstream(path, std::ios::binary) << content;
        return path;
    }
    // The names in the player's folder that begin like this.
    int Count(const std::string &beginning) const {
        int count = 0;
        // Adds 1 for each match. A longer name counts too: "preferences.json" also finds
        // "preferences.json.damaged" and whatever follows that.
        for (const auto &entry : fs::directory_iterator(DataFolder::Path()))
            count += entry.path().filename().string().starts_with(beginning);
        return count;
    }
    // Keeps the permission bits and drops the file type. A missing file leaves the zeroed struct
    // and gives 0, which equals none of the expected rights.
    static unsigned Rights(const std::string &path) {
        struct stat status {};
        stat(path.c_str(), &status);
        return status.st_mode & 0777;
    }

    std::string folder;
};

// A database in memory with the Barn table alone, new for each caller, so keys start at 1 again.
std::unique_ptr<Database> Barns() {
    auto database = std::make_unique<Database>(":memory:");
    database->MakeTable(database_detail::RecordOfType(typeid(Barn)));
    return database;
}

// ---- Records

TEST(Records, ComeBackWhole) {
    const auto database = Barns();
    Barn barn;
    barn.id = 3;
    barn.error_code = 9;
    barn.name = "北仓 \"一\" '二'";
    barn.grain = Grain::Millet;
    barn.share = 0.7f;
    // Five thousand million doesn't fit into 32 bits, so a column or a reader that is too narrow
    // would show here.
    barn.built_at = 5'000'000'000;
    barn.open = true;
    barn.sacks = {{12, "米"}};
    barn.amounts = {{Grain::Wheat, 4}};
    barn.memory = {1};
    // Insert overwrites this 77 with the key that the database gives, which is 1 in an empty
    // table.
    barn.barn_id = 77;
    database->Insert(barn);
    EXPECT_EQ(barn.barn_id, 1) << "the database chooses the key";

    // The spare blanks and the closing semicolon must do no harm. As a double, 0.7f is about
    // 0.69999999, so the comparison with 0.7 finds the row only if the float was stored as the
    // short decimal it stands for.
    const auto read = database->First<Barn>(" SELECT *  FROM Barn WHERE share = 0.7 AND name = ?  ; ", barn.name);
    ASSERT_TRUE(read);
    EXPECT_EQ(read->id, 3);
    EXPECT_EQ(read->error_code, 0);
    EXPECT_EQ(read->name, barn.name);
    EXPECT_EQ(read->grain, Grain::Millet);
    EXPECT_EQ(read->share, 0.7f);
    EXPECT_EQ(read->built_at, 5'000'000'000);
    EXPECT_TRUE(read->open && read->memory.empty());
    ASSERT_EQ(read->sacks.size(), 1u);
    EXPECT_EQ(read->sacks[0].label, "米");
    EXPECT_EQ(read->amounts, barn.amounts);

    barn.name = "南仓";
    // Update finds the row by its key and says whether there was one: key 1 exists, key 50 below
    // does not.
    EXPECT_TRUE(database->Update(barn));
    EXPECT_EQ(database->All<Barn>().at(0).name, "南仓");
    Barn stranger;
    stranger.barn_id = 50;
    EXPECT_FALSE(database->Update(stranger));
    EXPECT_TRUE(database->Delete(barn));
    EXPECT_TRUE(database->List<Barn>("SELECT * FROM Barn").empty());
    EXPECT_FALSE(database->First<Barn>("SELECT * FROM Barn"));
    // Row 1 is deleted and the table empty, yet the next key is 2. The 50 that the object held is
    // overwritten.
    database->Insert(stranger);
    EXPECT_EQ(stranger.barn_id, 2) << "keys are never given out twice";
}

TEST(Records, KeysOfTheirOwnAndNone) {
    Database database(":memory:");
    for (const RecordClass *record : AllRecords()) database.MakeTable(*record);
    Saying given{40, "画蛇添足", 1}, fresh{0, "守株待兔", 2};
    database.Insert(given);
    // Its key is 0, so the database chooses one after the highest in the table: 40 is there, and
    // it gets 41.
    database.Insert(fresh);
    EXPECT_EQ(given.id, 40);
    EXPECT_EQ(fresh.id, 41);
    Diary diary{"晴"};
    database.Insert(diary);
    EXPECT_EQ(database.All<Diary>().size(), 1u);
    EXPECT_THROW(database.Update(diary), std::logic_error);
}

TEST(Records, ReadWhatColumnsHold) {
    const auto database = Barns();
    // The share is given as text and must still read as the number 1.5.
    database->Execute("INSERT INTO Barn (name, open, built_at, share) VALUES (NULL, NULL, NULL, '1.5')");
    Barn barn = *database->First<Barn>("SELECT * FROM Barn");
    EXPECT_EQ(barn.built_at, 0) << "NULL reads 0 whatever a new record holds";
    EXPECT_EQ(barn.share, 1.5f);
    // Too large for an int field: reading stops at the limit instead of wrapping round to some
    // other number.
    database->Execute("UPDATE Barn SET id = 9000000000");
    EXPECT_EQ(database->First<Barn>("SELECT * FROM Barn")->id, INT32_MAX);

    // The statement is kept; a column that joins the table later does not mix up the others.
    database->Execute("ALTER TABLE Barn ADD COLUMN extra INTEGER DEFAULT 6");
    EXPECT_EQ(database->First<Barn>("SELECT * FROM Barn")->share, 1.5f);
    EXPECT_EQ(database->Int("SELECT extra FROM Barn"), 6);
    // Columns are matched by name and not by place: barn_id comes second in the query and first in
    // the struct, and the unknown column "other" is passed over.
    EXPECT_EQ(database->First<BarnName>("SELECT name AS other, barn_id FROM Barn")->barn_id, 1);

    // Over no rows, sum and avg give NULL, which reads as 0, and a text that has no row reads as
    // empty.
    EXPECT_EQ(database->Int("SELECT sum(id) FROM Barn WHERE id < 0"), 0);
    EXPECT_EQ(database->Double("SELECT avg(id) FROM Barn WHERE id < 0"), 0);
    EXPECT_EQ(database->Text("SELECT name FROM Barn WHERE id < 0"), "");
    // SQLite computes this as the real number 100.0; as text, the empty fraction is dropped.
    EXPECT_EQ(database->Text("SELECT 2.0 * 50"), "100");
    // Execute returns the number of rows it changed: the one row here, and none below, where no id
    // is 2.
    EXPECT_EQ(database->Execute("UPDATE Barn SET id = 1"), 1);
    EXPECT_EQ(database->Execute("UPDATE Barn SET id = 1 WHERE id = 2"), 0);
}

TEST(Statements, RefuseWhatIsWrong) {
    const auto database = Barns();
    // Three refusals: a table that doesn't exist, a question mark without a value, and a second
    // statement after the first, which would otherwise be dropped in silence.
    EXPECT_THROW(database->Execute("UPDATE Nothing SET a = 1"), std::runtime_error);
    EXPECT_THROW(database->Execute("UPDATE Barn SET id = ?"), std::runtime_error);
    EXPECT_THROW(database->Execute("DELETE FROM Barn; DELETE FROM Barn"), std::runtime_error);
    // Bound to the question mark, this is a plain value. Pasted into the statement, its quote
    // would end the text and the rest would run as SQL.
    const std::string nasty = "x'; DROP TABLE Barn; --";
    database->Execute("INSERT INTO Barn (name) VALUES (?)", nasty);
    EXPECT_EQ(database->Text("SELECT name FROM Barn"), nasty);
}

TEST(Statements, ChanceFollowsTheSeed) {
    const auto database = Barns();
    for (int i = 0; i < 30; ++i) database->Execute("INSERT INTO Barn (id) VALUES (?)", i);
    // RANDOM() inside SQL has to draw from the engine's seeded generator, or a replay with the
    // same seed would go another way. With 30 rows, two seeds giving the same order by chance is
    // as good as impossible.
    const auto draw = [&](uint64_t seed) {
        Random::Seed(seed);
        return database->Rows("SELECT id FROM Barn ORDER BY RANDOM()");
    };
    const auto first = draw(1);
    EXPECT_EQ(draw(1), first);
    EXPECT_NE(draw(2), first);
}

// Follows the row count through nested blocks: 1 before, 2 in the outer block, 3 in the inner one,
// back to 2 when that throws, and back to 1 when the outer one throws as well. Two more rows in a
// block that succeeds make 3.
TEST(Statements, TogetherOrNotAtAll) {
    const auto database = Barns();
    const auto add = [&] { database->Execute("INSERT INTO Barn (id) VALUES (1)"); };
    add();
    EXPECT_THROW(database->Together([&] {
        add();
        try {
            database->Together([&] {
                add();
                throw std::runtime_error("inner");
            });
        } catch (const std::exception &) { EXPECT_EQ(database->Int("SELECT count(*) FROM Barn"), 2); }
        // A frame that ends in the middle saves no half.
        database->Commit();
        throw std::runtime_error("outer");
    }),
                 std::runtime_error);
    EXPECT_EQ(database->Int("SELECT count(*) FROM Barn"), 1);
    database->Together([&] {
        add();
        add();
    });
    database->Commit();
    EXPECT_EQ(database->Int("SELECT count(*) FROM Barn"), 3);
}

// ---- Files

using DatabaseFile = DataTest;

// A child process writes two rows of the same id per frame until it is killed at some unknown
// moment. The parent then opens the file and checks that whole frames are there and that none is
// half there.
TEST_F(DatabaseFile, KeepsEveryFrameWhenTheProcessIsKilled) {
    const std::string path = DataFolder::Path() + "/a.db";
    int pipes[2];
    ASSERT_EQ(pipe(pipes), 0);
    const pid_t child = fork();
    // The child stays in this branch: its loop ends by the kill or by _exit, which leaves without
    // running the test program's own clean-up a second time.
    if (child == 0) {
        Database database(path);
        database.MakeTable(database_detail::RecordOfType(typeid(Barn)));
        for (int frame = 1;; ++frame) {
            database.Execute("INSERT INTO Barn (id) VALUES (?)", frame);
            database.Execute("INSERT INTO Barn (id) VALUES (?)", frame);
            database.Commit();
            // The number goes out after Commit, so whatever the parent has read must be in the
            // file.
            if (write(pipes[1], &frame, sizeof frame) < 0) _exit(1);
        }
    }
    int frame = 0;
    while (frame < 200) ASSERT_EQ(read(pipes[0], &frame, sizeof frame), ssize_t(sizeof frame));
    // The child may be well past frame 200 by now and in the middle of another. Waiting for its
    // end makes sure that nobody still writes when the file is opened below.
    kill(child, SIGKILL);
    waitpid(child, nullptr, 0);
    Database database(path);
    EXPECT_GE(database.Int("SELECT max(id) FROM Barn"), frame);
    // Ids run from 1 to the highest without gaps, two rows each, so 230 frames make 460 rows. A
    // frame cut in half would leave an odd count.
    EXPECT_EQ(database.Int("SELECT count(*) FROM Barn"), 2 * database.Int("SELECT max(id) FROM Barn"))
        << "no half frame";
    EXPECT_EQ(Count("a.db.damaged"), 0);
    EXPECT_EQ(Rights(path), 0600u);
    // SQLite's write-ahead log holds the same rows as the database before they are moved over, so
    // it needs the same rights.
    EXPECT_EQ(Rights(path + "-wal"), 0600u);
    EXPECT_EQ(Rights(DataFolder::Path()), 0700u);
}

TEST_F(DatabaseFile, ADamagedOneIsSetAside) {
    const std::string path = DataFolder::Path() + "/a.db";
    // 2000 names of 50 letters make at least 100,000 bytes, so the place at 40,000 lies well
    // inside the file. The database closes on return, before the raw bytes are overwritten.
    const auto fill = [&] {
        Database database(path);
        database.MakeTable(database_detail::RecordOfType(typeid(Barn)));
        for (int i = 0; i < 2000; ++i) database.Execute("INSERT INTO Barn (name) VALUES (?)", std::string(50, 'x'));
    };
    fill();
    // Once in the head, once in the middle.
    for (const int place : {0, 40'000}) {
        // Counted anew in each round, since the first one leaves its own file set aside and its
        // own error.
        const int errors = Log::Errors(), aside = Count("a.db.damaged");
        std::fstream file(path, std::ios::in | std::ios::out | std::ios::binary);
        file.seekp(place).write(std::string(3000, '#').data(), 3000);
        file.close();
        {
            Database database(path);
            // Opening moves the damaged file away and begins an empty one, so the table is gone
            // but the game can go on.
            EXPECT_FALSE(database.HasTable("Barn"));
        }
        EXPECT_EQ(Count("a.db.damaged"), aside + 1);
        EXPECT_EQ(Log::Errors(), errors + 1);
        fs::remove(path);
        fill();
    }
    // A folder that doesn't exist is no damage that could be set aside, so this throws.
    EXPECT_THROW(Database("/nowhere/a.db"), std::runtime_error);
    EXPECT_TRUE(Logged("is damaged"));
}

// ---- The shipped database

class Shipped : public DataTest {
protected:
    // Builds the shipped database from two tables and reports each problem as a failure. In a
    // header, a plus marks a column that no record knows; Extra consists of such columns and so
    // needs no record.
    std::string Ship(const std::string &barns, const std::string &extra = "+kind\tword\n1\t一\n") {
        const std::string path = folder + "/game.db";
        const auto problems = MakeShippedDatabase(path, {File("Barn.tsv", barns), File("Extra.tsv", extra)});
        for (const std::string &problem : problems) ADD_FAILURE() << problem;
        return path;
    }
    static std::string Names(Database &database) {
        std::string names;
        // Joins key, name and id, so that row 1 with the name "a" and the id 10 reads "1a10". In
        // SQL a NULL among the three would make the whole text NULL.
        for (const auto &row : database.Rows("SELECT barn_id || name || id FROM Barn ORDER BY barn_id"))
            names += row[0] + " ";
        return names;
    }
};

TEST_F(Shipped, HoldsRecordsAndRows) {
    // The second row gathers the edge cases: NULL as a word, an enum given by its number, empty
    // cells and a line that ends in \r\n.
    const std::string path = Ship("barn_id\tname\tgrain\tshare\tbuilt_at\tsacks\t+robbable\t+code\n"
                                  "1\t北仓\tWheat\t0.7\t\t[{\"weight\":3}]\t-1\t007\n"
                                  "2\tNULL\t5\t\t4\t\t\t\r\n",
                                  "+kind\tword\tsize\n1\t一\t2\n2\t二\t0.5\n");
    Database database(path);
    const auto barns = database.All<Barn>();
    ASSERT_EQ(barns.size(), 2u);
    EXPECT_EQ(barns[0].grain, Grain::Wheat);
    EXPECT_EQ(barns[0].built_at, -1) << "an empty cell is what a new record holds";
    EXPECT_EQ(barns[0].sacks.at(0).weight, 3);
    EXPECT_EQ(barns[1].grain, Grain::Rice);
    EXPECT_EQ(barns[1].built_at, 4);
    // The type of a plus column follows from its cells: -1 is a number, while 007 stays text, as
    // it would lose its zeros otherwise. The empty cells of the second row then read 0 and ''
    // accordingly.
    EXPECT_EQ(database.Int("SELECT count(*) FROM Barn WHERE share = 0.7 AND robbable = -1 AND code = '007'"), 1);
    EXPECT_EQ(database.Int("SELECT count(*) FROM Barn WHERE name IS NULL AND robbable = 0 AND code = ''"), 1);
    EXPECT_EQ(database.Double("SELECT sum(size) FROM Extra WHERE word = '二'"), 0.5);
    EXPECT_TRUE(database.HasTable("sayings"));

    // A table without a record: the first column is its key when it is called like one and tells the rows apart.
    const auto keys = [&](const std::string &rows) {
        const std::string made = folder + "/plain.db";
        EXPECT_TRUE(MakeShippedDatabase(made, {File("Plain.tsv", rows)}).empty());
        return Database(made).Text("SELECT group_concat(name) FROM pragma_table_info('Plain') WHERE pk = 1");
    };
    // The first cells 1 and 2 differ, so level_id becomes the key. Below, 1 stands twice and no
    // column is key, which makes group_concat NULL and the text empty. The star is a mark and not
    // part of a column's name.
    EXPECT_EQ(keys("+level_id\tstars*\n1\t0\n2\t0\n"), "level_id");
    EXPECT_EQ(keys("+level_id\twave\n1\t1\n1\t2\n"), "");
}

TEST_F(Shipped, SaysWhereARowIsWrong) {
    // Wants exactly one problem. The end alone is compared, because the message begins with the
    // path of the test's folder.
    const auto expect = [&](const std::string &content, const std::string &problem) {
        const auto problems = MakeShippedDatabase(folder + "/game.db", {File("Barn.tsv", content)});
        ASSERT_EQ(problems.size(), 1u) << content;
        EXPECT_TRUE(problems[0].ends_with(problem)) << problems[0];
    };
    expect("barn_id\tgrain\n1\tRice\n2\tRye\n", "Barn.tsv:3: \"Rye\" does not fit the column grain");
    expect("barn_id\tid\n1\tmany\n", "Barn.tsv:2: \"many\" does not fit the column id");
    expect("barn_id\tsacks\n1\t[{\n", "Barn.tsv:2: \"[{\" does not fit the column sacks");
    expect("barn_id\tid\n1\t2\t3\n", "Barn.tsv:2: 3 cells for 2 columns");
    // The id 2 may stand twice, but the key 1 may not. The line named is that of the second
    // appearance.
    expect("barn_id\tid\n1\t2\n2\t2\n1\t2\n", "Barn.tsv:4: the key 1 stands twice");
    // Keys this high are kept for rows made in play, so that the two kinds cannot meet in a later
    // upgrade.
    expect("barn_id\n1000001\n", "Barn.tsv:2: the key 1000001 is one of those that play gives out");
    // SQL column names don't tell capitals from small letters, so name and Name would be one
    // column.
    expect("barn_id\tname\tName\n", "Barn.tsv:1: the column Name stands twice");
    expect("barn_id\tnmae\n1\t北仓\n", "Barn.tsv:1: no record has the column nmae; +nmae makes one all the same");
    expect("barn_id\t+name\n1\t北仓\n", "Barn.tsv:1: a record has the column name, so it is not +name");
    // A star marks a column whose values belong to the player. Without a key, an upgrade couldn't
    // tell which row such a value goes back to.
    expect("name*\n北仓\n", "Barn.tsv:1: a column that play writes needs the key beside it");
    EXPECT_EQ(MakeShippedDatabase(folder + "/game.db", {File("Bran.tsv", "barn_id\tname\n1\t北仓\n")}).at(0),
              folder + "/Bran.tsv:1: no record is called Bran; +barn_id makes a table without one");
    EXPECT_FALSE(fs::exists(folder + "/game.db"));
}

TEST_F(Shipped, ChecksOfTheRowsFailTheBuild) {
    // Constructing the object registers the function. It is asked about the finished rows and
    // returns its problems, an empty list meaning none.
    const AddRowCheck check([](Database &shipped) {
        const int64_t count = shipped.Int("SELECT count(*) FROM Barn WHERE name = '空'");
        return count ? std::vector<std::string>{"Barn: an empty one"} : std::vector<std::string>();
    });
    // Passes the check and leaves a good database, which the refused build after it must not
    // replace.
    Ship("barn_id\tname\n1\t满\n");
    EXPECT_EQ(MakeShippedDatabase(folder + "/game.db", {File("Barn.tsv", "barn_id\tname\n1\t空\n")}),
              std::vector<std::string>{"Barn: an empty one"});
    Database database(folder + "/game.db");
    EXPECT_EQ(database.All<Barn>().at(0).name, "满") << "the earlier database stays";
}

// Takes three shipped versions in turn. Plain columns follow the shipped file, starred ones keep
// the player's values, rows that the player deleted stay away, rows that are no longer shipped go,
// and rows made in play remain.
TEST_F(Shipped, ANewerOneKeepsWhatPlayMade) {
    Database player(DataFolder::Path() + "/game.db");
    std::string path = Ship("barn_id\tname\tid*\t+later\n1\ta\t10\t1\n2\tb\t20\t1\n3\tc\t30\t1\n4\td\t40\t1\n");
    EXPECT_EQ(TakeShipped(player, path), Upgrade::Done);
    EXPECT_EQ(TakeShipped(player, path), Upgrade::NotNeeded) << "it is there already";

    // Play changes, deletes and makes rows.
    player.Execute("UPDATE Barn SET id = 11, name = 'x' WHERE barn_id = 1");
    player.Execute("DELETE FROM Barn WHERE barn_id = 2");
    Barn own;
    own.name = "own";
    own.id = 7;
    player.Insert(own);
    EXPECT_GT(own.barn_id, 1000) << "out of the way of rows that ship later";
    player.Execute("INSERT INTO Diary VALUES ('晴')");
    player.Execute("INSERT INTO Extra VALUES (9, '九')");
    player.Commit();

    // One row more in the middle of what play made, one less, other texts; one column gone, one new.
    path = Ship("barn_id\tname\tid*\t+fresh*\n1\tA\t12\t5\n2\tB\t22\t5\n4\tD\t42\t5\n5\te\t50\t5\n",
                "+kind\tword\n1\t壹\n2\t贰\n");
    EXPECT_EQ(TakeShipped(player, path), Upgrade::Done);
    const std::string key = std::to_string(own.barn_id);
    // Row 1 takes the name A but keeps the player's 11 instead of 12. Row 2 was deleted in play
    // and doesn't return, row 3 no longer ships, row 4 keeps 40, and row 5 is new and takes 50.
    EXPECT_EQ(Names(player), "1A11 4D40 5e50 " + key + "own7 ");
    // Although starred, the column is new here, so the player has no value to keep and the shipped
    // 5 goes in.
    EXPECT_EQ(player.Int("SELECT fresh FROM Barn WHERE barn_id = 1"), 5);
    EXPECT_THROW(player.Int("SELECT later FROM Barn"), std::runtime_error);
    EXPECT_EQ(player.Rows("SELECT word FROM Extra ORDER BY kind"),
              (std::vector<std::vector<std::string>>{{"壹"}, {"贰"}, {"九"}}));
    EXPECT_EQ(player.All<Diary>().size(), 1u);
    player.Delete(own);
    Barn next;
    player.Insert(next);
    // The key of the row just deleted isn't used again, so the counter has survived the upgrade.
    EXPECT_EQ(next.barn_id, own.barn_id + 1);

    // Once more, so that what the second one noted is used too.
    path = Ship("barn_id\tname\n1\tAA\n2\tBB\n5\tEE\n6\tFF\n");
    player.Execute("UPDATE Barn SET name = 'next' WHERE barn_id = ?", next.barn_id);
    EXPECT_EQ(TakeShipped(player, path), Upgrade::Done);
    EXPECT_EQ(Names(player), "1AA11 5EE50 6FF0 " + std::to_string(next.barn_id) + "next0 ")
        << "a column that the file doesn't name keeps the player's value";
}

// An upgrade that fails halfway must roll back the tables it has already taken, and must not
// hinder the next one.
TEST_F(Shipped, AFaultyOneChangesNothing) {
    Database player(DataFolder::Path() + "/game.db");
    const std::string path = Ship("barn_id\tname\n1\ta\n");
    TakeShipped(player, path);
    Ship("barn_id\tname\n1\tb\n", "+kind\tword\n1\t二\n");
    // The last table cannot be made, after the others were taken.
    Database(path).Execute("CREATE TABLE Zebra (a)");
    // A view of the same name stands in the way of the shipped table, which makes the upgrade fail
    // late.
    player.Execute("CREATE VIEW Zebra AS SELECT 1");
    EXPECT_THROW(TakeShipped(player, path), std::runtime_error);
    EXPECT_EQ(player.All<Barn>().at(0).name, "a");
    EXPECT_THROW(TakeShipped(player, folder + "/missing.db"), std::runtime_error);
    player.Execute("DROP VIEW Zebra");
    EXPECT_EQ(TakeShipped(player, Ship("barn_id\tname\n1\tc\n")), Upgrade::Done) << "and the next good one is taken";
}

TEST_F(Shipped, TheGameSavesEveryFrame) {
    const auto game = Database::OpenGame();
    game->Execute("INSERT INTO Diary VALUES ('雨')");
    Preferences::SetInt("beats", 3);
    Database other(DataFolder::Path() + "/game.db");
    // A second connection sees what has been committed, and the open frame isn't yet. World::Frame
    // commits the game's database and writes the preferences too.
    EXPECT_EQ(other.Int("SELECT count(*) FROM Diary"), 0);
    World::Get().Frame();
    EXPECT_EQ(other.Int("SELECT count(*) FROM Diary"), 1);
    EXPECT_TRUE(DataFolder::Exists("preferences.json"));
}

// ---- JSON

struct Link {
    int number = 0;
    std::shared_ptr<Link> next;
    FIELDS(number, next)
};

TEST(JsonText, ComesBackWhole) {
    Barn barn;
    barn.id = 4;
    // Quotes, a backslash, a line break and a control byte need escaping, while the Chinese
    // character has several bytes.
    barn.name = "a\"b\\\n仓\x01";
    barn.share = 0.1f;
    barn.built_at = INT64_MIN;
    barn.open = true;
    barn.sacks = {{2, "x"}, {3, "y"}};
    barn.amounts = {{Grain::Wheat, 1}, {Grain::Rice, 2}};
    const std::string text = Json::Write(barn);
    EXPECT_TRUE(text.starts_with("{\"id\":4,\"error_code\":0,\"barn_id\":0,\"name\":")) << text;
    EXPECT_NE(text.find("\"share\":0.1,"), std::string::npos);
    // Keys are the enum's numbers, in the order of the map: Rice is 5 and comes before Wheat, 7,
    // though it was added second.
    EXPECT_NE(text.find("\"amounts\":{\"5\":2,\"7\":1}"), std::string::npos);
    for (const bool pretty : {false, true}) {
        Barn read;
        EXPECT_TRUE(Json::Read(Json::Write(barn, pretty), read));
        // Barn has no comparison of its own, so what was read is written once more and the texts
        // are compared.
        EXPECT_EQ(Json::Write(read), text);
    }
    Link link{1, std::make_shared<Link>()};
    EXPECT_EQ(Json::Write(link), "{\"number\":1,\"next\":{\"number\":0,\"next\":null}}");
    // A ring ends somewhere instead of never.
    link.next->next = link.next;
    EXPECT_LT(Json::Write(link).size(), 10'000u);
    // Opens the ring again, since shared pointers that hold each other would not be released.
    link.next->next = nullptr;
}

// Peers name their fields as they like.
struct Reply {
    std::vector<int> list;
    int call = 0;
    FIELDS(list, call)
};

TEST(JsonText, TakesWhatFits) {
    Reply reply;
    // Numbers in quotes count as numbers, fractions are cut off, so 3.7 gives 3, and 1e30 stops at
    // the largest int.
    EXPECT_TRUE(Json::Read(R"({"list": [1, "2", 3.7], "call": 1e30})", reply));
    EXPECT_EQ(reply.list, (std::vector<int>{1, 2, 3}));
    EXPECT_EQ(reply.call, INT32_MAX);
    Barn barn;
    EXPECT_TRUE(Json::Read(R"({"id":"12","name":5,"grain":"Wheat","share":"0.5","built_at":7.9,"open":1,"unknown":[1],
                               "amounts":{"Wheat":"3","5":4,"Rye":9},"sacks":[{"label":"x"},null]})",
                           barn));
    EXPECT_EQ(barn.id, 12);
    EXPECT_EQ(barn.name, "5");
    EXPECT_EQ(barn.grain, Grain::Wheat);
    EXPECT_EQ(barn.share, 0.5f);
    EXPECT_EQ(barn.built_at, 7);
    EXPECT_TRUE(barn.open);
    // Map keys may be names or numbers: "5" is Rice. Rye is no Grain, so its entry is dropped and
    // the others stay.
    EXPECT_EQ(barn.amounts, (std::map<Grain, int>{{Grain::Rice, 4}, {Grain::Wheat, 3}}));
    ASSERT_EQ(barn.sacks.size(), 2u);
    EXPECT_EQ(barn.sacks[0].weight, 1) << "missing keys keep their default";

    // What does not fit leaves its field alone, and only that.
    EXPECT_TRUE(Json::Read(
        R"({"id":99999999999,"name":null,"grain":"Rye","share":[1],"built_at":"soon","sacks":{},"open":"true"})",
        barn));
    // A number that is too large counts as fitting and is clamped, unlike the null, the unknown
    // name and the wrong kinds around it.
    EXPECT_EQ(barn.id, INT32_MAX);
    EXPECT_EQ(barn.name, "5");
    EXPECT_EQ(barn.grain, Grain::Wheat);
    EXPECT_EQ(barn.share, 0.5f);
    EXPECT_EQ(barn.built_at, 7);
    EXPECT_EQ(barn.sacks.size(), 2u);

    std::map<std::string, std::vector<float>> map;
    EXPECT_TRUE(Json::Read(R"({"a":[1,2.5],"b":[]})", map));
    EXPECT_EQ(map["a"], (std::vector<float>{1, 2.5f}));
}

TEST(JsonText, NonsenseIsRefused) {
    Barn barn;
    barn.id = 5;
    // Nesting this deep would exhaust the stack of a reader that calls itself for each level
    // without a limit.
    const std::string deep(200'000, '[');
    for (const std::string &text :
         {std::string(), std::string("{\"id\":1"), std::string("<html>"), std::string("[1]"), std::string("3"),
          std::string("{\"id\":1}x"), deep, deep + std::string(200'000, ']')})
        EXPECT_FALSE(Json::Read(text, barn)) << text.substr(0, 20);
    // Two of the refused texts begin with a good id of 1, yet the barn keeps its 5: a text is
    // refused before it touches the object.
    EXPECT_EQ(barn.id, 5);
    const std::string nested = deep + std::string(200'000, ']');
    // Here the deep nesting stands where a text and a list of sacks belong. The text as a whole is
    // well formed, so reading succeeds.
    EXPECT_TRUE(Json::Read("{\"name\":" + nested + ",\"sacks\":" + nested + "}", barn));
    std::string chain;
    for (int i = 0; i < 100'000; ++i) chain += "{\"next\":";
    Link link;
    EXPECT_TRUE(Json::Read(chain + "{}" + std::string(100'000, '}'), link));
}

// ---- The data folder and the preferences

TEST_F(DataTest, NamesStayInTheFolder) {
    EXPECT_TRUE(DataFolder::Write("maps/one.json", "1"));
    EXPECT_EQ(DataFolder::Read("maps/one.json"), "1");
    EXPECT_EQ(Rights(DataFolder::Path() + "/maps"), 0700u);
    EXPECT_EQ(Rights(DataFolder::Path() + "/maps/one.json"), 0600u);
    // Lies directly above the player's folder, where the first two names in the list point. That
    // Remove leaves it alone is seen below, when it still reads "x".
    File("secret", "x");
    for (const std::string name : {"../secret", "maps/../../secret", "/etc/hostname", "", "..", "maps/.."}) {
        EXPECT_FALSE(DataFolder::Read(name)) << name;
        EXPECT_FALSE(DataFolder::Write(name, "y")) << name;
        EXPECT_FALSE(DataFolder::Exists(name)) << name;
        DataFolder::Remove(name);
    }
    EXPECT_EQ(Resources::ReadFile(folder + "/secret"), "x");
    DataFolder::Remove("maps/one.json");
    EXPECT_FALSE(DataFolder::Exists("maps/one.json"));
    EXPECT_TRUE(Logged("no name for a file"));
}

TEST_F(DataTest, PreferencesLast) {
    EXPECT_EQ(Preferences::Int("a", 4), 4);
    // A stored 0 has to be told from a missing value: with 4 as the default, the answer must be 0.
    Preferences::SetInt("a", 0);
    Preferences::SetFloat("b", 0.1f);
    Preferences::SetText("c", "你好 \"x\"");
    Preferences::SetInt("gone", 1);
    Preferences::Delete("gone");
    // Another folder is another player; coming back finds everything.
    const std::string home = DataFolder::Path();
    DataFolder::SetPath(folder + "/guest");
    EXPECT_FALSE(Preferences::Has("a"));
    DataFolder::SetPath(home);
    EXPECT_TRUE(Preferences::Has("a"));
    EXPECT_EQ(Preferences::Int("a", 4), 0);
    EXPECT_EQ(Preferences::Float("b"), 0.1f);
    EXPECT_EQ(Preferences::Text("c"), "你好 \"x\"");
    // The value under "a" is a number. Text doesn't convert it but gives the default.
    EXPECT_EQ(Preferences::Text("a", "none"), "none");
    EXPECT_FALSE(Preferences::Has("gone"));
    Preferences::DeleteAll();
    Preferences::Save();
    EXPECT_EQ(DataFolder::Read("preferences.json"), "{}");
}

TEST_F(DataTest, DamagedPreferencesAreSetAside) {
    // Breaks off in the middle, so even the whole entry for "a" isn't used and the default 7 comes
    // back.
    DataFolder::Write("preferences.json", "{\"a\": 1, \"b");
    EXPECT_EQ(Preferences::Int("a", 7), 7);
    EXPECT_EQ(Count("preferences.json.damaged"), 1);
    Preferences::SetInt("a", 2);
    Preferences::Save();
    // The new file and the damaged one set aside both begin with this name.
    EXPECT_EQ(Count("preferences.json"), 2);
    EXPECT_TRUE(Logged("is damaged"));
}

}  // namespace
