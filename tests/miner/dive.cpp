// Plays on small pieces of rock in the real scene. b g r y are colours, # is bronze, = ground, letters in Finds
// crystals and treasures, . nothing. Row 0 of a picture is row 1 of the level.
#include <gtest/gtest.h>

#include <sstream>

#include "data/DBController.h"
#include "empire/records/HallTask.h"
#include "empire/records/HallTaskChallenge.h"
#include "empire/records/TaskHelper.h"
#include "engine/draw.h"
#include "engine/game.h"
#include "engine/internal/world.h"
#include "engine/log.h"
#include "engine/time.h"
#include "miner/core/BlockGoldCoin.h"
#include "miner/core/DestoryManager.h"
#include "miner/core/GameController.h"
#include "miner/core/GameLogicController.h"
#include "miner/core/Helper.h"
#include "miner/core/MinerLevel.h"
#include "miner/core/Util.h"
#include "miner/player/ItemsController.h"
#include "miner/player/MinerBag.h"
#include "miner/player/MinerUser.h"
#include "miner/player/Player.h"
#include "miner/player/PlayerController.h"
#include "miner/player/PropsManager.h"
#include "miner/player/ScoreController.h"
#include "miner/ui/BagController.h"
#include "miner/ui/MinerGameOverController.h"
#include "miner/ui/UIController.h"
#include "support/SceneTest.h"

using namespace Orvane::Game::Lumbrell;
using namespace Orvane::Game::Lumbrell::Miner;
using Maps = MapsController;

namespace {

// Gives the kind behind a letter of a picture. A letter without a case counts as empty, just like
// the dot, so a mistyped picture yields a hole and not an error. Rock runs this table backwards,
// so a new letter has to be added to its list as well.
BlockType KindOf(char letter) {
    using enum BlockType;
    switch (letter) {
    case 'b': return block_Blue;
    case 'g': return block_Green;
    case 'r': return block_Red;
    case 'y': return block_Yellow;
    case '#': return block_Bronze;
    case '=': return block_Ground;
    case 'R': return diamond_Red;
    case 'E': return crystal_Energy_Red;
    case 'T': return Item_Stone;
    default: return empty;
    }
}

// Puts each test into the real mine. A test lays its rock with Dig, acts through Tap or SwipeTo,
// which send finger events to the PlayerController and then let game time run, and finally
// compares Rock, the miner and the bag. Nothing moves between two calls unless RunSeconds is
// called, so the waits are part of what is tested.
class MinerDive : public SceneTest {
protected:
    void SetUp() override {
        // A fixed seed comes before the scene is entered, so whatever the scene draws from Random
        // is the same on each run.
        Random::Seed(3);
        Enter("MinerMain");
        player = Player::Instance();
        // The guide would take part in the gestures of the tests. Those about the guide make one
        // of their own.
        if (const Ref<Object> guide = Find("MinerGuide")) Destroy(guide);
    }

