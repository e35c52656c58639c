// What the plays of the desk don't reach: several debts to one lender, the limit of videos, edges of texts and lists.
#include "CourtTest.h"

#include "court/ui/desk/EmperorServiceController.h"
#include "court/ui/desk/ItemViewNote.h"
#include "court/ui/desk/ItemViewPay.h"
#include "court/ui/loans/DueDebitInfosController.h"
#include "court/ui/loans/Loans.h"
#include "court/ui/policy/PolicyRuleController.h"
#include "court/ui/policy/WordFormationController.h"
#include "court/ui/tasks/TaskCard.h"
#include "court/ui/tasks/itemViewPayRecord.h"
#include "empire/records/HallDebit.h"
#include "empire/records/PlainNumber.h"
#include "engine/game.h"

// These tests call the dialogs' handlers and the records directly instead of tapping. They prepare
// stocks or records, make a dialog or a single cell, call its handler and read texts, stocks and
// row counts. Owe serves the two tests of debts that have come due. Where a handler finishes its
// work later, the test has to run the seconds itself before it looks.
class Desk : public CourtTest {
protected:
    // Takes so many loans of one lender, and lets them come due.
    static void Owe(int loans) {
        // The same offer is taken again and again, which gives several debts to one lender. All
        // are taken in the same month, so moving the calendar on by the offer's term makes them
        // due together.
        HallDebit offer = HallDebit::GetDebit(1).value();
        for (int loan = 0; loan < loans; ++loan) HallDebit::OnDebit(offer, false);
        EmpUser::SetMonth(EmpUser::Month() + offer.date);
    }
};

TEST_F(Desk, InterestCompoundsOverTheTerm) {
    HallDebit terms;
    terms.date = 2;
    terms.gold_ir = 10;
    // The rate is in percent for each step of the term: 500 becomes 550 after the first and 605
    // after the second. Simple interest would give 600.
    EXPECT_FLOAT_EQ(Debits::WithInterest({0, 500}, terms).gold, 605);
}

