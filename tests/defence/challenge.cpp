// The chain of idioms, played in the challenge by real drags and taps.
#include "data/purse/EmpResource.h"
#include "data/purse/EmpResourceHelper.h"
#include "defence/board/AreasController.h"
#include "defence/board/BoardHud.h"
#include "defence/board/chain/IdiomBoard.h"
#include "defence/board/chain/IdiomsController.h"
#include "defence/board/guides/Guide.h"
#include "defence/challenge/ChallengeLevel.h"
#include "defence/challenge/GameController.h"
#include "defence/challenge/GameOverController.h"
#include "empire/Db.h"
#include "engine/format.h"
#include "engine/game.h"
#include "engine/hand.h"
#include "engine/internal/events.h"
#include "foundation/util/AppConstant.h"
#include "support/SceneTest.h"

using namespace Orvane::Game::Lumbrell;
using namespace Challenge;
namespace Supply = Defence::IdiomsController;

namespace {

// Plays idiom chains in the challenge scene with a small dictionary, so that each test knows which
// words can follow. Begin trims the database first and enters the scene afterwards, since the
// board opens from those tables. Moves then go through the buttons at the bottom, by Drop, by taps
// or by script lines, and the results are read from the open cells, the level's record and the
// game status. Fractions of seconds count here, because hints, guides and defeats arrive with a
// delay.
class Chain : public SceneTest {
protected:
    // Enters a level with a dictionary of these idioms, of which the first opens.
    static void Begin(int idioms, int hints, const std::vector<std::string> &words, int level = 3) {
        // Deletes the idioms that don't occur in the joined list. The space between words keeps an
        // idiom from matching across the seam of two neighbours.
        Db().Execute("DELETE FROM idioms WHERE instr(?, word) = 0", Join(words, " "));
        Db().Execute("UPDATE idioms SET focus = CASE word WHEN ? THEN 10000 ELSE 1 END", words.front());
        // Fails when a listed word is missing from the dictionary. ASSERT leaves only Begin, so
        // the calling test still goes on.
        ASSERT_EQ(Db().Int("SELECT count(*) FROM idioms"), int(words.size()));
        Db().Execute("UPDATE ChallengeLevel SET lv = ?, best_lv = ?, idiom_num = ?", level, level - 1, idioms);
        Enter("ChallengeMain");
        AppConstant::hint = hints;
        RunSeconds(0.6);
    }

    // The point of the screen at which a character's button stands.
    static Vec2 ButtonOf(const std::string &character) {
        // Takes the first running button with this character. Its position counts from the middle
        // of the canvas, hence the added half screen.
        for (const Ref<DragingButton> &button : BoardHud::Get()->dragings)
            if (button->IsRunning() && button->characterText == character)
                return Canvas::Screen / 2 + button->Position().xy();
        throw std::runtime_error("no button shows " + character);
    }

    // Drags a character to a point of the world.
    static void Drop(const std::string &character, float x, float y) {
        RunToEnd(Hand::Drag(ButtonOf(character), Camera::WorldToScreen({x, y})));
    }

    // Runs a line of a script.
    static void Do(const std::string &line) { RunToEnd(ScriptLine(line)); }

