// The endpoints of the puzzles.
#include "minigames/sentence/SentenceLevelHelper.h"
#include "minigames/sheep/SheepLevelHelper.h"
#include "server/ServerTest.h"

namespace Orvane::Game::Lumbrell {

class PuzzleServer : public ServerTest {};

TEST_F(PuzzleServer, SentencesComeInPages) {
    const auto page = [&](const std::string &number) {
        return Ask<Sentence::SentenceLevelHelper>(Puzzles::SentenceLevelsApi, {{"page", number}, {"per_page", "100"}});
    };
    EXPECT_EQ(page("1").lists.size(), 100u);
    // Pages count from 1, so with 100 to a page the second begins at level (2 - 1) * 100 + 1 =
    // 101. A page past the end is empty, while page 0 is an error.
    EXPECT_EQ(page("2").lists.at(0).lv, 101);
    EXPECT_TRUE(page("9").lists.empty());
    EXPECT_LT(page("0").error_code, 0);
}

TEST_F(PuzzleServer, TheLastUploadIsTheLevel) {
    for (const char *layout : {"10101", "10101,10101\n10100,10101#10101"})
        EXPECT_EQ(Ask(Puzzles::SheepUploadApi, {{"lv", "1"}, {"place_datas", layout}}).error_code, 0);
    // An empty layout is refused and must leave the stored one as it was.
    EXPECT_LT(Ask(Puzzles::SheepUploadApi, {{"lv", "1"}, {"place_datas", ""}}).error_code, 0);
    // After a restart the list can come only from what was saved, not from the memory of the
    // server that took the upload.
    Restart();
    const auto list = Ask<DidodIv::SheepLevelHelper>(Puzzles::SheepLevelsApi, {{"page", "1"}, {"per_page", "100"}});
    EXPECT_EQ(list.levels.at(0).lv, 1);
    EXPECT_EQ(list.levels.at(0).place_datas, "10101,10101\n10100,10101#10101");
}

TEST_F(PuzzleServer, ReportsMoveOnlyTheirOwnPlayerOn) {
    Ask(Puzzles::SentenceReportApi, {{"is_pass", "0"}, {"lv", "9"}, {"ads", "0"}});
    Ask(Puzzles::SentenceReportApi, {{"is_pass", "0"}, {"lv", "3"}, {"ads", "0"}});
    const auto level =
        Ask<Sentence::SentenceLevel>(Puzzles::SentenceReportApi, {{"is_pass", "1"}, {"lv", "3"}, {"ads", "0"}});
    // Counts belong to a level: level 3 was played twice, lost once and won once, and the loss on
    // level 9 does not show here.
    EXPECT_EQ(std::tuple(level.play, level.successed, level.failed), std::tuple(2, 1, 1));
    // Only a pass moves the player on, to 3 + 1 = 4. The failed attempt at level 9 does not.
    EXPECT_EQ(Ask<Sentence::SentenceUser>(Puzzles::SentenceUserApi).lv, 4);
    // Login goes by dno, so another value makes another player, who begins at level 1.
    dno = "second device";
    Login();
    EXPECT_EQ(Ask<Sentence::SentenceUser>(Puzzles::SentenceUserApi).lv, 1);
}

}  // namespace Orvane::Game::Lumbrell
