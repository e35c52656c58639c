// Spawning, formations, monsters, bosses, what they throw, and the ground.
#include <set>

#include "BattleTest.h"
#include "engine/format.h"
#include "engine/hand.h"
#include "foundation/assets/BlockFormationFrame.h"
#include "foundation/util/AppConstant.h"
#include "hero/battle/BattleHooks.h"
#include "hero/battle/BlockDroppedBox.h"
#include "hero/battle/DroppedController.h"
#include "hero/battle/FollowCamera.h"
#include "hero/battle/MonstersHelper.h"
#include "hero/battle/PlayerController.h"
#include "hero/data/HeroUserHelper.h"
#include "hero/monsters/BattleWatch.h"
#include "hero/monsters/BlockFlyWeaponArrow.h"
#include "hero/monsters/BlockFlyWeaponMachete.h"
#include "hero/monsters/BlockFormationMonster.h"
#include "hero/monsters/BlockMonsterBoss.h"
#include "hero/monsters/BlockMonsterBossWeapon.h"
#include "hero/monsters/BlockMonsterShooter.h"
#include "hero/monsters/GroundTileController.h"
#include "hero/monsters/LandformController.h"
#include "hero/monsters/MonsterResController.h"
#include "hero/monsters/MonsterWeaponResController.h"
#include "hero/monsters/RoadController.h"
#include "hero/monsters/SpawnPoints.h"

namespace {

using Kind = HeroBlockSubType;
using Formation = BlockFormationType;
using Side = DirectionType;

// A battle in which the hero has no weapon, so that monsters and shots last.
class Monsters : public BattleTest {
protected:
    // The hooks are emptied before Begin, so that neither a weapon, an offer of weapons nor the
    // game-over screen gets in the way. The waves are stopped last, and PlayRows turns them on
    // again for the tests that need them.
    void SetUp() override {
        WeaponHooks::showOwn.Clear();
        ScreenHooks::showNewWeapons.Clear();
        ScreenHooks::showGameOver.Clear();
        Begin(1);
        MonstersController::Stop();
    }

    // Plays these rows in place of the level's.
    static void PlayRows(std::vector<HeroLevelEnemy> rows) {
        // The rows must carry the number of the level that SetUp has begun. The cache is filled
        // before Init, and the controller is enabled last, so it starts on the new rows.
        for (HeroLevelEnemy &row : rows) row.lv = 1;
        HeroLevelEnemy::SetCache(rows);
        MonstersController::Init();
        MonstersController::Get()->SetEnabled(true);
    }

    // All active components of a class in the scene.
    template <class T> static std::vector<Ref<T>> All() {
        // The list follows the order of the scene. Send takes the last entry as the newest group,
        // and the volley tests read the first and last shot of a fan.
        std::vector<Ref<T>> all;
        for (const Ref<Object> &root : Roots())
            for (const Ref<T> &found : root->GetAllBelow<T>(false)) all.push_back(found);
        return all;
    }

    // A monster with 10 health at a place.
    static Ref<BaseHeroBlock> Add(Kind kind, Vec2 place, float speed = 0) {
        // Fields not named here keep their defaults. The place is set afterwards, in place of the
        // one where CreateMonster has put the monster.
        const auto monster = MonstersController::Get()->CreateMonster(
            {.monster_type = kind, .monster_spd = speed, .monster_atk = 5, .monster_hp = 10, .monster_er = 1});
        monster->SetPosition(place);
        return monster;
    }

    // A group that has begun.
    static Ref<BlockFormationMonster> Send(Formation type, Side side = Side::Top, float speed = 1) {
        FormationMonster::CreateFormationMonster(
            {.formation_type = type, .formation_dir = side, .formation_spd = speed});
        RunFrames(2);
        return All<BlockFormationMonster>().back();
    }

    // Lets a standing shooter fire one volley from a place, at once.
    static Ref<BlockMonsterShooter> Volley(Formation type, Vec2 place, float seconds = 5) {
        // The shooter stands because his record has no speed. He gets his place and his record
        // before OnShooting, which would otherwise fire without them. A hit costs 7, so the tests
        // can tell it from the 5 of a monster made by Add.
        FormationMonster record{
            .formation_type = type, .formation_wpn_td = seconds, .formation_wpn_atk = 7, .formation_wpn_da = 99};
        const auto shooter = MonsterResController::GetFormationMonsterShooter(type);
        MonstersHelper::SetMainParent(shooter->object);
        shooter->SetPosition(place);
        shooter->Display(record);
        shooter->OnShooting();
        return shooter;
    }

    // Calls the boss, and waits until he has landed.
    static Ref<BlockMonsterBoss> CallBoss() {
        // The boss takes his values from the level's data, so a test that changes his skill or
        // speed does so before this call.
        GameController::SetStatus(GameStatus::BossAppear);
        RunSeconds(2.5);
        return BlockMonsterBoss::Boss();
    }

