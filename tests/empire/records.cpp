// Officers, the task board, orders, memorials, chronicle and cities.
#include <utility>

#include "data/ModeServices.h"
#include "data/purse/EmpResourceAddHelper.h"
#include "empire/EmpireTest.h"
#include "empire/records/BaseTask.h"
#include "empire/records/EmpCity.h"
#include "empire/records/HallHistory.h"
#include "empire/records/HallNote.h"
#include "empire/records/HallOfficer.h"
#include "empire/records/HallOfficerBag.h"
#include "empire/records/HallOfficerHistory.h"
#include "empire/records/HallOfficerTask.h"
#include "empire/records/HallPlace.h"
#include "empire/records/HallTaskChallenge.h"
#include "empire/records/HallTaskMiner.h"
#include "empire/records/HallTaskOfficerAppoint.h"
#include "empire/records/LoginHelper.h"
#include "empire/records/OfficerHelper.h"
#include "empire/records/OfficerOrder.h"
#include "empire/records/OfficerTypes.h"
#include "empire/records/RecordTypes.h"
#include "empire/records/TaskHelper.h"
#include "empire/sim/GrainTax.h"
#include "engine/format.h"

namespace {

// Plays out small court scenes through the static calls of the records and checks the rows, log
// lines and board entries they leave. The tests share one database within a scene, so each call
// builds on what earlier ones stored. Officers are seated first and then changed through log
// entries, bags or ticks. Board entries are opened by a start call and leave the list through a
// finish call, which may decline when its condition is not met.
class Records : public EmpireTest {
protected:
    // Seats a founding minister.
    static OfficerRef Seat(Office office) {
        // The reference returned follows the live record: values set through it are seen by the
        // next tick, and changes made by other calls show up in it. A test that needs the old
        // state has to copy the officer.
        LoginHelper::OfficerEnroll({office});
        return HallOfficer::GetOfficer(office);
    }
};

TEST_F(Records, AnOfficerHasOneRecordThatEndsWithHim) {
    const OfficerRef held = Seat(Office::GongChengXiang);
    const float loyalty = held->loyalty;
    HallOfficerHistory::Add(false, Office::GongChengXiang, OfficerActionType::Reward, "赏", 1, 5);
    // The reward has just added 5 loyalty. Saving the note id through a reference taken earlier
    // must not write the old loyalty back.
    HallOfficer::UpdateNoteId(*held);
    EXPECT_EQ(Db().Double("SELECT loyalty FROM HallOfficer WHERE officer_type = 3"), loyalty + 5);

    HallOfficer::Delete(Office::GongChengXiang);
    HallPlace::Reset(Office::GongChengXiang);
    Seat(Office::GongChengXiang);
    // This reference belongs to the officer who was deleted. The update must not reach his
    // successor, whose note_id stays 0 while gen has risen to 2.
    HallOfficer::UpdateNoteId(*held);
    EXPECT_EQ(Column("SELECT note_id || ' ' || gen FROM HallOfficer WHERE officer_type = 3"), Texts{"0 2"});

    GameController::GameReset();
    EXPECT_EQ(Seat(Office::GongChengXiang)->gen, 3) << "a new empire counts on";
}

TEST_F(Records, RecruitingPaysBountyAndSalaryAndFinishesTheOrder) {
    Texts tips;
    hallHooks.showTip.Replace([&](Office, const std::string &tip) { tips.push_back(tip); });
    // A copy taken before the hire, so that the sums below use the terms of the seat as they stood
    // then.
    const HallPlace seat = *HallPlace::GetPlace(Office::GongTaiWei);
    for (const Office office : {Office::QingZhiSuNeishi, Office::GongTaiWei, Office::GongTaiWei})
        OfficerHelper::AutoCreateOfficer(office);
    // Three calls cost a single bounty: the total is short by the price of this one seat, so
    // neither the first office nor the repeated call adds to it.
    EXPECT_EQ(Held(Kind::MainGold), Plenty - seat.gold);
    EXPECT_EQ(Held(Kind::MainFood), Plenty - 120 * seat.food);
    // The salary is moved, not lost: the 120 * seat.food that left the store lies in the officer's
    // bag.
    EXPECT_EQ(HallOfficerBag::Get(Office::GongTaiWei, Kind::MainFood)->num, 120 * seat.food);
    EXPECT_EQ(tips.at(1), "任职太尉");

    LoginHelper::OfficerEnroll({Office::GongChengXiang, Office::GongTaiWei, Office::GongYuShiDafu});
    // The second of the three offices is already filled, so the chronicle names just the two who
    // are newly seated.
    EXPECT_EQ(HallHistory::GetHistorys().back().note, "挑选了丞相，御史大夫为开国大臣");
    EXPECT_EQ(HallTaskOfficerAppoint::GetTaskForLv()->officer_type, Office::QingLangZhongLing);
    HallTaskOfficerAppoint::UpdateTask(Office::QingShaoFu);
    // UpdateTask redirects the open order: the office named in the call replaces the one that was
    // next in line.
    EXPECT_EQ(HallTaskOfficerAppoint::GetTaskForLv()->officer_type, Office::QingShaoFu);
}

TEST_F(Records, LogLinesChangeWhatTheySay) {
    const OfficerRef officer = Seat(Office::GongChengXiang);
    // Copied by value, since the officer himself changes with the log entries below.
    const HallOfficer before = *officer;
    HallOfficerHistory::Add(false, Office::GongChengXiang, OfficerActionType::Promotion);
    EXPECT_EQ(officer->hp, before.hp);
    HallOfficerHistory::Add(false, Office::GongChengXiang, OfficerActionType::ReportNote, "", 20);
    HallOfficerHistory::Add(false, Office::GongChengXiang, OfficerActionType::Event);
    // The list is not in order of filing. The report was filed second and comes first, the
    // promotion follows, and that leaves the event for last.
    const auto log = HallOfficerHistory::GetOfficers(Office::GongChengXiang);
    ASSERT_EQ(log.size(), 3u);
    // The text passed in was empty, so the sentence is composed from the number 20, and the loss
    // of 体力 is worked out by the record.
    EXPECT_EQ(log[0].note, "提交了20份提案,体力-32");
    // The expected line is built from the differences between the officer now and the copy, so it
    // holds whatever the gains were, and fails if the log tells other amounts than were applied.
    EXPECT_EQ(log[1].note, Format("加薪升职俸禄+50%,心情+{0},能力+{1},忠诚度+{2}", officer->mood - before.mood,
                                  officer->able - before.able, officer->loyalty - before.loyalty));
}

TEST_F(Records, WhoUsurpsAndWhoResigns) {
    Hold(Kind::PeopleSoldier, 100);
    const OfficerRef clique = Seat(Office::GongChengXiang);
    const OfficerRef general = Seat(Office::GongTaiWei);
    const OfficerRef gloomy = Seat(Office::QingTaiPu);
    const OfficerRef loyal = Seat(Office::QingWeiWei);
    HallOfficer::AddChild(Office::GongChengXiang, 5);
    clique->hp = 10;
    gloomy->mood = 9;
    // The limit lies at the 100 soldiers held above: a general with 100 of his own revolts, while
    // the officer with 99 in the next line stays loyal.
    HallOfficerBag::Add(Office::GongTaiWei, Kind::PeopleSoldier, 100);
    HallOfficerBag::Add(Office::QingWeiWei, Kind::PeopleSoldier, 99);
    Tick(1);
    // Rows come in the order clique, general, gloomy, loyal. Action 20 is the usurpation and 21
    // the resignation; the second number tells the two usurpers' grounds apart. The loyal officer
    // keeps 0 0.
    EXPECT_EQ(Column("SELECT action_type || ' ' || ability_type FROM HallOfficer WHERE officer_type > 1"),
              (Texts{"20 6", "20 9", "21 11", "0 0"}));
    EXPECT_EQ(general->reason, "太尉武力强大，篡权夺位！");
}

TEST_F(Records, TheBoardListsWaitingRowsFirstAndTheLatestOnTop) {
    const auto board = [] {
        std::vector<TaskType> types;
        for (const HallTask &task : HallTask::GetTasksSeq()) types.push_back(task.task_type);
        return types;
    };
    TaskHelper::ChallengeTaskStart();
    TaskHelper::PolicyTaskStart(OfficerTaskType::PolicyWaterSystem);
    TaskHelper::TaxTaskStart();
    // Policy was started after the challenge and stands above it. Tax was started last of the
    // three and is still at the bottom, because it does not count as waiting.
    EXPECT_EQ(board(), (std::vector{TaskType::Policy, TaskType::IdiomChallenge, TaskType::Tax}));
    // Starting an entry that is already listed adds no second row but lifts it to the top.
    TaskHelper::ChallengeTaskStart();
    // Neither finish call closes anything here: no challenge has been added yet, and the policy
    // named is a different one from the policy that was started.
    TaskHelper::ChallengeTaskFinished();
    TaskHelper::PolicyTaskFinished(OfficerTaskType::PolicyBizCanal);
    EXPECT_EQ(board(), (std::vector{TaskType::IdiomChallenge, TaskType::Policy, TaskType::Tax}));
    EXPECT_EQ(HallTask::UndoTaskNum(), 2);

    // With a challenge on record the same finish call now succeeds, and the policy is finished
    // under the name it was started with.
    HallTaskChallenge::Add();
    TaskHelper::ChallengeTaskFinished();
    TaskHelper::PolicyTaskFinished(OfficerTaskType::PolicyWaterSystem);
    Seat(Office::GongTaiWei);
    TaskHelper::OnEmpireSecurityFinished();
    TaskHelper::OnGetEmpireSecurityStart();
    EXPECT_EQ(board(), (std::vector{TaskType::EmpireSecurity, TaskType::Tax}));
    // Both remaining rows are listed without waiting, so the counter is 0 although the board is
    // not empty.
    EXPECT_EQ(HallTask::UndoTaskNum(), 0);
}

TEST_F(Records, TheDeficitIsListedWhileTheArmyEatsMoreThanComesIn) {
    Hold(Kind::PeopleSoldier, 3000);
    // An income of 19 is too little for 3000 soldiers, and one more, 20, is enough. The board
    // follows each change of income by itself; no check is called in between.
    Treasury::TaxFoodGrowReset(19);
    EXPECT_TRUE(IsListed(TaskType::FiscalDeficit));
    Treasury::TaxFoodGrow(1);
    EXPECT_FALSE(IsListed(TaskType::FiscalDeficit));
    // A decree counts as a change of income too: a rate of 0 brings the deficit back, and 0.3
    // removes it.
    GrainTax::Decree(0);
    EXPECT_TRUE(IsListed(TaskType::FiscalDeficit));
    GrainTax::Decree(0.3f);
    EXPECT_FALSE(IsListed(TaskType::FiscalDeficit));
}

TEST_F(Records, ADutyEndsAtItsTargetAndGainsEachTime) {
    const HallOfficerTask duty = HallOfficerTask::GetTasks(Office::GongChengXiang).front();
    for (int done = 0; done < duty.target_num; ++done) {
        // The duty stays listed through every round before its last, so the count is still 3 when
        // the final update is about to run.
        EXPECT_EQ(HallOfficerTask::GetTasks(Office::GongChengXiang).size(), 3u);
        HallOfficerTask::UpdateTasks(Office::GongChengXiang, std::to_string(duty.officer_task_id));
    }
    EXPECT_EQ(HallOfficerTask::GetTasks(Office::GongChengXiang).size(), 2u);
    // Each update adds duty.ap on top of the starting 0.5, not just the one that completes the
    // duty.
    EXPECT_FLOAT_EQ(EmpUser::GetData().ap, 0.5f + float(duty.target_num) * duty.ap);
}

TEST_F(Records, OrdersToTheMinersEndWhenTheGoodsAreThere) {
    // Empty stocks make the order ask for the full amounts.
    for (const Kind kind : {Kind::PlantLonicera, Kind::PlantGinseng}) Hold(kind, 0);
    HallTaskMiner::AddHerbVirusTask();
    TaskHelper::MinerHerbsStart(HallNote(), Kind::PlantHerbEnergy);
    // The virus entry is filed in the same record but is not counted as an order, and GetTask
    // passes over it too.
    EXPECT_EQ(HallTaskMiner::MinerTaskNum(), 1);
    EXPECT_NE(HallTaskMiner::GetTask()->datas.find("PlantLonicera"), std::string::npos);
    EXPECT_EQ(ModeServices::minerOrder()->at(Kind::PlantLonicera), 4);
    // With nothing in stock the order for 4 is still open, so collecting returns 0. Once 4 are
    // held, the next call returns 1.
    EXPECT_EQ(HallTaskMiner::MinerCollect(Kind::PlantLonicera, 1, 1), 0);
    Hold(Kind::PlantLonicera, 4);
    EXPECT_EQ(HallTaskMiner::MinerCollect(Kind::PlantLonicera, 3, 1), 1);
    EXPECT_EQ(HallTask::GetTask(TaskType::Miner)->status, BaseTask::Done);

    EmpResourceAddHelper::CheckTask();
    // The order covers two plants. The first is complete, but the ginseng is missing, so the check
    // keeps the order until 2 of it are held.
    EXPECT_TRUE(HallTaskMiner::GetTask());
    Hold(Kind::PlantGinseng, 2);
    EmpResourceAddHelper::CheckTask();
    EXPECT_FALSE(HallTaskMiner::GetTask());
}

TEST_F(Records, TheBoardsRewardsCloseWithTheLastOrder) {
    TaskHelper::OfficerRewardTaskStart();
    HallTaskOfficerReward::Add(Office::GongTaiWei);
    HallTaskOfficerReward::Add(Office::QingTaiPu);
    HallTaskOfficerReward::Delete(Office::GongTaiWei);
    // One of two orders is gone and the entry stays. It leaves the board when the second is
    // settled as well, whether an order was deleted or finished.
    EXPECT_TRUE(IsListed(TaskType::OfficerReward));
    HallTaskOfficerReward::UpdateTaskOfficerRewardFinished(Office::QingTaiPu);
    TaskHelper::CheckOfficerRewardTasks();
    EXPECT_FALSE(IsListed(TaskType::OfficerReward));
}

TEST_F(Records, AMemorialThatIsHandedInAgainIsANewUnreadRow) {
    HallNote note(Office::GongTaiWei);
    HallNote::Add(note);
    HallNote::Readed(note);
    // The same object, already marked as read, is filed again. Each Add has to make a row of its
    // own that starts unread, and must not reopen the first.
    for (int more = 0; more < 44; ++more) HallNote::Add(note);
    HallNote::Add(NoteType::InvadeDefence, Office::BingQingBao, Office::HuangDi, "敌袭");
    // There are 44 + 1 = 45 unread rows. GetUnreadNum counts them all, while UnreadNoteNum gives
    // no more than 30 of them.
    EXPECT_EQ(HallNote::UnreadNoteNum(), 30);
    EXPECT_EQ(HallNote::GetUnreadNum(), 45);
    EXPECT_EQ(HallNote::GetReadedNotes().size(), 1u);
}

TEST_F(Records, TheChronicleClosesWithTheLengthOfTheReign) {
    for (const auto &[months, length] :
         {std::pair(5, "国祚1年5月"), {12, "国祚1年12月"}, {13, "国祚2年1月"}, {30, "国祚30月"}}) {
        // The query below reads the whole table, so lines from the previous round would spoil the
        // comparison.
        HallHistory::Reset();
        EmpUser::SetMonth(months);
        HallHistory::Add(HistoryType::Gameover, "亡");
        // One entry for the end writes three rows: the note twice, then the length. Month 12 still
        // belongs to year 1 and month 13 opens year 2; at 30 the length is told in months alone.
        EXPECT_EQ(Column("SELECT note FROM HallHistory"), (Texts{"亡", "亡", length}));
    }
}

TEST_F(Records, CitiesAreWonInOrder) {
    EmpCity::Activation("甲");
    EmpCity first = *EmpCity::Activation("乙");
    // The first city has not been won, so activating again stays with number 1 instead of moving
    // on.
    EXPECT_EQ(first.city_id, 1);
    EmpCity::Successed(first);
    EXPECT_EQ(EmpCity::CurrentCity()->city_id, 2) << "not the one that is held";
    TaskHelper::DefenceTaskStart("");
    // The loop ends because each victory moves the attack on to another city. The defence entry
    // has to survive every finish call but the last, after which no city is left.
    while (auto city = EmpCity::GetAttackingCity()) {
        EXPECT_TRUE(IsListed(TaskType::Defence));
        EmpCity::Successed(*city);
        TaskHelper::DefenceTaskFinished();
    }
    EXPECT_FALSE(IsListed(TaskType::Defence));
    EXPECT_FALSE(ModeServices::hasCityToWin());
    EXPECT_EQ(ModeServices::controlledCities(), 64);
    EXPECT_EQ(EmpCity::DefenceNum(), 0);
}

}  // namespace
