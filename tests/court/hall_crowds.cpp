// Thieves, robbers, guards, dogs, and the steps of a fight.
#include "HallTest.h"
#include "court/hall/EnemysController.h"
#include "court/hall/OfficerResourceController.h"
#include "court/hall/PeopleController.h"
#include "court/hall/TalkingController.h"
#include "court/hall/actors/BaseGuard.h"
#include "court/hall/actors/BlockOfficerEmperor.h"
#include "court/hall/actors/HallDog.h"
#include "data/purse/EmpResourceHelper.h"
#include "empire/army/DefenceSoldier.h"

namespace {

// These tests play crowds in the open hall: they open it, mostly take the guards away, send people
// in, and run the game until the hall is calm or somebody is hurt. Unguard has to follow Open,
// because it looks for the guards who stand in the hall. Thefts are measured by comparing Stores
// before and after, and the end of a visit by IsCalm, which also counts those still on their way.
class HallCrowds : public HallTest {
protected:
    // Takes the bodyguards away, and stops the clock, which would send crowds of its own.
    static void Unguard() {
        for (const Actor &guard : OfficersController::GetBodyguarders({})) guard->OnDeath();
        GameController::Get()->StopAll();
    }
    // All that can be stolen, added up.
    static double Stores() {
        double sum = 0;
        // The amounts are added as doubles, since a float sum of large stocks could swallow a
        // small theft.
        for (const EmpResource &row : EmpResourceHelper::GetAssets()) sum += double(row.num);
        return sum;
    }
    // Whether nobody is in the hall or on his way.
    static bool IsCalm() { return PeopleController::TotalMobNum() == 0; }
    // Somebody of the crowd.
    static Actor Anybody() { return PeopleController::GetClosest(Vec2{}, 30); }
};

TEST_F(HallCrowds, AThiefCarriesAGoodOutAndComesAgainWithEmptyHands) {
    Open({});
    Unguard();
    Script("set_hunger 50");
    const double before = Stores();
    PeopleController::SendHunger(1, 0, 0);
    // This must stop the test on failure, because the next line uses the person without asking
    // whether there is one.
    ASSERT_TRUE(Within(5, [] { return bool(Anybody()); }));
    // The reference is kept beyond the thief's way out, so that the second visit can be compared
    // with it: the same actor must come again, with the good of the last visit cleared.
    const Ref<BlockNormalPeople> thief = Anybody()->Get<BlockNormalPeople>();
    ASSERT_TRUE(Within(45, IsCalm));
    EXPECT_LT(Stores(), before);
    EXPECT_NE(thief->good->picture, "");

    PeopleController::SendHunger(1, 0, 0);
    ASSERT_TRUE(Within(5, [] { return bool(Anybody()); }));
    EXPECT_TRUE(Anybody() == Actor(thief));
    EXPECT_EQ(thief->good->picture, "");
    // Taken while the thief is in the hall for the second time and before the hunger ends, so that
    // a theft on his way home would show.
    const double robbedOnce = Stores();
    Script("set_hunger 0");
    EXPECT_TRUE(Within(15, IsCalm)) << "the fed go home";
    EXPECT_EQ(Stores(), robbedOnce);
}

TEST_F(HallCrowds, WithNothingToStealTheHungryFight) {
    Open({Who::QingShaoFu});
    Unguard();
    // Every good that could be stolen is set to zero. With no loot left the hungry turn on the
    // minister, which shows as health below his original value.
    for (const EmpResource &row : EmpResourceHelper::GetAssets()) Hold(row.prop_type, 0);
    PeopleController::SendHunger(2, 0, 0);
    EXPECT_TRUE(Within(15, [] { return Of(Who::QingShaoFu)->hp < Of(Who::QingShaoFu)->HpOriginal(); }));
    FoundQuiet({});
    EXPECT_FALSE(EmpResourceHelper::IsAsset()) << "nor do those of the next empire steal";
}

TEST_F(HallCrowds, InAThrongSomeNamesShowAndNoneCoversAnother) {
    Open({});
    Unguard();
    // Forty robbers would kill the emperor and end the game within the twenty seconds; with this
    // much health he outlasts them.
    BlockOfficerEmperor::Get()->InitHP(1e9f);
    PeopleController::SendHunger(0, 40, 0);
    RunSeconds(20);
    std::vector<Vec2> names;
    // A name counts as shown when its object is active. People whose name is hidden are passed
    // over, as they may stand as close as they like.
    for (const Ref<Object> &root : Roots())
        if (const auto person = root->Get<BlockNormalPeople>(); person && person->info->object->IsActive())
            names.push_back(person->info->Position());
    // With no name showing, the loops below would compare nothing and pass.
    ASSERT_FALSE(names.empty());
    for (size_t first = 0; first < names.size(); ++first)
        for (size_t second = 0; second < first; ++second) EXPECT_GT(Distance(names[first], names[second]), 0.6f);
}

TEST_F(HallCrowds, GuardsBeatAFewRobbers) {
    Open({});
    // The guards are left in place here. They have to clear the hall before anybody reaches the
    // emperor, who must still have his full health, and at least one guard must be alive at the
    // end.
    PeopleController::SendHunger(0, 4, 3);
    EXPECT_TRUE(Within(45, IsCalm));
    EXPECT_GT(OfficersController::GetGuarderNum(), 0);
    EXPECT_EQ(BlockOfficerEmperor::Get()->hp, BlockOfficerEmperor::Get()->HpOriginal());
}

TEST_F(HallCrowds, ManyRobbersKillTheEmperorOnce) {
    Open({Who::GongChengXiang});
    hallHooks.sendCrowd("叛军", 0, 100, 0);
    ASSERT_TRUE(Within(120, IsOver));
    // The robbers are still in the hall when the emperor falls. Three more seconds give them time
    // to strike again, which must neither write a second end into the history nor open the dialog
    // twice.
    RunSeconds(3);
    // The reason names the crowd by the name that was given to sendCrowd.
    EXPECT_EQ(GameController::Reason(), "皇帝被叛军杀死！");
    EXPECT_EQ(Count("HallHistory WHERE type = -1"), 1);
    EXPECT_EQ(opened, Texts{"end"});
    Script("tap block_place_QingTaiPu");
    EXPECT_EQ(opened.size(), 1u) << "taps open nothing after the end";
}

TEST_F(HallCrowds, ACrowdOnItsWayOutlastsTheSceneButNotTheEmpire) {
    Open({});
    PeopleController::SendHunger(30, 0, 0);
    // The scene changes before the thirty have arrived, so they exist as a number on its way and
    // must be carried over. Opening the hall for a new empire sets that number to zero.
    Enter("ZurezaDeruNew");
    EXPECT_EQ(PeopleController::TotalMobNum(), 30);
    Open({});
    EXPECT_TRUE(IsCalm());
}

TEST_F(HallCrowds, ASilentBodyguardGivesHisTurnBack) {
    Open({});
    RunSeconds(7);
    // A turn that was not given back would leave the talker set, as if he were still about to
    // speak.
    EXPECT_FALSE(TalkingController::Get()->talker_bodyguard);
}

TEST_F(HallCrowds, AMinisterGoesForHisTargetAndComesBack) {
    Open({Who::GongTaiWei, Who::QingShaoFu});
    Unguard();
    const Actor commandant = Of(Who::GongTaiWei);
    commandant->OnStartWorking();
    // The minister is looked up anew on each check, because his actor goes away during the wait
    // and a stored reference would not show that he has left the court.
    ASSERT_TRUE(Within(40, [] { return !Of(Who::QingShaoFu); }));
    EXPECT_GT(commandant->Position().y, 2.5f);
    EXPECT_TRUE(Within(15, [&] { return commandant->actionStatus == PeopleStatus::Empty; }));
    // The empty action status tells that his errand is over; by then he must stand within half a
    // unit of his own place.
    EXPECT_LE(commandant->DistanceTo(commandant->basePlace->Position()), 0.5f);

    commandant->ToGroupFighting();
    EXPECT_TRUE(Within(10, [&] { return commandant->DistanceTo({}) < 1; }));
    commandant->StopAll();
    commandant->OnGoHome(1);
    EXPECT_TRUE(Within(10, [&] { return commandant->DistanceTo(commandant->homeObj->Position()) <= 0.5f; }));
    // The alarm is raised when he has already gone home. It must not call him back to duty: he
    // ends at y = 6 with his status unchanged.
    OfficersController::Danger({});
    EXPECT_TRUE(Within(15, [&] { return commandant->Position().y == 6; }));
    EXPECT_EQ(commandant->Status(), OfficerStatus::GoHome);
}

TEST_F(HallCrowds, AGuardWalksARoadFromItsEnd) {
    Open({});
    const Actor guard = OfficersController::GetBodyguarders({}).front();
    // The road is read from its back: first (0, -4), then (1, -4), and (9, 9) last. Read from the
    // front, it would lead him away to (9, 9), and after three seconds he would not be near (1,
    // -4).
    guard->DisplayGoal({{9, 9}, {1, -4, DirectionType::Left}, {0, -4, DirectionType::Bottom}});
    EXPECT_EQ(guard->actionStatus, PeopleStatus::WalkUp);
    RunSeconds(3);
    EXPECT_LT(guard->DistanceTo({1, -4}), 0.45f);
}

TEST_F(HallCrowds, EnemiesAreChosenInTurnAndADogFindsTheNearest) {
    Open({});
    std::vector<Ref<BaseBlock>> enemies;
    for (const float x : {1.f, -1.f, 2.f}) {
        enemies.push_back(NewObject("enemy")->Add<BaseBlock>());
        enemies.back()->type = BlockType::Attacker;
        enemies.back()->SetPosition({x, 0});
        EnemysController::AddEnemy(enemies.back());
    }
    EXPECT_EQ(EnemysController::GetClosestEnemys({}, 2).size(), 2u);
    // Two of the three enemies are in question, and each call hands out the next of them,
    // beginning again after the last: 0, 1, 0. The one at x = 2 gets no turn.
    for (const size_t turn : {0u, 1u, 0u}) EXPECT_TRUE(EnemysController::GetEnemy(Vec2{}, 2) == enemies[turn]);
    // With the first enemy gone, the dog has to choose between x = -1 and x = 2, and must go for
    // the former.
    EnemysController::EnemysDeath(enemies[0]);

    const Ref<HallDog> dog = OfficerResourceController::GetOfficerBlock(Who::Dog)->Get<HallDog>();
    DefenceSoldier::Activation(Kind::PeopleSoldier);
    dog->OnEnter(0, 0);
    EXPECT_TRUE(Within(5, [&] { return dog->shootingObj == enemies[1]; }));
}

TEST_F(HallCrowds, TheDefencesUnitsFightInTheHall) {
    Open({});
    const Ref<BaseGuard> guard = OfficersController::GetBodyguarders({}).front()->Get<BaseGuard>();
    guard->InitData();
    EXPECT_EQ(guard->atk, EmpGuarder::Atk());
    EnemysController::CreateRobber();
    EXPECT_EQ(EnemysController::EnemyCount(), 1);
    EnemysController::EnemysDeath(EnemysController::GetEnemy());
    Script("call HallHud.OnAddSoldier");
    EXPECT_TRUE(Within(5, [] { return bool(FindFirst<BaseBlock>()); }));
    // Nothing is checked after this. The seconds let the new soldier go through his steps in the
    // hall after the robber has been struck off.
    RunSeconds(10);
}

}  // namespace
