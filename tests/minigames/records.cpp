// The level and player records of the puzzles, and their calls to the server.
#include "app/platform/LocalServer.h"
#include "engine/format.h"
#include "engine/game.h"
#include "foundation/net/HttpHelper.h"
#include "minigames/sentence/SentenceLevelHelper.h"
#include "minigames/sheep/SheepLevelHelper.h"
#include "minigames/xiehouyu/XiehouyuLevel.h"
#include "support/SceneTest.h"

namespace Orvane::Game::Lumbrell {

using DidodIv::SheepLevel;
using DidodIv::SheepLevelHelper;
using Sentence::SentenceLevel;
using Sentence::SentenceLevelHelper;
using Sentence::SentenceUser;
using Xiehouyu::XiehouyuLevel;

// Checks how the puzzles keep their levels and players in the database and what their helpers make
// of the server's replies. Downloaded rows go through Add, which merges them with the local ones,
// and Reset drops the cached levels so that later reads show what was stored. The server test runs
// against a local server that script lines set to refuse, to talk nonsense, to answer or to lose a
// reply, and the order of these lines matters, as each stays in force until the next.
class PuzzleRecords : public SceneTest {
protected:
    // A sentence as the server would send it.
    static SentenceLevel Downloaded(int lv, const std::string &question) {
        SentenceLevel level;
        // Differs from the id of the local row, so a merge that took the server's id would be
        // noticed.
        level.sentence_level_id = 77;
        level.lv = lv;
        level.question = question;
        level.answer = Replace(question, " ", "");
        return level;
    }
    // The options that are drawn for an answer.
    static std::string Options(const std::string &answer, const std::string &pool) {
        // Prepare draws the options from the answer and the pool. They are joined in the order in
        // which they would be shown.
        XiehouyuLevel level;
        level.answer = answer;
        level.idiom_refers = pool;
        level.Prepare();
        return Join(level.refers, "");
    }
};

TEST_F(PuzzleRecords, AMissingPlayerBeginsAndTheBestLevelOnlyRises) {
    DBController::DB().Execute("DELETE FROM SentenceUser");
    EXPECT_EQ(SentenceLevel::CurrentLevelId(), 1);
    SentenceUser::OnSuccessedUpgrade();
    EXPECT_EQ(SentenceUser::GetSentenceUser()->best_lv, 2);
    // The best level is put ahead of the current one. The next success raises lv from 2 to 3 and
    // must leave the 7 alone.
    SentenceUser::Data().best_lv = 7;
    SentenceUser::OnSuccessedUpgrade();
    const SentenceUser saved = *SentenceUser::GetSentenceUser();
    EXPECT_EQ(std::pair(saved.lv, saved.best_lv), std::pair(3, 7));
    EXPECT_EQ(saved.updated_at, TimeHelper::GetTimeStamp10());
}

TEST_F(PuzzleRecords, AMergeKeepsWhatIsLocalAndSkipsEmptyRows) {
    // Kept for comparison, as the empty row for level 2 must not touch it.
    const std::string second = SentenceLevel::GetLevel(2)->question;
    SentenceLevel::CurrentLevel()->play = 5;
    // One row that exists here, one without a question and one beyond the last level. The first
    // gives its answer but not its id or play count, the second is skipped, and the third is
    // added.
    SentenceLevel::Add({Downloaded(1, "一 二 三"), Downloaded(2, ""), Downloaded(151, "四 五 六")});
    SentenceLevel::Reset();
    const auto first = SentenceLevel::CurrentLevel();
    EXPECT_EQ(first->answer, "一二三") << "the row that was cached is not written over it";
    EXPECT_EQ(std::pair(first->sentence_level_id, first->play), std::pair(1, 5));
    EXPECT_EQ(SentenceLevel::GetLevel(2)->question, second);
    EXPECT_EQ(SentenceLevel::GetLevels().back().answer, "四五六");
    EXPECT_EQ(SentenceLevel::GetLevels().size(), 151u);
}

TEST_F(PuzzleRecords, OptionsKeepTheAnswerInItsOrder) {
    // Ten options: the three characters of the answer and seven of the ten wrong ones, with four
    // kinds of separators dropped. The pool's own 节 is not added, since only the answer is left
    // once the wrong ones are taken out.
    std::string options = Options("节节高", "甲,乙，丙；丁;戊己庚辛壬癸节");
    EXPECT_EQ(Utf8::Length(options), 10);
    EXPECT_TRUE(options.ends_with("高"));
    for (const std::string &wrong : Utf8::Characters("甲乙丙丁戊己庚辛壬癸")) options = Replace(options, wrong, "");
    EXPECT_EQ(options, "节节高");
    // The repeated 甲 counts once, and the 空 that is already the answer is not offered twice. An
    // answer of ten characters, as in the last case, leaves no room for wrong ones.
    EXPECT_EQ(Options("空", "甲,甲,空"), "甲空");
    EXPECT_EQ(Options("空", ",，;"), "空");
    EXPECT_EQ(Options("一二三四五六七八九十", "甲乙"), "一二三四五六七八九十");
}

TEST_F(PuzzleRecords, LevelsComeFromTheServerUnlessItRefuses) {
    Enter("BaseScene");
    LocalServer::Start();
    // The login is sent from the reply to the activation, so the two cannot overtake each other.
    HttpHelper::DeviceActive([](bool, const std::string &) { HttpUserHelper::UserRegisterOrLogin([](auto &&...) {}); });
    RunSeconds(1);
    std::vector<std::string> heard;
    // Three outcomes can be told apart: no reply at all, a reply with a reason, and a success with
    // an empty reason. Two successes therefore join to a single bar.
    const auto hear = [&](const BaseModel *reply) { heard.push_back(reply ? reply->error_reason : "nothing"); };
    const auto download = [&] {
        heard.clear();
        SheepLevelHelper::GetLevels(1, 100, hear);
        RunSeconds(1);
        SentenceLevelHelper::GetLevels(1, 100, hear);
        RunSeconds(1);
        return Join(heard, "|");
    };
    SheepLevelHelper::SubmitSheepEditorData("10101,10101,10101", 1);
    RunSeconds(1);
    // Removed here so that its return below can only come from the download.
    DBController::DB().Execute("DELETE FROM SentenceLevel WHERE lv = 5");

    // The two helpers differ on a refusal: the sheep's hands over nothing, while the sentence's
    // passes the server's reason on.
    RunToEnd(ScriptLine("server refuse * 维护中"));
    EXPECT_EQ(download(), "nothing|维护中");
    RunToEnd(ScriptLine("server nonsense *"));
    EXPECT_EQ(download(), "nothing|nothing");
    EXPECT_FALSE(SentenceLevel::GetLevel(5));

    RunToEnd(ScriptLine("server answer *"));
    EXPECT_EQ(download(), "|");
    EXPECT_TRUE(SentenceLevel::GetLevel(5));
    EXPECT_EQ(SheepLevel::CurrentLevel()->place_datas, "10101,10101,10101");

    int passes = 0, nextLevel = 0;
    RunToEnd(ScriptLine("server lose sentence_user_levels/report"));
    SentenceLevelHelper::SentenceUsersLevelsReport(1, 4, 0, [&](const auto &level) { passes = level.successed; });
    // Long enough for the report to be sent again after its first reply was lost.
    RunSeconds(10);
    SentenceUser::GetSentenceUsers([&](const SentenceUser &user) { nextLevel = user.lv; });
    RunSeconds(1);
    EXPECT_EQ(passes, 1) << "a report that is sent again counts once";
    EXPECT_EQ(nextLevel, 5);
    LocalServer::Stop();
}

TEST_F(PuzzleRecords, ABoardWithoutCardsReplacesNoLevel) {
    const std::string shipped = SheepLevel::GetLevel(1)->place_datas;
    // Add has to turn both layouts away, the one without a grid and the one with full rows.
    for (const char *layout : {"\n#\n", "10100,10100\n10100,10100"}) {
        SheepLevel upload;
        upload.lv = 1;
        upload.place_datas = layout;
        SheepLevel::Add({upload});
        EXPECT_EQ(SheepLevel::GetLevel(1)->place_datas, shipped);
    }
}

}  // namespace Orvane::Game::Lumbrell
