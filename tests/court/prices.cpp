// What an order is said to cost is held against what the books do when it is given.
#include "CourtTest.h"
#include "court/offices/Forecast.h"
#include "court/ui/crisis/Measures.h"
#include "court/ui/memorial/OfficerNoteInfoController.h"
#include "court/ui/officers/OfficerEnrollController.h"
#include "court/ui/war/Expedition.h"
#include "empire/records/HallDebitHistory.h"
#include "empire/records/HallOfficer.h"
#include "empire/records/HallPlace.h"
#include "empire/records/HallTaskPolicy.h"
#include "empire/records/OfficerHelper.h"
#include "empire/sim/LogicFinanceController.h"
#include "empire/sim/TaskPolicyHelper.h"
#include "empire/sim/TaskPolicySoldierHelper.h"
#include "engine/game.h"

namespace {

// A treasury, in a court in which every payment takes three times its face amount.
struct Purse {
    float gold, food;
    // Whether the offices are vacant, so that an order has to fill one first.
    bool isVacant;
};

// Holds announced prices against the books. Each test calls Prepare for a known empire, takes the
// price while nothing has been paid yet, and hands both the price and the order to ExpectPaid,
// which runs the order and measures the difference. The order must not be given earlier, because
// the balances are read inside ExpectPaid.
class Prices : public CourtTest, public testing::WithParamInterface<Purse> {
protected:
    // There is no field for a foreign war.
    Prices() { screenHooks.showBattlefield.Clear(); }

    // Founds the empire of the case.
    static void Prepare() {
        // Founding comes first, as it would replace the vacancies and stocks that are set
        // afterwards.
        Found();
        if (GetParam().isVacant) {
            HallPlace::Reset();
            HallOfficer::Reset();
        }
        Hold(Kind::MainGold, GetParam().gold);
        Hold(Kind::MainFood, GetParam().food);
        EmpUser::Data().hon = 0.5f;
        EmpUser::Update();
    }