    // Replaces the rock around the miner, who stands in a cell of it.
    void Dig(std::string_view picture, Index cell) {
        Maps::Clean();
        // Rows are split at white space, so an empty row has to be written with at least one dot;
        // two spaces in a row do not make one. A short row leaves the cells to its right empty.
        std::istringstream lines{std::string(picture)};
        int row = 1;
        for (std::string line; lines >> line; ++row)
            for (int x = 0; x < int(line.size()); ++x)
                if (const BlockType kind = KindOf(line[size_t(x)]); kind != BlockType::empty)
                    Maps::Put({x, row}, GameLogicController::Get()->GetBlock(kind), 1);
        // Without ground all the way down everything would fall.
        for (; row <= 20; ++row)
            for (int x = 0; x < Maps::W; ++x)
                Maps::Put({x, row}, GameLogicController::Get()->GetBlock(BlockType::block_Ground), 1);
        // The cell and the place in the world are kept separately, so both are set here and must
        // agree. The miner's cell should be a dot in the picture, since nothing clears it for him.
        player->X = cell.x;
        player->Y = cell.y;
        player->SetPosition({Maps::GetPosX(cell.x), Maps::GetPosY(cell.y) - 0.21f, -5});
        RunSeconds(0.1);
    }
    // The rock as it is now.
    std::string Rock(int rows) const {
        // Writes the rows in the form that Dig reads, but with the dots at the end of a row cut
        // off. An empty row shrinks to nothing and leaves only its separating space: four empty
        // rows above the ground read as four spaces and then ========.
        std::string text;
        for (int row = 1; row <= rows; ++row) {
            std::string line;
            for (int x = 0; x < Maps::W; ++x) {
                char letter = '.';
                // A kind that has no letter here also shows as a dot, so a dot means empty only
                // for rock made of these letters.
                for (const char known : std::string_view("bgry#=RET"))
                    if (KindOf(known) == Maps::KindAt(x, row)) letter = known;
                line += letter;
            }
            // For a row of dots find_last_not_of gives npos, and npos + 1 wraps to 0, which makes
            // the piece empty without a special case.
            text += line.substr(0, line.find_last_not_of('.') + 1) + (row < rows ? " " : "");
        }
        return text;
    }
    void Tap(Vec2 direction) {
        Pointer finger;
        // The direction is in world units, where y grows upwards while row numbers grow downwards:
        // {0, -1} strikes the row below him.
        finger.world = player->Position().xy() + direction;
        PlayerController::Instance()->On_SimpleTap(finger);
        RunSeconds(0.25);
    }
    void SwipeTo(int side) {
        const Swipe swipe = side < 0 ? Swipe::Left : Swipe::Right;
        Pointer finger;
        // The swipe is announced first, and then the same finger is moved one unit to the side. No
        // end is sent, and 1.3 seconds are enough for the step or jump to finish before anything
        // is compared.
        PlayerController::Instance()->On_SwipeStart(swipe, finger);
        finger.world.x += float(side);
        PlayerController::Instance()->On_Swipe(swipe, finger);
        RunSeconds(1.3);
    }
    static int Held(BlockType kind) {
        // A kind that was never picked up may have no row at all, which counts as none held.
        const auto row = MinerBag::GetItem(kind);
        return row ? row->num : 0;
    }