    // How many cells are open.
    static size_t Open() { return IdiomBoard::Get()->Explorers().size(); }
};

// 安 links 国泰民安 to 安居乐业 and 转危为安, 业 leads on to 业精于勤, and 转 to 转败为胜. Tests that need another set of
// ways on pass their own list.
const std::vector<std::string> Crossing{"国泰民安", "安居乐业", "转危为安", "业精于勤", "转败为胜"};

TEST_F(Chain, ADragChoosesTheDirectionAndClicksFillTheRest) {
    Begin(2, 0, Crossing);
    // Three directions with three cells each. Once a drop has chosen a direction, only its three
    // remain.
    EXPECT_EQ(Open(), 9u);
    // With no direction chosen, a click has no cell to go to. The drop after it lands 0.7 above
    // the row and misses as well, so all nine stay open.
    RunToEnd(Hand::Tap(ButtonOf("为")));
    Drop("为", 1, 0.7f);
    EXPECT_EQ(Open(), 9u);

    Drop("为", 1.4f, 0);
    EXPECT_EQ(Open(), 3u);
    // A drag that misses is no click for the cell that waits.
    Drop("居", 4, -2);
    // The cells fill outwards from the crossing at (2, 0): 为 lies at (1, 0), so 危 goes to (0, 0)
    // and 转 to (-1, 0). Clicked the other way round, they would misspell the idiom.
    RunToEnd(Hand::Tap(ButtonOf("危")));
    RunToEnd(Hand::Tap(ButtonOf("转")));
    EXPECT_EQ(ChallengeLevel::IdiomFinishedNum(), 1);
    EXPECT_EQ(IdiomBoard::Get()->Dragon()->Cell(), (BoardCell{-1, 0}));
    const std::set<int> crossing{Idiom::SearchIdiom("国泰民安")->id, Idiom::SearchIdiom("转危为安")->id};
    // The 安 at (2, 0) belongs to both words, so its cell must carry both ids.
    EXPECT_EQ(AreasController::At({2, 0})->idiomIds, crossing);
}

TEST_F(Chain, TakingTheOnlyCharacterBackOpensEveryDirectionAgain) {
    Begin(2, 0, Crossing);
    Drop("转", 4, 0);
    // A tap on the filled cell takes its character back. As it was the only one, the choice of
    // direction goes with it and 3 open cells become 9 again.
    RunToEnd(Hand::TapWorld({4, 0}));
    EXPECT_EQ(Open(), 9u);
    Do("spell 3");
    EXPECT_EQ(ChallengeLevel::IdiomFinishedNum(), 1);
}

TEST_F(Chain, HintsNeverFillTheLastCell) {
    Begin(2, 2, Crossing);
    RunSeconds(1.1);
    EXPECT_TRUE(Supply::SetHintsIndexWord());
    EXPECT_TRUE(Supply::SetHintsIndexWord());
    EXPECT_FALSE(Supply::SetHintsIndexWord());
    // Each successful call gave one more character to both of these directions. Two of three cells
    // are then filled, and the last is left to the player.
    EXPECT_EQ(Supply::idiom_w1->HintWords().size(), 2u);
    EXPECT_EQ(Supply::idiom_w4->HintWords().size(), 2u);
    Do("spell 1");
    EXPECT_EQ(ChallengeLevel::IdiomFinishedNum(), 1);
}

TEST_F(Chain, TheFirstLevelOpensOnlyFramesThatAnIdiomFits) {
    Begin(1, 4, {"国泰民安", "转危为安"}, 1);
    // Of the two words only 转危为安 can continue from 安, so one direction opens instead of three.
    EXPECT_EQ(Open(), 3u);
    // (3, 0) lies in a direction that isn't open, so this drop changes nothing. The next one
    // finishes the word alone, as the hints have filled its other two cells.
    Drop("危", 3, 0);
    Drop("危", 0, 0);
    EXPECT_EQ(ChallengeLevel::IdiomFinishedNum(), 1);
}

TEST_F(Chain, AHintRingsEachLastCellAndItsButtonInOneColour) {
    Begin(2, 4, {"国泰民安", "安居乐业", "转危为安"}, 1);
    Do("tap bottom/hint");
    std::map<std::string, Colour> buttons;
    for (const Ref<DragingButton> &button : BoardHud::Get()->dragings)
        if (button->ring->IsRunning()) buttons[button->characterText] = button->ring->colour;
    // Each of the two possible words lacks one character, so exactly two buttons are ringed. This
    // must hold before the lookups with at(), which throw on a missing key.
    ASSERT_EQ(buttons.size(), 2u);
    EXPECT_NE(buttons.at("业"), buttons.at("危"));

    const IdiomBoard::Tiles cells = IdiomBoard::Get()->Explorers();
    ASSERT_EQ(cells.size(), 9u);
    for (const Ref<Character> &cell : cells) {
        EXPECT_EQ(cell->ring->IsRunning(), !cell->HasHint());
        if (cell->HasHint()) continue;
        // Only the left direction spells 转危为安 and waits for 危. The other two both continue with
        // 安居乐业 and share the colour of 业.
        EXPECT_EQ(cell->ring->colour, buttons.at(cell->direction == DirectionType::Left ? "危" : "业"));
    }
    Drop("危", 0, 0);
    EXPECT_FALSE(AreasController::At({0, 0})->Get<Character>()->ring->IsRunning());
}

TEST_F(Chain, ADeadEndLoses) {
    Begin(2, 4, {"国泰民安", "安居乐业"});
    // 安居乐业 uses up the dictionary while the level asks for two idioms, so no word is left to
    // continue with and the game is lost.
    Do("spell 1");
    EXPECT_EQ(GameController::Status(), GameStatus::GameoverFailed);
}

TEST_F(Chain, OfAMistakeAndAVictoryTheFirstEndCounts) {
    Begin(1, 4, Crossing);
    Do("misspell");
    // The mistake doesn't end the game at once, so the victory gets in first. The 5 seconds give
    // the defeat time to arrive, and still the record must show 1 success, 0 failures and level 3
    // + 1 = 4.
    Do("spell 1");
    RunSeconds(5);
    EXPECT_EQ(Db().Text("SELECT successed || ' ' || failed || ' ' || lv || ' ' || idiom_num FROM ChallengeLevel"),
              "1 0 4 5");
}

TEST_F(Chain, AMistakeDoesNotFollowIntoTheNextAttempt) {
    Begin(2, 4, Crossing);
    Do("misspell");
    Do("tap top/again");
    // Long enough for a defeat still pending from the old attempt to strike the new one.
    RunSeconds(2);
    EXPECT_EQ(GameController::Status(), GameStatus::Playing);
}

TEST_F(Chain, TheRewardIsPaidOnceAndAVideoMultipliesIt) {
    Begin(1, 4, Crossing);
    Do("spell 1");
    RunSeconds(3.5);
    const Ref<GameOverController> result = GameOverController::Current();
    const float gold = EmpResource::GoldValue(), land = EmpResourceHelper::LandValue();
    result->OnAdFinished();
    result->OnRewardGet();
    // A second finished video after the payment must add nothing. With a gold of 500 and an expand
    // of 2, the total stays (8000 + 500) * 2 = 17000.
    result->OnAdFinished();
    EXPECT_GE(result->expand, 2);
    EXPECT_NEAR(EmpResource::GoldValue() - gold, float((8000 + result->gold) * result->expand), 1);
    EXPECT_NEAR(EmpResourceHelper::LandValue() - land, float(result->area * result->expand), 1);
}

TEST_F(Chain, AReplayInTheSceneLeavesNothingOfTheOldBoard) {
    Begin(2, 4, Crossing);
    RunSeconds(3);
    GameController::Replay();
    // Counted with no frame in between, so the old blocks must be gone as soon as Replay returns.
    // What remains is as many as the opening idiom has characters.
    EXPECT_EQ(std::ranges::count_if(Roots(), [](const Ref<Object> &root) { return bool(root->Get<BaseBlock>()); }), 4);
}

TEST_F(Chain, TheBoardIsDraggedAndZoomedAndThePlayerFindsBack) {
    Begin(2, 4, Crossing);
    // Each drag pulls the board 800 points to the left, which moves the camera to the right, away
    // from the chain. The spelling below must work from there.
    for (int drags = 0; drags < 2; ++drags) RunToEnd(Hand::Drag({900, 900}, {100, 900}));
    EXPECT_GT(Camera::Main()->Position().x, 12);
    const float size = Camera::Main()->size;
    Events::Wheel({540, 900}, {0, 1});
    RunFrames(1);
    EXPECT_LT(Camera::Main()->size, size);
    Do("spell 1");
    EXPECT_EQ(ChallengeLevel::IdiomFinishedNum(), 1);
}

TEST_F(Chain, AGuideEndsWithItsScene) {
    Enter("ChallengeMain");
    RunSeconds(2.1);
    EXPECT_TRUE(Guide::IsAnyShown());
    Enter("ChallengeMain");
    // The new scene has had no time to open its own guide, so one still shown would be left over
    // from the old scene.
    EXPECT_FALSE(Guide::IsAnyShown());
}

TEST(Challenge, LongChainsGetFewerHints) {
    // The pairs stand on both sides of each limit: up to 16 finished idioms give 4 hints, up to 32
    // give 3, up to 64 give 2, and 65 gives none.
    for (const auto &[finished, hints] : {std::pair{16, 4}, {17, 3}, {32, 3}, {33, 2}, {64, 2}, {65, 0}})
        EXPECT_EQ(GameController::HintsAfter(finished), hints) << finished;
}

}  // namespace
