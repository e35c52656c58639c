// The empire's seconds and months: economy, hunger, crowds, events, and the scene that runs them.
#include <utility>

#include "empire/EmpireTest.h"
#include "empire/records/EmpCity.h"
#include "empire/records/HallEventQueue.h"
#include "empire/records/HallMob.h"
#include "empire/records/HallNote.h"
#include "empire/records/HallUrgentTask.h"
#include "empire/records/RecordTypes.h"
#include "empire/sim/LogicAgroProductivityController.h"
#include "empire/sim/LogicController.h"
#include "empire/sim/LogicEventController.h"
#include "empire/sim/LogicHonestController.h"
#include "empire/sim/LogicMobController.h"
#include "empire/sim/LogicPopularFeelingController.h"
#include "empire/sim/TaskPolicyHelper.h"
#include "engine/game.h"
#include "engine/internal/world.h"
#include "engine/resources.h"
#include "engine/time.h"
#include "foundation/ModeHooks.h"
#include "foundation/util/AppConstant.h"
#include "foundation/util/GameEnums.h"

namespace {

// Lets the empire's time pass and checks what it brings. Tick advances the simulation without a
// scene, while EnterCourt followed by RunSeconds leaves that to the scene's components.
// WallClock::Set moves the real clock separately, for events and crowds that wait for a set time.
// Replaced hooks catch memorials and dialogs, and the crowds collected by the base class show who
// reached the hall.
class Clock : public EmpireTest {
protected:
    // Enters a scene that has the court's three components and no hall.
    void EnterCourt() {
        // The template must be registered before Enter can load the scene by its name.
        Resources::AddTemplates("BareCourt.xml", R"(<Scene base="BaseScene">
            <Node is="ZurezaDeru.GameController ZurezaDeru.LogicEventController"/>
            <Node is="ZurezaDeru.LogicPopularFeelingController"/>
        </Scene>)");
        Enter("BareCourt");
    }
    // Notes the kind of every memorial that a messenger brings.
    void ListenToReports() {
        // The note carries the event's name as its text, so that the reports can be compared as
        // plain words in order of arrival.
        memorialHooks.createNote.Replace([](EventType type) {
            HallNote note;
            note.event_type = type;
            note.note = note.info = EnumName(type);
            return note;
        });
        memorialHooks.report.Replace([this](const HallNote &note) { reports.push_back(note.note); });
    }

