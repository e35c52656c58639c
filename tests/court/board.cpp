// Task board, desk, chronicle and figures against the books, in the real hall with its real dialogs.
#include "CourtTest.h"
#include "court/script/StagedEmpire.h"
#include "court/script/TaskBoardAudit.h"
#include "court/ui/memorial/OfficerNoteInfoController.h"
#include "court/ui/tasks/TaskCard.h"
#include "court/ui/war/DefenseInfoController.h"
#include "empire/records/Debts.h"
#include "empire/records/HallDebit.h"
#include "empire/records/HallDebitHistory.h"
#include "empire/records/HallHistory.h"
#include "empire/records/HallPlace.h"
#include "empire/records/OfficerHelper.h"
#include "empire/records/TaskHelper.h"
#include "empire/sim/LogicEventController.h"
#include "empire/sim/LogicFinanceController.h"
#include "empire/sim/LogicPopularFeelingController.h"
#include "empire/sim/TaskPolicySoldierHelper.h"
#include "engine/game.h"
#include "engine/time.h"
#include "foundation/util/AppConstant.h"

namespace {

// Checks that tasks, memorials, chronicle and alarms follow the books of a small empire with two
// ministers. A test changes the books by SQL, by the game's own helpers or by a play script, and
// then looks at the board, the tables or the screen. Most checks of a task go through StaysListed,
// which lets the game tick once before it looks. Reload enters the hall again on the same books,
// for what has to be mended or kept when a scene loads.
class Board : public CourtTest {
protected:
    // Enters the hall of an empire in which nobody reports by himself.
    void SetUp() override {
        Random::Seed(1);
        StagedEmpire::Found({Who::GongChengXiang, Who::GongTaiWei});
        Hold(Kind::PeopleSoldier, 3000);
        Reload();
    }
    // Enters the hall anew.
    static void Reload() {
        Enter("ZurezaDeru");
        RunSeconds(1.1);
    }
    // Runs lines of a play script.
    static void Script(const Texts &lines) {
        for (const std::string &line : lines) RunToEnd(ScriptLine(line));
    }
    // Whether a task is on the board after the next tick, at which the board has to agree with the books.
    static bool StaysListed(TaskType type) {
        // The tick is part of the check: a task whose cause has gone is still listed until then.
        // Each call therefore moves the game on, and any finding of the audit fails the test, even
        // one about another task.
        GameController::Tick();
        EXPECT_EQ(TaskBoardAudit::Findings(), Texts{});
        return HallTask::GetTask(type)->open > 0;
    }
    // Takes a loan and moves on to the month in which it is due.
    static HallDebitHistory DueLoan() {
        HallDebit offer = HallDebit::GetDebit(1).value();
        HallDebit::OnDebit(offer, false);
        // The loan's term is added to the current month, so that the loan counts as due; at(0)
        // throws if none does.
        EmpUser::SetMonth(EmpUser::Month() + offer.date);
        return HallDebitHistory::GetDueDebits().at(0);
    }
    // Presses the march's button as after a defeat, and closes the dialog.
    static void Retry() {
        DefenseInfoController::ShowNext(DefenseType::Failed);
        Script({"tap text:重新再战", "tap text:回朝"});
    }
};

TEST_F(Board, TheAuditFindsEachFaultOfAnOldSaveAndLoadingMendsThem) {
    Db().Execute("UPDATE HallTask SET open = 1, officer_task_type = -1 WHERE task_type IN (18, 21, 23, 129)");
    // City 1 gets status 1 and city 2 gets 2 - 2 = 0, with which the audit no longer sees a cause
    // for the defence.
    Db().Execute("UPDATE EmpCity SET status = 2 - city_id WHERE city_id <= 2");
    // The lists are compared as they stand, so the order of the findings matters too.
    EXPECT_EQ(TaskBoardAudit::Findings(),
              (Texts{"Defence has outlived its cause", "DueDebt has outlived its cause",
                     "ResourceEmpty has outlived its cause", "FarmerToSoldier has outlived its cause",
                     "WorshipSystem has no cell", "the badge shows 1 for 5 tasks"}));
    Reload();
    EXPECT_EQ(TaskBoardAudit::Findings(), Texts{});
    EXPECT_EQ(HallTask::UndoTaskNum(), 2);
    EXPECT_EQ(Count("HallEventQueue"), 0) << "a siege that is under way is not announced again";

    // With cities and tasks both back at their start, a city lacks its task until the hall is
    // entered again.
    EmpCity::Reset();
    HallTask::Reset();
    EXPECT_EQ(TaskBoardAudit::Findings().at(0), "洛阳 has no task");
    Reload();
    EXPECT_EQ(TaskBoardAudit::Findings(), Texts{});
    Script({"wait for text:围攻城池 20"});
}

TEST_F(Board, TheMonthlyAuditOutlivesTheSceneAndLogsWhatItFinds) {
    TaskBoardAudit::RunEachMonth();
    Reload();
    // This comes after Reload, since entering the hall mends such faults and the audit would have
    // nothing to log.
    Db().Execute("UPDATE HallTask SET open = 1 WHERE task_type = ?", TaskType::Policy);
    RunSeconds(31);
    EXPECT_TRUE(Logged("task board in month 2: Policy has no cell"));
}

TEST_F(Board, TheSiegeNamesTheNextCityAndEndsWithTheLast) {
    // The note still names the city that has just been won. The card must name the next one, which
    // shows that the task goes by the books and not by the note.
    HallNote stale;
    stale.place = "洛阳";
    EmpCity city = EmpCity::GetAttackingCity().value();
    EmpCity::Successed(city);
    TaskHelper::DefenceTaskFinished();
    EXPECT_TRUE(StaysListed(TaskType::Defence));
    TaskHelper::DefenceTaskStart(stale);
    EXPECT_EQ(TaskCard::Of(*HallTask::GetTask(TaskType::Defence))->info, "开封被围困");
    // Status 1 in every row leaves no city under siege, so the next tick takes the task away.
    Db().Execute("UPDATE EmpCity SET status = 1");
    EXPECT_FALSE(StaysListed(TaskType::Defence));
}

TEST_F(Board, ARefusedRetryPostsNoDebtAndItsRecruitingEndsWithTheArmy) {
    Hold(Kind::MainGold, 0);
    Retry();
    Script({"expect text 军饷或粮草不足"});
    // A task that is not on the board has a negative number in open.
    EXPECT_LT(HallTask::GetTask(TaskType::DueDebt)->open, 0);
    Hold(Kind::MainGold, Plenty);
    // Now the retry can be paid for but there is no army, which puts the recruiting on the board
    // until the army is founded.
    Hold(Kind::PeopleSoldier, 0);
    Retry();
    EXPECT_TRUE(StaysListed(TaskType::FarmerToSoldier));
    TaskPolicySoldierHelper::FoundMissingArmy();
    EXPECT_FALSE(StaysListed(TaskType::FarmerToSoldier));
}

TEST_F(Board, TheEmptyTreasuryEndsWithTheInterestInHandAndTheDebtWithTheDefault) {
    const HallDebitHistory debt = DueLoan();
    TaskHelper::OnDueDebitStart(OfficerTaskType::Debit);
    // This covers the loan but not its interest: the dialog shows 100,000 in gold, and the
    // treasury still counts as too empty.
    Hold(Kind::MainGold, debt.gold);
    Script({"open_dialog DueDebitInfosController", "tap \"pay debt\"", "tap \"find funds\"",
            "wait for text:国库现有黄金10.0万 0.5"});
    EXPECT_TRUE(StaysListed(TaskType::ResourceEmpty));
    // With the interest in hand too, only the lack of funds is over. The debt stays listed,
    // because nothing has been paid yet.
    Hold(Kind::MainGold, Debits::AmountDue(debt).gold);
    EXPECT_FALSE(StaysListed(TaskType::ResourceEmpty));
    EXPECT_TRUE(StaysListed(TaskType::DueDebt));
    EmpUser::SetMonth(EmpUser::Month() + 1);
    // Together with the month after the due one, a full day's progress lets the tick in
    // StaysListed reach the default, which ends the task.
    AppConfig::progressValue = float(AppConstant::daySecond);
    EXPECT_FALSE(StaysListed(TaskType::DueDebt));
}

TEST_F(Board, TheFoodCrisisEndsWithTheTaxThatCausedIt) {
    Script({"set_hunger 50"});
    TaskHelper::OnFoodCrisisStart();
    EXPECT_TRUE(StaysListed(TaskType::IncreaseFoodProduction));
    // No call finishes the task here. The tax goes to 0, Init runs again, and the next tick has to
    // notice that the cause is gone.
    LogicFinanceController::TaxFoodGrowReset(0);
    GameController::Init();
    EXPECT_FALSE(StaysListed(TaskType::IncreaseFoodProduction));
}

TEST_F(Board, ARefusedWorshipIsHeldFromItsCell) {
    HallNote note = Presented(Who::QingFengChang, 12001);
    // Button 1 is the refusal. It leaves the worship on the board, from where the script carries
    // it out.
    Press(note, 1);
    EXPECT_TRUE(StaysListed(TaskType::WorshipSystem));
    Script({"tap tasks", "tap \"task WorshipSystem\"", "tap execute", "wait for text:退出 40", "tap text:退出",
            "expect no object \"task WorshipSystem\""});
    EXPECT_FALSE(StaysListed(TaskType::WorshipSystem));
}

TEST_F(Board, AnEmpireFoundedOnAnOlderSaveHasACellForTheWorship) {
    // With -1 here the task has no cell on the board. It is set before the founding, so that the
    // new empire starts from such a row.
    Db().Execute("UPDATE HallTask SET officer_task_type = -1 WHERE task_type = ?", TaskType::WorshipSystem);
    StagedEmpire::Found({Who::GongChengXiang}, false);
    Reload();
    Script({"tap EmpireStartController/panel/start"});
    TaskHelper::OnWorshipSystemStart();
    EXPECT_TRUE(StaysListed(TaskType::WorshipSystem));
}

TEST_F(Board, AResignationEndsWithItsWritersOffice) {
    const HallNote gone = Presented(Who::GongTaiWei, 2), staying = Presented(Who::GongChengXiang, 2);
    HallPlace::Reset(Who::GongTaiWei);
    HallOfficer::Delete(Who::GongTaiWei);
    EXPECT_TRUE(IsRead(gone));
    EXPECT_EQ(HallNote::UnreadNoteNum(), 1);

    // An older save has it still lying there, under his successor.
    RunSeconds(2);
    OfficerHelper::AutoCreateOfficer(Who::GongTaiWei);
    // Both memorials become unread again, and the office has a new holder. Loading must still tell
    // the resignation of the man who left from that of the one who stayed.
    Db().Execute("UPDATE HallNote SET status = -1");
    Reload();
    EXPECT_TRUE(IsRead(gone));
    EXPECT_FALSE(IsRead(staying));
}

TEST_F(Board, TheChronicleClosesWithTheFallAndItsVerdicts) {
    Script({"set_hunger 50"});
    HallHistory::Add(HistoryType::Gameover, "亡国");
    GameController::SetStatus(GameStatus::Gameover);
    const std::vector<HallHistory> closed = HallHistory::GetHistorys();
    EXPECT_EQ(closed.back().type, HistoryType::FinalJudgement);
    RunSeconds(60);
    // The verdicts come with the change of status, and a minute of further play adds no line to
    // them.
    EXPECT_EQ(HallHistory::GetHistorys().size(), closed.size());
    Reload();
    // A crisis and a second fall after the hall is entered again must leave the closed chronicle
    // at its length. Only GameReset opens it for new lines.
    LogicEventController::FoodCrisis();
    HallHistory::Add(HistoryType::Gameover, "再度亡国");
    GameController::SetStatus(GameStatus::Gameover);
    EXPECT_EQ(HallHistory::GetHistorys().size(), closed.size()) << "a hall that is entered again adds nothing";
    GameController::GameReset();
    HallHistory::Add(HistoryType::Log, "新朝");
    EXPECT_EQ(HallHistory::GetHistorys().back().note, "新朝");
}

TEST_F(Board, TheClockKeepsAMemorialsSummaryAndNotItsSpeech) {
    LogicEventController::SiegeDefence();
    EXPECT_EQ(HallHistory::GetHistorys().back().note, "王城,强城,山南...等城池已被围攻占领！");
    LogicEventController::WarFallen();
    EXPECT_EQ(Count("HallMessage WHERE note = '洛阳被围攻！敌人要求割地赔偿！'"), 1);
}

TEST_F(Board, TheAlarmWaitsUntilNoDialogIsOpen) {
    screenHooks.showNote(Raised(EventType::WarSiegeDefence));
    // The alarm waits 1 + 6 = 7 seconds behind the memorial and still appears, though 6 seconds
    // are enough to end it once it is shown. Its time starts when it appears, not when it is
    // raised.
    Script({"raise_alarm", "wait 1", "expect no text 一波灾民涌来", "wait 6", "tap text:朕知道了",
            "wait for text:一波灾民涌来 1", "wait 6", "expect no object WarningController"});
    // Here one dialog leads to another, and the alarm has to wait until both are closed.
    Script({"open_dialog TaxController.Once", "raise_alarm", "wait 1", "expect no text 一波灾民涌来",
            "tap \"take levy\"", "wait for text:退出 20", "expect no text 一波灾民涌来", "tap text:退出", "tap close",
            "wait for text:一波灾民涌来 1"});
}

TEST_F(Board, ADialogThatOpensInAnAlarmHidesIt) {
    LogicPopularFeelingController::AddInsurgency(4, "", MobType{});
    screenHooks.showNote(Raised(EventType::WarSiegeDefence));
    // Once shown, an alarm runs on while a dialog hides it: after 0.1 seconds behind the tax
    // dialog it is back, after 5 more it has ended.
    Script({"wait 6", "expect no text 一波灾民涌来", "tap text:朕知道了", "wait for text:一波灾民涌来 1", "tap tax",
            "wait 0.1", "expect no text 一波灾民涌来", "tap close", "wait 0.1", "expect text 一波灾民涌来", "tap tax",
            "wait 5", "tap close", "expect no object WarningController"});
}

TEST_F(Board, AnAlarmThatWaitsEndsWithTheReign) {
    Script({"open_dialog TaxController", "raise_alarm", "wait 1"});
    GameController::SetStatus(GameStatus::Gameover);
    Script({"expect object ZurezaDeruGameOverController", "wait 0.1", "expect no object WarningController"});
}

TEST_F(Board, TheEmpiresSecurityEndsWithBothItsGuardians) {
    HallPlace::Reset(Who::GongTaiWei);
    HallOfficer::Delete(Who::GongTaiWei);
    TaskHelper::OnGetEmpireSecurityStart();
    EXPECT_TRUE(StaysListed(TaskType::EmpireSecurity));
    // GongChengXiang has held his office all along, yet the task ends only when GongTaiWei's is
    // filled again.
    OfficerHelper::AutoCreateOfficer(Who::GongTaiWei);
    EXPECT_FALSE(StaysListed(TaskType::EmpireSecurity));
}

TEST_F(Board, TheDeskOpensOnItsMemorialsThoughOnlyReliefWaits) {
    // Only a request for relief has come in, but the desk must not open on it; its text shows
    // after a tap on its own tab.
    Script({"ask_relief 300000 20000", "tap memorials", "wait 0.4", "expect text 进谏", "expect no text 准予赈济",
            "tap \"relief tab\"", "wait 0.4", "expect text 准予赈济"});
}

TEST_F(Board, TheCapitalCountsAmongTheCities) {
    const auto reads = [](const std::string &cities) {
        Script({"open_dialog EmpireInfoController", "wait 0.4", "expect text " + cities,
                "tap EmpireInfoController/panel/close"});
    };
    // Held and lost cities add up to 65 each time: 1 + 64 here, 2 + 63 after a victory.
    reads("1座(待收复64)");
    EmpCity city = EmpCity::GetAttackingCity().value();
    EmpCity::Successed(city);
    reads("2座(待收复63)");
    // Even when the stored number of cities is 0, the capital must be counted after the hall is
    // entered again.
    Hold(Kind::MainCity, 0);
    Reload();
    reads("2座(待收复63)");
}

TEST_F(Board, AStoreThatIsSaidToLastTwoMonthsDoes) {
    Script({"set_hunger 50", "shelve_memorials"});
    // This is food for 62 days, which the dialog gives as 2.0 months of 31 days.
    Hold(Kind::ExtraPeopleStoreFood, 62 * Held(Kind::MainPopul) * AppConfig::FoodConsumption());
    Script({"open_dialog TaxController", "wait for text:约够百姓吃2.0个月 0.5"});
    const int month = EmpUser::Month();
    // The limit of 100 ticks ends the loop if the store never runs out; the check of the month
    // then fails instead of the test hanging.
    for (int tick = 0; tick < 100 && LogicFinanceController::FoodStore() > 1; ++tick) GameController::Tick();
    EXPECT_EQ(EmpUser::Month(), month + 2);
}

}  // namespace
