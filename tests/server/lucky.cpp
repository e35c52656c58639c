// What the server keeps of the slot machine.
#include "lucky/records/LuckyAssetHelper.h"
#include "lucky/records/LuckyLevel.h"
#include "lucky/records/LuckyUser.h"
#include "server/ServerTest.h"

namespace Orvane::Game::Lumbrell::Lucky {

namespace {

class LuckyEndpoints : public ServerTest {};

TEST_F(LuckyEndpoints, RunsCountForTheirThemeAndOnlyOnce) {
    const FormFields run = {
        {"lv", "2"}, {"best_spin", "4"}, {"copper", "900"}, {"status", "1"}, {"theme_code", "modern"}};
    EXPECT_EQ(Ask("lucky_levels/record_lucky_user_levels", run).error_code, 0);
    // The same run sent a second time must not count again: the copper below stays 900 and does
    // not become 1800.
    AskAgain("lucky_levels/record_lucky_user_levels", run);
    // Stored under "modern" and read under "wudalang", so both codes have to lead to the same
    // theme.
    EXPECT_EQ(Ask<LuckyUser>("lucky_levels/get_lucky_user", {{"theme_code", "wudalang"}}).copper, 900);
    const auto other = Ask<LuckyUser>("lucky_levels/get_lucky_user", {{"theme_code", "money"}});
    // A theme without runs still has a user with an id, only with no plays. An unknown theme is
    // refused.
    EXPECT_GT(other.id, 0);
    EXPECT_EQ(other.play, 0);
    EXPECT_LT(Ask("lucky_levels/get_lucky_levels", {{"theme_code", "nothing"}}).error_code, 0);
}

TEST_F(LuckyEndpoints, AnAssetNeverShrinks) {
    const auto store = [this](const char *type, const char *num) {
        return Ask("lucky_assets/store", {{"type", type}, {"name", "金烤炉"}, {"num", num}, {"mat_num", "16"}})
            .error_code;
    };
    EXPECT_EQ(store("20186", "4"), 0);
    // The smaller number is accepted without an error, but the 4 stays, as the list shows below.
    EXPECT_EQ(store("20186", "3"), 0);
    EXPECT_LT(store("7036", "9"), 0);
    const auto assets = Ask<LuckyAssetHelper>("lucky_assets/get", {{"theme_code", "wudalang"}}).lists;
    // The list has eight entries although only one asset was stored. The assertion stops the test
    // before it reads past a shorter list.
    ASSERT_EQ(assets.size(), 8u);
    EXPECT_EQ(assets[3].lk_asset_id, 4);
    EXPECT_EQ(assets[3].num, 4);
}

TEST_F(LuckyEndpoints, ANameIsKeptOnce) {
    for (int times = 0; times < 2; ++times)
        Ask("lucky_levels/add_data", {{"name", "奶瓶"}, {"lv", "1"}, {"theme_code", "money"}});
    // Own() looks into the server's own database, where the second identical request must not have
    // added a row.
    EXPECT_EQ(Own().Int("SELECT count(*) FROM ServerLuckyName"), 1);
}

}  // namespace

}  // namespace Orvane::Game::Lumbrell::Lucky
