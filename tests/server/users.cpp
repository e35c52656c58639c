// Guests, their sessions, and what the start of the game asks.
#include "app/ads/Ad.h"
#include "app/platform/AppVersion.h"
#include "data/player/EmpUser.h"
#include "engine/storage.h"
#include "server/sessions.h"

#include "ServerTest.h"

using namespace Orvane::Game::Lumbrell;

namespace {

class Guests : public ServerTest {
protected:
    // Whether the server knows this session of the device.
    bool Knows(const std::string &session) {
        // Later questions go out with this session too, as it is not put back. A test that needs
        // the old one has to keep a copy.
        sid = session;
        const int code = Ask("hero/get_resources").error_code;
        EXPECT_TRUE(code == 0 || code == int(RefusalCode::UnknownSession));
        return code == 0;
    }
};

TEST_F(Guests, KeepTheirRecentSessions) {
    const std::string first = sid;
    const int id = Login();
    const std::string second = sid;
    EXPECT_NE(second, first);
    Restart();
    EXPECT_TRUE(Knows(first));
    EXPECT_TRUE(Knows(second));
    EXPECT_FALSE(Knows(""));
    // The second login already counts, so these bring the sessions newer than the first to
    // KeptSessions. With a limit of 3 there would be four in all, and the oldest drops out while
    // the second is just kept.
    for (int i = 1; i < KeptSessions; ++i) EXPECT_EQ(Login(), id);
    EXPECT_FALSE(Knows(first));
    EXPECT_TRUE(Knows(second));

    dno = "another device";
    EXPECT_NE(Login(), id);
    // The session is still among those kept for the first device, but dno now names the other one:
    // a session is good only together with its device.
    EXPECT_FALSE(Knows(second));
}

TEST_F(Guests, ALoginThatIsSentAgainGetsTheSameSessionWhichIsStoredNowhere) {
    EXPECT_EQ(AskAgain<EmpUser>("users/login", {{"register_type", "tourist"}, {"c_sid", ""}}).sid, sid);
    EXPECT_EQ(Own().Int("SELECT count(*) FROM ServerSession"), 1);
    // SQLite's write-ahead log is searched as well, because fresh rows can still be there and not
    // yet in the main file. A file that does not exist counts as empty.
    for (const char *file : {"server.db", "server.db-wal"})
        EXPECT_EQ(DataFolder::Read(file).value_or("").find(sid), std::string::npos);
}

TEST_F(Guests, RegisterAgainWhenTheServersFileIsLost) {
    // The server has to let go of its database before the file is removed. Restart then begins
    // with an empty one, in which the old session is unknown but the device can log in anew.
    api.reset();
    DataFolder::Remove("server.db");
    Restart();
    EXPECT_FALSE(Knows(sid));
    Login();
    EXPECT_TRUE(Knows(sid));
}

TEST_F(Guests, ReportDevicesLevelsAndTasks) {
    for (const char *rooted : {"0", "1"})
        Ask("devices/active", {{"idfa", ""}, {"imei", ""}, {"rooted", rooted}, {"emulator", "0"}});
    // The second report of the device replaces its row instead of adding one.
    EXPECT_EQ(Own().Text("SELECT group_concat(rooted) FROM ServerDevice"), "1");
    // The highest level stays, so the 3 after the 5 changes nothing. 4294967303 is 2^32 + 7: cut
    // to 32 bits it would be 7 and wrongly beat the 5.
    for (const char *lv : {"2", "5", "3", "4294967303"}) Ask("users/report_lv", {{"type", "300"}, {"lv", lv}});
    EXPECT_EQ(Own().Text("SELECT group_concat(lv) FROM ServerLevel"), "5");

    EXPECT_EQ(Ask<ActiveTask>("hero/active_task", {{"type", "seven"}}).active_today_task_at, 0);
    now += Day;
    const auto tasks = Ask<ActiveTask>("hero/active_task", {{"type", "today"}});
    // The two times are kept apart: today's task takes the new time, while the other keeps that of
    // the day before.
    EXPECT_EQ(tasks.active_seven_task_at, now - Day);
    EXPECT_EQ(tasks.active_today_task_at, now);
    EXPECT_EQ(RefusalCode(Ask("hero/active_task", {{"type", "x"}}).error_code), RefusalCode::Field);
}

TEST_F(Guests, GetPlacementsAndReportVideos) {
    const auto list = Ask<ADModel>("ad_code_configs/get_list");
    ASSERT_FALSE(list.ad_code_configs.empty());
    EXPECT_EQ(list.ad_code_configs.front().code_id, "945002100");
    FormFields ad{{"adn_type", "2"}, {"ad_type", "1"}, {"code_id", "7"}, {"ecpm", ""},
                  {"is_click", "0"}, {"status", "1"},  {"act", "8002"},  {"scene_type", "800"}};
    EXPECT_EQ(Ask<AdResultModel>("ads/report", ad).adn_type, AdSource::GDT);
    // An empty act is refused and leaves no row, though an empty ecpm was accepted above.
    ad["act"] = "";
    EXPECT_EQ(RefusalCode(Ask("ads/report", ad).error_code), RefusalCode::Field);
    EXPECT_EQ(Own().Text("SELECT group_concat(act) FROM ServerAd"), "8002");
}

TEST_F(Guests, AreOfferedVersionsAndPages) {
    EXPECT_EQ(Ask<AppVersion>("versions/get").ver_code, "230707003");
    // The token is the running server's own. The new version is offered at once, and the package
    // has exactly the size that was set.
    Post("/control", {{"ver", "2.0"}, {"ver_code", "230707004"}, {"package_bytes", "2000"}, {"token", api->Token()}});
    EXPECT_EQ(Ask<AppVersion>("versions/get").ver_code, "230707004");
    EXPECT_EQ(api->Answer({"GET", "/package", "", ""}).body.size(), 2000u);
    EXPECT_NE(api->Answer({"GET", "/lumbrell/protocolPrivacy3.html", "", ""}).body.find("隐私"), std::string::npos);
    // A path that climbs out of the folder finds nothing, rather than a file beside it.
    EXPECT_EQ(api->Answer({"GET", "/lumbrell/../api.h", "", ""}).status, 404);
}

}  // namespace
