// Whole reigns: the plans by which the rows are balanced, and one empire after another.
#include <map>
#include <regex>
#include <set>

#include "data/purse/EmpResourceUseHelper.h"
#include "empire/EmpireTest.h"
#include "empire/army/DefencePropAbility.h"
#include "empire/army/DefencePropAbilityHelper.h"
#include "empire/army/DefenceSoldier.h"
#include "empire/army/DefenceSword.h"
#include "empire/army/EmpGuarder.h"
#include "empire/records/CourtState.h"
#include "empire/records/EmpCity.h"
#include "empire/records/HallBigThing.h"
#include "empire/records/HallDisaster.h"
#include "empire/records/HallHistory.h"
#include "empire/records/HallNote.h"
#include "empire/records/HallOfficer.h"
#include "empire/records/HallOfficerEmperorHelper.h"
#include "empire/records/HallPlace.h"
#include "empire/records/HallReward.h"
#include "empire/records/HallTaskChallenge.h"
#include "empire/records/HallTaskMiner.h"
#include "empire/records/HallTaskOfficerAppoint.h"
#include "empire/records/HallTaskPolicy.h"
#include "empire/records/HallUrgentTask.h"
#include "empire/records/OfficerOrder.h"
#include "empire/records/OfficerTypes.h"
#include "empire/records/TaskHelper.h"
#include "empire/script/Regent.h"
#include "empire/sim/LogicAgroProductivityController.h"
#include "empire/sim/LogicEventController.h"
#include "empire/sim/LogicMobController.h"
#include "empire/sim/LogicPopularFeelingController.h"
#include "empire/sim/LogicSalaryController.h"
#include "empire/sim/TaskPolicyHelper.h"
#include "engine/format.h"
#include "engine/time.h"
#include "foundation/util/AppConstant.h"

