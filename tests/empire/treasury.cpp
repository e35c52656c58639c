// Payments, levies, loans and the monthly pay.
#include <utility>

#include "data/ModeServices.h"
#include "empire/EmpireTest.h"
#include "empire/army/DefenceWeapon.h"
#include "empire/records/HallDebit.h"
#include "empire/records/HallDebitHistory.h"
#include "empire/records/HallFinance.h"
#include "empire/records/HallHistory.h"
#include "empire/records/HallMessage.h"
#include "empire/records/HallNote.h"
#include "empire/records/HallOfficer.h"
#include "empire/sim/LogicSalaryController.h"
#include "empire/sim/TaskPolicyHelper.h"
#include "foundation/util/GameEnums.h"

namespace {

// Checks money and grain as they pass through the treasury: payments with their embezzled share,
// levies, automatic loans, and the wages of army and factories. Most tests set a stock or the
// integrity first, make one call, and then compare the stock with the ledger lines. Loans and
// arrears develop over months, so those tests advance the clock, set the month or repeat the pay.
// Ledger and chronicle are read as whole tables, which is why loops over cases reset them.
class Books : public EmpireTest {};

TEST_F(Books, TheLedgerBooksWhatWasTaken) {
    // left is the gold that remains after a payment of 100, and ledger the exact lines in their
    // expected order.
    struct Case {
        const char *what;
        float integrity, stock;
        FinanceType type;
        float left;
        Texts ledger;
    };
    // A ledger line reads type, office, gold, food, embezzled. At integrity 0.5 a payment of 100
    // takes 300 from a stock of 1000: 200 are booked as a line of their own, and the payment shows
    // 300 with 200 embezzled. A stock of 150 limits the take to 150, so 50 are embezzled. The
    // indemnity takes its face amount and leaves no line.
    const Case cases[] = {
        {"nothing is embezzled from 0.7 on", 0.7f, 1000, FinanceType::OfficerTask, 900, {"43 12 100 0 0"}},
        {"three times the amount at 0.5",
         0.5f,
         1000,
         FinanceType::OfficerTask,
         700,
         {"50 20 200 0 200", "43 12 300 0 200"}},
        {"no more than there is", 0.5f, 150, FinanceType::OfficerTask, 0, {"50 20 50 0 50", "43 12 150 0 50"}},
        {"just the face amount", 0.5f, 100, FinanceType::OfficerTask, 0, {"43 12 100 0 0"}},
        {"an indemnity", 0.5f, 1000, FinanceType::CedeTerritoryPayIndemnities, 900, {}},
    };
    for (const Case &one : cases) {
        HallFinance::Reset();
        SetIntegrity(one.integrity);
        Hold(Kind::MainGold, one.stock);
        Treasury::PayGold(one.type, Office::QingFengChang, 100);
        EXPECT_EQ(Held(Kind::MainGold), one.left) << one.what;
        EXPECT_EQ(Ledger(), one.ledger) << one.what;
    }
}

TEST_F(Books, RepaymentsAndNegativeCostsAreNotInflated) {
    SetIntegrity(0.5f);
    // Despite the low integrity, a repayment leaves at face value: 100 gold and 200 food.
    EXPECT_EQ(Treasury::Pay(FinanceType::DebitRepayment, Office::HuangDi, 100, 200),
              "治粟内史记账【黄金】为100治粟内史记账【粮食】为200");
    // The negative gold is neither paid nor credited. The 10 food are tripled to 30, which makes
    // 200 + 30 = 230 in all.
    Treasury::Pay(FinanceType::PolicyTask, Office::HuangDi, -500, 10);
    EXPECT_EQ(Held(Kind::MainGold), Plenty - 100);
    EXPECT_EQ(Held(Kind::MainFood), Plenty - 230);
    // More is asked than the store holds, so the call returns false and takes nothing, not even a
    // part.
    EXPECT_FALSE(Treasury::PayFood(FinanceType::Disaster, Office::HuangDi, Plenty, "", false));
    EXPECT_EQ(Held(Kind::MainFood), Plenty - 230);
}

TEST_F(Books, OtherModesGoThroughTheLedger) {
    ModeServices::earnGold(FinanceType::MinerReward, Office::Empty, 120);
    Treasury::EarnFood(FinanceType::TaxFood, 5);
    Treasury::EarnFood(FinanceType::CropGrow, 7);
    // The tax of 5 food reaches the store without a ledger line, while the harvest of 7 is booked;
    // the store gains 5 + 7 = 12.
    EXPECT_EQ(Ledger(), (Texts{"10 0 120 0 0", "13 0 0 7 0"}));
    EXPECT_EQ(Held(Kind::MainFood), Plenty + 12);
}

TEST_F(Books, Levies) {
    EXPECT_FALSE(Treasury::GetFoodTax(100000, false)) << "all their grain is too much";
    // The refused levy still costs popular feeling, though it brings in no grain.
    EXPECT_LT(EmpUser::Data().ppf, 0.5f);
    EXPECT_TRUE(Treasury::GetGoldTax(100000, false)) << "all their gold is not";
    const float feeling = EmpUser::Data().ppf;
    // Their gold was taken in full just before, so even a levy of 1 is turned down, this time
    // without a change in feeling.
    EXPECT_FALSE(Treasury::GetTax(1, false));
    EXPECT_EQ(EmpUser::Data().ppf, feeling);
    EXPECT_TRUE(Treasury::GetTax(500000, true));
    // A forced levy may overdraw the people's store: 100000 - 500000 = -400000. The gold adds up
    // to 100000 from the earlier levy and 500000 from this one.
    EXPECT_EQ(Treasury::FoodStore(), -400000);
    EXPECT_EQ(Held(Kind::MainGold), Plenty + 600000);
    EXPECT_LE(EmpUser::Data().ppf, feeling - 0.049f);
}

TEST_F(Books, AShortfallHiresATreasurerAndBorrows) {
    Hold(Kind::MainGold, 0);
    Treasury::PayGold(FinanceType::OfficerTask, Office::HuangDi, 2'500'000);
    EXPECT_TRUE(HallOfficer::GetOfficer(Office::QingZhiSuNeishi));
    // The loan is 3,000,000 and the payment 2,500,000; the difference stays in the treasury.
    EXPECT_EQ(Held(Kind::MainGold), 500'000) << "only one automatic offer is large enough";
    EXPECT_EQ(HallDebit::GetDebits().front().debit_gold, 3'000'000);
    EXPECT_EQ(HallMessage::UnreadNum(), 1);

    Treasury::PayGold(FinanceType::OfficerTask, Office::HuangDi, 9'000'000);
    // No offer covers this sum, so the payment takes the 500,000 that are left and the debt does
    // not grow.
    EXPECT_EQ(Held(Kind::MainGold), 0);
    EXPECT_EQ(HallDebitHistory::GetDebitHelper(-1).golds, 3'000'000) << "nobody lends that much";
}

TEST_F(Books, ADebtIsAskedForTwiceAndThenWrittenOff) {
    std::vector<int> asked;
    memorialHooks.createDebtNote.Replace([](const HallDebitHistory &) { return HallNote(); });
    // Notes the month of each reminder, so that both their number and their timing can be
    // compared.
    memorialHooks.report.Replace([&](const HallNote &) { asked.push_back(EmpUser::Month()); });
    HallDebit offer = *Db().First<HallDebit>("SELECT * FROM HallDebit WHERE date = 2");
    HallDebit::OnDebit(offer, false);
    Tick(MonthTicks);
    // The loan was taken in month 1 and runs for 2 months, so it is not yet due in month 2. The
    // reminders follow in months 3 and 4.
    EXPECT_FALSE(IsListed(TaskType::DueDebt));
    Tick(2 * MonthTicks);
    EXPECT_TRUE(IsListed(TaskType::DueDebt));
    Tick(MonthTicks);
    EXPECT_EQ(asked, (std::vector{3, 4}));
    // In month 5 the debt is written off: the entry leaves the board, a crowd rises, the history
    // row goes and the offer owes nothing.
    EXPECT_FALSE(IsListed(TaskType::DueDebt));
    EXPECT_EQ(crowds, (Crowds{{0, 100, 0}}));
    EXPECT_FALSE(HallDebitHistory::Get(offer.debit_id));
    EXPECT_EQ(HallDebit::GetDebit(offer.debit_id)->debit_food, 0);
}

TEST_F(Books, ADebtEndsOnce) {
    HallDebit offer = *HallDebit::GetDebit(1);
    // A copy from before the loan, like a list that was read earlier and is now out of date.
    HallDebit listedEarlier = offer;
    HallDebit::OnDebit(offer, false);
    HallDebit::OnDebit(listedEarlier, false);
    const HallDebitHistory first = *HallDebitHistory::Get(1);
    HallDebitHistory::Delete(first);
    // The row is already gone. With two loans taken, the first deletion lowers the debt from twice
    // the gold to once; the second must not subtract again.
    HallDebitHistory::Delete(first);
    EXPECT_EQ(HallDebit::GetDebit(1)->debit_gold, offer.gold);
    EXPECT_EQ(HallDebitHistory::GetDebitHelper(1).golds, offer.gold);
}

TEST_F(Books, AnUnpaidArmyDesertsAndThenRevolts) {
    Hold(Kind::PeopleSoldier, 10000);
    LogicSalaryController::SoldierSalary();
    // 10000 soldiers cost 200 gold and 2000 food, which is 0.02 and 0.2 a head.
    EXPECT_EQ(Ledger(), (Texts{"54 1 200 2000 0"}));
    Hold(Kind::MainGold, 0);
    LogicSalaryController::SoldierSalary();
    // The range is 8000 to 9500, so between 5% and 20% desert after one missed pay, and no revolt
    // follows yet.
    EXPECT_NEAR(Held(Kind::PeopleSoldier), 8750, 750);
    EXPECT_TRUE(crowds.empty());
    for (int month = 0; month < 5; ++month) LogicSalaryController::SoldierSalary();
    EXPECT_FALSE(crowds.empty());
    EXPECT_EQ(HallHistory::GetOfficer(HistoryType::Salary)->note, "长期欠侍卫工资和粮草，已起义造反！");
    EXPECT_EQ(HallDebitHistory::GetDebitHelper(-1).golds, 0) << "the army is never paid on credit";
}

TEST_F(Books, TheHarsherPayEndsTheReign) {
    Hold(Kind::PeopleGuarder, 100000);
    Hold(Kind::MainGold, 0);
    // Runs the pay of the other controller. Under it the guard shrinks, and fifteen unpaid months
    // end the game.
    for (int month = 0; month < 15; ++month) LogicNoticeController::SoldierSalary();
    EXPECT_LT(Held(Kind::PeopleGuarder), 100000);
    EXPECT_EQ(GameController::Status(), GameStatus::Gameover);
}

TEST_F(Books, EachFactoryIsPaidFromItsHiring) {
    std::vector<DefenceWeapon> towers = DefenceWeapon::GetWeapons();
    EmpUser::SetMonth(40);
    EXPECT_EQ(TaskPolicyHelper::EmployWorker(towers[0], false), 20);
    EmpUser::SetMonth(42);
    TaskPolicyHelper::EmployWorker(towers[1], false);
    EmpUser::SetMonth(43);
    // The first factory has worked since month 40 and is owed 3 months, the second since month 42
    // and is owed 1.
    EXPECT_EQ(LogicSalaryController::WeaponWorkerSalary(), 3 * towers[0].MonthlyWages() + towers[1].MonthlyWages());

    EmpUser::SetMonth(44);
    // The gold equals the bill exactly. Wages have to leave something over, so nothing is paid and
    // the workers of every factory are dismissed.
    Hold(Kind::MainGold, LogicSalaryController::WeaponMonthSalary());
    EXPECT_EQ(LogicSalaryController::WeaponWorkerSalary(), 0) << "wages that take all the gold are too much";
    EXPECT_TRUE(DefenceWeapon::GetMfgWeapons().empty());
    // The same purse is too small for new hands too; -1 reports the refusal, and no factory
    // starts.
    EXPECT_EQ(TaskPolicyHelper::EmployWorker(towers[2], false), -1);
    EXPECT_TRUE(DefenceWeapon::GetMfgWeapons().empty());
}

TEST_F(Books, TheVerdictOnCorruption) {
    // The percentage relates to the 100 meant for the purpose, not to the sum paid: 30 embezzled
    // out of 130 is told as 30%. Up to 5 nothing is said, and 6 is the first value with a verdict.
    const std::pair<float, Texts> cases[] = {
        {0, {}},
        {5, {}},
        {6, {"国家还算清廉6%"}},
        {30, {"国家出现腐败现象,拨款被贪污了:30%"}},
        {200, {"国家腐败不堪,拨款基本都被贪污了"}},
    };
    for (const auto &[embezzled, verdict] : cases) {
        HallFinance::Reset();
        HallHistory::Reset();
        // Embezzlement is filed as a pair, as a real payment does it: a line for the share itself,
        // then the payment that includes it.
        HallFinance::CorrRecord(FinanceType::Corruption, Office::QingZhiSuNeishi, 0, embezzled);
        HallFinance::PayRecord(FinanceType::PolicyTask, Office::HuangDi, 0, 100 + embezzled, 0, embezzled);
        GameController::GetCorruptionInfo();
        EXPECT_EQ(Column("SELECT note FROM HallHistory"), verdict) << embezzled;
    }
}

}  // namespace
