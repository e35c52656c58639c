// Things that happen in a battle at the same moment, or too late.
#include "BattleTest.h"

#include "data/ModeServices.h"
#include "hero/battle/BaseHeroBlock.h"
#include "hero/battle/BattleHooks.h"
#include "hero/battle/DroppedController.h"
#include "hero/battle/MonstersHelper.h"
#include "hero/battle/PlayerController.h"
#include "hero/ui/GameOverFailedView.h"
#include "hero/ui/HeroGameOverController.h"
#include "hero/ui/HeroPauseController.h"
#include "hero/ui/HeroWeaponUpgradeController.h"
#include "hero/ui/TreasureBoxRewardController.h"

namespace {

// Carries out a line of a script.
void Do(const std::string &line) { RunToEnd(ScriptLine(line)); }

// One thing that can happen, with the name that a failure prints. As happen is a plain function
// pointer, the lambdas in the tables cannot capture anything and have to reach the battle through
// script lines, hooks and static calls.
struct Event {
    std::string name;
    void (*happen)();
};

// The boss has landed or is on his way whenever one of these happens.
const Event Events[] = {
    {"level-up", [] { Do("hero orbs 6 0 0"); }},
    {"treasure", [] { Do("battle treasure 0 0"); }},
    {"pause", [] { HeroPauseController::Get()->Show(); }},
    {"death", [] { Do("battle blow 9999"); }},
    {"victory", [] { MonsterHooks::boss() ? Do("battle slay") : void(); }},
    {"ice", [] { Do("hero item DroppedIceFrozen 0 0 2"); }},
};

// These stop the battle at once.
const Event Halts[] = {
    {"offer", [] { ScreenHooks::showOffer(); }},
    {"pause", [] { Do("tap pause"); }},
};

// Whether a dialog is on the screen.
template <class Dialog> bool IsOpen() { return Dialog::Current() && Dialog::Current()->object->IsActive(); }

// Sets up the same delicate moment again and again, lets events fall into it, and plays on.
// BeginWithBoss makes the moment, the test fires its events, and AnswerAll with Answer taps
// through the dialogs until the battle runs or shows a result.
class Coincidences : public BattleTest {
protected:
    // Begins a run in which a harmless boss is just dropping in.
    static void BeginWithBoss() {
        // The level's data exist for the run only after Begin, and they are changed before the
        // clock jumps to 180, so that the boss comes with these values. After 0.2 s he is still
        // dropping.
        Begin(1);
        HeroLevel &level = *HeroLevel::CurrentLevelData();
        level.boss_hp = 1e6f;
        level.boss_atk = level.boss_wpn_atk = level.boss_spd = 0.01f;
        Do("hero time 180");
        RunSeconds(0.2);
    }

    // Answers whatever is asked, as a player would who wants to go on, until nothing has come for a while.
    static void AnswerAll() {
        // Each answered dialog sets the count back to 0. Four quiet rounds in a row, 2.4 s in all,
        // end the loop, and so does the run's result, which Answer does not tap away.
        for (int quiet = 0; quiet < 4;) {
            RunSeconds(0.6);
            const int open = IsOpen<HeroWeaponUpgradeController>() + IsOpen<TreasureBoxRewardController>() +
                             IsOpen<HeroPauseController>() + IsOpen<HeroGameOverController>();
            // Two dialogs at once would mean that one event did not wait for the other. A failed
            // check leaves only this function, so the caller wraps it in ASSERT_NO_FATAL_FAILURE.
            ASSERT_LE(open, 1);
            ASSERT_FALSE(open > 0 && BattleStatus::IsRunning());
            quiet = open > 0 && Answer() ? 0 : quiet + 1;
        }
    }