namespace {

// Plays whole reigns with a scripted Regent and compares what they leave behind. Building a Regent
// from a named plan founds an empire, Rule advances it by months, and the regent's fields record
// pay, loans and famines. The tests on resets turn the tables and some state held in memory into
// text, then compare such snapshots column by column. Those comparisons need equal random draws
// and equal steps before each snapshot.
class Reign : public EmpireTest {};
// GetParam() is the name of a plan, so the test body runs once for each name in the instantiation
// below.
class GoodPlan : public Reign, public testing::WithParamInterface<const char *> {};

TEST_P(GoodPlan, PaysTheArmyWithoutDebtOrLateFamine) {
    // Each pick of land and of people once; the first pair has the poorest harvest.
    for (const auto &[land, people] : {std::pair(2, 4), {1, 5}, {3, 6}}) {
        // A new Regent for each pair, so months and famines are counted from 0 again.
        Regent regent(*ReignPlan::Named(GetParam()), land, people);
        while (regent.paidMonths < 24 && EmpUser::Month() <= 28) regent.Rule(1);
        // The loop also stops once the month passes 28, so a plan that misses its pay ends here
        // with fewer than 24 instead of running on.
        EXPECT_EQ(regent.paidMonths, 24) << people;
        EXPECT_EQ(regent.shortMonths, 0) << people;
        EXPECT_EQ(regent.firstLoan, 0) << people;
        // Famine is accepted in the first three months, while the plan is still taking hold. For
        // firstLoan, 0 means that none was taken.
        EXPECT_LE(regent.lastFamine, 3) << people;
    }
}
// Three plans with three pairs each make nine reigns.
INSTANTIATE_TEST_SUITE_P(Reign, GoodPlan, testing::Values("levy", "rich", "relief"));

TEST_F(Reign, ATaxAloneBringsFamineAndSpendingALoan) {
    Regent taxer(*ReignPlan::Named("tax"));
    taxer.Rule(3);
    EXPECT_GT(taxer.firstFamine, 0);
    Regent spender(*ReignPlan::Named("spend"));
    spender.Rule(12);
    EXPECT_GT(spender.firstLoan, 0);
}

// The columns that outlast an empire, beside keys and time stamps.
const std::set<std::string> kept = {
    // Counters.
    "HallTaskPolicy.sr", "HallPlace.gen", "HallPlace.prepare", "HallOfficer.gen", "HallBigThing.unread",
    "EmpResource.total", "EmpResource.num_d", "HallTask.seq", "HallTask.report_num", "HallTask.tigger_num",
    // What closed rows of the task board last said.
    "HallTask.name", "HallTask.info", "HallTask.place", "HallTask.task_key", "HallTask.officer_task_type"};

// Every column of every table that the empire's play can change, as one text each.
std::map<std::string, std::string> Snapshot() {
    std::map<std::string, std::string> columns;
    for (const RecordClass *record : AllRecords()) {
        // Tables whose names begin otherwise are left out of the comparison.
        if (!std::regex_search(record->table, std::regex("^(Hall|Emp|Def|Mob|Zureza)"))) continue;
        for (const RecordColumn &column : record->columns()) {
            const std::string name = Format("{0}.{1}", record->table, column.name);
            // Keys and time stamps differ between equal reigns, and the kept columns are meant to
            // outlast a reset; comparing them would fail without cause.
            if (column.name == record->key || name.ends_with("_at") || kept.contains(name)) continue;
            // The brackets let a column carry a name that is an SQL keyword. group_concat skips
            // nulls, so a row with a null leaves no mark in the text.
            columns[name] = Db().Text(Format("SELECT group_concat([{0}]) FROM {1}", column.name, record->table));
        }
    }
    // State that a look at the tables alone could miss, gathered under one extra name so that it
    // is compared like a column.
    columns["memory"] = Format("{0} {1} {2} {3} {4} {5} {6} {7} {8}", AppConfig::progressValue, Court().now_note,
                               Court().IsAdvance, HallTask::GetTask(TaskType::WorshipSystem)->num,
                               EmpCity::CurrentCityArea(), HallNote::UnreadNoteNum(), DefencePropAbility::WindNum(),
                               EmpGuarder::GetSwordLv(), LogicAgroProductivityController::ResetFoodGrow());
    return columns;
}

// Fails for each column that is not as it was.
void ExpectAsBefore(const std::map<std::string, std::string> &before) {
    // Both snapshots must cover the same columns: at() throws for a name that the earlier one
    // lacks.
    for (const auto &[column, values] : Snapshot()) EXPECT_EQ(values, before.at(column)) << column;
}

// Leaves a trace in every book, and ends in debt, arrears and famine.
void Misrule(Regent &regent) {
    HallNote note(Office::GongTaiWei);
    note.place = note.name = "某地";
    for (const HallTaskPolicy &policy : HallTaskPolicy::GetPolicys())
        TaskPolicyHelper::Execute(policy.officer_task_type);
    LogicPopularFeelingController::PPF(TaskType::WorshipSystem);
    // Winning a city and moving on changes the current area, which the memory entry of the
    // snapshot includes.
    EmpCity city = *EmpCity::Activation("围城");
    EmpCity::Successed(city);
    EmpCity::NextCity();
    HallNote::Add(note);
    HallBigThing::UpdateImpeachAdd();
    HallBigThing::UpdateUnreadAdd();
    HallDisaster::AdvanceDisaster();
    HallReward::AddReward(RewardType::Miner, 1, 1, 1);
    HallTaskChallenge::Add();
    HallTaskOfficerReward::Add(Office::GongTaiWei);
    HallTaskOfficerAppoint::UpdateTask(Office::QingShaoFu);
    HallPlace::PlaceUpdatePrepare(Office::QingShaoFu);
    HallOfficerEmperorHelper::AddDrink(2);
    HallOfficerEmperorHelper::SetStatus(EmperorStatus::Die);
    TaskHelper::MinerHerbsStart(note, Kind::PlantHerbEnergy);
    HallTaskMiner::AddHerbVirusTask();
    TaskHelper::DefenceTaskStart(note);
    TaskHelper::ImpeachTaskStart(Office::GongTaiWei, ImpeachType::Corruption);
    LogicEventController::WarAggress();
    LogicMobController::AddMob(5, "", UrgentTaskType::MobMurder, 9999);
    // Set directly, because this note is held by Court() and appears in the snapshot's memory
    // entry.
    Court().now_note = "挑战";
    // Every kind of prop is switched on in all four ways, so that no row of the army tables keeps
    // its founding values by chance.
    for (const Kind kind : DefencePropAbilityHelper::PropTypes()) {
        DefencePropAbility::Activation(kind);
        DefencePropAbility::PropAbilityActivation(kind);
        DefencePropAbility::NatureAbility(kind, 2);
        DefenceSoldier::Activation(kind);
    }
    DefenceSword::Get(0);
    EmpGuarder::OnUpgradeSword();
    // Fourteen months are played on top of the traces above, so that the effects of these entries
    // are in the books as well.
    regent.Rule(14);
    // The gold has to go before the army's pay is called, or the pay would be met and no arrears
    // would arise.
    EmpResourceUseHelper::UseGold(1e9f);
    LogicSalaryController::SoldierSalary();
    TaskPolicyHelper::Execute(OfficerTaskType::PolicyPowerWeapon);
    GameController::Tick();
}

TEST_F(Reign, TheSecondAndThirdEmpireBeginLikeTheFirst) {
    std::map<std::string, std::string> founded, ruled;
    // The second round shows that a reset clears the first reign; the third shows that this still
    // holds after a reset has already taken place.
    for (int empire = 1; empire <= 3; ++empire) {
        SCOPED_TRACE(empire);
        // Seeding comes before the Regent is built, so that founding and the months after it draw
        // the same numbers in each round.
        Random::Seed(5);
        Regent regent(*ReignPlan::Named("rich"));
        // The first round sets the standard and so compares with itself; the later two are the
        // real test. The same goes for the snapshot after three months.
        if (empire == 1) founded = Snapshot();
        ExpectAsBefore(founded);
        EXPECT_EQ(HallHistory::GetHistorys().at(1).note, "我成为Lumbrell第一任皇帝！");
        regent.Rule(3);
        if (empire == 1) ruled = Snapshot();
        ExpectAsBefore(ruled);
        Misrule(regent);
        // Guards the test itself: if the misrule left no trace, a matching snapshot in the next
        // round would prove nothing.
        EXPECT_NE(Snapshot(), ruled);
    }
}

TEST_F(Reign, AWipeThatFailsChangesNothing) {
    Regent regent(*ReignPlan::Named("levy"));
    regent.Rule(2);
    const auto before = Snapshot();
    // Replaced after the snapshot, so that the failure strikes in the middle of the reset below.
    memorialHooks.reset.Replace([] { throw std::runtime_error("full disk"); });
    EXPECT_THROW(GameController::GameReset(), std::runtime_error);
    // Covers memory as well as tables: a reset that throws has to leave both as they were, not
    // just roll back the database.
    ExpectAsBefore(before);
    // A reign begins in month 1, so two months of rule lead to month 3.
    EXPECT_EQ(EmpUser::Month(), 3);
    EXPECT_EQ(HallOfficer::GetMainOfficers().size(), 3u);
}

}  // namespace
