// The boards of the word puzzles, where taps come at awkward moments or levels are unusual.
#include "engine/game.h"
#include "engine/internal/events.h"
#include "minigames/difference/DifferenceLevel.h"
#include "minigames/difference/wordPrefab.h"
#include "minigames/frame/ModeButton.h"
#include "minigames/sentence/GameController.h"
#include "minigames/sentence/GameOverController.h"
#include "minigames/xiehouyu/GameController.h"
#include "minigames/xiehouyu/UIController.h"
#include "support/SceneTest.h"

namespace Orvane::Game::Lumbrell {

class WordPuzzles : public SceneTest {
protected:
    // Deals a question, and gives the place of each block by its text.
    static std::map<std::string, Vec2> Deal(const std::string &question) {
        // The question must be in the table before the scene is entered, since the scene deals on
        // entry.
        DBController::DB().Execute("UPDATE SentenceLevel SET question = ? WHERE lv = 1", question);
        Enter("SentenceMain");
        RunSeconds(0.5);
        // Blocks are found by their text, so a question must not repeat a phrase: the later block
        // would replace the earlier one here.
        std::map<std::string, Vec2> places;
        for (const auto &block : Find("board")->GetAllBelow<Sentence::BlockPhrase>())
            places[block->TextValue()] = block->Position();
        RunSeconds(1);
        return places;
    }
    // What the blanks of the saying show, "_" for an empty one.
    static std::string Blanks() {
        std::string text;
        // Inactive views are skipped, so the text has one part for each blank in use.
        for (const auto &blank : Xiehouyu::UIController::Get()->answerViews)
            if (blank->object->IsActive()) text += blank->TextValue().empty() ? "_" : blank->TextValue();
        return text;
    }
    // Plays a line of a script.
    static void Play(const std::string &line) { RunToEnd(ScriptLine(line)); }
};

TEST_F(WordPuzzles, TwoPhrasesKeepTheirOrderAndWideOnesTheirRow) {
    auto places = Deal(" 白日  山 ");
    // Extra spaces must not make empty phrases. The check also guards the lookups below, because
    // [] on a map would add a missing phrase at a default place.
    ASSERT_EQ(places.size(), 2u);
    EXPECT_NEAR(places["白日"].x, -0.82f, 1e-4);
    EXPECT_NEAR(places["山"].x, 0.6f, 1e-4);
    EXPECT_EQ(places["山"].y, 2);

    places = Deal("一二三四五六七八 山");
    // Eight characters leave no room beside them, so the wide phrase is centred alone and the next
    // one goes a row down.
    EXPECT_EQ(places["一二三四五六七八"], Vec2(0, 2));
    EXPECT_EQ(places["山"], Vec2(0, 1));
}

TEST_F(WordPuzzles, ASentenceIsJudgedAsItWasDealtThoughADownloadComesLate) {
    Enter("SentenceMain");
    // This is a copy, so changing its answer does not touch the level in play until Add hands it
    // over.
    Sentence::SentenceLevel late = *Sentence::SentenceLevel::CurrentLevel();
    late.answer = "黄河入海流";
    Play("sentence right");
    // The new answer arrives after the last tap but before the verdict is shown. The sentence must
    // still count as right.
    Sentence::SentenceLevel::Add({late});
    Play("wait for text:组合成功！ 1.1");
}

TEST_F(WordPuzzles, TwoFingersOnNextMoveOnByOneLevel) {
    Enter("DifferenceMain");
    RunSeconds(0.5);
    Play("odd right");
    RunSeconds(3);
    // The button's centre is measured from the middle of the canvas, while touches count from a
    // corner of the screen, hence the added half screen.
    const Vec2 next = Find("next")->GetRect()->CanvasArea().Centre() + Canvas::Screen / 2;
    for (const int finger : {0, 1}) Events::Press(finger, next);
    RunFrames(1);
    // Both fingers let go in the same frame, which gives two clicks before the scene can change.
    // The level must go from 1 to 2, not to 3.
    for (const int finger : {0, 1}) Events::Release(finger, next);
    RunSeconds(0.5);
    EXPECT_EQ(Difference::DifferenceLevel::CurrentLevelId(), 2);
}

TEST_F(WordPuzzles, AReplayDropsTheResultThatWasDueAndDealsAnew) {
    Enter("SentenceMain");
    Play("sentence right");
    Play("wait for text:组合成功！ 1.1");
    // The success message is out but the result has not opened yet, so the replay has to cancel
    // something that is still due.
    Sentence::GameController::Replay();
    RunSeconds(3);
    Play("expect no text 下一关");
    // Three phrases again: the old blocks are gone and not added to.
    EXPECT_EQ(Sentence::UIController::PhraseCount(), 3);
    Play("sentence right");
    Play("wait for text:下一关 4");
}

TEST_F(WordPuzzles, TheResultSwitchesItsPanelsAndCountsOnlyMultiples) {
    Enter("SentenceMain");
    const Ref<Sentence::GameOverController> result = Sentence::GameOverController::Get();
    result->Show(true);
    result->IncreaseAnim(0, 9, Puzzles::IncreaseAnimType::gold, 1);
    // A little longer than the count of one second, so the final value is on show.
    RunSeconds(1.1);
    // Counting gold leaves the tip alone, so it still shows the sentence.
    EXPECT_EQ(result->tx_mainTip->text, "白日依山尽");
    result->IncreaseAnim(0, 4.9f, Puzzles::IncreaseAnimType::multiple, 1);
    RunSeconds(1.1);
    // The 4.9 is cut to 4, not rounded up.
    EXPECT_EQ(result->tx_mainTip->text, "膨胀了4倍 ");

    result->DisplayFailed();
    EXPECT_FALSE(result->contentMainObj->IsActive());
    result->DisplayMain(false);
    EXPECT_TRUE(result->contentMainObj->IsActive());
    // DisplayMain brings back the main panel that DisplayFailed hid, but with false it leaves the
    // success part hidden.
    EXPECT_FALSE(result->contentSuccessObj->IsActive());
}

TEST_F(WordPuzzles, ABlockOfAnotherPuzzleJoinsItsPanelAndAModeButtonLeadsToTheSentences) {
    Enter("XiehouyuMain");
    const auto block = Xiehouyu::XiehouyuResController::GetBlockPhrase();
    EXPECT_FLOAT_EQ(block->Display("一场空", 0), 1.88f);
    RunFrames(1);
    EXPECT_EQ(Xiehouyu::UIController::PhraseCount(), 1);
    block->Tapped({});
    EXPECT_EQ(Xiehouyu::UIController::PhraseCount(), 0);

    Instantiate("RedButton", Find("Canvas"))->Add<Sentence::SentenceButton>();
    // The button was added by hand and gets a frame to start before it is tapped.
    RunFrames(1);
    Play("tap RedButton");
    RunSeconds(0.5);
    Play("expect scene SentenceMain");
}

TEST_F(WordPuzzles, BrokenLevelsSaySo) {
    Database &db = DBController::DB();
    db.Execute("UPDATE SentenceLevel SET question = ''");
    db.Execute("DELETE FROM XiehouyuLevel");
    db.Execute("UPDATE DifferenceLevel SET word3 = ''");
    for (const char *scene : {"SentenceMain", "XiehouyuMain", "DifferenceMain"}) {
        Enter(scene);
        RunSeconds(0.3);
        Play("expect text 关卡数据错误！");
        // Long enough for a result to open, which must not happen on a level that could not be
        // dealt.
        RunSeconds(4);
        Play("expect no text 下一关");
    }
}

TEST_F(WordPuzzles, ABlankStaysReservedForTheCharacterInFlight) {
    Enter("XiehouyuMain");
    RunSeconds(0.5);
    Play("tap text:空");
    // While 空 flies to the first blank, taps on an empty blank and on the one it is heading for
    // must change nothing.
    Play("tap blank#3");
    Play("tap blank#1");
    ASSERT_EQ(Blanks(), "___") << "it is still on its way";
    // The first blank still shows nothing but is reserved, so 场 has to go to the second.
    Play("tap text:场");
    RunSeconds(1);
    EXPECT_EQ(Blanks(), "空场_");

    // 空 has landed, so this tap takes it back. 一 then fills the first blank and 空 the third, while
    // 场 stays where it is.
    Play("tap blank#1");
    Play("tap text:一");
    Play("tap text:空");
    Play("tap option#1");
    RunSeconds(1);
    EXPECT_EQ(Blanks(), "一场空");
    EXPECT_EQ(Xiehouyu::GameController::Status(), GameStatus::GameoverSuccessed);
}

TEST_F(WordPuzzles, NothingIsTakenBackWhileTheWinningCharacterFlies) {
    Enter("XiehouyuMain");
    RunSeconds(0.5);
    Play("tap text:一");
    Play("tap text:场");
    RunSeconds(1);
    Play("tap text:空");
    // The last character is decided but not landed. Taking back 一 now would undo a saying that is
    // already solved.
    Play("tap blank#1");
    ASSERT_EQ(Blanks(), "一场_") << "it is still on its way";
    RunSeconds(2);
    Play("expect text 下一关");
}

TEST_F(WordPuzzles, SkippingTheLastSayingStaysOnIt) {
    // The player is put on the last level before the scene is entered, so that skipping has
    // nowhere to lead.
    Xiehouyu::XiehouyuUser::Data().lv = Xiehouyu::XiehouyuLevel::GetLevels().back().lv;
    const std::string riddle = Xiehouyu::XiehouyuLevel::CurrentLevel()->riddle;
    Enter("XiehouyuMain");
    Play("tap text:跳过");
    Play("wait for text:已经是最后一关了！ 1");
    EXPECT_EQ(Xiehouyu::UIController::Get()->tx_riddle->text, riddle);
}

TEST_F(WordPuzzles, EveryDealIsOneGridWithOneOddCell) {
    Difference::DifferenceUser::Data().lv = 20;
    Enter("DifferenceMain");
    const auto level = Difference::DifferenceLevel::CurrentLevel();
    ASSERT_EQ(level->action_type, Difference::DifferenceActionType::Rotate);
    Play("odd wrong");
    const auto cells = Find("Canvas")->GetAllBelow<Difference::wordPrefab>(false);
    // Checked after a wrong tap: cells left over from an earlier deal would raise the count above
    // rows times columns.
    EXPECT_EQ(std::ssize(cells), level->rows * level->cols);
    EXPECT_EQ(std::ranges::count_if(cells, [](const auto &cell) { return cell->isAnswer; }), 1);
    RunSeconds(0.1);
    const float angle = cells[0]->wordText->object->LocalAngle();
    RunSeconds(1);
    // The two readings are a second apart, so the text must be turning by itself, without a tap.
    EXPECT_NE(cells[0]->wordText->object->LocalAngle(), angle);
}

}  // namespace Orvane::Game::Lumbrell