    // Taps in the open dialog; false when it is the run's result.
    static bool Answer() {
        if (IsOpen<HeroWeaponUpgradeController>()) {
            Do("tap card");
        } else if (IsOpen<HeroPauseController>()) {
            Do("tap continue");
        } else if (IsOpen<TreasureBoxRewardController>()) {
            RunSeconds(2);
            Do("tap claim");
        } else if (FindFirst<GameOverFailedView>()) {
            // A revived hero is offered cards. This waits for the first one, and the next round of
            // AnswerAll taps it.
            Do("tap revive");
            Do("wait for card 6");
            RunSeconds(3);
        } else {
            return false;
        }
        return true;
    }
};

// Six events in every ordered pair, an event with itself included, and three gaps make 108 runs.
TEST_F(Coincidences, AnyTwoEventsLeaveTheBattleRunningOrShowOneResult) {
    for (const Event &first : Events) {
        for (const Event &second : Events) {
            for (const double gap : {0.0, 0.1, 1.1}) {
                SCOPED_TRACE(first.name + ", after " + std::to_string(gap) + " s " + second.name);
                BeginWithBoss();
                first.happen();
                RunSeconds(gap);
                second.happen();
                ASSERT_NO_FATAL_FAILURE(AnswerAll());
                // The boss has so much health that only the victory event removes him, so his
                // absence tells which of the two outcomes to expect.
                const bool hasWon = !MonsterHooks::boss();
                ASSERT_EQ(GameController::Status(), hasWon ? GameStatus::GameoverSuccessed : GameStatus::Playing);
                ASSERT_EQ(IsOpen<HeroGameOverController>(), hasWon);
                if (hasWon) continue;
                // In a battle that goes on, no level-up may be left unspent and no treasure box
                // left lying, or one of the two events was swallowed.
                EXPECT_EQ(HeroLevel::UpgradeNum(), 0);
                EXPECT_TRUE(FindAllTagged("TreasureBox").empty());
            }
        }
    }
}

TEST_F(Coincidences, AHeroWhoFleesFromTheBossIsHeldAndHurtByTheFence) {
    BeginWithBoss();
    // Offers are switched off, as one of them would stop the battle in the middle of the flight.
    ScreenHooks::showOffer.Clear();
    Do("key down 10");
    EXPECT_GT(PlayerController::Position().y, -20);
    EXPECT_LE(HeroUser::CurrentHp(), HeroUser::Hp() - HeroLevel::CurrentLevelData()->formation_atk);
}

TEST_F(Coincidences, ABombWaitsBehindAPauseOrAnOffer) {
    // Without a weapon of his own the hero cannot hurt the boss, so any change of health comes
    // from the bomb.
    WeaponHooks::showOwn.Clear();
    for (const Event &halt : Halts) {
        SCOPED_TRACE(halt.name);
        BeginWithBoss();
        RunSeconds(3);
        const float health = MonsterHooks::boss()->hp;
        Do("hero item DroppedBomb 0 0 5000");
        Do("wait for BlockWeponBomb(Clone) 1");
        // The halt comes while the bomb lies there unexploded. It has to last through 5 s of
        // standstill, do no harm meanwhile, and go off within 1.2 s of the battle's return.
        halt.happen();
        RunSeconds(5);
        Do("expect object BlockWeponBomb(Clone)");
        EXPECT_EQ(MonsterHooks::boss()->hp, health);
        Answer();
        RunSeconds(1.2);
        EXPECT_LE(MonsterHooks::boss()->hp, health - 5000);
    }
}

// Unlike the bomb, the freeze of 4 s runs on behind a dialog. After 1 + 2 s the cow is still
// frozen, after 5 s it is not, but it stays in place until the dialog has been answered.
TEST_F(Coincidences, AFreezeGoesOnBehindAPauseOrAnOffer) {
    for (const Event &halt : Halts) {
        SCOPED_TRACE(halt.name);
        Begin(1);
        Do("monster add AnimalCow 0 10 100000 1");
        Do("hero item DroppedIceFrozen 0 0 4");
        Do("wait for MagicIceFrozenController(Clone) 2");
        const Ref<BaseHeroBlock> cow = MonstersHelper::MonsterBlocks().back();
        const Vec2 place = cow->Position();
        RunSeconds(1);
        halt.happen();
        RunSeconds(2);
        EXPECT_TRUE(cow->isFrozen && WeaponHooks::newcomerFreeze());
        RunSeconds(2);
        EXPECT_FALSE(cow->isFrozen || WeaponHooks::iceController());
        EXPECT_EQ(cow->Position().xy(), place);
        Answer();
        RunSeconds(0.5);
        EXPECT_LT(cow->Position().y, place.y);
    }
}

TEST_F(Coincidences, ALateCopyOfTheLevelGivesNoFreeLevelUps) {
    // This is a copy by value from before any experience was gained, as a slow server would send
    // it.
    const HeroLevel copy = *HeroLevel::GetLevel(1);
    HeroLevel::AddExpCur(500);
    const float bar = HeroLevel::Exp();
    // The bar must have grown beyond the copy's value, or the check after SetCache would prove
    // nothing.
    ASSERT_GT(bar, copy.exp);
    HeroLevel::SetCache(copy);
    EXPECT_EQ(HeroLevel::Exp(), bar);
}

TEST_F(Coincidences, OtherModesSeeAWholeHeroAfterHisDeath) {
    Do("hero health 50");
    // 50 of 200 health is a quarter. Once he has died and the battle has been left, the share must
    // read 1 and not 0.
    EXPECT_FLOAT_EQ(ModeServices::heroHpShare(), 0.25f);
    Do("battle blow 9999");
    Enter("HeroMain");
    EXPECT_EQ(ModeServices::heroHpShare(), 1);
}

}  // namespace