    Ref<Player> player;
};

TEST_F(MinerDive, ADiveBeginsAtTheTop) {
    EXPECT_EQ(Maps::CurrentLvId(), 1);
    EXPECT_EQ(player->health, 100);
    EXPECT_EQ(Maps::KindAt(3, 0), BlockType::empty) << "the first row is free";
    for (int x = 0; x < Maps::W; ++x) EXPECT_TRUE(Maps::At(x, 19)) << x;
    RunSeconds(3);
    EXPECT_NEAR(player->Position().y, -0.23, 0.04) << "he has fallen onto the rock";
    EXPECT_EQ(MinerUser::Data().play, 1);
}

// The blow hits the green block at (3, 2), which hangs together with (4, 2) and (4, 1), so three
// blocks go. The green one at (2, 1) touches none of them by a side and stays.
TEST_F(MinerDive, ABlowBreaksTheWholeGroup) {
    Dig("bbg.g grrgg bbrr# ========", {3, 1});
    Tap({0, -1});
    EXPECT_EQ(Rock(4), "bbg grr bbrr# ========");
    EXPECT_EQ(player->health, 99);
    // One blow, three blocks: AttackCount grows by the blow and AttackBlockCount by the size of
    // the group. The three blocks score 45, that is 15 apiece, while a group of four further down
    // scores 80, or 20 apiece.
    EXPECT_EQ(player->AttackCount, 1);
    EXPECT_EQ(player->AttackBlockCount, 3);
    EXPECT_EQ(MinerUser::getScore(), 45);
    Tap({0, 1});
    EXPECT_EQ(player->health, 99) << "a blow into the air costs nothing";
}

// Each blow costs a point of health, but AttackCount stays 0 until the fifth one breaks the
// bronze. The checks stand before the tap, so they see the state after blow - 1 blows.
TEST_F(MinerDive, AStoneTakesFiveBlows) {
    Dig("..#.. ===== ", {3, 1});
    for (int blow = 1; blow <= 5; ++blow) {
        EXPECT_EQ(Maps::KindAt(2, 1), BlockType::block_Bronze) << blow;
        EXPECT_EQ(player->AttackCount, 0);
        Tap({-1, 0});
    }
    EXPECT_EQ(Maps::KindAt(2, 1), BlockType::empty);
    EXPECT_EQ(player->health, 95);
    EXPECT_EQ(player->AttackCount, 1);
}

// Columns count from the left and rows downwards, so the jump onto the step goes from {3, 2} to
// {4, 1}, one column right and one row up. Where the way is barred, the target equals the start.
TEST_F(MinerDive, StepsAndJumps) {
    const struct {
        std::string_view what, rock;
        Index from;
        int side;
        Index to;
    } cases[] = {
        {"he walks on level ground", "........ ........ ========", {3, 2}, 1, {4, 2}},
        {"the edge holds him", "........ ........ ========", {0, 2}, -1, {0, 2}},
        {"he jumps onto a step", "........ ....g... ========", {3, 2}, 1, {4, 1}},
        {"a wall of two stops him", "....r... ....g... ========", {3, 2}, 1, {3, 2}},
        {"a crystal on the step is in the way", "....R... ....g... ========", {3, 2}, 1, {3, 2}},
        {"he jumps down one row", "........ gggg.... ========", {3, 1}, 1, {4, 2}},
    };
    for (const auto &[what, rock, from, side, to] : cases) {
        // Fresh rock and a fresh place for each case, so that no case depends on where the last
        // one ended.
        Dig(rock, from);
        SwipeTo(side);
        EXPECT_EQ(player->X, to.x) << what;
        EXPECT_EQ(player->Y, to.y) << what;
        EXPECT_NEAR(player->Position().x, Maps::GetPosX(to.x), 0.01) << what;
        EXPECT_NEAR(player->Position().y, Maps::GetPosY(to.y) - 0.23, 0.04) << what;
        // Moving costs no health, whether he walks, jumps or is stopped; so the value can be
        // compared after all the cases without filling it up.
        EXPECT_EQ(player->health, 100) << what;
    }
}

TEST_F(MinerDive, HeWalksAndTheCoinsFlyAtOnePace) {
    Dig("........ ........ ========", {3, 2});
    const float from = player->Position().x, way = Maps::Cell;
    player->PlayerDirection = PlayerDirection::right;
    player->Moveing();
    constexpr float Pace = 1.5f;
    for (const float share : {0.25f, 0.5f, 0.75f}) {
        // A cell takes way / Pace seconds, so each turn of the loop runs a quarter of that.
        // Looking at 25, 50 and 75 percent of the way tells a steady walk from one that only
        // arrives in time.
        RunSeconds(way / Pace / 4);
        EXPECT_NEAR(player->Position().x, from + way * share, 0.05f);
    }

    const Ref<Object> tile = NewObject("tile");
    tile->Add<BlockGoldCoin>()->setGoldCoin(1);
    const Ref<Object> coin = tile->Child(0);
    tile->Get<BlockGoldCoin>()->GatherGoldCoin();
    const float start = coin->LocalPosition().y;
    RunSeconds(0.5);
    // After half a second the coin has to be halfway from its start to a height of -3, with five
    // percent of the distance as tolerance. From 0, for example, that would be -1.5, give or take
    // 0.15.
    EXPECT_NEAR(coin->LocalPosition().y, (start - 3) / 2, std::abs(start + 3) * 0.05f);
}

// The first case jumps down a row and the second up a row. In both his cell must already be the
// target while he is still in the air, and must remain so after the landing.
TEST_F(MinerDive, InAJumpHeCountsAsLanded) {
    const struct {
        std::string_view rock;
        Index from, to;
    } cases[] = {{"........ gggg.... ========", {3, 1}, {4, 2}}, {"........ ....g... ========", {3, 2}, {4, 1}}};
    for (const auto &[rock, from, to] : cases) {
        Dig(rock, from);
        Pointer finger;
        PlayerController::Instance()->On_SwipeStart(Swipe::Right, finger);
        finger.world.x = 1;
        PlayerController::Instance()->On_Swipe(Swipe::Right, finger);
        // Short enough to catch him in the middle of the jump; SwipeTo would wait until it is
        // over.
        RunSeconds(0.2);
        PlayerController::Instance()->On_SwipeEnd(Swipe::Up, finger);
        EXPECT_EQ(player->getPlayerPosition(), to) << "the finger leaves the screen before he lands";
        RunSeconds(1.3);
        EXPECT_EQ(player->getPlayerPosition(), to);
    }
}

TEST_F(MinerDive, TheGuideTeachesFiveGestures) {
    Dig("...R.... ========", {0, 1});
    const Ref<Object> made = Instantiate("MinerGuide");
    const Ref<Helper> guide = made->Get<Helper>();
    RunSeconds(2.1);
    ASSERT_TRUE(guide->arrow->IsActive());
    // Dig put a crystal into this cell, so the guide must have laid a block over it.
    EXPECT_TRUE(Grid::IsBlock(Maps::KindAt(3, 1))) << "the first blows hit plain blocks";
    EXPECT_EQ(guide->textObject->text, "向左滑动") << "the bubble never shows without its words";

    using enum PlayerController::PlayerControlType;
    // Reports a gesture straight to the control log, without a finger event, and gives the guide a
    // moment to notice it.
    const auto make = [](PlayerController::PlayerControlType gesture) {
        PlayerController::Instance()->ControlLog(gesture);
        RunSeconds(0.1);
    };
    // A gesture that was not asked for leaves the step as it is. The right one takes it from 0 to
    // 2, so the step is not a plain count of gestures.
    make(SwipeRight);
    EXPECT_EQ(guide->helperControlStep, 0);
    make(SwipeLeft);
    EXPECT_EQ(guide->helperControlStep, 2);
    RunSeconds(1.1);
    EXPECT_EQ(guide->textObject->text, "向右滑动");
    make(SwipeRight);
    EXPECT_FALSE(guide->handObject);
    // Between the taps he has to walk once more.
    make(TapUp);
    EXPECT_EQ(guide->helperControlStep, 3);
    make(SwipeRight);
    EXPECT_EQ(guide->helperControlStep, 4);
    RunSeconds(2.1);
    EXPECT_EQ(guide->helpClick->LocalPosition().x, -1);
    make(TapLeft);
    EXPECT_EQ(guide->helperControlStep, 5);
    make(TapDown);
    // The reference turns false once its object has been destroyed, which is how the test sees the
    // guide go.
    EXPECT_FALSE(made) << "he has learnt it all";
}

TEST_F(MinerDive, TheGuideKeepsUpWithAQuickPupil) {
    const Ref<Helper> guide = Instantiate("MinerGuide")->Get<Helper>();
    RunSeconds(0.2);
    // This comes after 0.2 seconds, while the test above waits 2.1 before it looks for the arrow.
    // The later instruction must still appear complete, with its words, its hand and the hand's
    // full colour.
    PlayerController::Instance()->ControlLog(PlayerController::PlayerControlType::SwipeLeft);
    RunSeconds(5);
    EXPECT_EQ(guide->textObject->text, "向右滑动");
    EXPECT_GE(guide->handObject->LocalPosition().x, 1) << "the hand shows the way to the right";
    EXPECT_EQ(guide->handObject->Get<Sprite>()->colour, Palette::White);
}

// The red block rests on the green one, and two empty cells lie between them and the ground he
// stands on. Both fall on him, but the pair costs 10 points once, not 20, and neither remains in
// the rock.
TEST_F(MinerDive, ABlockFallsOnHisHead) {
    // The green one has just lost its support.
    Dig("...r.... ...g.... ........ ........ ========", {3, 4});
    RunSeconds(1.2);
    EXPECT_EQ(player->health, 100) << "it trembles first";
    RunSeconds(1.5);
    EXPECT_EQ(player->health, 90);
    EXPECT_EQ(Rock(5), "    ========") << "the whole column comes down";
    EXPECT_FALSE(player->IsPlayable()) << "he sees stars";
    RunSeconds(2);
    EXPECT_TRUE(player->IsPlayable());
    EXPECT_EQ(player->health, 90);
}

// In the first rock the blue pair lands in row 3, because the green block at (1, 4) holds it; the
// blue ones in row 4 touch it only by corners. In the second the gap is open, so the pair stops in
// row 4 between the two blue blocks, and the four of them break.
TEST_F(MinerDive, FourThatLandTogetherBreak) {
    Dig("........ .bb..... ........ bg.b.... gr.g.... ========", {7, 5});
    MinerUser::resetScore();
    RunSeconds(4);
    EXPECT_EQ(Rock(6), "  .bb bg.b gr.g ========");
    EXPECT_EQ(MinerUser::getScore(), 0);
    Dig("........ .bb..... ........ b..b.... g..g.... ========", {7, 5});
    RunSeconds(4);
    EXPECT_EQ(Rock(6), "    g..g ========");
    EXPECT_EQ(MinerUser::getScore(), 80);
}

TEST_F(MinerDive, NothingFallsBehindThePauseDialog) {
    Dig("........ ...g.... ........ ........ ========", {3, 4});
    GameController::SetPaused(true);
    EXPECT_EQ(GameController::Status(), GameStatus::Pause);
    // Longer than the 2.7 seconds in which the block of ABlockFallsOnHisHead has come down, so an
    // unpaused game would have cost him health by now.
    RunSeconds(5);
    EXPECT_EQ(player->health, 100);
    GameController::SetPaused(false);
    RunSeconds(3);
    EXPECT_EQ(player->health, 90);
}

TEST_F(MinerDive, NothingFallsBehindTheHelp) {
    Dig("........ ...g.... ........ ........ ========", {3, 4});
    // The same rock as for the pause dialog, but stopped through the button on the screen instead
    // of SetPaused.
    RunToEnd(ScriptLine("tap help"));
    RunSeconds(5);
    EXPECT_EQ(player->health, 100);
    RunToEnd(ScriptLine("tap close"));
    RunSeconds(3);
    EXPECT_EQ(player->health, 90);
}

// Each swipe takes him one cell further, over the diamond, the energy crystal and the stone. The
// red energy crystal adds 20 health and never enters the bag; Count then holds the diamond and
// ItemCount the stone.
TEST_F(MinerDive, FindsGoIntoTheBag) {
    player->health = 50;
    Dig("........ ...RET.. ========", {2, 2});
    SwipeTo(1);
    SwipeTo(1);
    EXPECT_EQ(player->health, 70) << "the red energy crystal works at once";
    SwipeTo(1);
    EXPECT_EQ(Held(BlockType::diamond_Red), 1);
    EXPECT_EQ(Held(BlockType::crystal_Energy_Red), 0);
    EXPECT_EQ(Held(BlockType::Item_Stone), 1);
    EXPECT_EQ(MinerBag::Count(), 1);
    EXPECT_EQ(MinerBag::ItemCount(), 1);
    EXPECT_EQ(Rock(3), "  ========");

    // Ten props fill the bag; treasures always fit.
    PropsManager::Instance()->Take(BlockType::diamond_Red, 9, true, false);
    Dig("........ ...RT... ========", {2, 2});
    SwipeTo(1);
    SwipeTo(1);
    // Nine more make ten with the diamond from before, so the one he walks over now is not added,
    // while the second stone is.
    EXPECT_EQ(MinerBag::Count(), 10);
    EXPECT_EQ(Held(BlockType::Item_Stone), 2);
}

// All five props meet the same rock, with the miner above column 3. The red one takes all the red
// blocks, the bronze one all the bronze, the purple one columns 0 to 6 of rows 2 to 4, and the
// gray one his own column. The black one changes nothing and is used up all the same.
TEST_F(MinerDive, PropsWork) {
    constexpr std::string_view rock = "........ rgrgr#rg rgrgr#rg rgrgr#rg rgrgr#rg rgrgr#rg ========";
    const struct {
        BlockType kind;
        std::string_view left;
    } cases[] = {
        {BlockType::diamond_Red, " .g.g.#.g .g.g.#.g .g.g.#.g .g.g.#.g .g.g.#.g ========"},
        {BlockType::diamond_Bronze, " rgrgr.rg rgrgr.rg rgrgr.rg rgrgr.rg rgrgr.rg ========"},
        // Three cells around the miner, the ground excepted.
        {BlockType::diamond_Purple, " .......g .......g .......g rgrgr#rg rgrgr#rg ========"},
        {BlockType::diamond_Gray, " rgr.r#rg rgr.r#rg rgr.r#rg rgr.r#rg rgr.r#rg ========"},
        // Of a colour that no block has.
        {BlockType::diamond_Black, " rgrgr#rg rgrgr#rg rgrgr#rg rgrgr#rg rgrgr#rg ========"},
    };
    for (const auto &[kind, left] : cases) {
        PropsManager::Instance()->Take(kind, 1, true, false);
        Dig(rock, {3, 1});
        const Ref<Object> button = PropsManager::Instance()->dicPropsItems[kind];
        if (!button) continue;
        button->Get<UIPropsItem>()->OnClick();
        // Before anything has time to fall.
        GameController::SetPaused(true);
        RunSeconds(1.2);
        GameController::SetPaused(false);
        // No time passes between the end of the pause and this look at the rock, so gravity has
        // had no chance to close the gaps.
        EXPECT_EQ(Rock(7), left) << EnumName(kind);
        EXPECT_EQ(Held(kind), 0) << EnumName(kind);
    }
    // Unlike the red energy crystal, the blue one waits in the bag until its button is pressed,
    // and then gives the same 20 points.
    player->health = 50;
    PropsManager::Instance()->Take(BlockType::crystal_Energy_Blue, 1, true, false);
    PropsManager::Instance()->dicPropsItems[BlockType::crystal_Energy_Blue]->Get<UIPropsItem>()->OnClick();
    EXPECT_EQ(player->health, 70);
}

// Takes a row of blocks away.
void Empty(int row) {
    for (int x = 0; x < Maps::W; ++x)
        if (const Ref<Block> block = Maps::At(x, row)) {
            // The object in the scene and the entry in the map are separate, so both have to go.
            DestoryManager::Instance()->destroyObj(block->object);
            Maps::DestroyDiamond({x, row});
        }
}

// Brings the miner to a row of blocks.
void GoDown(const Ref<Player> &player, int row) {
    // He passes through each row in turn, his own included, instead of leaping to the last. The
    // target row is emptied only at the end, when he is already there.
    for (int y = player->Y; y <= row; ++y) player->SetNewPosition(player->X, y);
    player->SetPosition({Maps::GetPosX(player->X), Maps::GetPosY(row) - 0.21f, -5});
    Empty(row);
}

// Reaching row 90 pays at once: 12 blows times 2, the number of the next level, make 24. The level
// itself changes only with the blow on the ground that follows.
TEST_F(MinerDive, ALevelIsPassedAndLeft) {
    player->AttackCount = 12;
    GoDown(player, 90);
    EXPECT_EQ(UIController::gold, 24) << "blows times the next level's number";
    EXPECT_EQ(MinerUser::Gold(), 24);
    ASSERT_TRUE(MinerLevel::PassLevelStatus(1));
    EXPECT_EQ(MinerLevel::GetLevel(1)->gold, 24);
    EXPECT_EQ(MinerLevel::GetLevel(1)->gold_grow, 180);
    RunSeconds(0.3);
    // The next level begins before the reward is shown: it is still that of the first.
    Tap({0, -1});
    EXPECT_EQ(Maps::CurrentLvId(), 2);
    EXPECT_EQ(MinerUser::Data().best_lv, 1);
    RunSeconds(2);
    ASSERT_TRUE(MinerGameOverController::Current());
    EXPECT_EQ(MinerGameOverController::Current()->rewardGold, 24);
    RunSeconds(6);
    // On the first level he stood at -0.23, so the second one begins 64 units further down in the
    // same world.
    EXPECT_NEAR(player->Position().y, -64.23, 0.04) << "he stands on the next level";
    EXPECT_EQ(player->AttackCount, 0);
    EXPECT_TRUE(Maps::At(0, 19));
    EXPECT_FALSE(Maps::At(0, 95));
}

// He is put just above his resting place in row 90, while his cell is still in row 89. The blow
// must then do what the landing would have done, and the landing that follows must not do it
// again.
TEST_F(MinerDive, ABlowOnTheGroundPassesTheLevelBeforeHeHasLanded) {
    player->AttackCount = 12;
    GoDown(player, 89);
    Empty(90);
    player->SetPosition({Maps::GetPosX(player->X), Maps::GetPosY(90) + 0.02f, -5});
    ZurezaDeru::HallTaskChallenge::Add();
    ZurezaDeru::TaskHelper::ChallengeTaskStart();
    ASSERT_EQ(ZurezaDeru::HallTask::UndoTaskNum(), 1);
    // Called directly and without letting time run before it, since even a short wait could let
    // him land first.
    PlayerController::Instance()->AttackDown();
    EXPECT_EQ(Maps::CurrentLvId(), 2);
    ASSERT_TRUE(MinerLevel::PassLevelStatus(1));
    EXPECT_EQ(ZurezaDeru::HallTask::UndoTaskNum(), 0) << "the court's challenge is answered, though he may leave now";
    RunSeconds(2.2);
    ASSERT_TRUE(MinerGameOverController::Current());
    EXPECT_EQ(MinerGameOverController::Current()->rewardGold, 24);
    RunSeconds(6);
    EXPECT_EQ(MinerLevel::GetLevel(1)->gold, 24) << "it was passed once";
    EXPECT_FALSE(MinerLevel::PassLevelStatus(2));
}

// The blow that would open the next level also takes his last point of health. Death wins: the
// level stays 1, even four seconds later.
TEST_F(MinerDive, TheLastBlowOnTheGroundEndsTheGame) {
    GoDown(player, 90);
    RunSeconds(0.3);
    player->health = 1;
    Tap({0, -1});
    EXPECT_EQ(GameController::Status(), GameStatus::GameOver);
    EXPECT_EQ(Maps::CurrentLvId(), 1);
    RunSeconds(4);
    EXPECT_EQ(GameController::Status(), GameStatus::GameOver);
    // A running game writes its rock into this field every few seconds; after the end it has to
    // stay empty.
    EXPECT_EQ(MinerUser::Data().level_datas, "");

    GameController::Instance()->GameRespawn();
    RunSeconds(2.5);
    EXPECT_EQ(GameController::Status(), GameStatus::Playing);
    EXPECT_EQ(player->health, 100);
    EXPECT_TRUE(player->IsPlayable());
}

// The last point of health is spent before he reaches the goal. The result must show the failure,
// yet the 12 blows are still paid with 24 gold.
TEST_F(MinerDive, WhoFallsDeadIntoTheGoalIsPaidAndMayStillBeRevived) {
    const auto gold = [] { return DBController::DB().Int("SELECT num FROM EmpResource WHERE prop_type = 5"); };
    // The gold is compared as a difference, because the table may hold some before the dive.
    const auto before = gold();
    player->AttackCount = 12;
    player->health = 1;
    player->useingEnergy();
    RunSeconds(1);
    GoDown(player, 90);
    RunSeconds(5);
    const Ref<MinerGameOverController> result = MinerGameOverController::Get();
    EXPECT_TRUE(result->contentFailedObj->IsActive());
    EXPECT_FALSE(result->contentSuccessObj->IsActive());
    EXPECT_EQ(gold() - before, 24);
}

TEST_F(MinerDive, TheScoreOnTheScreenIsGoneAfterARevival) {
    // Scored as a group of four blocks, which gives the 80 expected below.
    MinerUser::AddScore(4);
    player->health = 1;
    player->useingEnergy();
    RunSeconds(3);
    EXPECT_EQ(ScoreController::Instance()->scoreText->text, "80");
    MinerGameOverController::Get()->OnAdReviveFinished();
    RunSeconds(3);
    EXPECT_EQ(ScoreController::Instance()->scoreText->text, "0");
}

TEST_F(MinerDive, WhoIsRevivedStillHasTheCrystalsOfTheBar) {
    PropsManager::Instance()->Take(BlockType::crystal_Energy_Blue, 2, true, false);
    // The same button is kept through death and revival. The bag is empty after his death, yet one
    // press must work and leave one of the two crystals.
    const Ref<UIPropsItem> button = BagController::ListPropsItems.at(0);
    player->health = 1;
    player->useingEnergy();
    RunSeconds(3);
    EXPECT_EQ(MinerBag::Count(), 0);
    MinerGameOverController::Get()->OnAdReviveFinished();
    RunSeconds(3);
    player->health = 50;
    button->OnClick();
    EXPECT_EQ(player->health, 70);
    EXPECT_EQ(button->Number(), 1);
}

TEST_F(MinerDive, EveryLevelThatShipsHidesTreasure) {
    // Without this an empty table would pass, as the loop below would have nothing to check.
    ASSERT_TRUE(GameLogicController::dicLevelData.contains(1));
    for (const auto &[id, level] : GameLogicController::dicLevelData) EXPECT_GT(level.itemNum, 0) << "level " << id;
}

TEST_F(MinerDive, TheGameIsWrittenDownEveryFewSeconds) {
    Dig("........ ........ b.r..... ========", {3, 3});
    MinerUser::Data().level_datas.clear();
    RunSeconds(4);
    const std::string saved = DBController::DB().Text("SELECT level_datas FROM MinerUser");
    // Each row is saved as its number, a # and eight values, with -1 for an empty cell. Row 3 of
    // the picture, b.r....., therefore reads 0,-1,3 and then five times -1.
    EXPECT_TRUE(saved.starts_with("\n0#-1,-1,-1,-1,-1,-1,-1,-1,\n1#")) << saved;
    EXPECT_NE(saved.find("\n3#0,-1,3,-1,-1,-1,-1,-1,"), std::string::npos) << saved;
}

TEST_F(MinerDive, ScoreBecomesHealth) {
    player->health = 50;
    MinerUser::Data().score = 3999;
    ScoreController::Instance()->DisplayScoreEffectText(2);
    RunSeconds(3);
    // 3999 points give 3 of health. What is left over is not carried on: the score falls to 0 both
    // in memory and in the database.
    EXPECT_EQ(player->health, 53);
    EXPECT_EQ(MinerUser::getScore(), 0);
    EXPECT_EQ(DBController::DB().Int("SELECT score FROM MinerUser"), 0);
}

TEST_F(MinerDive, LevelsHideWhatTheirLineSays) {
    // The first line ends in a carriage return as well. The second has only three fields and is
    // dropped. The third names data twice, which adds up to one list, and its unknown field does
    // no harm.
    const LevelTable table = Util::ParseLevelData("id=3#data=0,0,1#diamond=10#energy=2#item=1\r\n"
                                                  "id=2#data=0,1#diamond=4\n"
                                                  "data=3#id=5#data=4#item=7#note=x\n");
    ASSERT_EQ(table.size(), 2u) << "a line needs four fields";
    EXPECT_EQ(table.at(3).diamondNum, 10);
    EXPECT_EQ(table.at(5).listLevel, (std::vector<std::string>{"3", "4"})) << "fields may stand before the id";

    // The small table takes the place of the loaded one, and the controller is reset before the
    // next Get, so that it works with level 3 of this table.
    GameLogicController::dicLevelData = table;
    GameLogicController::Reset();
    Maps::SetCurrentLvId(3);
    MinerUser::InitItem({{BlockPropType::NormalWood, 1}});
    const Ref<GameLogicController> logic = GameLogicController::Get();
    logic->InitLevelData();
    // Ten diamonds, two energy crystals and one item make 13 hidden things.
    EXPECT_EQ(logic->dictDiamonds.size(), 13u);
    int woods = 0;
    for (const auto &[cell, kind] : logic->dictDiamonds) {
        EXPECT_LT(cell.y, 90);
        woods += kind == BlockType::Item_Wood;
    }
    EXPECT_EQ(woods, 1) << "what somebody has ordered comes first";
    // Hiding the wood does not strike it off the list of orders.
    EXPECT_EQ(MinerUser::itemLists.size(), 1u);
}

// Angles are in degrees, turn from right over up, and run on to 270 for straight down instead of
// going negative. A tap on the miner himself has no direction and gives NaN.
TEST(MinerUtil, AnglesFromTheMinerToATap) {
    EXPECT_NEAR(Util::getAngle(1, 1, 2, 1), 0, 1e-9);
    EXPECT_NEAR(Util::getAngle(1, 1, 1, 2), 90, 1e-9);
    EXPECT_NEAR(Util::getAngle(1, 1, 0, 1), 180, 1e-9);
    EXPECT_NEAR(Util::getAngle(1, 1, 1, 0), 270, 1e-9);
    EXPECT_TRUE(std::isnan(Util::getAngle(1, 1, 1, 1)));
}

}  // namespace
