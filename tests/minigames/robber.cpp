// The figures and the edit mode of the robber's scene.
#include "data/purse/EmpResource.h"
#include "engine/game.h"
#include "foundation/assets/ResourcesController.h"
#include "minigames/catcher/GameController.h"
#include "minigames/catcher/MapController.h"
#include "minigames/catcher/PlayerController.h"
#include "minigames/catcher/UIController.h"
#include "support/SceneTest.h"

namespace Orvane::Game::Lumbrell::Catcher {

// Plays the robber's scene by scripted taps and by direct calls to its controllers, and checks the
// robber, the guard, the props and the developers' edit mode. The purse is written to the database
// before the scene is entered, because the scene shows the amounts from there. Cells are tapped
// and compared by their place in the world, where odd rows are shifted by half a cell, so cell 4,5
// lies at (4.5, 5).
class Robber : public SceneTest {
protected:
    void SetUp() override {
        // Less than one whole piece, so the fire cannot be selected. The bombs get a fraction as
        // well, which is cut off when shown: 3.7 reads 3.
        DBController::DB().Execute("UPDATE EmpResource SET num = 0.9 WHERE prop_type = ?",
                                   BlockPropType::NaturePowerFire);
        DBController::DB().Execute("UPDATE EmpResource SET num = 3.7 WHERE prop_type = ?", BlockPropType::WeaponBomb);
        Enter("CatcherMain");
        RunSeconds(0.3);
    }
    // Plays a line of a script.
    static void Play(const std::string &line) { RunToEnd(ScriptLine(line)); }
    // Shows the developers' buttons, and asks for a grid of this size.
    static void AskForGrid(const std::string &rows, const std::string &columns) {
        UIController::Get()->editButtonObjs->SetActive(true);
        // The fields are there once the edit panel has been opened, so a repeated call must not
        // tap the button again.
        if (!Find("rows")) Play("tap text:编辑");
        Find("rows")->Get<InputField>()->Set(rows);
        Find("columns")->Get<InputField>()->Set(columns);
        Play("tap text:新建棋盘");
    }
};

TEST_F(Robber, PlansAnewOnlyWhenHisNextCellIsWalled) {
    const Ref<BlockRobber> robber = PlayerController::Player();
    Play("tap world 8 8");
    EXPECT_EQ(Vec2(robber->Position()), Vec2(4.5f, 5));
    // The first wall lay off his way. This one is put on the cell he would enter next, so he has
    // to choose another. Neighbouring cells are at most about 1.12 apart, so a distance below 1.2
    // means a single step.
    Play("tap world 4 4");
    EXPECT_NE(Vec2(robber->Position()), Vec2(4, 4));
    EXPECT_LT(Distance(robber->Position(), {4.5f, 5}), 1.2f);
    EXPECT_FALSE(robber->mapNode->isWall);
}

TEST_F(Robber, ThePropsAreSelectedButNotSpent) {
    Play("tap fire");
    EXPECT_FALSE(UIController::Get()->tf_flag->IsActive());
    Play("tap bombs");
    // The mark hangs under the prop that is selected, so its parent tells which one it is.
    EXPECT_EQ(UIController::Get()->tf_flag->Parent()->name, "bombs");
    EXPECT_EQ(Find("bombs")->GetBelow<Text>()->text, "3");
    Play("tap world 8 8");
    EXPECT_FLOAT_EQ(EmpResource::Get(BlockPropType::WeaponBomb)->num, 3.7f);
}

TEST_F(Robber, ASecondVisitShowsThePurseAsItIsNow) {
    DBController::DB().Execute("UPDATE EmpResource SET num = 12 WHERE prop_type = ?", BlockPropType::WeaponBomb);
    // The scene was entered once in SetUp with 3.7, so a number kept from that visit would show as
    // 3.
    Enter("CatcherMain");
    EXPECT_EQ(Find("bombs")->GetBelow<Text>()->text, "12");
}

TEST_F(Robber, ADeveloperBuildsRetypesAndWritesABoard) {
    EXPECT_FALSE(UIController::Get()->editButtonObjs->IsActive());
    const int cells = UIController::PhraseCount();
    // Empty, zero, too large and not a number: each must leave the old board as it is, with the
    // game still running.
    for (const char *size : {"", "0", "31", "四"}) AskForGrid("3", size);
    EXPECT_EQ(UIController::PhraseCount(), cells);
    EXPECT_EQ(GameController::Status(), GameStatus::Playing);

    AskForGrid("3", "4");
    RunSeconds(0.5);
    EXPECT_EQ(UIController::PhraseCount(), 12);
    // The middle of 4 columns and 3 rows is cell 2,1, and its odd row shifts it to 2.5.
    EXPECT_EQ(Vec2(PlayerController::Player()->Position()), Vec2(2.5f, 1));
    // The columns get two, three, four and five taps, and each tap changes the type once more. The
    // first exported row shows where they end: 1, 3, 2 and -1.
    for (int x = 0; x < 4; ++x)
        for (int taps = 0; taps < x + 2; ++taps) Play(Format("tap world {0} 0", x));
    Play("tap text:标边");
    Play("tap text:导出");
    EXPECT_EQ(UIController::Get()->tm_info->text, "\n,1,3,2,-1\n,1,1,1,1\n,1,1,1,1");
    EXPECT_EQ(MapController::Get()->board.noteBorders.size(), 10u);
    Play("expect no text 再来一局");
}

TEST_F(Robber, AWinThatIsWrittenClosesTheGuardAndOpensTheResult) {
    GameController::SetStatus(GameStatus::GameoverSuccessed);
    // A finished game does not go back to Playing by a plain request; the status stays that of the
    // win.
    GameController::SetStatus(GameStatus::Playing);
    EXPECT_EQ(GameController::Status(), GameStatus::GameoverSuccessed);
    // The result comes after a delay, so shortly before two seconds its button must not be there
    // yet.
    RunSeconds(1.9);
    EXPECT_FALSE(Find("next"));
    Play("tap next");
    Play("wait for text:已经是最后一关了！ 1");
    EXPECT_EQ(GameController::Status(), GameStatus::Playing);
}

TEST_F(Robber, FiguresFaceIgnoreRepeatsAndDie) {
    const Ref<BlockSoldier> guard = Find("guard")->Get<BlockSoldier>();
    std::string fired;
    for (int request = 0; request < 6; ++request) {
        // Stopped by hand before each request, so a speed above zero shows that this request
        // started the animation. The first does, the next four are ignored as repeats, and the
        // sixth starts it again.
        guard->animator->speed = 0;
        guard->PlayAnimator(PeopleStatus::WalkLeft, 1);
        fired += guard->animator->speed > 0 ? "x" : ".";
    }
    EXPECT_EQ(fired, "x....x");
    // Facing left is done by mirroring the figure, hence the negative scale.
    EXPECT_LT(guard->tf_root->LocalScale().x, 0);

    guard->PlayAnimator(PeopleStatus::SwordRight, 1);
    const Vec2 lunged = guard->Position();
    // Asked again during the stroke, it must not lunge a second time and drift further forward.
    guard->PlayAnimator(PeopleStatus::SwordRight, 1);
    EXPECT_EQ(Vec2(guard->Position()), lunged);
    RunSeconds(1);
    EXPECT_EQ(guard->Status(), PeopleStatus::IdleRight) << "a stroke at nobody is the last";

    // Of 10 points the first blow leaves 6, so the bar stands at 0.6. The second takes the rest,
    // returns true and destroys the figure.
    guard->InitHp(10);
    EXPECT_FALSE(guard->GetHurt(4, {}));
    EXPECT_FLOAT_EQ(guard->progressBar->value, 0.6f);
    EXPECT_TRUE(guard->GetHurt(6, {}));
    EXPECT_FALSE(guard);
}

TEST_F(Robber, AFigureWalksToAPlaceAndThenTakesTheWalksPose) {
    const Ref<BlockSoldier> guard = Find("guard")->Get<BlockSoldier>();
    guard->PlayMoving({3, 9, DirectionType::Left});
    // Still on the way, so the old pose has to be there. The direction given with the place is
    // taken up only on arrival.
    RunSeconds(0.5);
    EXPECT_EQ(guard->Status(), PeopleStatus::IdleRight);
    RunSeconds(0.6);
    EXPECT_FLOAT_EQ(guard->Position().x, 3);
    EXPECT_NEAR(guard->Position().y, 9, 0.1f);
    EXPECT_EQ(guard->Status(), PeopleStatus::WalkLeft);
}

TEST_F(Robber, ThePlayerFacesByItsAngleAndShowsHealthWhereItHasABar) {
    const Ref<PlayerController> player = PlayerController::Get();
    using enum DirectionType;
    // The side to the right reaches across zero: both 45 and 315 belong to it.
    for (const auto &[angle, side] :
         {std::pair{45.f, Right}, {90.f, Top}, {180.f, Left}, {270.f, Bottom}, {315.f, Right}}) {
        player->angle = angle;
        EXPECT_EQ(PlayerController::GetDirectionType(), side) << angle;
    }
    player->tx_info = NewObject("health")->Add<Label>();
    // Without a bar the label must stay untouched. With one, the share is rounded and not cut:
    // 0.756 gives 76%.
    PlayerController::DisplayProgressBar(0.5f);
    EXPECT_EQ(player->tx_info->text, "");
    player->progressBar = ResourcesController::GetProgressBar();
    PlayerController::DisplayProgressBar(0.756f);
    EXPECT_EQ(player->tx_info->text, "76%");
}

TEST_F(Robber, CellsToLookAtBelongToNoBoardAndMoveNobody) {
    const int cells = UIController::PhraseCount();
    // Adds a hundred cells to those of the running board. They are there to be looked at, so a
    // click on one must leave the robber on his first cell.
    GameController::Get()->Init();
    RunFrames(1);
    EXPECT_EQ(UIController::PhraseCount(), cells + 100);
    EXPECT_EQ(Vec2(Find("3-5")->Position()), Vec2(3.5f, 5));
    Find("3-5")->Get<BlockHexagon>()->OnClick();
    EXPECT_EQ(Vec2(PlayerController::Player()->Position()), Vec2(5, 6));
}

}  // namespace Orvane::Game::Lumbrell::Catcher
