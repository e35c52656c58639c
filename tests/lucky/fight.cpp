// The fight on the slot machine's board: enemies, the avatar and the weapons.
#include "engine/game.h"
#include "engine/time.h"
#include "foundation/util/Utils.h"
#include "lucky/board/GameController.h"
#include "lucky/board/Offer.h"
#include "lucky/board/SymbolController.h"
#include "lucky/board/ThemeHooks.h"
#include "lucky/fight/EnemyController.h"
#include "lucky/fight/LuckyPlayerController.h"
#include "lucky/fight/WeaponController.h"
#include "lucky/fight/WeaponKinds.h"
#include "lucky/players/ScriptedPlayer.h"
#include "lucky/records/LevelChecks.h"
#include "lucky/records/LuckyLevelHelper.h"
#include "lucky/rules/RuleTables.h"
#include "lucky/ui/levels/LuckyLevelInfoController.h"
#include "lucky/ui/levels/LuckyStartController.h"
#include "support/SceneTest.h"

namespace Orvane::Game::Lumbrell::Lucky {
namespace {

using enum PropType;
using enum LuckyWeaponLevelType;
using Avatar = LuckyPlayerController;
using Shots = std::vector<Ref<BaseWeapon>>;

// Plays in the real scene, not on a laid board. Time passes through RunSeconds and RunFrames, so a
// check right after a call sees what that call does at once.
class LuckyFight : public SceneTest {
protected:
    static constexpr float Sturdy = 10000;

    // Starts the first level, with enemies in its second and third spin.
    void SetUp() override {
        ScriptedPlayer::PrepareLevel(1);
        const auto level = LuckyLevel::GetLevel(1);
        // Both entries together bring three enemies. The row must be stored before Begin, since
        // StartGame is given just the level's number.
        level->spin_enemys = "1#b3,2#x2";
        LuckyLevel::Update(*level);
        Begin();
    }

    // Enters the scene anew and starts the level.
    static void Begin() {
        Enter("LuckyMain");
        RunSeconds(1);
        LuckyLevelInfoController::Close();
        GameController::Get()->StartGame(1);
        RunSeconds(1);
        LuckyStartController::Close();
    }

    // An enemy that stands still, so far from the avatar.
    static Ref<BlockEnemy> Stand(Vec2 offset, float health = Sturdy) {
        // The enemy stays put until a test calls SetIsAttack. PushEnemy makes it known as a
        // target, and the order of these calls matters: a volley can go to the enemy pushed first
        // though another is nearer.
        const Ref<BlockEnemy> enemy = EnemyController::GetBlockEnemy(EnemyA);
        enemy->SetPosition(Avatar::Position() + offset);
        enemy->InitHp(health);
        Avatar::PushEnemy(enemy->object);
        return enemy;
    }

    // All shots there are.
    static Shots AllShots() {
        Shots shots;
        for (const Ref<Object> &root : Roots())
            for (const Ref<BaseWeapon> &shot : root->GetAllBelow<BaseWeapon>()) shots.push_back(shot);
        return shots;
    }

    // Takes weapons, shots and enemies away.
    static void Clear() {
        // The weapons go first, so that none fires again while the shots are taken away. AllShots
        // returns a list of its own, so shots may die during the walk.
        WeaponController::Init();
        BaseLuckyWeaponController::Clean();
        for (const Ref<BaseWeapon> &shot : AllShots()) shot->Died();
        Utils::DestoryChilds(Avatar::Get()->tf_enemys);
    }

