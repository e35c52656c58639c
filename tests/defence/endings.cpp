// What meets the end of a battle: a second event in the same moment, a late finger or video, and the next game.
#include "data/player/EmpUser.h"
#include "data/purse/EmpResource.h"
#include "data/purse/EmpResourceHelper.h"
#include "data/purse/EmpResourceUseHelper.h"
#include "defence/CourtLink.h"
#include "defence/battle/EnemysController.h"
#include "defence/battle/GameController.h"
#include "defence/battle/KingController.h"
#include "defence/board/chain/NextMove.h"
#include "defence/board/guides/Guide.h"
#include "defence/script/Defender.h"
#include "defence/script/Stage.h"
#include "defence/ui/hud/UIController.h"
#include "defence/ui/menus/WeaponInfoController.h"
#include "defence/ui/results/CityGameOverController.h"
#include "defence/ui/results/GameOverController.h"
#include "defence/units/BlockSoldier.h"
#include "empire/army/DefenseLevel.h"
#include "empire/sim/GameController.h"
#include "engine/game.h"
#include "engine/hand.h"
#include "support/SceneTest.h"

using namespace Orvane::Game::Lumbrell;
using namespace Defence;

namespace {

// Does a line of a script.
void Do(const std::string &line) { RunToEnd(ScriptLine(line)); }

// Brings battles to their end and then lets something else happen: a finger lifted, a video
// finishing, a second result, a change of scene. Begin equips the player and enters a level, and
// most tests then set the final status directly instead of fighting for it. What counts is what
// stays afterwards, so the tests let more time run before they read the purse, each level's own
// record and the dialogs shown. Gold is checked twice over, as the total in the purse and as the
// earn_gold of the level it belongs to.
class Endings : public SceneTest {
protected:
    // Enters a level without its waves, with what the levels before it grant.
    static void Begin(int level) {
        Defender::Equip(level);
        RunToEnd(Stage::Enter(level));
    }

    // Leaves nothing to be done for the victory.
    static void ClearField() {
        // Sets only the conditions of a victory: all idioms done and the last wave reached. The
        // status itself is left alone, so the game has to find the victory by itself.
        DefenseLevel::IdiomFinishedNum = DefenseLevel::IdiomNum();
        DefenseLevel::WaveId = DefenseLevel::WavesTotal();
        GameController::SetWaves(WaveStatus::CREATE_ENEMY);
    }

