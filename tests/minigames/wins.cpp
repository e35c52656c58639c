// A level that is won stays won, whatever the player does next.
#include "data/DBController.h"
#include "engine/game.h"
#include "minigames/difference/GameController.h"
#include "minigames/sentence/GameController.h"
#include "minigames/sheep/GameController.h"
#include "minigames/xiehouyu/GameController.h"
#include "support/SceneTest.h"

namespace Orvane::Game::Lumbrell {

namespace {

struct Puzzle {
    std::string scene, userTable, solve;
    int (*levelOnBoard)();
    // What leads away from the board before the result is shown.
    std::vector<std::string> exits;
};

// The number on the board of a puzzle's game.
template <class Game> int LevelOnBoard() { return Game::PlayedLevel()->lv; }

const Puzzle Four[] = {
    {"SheepMain", "SheepUser", "tiles play", LevelOnBoard<DidodIv::GameController>, {"tap home", "tap again"}},
    {"SentenceMain", "SentenceUser", "sentence right", LevelOnBoard<Sentence::GameController>, {"tap home"}},
    {"XiehouyuMain",
     "XiehouyuUser",
     "saying right",
     LevelOnBoard<Xiehouyu::GameController>,
     {"tap home", "tap replay", "tap skip"}},
    {"DifferenceMain", "DifferenceUser", "odd right", LevelOnBoard<Difference::GameController>, {"tap home"}},
};

}  // namespace

class PuzzleWins : public SceneTest {
protected:
    // Three equal cards on every board of the tiles.
    void SetUp() override { Db().Execute("UPDATE SheepLevel SET place_datas = '10101,10101,10101'"); }

    static Database &Db() { return DBController::DB(); }
    static void Play(const std::string &line) { RunToEnd(ScriptLine(line)); }
    // The level that is stored for a puzzle's player.
    static int StoredLevel(const Puzzle &puzzle) { return int(Db().Int("SELECT lv FROM " + puzzle.userTable)); }
    // Solves the level on the board, and lets some time pass after the last tap.
    static void Win(const Puzzle &puzzle, double seconds) {
        Enter(puzzle.scene);
        RunSeconds(0.1);
        Play(puzzle.solve);
        RunSeconds(seconds);
    }
    // Whether the result is on show.
    static bool IsResultOpen() { return bool(Find("panel/next")); }
};

TEST_F(PuzzleWins, NoWayOutAfterTheLastTapLosesOne) {
    constexpr double Step = 0.25;
    for (const Puzzle &puzzle : Four) {
        int wins = 0;
        for (const std::string &exit : puzzle.exits)
            for (double seconds = 0;; seconds += Step) {
                Win(puzzle, seconds);
                EXPECT_EQ(StoredLevel(puzzle), ++wins + 1) << puzzle.scene << " after " << seconds;
                if (IsResultOpen()) break;
                Play(exit);
                RunSeconds(0.5);
                EXPECT_EQ(StoredLevel(puzzle), wins + 1) << puzzle.scene << ", " << exit << " after " << seconds;
            }
        EXPECT_GT(wins, 3) << puzzle.scene;
    }
    EXPECT_EQ(Db().Int("SELECT count(*) FROM XiehouyuLevel WHERE status = 1 AND lv < (SELECT lv FROM XiehouyuUser)"),
              Db().Int("SELECT lv - 1 FROM XiehouyuUser"))
        << "every saying is marked as passed, none as skipped";
}

TEST_F(PuzzleWins, ATapOnABlankThatAwaitsItsCharacterLosesNone) {
    Enter("XiehouyuMain");
    RunSeconds(0.5);
    for (const char *target : {"text:一", "text:场", "blank#2", "text:空"}) Play(std::string("tap ") + target);
    EXPECT_EQ(Db().Int("SELECT lv FROM XiehouyuUser"), 2);
}

TEST_F(PuzzleWins, TheResultNamesTheWonLevelAndItsButtonsOnlyLeadOn) {
    for (const Puzzle &puzzle : Four)
        for (const int level : {1, 2}) {
            Win(puzzle, 4);
            ASSERT_TRUE(IsResultOpen()) << puzzle.scene;
            Play("expect text 第" + std::to_string(level) + "关");
            EXPECT_EQ(StoredLevel(puzzle), level + 1);
            Play(level == 1 ? "tap panel/next" : "tap panel/leave");
            RunSeconds(0.5);
            EXPECT_EQ(StoredLevel(puzzle), level + 1);
            if (level == 1) { EXPECT_EQ(puzzle.levelOnBoard(), 2) << puzzle.scene; }
        }
}

}  // namespace Orvane::Game::Lumbrell