    // One shot of a template that leaves the avatar to the right.
    static Ref<BaseWeapon> FireRight(std::string_view path, int limit, float seconds = 2) {
        // The row is made here and not read from the table, so a test sets the limit and the life
        // itself. At a speed of 6 a shot gets 3.6 far in 0.6 seconds.
        const LuckyWeapon row{.atk = 1, .bp = limit, .spd = 6, .td = seconds};
        return BaseWeapon::Fire(path, std::make_shared<LuckyWeapon>(row), {Avatar::Position(), 0});
    }
};

TEST_F(LuckyFight, EnemiesWaitForTheReelsThenStrikeOnceAndStand) {
    const Ref<Object> enemies = Avatar::Get()->tf_enemys;
    for (LuckyLevelHelper::SpinCount = 0; LuckyLevelHelper::SpinCount < 3; ++LuckyLevelHelper::SpinCount) {
        // In the first spin no enemy has come and their parent stays active. In the next two it is
        // switched off while the reels roll, so the newcomers wait outside the screen until
        // onSpinFinished.
        FightHooks::onSpin();
        RunSeconds(1);
        EXPECT_EQ(enemies->IsActive(), LuckyLevelHelper::SpinCount == 0);
    }
    ASSERT_EQ(enemies->ChildCount(), 3);
    for (const Object *enemy : enemies->Children())
        EXPECT_NEAR(Distance(enemy->Position().xy(), Avatar::Position()), AppConfig::screenX + 1, 1);
    FightHooks::onSpinFinished();
    RunSeconds(6);
    EXPECT_EQ(Avatar::Get()->tm_progressValue->text, "94%");
    // The three enemies took 6 of 100 in the first round. If they go on like that, the other 94
    // are gone in the 16th of these rounds, so the rest hit an avatar without health, which must
    // neither go below 0 nor block the next spin.
    for (int spin = 0; spin < 20; ++spin) {
        FightHooks::onSpinFinished();
        RunSeconds(1);
    }
    EXPECT_EQ(Avatar::HpValue(), 0);
    EXPECT_FALSE(Avatar::Get()->progressBar->object->IsActive());
    EXPECT_TRUE(GameController::CanSpin());
}

TEST_F(LuckyFight, AnEnemyOfAnEarlierSpinStrikesWhileTheReelsRoll) {
    const Ref<BlockEnemy> enemy = Stand({2, 0});
    // This makes it an enemy that is already attacking, so it need not wait for the reels as
    // newcomers do, and its one strike takes 100 to 99.
    enemy->SetIsAttack(true);
    FightHooks::onSpin();
    RunSeconds(1);
    EXPECT_EQ(Avatar::Get()->currentHp, 99);
}

TEST_F(LuckyFight, AnEnemyShowsItsWoundsAndDiesOnce) {
    const Ref<BlockEnemy> enemy = Stand({2, 0}, 10);
    RunFrames(2);
    // Of 10 health, hits of 4 leave 6 and then 2, so the bar shows 0.6 and 0.2. The third hit
    // kills and returns true.
    for (const float left : {0.6f, 0.2f}) {
        EXPECT_FALSE(enemy->GetHurt(4, 0, HurtType::Empty));
        EXPECT_FLOAT_EQ(enemy->progressBar->value, left);
    }
    EXPECT_TRUE(enemy->GetHurt(4, 0, HurtType::Empty));
    EXPECT_FALSE(enemy);
    // The reference now tests false, yet a late hit through it must still be answered, and again
    // with true.
    EXPECT_TRUE(enemy->GetHurt(4, 0, HurtType::Empty));
}

TEST_F(LuckyFight, HealthCountsSmallHitsHealsPastFullAndNeverDividesByZero) {
    // A hit of 0 still costs 1, while one of 0.5 costs just that: 100 - 1 - 0.5 = 98.5. Healing by
    // 20 would pass 100, but HpValue stops at 1 and the bar is hidden again.
    Avatar::PlayerGetHurt(0);
    Avatar::PlayerGetHurt(0.5f);
    EXPECT_EQ(Avatar::Get()->currentHp, 98.5f);
    Avatar::AddCurHP(20);
    EXPECT_EQ(Avatar::HpValue(), 1);
    EXPECT_FALSE(Avatar::Get()->progressBar->object->IsActive());
    // This is the full health that HpValue divides by, so zero needs an answer of its own.
    Avatar::Get()->propSymbol->hp = 0;
    EXPECT_EQ(Avatar::HpValue(), 0);
}

TEST_F(LuckyFight, PicksRaiseAWeaponToFiveAndAGiftSetsItBack) {
    Offer::Pick(WeaponBPD);
    Offer::Pick(WeaponCYJ);
    Offer::Pick(WeaponBPD);
    Offer::Pick(WeaponPLH);
    EXPECT_EQ(WeaponController::GetWeapons(), "2级冰魂刀<冰魂刀>1级穿云箭<穿云箭>");
    // Level 2 and six more picks would make 8, but picks stop at Level5. AddSymbol is the gift: it
    // sets the level to 1 and does not raise it.
    for (int pick = 0; pick < 6; ++pick) Offer::Pick(WeaponBPD);
    EXPECT_EQ(WeaponBPDController::Get()->weaponLevelType, Level5);
    SymbolController::AddSymbol(WeaponBPD, 1);
    EXPECT_EQ(WeaponBPDController::Get()->weaponLevelType, Level1);
    WeaponController::Add(PropType(500), Level1);
    EXPECT_TRUE(Logged("不是武器类型！"));

    // With an enemy there, a missing target cannot be why nothing is fired. LevelNormal has no row
    // for this weapon, which is logged and brings no shot.
    Stand({3, 0});
    WeaponController::Add(WeaponDHB, LevelNormal);
    EXPECT_TRUE(AllShots().empty());
    EXPECT_TRUE(Logged("no row"));
}

TEST_F(LuckyFight, AWeaponOfAnAssignedOfferHasItsFirstLevel) {
    // Begin is tied to level 1, so its steps are repeated here for level 3. The offer is then
    // taken through the interface, by the text on its card, and not by a call to Offer::Pick.
    ScriptedPlayer::PrepareLevel(3);
    Enter("LuckyMain");
    RunSeconds(1);
    LuckyLevelInfoController::Close();
    GameController::Get()->StartGame(3);
    GameController::Get()->AddPopQueue(PopDialogType::AssignSymbol, {WeaponDHB});
    for (const char *line : {"tap begin", "tap text:级别:1"}) RunToEnd(ScriptLine(line));
    EXPECT_EQ(WeaponController::GetWeapons(), "1级断魂镖<断魂镖>");
}

TEST_F(LuckyFight, FrostHoldsAPoseUntilItThawsAndMayOutlastItsEnemy) {
    const Ref<BlockEnemy> lasting = Stand({3, 0}), dying = Stand({-3, 0}, 1);
    for (const Ref<BlockEnemy> &enemy : {lasting, dying}) {
        enemy->BeAttack();
        enemy->OnAnimition(true);
        enemy->BeFrozen(0);
    }
    RunSeconds(1);
    // This enemy dies while still frozen, so its frost has to end without it. The other ignores a
    // new pose after 1 second and takes it after 5, so the frost lifts in between.
    dying->GetHurt(1, 0, HurtType::Empty);
    lasting->PlayAnimator(PeopleStatus::BowLeft, 1);
    EXPECT_NE(lasting->status, PeopleStatus::BowLeft);
    RunSeconds(4);
    lasting->PlayAnimator(PeopleStatus::BowLeft, 1);
    EXPECT_EQ(lasting->status, PeopleStatus::BowLeft);
}

TEST_F(LuckyFight, LinedUpTargetsComeOnceAndNotWhenDead) {
    const Ref<Object> dead = Stand({3, 0})->object, living = Stand({-3, 0})->object;
    // Both methods below draw on this one list. The first passes over the destroyed enemy and
    // takes the living one out, so the second finds nobody.
    BaseLuckyWeaponController::nearestEnemys = {dead, living};
    Destroy(dead);
    EXPECT_EQ(BaseLuckyWeaponController::GeNearestEnemy(1), living);
    EXPECT_FALSE(BaseLuckyWeaponController::GeRandomEnemy(1));
}

TEST_F(LuckyFight, EveryWeaponHurtsAtEveryLevelAndItsShotsEnd) {
    for (const WeaponKind &kind : WeaponKind::All())
        for (int level = 1; level <= int(LevelSuper); ++level) {
            Clear();
            std::vector<Ref<BlockEnemy>> crowd;
            // The ring around the avatar gives a shot something to hit in whichever direction it
            // leaves. WeaponJGZ needs the closer ring of 1.2 to reach anybody.
            for (const Launch &spot : Volleys::Ring({}, 18, 0, kind.type == WeaponJGZ ? 1.2f : 2))
                crowd.push_back(Stand(spot.place));
            WeaponController::Add(kind.type, LuckyWeaponLevelType(level));
            RunSeconds(1.5);
            const auto isHurt = [](const Ref<BlockEnemy> &enemy) { return enemy->currentHp < Sturdy; };
            EXPECT_TRUE(std::ranges::any_of(crowd, isHurt)) << kind.name << level;
            // Without targets the weapons start no new volleys, and 7 seconds are enough for the
            // shots still flying. Those of WeaponJGZ and WeaponYYD stay.
            Utils::DestoryChilds(Avatar::Get()->tf_enemys);
            RunSeconds(7);
            EXPECT_EQ(AllShots().empty(), kind.type != WeaponJGZ && kind.type != WeaponYYD) << kind.name << level;
        }
}

TEST_F(LuckyFight, TheBestLotusTurnsBothWaysAndRestsInAPause) {
    Stand({5, 0});
    WeaponController::Add(WeaponDLH, LevelSuper);
    RunSeconds(0.5);
    // Half a second of turning gives 60 degrees one way and 60 the other. Had the pause not held
    // it, both would have doubled. The remainder brings angles into -180 to 180, so 300 is read as
    // -60.
    GameController::SetStatus(GameStatus::Pause);
    RunSeconds(0.5);
    const Ref<BaseWeapon> lotus = AllShots().at(0);
    EXPECT_NEAR(std::remainder(lotus->flight->tf_weapon->LocalAngle(), 360), 60, 5);
    EXPECT_NEAR(std::remainder(lotus->weaponSuperObj->LocalAngle(), 360), -60, 5);
}

TEST_F(LuckyFight, TheCoverHitsWhomItIsHandedAndASpentOneLosesItsGlow) {
    const Ref<BlockEnemy> far = Stand({5, 0});
    const Ref<BaseLuckyWeaponController> cover = WeaponJGZController::Get();
    cover->Show(Level4);
    // The enemy is 5 away and is handed over directly, so the hit must count without any test of
    // distance and cost exactly the weapon's atk.
    AllShots().at(0)->ColliderProgress(*far->Get<Circle>());
    EXPECT_EQ(far->currentHp, Sturdy - cover->weapon->atk);
    // At Level4 the glow stays on after Died, at Level5 it goes off.
    cover->Died();
    EXPECT_TRUE(cover->effectObjs->IsActiveSelf());
    cover->Show(Level5);
    cover->Died();
    EXPECT_FALSE(cover->effectObjs->IsActiveSelf());
}

TEST_F(LuckyFight, AWhirledAxeStopsFallingAndAFollowerClosesIn) {
    Stand({5, 0});
    WeaponController::Add(WeaponPGF, Level1);
    const Ref<BaseWeapon> axe = AllShots().at(0);
    axe->PlayLevelCHAO();
    const float start = axe->Position().y;
    RunSeconds(0.1);
    const float first = axe->Position().y;
    RunSeconds(0.1);
    // Equal times must give equal ways. An axe that was still falling would rise less in the
    // second tenth of a second than in the first.
    EXPECT_NEAR(axe->Position().y - first, first - start, 0.01f) << "it rises at one pace";

    const Ref<BaseLuckyWeaponController> follower = WeaponPGFController::Get();
    follower->SetPosition(Vec2{9, -9});
    // FollowMe is called directly, without running frames. From (9, -9) it must settle 2.56 above
    // the avatar without swinging past for ever.
    for (int step = 0; step < 500; ++step) follower->FollowMe();
    EXPECT_NEAR(Distance(follower->Position().xy(), Avatar::Position() + Vec2{0, 2.56f}), 0, 0.01f);
}

TEST_F(LuckyFight, AHeadingBelongsToTheNearestQuarter) {
    using enum DirectionType;
    // Quarters are centred on the axes, so Right reaches across the wrap: 350 and 10 both belong
    // to it. 260 is nearest to 270 and so is Bottom.
    for (const auto &[heading, quarter] :
         {std::pair{10.f, Right}, {100, Top}, {200, Left}, {260, Bottom}, {350, Right}}) {
        Avatar::Get()->heading = heading;
        EXPECT_EQ(Avatar::GetDirectionType(), quarter) << heading;
    }
}

TEST_F(LuckyFight, ANewWeaponFiresOnceOrTwiceAndOnlyTwoNeedNoEnemy) {
    const std::pair<PropType, size_t> shotsWhenNew[] = {
        {WeaponYTJ, 4}, {WeaponYYD, 1}, {WeaponKTY, 2}, {WeaponHDD, 4}, {WeaponPGF, 4}, {WeaponRYH, 1},
        {WeaponQLD, 2}, {WeaponJGZ, 1}, {WeaponXYJ, 0}, {WeaponCYJ, 4}, {WeaponBPD, 1}, {WeaponKLJ, 4},
        {WeaponDLH, 2}, {WeaponFXQ, 4}, {WeaponYLZ, 1}, {WeaponDHB, 3}, {WeaponZGN, 2}};
    for (const auto &[type, shots] : shotsWhenNew) {
        Clear();
        Stand({0, -4});
        WeaponController::Add(type, Level1);
        // Two frames show what a weapon fires on being added, before a later volley can join in.
        // WeaponXYJ has no shot by then.
        RunFrames(2);
        EXPECT_EQ(AllShots().size(), shots) << EnumName(type);
        // After Clear there is no enemy. WeaponJGZ fires all the same, and WeaponKLJ does so at
        // LevelSuper but not at Level1.
        for (const LuckyWeaponLevelType level : {Level1, LevelSuper}) {
            Clear();
            WeaponController::Add(type, level);
            const bool firesAlone = type == WeaponJGZ || (type == WeaponKLJ && level == LevelSuper);
            EXPECT_EQ(!AllShots().empty(), firesAlone) << EnumName(type);
        }
    }
}

TEST_F(LuckyFight, ARowWithoutShotsGivesNoVolley) {
    Stand({3, 0});
    for (const PropType type : {WeaponYTJ, WeaponKTY, WeaponHDD, WeaponPGF, WeaponQLD})
        for (const LuckyWeaponLevelType level : {Level1, LevelSuper}) {
            LuckyWeapon row = *LuckyWeapon::GetWeapon(type, level);
            row.bn = 0;
            // The changed row must be stored before Add, which is given the type and level but not
            // the row. The enemy stands there so that a missing target cannot explain the silence.
            LuckyWeapon::Update(row);
            WeaponController::Add(type, level);
            EXPECT_TRUE(AllShots().empty()) << EnumName(type);
        }
}

TEST_F(LuckyFight, AShotHitsAsManyInARowAsItsKindAndLimitAllow) {
    const std::tuple<const char *, int, int> cases[] = {{"HDD", 2, 2}, {"HDD", 0, 4},      {"CYJ", 3, 3},
                                                        {"KLJ", 3, 1}, {"XYJSuper", 0, 1}, {"DLHPetal", 0, 0}};
    for (const auto &[code, limit, hurt] : cases) {
        Clear();
        // The last enemy is 2.7 away and the shot flies 3.6, so it passes all four unless
        // something ends it. HDD with limit 0 hits all four, so 0 means no limit there, while KLJ
        // stops at one in spite of a limit of 3.
        const std::vector row{Stand({1.2f, 0}), Stand({1.7f, 0}), Stand({2.2f, 0}), Stand({2.7f, 0})};
        FireRight(std::string("LuckyBlockWepon") + code, limit);
        RunSeconds(0.6);
        EXPECT_EQ(std::ranges::count_if(row, [](const auto &enemy) { return enemy->currentHp < Sturdy; }), hurt)
            << code;
    }
}

TEST_F(LuckyFight, OnlyTheFrameTurnsAnArrowBackAndEndsASword) {
    // No enemy stands in the way and 60 seconds of life outlast the test, so neither a hit nor age
    // can turn or end these shots.
    const Ref<BaseWeapon> arrow = FireRight("LuckyBlockWeponCYJ", 1, 60);
    const Ref<BaseWeapon> sword = FireRight("LuckyBlockWeponYTJ", 1, 60);
    RunSeconds(0.9);
    EXPECT_EQ(arrow->bp + sword->bp, 0);
    RunSeconds(1.7);
    EXPECT_FALSE(sword);
    EXPECT_EQ(arrow->triggerNum, 1);
    RunSeconds(20);
    EXPECT_FALSE(arrow);
}

TEST_F(LuckyFight, APauseHoldsShotsAndEnemiesAndDelaysTheIceBlades) {
    const Ref<BlockEnemy> enemy = Stand({0, 3});
    enemy->SetIsAttack(true);
    const Ref<BaseWeapon> blade = FireRight("LuckyBlockWeponHDD", 0, 0.5f);
    GameController::SetStatus(GameStatus::Pause);
    WeaponController::Add(WeaponBPD, Level1);
    // The blade has a life of 0.5 seconds but is still there after 0.9, so a pause stops its clock
    // too. WeaponBPD has not fired yet; a second later it and WeaponYLZ have brought three more
    // shots.
    RunSeconds(0.9);
    EXPECT_EQ(AllShots().size(), 1u);
    WeaponController::Add(WeaponYLZ, Level1);
    RunSeconds(1);
    EXPECT_EQ(AllShots().size(), 4u);
    EXPECT_NEAR(Distance(blade->Position().xy(), Avatar::Position()), 0, 0.01f);
    EXPECT_NEAR(enemy->Position().y - Avatar::GetY(), 3, 0.01f);
    EXPECT_EQ(enemy->currentHp, Sturdy);
}

TEST_F(LuckyFight, AVolleyEndsWithItsTargetAndTheNextTakesTheNextOldest) {
    const Ref<BlockEnemy> oldest = Stand({2, 0}, 1);
    const Ref<BlockEnemy> next = Stand({-3, 0});
    const Ref<BlockEnemy> nearest = Stand({0, 1.5f});
    WeaponController::Add(WeaponBPD, LevelSuper);
    // The first hit kills the oldest enemy, and the rest of the volley must vanish with it instead
    // of seeking another target.
    RunSeconds(0.5);
    EXPECT_FALSE(oldest);
    EXPECT_TRUE(AllShots().empty());
    // The next volley goes to the enemy pushed second, 3 away, though another stands just 1.5
    // away.
    WeaponController::OnPlay();
    RunSeconds(0.5);
    EXPECT_LT(next->currentHp, Sturdy);
    EXPECT_EQ(nearest->currentHp, Sturdy);
}

TEST_F(LuckyFight, NothingOfAFightReachesTheNextScene) {
    Stand({3, 0});
    for (const WeaponKind &kind : WeaponKind::All()) WeaponController::Add(kind.type, Level5);
    Avatar::PlayerGetHurt(30);
    // Short enough for volleys to be still under way when the scene is entered anew, so leftovers
    // would show up in the checks below.
    RunSeconds(0.4);
    Begin();
    EXPECT_EQ(WeaponController::Num(), 0);
    EXPECT_TRUE(AllShots().empty());
    EXPECT_FALSE(Avatar::FirstEnemy());
    EXPECT_EQ(Avatar::HpValue(), 1);

    EXPECT_TRUE(ScriptedPlayer::Play(1, ScriptedPlayer::Style::Random, 1).hasEnded);
    EXPECT_FALSE(Avatar::Instance());
}

TEST_F(LuckyFight, TheBuildRefusesBadRowsAndSchedules) {
    const std::vector<LuckyWeapon> shipped = GameDatabase().All<LuckyWeapon>();
    EXPECT_TRUE(LuckyWeapon::Check(shipped).empty());
    using Spoil = void (*)(LuckyWeapon &);
    const Spoil spoils[] = {[](LuckyWeapon &row) { row.atk = 0; }, [](LuckyWeapon &row) { row.bn = 0; },
                            [](LuckyWeapon &row) { row.td = 1; }, [](LuckyWeapon &row) { row.atk += 1; },
                            [](LuckyWeapon &row) { row.level_type = LevelNormal; }};
    // Each spoiler works on a fresh copy and changes one row, so exactly one complaint must come.
    // The shipped rows give none, which shows that the complaint is due to the change.
    for (const Spoil spoil : spoils) {
        std::vector<LuckyWeapon> rows = shipped;
        spoil(*std::ranges::find(rows, WeaponFXQ, &LuckyWeapon::type));
        EXPECT_EQ(LuckyWeapon::Check(rows).size(), 1u);
    }
    const std::tuple<const char *, const char *, const char *> levels[] = {
        {"9#a1", "name=倚天剑", "an entry of spin_enemys brings nobody"},
        {"1#x1", "name=倚天剑", "an entry of spin_enemys brings nobody"},
        {"", "name=倚天剑", "enemies and weapons do not come together"},
        {"1#a1", "name=孔明灯", "a weapon that cannot fire"}};
    // This is a copy and is never stored, so the schedules tried here do not reach the database.
    // The count looks for one given problem and lets others stand beside it.
    LuckyLevel level = *LuckyLevel::GetLevel(1);
    for (const auto &[schedule, text, problem] : levels) {
        level.spin_enemys = schedule;
        EXPECT_EQ(std::ranges::count(CheckLevel(level, text), problem), 1) << schedule;
    }
}

}  // namespace
}  // namespace Orvane::Game::Lumbrell::Lucky