    // Gives an order and fails unless the books do what its price says. No debt may be open before.
    static void ExpectPaid(const Price &price, const std::function<void()> &order) {
        const float goldBefore = Held(Kind::MainGold), foodBefore = Held(Kind::MainFood);
        order();
        const bool hasBorrowed = Count("HallDebitHistory") > 0;
        // SQLite's total gives 0 for a table without rows, where sum would give null, so no loan
        // needs no special case.
        const auto lent = [](const std::string &column) {
            return Db().Double("SELECT total(" + column + ") FROM HallDebitHistory");
        };
        // Borrowed gold is added to what was there, since it is spent too. With 100 before, a loan
        // of 500 and 50 left, the order took 550.
        const double gold = goldBefore + lent("gold") - Held(Kind::MainGold);
        const double food = foodBefore + lent("food") - Held(Kind::MainFood);
        // A loan is allowed only if the price announced that funds are short.
        EXPECT_TRUE(price.isShort || !hasBorrowed) << price.Line();
        for (const HallDebitHistory &loan : Db().All<HallDebitHistory>()) {
            // The announced loan sets upper limits for the amounts and a window for the due date;
            // each actual loan has to fit. Without a loan the loop checks nothing.
            EXPECT_LE(loan.gold, price.loan.gold) << price.loan.Line();
            EXPECT_LE(loan.food, price.loan.food) << price.loan.Line();
            EXPECT_GE(loan.date, price.loan.soonest) << price.loan.Line();
            EXPECT_LE(loan.date, price.loan.latest) << price.loan.Line();
        }
        EXPECT_LE(gold, price.gold + 1) << price.Line();
        EXPECT_LE(food, price.food + 1) << price.Line();
        // A ceiling or a free order has only the upper limit above, so it may take less or even
        // bring something in. Any other price must be met within 1 and without a loan, which means
        // a price that leads to borrowing has to be marked as a ceiling.
        if (price.isCeiling || price.IsFree()) return;
        EXPECT_FALSE(hasBorrowed) << price.Line();
        EXPECT_NEAR(gold, price.gold, 1) << price.Line();
        EXPECT_NEAR(food, price.food, 1) << price.Line();
    }
};

TEST_P(Prices, EveryAnswerDoesWhatItsForecastSays) {
    for (const StagedMemorial &staged : StagedMemorials::All()) {
        Prepare();
        const HallNote made = staged.make().value();
        // A memorial whose officer type has no office cannot be answered by one and is passed
        // over; BingQingBao is the exception that needs none.
        if (made.officer_type != Who::BingQingBao && !Office::Find(made.officer_type)) continue;
        for (int index = 0; index < OptionCount; ++index) {
            if (OptionLabel(made, index).empty()) continue;
            SCOPED_TRACE(staged.name + " " + OptionLabel(made, index));
            // Founded again for each answer, so that payments, loans and taxes of the previous one
            // do not count. The memorial made before is kept and stored anew.
            Prepare();
            HallNote note = Stored(made);
            // The forecast is drawn up before the press, from the same stored note.
            const Forecast forecast = Forecast::Of(note, index);
            ExpectPaid(forecast.price, [&] { Press(note, index); });
            // This holds in one direction: a forecast loan must leave exactly one debt. A loan
            // that was not forecast is caught by ExpectPaid.
            EXPECT_TRUE(!forecast.borrows || Count("HallDebitHistory") == 1);
            EXPECT_TRUE(forecast.raisesTax || EmpResourceHelper::FoodTaxing() <= 0);
        }
    }
}

TEST_P(Prices, EveryPolicyTakesWhatItSaysAlsoTheThirdTime) {
    for (const HallTaskPolicy &policy : Db().All<HallTaskPolicy>()) {
        SCOPED_TRACE(policy.name);
        Prepare();
        // Set for all policies before the price is asked, so price and execution work from the
        // same level.
        Db().Execute("UPDATE HallTaskPolicy SET lv = 2");
        const OfficerTaskType kind = policy.officer_task_type;
        // Arguments are evaluated before the call, so the price is fixed by the time the order
        // runs.
        ExpectPaid(TaskPolicyHelper::PriceOf(kind), [kind] { TaskPolicyHelper::Execute(kind); });
    }
}

TEST_P(Prices, AnAppointmentTakesWhatItSays) {
    for (const Office &office : Office::All()) {
        const Who seat = office.settings.type;
        for (const bool isPaid : {true, false}) {
            SCOPED_TRACE(OfficerHelper::GetOfficerFullName(seat));
            Prepare();
            // The seat and its place are cleared even where the purse has filled offices, so each
            // appointment has to pay for the seat as well.
            HallOfficer::Delete(seat);
            HallPlace::Reset(seat);
            const Ref<OfficerEnrollController> dialog = OfficerEnrollController::Get();
            dialog->Show(seat);
            // A hired officer is priced by the dialog, a dog by the seat alone. The only free case
            // is a dog in the seat of QingZhiSuNeishi.
            const Price price = isPaid ? dialog->PriceOfHire() : Price().Seat(seat);
            EXPECT_EQ(price.IsFree(), !isPaid && seat == Who::QingZhiSuNeishi);
            // The qualified name calls the OnGold of Appointment itself, past any override in the
            // dialog's class.
            ExpectPaid(price, [&] { isPaid ? dialog->Appointment::OnGold() : dialog->OnDog(); });
            EXPECT_TRUE(HallOfficer::GetOfficer(seat));
            dialog->OnClose();
        }
    }
}

TEST_P(Prices, AReliefTakesWhatItSaysOrIsOnlyProposed) {
    Prepare();
    const Price price = Measures::PriceOfRelief();
    // Without grain there is nothing to hand out: the price is free, the call returns false and
    // the books stay as they are. With grain it returns true and the price is paid.
    EXPECT_EQ(price.IsFree(), GetParam().food == 0);
    ExpectPaid(price, [] { EXPECT_EQ(Measures::RelieveOrBorrow(), GetParam().food > 0); });
}

TEST_P(Prices, AMarchTakesWhatItSaysWithArmyOrRecruits) {
    for (const bool hasArmy : {false, true}) {
        for (const float soldiers : {0.f, 5000.f}) {
            Prepare();
            if (hasArmy) TaskPolicySoldierHelper::FoundArmy(false, false);
            // Founding the army may have left a debt, and ExpectPaid would count it as a loan for
            // the march.
            Db().Execute("DELETE FROM HallDebitHistory");
            Db().Execute("UPDATE HallTaskPolicy SET lv = 6");
            // Set after the founding, so that the count is exactly 0 or 5000 whether there is an
            // army or not.
            Hold(Kind::PeopleSoldier, soldiers);
            const Expedition army(EmpCity::GetCity(38).value());
            ExpectPaid(army.WholePrice(), [&army] { army.Send(); });
            // The city gets the full strength even when the march starts with no soldiers at all.
            EXPECT_EQ(EmpCity::GetCity(38)->soldier_num, army.soldiers) << "one recruitment mans any march";
        }
    }
}

// Each of the five tests runs with a rich court, a middling one and an empty one. Only the
// middling one has its offices filled, so the other two also pay for seats, one from plenty and
// one from nothing.
INSTANTIATE_TEST_SUITE_P(Purses, Prices,
                         testing::Values(Purse{9'000'000, 9'000'000, true}, Purse{60'000, 150'000, false},
                                         Purse{0, 0, true}));

class RedButton : public CourtTest {
protected:
    // The labels of the red answers of a memorial.
    static Texts RedOf(const HallNote &note) {
        const Ref<OfficerNoteInfoController> dialog = OfficerNoteInfoController::Get();
        dialog->Show(note);
        Texts red;
        // Hidden buttons may keep an old picture and are skipped. Buttons and labels share their
        // index. The dialog is left open, which lets the tests read its price line afterwards.
        for (size_t index = 0; index < dialog->btn_opts.size(); ++index)
            if (dialog->btn_opts[index]->IsActive() && dialog->btn_opts[index]->Get<Image>()->picture == "button_red")
                red.push_back(dialog->tx_opts[index]->text);
        return red;
    }
};

TEST_F(RedButton, ItIsTheFirstAnswerWithoutTaxOrLoanAndFollowsTheTreasury) {
    EXPECT_EQ(RedOf(Presented(Who::QingZhiSuNeishi, 200012)), Texts{"先休养生息"});
    EXPECT_EQ(RedOf(Presented(Who::QingZhiSuNeishi, 200013)), Texts{"征收盐铁赋税"});

    HallNote onlyLoans = Presented(Who::QingZhiSuNeishi, 20015);
    // Without the first and third answers only loans are left, and then no button is red.
    onlyLoans.opt1 = onlyLoans.opt3 = "";
    EXPECT_EQ(RedOf(onlyLoans), Texts{});

    // A taxed people lives on its store.
    const HallNote reserve = Presented(Who::QingZhiSuNeishi, 20015);
    EXPECT_EQ(RedOf(reserve), Texts{"征收余粮"});
    // The note stays the same and only the treasury changes. With a tax of 2000 the levy would
    // leave the people less than a month's grain, so red moves on; a store larger by 2,000,000
    // brings it back.
    LogicFinanceController::TaxFoodGrowReset(2000);
    EXPECT_EQ(RedOf(reserve), Texts{"朕知道了"});
    EXPECT_NE(OfficerNoteInfoController::Current()->tx_price->text.find("「征收余粮」征后民间存粮不足一月"),
              std::string::npos);
    LogicFinanceController::AddFoodStore(2'000'000);
    EXPECT_EQ(RedOf(reserve), Texts{"征收余粮"});

    EXPECT_EQ(RedOf(Raised(EventType::WarSiegeDefence)), Texts{"练兵备战"});
    const Ref<OfficerNoteInfoController> dialog = OfficerNoteInfoController::Current();
    EXPECT_EQ(dialog->tx_price->text, "「练兵备战」实耗黄金5,000、粮食20,000，无需借贷");
    // One gold below the 5,000 in the price line. The dialog is not shown again, so it has to
    // notice the change by itself while the second runs.
    Hold(Kind::MainGold, 4999);
    RunSeconds(1);
    EXPECT_EQ(dialog->btn_opts[1]->Get<Image>()->picture, "button_paper");
    EXPECT_NE(dialog->tx_price->text.find("须借贷"), std::string::npos);
}

TEST_F(RedButton, GranariesAreOpenedOnlyWhereThatEndsAFamine) {
    const HallNote famine = Raised(EventType::FoodCrisis);
    const auto isSaid = [](std::string_view warning) {
        return OfficerNoteInfoController::Current()->tx_price->text.find(warning) != std::string::npos;
    };
    EXPECT_EQ(RedOf(famine), Texts{"朕知道了"});
    EXPECT_TRUE(isSaid("「开仓放粮」百姓已不再挨饿"));
    LogicFinanceController::TaxFoodGrowReset(1);
    // The call adds to the store, so the current amount is taken off as well: a store of 300 gets
    // -1300 and ends at -1000. That gap can be closed and the answer turns red; at -901,000 it is
    // too large.
    LogicFinanceController::AddFoodStore(-1000 - LogicFinanceController::FoodStore());
    EXPECT_EQ(RedOf(famine), Texts{"开仓放粮"});
    LogicFinanceController::AddFoodStore(-900'000);
    EXPECT_EQ(RedOf(famine), Texts{"朕知道了"});
    EXPECT_TRUE(isSaid("「开仓放粮」民间亏空太大"));

    Told();
    // The answer can still be pressed when it is not red, and the message then admits that the
    // people go on starving.
    OfficerNoteInfoController::Current()->Onopt(0);
    EXPECT_NE(Join(Told(), "\n").find("百姓仍在挨饿"), std::string::npos);
}

}  // namespace
