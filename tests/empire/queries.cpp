// The queries and counters of the records that play itself does not use.
#include "empire/EmpireTest.h"
#include "empire/records/HallBigThing.h"
#include "empire/records/HallEventQueue.h"
#include "empire/records/HallFinance.h"
#include "empire/records/HallMessage.h"
#include "empire/records/HallMob.h"
#include "empire/records/HallOfficer.h"
#include "empire/records/HallOfficerTask.h"
#include "empire/records/HallPlace.h"
#include "empire/records/HallTaskMiner.h"
#include "empire/records/HallTaskPolicy.h"
#include "empire/records/HallUrgentTask.h"
#include "empire/records/OfficerHelper.h"
#include "empire/records/TaskHelper.h"
#include "empire/sim/LogicSalaryController.h"
#include "empire/sim/TaskPolicyHelper.h"

namespace {

// Exercises record queries by filing rows through the records' own calls and reading them back
// through a getter, a counter or plain SQL. The tests work on the database that EmpireTest
// provides and add no helpers of their own. Most of the checks depend on order: a row has to be
// filed before it is counted, and a settling call has to come after the row it settles. The later
// tests turn to calculations, comparing scaled policies and army pay with figures worked out by
// hand.
class Queries : public EmpireTest {};

TEST_F(Queries, FindTheRowsThatWereFiled) {
    HallEventQueue::Add({.event_type = EventType::Plague, .day = 3});
    EXPECT_EQ(HallEventQueue::GetEmpEventQueuet(3)->event_type, EventType::Plague);
    // A day without a row gives a result that tests as false, so callers have to check it before
    // they dereference it.
    EXPECT_FALSE(HallEventQueue::GetEmpEventQueuet(4));

    HallMessage message{.officer = Office::QingTaiPu, .note = "马肥"};
    HallMessage::Add(message);
    EXPECT_EQ(HallMessage::GetMessage(Office::QingTaiPu)->note, "马肥");

    HallMob::Add(MobType::Hunger, 7, "饥荒", 30);
    ASSERT_EQ(HallMob::GetMobs().size(), 1u);
    // The last argument of Add is a duration: till_at lies that far behind play_at. The 7 plays no
    // part in the difference.
    EXPECT_EQ(HallMob::GetMobs()[0].till_at - HallMob::GetMobs()[0].play_at, 30);

    HallUrgentTask::Add(UrgentTaskType::DebitPayBack, 1, "催债", 30, "");
    EXPECT_EQ(HallUrgentTask::GetUrgentTasks().size(), 1u);
    // The debt reminder is in the general list but not in the mob list, so the second getter
    // filters by type.
    EXPECT_TRUE(HallUrgentTask::GetMobUrgentTasks().empty());

    HallTaskMiner::AddHerbVirusTask();
    EXPECT_EQ(HallTaskMiner::GetTaskMiners().size(), 1u);
    EXPECT_EQ(HallTaskMiner::GetTaskMiner(TaskType::HerbVirus)->group_type, TaskGroupType::Miner);

    EXPECT_EQ(HallTask::GetOfficerTask()->task_type, TaskType::Officer);
    EXPECT_EQ(HallTask::GetPolicyTask()->task_type, TaskType::Policy);
    EXPECT_LT(HallTaskPolicy::GetPolicyPolicyWorshipSystem()->display, 0);
}

TEST_F(Queries, CountDogsImpeachmentsAndDuties) {
    OfficerHelper::OnCreateOfficer(PlaceOfficerSourceType::Dog, Office::QingTaiPu, 1, 0, Office::HuangDi);
    EXPECT_EQ(HallPlace::GetDogPlaces(), 1);
    Tick(MonthTicks);
    // The place counts as a dog place for a limited time; after one month of ticks the counter is
    // back at 0.
    EXPECT_EQ(HallPlace::GetDogPlaces(), 0);

    HallOfficer::UpdateImpeach(Office::QingTaiPu);
    EXPECT_EQ(Column("SELECT impeach FROM HallOfficer WHERE officer_type = 14"), Texts{"1"});
    HallBigThing::UpdateImpeachAdd();
    HallBigThing::UpdateImpeachClean();
    // One add followed by one clean leaves impeach at 0 and impeached at 1, so cleaning must not
    // wipe the second column.
    EXPECT_EQ(Column("SELECT impeach || ' ' || impeached FROM HallBigThing"), Texts{"0 1"});

    const float power = EmpUser::Data().pow;
    HallOfficerTask::_UpdateTasks(Office::GongTaiWei, OfficerTaskType::GongTaiweiTaskFoundArmy);
    EXPECT_EQ(HallOfficerTask::GetTask(OfficerTaskType::GongTaiweiTaskFoundArmy)->status, 1);
    // Closing the duty through _UpdateTasks sets its status to 1 but leaves pow exactly as it was
    // read before the call.
    EXPECT_EQ(EmpUser::Data().pow, power);

    Treasury::PayGold(FinanceType::OfficerTask, Office::QingTaiPu, 10);
    EXPECT_EQ(HallFinance::GetFinanceForStatus().size(), 1u);
    HallFinance::UpdateFinanceForOfficer1(Office::QingTaiPu);
    EXPECT_TRUE(HallFinance::GetFinanceForStatus().empty());
}

TEST_F(Queries, AnEmptyTreasuryStaysListedUntilItCoversTheDebts) {
    Treasury::OnDebit(1000, 0);
    EmpUser::SetMonth(100);
    Hold(Kind::MainGold, 0);
    TaskHelper::OnResourceEmptyStart(OfficerTaskType::Debit);
    TaskHelper::OnResourceEmptyFinished();
    // Finished is a request that is checked against the purse: with no gold and a debt of 1000
    // open, the row stays.
    EXPECT_TRUE(IsListed(TaskType::ResourceEmpty));
    Hold(Kind::MainGold, 10 * Plenty);
    TaskHelper::OnResourceEmptyFinished();
    EXPECT_FALSE(IsListed(TaskType::ResourceEmpty));
}

TEST_F(Queries, PoliciesScaleByTheOtherTwoRules) {
    HallTaskPolicy policy;
    policy.lv = 3;
    policy.gold = 1000;
    policy.ppf = -0.04f;
    policy.yild = 8;
    const HallTaskPolicy next = HallTaskPolicy::RealTaskPolicyDisplay(policy);
    // The numbers fit one doubling per level: 2^3 = 8, so 1000 gold becomes 8000 and a yild of 8
    // becomes 1. The copy returned has its lv set back to 0.
    EXPECT_EQ(std::tuple(next.gold, next.yild, next.lv), std::tuple(8000.f, 1.f, 0));
    const HallTaskPolicy harsh = HallTaskPolicy::RealTaskPolicy2(policy);
    // Here gold is multiplied by 4, ppf is divided by 4 and yild drops to 0. Exact float
    // comparison works because scaling by a power of two adds no rounding error.
    EXPECT_EQ(std::tuple(harsh.gold, harsh.yild, harsh.ppf), std::tuple(4000.f, 0.f, -0.01f));
}

TEST_F(Queries, TheArmysPayAndTheChronicleAreReadOut) {
    Hold(Kind::PeopleSoldier, 900);
    Hold(Kind::PeopleGuarder, 100);
    // Guards draw pay like soldiers: 900 + 100 = 1000 heads, times the rate for one head.
    EXPECT_FLOAT_EQ(LogicSalaryController::GetSoldierSalary(Payments::SoldierSalary_gold),
                    1000 * Held(Kind::ExtraSoldierGoldSalary));
    EXPECT_FLOAT_EQ(LogicSalaryController::GetSoldierSalary(Payments::SoldierSalary_food),
                    1000 * Held(Kind::ExtraSoldierFoodSalary));
    TaskPolicyHelper::PolicyDieCountry();
    // The comparison covers the whole list, so a further line or another order fails it.
    EXPECT_EQ(Told(), (Texts{"建立Lumbrell", "我成为Lumbrell第一任皇帝！"}));
}

}  // namespace