    // Drags a button to a place of the world, and lets go only after the battle is lost.
    void DropAfterDefeat(const Ref<Component> &button, Vec2 place) {
        Hand::Press(Canvas::Screen / 2 + button->Position().xy());
        RunFrames(2);
        Hand::Move(Camera::WorldToScreen(place));
        RunFrames(2);
        // The defeat falls while the finger is still down, with frames on either side so that both
        // the drag and the end are taken in before the release.
        GameController::SetStatus(GameStatus::GameoverFailed);
        RunFrames(2);
        // The place is converted again because the camera may have moved since the defeat. The
        // seconds that follow let a late effect of the drop show itself.
        Hand::Release(Camera::WorldToScreen(place));
        RunSeconds(3);
    }
};

TEST_F(Endings, ACharacterDroppedAfterTheEndOpensNothingOverTheResult) {
    Begin(1);
    Do("spell 1");
    RunSeconds(4);
    // Takes a move that would really fit, so the drop fails only because the battle is over. If
    // there is no such move, value() throws and the test fails here.
    const NextMove move = NextMove::Find().value();
    DropAfterDefeat(move.button, move.cell->Position());
    EXPECT_EQ(DefenseLevel::IdiomFinishedNum, 1);
    EXPECT_FALSE(WeaponsInfo::WeaponInfoController::IsShowed());
}

TEST_F(Endings, ASoldierDroppedAfterTheEndStaysInTheBarracks) {
    Begin(4);
    RunSeconds(2);
    DropAfterDefeat(UIController::Get()->soliderNumValue, {-1.2f, 2.2f});
    EXPECT_FALSE(FindFirst<BlockSoldier>());
}

TEST_F(Endings, TheLastEnemyWhoKillsTheKingWinsNothing) {
    Begin(2);
    // With the idioms done, the death of the last enemy would be enough for a victory. The king
    // has 1 hp, so that enemy's blow ends the battle the other way at the same time.
    DefenseLevel::IdiomFinishedNum = DefenseLevel::IdiomNum();
    KingController::Get()->hp = 1;
    Do("stage wave warrior=1");
    Do("wait for text:兵败求和 40");
    // Leaves room for a victory that comes after the defeat. The record must still show no success
    // and a single failure, not one of each.
    RunSeconds(15);
    EXPECT_EQ(GameController::Status(), GameStatus::GameoverFailed);
    EXPECT_EQ(DefenseLevel::GetLevel(2)->successed, 0);
    EXPECT_EQ(DefenseLevel::GetLevel(2)->failed, 1);
}

TEST_F(Endings, HomeWaitsForAVictoryThatIsEarned) {
    Begin(2);
    ClearField();
    // The victory is due but not yet declared, and leaving now must not lose it: its result has to
    // appear after the tap.
    Do("tap home");
    Do("wait for text:守城告捷 5");
}

TEST_F(Endings, AResultClosesAGuideAndTheFirstDialogOfASecondBattle) {
    Begin(1);
    RunSeconds(3);
    ASSERT_TRUE(Guide::IsAnyShown());
    GameController::SetStatus(GameStatus::GameoverFailed);
    // No frame runs between the status and this check, so the guide must close within SetStatus
    // itself.
    EXPECT_FALSE(Guide::IsAnyShown());
    Do("tap accept");
    Do("tap retry");
    RunSeconds(0.5);
    Do("tap weapons");
    EXPECT_TRUE(BaseDialogController::IsDialogShowed());
    // The same in a battle reached by retry, where the dialog was opened anew and has to be closed
    // by the second result as well.
    GameController::SetStatus(GameStatus::GameoverFailed);
    EXPECT_FALSE(WeaponsInfo::WeaponInfoController::IsShowed());
}

TEST_F(Endings, AVideoThatEndsInTheNextBattlePaysNothingMore) {
    Begin(1);
    GameController::SetStatus(GameStatus::GameoverSuccessed);
    Do("ad 4");
    Do("tap double");
    // Collects the reward while the video still runs. The gold is read after that, so whatever the
    // video added later would show as a difference.
    CityGameOverController::Current()->OnRewardGet();
    const float gold = EmpResource::GoldValue();
    RunToEnd(Stage::Enter(2));
    RunSeconds(40);
    EXPECT_EQ(EmpResource::GoldValue(), gold);
    EXPECT_EQ(DefenseLevel::GetLevel(2)->earn_gold, 0);
}

TEST_F(Endings, AVideoThatEndsOnTheStartScreenPaysNothingMore) {
    Begin(1);
    GameController::SetStatus(GameStatus::GameoverSuccessed);
    Do("ad 4");
    Do("tap double");
    Enter("Login");
    // The reward was not collected before leaving, so the start screen pays it. The video ending
    // within the next 40 seconds must not raise that sum.
    const int plain = DefenseLevel::GetLevel(1)->earn_gold;
    EXPECT_GT(plain, 0);
    RunSeconds(40);
    EXPECT_EQ(DefenseLevel::GetLevel(1)->earn_gold, plain);
}

TEST_F(Endings, AVideoThatEndsInAnotherLevelIsBookedForItsOwn) {
    Begin(1);
    GameController::SetStatus(GameStatus::GameoverSuccessed);
    Do("ad 4");
    Do("tap double");
    RunToEnd(Stage::Enter(2));
    RunSeconds(40);
    // Here the video ends in another battle with the reward still open. It goes to level 1, and
    // booking it must neither credit level 2 nor make level 1 the current one again.
    EXPECT_GT(DefenseLevel::GetLevel(1)->earn_gold, 0);
    EXPECT_EQ(DefenseLevel::GetLevel(2)->earn_gold, 0);
    EXPECT_EQ(DefenseLevel::CurrentLevel()->level_id, 2);
}

TEST_F(Endings, VictoriesThatWereLeftArePaidEachOnceButNotToANewEmpire) {
    for (const int level : {1, 5}) {
        Begin(level);
        GameController::SetStatus(GameStatus::GameoverSuccessed);
    }
    const float before = EmpResource::GoldValue();
    Enter("Login");
    // The second visit must find nothing left to pay. The purse may grow only by the sum of both
    // levels' earn_gold, once.
    Enter("Login");
    const int city = DefenseLevel::GetLevel(1)->earn_gold, level = DefenseLevel::GetLevel(5)->earn_gold;
    EXPECT_GT(city, 0);
    EXPECT_GT(level, 0);
    EXPECT_EQ(EmpResource::GoldValue(), before + float(city + level));

    Begin(2);
    GameController::SetStatus(GameStatus::GameoverSuccessed);
    ZurezaDeru::GameController::GameReset();
    // Read after the reset, which comes between the victory in level 2 and the next start screen.
    // The old empire's open reward must not be paid into the new purse.
    const float founded = EmpResource::GoldValue();
    Enter("Login");
    EXPECT_EQ(EmpResource::GoldValue(), founded);
}

TEST_F(Endings, WhoLosesHisLastLandBeginsAgain) {
    EmpUser::SetIsStart();
    Begin(3);
    // Uses all but 10.5 of the land: of 800, for example, 789.5 go. The defeat then costs the
    // player what is left.
    EmpResourceUseHelper::UseLand(EmpResourceHelper::LandValue() - 10.5f);
    GameController::SetStatus(GameStatus::GameoverFailed);
    Do("tap accept");
    Do("wait for text:山河尽失 1");
    EXPECT_EQ(DefenseLevel::GetLevel(3)->earn_gold, 0);
    Do("tap restart/leave");
    RunSeconds(0.5);
    Do("expect scene Login");
}

TEST_F(Endings, TwoTapsOnNextSkipNoLevel) {
    Begin(3);
    GameController::SetStatus(GameStatus::GameoverSuccessed);
    Do("tap collect");
    RunSeconds(1);
    // Taken before the first tap, because the result may be gone by the second. Both taps hit the
    // same point, and level 3 must lead to 4, not to 5.
    const Vec2 next = Canvas::Screen / 2 + GameOverController::Current()->nextObj->Position().xy();
    RunToEnd(Hand::Tap(next));
    RunToEnd(Hand::Tap(next));
    RunSeconds(1);
    EXPECT_EQ(DefenseLevel::DefCurrentLevelId, 4);
}

TEST_F(Endings, TheFirstBattleOfANewPlayerShowsTheLandOfHisCity) {
    Begin(1);
    EXPECT_EQ(UIController::Get()->tx_Land->text, "800");
}

TEST_F(Endings, ACoiledChainStillEndsItsBattle) {
    Defender::Equip(28);
    // Entered without Begin, since that leaves the waves out and this battle needs them to come to
    // an end.
    EnterLevel(28);
    RunSeconds(0.1);
    Defender defender(2, true, Speller::Course::Coiled);
    RunToEnd(defender.Play());
    // Accepts Gameover and the statuses ranked above it: the battle has to end, whichever way it
    // goes.
    EXPECT_GE(GameController::Status(), GameStatus::Gameover);
}

}  // namespace
