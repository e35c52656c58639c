// What becomes of a save's rows when a newer database ships.
#include "engine/upgrade.h"

#include <gtest/gtest.h>

#include "engine/format.h"
#include "engine/storage.h"

namespace {

struct Ware {
    int ware_id = 0, kind = 0, num = 0;
    std::string name;
    FIELDS(ware_id, kind, num, name)
    KEY(ware_id)
};
RECORD(Ware);

struct Post {
    int place = 0, num = 0;
    std::string name;
    FIELDS(place, num, name)
    GIVEN_KEY(place)
};
RECORD(Post);

struct Motto {
    std::string code, name;
    int num = 0;
    FIELDS(code, name, num)
    KEY(code)
};
RECORD(Motto);

class Upgrading : public testing::Test {
protected:
    // Makes the shipped database with one table's rows, written with blanks between cells and | between lines.
    void Ship(const std::string &table, const std::string &rows, int edition = 0) {
        // Blanks become tabs and then bars become line ends, so no cell can hold either: "ware_id
        // name|1 a" gives a header line and one row.
        DataFolder::Write(table + ".tsv", Replace(Replace(rows, " ", "\t"), "|", "\n"));
        for (const std::string &problem :
             MakeShippedDatabase(shipped, {DataFolder::Path() + "/" + table + ".tsv"}, edition))
            ADD_FAILURE() << problem;
    }
    // Ships, and has the save take it.
    void Take(const std::string &table, const std::string &rows, int edition = 0) {
        Ship(table, rows, edition);
        EXPECT_EQ(TakeShipped(save, shipped), Upgrade::Done);
    }
    // Names and amounts, in the order of the first column.
    std::string Held(const std::string &table) {
        // In SQL a NULL name or num makes the joined text NULL, and group_concat leaves that row
        // out of the result.
        return save.Text("SELECT group_concat(name || num, ' ') FROM (SELECT * FROM " + table + " ORDER BY 1)");
    }