    // Holds the stick in a direction for so many seconds.
    static void Walk(Vec2 direction, float seconds) {
        // One frame passes between press and move, so that the touch is first seen at the stick's
        // place and then as a pull of 110 to the side. The direction is expected to have length 1.
        constexpr Vec2 StickPlace{540, 340};
        Hand::Press(StickPlace);
        RunFrames(1);
        Hand::Move(StickPlace + direction * 110);
        RunSeconds(seconds);
        Hand::Release(StickPlace);
        RunFrames(1);
    }

    // Begins a level without waves, with a hero who outlasts whatever touches him.
    static void BeginAlone(int lv) {
        // The health is raised before Begin, so the run starts with it. Lost cannot be used after
        // this, as it counts down from 200.
        HeroUser::Set(&HeroUser::hp, 1e6f);
        Begin(lv);
        MonstersController::Stop();
    }

    // Whether the fence holds both boss and hero.
    static bool AreFencedIn() {
        // To be asked only when the boss has been called, since both the fence and the boss come
        // with him.
        const auto fence = FindFirst<BlockFormationFrame>();
        return fence->Encloses(PlayerController::Position()) && fence->Encloses(BlockMonsterBoss::Boss()->Position());
    }

    // The watch writes into its fault the first thing that goes wrong. An empty fault at the end
    // of a test means that nothing was noticed.
    static Ref<BattleWatch> Watch() { return NewObject("watch")->Add<BattleWatch>(); }
    static void Empty() { RunToEnd(ScriptLine("monster stop")); }
    static float Lost() { return 200 - HeroUser::CurrentHp(); }
    static int Orbs() { return DroppedController::Get()->tf_contentExp->ChildCount(); }
};

TEST_F(Monsters, RowsSpawnAtTheirFrequencyUnderTheCap) {
    PlayRows({{.monster_type = Kind::AnimalPig, .monster_frq = 0.25f, .max = 10},
              {.monster_type = Kind::AnimalDog, .monster_frq = 3, .monster_ic = 1},
              {.monster_type = Kind::SoldierArcher1, .monster_frq = 1}});
    // A frequency counts per frame: 0.25 makes two pigs in eight frames.
    RunFrames(8);
    EXPECT_EQ(MonstersHelper::EnemyCount(), 2);
    EXPECT_EQ(MonstersHelper::EnemyIgnoreCount(), 8);
    RunSeconds(2);
    // Two more seconds would bring many more pigs, but the count is held at 11. With a max of 10,
    // one more may still come when ten are there.
    EXPECT_EQ(MonstersHelper::EnemyCount(), 11);
    EXPECT_EQ(MonstersHelper::EnemyIgnoreCount(), 11);
}

TEST_F(Monsters, ARareMonsterComesAlthoughTheWaveIsReadAgain) {
    // At 0.002 a frame one whole monster takes 500 frames. The parts have to add up while the
    // wave's rows are read again and again, or none would ever come.
    PlayRows({{.monster_type = Kind::AnimalPig, .monster_frq = 0.002f, .max = 10}});
    RunSeconds(9);
    EXPECT_EQ(MonstersHelper::EnemyCount(), 1);
}

TEST_F(Monsters, CarriersFormationsAndBoxesComeWithTheirWave) {
    PlayRows(
        {{.max = 99, .tb = 2},
         {.formation_type = Formation::Thrower2X3, .formation_num = 3, .tb = 3},
         {.mb_type = Kind::DroppedGold, .mb = 3, .mb_x = 4, .mb_y = 9, .mb_dt = DroppedBoxDirectionType::Bottom3},
         {.mb_type = Kind::DroppedGold, .mb = 3},
         {.time_st = 60, .formation_type = Formation::BirdGroup8, .mb_type = Kind::DroppedGold, .mb = 1, .mb_x = 9}});
    RunSeconds(7);
    // Only the two carriers of the first row appear. The row with the formation sends its three
    // groups, and its own tb has no effect.
    EXPECT_EQ(All<BlockMonsterTreasure>().size(), 2u);
    EXPECT_EQ(All<BlockFormationMonster>().size(), 3u);
    std::vector<Vec2> boxes;
    for (const auto &box : All<BlockDroppedBox>()) boxes.push_back(box->Position());
    // The boxes lie in a row downwards from the given place, 3 apart: 9, 6 and 3. The row without
    // a place adds none, and the one that starts at 60 is not due yet.
    EXPECT_EQ(boxes, (std::vector<Vec2>{{4, 9}, {4, 6}, {4, 3}}));
}

TEST_F(Monsters, TheRegistryKnows57Kinds18BossesAndTheBowman) {
    int kinds = 0;
    int bosses = 0;
    // All numbers up to the last kind are tried. Those without a monster give an empty reference,
    // so gaps in the numbering do no harm and only real entries are counted.
    for (int number = 0; number <= int(Kind::SoldierShooterShield10); ++number) {
        kinds += bool(MonsterResController::GetMonster(Kind(number), false));
        bosses += bool(MonsterResController::GetBossMonster(Kind(number), false));
    }
    EXPECT_EQ(kinds, 57);
    EXPECT_EQ(bosses, 18 + 1);
    // Each prefab must have something to draw: an outfit if it is a figure, or else an existing
    // picture for its body.
    for (const auto &monster : MonsterResController::Get()->object->GetAllBelow<BaseMonster>())
        EXPECT_TRUE(monster->figure ? Figure::HasOutfit(monster->figure->outfit)
                                    : Pictures::Exists(monster->sr_body->picture))
            << monster->Name();
}

TEST_F(Monsters, TheyEnterOutsideTheViewOrInsideTheRing) {
    // The places are drawn at random, so each rule is tested on fifty draws.
    for (int draw = 0; draw < 50; ++draw) {
        const Vec2 top = SpawnPoints::GetFormationDirection(Formation::Empty, Side::Top);
        EXPECT_TRUE((Area{-4.06f, 13, 4.06f, 16}.Contains(top)));
        EXPECT_LE(SpawnPoints::GetFormationDirection(Formation::Group, Side::Bottom).y, -17);
        const Vec2 heading = SpawnPoints::GetFormationDirectionVector(Side::TopLeft_To_BottomRight);
        EXPECT_TRUE(heading.x > 0 && heading.y < 0);
    }
    HeroLevel::CurrentLevelData()->map_type = MapType::UpDown;
    // On a road that runs up and down there is no room at the sides. Monsters meant for the left
    // have to come from above or below.
    EXPECT_GT(std::abs(SpawnPoints::GetFormationDirection(Formation::Empty, Side::Left).y), 12);
    Send(Formation::CircularFixed);
    // While a ring stands around the hero, newcomers appear 6 to 9 units from the middle, inside
    // the ring's radius of about 10.
    EXPECT_NEAR(SpawnPoints::GetFormationDirection(Formation::Empty, Side::Top).Length(), 7.5, 1.5);
}

TEST_F(Monsters, AWalkerHurtsRecoilsAndSlidesAwayDead) {
    const auto pig = Add(Kind::AnimalPig, {3, 0}, 2);
    // At a speed of 2 the pig covers the 3 units in 1.5 s and touches the hero.
    RunSeconds(1.5);
    EXPECT_GE(Lost(), 5);
    // GetHurt returns true when the blow kills. 4 of 10 health is not enough, and the next 6 bring
    // it to 0.
    EXPECT_FALSE(pig->GetHurt(4, 0.5f, HurtType::MonsterDamageNormal));
    EXPECT_TRUE(pig->GetHurt(6, 0.25f, HurtType::MonsterDamageNormal));
    RunSeconds(0.4);
    // The dead pig is pushed back and remains in the scene for a moment. Its reference stays valid
    // until the object is removed, between 0.4 and 0.6 s after the blow.
    EXPECT_GT(pig->Position().x, 2.5);
    RunSeconds(0.2);
    EXPECT_FALSE(pig);
    EXPECT_EQ(Orbs(), 1);
}

TEST_F(Monsters, GroupsHaveTheirMembersAndReleaseThem) {
    const std::pair<Formation, size_t> sizes[] = {{Formation::Thrower1X3, 3},   {Formation::Archer2X3, 6},
                                                  {Formation(120), 16},         {Formation::Archer9X9, 81},
                                                  {Formation::BirdGroup48, 48}, {Formation::CircularFixed, 60}};
    for (const auto &[type, members] : sizes) {
        const auto group = Send(type);
        EXPECT_EQ(group->monsters.size(), members);
        // The blow kills nobody and so returns false, yet 1.1 s later the group object is gone,
        // while its members live on and are counted one by one.
        EXPECT_FALSE(group->GetHurt(1, 0, HurtType::Empty));
        RunSeconds(1.1);
        EXPECT_FALSE(group);
        EXPECT_EQ(MonstersHelper::EnemyCount(), int(members));
        Empty();
    }
}

TEST_F(Monsters, InAGroupTooASlownessEndsWithItsSign) {
    for (const Formation type : {Formation::CircularFixed, Formation::Thrower1X3}) {
        const auto member = Send(type)->monsters[0];
        member->SetIsSpeedDown(true);
        // The slowness lasts 2 s. The sign is still there at 1.9 s, and at 2.1 s both the sign and
        // the flag have to be gone, also for a member that its group moves.
        RunSeconds(1.9);
        EXPECT_TRUE(Find("HeroSlowSign(Clone)"));
        RunSeconds(0.2);
        EXPECT_FALSE(Find("HeroSlowSign(Clone)") || member->isSpeedDown);
        Empty();
    }
}

TEST_F(Monsters, AFrozenGridBreaksUpAndStandsUntilItThaws) {
    const auto member = Send(Formation::Thrower1X3, Side::Left)->monsters[0];
    MonstersHelper::Frozen(2);
    // The place is noted after the freeze of 2 s has begun. At 1.5 s the member has hardly moved,
    // and at 3 s it has walked for about one second.
    const Vec2 place = member->Position();
    RunSeconds(1.5);
    EXPECT_LT(Distance(member->Position(), place), 0.05);
    RunSeconds(1.5);
    EXPECT_GT(Distance(member->Position(), place), 0.5);
}

TEST_F(Monsters, AKnockedOutCarrierLeavesOneBoxAndNoOrb) {
    const auto carrier = MonsterResController::GetTreasusreBoxMonster(Kind::TreasureBoxSoldier1);
    carrier->SetPosition({5, 5});
    RunFrames(2);
    EXPECT_TRUE(carrier->GetHurt(1, 0, HurtType::MonsterDamageKo));
    // A second blow on the dead carrier still returns true, but it must bring neither a second box
    // nor a second kill.
    EXPECT_TRUE(carrier->GetHurt(1, 0, HurtType::MonsterDamageKo));
    EXPECT_EQ(FindAllTagged("TreasureBox").size(), 1u);
    EXPECT_EQ(HeroUser::Killed(), 1);
    EXPECT_EQ(DroppedController::Get()->tf_contentExp->Child("orb(Clone)"), nullptr);
}

TEST_F(Monsters, AGridKeepsItsRanksWhileItMarchesAndFires) {
    const auto grid = Send(Formation::Thrower3X3, Side::Left);
    const float before = grid->Position().x;
    RunSeconds(1);
    // With a speed of 1 the grid comes one unit closer to the hero in a second.
    EXPECT_NEAR(grid->Position().Length(), Vec2(before, grid->Position().y).Length() - 1, 0.3);
    // In a grid of three by three with a spacing of 0.81, the first member stands one step to the
    // left of the middle and one above it. This must still hold after marching.
    EXPECT_LT(Distance(grid->monsters[0]->Position() - grid->Position(), {-0.81f, 0.81f}), 0.05);
    EXPECT_EQ(All<BlockFlyWeapon>().size(), 9u);
}

TEST_F(Monsters, AFlockBreaksUpAtTheHeroUnlessItCrosses) {
    const auto homing = Send(Formation::BirdGroup8, Side::Left, 8);
    const auto crossing = Send(Formation::BirdGroup8, Side::Top_To_Bottom, 8);
    // At a speed of 8 both flocks could fly 32 units in this time. The homing one has met the hero
    // and broken up, and the crossing one has passed him with all eight birds.
    RunSeconds(4);
    EXPECT_FALSE(homing);
    EXPECT_LT(crossing->Position().y, -12);
    EXPECT_EQ(crossing->object->ChildCount(), 8);
}

TEST_F(Monsters, RingsTurnBreatheAndEndWithoutOrbs) {
    const auto turning = Send(Formation::CircularCirclingMoveing);
    RunSeconds(5);
    // The first soldier starts at 0 degrees and the ring turns by 8 degrees a second, which makes
    // 40 after 5 s. The radius stays at 10.
    EXPECT_NEAR(AngleOf(turning->monsters[0]->Position()), 40, 1);
    EXPECT_NEAR(turning->monsters[0]->Position().Length(), 10, 0.2);
    Empty();

    const auto breathing = Send(Formation::CircularScaleMoveingdThrower);
    RunSeconds(10);
    // After 10 s the ring has widened to a radius of 20, and nobody has thrown yet. By 20.7 s each
    // of the 60 soldiers has thrown once.
    EXPECT_NEAR(breathing->monsters[0]->Position().Length(), 20, 0.3);
    EXPECT_TRUE(All<BlockFlyWeapon>().empty());
    RunSeconds(10.7);
    EXPECT_EQ(All<BlockFlyWeapon>().size(), 60u);
    // Sets the end of the ring's life to now instead of waiting for it. Soldiers who leave this
    // way were not beaten, so they leave no orbs.
    breathing->deathTime = 0;
    RunSeconds(0.4);
    EXPECT_EQ(MonstersHelper::EnemyCount(), 0);
    EXPECT_EQ(Orbs(), 0);
}

TEST_F(Monsters, AShooterFiresOnlyFromBeyondHisDistance) {
    // At 2 units the shooter is too close and holds his fire. The second one at 5 units shoots,
    // and his single hit costs the 5 that Add gives every monster.
    Add(Kind::SoldierShooterSpear1, {2, 0});
    RunSeconds(1);
    EXPECT_EQ(Lost(), 0);
    Add(Kind::SoldierShooterSpear1, {-5, 0});
    RunSeconds(2);
    EXPECT_EQ(Lost(), 5);
    EXPECT_EQ(HeroUser::Killed(), 0);
}

TEST_F(Monsters, AFanLeansAndStandsStillInAPause) {
    Volley(Formation::OneShooterSpear9, {0, -8});
    const auto spears = All<BlockFlyWeapon>();
    ASSERT_EQ(spears.size(), 9u);
    // Nine spears lie 10 degrees apart, from -45 to 35. The middle of the fan is therefore at -5
    // and not straight at the hero.
    EXPECT_NEAR(spears.front()->object->Angle(), -45, 0.01);
    EXPECT_NEAR(spears.back()->object->Angle(), 35, 0.01);
    GameController::SetStatus(GameStatus::Pause);
    // The pause is longer than the 5 s given to the volley. The spears must neither run out nor
    // move, and still be one unit in front of the shooter.
    RunSeconds(6);
    EXPECT_EQ(spears.front()->Position().xy(), (Vec2{0, -7}));
}

TEST_F(Monsters, DartsFollowEachOtherStarsSplitAndMachetesReturn) {
    Volley(Formation::OneShooterDart1, {0, 11});
    // A single call of OnShooting sends three darts one after another, so they are counted only
    // after 0.8 s.
    RunSeconds(0.8);
    EXPECT_EQ(All<BlockFlyWeapon>().size(), 3u);
    Empty();

    Volley(Formation::OneShooterSuriken1, {0, 20});
    RunSeconds(2.5);
    EXPECT_EQ(All<BlockFlyWeapon>().size(), 2u);
    Empty();

    const auto thrower = Volley(Formation::OneShooterMachete1, {0, 11}, 1);
    // The machete turns back after the one second given to the volley. The thrower's hand is empty
    // while it flies and shows the weapon again when it is back.
    RunSeconds(1.3);
    EXPECT_TRUE(All<BlockFlyWeaponMachete>().at(0)->isBeReturn);
    EXPECT_FALSE(thrower->sr_weapon->object->IsActive());
    RunSeconds(0.5);
    EXPECT_TRUE(All<BlockFlyWeapon>().empty());
    EXPECT_TRUE(thrower->sr_weapon->object->IsActive());
}

TEST_F(Monsters, AFireballHurtsWithinTwoUnitsAndLeavesTheHerosColliderOn) {
    // The far burst comes first, as the lost health is not filled up between the rounds: 0 after
    // 2.05 and 7 after 1.9.
    for (const float distance : {2.05f, 1.9f}) {
        const auto fireball = MonsterWeaponResController::GetFlyWeapon(ShooterWeaponType::Fireball);
        fireball->SetPosition({distance, 0});
        fireball->atk = 7;
        fireball->Died();
        EXPECT_EQ(Lost(), distance < 2 ? 7 : 0);
    }
    Volley(Formation::OneShooterFireball1, {0, 4});
    RunSeconds(1.5);
    // 7 were lost above, so only more than that shows that the thrown fireball has hurt as well.
    EXPECT_GT(Lost(), 7);
    EXPECT_TRUE(PlayerController::Get()->Get<Collider>()->IsEnabled());
}

TEST_F(Monsters, AFireballNearbyDoesNotUndoTheArmoursRevive) {
    ScreenHooks::showOffer.Clear();
    // The lambda owns its share: the first call returns 0.5 and leaves 0 for all later ones. A
    // second death in this test could not be undone.
    AbilityHooks::useRevive.Replace([share = 0.5f]() mutable { return std::exchange(share, 0.f); });
    const auto fireball = MonsterWeaponResController::GetFlyWeapon(ShooterWeaponType::Fireball);
    // The fireball is launched so close that the hero is inside its reach of 2 units when the blow
    // kills him. He must come back with half of 200, and the fireball must take nothing from that.
    fireball->Launch({1.5f, 0}, 0);
    RunFrames(2);
    RunToEnd(ScriptLine("battle blow 9999"));
    EXPECT_TRUE(BattleStatus::IsRunning());
    RunSeconds(0.5);
    EXPECT_FALSE(fireball);
    EXPECT_EQ(Lost(), 100);
}

TEST_F(Monsters, AMonsterFromThePoolWalksLikeAnyOther) {
    // Has the monsters taken from the pool, where one may carry over the state of an earlier life.
    // At a speed of 1 it has to get from 4 to 3 in a second.
    MonstersController::Get()->isCache = true;
    const auto monster = Add(Kind::Soldier1, {4, 0}, 1);
    RunSeconds(1);
    EXPECT_NEAR(monster->Position().x, 3, 0.1);
    EXPECT_EQ(MonstersHelper::EnemyCount(), 1);
}

TEST_F(Monsters, AnExplodingArrowBurstsOnTheHeroAndFliesOnStraight) {
    const auto arrow = MonsterWeaponResController::GetFlyArrow();
    // The tag turns an ordinary arrow into an exploding one, and it is set before the arrow is
    // shot.
    arrow->object->tag = AppConstant::TagArrowBomb;
    arrow->SetPosition({6, 0});
    arrow->Shooting({});
    ASSERT_FALSE(arrow->isAuroRuning);
    RunFrames(10);
    // The hero is moved onto the arrow instead of waiting for it. The contact starts the burst,
    // but costs no health within these four frames.
    PlayerController::Get()->SetPosition(arrow->Position());
    RunFrames(4);
    EXPECT_TRUE(arrow->isAuroRuning);
    EXPECT_EQ(Lost(), 0);
}

TEST_F(Monsters, AShooterShowsTheWeaponOfHisFormationAgain) {
    const auto shooter = Volley(Formation::OneShooterMachete1, {0, 4});
    // The thrown machete has left the hand, so the weapon is hidden. Changing the formation and
    // showing the weapon again has to undo that and bring the new picture.
    ASSERT_FALSE(shooter->sr_weapon->object->IsActive());
    shooter->formation_type = Formation::OneShooterDart3;
    shooter->DisplayWeapon();
    EXPECT_TRUE(shooter->sr_weapon->object->IsActive());
    EXPECT_EQ(shooter->sr_weapon->picture, "monster_dart");
}

TEST_F(Monsters, AnArrowIsUsedAgainOnlyAfterItsFlightAndThenHurts) {
    const auto shoot = [] {
        const auto arrow = MonsterWeaponResController::GetFlyArrow();
        arrow->SetPosition({6, 0});
        arrow->atk = 7;
        arrow->Shooting({});
        return arrow;
    };
    const auto first = shoot();
    // The hero steps aside after the shot, so the first arrow misses and stays in flight. Its
    // height of more than 0.9 shows that it flies in a bow.
    PlayerController::Get()->SetPosition({0, -5});
    RunSeconds(0.5);
    EXPECT_GT(first->Position().y, 0.9);
    GameController::SetStatus(GameStatus::Pause);
    RunSeconds(6);
    // The 6 s of pause do not count towards the flight, so the arrow must not yet be free for
    // another shot.
    EXPECT_TRUE(first->IsRunning());
    GameController::SetStatus(GameStatus::Playing);
    RunSeconds(5);
    EXPECT_EQ(Lost(), 0);
    // After its flight the same object is handed out again. It is aimed at the hero's new place
    // and has to hurt him there, so nothing of the first shot may stick to it.
    EXPECT_EQ(shoot(), first);
    RunSeconds(1.5);
    EXPECT_EQ(Lost(), 7);
}

TEST_F(Monsters, TheBossClearsTheFieldThrowsAndWinsTheLevelOnce) {
    const auto pig = Add(Kind::AnimalPig, {9, 0});
    // Skill and speed are set before the boss is called. Hardly moving, he keeps his place, so the
    // loss of health comes from his axes.
    HeroLevel::CurrentLevelData()->boss_skill = HeroBossSkillType::ShooterAxe6;
    HeroLevel::CurrentLevelData()->boss_spd = 0.01f;
    const auto boss = CallBoss();
    EXPECT_FALSE(pig);
    EXPECT_NEAR(boss->Position().y, 6, 0.2);
    EXPECT_EQ(GameController::Status(), GameStatus::Playing);
    RunSeconds(2.5);
    // No axe is there 5 s after the call, and 0.8 s later all six are.
    EXPECT_TRUE(All<BlockMonsterBossWeapon>().empty());
    RunSeconds(0.8);
    EXPECT_EQ(All<BlockMonsterBossWeapon>().size(), 6u);
    RunSeconds(2);
    EXPECT_GT(Lost(), 0);

    GameController::SetStatus(GameStatus::Pause);
    // In a pause even a blow as strong as all his health is refused.
    EXPECT_FALSE(boss->GetHurt(boss->hp, 0, HurtType::Empty));
    GameController::SetStatus(GameStatus::Playing);
    const int kills = HeroUser::Killed();
    EXPECT_TRUE(boss->GetHurt(boss->hp, 0, HurtType::Empty));
    // The second blow on the dead boss still returns true, but it may neither count another kill
    // nor win the level again.
    EXPECT_TRUE(boss->GetHurt(1, 0, HurtType::Empty));
    EXPECT_EQ(HeroUser::Killed(), kills + 1);
    EXPECT_EQ(GameController::Status(), GameStatus::GameoverSuccessed);
}

TEST_F(Monsters, EveryFenceHoldsBossAndHeroWhereverAHeroWalksAtHisOwnSpeed) {
    std::set<std::pair<MapType, Formation>> tried;
    // The loop ends at the first number without a level. A pair of map and fence that was tried
    // before is skipped, so each pair runs once with three heroes in eight directions, which is 24
    // battles.
    for (int lv = 1; const std::optional<HeroLevel> level = HeroLevel::GetLevel(lv); ++lv) {
        if (!tried.emplace(level->map_type, level->formation_type).second) continue;
        for (const auto hero : {HeroPlayerType::GuanYu, HeroPlayerType::CaoCao, HeroPlayerType::LvBu})
            for (int degrees = 0; degrees < 360; degrees += 45) {
                // The hero is chosen before the battle begins, so that he walks at his own speed.
                HeroUser::SelectedHero(hero);
                BeginAlone(lv);
                // He stays where he lands, as under the hero's blows.
                HeroLevel::CurrentLevelData()->boss_spd = 0.01f;
                GameController::SetStatus(GameStatus::BossAppear);
                // He walks from the moment the boss appears, so the boss lands and the fence
                // closes while the hero is on the move.
                Walk(Turn({1, 0}, float(degrees)), 6);
                EXPECT_TRUE(BlockMonsterBoss::Boss()->mainObjs->IsActive() && AreFencedIn())
                    << "level " << lv << ", " << EnumName(hero) << ", " << degrees << " degrees";
            }
    }
}

TEST_F(Monsters, TheBossLeavesTheHerosFenceNeitherByAJumpNorByBlows) {
    BeginAlone(2);
    const auto boss = CallBoss();
    boss->speed = 0;
    // The boss is put at the upper edge and has no speed, while the hero walks down. More than 20
    // units then lie between them inside one fence.
    boss->SetPosition({0, 10});
    Walk({0, -1}, 7);
    ASSERT_LT(PlayerController::GetY(), -10);
    EXPECT_NEAR(boss->Position().y, 10, 0.1);
    // Sixty blows in 15 s, each with a recoil of 0.3, drive the boss away from the hero. The fence
    // has to stop him, however many blows follow.
    for (int blow = 0; blow < 60; ++blow) {
        boss->GetHurt(1, 0.3f, HurtType::MonsterDamageNormal);
        RunSeconds(0.25);
    }
    RunSeconds(1);
    EXPECT_TRUE(AreFencedIn());
}

TEST_F(Monsters, ABossFrozenInHisDropLandsIsHeldAndThaws) {
    for (const bool byPickup : {false, true}) {
        SCOPED_TRACE(byPickup ? "by the ice pickup" : "by a blade's frost");
        BeginAlone(1);
        // The ice is laid before the boss appears and has to catch him as a newcomer. In the other
        // round he is frozen directly, 0.2 s into his drop.
        if (byPickup) WeaponHooks::magicIce(Kind::DroppedIceFrozen, 5);
        GameController::SetStatus(GameStatus::BossAppear);
        RunSeconds(0.2);
        const auto boss = BlockMonsterBoss::Boss();
        if (!byPickup) boss->PlayFrozen(5);
        // The freeze of 5 s must not keep him in the air: after about 4 s he has landed at 6 and
        // is still frozen. 3 s later he has thawed and walked below 4.5.
        RunSeconds(4);
        EXPECT_TRUE(boss->mainObjs->IsActive());
        EXPECT_TRUE(boss->isFrozen);
        EXPECT_NEAR(boss->Position().y, 6, 0.2);
        RunSeconds(3);
        EXPECT_FALSE(boss->isFrozen);
        EXPECT_LT(boss->Position().y, 4.5);
    }
}

TEST_F(Monsters, WhoIsFarBehindComesFromAheadAndWhoIsAheadStays) {
    for (const Kind kind : {Kind::AnimalPig, Kind::AnimalBird, Kind::SoldierShooterSpear1, Kind::TreasureBoxSoldier1,
                            Kind::BossAnimalTiger}) {
        Empty();
        // A short step to the right tells the game which way is ahead before the monster is put 40
        // units behind.
        Walk({1, 0}, 0.1f);
        RunToEnd(ScriptLine(Format("monster add {0} -40 0 99 0.1", EnumName(kind))));
        const auto behind = All<BaseMonster>().at(0);
        // A boss is sent into the fight at once, since the test is about following and not about
        // his drop.
        if (const auto boss = behind->Get<BlockMonsterBoss>()) boss->OnFightting();
        RunFrames(2);
        const auto ahead = Add(Kind::AnimalPig, {40, 0});
        RunSeconds(2.5);
        // The one left behind reappears more than 6 units in front of the hero, while the pig that
        // stands equally far ahead is not moved.
        EXPECT_GT(behind->Position().x, PlayerController::GetX() + 6) << EnumName(kind);
        EXPECT_NEAR(ahead->Position().x, 40, 0.01);
    }
}

TEST_F(Monsters, TheHeroLeavesARingOnlyThroughAGap) {
    BeginAlone(1);
    for (const Formation type : {Formation::CircularFixed, Formation::CircularCirclingMoveing})
        for (const float degrees : {0.f, 93.f, 200.f}) {
            Empty();
            const auto ring = Send(type);
            // A thaw must not make them light again.
            for (const auto &soldier : ring->monsters) soldier->PlayFrozen(1);
            // Twelve seconds of pushing against the ring must not get the hero past its radius of
            // 10.
            Walk(Turn({1, 0}, degrees), 12);
            EXPECT_LT(Distance(PlayerController::Position(), ring->Position()), 10) << degrees;
            // The soldiers may not be shoved outwards either, or the hero would widen the ring and
            // walk out with it.
            for (const auto &soldier : ring->monsters)
                ASSERT_NEAR(Distance(soldier->Position(), ring->Position()), 9.9, 0.1) << degrees;
        }
    Empty();
    const auto ring = Send(Formation::CircularFixed);
    // The first soldier stands at 0 degrees. His death opens a gap exactly where the hero walks
    // next.
    ring->monsters[0]->GetHurt(1e6f, 0, HurtType::MonsterDamageNormal);
    Walk({1, 0}, 4);
    EXPECT_GT(Distance(PlayerController::Position(), ring->Position()), 12);

    Empty();
    const auto breathing = Send(Formation::CircularScaleMoveing);
    RunSeconds(4);
    // Sixty soldiers stand 6 degrees apart, so 3 degrees is halfway between two of them. After 4 s
    // the ring has widened enough for the hero to slip through.
    Walk(Turn({1, 0}, 3), 7);
    EXPECT_GT(Distance(PlayerController::Position(), breathing->Position()), 22);
}

TEST_F(Monsters, TheSoldiersOfABrokenRingAreNotLeftBehind) {
    BeginAlone(1);
    const auto watch = Watch();
    Send(Formation::CircularFixed)->Dismiss(true);
    // The hero is moved far away at once, so the freed soldiers have to be brought after him. All
    // 60 must still be there, and the watch must not find one that stays behind.
    PlayerController::Get()->SetPosition({60, 0});
    Walk({1, 0}, 6);
    EXPECT_EQ(MonstersHelper::EnemyCount(), 60);
    EXPECT_EQ(watch->fault, "");
}

TEST_F(Monsters, TheWatchSeesEachFaultAfterItsTimeAndCountsNoPause) {
    // Puts the hero beyond the fence without letting him walk there.
    const auto outside = [] { PlayerController::Get()->SetPosition({20, 0}); };
    const std::tuple<std::string, float, std::function<void()>> faults[] = {
        {"the boss has not landed", 10,
         [] {
             GameController::SetStatus(GameStatus::BossAppear);
             // A disabled boss does not go on with his drop, so he never lands.
             BlockMonsterBoss::Boss()->SetEnabled(false);
         }},
        {"the boss has not landed", 10,
         [outside] {
             // Outrunning the fence excuses nothing but the fence.
             HeroUserHelper::SetPlayerSpd(1);
             GameController::SetStatus(GameStatus::BossAppear);
             BlockMonsterBoss::Boss()->SetEnabled(false);
             outside();
         }},
        {"the fence shuts the hero out", 5,
         [outside] {
             // Here the boss has landed before the hero is moved, so only the fence can be at
             // fault.
             CallBoss();
             outside();
         }},
        {"a monster stays far behind", 5, [] {
             Walk({1, 0}, 0.1f);
             const auto pig = Add(Kind::AnimalPig, {-45, 0});
             RunFrames(2);
             // Once it is disabled, the pig can no longer be brought ahead of the hero, as the
             // others are.
             pig->SetEnabled(false);
         }}};
    for (const auto &[fault, seconds, cause] : faults) {
        BeginAlone(1);
        const auto watch = Watch();
        cause();
        // For a limit of 10 s the watch sees 9.5 s of battle, then 2 s of pause, and must still be
        // silent. One second later 10.5 s have passed and the fault is due. A watch that counted
        // the pause would have spoken too early.
        RunSeconds(seconds - 0.5f);
        GameController::SetStatus(GameStatus::Pause);
        RunSeconds(2);
        GameController::SetStatus(GameStatus::Playing);
        EXPECT_EQ(watch->fault, "");
        RunSeconds(1);
        // Only the beginning is compared, as the watch may add details after it.
        EXPECT_TRUE(watch->fault.starts_with(fault)) << fault << ": " << watch->fault;
    }
}

TEST_F(Monsters, AFasterHeroOutrunsTheFenceButNotTheBoss) {
    BeginAlone(1);
    const auto watch = Watch();
    HeroUserHelper::SetPlayerSpd(1);
    GameController::SetStatus(GameStatus::BossAppear);
    // The walk lasts longer than the 10 s after which the watch reports a boss who has not landed.
    Walk({0, -1}, 10.5f);
    EXPECT_EQ(BlockMonsterBoss::Boss()->bossStatus, MonsterBossStatus::OnFightting);
    // The hero runs downwards, so a smaller y means that the boss is in front of him and was not
    // left behind.
    EXPECT_LT(BlockMonsterBoss::Boss()->Position().y, PlayerController::GetY());
    Walk({0, -1}, 10);
    // The watch notes that the hero has outrun the fence, and for that reason does not report the
    // fence as shutting him out.
    EXPECT_TRUE(watch->hasOutrun);
    EXPECT_EQ(watch->fault, "");
}

TEST_F(Monsters, TheGroundFollowsTheHeroWithoutItsPatternMoving) {
    const auto ground = GroundTileController::Get();
    EXPECT_EQ(LandformController::Get()->GridDict.size(), 9u);
    PlayerController::Get()->SetPosition({61.5f, 0});
    RunSeconds(2.1);
    EXPECT_EQ(ground->tf_ground->Position().x, 61);
    // The pattern repeats every 8 units, so the tile may only be moved by multiples of 8. Any
    // other distance would make the ground jump under the hero.
    EXPECT_NEAR(std::remainder(ground->defaultGroundTileObj->Position().x, 8), 0, 0.001);
    // Nine more fields are laid around the new place, and the nine old ones are kept.
    EXPECT_EQ(LandformController::Get()->GridDict.size(), 18u);
}

TEST_F(Monsters, ARoadKeepsAllOnItAndJumpsAfterTheHero) {
    RoadController::Get()->Show(MapType::UpDown, RoadType::UpDownRoadWater);
    EXPECT_FALSE(FollowCamera::Get()->followHorizontal);
    const auto pig = Add(Kind::AnimalPig, {9, 14}, 1);
    // Three seconds to the right bring the hero only to the edge at 5. The pig, which was put at
    // 9, must be back on the road as well.
    RunToEnd(ScriptLine("key right 3"));
    EXPECT_NEAR(PlayerController::GetX(), 5, 0.1);
    EXPECT_LT(pig->Position().x, 5.4);
    PlayerController::Get()->SetPosition({0, 91});
    RunSeconds(1.1);
    // The road moves in steps of its own, so it comes to rest at 97.2 and not at the hero's 91.
    EXPECT_FLOAT_EQ(RoadController::Get()->Position().y, 97.2f);
}

}  // namespace
