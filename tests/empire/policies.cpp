// Carrying policies out.
#include <regex>

#include "app/menus/TrainInfoController.h"
#include "data/purse/EmpResourceHelper.h"
#include "empire/EmpireTest.h"
#include "empire/records/BaseTask.h"
#include "empire/records/HallOfficer.h"
#include "empire/records/HallOfficerBag.h"
#include "empire/records/HallPlace.h"
#include "empire/records/HallTaskPolicy.h"
#include "empire/records/TaskHelper.h"
#include "empire/script/Regent.h"
#include "empire/sim/GrainTax.h"
#include "empire/sim/LogicController.h"
#include "empire/sim/LogicLandController.h"
#include "empire/sim/TaskPolicyHelper.h"
#include "empire/sim/TaskPolicySoldierHelper.h"
#include "empire/sim/TaskPolicyWorshipHelper.h"
#include "engine/format.h"
#include "engine/time.h"

namespace {

using enum OfficerTaskType;

// Carries out policies and checks what they do to the treasury, the people, the grain tax and the
// narration. SetUp enters a scene, founds the empire and then fills the seats; from there a test
// sets the holdings it needs, runs policies and reads the books again. The grain tax lives in two
// values, the amount taken each second and the user's rate. Several tests set them apart to see
// how a policy combines them.
class Policies : public EmpireTest {
protected:
    void SetUp() override {
        Enter("BaseScene");
        EmpireTest::SetUp();
        // The seats are filled after the base SetUp, because its reset founds the empire anew.
        for (const HallPlace &seat : HallPlace::GetPlaces()) HallOfficer::Add(seat, Office::HuangDi, 50, 0);
    }
};

TEST_F(Policies, EachIsPaidCountedAndToldWithItsFigures) {
    // The rows are read once before anything runs, so they keep the unscaled figures of the first
    // time.
    for (const HallTaskPolicy &row : Db().All<HallTaskPolicy>()) {
        const OfficerTaskType kind = row.officer_task_type;
        if (kind == PolicyTaxIncreaseIncome || kind == PolicyScienceTechnology) continue;
        // Refilled for each policy, so that its cost can be measured from Plenty whatever the ones
        // before it spent.
        Hold(Kind::MainGold, Plenty);
        Hold(Kind::MainFood, Plenty);
        const float civil = EmpUser::Data().civil;
        TaskPolicyHelper::Execute(kind);
        EXPECT_EQ(HallTaskPolicy::GetPolicy(kind)->lv, 1) << row.name;
        EXPECT_LE(Held(Kind::MainGold), Plenty - row.gold) << row.name;
        EXPECT_LE(Held(Kind::MainFood), Plenty - row.food) << row.name;
        EXPECT_FLOAT_EQ(EmpUser::GetData().civil, civil + row.civil) << row.name;
        const std::string story = Join(Told(), "\n");
        EXPECT_FALSE(story.empty()) << row.name;
        // A brace would be a placeholder nobody filled. The second pattern finds a bare 0% but
        // lets 10% pass, as there a digit stands before the 0.
        EXPECT_FALSE(std::regex_search(story, std::regex("\\{|[^0-9]0%"))) << story;
    }
}

TEST_F(Policies, TheSecondTimeCostsDoubleAndBringsLess) {
    const HallTaskPolicy row = *HallTaskPolicy::GetPolicy(PolicyLandIncrease);
    TaskPolicyAgroHelper::PolicyLandIncrease();
    TaskPolicyAgroHelper::PolicyLandIncrease();
    EXPECT_EQ(Told(), (Texts{"正在给丞相分派任务！", "申请专项费用黄金4万,粮食10万！", "开始施行扩建耕地政策！",
                             "完成扩建耕地政策,增加耕地15%"}));
    // The first run costs the plain price and the second twice that, three in all. Gains shrink
    // instead: the second run adds 0.75 of the first for lur and 0.5 for pcal.
    EXPECT_EQ(Held(Kind::MainGold), Plenty - 3 * row.gold);
    EXPECT_FLOAT_EQ(EmpUser::Data().lur, 0.1f + 1.75f * row.lur / 10);
    EXPECT_FLOAT_EQ(EmpUser::Data().pcal, 8 + 1.5f * row.pcal);
}

TEST_F(Policies, ScalingAndItsTexts) {
    HallTaskPolicy policy;
    policy.lv = 3;
    policy.gold = 1000;
    policy.ppf = -0.09f;
    policy.gold_grow = 500;
    // At level 3 the growth is cut by a quarter twice, 500 to 375 to 281.25. The loss of feeling
    // is not softened but grows, from 9% to 16%.
    EXPECT_EQ(HallTaskPolicy::GetRewardInfo(policy), "民心:-16%\n黄金:+281.25/秒");
    // The price doubles per level, so 1000 becomes 8000 after three. Recruiting soldiers below is
    // gentler: 1000 times 1.2 twice is 1440.
    EXPECT_EQ(HallTaskPolicy::RealTaskPolicy(policy, true).gold, 8000);
    policy.officer_task_type = PolicyFarmerToSoldier;
    EXPECT_FLOAT_EQ(HallTaskPolicy::RealTaskPolicy(policy, false).gold, 1440);
    policy.civil = 0.07f;
    // The base version lists the figures as they stand, without scaling them by level.
    EXPECT_EQ(BaseTask::GetRewardInfo(policy), "黄金+1000\n文明+7%");
}

TEST_F(Policies, AnnouncedSoldiersComeAndMeetTheTask) {
    TaskHelper::OnFarmerToSoldierStart(15000);
    TaskPolicySoldierHelper::PolicyFarmerToSoldier();
    EXPECT_EQ(Held(Kind::PeopleSoldier), 15000);
    EXPECT_FALSE(IsListed(TaskType::FarmerToSoldier));
    const float gold = Held(Kind::MainGold);
    TaskPolicySoldierHelper::FoundArmy(true, true);
    Tick(1);
    // Founding again brings no second 15000 and costs no gold; the count has moved by only 12
    // after the tick.
    EXPECT_EQ(Held(Kind::PeopleSoldier), 15012) << "an army is founded once";
    EXPECT_EQ(Held(Kind::MainGold), gold);
    EXPECT_TRUE(TrainInfoController::army.isFounded());
}

TEST_F(Policies, OnlyTheSoldiersThatAreThereGoHome) {
    Hold(Kind::PeopleSoldier, 300);
    // Two functions share this name. The first leaves the population at 10000, so the soldiers are
    // set to 300 again before the second, which turns all of them into farmers.
    TaskPolicySoldierHelper::PolicySoldierToFarmer();
    EXPECT_EQ(Held(Kind::MainPopul), 10000);
    Hold(Kind::PeopleSoldier, 300);
    TaskPolicyHelper::PolicySoldierToFarmer();
    EXPECT_EQ(Held(Kind::MainPopul), 10300);
    EXPECT_EQ(Held(Kind::PeopleSoldier), 0);
    EXPECT_EQ(Told().back(), "士兵减少300,农民增加300");
}

TEST_F(Policies, WorshipAndGamesPleaseThePeople) {
    Hold(Kind::NormalBronzeWare, 0);
    TaskHelper::OnWorshipSystemStart();
    TaskPolicyWorshipHelper::WorshipSystem();
    TaskPolicyHelper::PolicyCivilMakeGame();
    EXPECT_FLOAT_EQ(EmpUser::GetData().ppf, 0.65f);
    EXPECT_NEAR(Held(Kind::NormalBronzeWare), 3, 1) << "three times as many are bought as used";
    EXPECT_FALSE(IsListed(TaskType::WorshipSystem));
}

TEST_F(Policies, TheGrainTaxRisesWithoutOverflowAndFallsToNothing) {
    EmpUser::SetTaxRate(0.3f);
    Treasury::TaxFoodGrowReset(1000);
    TaskPolicyTaxHelper::PolicyFoodTaxRateAdd();
    EXPECT_EQ(EmpResourceHelper::FoodTaxing(), 1400);
    // The raise brought the rate from 0.3 to 0.4, and the tax to 1000 times 1.4. Eight cuts of
    // 0.05 bring the rate to 0 and the tax with it.
    for (int cut = 0; cut < 8; ++cut) TaskPolicyTaxHelper::PolicyTaxFoodReduce();
    EXPECT_EQ(EmpResourceHelper::FoodTaxing(), 0);
    // A raise must also work from a tax of 0. After 150 of them the amount stays near the top of a
    // 32-bit int and does not wrap below zero.
    for (int raise = 0; raise < 150; ++raise) TaskPolicyTaxHelper::PolicyFoodTaxRateAdd();
    EXPECT_GT(EmpResourceHelper::FoodTaxing(), 2e9);
    EXPECT_TRUE(Regent::IsSound());
}

TEST_F(Policies, ACutStepsFromTheDecreedRateAndNeverRaisesTheTax) {
    GrainTax::Decree(0.4f);
    const float decreed = EmpResourceHelper::FoodTaxing();
    ASSERT_GT(decreed, 0);
    TaskPolicyTaxHelper::PolicyTaxFoodReduce();
    // A cut lowers the rate by 0.05 first, 0.4 to 0.35, and then multiplies the tax by the new
    // rate.
    EXPECT_FLOAT_EQ(EmpResourceHelper::FoodTaxing(), decreed * 0.35f);

    // Multiplying by a rate still above 1 would raise the tax, so this cut has to leave the amount
    // as it is.
    EmpUser::SetTaxRate(1.5f);
    TaskPolicyTaxHelper::PolicyTaxFoodReduce();
    EXPECT_FLOAT_EQ(EmpResourceHelper::FoodTaxing(), decreed * 0.35f);

    Treasury::TaxFoodGrowReset(0);
    TaskPolicyTaxHelper::PolicyTaxFoodReduce();
    EXPECT_EQ(EmpResourceHelper::FoodTaxing(), 0);

    Treasury::TaxFoodGrowReset(20);
    // The cut makes the rate 0.02, and 20 times that is 0.4. As this is told as 0, the stored tax
    // must be 0 too.
    EmpUser::SetTaxRate(0.07f);
    TaskPolicyTaxHelper::PolicyTaxFoodReduce();
    EXPECT_EQ(EmpResourceHelper::FoodTaxing(), 0) << "0.4 a second are told as 0";
}

TEST_F(Policies, ALevyStarvesWhomTheLandOrTheTaxLeavesToTheirStore) {
    struct Case {
        const char *what;
        float land, tax, store;
        bool doesStarve;
    };
    // Ten thousand people eat 333 a second, about 10300 in a month of 31 seconds, so this store
    // outlasts the month.
    constexpr float MonthOfStore = 20'000;
    const Case cases[] = {
        {"the harvest feeds them", 12000, 0, 0, false},
        {"the land bears too little", 100, 0, GrainTax::Levy, true},
        {"it does, but the store lasts", 100, 0, GrainTax::Levy + MonthOfStore, false},
        {"they hardly lack anything", 155, 0, 0, false},
        {"they pay tax and live on their store", 12000, 100, GrainTax::Levy, true},
        {"they do, and it lasts", 12000, 100, GrainTax::Levy + MonthOfStore, false},
    };
    for (const Case &one : cases) {
        Hold(Kind::MainLand, one.land);
        LogicLandController::Init(false);
        Treasury::TaxFoodGrowReset(one.tax);
        EmpResourceHelper::SetPeopleStoreFood(one.store);
        EXPECT_EQ(GrainTax::DoesLevyStarve(), one.doesStarve) << one.what;
    }
}

TEST_F(Policies, ATaxBelowZeroIsNone) {
    Treasury::TaxFoodGrowReset(-138);
    GameController::Init();
    EXPECT_EQ(EmpResourceHelper::FoodTaxing(), 0);
}

TEST_F(Policies, LoadingMendsTheRateOfAnUndatedDecreeAndKeepsAnyOther) {
    for (const float share : {0.f, 0.4f}) {
        GrainTax::Decree(share);
        // Clearing the date makes the decree an undated one. The rate is then set to a wrong 0.1,
        // which Rate must see through at once and Init must replace in the stored user.
        Db().Execute("UPDATE HallTaskPolicy SET play_at = 0");
        EmpUser::SetTaxRate(0.1f);
        EXPECT_FLOAT_EQ(GrainTax::Rate(), share) << "a battle may come before the court is entered";
        GameController::Init();
        EXPECT_FLOAT_EQ(EmpUser::GetData().tr, share);
    }
    // The raise takes 0.4 to 0.5 and is not undated, so loading must keep its rate and not return
    // to the decree's.
    TaskPolicyTaxHelper::PolicyFoodTaxRateAdd();
    GameController::Init();
    EXPECT_FLOAT_EQ(GrainTax::Rate(), 0.5f);
}

TEST_F(Policies, SuccessRatesStopAtOne) {
    for (int month = 0; month < 400; ++month) HallTaskPolicy::UpdateSuccessRate();
    // After 400 months the best rate is exactly 1, which shows both that it gets there and that it
    // goes no further.
    EXPECT_EQ(Db().Double("SELECT max(sr) FROM HallTaskPolicy"), 1);
}

TEST_F(Policies, ATimedRunAppliesItsGainsOnce) {
    HallTaskPolicy::Activation(PolicyTaxIronSalt, BaseTask::UnderWay);
    for (int second = 0; second < 100; second += 10) {
        LogicController::CheckPolicys();
        // The run is still open at 60 seconds and done at 70. The checks at 80 and 90 must not add
        // the 400 again.
        EXPECT_EQ(EmpResourceHelper::GoldTaxing(), second <= 60 ? 0 : 400) << second;
        WallClock::Set(WallClock::Now() + 10);
    }
}

TEST_F(Policies, RewardsMoveGoodsWithoutLosingAny) {
    const auto total = [] {
        // For an empty bag table total gives 0, where sum would give NULL and make the whole
        // addition NULL.
        return Db().Double("SELECT (SELECT sum(num) FROM EmpResource) + total(num) FROM HallOfficerBag");
    };
    const double before = total();
    for (int reward = 0; reward < 5; ++reward) TaskPolicyHelper::OfficerReward(Office::GongTaiWei);
    // Without this check, rewards that moved nothing would pass the comparison of totals as well.
    EXPECT_FALSE(HallOfficerBag::GetBags(Office::GongTaiWei).empty());
    EXPECT_NEAR(total(), before, 0.5);
}

}  // namespace