    const std::string shipped = DataFolder::Path() + "/shipped.db";
    Database save{":memory:"};
};

TEST_F(Upgrading, KeysOfPlayNeverMeetThoseThatShipLater) {
    Take("Ware", "ware_id name");
    // Nothing has shipped yet, so a counter that starts at 1 would give this row the key with
    // which a ships next. That own7 is read last shows its key to lie above 2.
    save.Execute("INSERT INTO Ware (name, num) VALUES ('own', 7)");
    Take("Ware", "ware_id name|1 a|2 b");
    EXPECT_EQ(Held("Ware"), "a0 b0 own7");
    Take("Ware", "ware_id name|1 A|2 B");
    EXPECT_EQ(Held("Ware"), "A0 B0 own7");
}

TEST_F(Upgrading, TheLowKeysOfAnEarlySaveMoveInTheirOrder) {
    // An early save: ShippedContent has just a hash, and Ware lacks kind. The rows get keys 1 to
    // 3, which collide with the shipped 1 and 2. They must move up, and the counter with them, or
    // "next" would not be read last.
    save.Execute("CREATE TABLE ShippedContent (hash TEXT)");
    save.Execute("CREATE TABLE Ware (ware_id INTEGER PRIMARY KEY AUTOINCREMENT, name TEXT, num INTEGER)");
    save.Execute("INSERT INTO Ware (name, num) VALUES ('x', 1), ('y', 2), ('z', 3)");
    Take("Ware", "ware_id name|1 a|2 b");
    save.Execute("INSERT INTO Ware (name, num) VALUES ('next', 4)");
    EXPECT_EQ(Held("Ware"), "a0 b0 x1 y2 z3 next4");
}

TEST_F(Upgrading, ColumnsThatTheFileDoesNotNameStay) {
    Take("Ware", "ware_id name|1 a");
    save.Execute("UPDATE Ware SET num = 5");
    Take("Ware", "ware_id name|1 A");
    EXPECT_EQ(Held("Ware"), "A5");
}

TEST_F(Upgrading, ARowOfPlayBecomesItsLikeThatShipsLater) {
    Take("Ware", "ware_id kind! name num*|1 5 gold 10|2 6 salt 1");
    save.Execute("INSERT INTO Ware (kind, name, num) VALUES (8, '', 300), (9, 'odd', 2)");
    save.Execute("DELETE FROM Ware WHERE kind = 6");
    // Gold keeps 10 because num is starred, the deleted salt stays away and wine is new. Horse has
    // the kind 8 of a row from play, so that row takes its name and keeps 300.
    Take("Ware", "ware_id kind! name num*|1 5 gold 99|2 6 salt 1|3 7 wine 4|4 8 horse 0");
    EXPECT_EQ(Held("Ware"), "gold10 wine4 horse300 odd2");
    // The adopted row now counts as shipped, so a later rename reaches it while its 300 stays.
    Take("Ware", "ware_id kind! name num*|1 5 gold 99|2 6 salt 1|3 7 wine 4|4 8 steed 0");
    EXPECT_EQ(Held("Ware"), "gold10 wine4 steed300 odd2");
}

TEST_F(Upgrading, TheOnlyRowOfATableIsThePlayers) {
    Take("Ware", "ware_id name");
    save.Execute("INSERT INTO Ware (name, num) VALUES ('', 7)");
    // No column is marked with ! here, yet the lone shipped row and the lone row of play become
    // one, with the name from the file and the 7 from play.
    Take("Ware", "ware_id name num*|1 miner 0");
    EXPECT_EQ(Held("Ware"), "miner7");
}

TEST_F(Upgrading, AWipeAndRefillSurvivesWithEveryKindOfKey) {
    for (const auto &[table, key] : {std::pair{"Ware", "ware_id"}, {"Post", "place"}, {"Motto", "code"}}) {
        Take(table, Format("{0} name num|1 a 1|2 b 2|3 c 3", key));
        EXPECT_EQ(save.Execute(Format("DELETE FROM {0}", table)), 3);
        EXPECT_EQ(save.Execute(Format("INSERT INTO {0} ({1}, name, num) VALUES (1, 'x', 7), (5, 'y', 8)", table, key)),
                  2);
        EXPECT_TRUE(ChangesAtRisk(save, shipped).empty()) << table;
        for (const char *fourth : {"d", "D"}) {
            // Play has filled 1 and 5 itself, so A and E are not taken; 2 and 3 have shipped
            // before and stay deleted; 4 is new. In the second round play has left 4 alone, so D
            // replaces d.
            Take(table, Format("{0} name num|1 A 1|2 B 2|3 C 3|4 {1} 4|5 E 5", key, fourth));
            EXPECT_EQ(Held(table), Format("x7 {0}4 y8", fourth)) << table;
        }
    }
}

TEST_F(Upgrading, AGivenKeyThatIsLeftToTheDatabaseLiesAboveTheShippedOnes) {
    Take("Post", "place name|1 a");
    // Place 0 asks the database for a key. Stored as 0, the row would be read before a.
    Post own{0, 7, "own"};
    save.Insert(own);
    Take("Post", "place name|1 a|2 b");
    EXPECT_EQ(Held("Post"), "a0 b0 own7");
}

TEST_F(Upgrading, ATableThatGetsAnotherKeyLosesNoRow) {
    save.Execute("CREATE TABLE Ware (name TEXT, num INTEGER)");
    save.Execute("CREATE TABLE Post (place INTEGER, name TEXT, num INTEGER)");
    save.Execute("CREATE TABLE Motto (name TEXT, num INTEGER)");
    save.Execute("INSERT INTO Ware VALUES ('x', 1), ('y', 2)");
    save.Execute("INSERT INTO Post VALUES (0, 'x', 1), (0, 'y', 2)");
    save.Execute("INSERT INTO Motto VALUES ('x', 1), ('y', 2)");
    // Just Motto ships, yet the other two tables must come through as well, even the Post rows
    // that share place 0.
    Take("Motto", "code name|a a|b b");
    EXPECT_EQ(Held("Ware") + ", " + Held("Post") + ", " + Held("Motto"), "x1 y2, x1 y2, a0 b0 x1 y2");
}

TEST_F(Upgrading, AnOlderBuildLeavesTheSaveAlone) {
    Take("Ware", "ware_id name|1 a|2 b", 20);
    Ship("Ware", "ware_id name|1 a", 10);
    EXPECT_EQ(TakeShipped(save, shipped), Upgrade::SaveIsNewer);
    EXPECT_EQ(Held("Ware"), "a0 b0");
}

TEST_F(Upgrading, WhatAnUpgradeWouldUndoIsFound) {
    using Lines = std::vector<std::string>;
    Take("Ware", "ware_id name num*|1 a 1|2 NULL 2");
    // None of these is at risk: num is starred, kind is not in the file, and '' in place of NULL
    // does not count as a change.
    save.Execute("UPDATE Ware SET num = 9, kind = 9, name = coalesce(name, '')");
    save.Execute("INSERT INTO Ware (name) VALUES ('own')");
    EXPECT_EQ(ChangesAtRisk(save, shipped), Lines{});
    save.Execute("UPDATE Ware SET name = 'x' WHERE ware_id = 1");
    EXPECT_EQ(ChangesAtRisk(save, shipped),
              Lines{"play changes \"name\" (row 1 from 'a' to 'x'): mark it with * in Ware.tsv"});

    // Both rows have wave 1 and no key tells them apart, so the later report names the table
    // instead of a row.
    Take("Waves", "+wave size|1 5|1 6");
    EXPECT_EQ(ChangesAtRisk(save, shipped), Lines{});
    save.Execute("DELETE FROM Waves WHERE size = 6");
    EXPECT_EQ(ChangesAtRisk(save, shipped), Lines{"play changes the table Waves: it needs a key"});
}

}  // namespace
