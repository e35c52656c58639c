// The copy of a level, and the report of a run.
#include "ServerTest.h"

#include "hero/data/HeroEquipment.h"
#include "hero/data/HeroLevel.h"

using namespace Orvane::Game::Lumbrell;

namespace {

// Sends reports of won runs. An empty list of pieces is a valid report, so tests about levels pass
// "".
class HeroRuns : public ServerTest {
protected:
    // Reports a long win of a level with these pieces.
    Hero::HeroEquipments Report(const std::string &equipment, int lv = 1) {
        // The duration is sent with a comma between the thousands, and the server must store it as
        // 1235.
        return Ask<Hero::HeroEquipments>("hero_level/pass_level", {{"status", "1"},
                                                                   {"region_type", "0"},
                                                                   {"lv", std::to_string(lv)},
                                                                   {"sub_lv", "1"},
                                                                   {"revive", "0"},
                                                                   {"ad", "0"},
                                                                   {"duration", "1,235"},
                                                                   {"killed", "9"},
                                                                   {"land", "0"},
                                                                   {"popul", "0"},
                                                                   {"food", "0"},
                                                                   {"equipment", equipment}});
    }
};

TEST_F(HeroRuns, ALevelComesWithItsWavesAndKeepsTheEnergysTime) {
    // Below 30 the energy is still growing, so the reply carries the time of the purse's row,
    // 1234. At 30 it is full, and the reply carries the present time.
    for (const auto &[energy, time] : {std::pair{12, 1234}, {30, now}}) {
        Player().Execute("UPDATE EmpResource SET num = ?, updated_at = 1234 WHERE prop_type = ?", energy,
                         BlockPropType::MainEnergy);
        const auto level = Ask<Hero::HeroLevel>("hero_level/get", {{"lv", "2"}});
        EXPECT_EQ(level.created_at, time);
        EXPECT_EQ(level.hero_level_enemies.at(0).lv, 2);
    }
    EXPECT_LT(Ask("hero_level/get", {{"lv", "999"}}).error_code, 0);
}

TEST_F(HeroRuns, PiecesGetIdsThatThePlayerDoesNotHoldYet) {
    // The device holds 40 as its highest id, so the new pieces must start at 41 or they would
    // clash with it. One piece and two of another type make 41, 42 and 43, in the order of the
    // report. The spaces in the text belong to the test: the reader has to accept them.
    Player().Execute("INSERT INTO HeroEquipment (id, type) VALUES (40, 80032)");
    const auto pieces = Report(R"([ { "prop_type":80152,"num":1 }, { "prop_type":80312,"num":2 }])").list;
    ASSERT_EQ(pieces.size(), 3u);
    EXPECT_EQ(pieces[0].id, 41);
    EXPECT_EQ(pieces[2].id, 43);
    EXPECT_EQ(pieces[2].type, BlockPropType::CloakLPNormal);
    EXPECT_EQ(Own().Int("SELECT duration FROM ServerHeroRun"), 1235);
}

TEST_F(HeroRuns, AReportOfWhatCannotDropLeavesNothingBehind) {
    // In turn: a piece that does not drop, a thing that is no piece, a count of none, a count far
    // too large, and a text that breaks off.
    for (const char *equipment : {R"([{"prop_type":80157,"num":1}])", R"([{"prop_type":5,"num":1}])",
                                  R"([{"prop_type":80152,"num":0}])", R"([{"prop_type":80152,"num":9999}])", "[{"})
        EXPECT_LT(Report(equipment).error_code, 0) << equipment;
    // The inner query counts the pieces and the outer one adds the runs, so a single 0 covers both
    // tables.
    EXPECT_EQ(Own().Int("SELECT (SELECT count(*) FROM ServerPiece) + count(*) FROM ServerHeroRun"), 0);
}

TEST_F(HeroRuns, ALevelIsReportedOnlyOnceTheServerOrTheDeviceKnowsItToBeOpen) {
    for (const int lv : {2, 84}) EXPECT_EQ(Report("", lv).error_reason, "未解锁关卡！") << lv;
    EXPECT_LT(Ask("hero_level/get_key", {{"lv", "84"}, {"key_num", "1"}}).error_code, 0);
    EXPECT_EQ(Own().Int("SELECT count(*) FROM ServerHeroRun"), 0);
    // Each reported win opens the next level, and a level that is won may be played again. Level 3
    // is left out on purpose, so the server has no reason of its own to open level 4.
    for (const int lv : {1, 2, 1}) EXPECT_EQ(Report("", lv).error_code, 0) << lv;
    EXPECT_LT(Report("", 4).error_code, 0);
    // The win of level 3 has opened level 4 on the device, and its report was lost.
    Player().Execute("UPDATE HeroLevel SET locked = 0 WHERE lv = 4");
    EXPECT_EQ(Report("", 4).error_code, 0);
}

}  // namespace