    Texts reports;
};

TEST_F(Clock, TheMonthTurnsOnEvery31stSecondAlsoBehindDialogs) {
    EmpUser::SetIsStart();
    EnterCourt();
    // If this explicit start set a second clock running beside the scene's, the month would turn
    // before the 30.6 seconds are over.
    GameController::Get()->OnStart();
    GameController::SetStatus(GameStatus::Pause);
    RunSeconds(30.6);
    EXPECT_EQ(EmpUser::Month(), 1);
    RunSeconds(1);
    EXPECT_EQ(EmpUser::GetData().month, 2);
    EXPECT_EQ(AppConfig::progressValue, 0);
    // The 31 seconds already counted and 30 more make 61, one short of the second turn at 62.
    Tick(MonthTicks - 1);
    EXPECT_EQ(EmpUser::Month(), 2);
}

TEST_F(Clock, TheFirstSiegeWaitsForTheReignToBegin) {
    int asked = 0;
    dialogHooks.showEmpireStart.Replace([&] { ++asked; });
    ListenToReports();
    EnterCourt();
    EXPECT_EQ(asked, 1);
    EXPECT_EQ(HallTask::GetTask(TaskType::Defence)->info, "洛阳被围困");
    // Until the reign begins, neither a siege nor the month's progress may move, however long the
    // player looks at the opening dialog.
    RunSeconds(9);
    EXPECT_EQ(reports, Texts{});
    EXPECT_EQ(AppConfig::progressValue, 0);
    EmpUser::SetIsStart();
    RunSeconds(27);
    EXPECT_EQ(reports, (Texts{"WarSiegeDefence", "WarFallen", "WarFallen"}));
    // With soldiers in place the losses stop: 23 more seconds add nothing to the three reports.
    Hold(Kind::PeopleSoldier, 3000);
    RunSeconds(23);
    EXPECT_EQ(reports.size(), 3u);
}

TEST_F(Clock, APauseIsUndoneAndOnlyANewSceneEndsTheEnd) {
    int ends = 0;
    dialogHooks.showGameOver.Replace([&] {
        // The dialog itself asks for a pause, as a real one might. That must not overwrite the end
        // of the game.
        ++ends;
        GameController::SetStatus(GameStatus::Pause);
    });
    EmpUser::SetIsStart();
    EnterCourt();
    GameController::SetStatus(GameStatus::Reporting);
    World::Get().Pause(true);
    EXPECT_EQ(GameController::Status(), GameStatus::Pause);
    World::Get().Pause(false);
    EXPECT_EQ(GameController::Status(), GameStatus::Reporting);

    // Playing between the two ends is ignored, and the second end opens no second dialog, so ends
    // stays 1. Only entering a scene anew returns the status to Playing.
    for (const GameStatus status : {GameStatus::Gameover, GameStatus::Playing, GameStatus::Gameover})
        GameController::SetStatus(status);
    World::Get().Pause(true);
    World::Get().Pause(false);
    EXPECT_EQ(GameController::Status(), GameStatus::Gameover);
    EXPECT_EQ(ends, 1);
    Enter("BareCourt");
    EXPECT_EQ(GameController::Status(), GameStatus::Playing);
}

TEST_F(Clock, QueuedEventsComeInOrderAndOneAtATime) {
    ListenToReports();
    Hold(Kind::PeopleSoldier, 3000);
    EmpCity city = *EmpCity::Activation("");
    // These two are added first but lie 30 and 60 seconds ahead, so the three events added without
    // a delay must overtake them.
    for (const double delay : {30, 60})
        HallEventQueue::Add({.event_type = EventType::WarForcedCedeTerritory,
                             .till_at = HallEventQueue::Ticks(delay),
                             .city_id = city.city_id});
    for (const EventType type : {EventType::WarPlunderDefence, EventType::FoodSecurity, EventType::FoodCrisis})
        HallEventQueue::Add(type);
    // Each of the first three polls deals with one event and asks for a pause of 2. The fourth
    // finds nothing due and returns the longer wait until the first demand for land.
    for (const int wait : {2, 2, 2, 22}) EXPECT_EQ(LogicEventController::Poll(), wait);
    // Now both demands are due, but one poll delivers only one. Once the city has succeeded, the
    // other leaves the queue without a report.
    WallClock::Set(WallClock::Now() + 61);
    LogicEventController::Poll();
    EmpCity::Successed(city);
    LogicEventController::Poll();
    EXPECT_EQ(reports, (Texts{"WarPlunderDefence", "FoodCrisis", "WarForcedCedeTerritory"}));
    EXPECT_TRUE(HallEventQueue::GetEmpEventQueues().empty());
    EXPECT_TRUE(IsListed(TaskType::IncreaseFoodProduction));
    EXPECT_TRUE(crowds.empty()) << "the famine is over by then";
}

TEST_F(Clock, TheBalanceNamesWhatAMonthBrings) {
    Treasury::TaxGoldGrow(50);
    // Without a grain tax the people make no gold, and under a small one less than is asked.
    for (const float grainTax : {0.f, 20.f, 80.f}) {
        Treasury::TaxFoodGrowReset(grainTax);
        // Emptying both stocks makes what is held at the month's end equal to the month's income,
        // which the balance has to name in advance.
        Hold(Kind::MainGold, 0);
        Hold(Kind::MainFood, 0);
        const FinanceBalancePayment balance = Treasury::FinanceBalance();
        // Ticks until the month changes. As each pass ends right at a turn, the next one covers a
        // full month again.
        for (const int month = EmpUser::Month(); EmpUser::Month() == month;) Tick(1);
        EXPECT_EQ(Held(Kind::MainGold), balance.gold_income) << grainTax;
        EXPECT_EQ(Held(Kind::MainFood), balance.food_income) << grainTax;
    }
}

TEST_F(Clock, ATaxedPeopleLivesOnItsStore) {
    Tick(1);
    EXPECT_NEAR(Treasury::FoodStore(), 100000 + 666.7 - 333, 0.5) << "untaxed they grow twice what they eat";
    Hold(Kind::ExtraPeopleStoreFood, 1000);
    Treasury::TaxFoodGrow(80);
    Treasury::TaxGoldGrow(50);
    Tick(1);
    // Under a grain tax the harvest no longer fills the people's store, so they only eat from it:
    // 1000 less 333 leaves 667.
    EXPECT_NEAR(Treasury::FoodStore(), 1000 - 333, 0.01);
    EXPECT_EQ(Held(Kind::MainFood), Plenty + 80);
    EXPECT_EQ(Held(Kind::MainGold), Plenty + 50);
    EXPECT_EQ(Treasury::GoldStore(), 100030);
    EXPECT_FALSE(ModeHooks::financeBalance()) << "nobody has founded an empire";
    EmpUser::SetIsStart();
    EXPECT_EQ(ModeHooks::financeBalance()->gold, 50 * 31);
    EXPECT_EQ(LogicAgroProductivityController::GetHungerRate(false), 0);

    // The store goes from 667 to 334, 1 and -332. The tick that crosses zero still takes a full
    // ration, and the other seven take nothing.
    Tick(10);
    EXPECT_NEAR(Treasury::FoodStore(), -332, 0.01) << "an empty store falls no further";
    EXPECT_NEAR(LogicAgroProductivityController::GetHungerRate(false), 80.6, 0.1);
    EXPECT_EQ(HallEventQueue::GetEmpEventQueues().size(), 1u);
    EXPECT_LT(EmpUser::Data().ppf, 0.5f);
    ASSERT_EQ(crowds.size(), 1u);
    EXPECT_GE(crowds[0][0], 8);
}

TEST_F(Clock, ThePopulationStopsAtNobody) {
    TaskPolicyHelper::PolicyPopul(OfficerTaskType::PolicyPopulReduce);
    Hold(Kind::MainPopul, 50);
    Tick(MonthTicks);
    EXPECT_EQ(Held(Kind::MainPopul), 0);
    // With nobody left, the rate has no people to be divided by and must come out as 0.
    EXPECT_EQ(LogicAgroProductivityController::GetHungerRate(true), 0);
}

TEST_F(Clock, RaidersTakeNoMoreThanThereIs) {
    // The raid takes 98000 of 100000, 500 of 1500 and all of 500. A store already below zero is
    // neither robbed further nor lifted to 0.
    for (const auto &[store, left] : {std::pair(100000, 2000), {1500, 1000}, {500, 0}, {-30, -30}}) {
        Hold(Kind::ExtraPeopleStoreFood, float(store));
        LogicAgroProductivityController::BeRobbed("秦国");
        EXPECT_EQ(Treasury::FoodStore(), left) << store;
        EXPECT_EQ(Treasury::GoldStore(), 0);
    }
}

TEST_F(Clock, ALostWarCedesLand) {
    Hold(Kind::MainLand, 6000);
    const BattleInfo loss = LogicController::OnBattleResult(false, true);
    // The first defeat costs between 1800 and 3000 of the 6000. The second takes all that is left,
    // so land ends at exactly 0 and bears no harvest.
    EXPECT_NEAR(loss.area, 2400, 600);
    EXPECT_FLOAT_EQ(Held(Kind::MainLand), 6000 - loss.area);
    LogicController::OnBattleResult(false, true);
    EXPECT_EQ(Held(Kind::MainLand), 0);
    EXPECT_EQ(LogicAgroProductivityController::GetFoodProduction(), 0);
}

TEST_F(Clock, CrowdsMeetTheGuardsAndMayComeLater) {
    Hold(Kind::PeopleGuarder, 50);
    hallHooks.crowdInHall.Replace([] { return 40; });
    LogicPopularFeelingController::AddInsurgency(200, "", MobType::Murder);
    LogicPopularFeelingController::AddInsurgency(9, "", MobType::Hunger, 5);
    // The quotes in this id must reach the database as plain text. Read as part of the SQL, the
    // condition would hold for every row, and the Delete would also remove the hungry crowd
    // expected below.
    LogicMobController::AddMob(5, "", UrgentTaskType::MobMurder, 5, "a' OR '1");
    HallUrgentTask::Delete("a' OR '1");
    Tick(1);
    WallClock::Set(WallClock::Now() + 5);
    Tick(6);
    // Of the 200 rioters 100 come, and 43 of the 50 guards meet them. That leaves 7 guards for the
    // nine hungry, who arrive only in the next 15 ticks.
    EXPECT_EQ(crowds, (Crowds{{0, 100, 43}}));
    Tick(15);
    EXPECT_EQ(crowds, (Crowds{{0, 100, 43}, {9, 0, 7}}));
}

TEST_F(Clock, APeopleWithoutHopeRiotsEveryTenSeconds) {
    LogicPopularFeelingController::PPF(TaskType::Empty, -0.5f);
    EXPECT_EQ(Told(), Texts{"民心大降-50%,当前为0点,心如死灰"});
    EnterCourt();
    RunSeconds(21);
    // In 21 seconds, riots ten seconds apart come twice. No guards are held, so none stand against
    // them.
    EXPECT_EQ(crowds, (Crowds{{0, 80, 0}, {0, 80, 0}}));
}

TEST_F(Clock, IntegrityAndFeelingInWords) {
    // A change of 10 points is told as a great one and 5 as a plain one. The current value appears
    // only in some lines: 0.65 less 0.1 gives 55 with a warning, while 0.8 less 0.05 stays silent.
    // The last case shows that integrity may pass 100.
    const std::tuple<float, float, std::string> cases[] = {
        {0.65f, -0.1f, "廉洁大降-10%,当前为55点,官员开始贪得无厌"},
        {0.8f, -0.05f, "廉洁降低-5%"},
        {0.5f, 0.1f, "廉洁大增10%点"},
        {1, 0.05f, "廉洁增加5%,当前为105点,社会和谐,文官不贪财,武将不惧死"},
    };
    for (const auto &[before, change, line] : cases) {
        SetIntegrity(before);
        LogicHonestController::AddHonestValue(change);
        EXPECT_EQ(Told(), Texts{line});
    }
    // Repeating the same cause pays less each time, 0.6 of the gain before: 0.1, 0.06, 0.036.
    for (const float gain : {0.1f, 0.06f, 0.036f})
        EXPECT_FLOAT_EQ(LogicPopularFeelingController::PPF(TaskType::WorshipSystem), gain);
    EXPECT_NEAR(EmpUser::Data().civil, 0.639, 1e-5);
}

}  // namespace