TEST_F(Desk, ARepaymentEndsAllDebtsThatItCharges) {
    Owe(2);
    // More than both debts together, so a refusal for lack of gold can't hide the result.
    Hold(Kind::MainGold, 300'000);
    const auto dialog = Debits::DueDebitInfosController::Get();
    dialog->Show();
    dialog->OnRepayment();
    // Two debts of 106120.8 make 212241.6, which leaves 87758.4. The tolerance of 1 allows for
    // float rounding at this size.
    EXPECT_NEAR(Held(Kind::MainGold), 300'000 - 2 * 106'120.8f, 1);
    EXPECT_EQ(Count("HallDebitHistory"), 0);
    EXPECT_EQ(HallDebit::GetDebit(1)->debit_gold, 0);
    // One message covers both debts and names their sum, in food as well as in gold.
    EXPECT_EQ(Count("HallMessage WHERE note = '已经偿还鲁国债务,粮食212241.6,黄金212241.6'"), 1);
}

TEST_F(Desk, ThreeVideosADayEndOneDebtEachAlsoWhenTheDialogHasGone) {
    Owe(5);
    const float gold = Held(Kind::MainGold);
    // Five debts are owed. The first three videos leave 4, 3 and 2; the fourth is beyond the daily
    // limit and leaves 2 as well.
    for (const int left : {4, 3, 2, 2}) {
        const auto dialog = Debits::DueDebitInfosController::Get();
        dialog->Show();
        dialog->OnAd();
        // The dialog is closed before the video has run its course. The debt must still end within
        // the 40 seconds, so the work can't depend on the dialog being open.
        dialog->OnClose();
        RunSeconds(40);
        EXPECT_EQ(Count("HallDebitHistory"), left);
    }
    // A video takes the place of the payment, so the stock stays as it was after the loans were
    // taken.
    EXPECT_EQ(Held(Kind::MainGold), gold);
}

TEST_F(Desk, ItListsThirtyOpenAndThirtyAnsweredMemorials) {
    for (int number = 0; number < 75; ++number) {
        HallNote note = Stored(HallNote(Who::GongYuShiDafu));
        // The first 40 of 75 are marked as read, which leaves 35 open: more than thirty of each
        // kind.
        if (number < 40) HallNote::Readed(note);
    }
    const auto desk = EmperorServiceController::Get();
    EXPECT_EQ(desk->ShowNotes(), 60);
    // The list stops at 30 open and 30 answered, 60 in all, but the flag counts all 35 open ones.
    EXPECT_EQ(desk->tx_noteflagValue->text, "35");
    // Cells are made for the rows in view, not for all 60.
    EXPECT_LT(desk->content_main->Cells().size(), 15u);
}

TEST(PlainNumber, ItKeepsPartsOfAWholeAndDropsOnlyTheNoise) {
    // A float holds about seven digits, so 212241.61 keeps one decimal while -3.25 keeps both.
    // 12345678 must not turn into an exponent, and -0.0001 must lose its minus sign along with its
    // digits.
    const std::pair<float, std::string> cases[] = {{1200.5f, "1200.5"},      {0.5000001f, "0.5"},
                                                   {212241.61f, "212241.6"}, {12345678, "12345678"},
                                                   {-3.25f, "-3.25"},        {-0.0001f, "0"}};
    for (const auto &[amount, text] : cases) EXPECT_EQ(PlainNumber(amount), text);
}

TEST_F(Desk, AMessengersSlipNamesNoOffice) {
    const auto slip = Make<ItemViewNote>("ItemViewNote", Find("Canvas"));
    slip->LoadData(Raised(EventType::NaturalFloods));
    // The text means "none": a raised event has no officer whose title could stand here.
    EXPECT_EQ(slip->tx_name->text, "无");
}

TEST_F(Desk, WordsArePaidForWithStocksThatJustSuffice) {
    const HallTaskPolicy policy = HallTaskPolicy::GetPolicy(OfficerTaskType::PolicyCivilWordFormation).value();
    // The stocks equal the price exactly, so a comparison that demanded more than the price would
    // fail. The first press empties them and the second can't be paid, which is why civil rises
    // only once.
    Hold(Kind::MainGold, policy.gold);
    Hold(Kind::MainFood, policy.food);
    const float before = EmpUser::Data().civil;
    for (int press = 0; press < 2; ++press) WordFormationController::Get()->OnGet();
    EXPECT_FLOAT_EQ(EmpUser::GetData().civil, before + policy.civil);
    EXPECT_EQ(Held(Kind::MainGold) + Held(Kind::MainFood), 0);
}

TEST_F(Desk, EffectsHaveOneSignAndNoLineForLostFarmland) {
    HallTaskPolicy policy;
    policy.ppf = 0.1f;
    policy.hon = -0.02f;
    policy.popul_grow = -5;
    policy.pcal = -1;
    // The scales differ: 0.1 is shown as +10, -0.02 as -2%, and -5 as a rate per second. A
    // negative number brings its own minus and gets no plus before it. The lost farmland, pcal, is
    // left out.
    EXPECT_EQ(PolicyRuleController::Effects(policy), "民心：+10\n廉洁：-2%\n人口：-5/秒\n");
}

TEST_F(Desk, TasksWithoutTheirRecordHaveNoCard) {
    // The tasks themselves exist, but nothing has been recorded that their cards could describe,
    // so the result must be empty.
    for (const TaskType type : {TaskType::Policy, TaskType::Miner, TaskType::DisasterRelief, TaskType::OfficerReward,
                                TaskType::OfficerImpeach})
        EXPECT_FALSE(TaskCard::Of(HallTask::GetTaskByTaskType(type).value())) << EnumName(type);
}

TEST_F(Desk, TheLedgerShowsOnlyWhatWasEmbezzled) {
    const auto cell = Make<itemViewPayRecord>("itemViewPayRecord", Find("Canvas"));
    // The record carries 900 of each stock, but only corr_food is set. The row must name those 120
    // and hide its gold part.
    cell->display({.type = FinanceType::Corruption, .food = 900, .gold = 900, .corr_food = 120});
    EXPECT_EQ(cell->textofficer->text + cell->textPayFoodNum->text, "被贪污钱粮粮食：- 120");
    EXPECT_TRUE(cell->includedObj->IsActiveSelf());
    EXPECT_FALSE(cell->textPayGoldNum->object->IsActiveSelf());
    // The same cell is used again on purpose: display has to switch off what the embezzlement row
    // had switched on.
    cell->display({.type = FinanceType::PolicyTask, .food = 210.6f});
    EXPECT_EQ(cell->textPayFoodNum->text, "粮食：- 210.6");
    EXPECT_FALSE(cell->includedObj->IsActiveSelf());
}

TEST_F(Desk, TheGrantPanelSetsTheTaxAtOnceAndTakesNoOtherOrderMeanwhile) {
    EmpResourceHelper::SetPeopleStoreFood(1000);
    const auto panel = Make<ItemViewPay>("ItemViewPay", Find("Canvas"));
    panel->Show(0, 20);
    panel->OnPay();
    // Checked before any time has run, so the tax is set by the press itself and not at the end of
    // the panel's delay.
    EXPECT_GT(EmpResourceHelper::FoodTaxing(), 0);
    // This change of tab comes while the order is being carried out and must have no effect. After
    // 1.2 seconds the same call works.
    panel->OnTab(1);
    EXPECT_TRUE(panel->contentFood->IsActive());
    RunSeconds(1.2);
    panel->OnTab(1);
    EXPECT_FALSE(panel->contentFood->IsActive());
}
