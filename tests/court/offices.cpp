// Which duty an office presents, and what the answers do to books and officers.
#include "court/CourtTest.h"
#include "court/offices/OfficerNotesHelper.h"
#include "empire/records/HallFinance.h"
#include "empire/records/HallOfficer.h"
#include "empire/records/HallOfficerBag.h"
#include "empire/sim/LogicFinanceController.h"

namespace {

// Answers officers' memorials and reads the effects back from the holdings, the officers' bags,
// the log and the task counters. Next asks an office what it would present now, whereas Presented
// is given the duty to put up. SetUp replaces the actor hooks so that status changes, fainting and
// dying land in acted as text, in the order they happen. That list grows through a whole test, so
// loops that compare it exactly clear it first or expect it to stay empty.
class Offices : public CourtTest {
protected:
    // Notes what is done to the actors.
    void SetUp() override {
        // The base goes first, so nothing it installs can overwrite the replacements below.
        CourtTest::SetUp();
        actorHooks.setStatus.Replace(
            [this](Who who, OfficerStatus status) { acted.push_back(Format("{0} {1}", who, EnumName(status))); });
        actorHooks.faint.Replace([this](Who) { acted.push_back("faints"); });
        actorHooks.faintToDie.Replace([this](Who) { acted.push_back("dies"); });
    }
    // What an office presents now.
    static HallNote Next(Who who) { return OfficerNotesHelper::Get(*HallOfficer::GetOfficer(who)).value(); }
    // The duty of that memorial.
    static int NextDuty(Who who) { return int(Next(who).officer_task_type); }
    // Counts the lines of a kind in an office's log.
    static int Logged(Who who, OfficerActionType type) {
        // The condition travels inside the text that other callers use for a bare table name.
        return Count(Format("HallOfficerHistory WHERE officer_type = {0} AND type = {1}", who, type));
    }

    Texts acted;
};

TEST_F(Offices, AnOrderedDutyComesUntilItIsDoneAndAgainInTheNextEmpire) {
    HallNote refused = Stored(Next(Who::GongYuShiDafu));
    // The second option refuses. The duty is not done by that, so the office presents 5001 once
    // more and as an unread note.
    Press(refused, 1);
    HallNote accepted = Stored(Next(Who::GongYuShiDafu));
    EXPECT_EQ(int(accepted.officer_task_type), 5001);
    EXPECT_FALSE(IsRead(accepted));
    Press(accepted, 0);
    // The gold held is still Plenty right after the acceptance, although the message names 5000
    // gold and 5000 grain. That message has to come exactly once.
    EXPECT_EQ(Held(Kind::MainGold), Plenty);
    EXPECT_EQ(std::ranges::count(Told(), "花费黄金-5000,花费粮食-5000"), 1);
    EXPECT_NE(NextDuty(Who::GongYuShiDafu), 5001);
    // Founding a new empire forgets which duties are done, so 5001 heads the list again.
    Found();
    EXPECT_EQ(NextDuty(Who::GongYuShiDafu), 5001);
}

TEST_F(Offices, TheGrainMinisterLooksAtTheTreasuryFirst) {
    constexpr Who Minister = Who::QingZhiSuNeishi;
    // Both stocks start one below a million. The steps build on each other without a reset, and
    // each new condition must outrank the ones already met.
    Hold(Kind::MainFood, 999'999);
    Hold(Kind::MainGold, 999'999);
    LogicFinanceController::TaxFoodGrowReset(1000);
    EXPECT_EQ(NextDuty(Minister), 200012);
    // The limit is tested on the fraction: exactly 1000 still gives 200012, and half a unit more
    // gives 200013.
    LogicFinanceController::TaxFoodGrowReset(1000.5f);
    EXPECT_EQ(NextDuty(Minister), 200013);
    LogicFinanceController::TaxGoldGrow(101);
    EXPECT_EQ(NextDuty(Minister), 20015);
    // One more unit of grain reaches the million, which is enough to change the duty; the limit
    // itself counts as reached.
    Hold(Kind::MainFood, 1'000'000);
    EXPECT_EQ(NextDuty(Minister), 20016);
    Hold(Kind::MainGold, 1'000'000);
    EXPECT_NE(Next(Minister).keys, "0");
}

TEST_F(Offices, TheGrainTaxMovesByWhatIsTold) {
    for (const int index : {0, 1}) {
        // Reset inside the loop, so that both answers start from 10,000 and the second does not
        // build on the first.
        LogicFinanceController::TaxFoodGrowReset(10'000);
        HallNote note = Presented(Who::QingZhiSuNeishi, 20001);
        Press(note, index);
        // The change is signed. A tax of 10,130 gives 130 and is told as an increase of 130; one
        // of 9,900 gives -100 and is told as a decrease of 100.
        const int change = int(EmpResourceHelper::FoodTaxing()) - 10'000;
        EXPECT_EQ(Told().at(1),
                  index == 0 ? Format("任务完成,粮食税收增加{0}", change) : Format("粮食税收减少{0}", -change));
        // The size of the change may lie anywhere from 50 to 200 in either direction.
        EXPECT_NEAR(std::abs(change), 125, 75);
    }
}

TEST_F(Offices, FarmingLeavesAnAbolishedTaxAlone) {
    for (const int duty : {20001, 20004, 20005, 20008, 20010}) {
        for (const int index : {0, 1}) {
            // Called only to drop earlier messages, so that the search below sees those of this
            // answer alone.
            Told();
            HallNote note = Presented(Who::QingZhiSuNeishi, duty);
            Press(note, index);
            EXPECT_EQ(EmpResourceHelper::FoodTaxing(), 0) << duty << " " << index;
            // Besides leaving the tax at zero, the answer may not even mention the grain tax.
            EXPECT_EQ(Join(Told(), "\n").find("粮食税收"), std::string::npos) << duty << " " << index;
        }
    }
}

TEST_F(Offices, TheChancellorFillsSeatsBeforeHeFarms) {
    constexpr Who Chancellor = Who::GongChengXiang;
    HallNote recommendation = Next(Chancellor);
    recommendation.officer_type = Chancellor;
    EXPECT_EQ(recommendation.officer_target, Who::QingTaiPu);
    // Asking for the recommendation has already logged one gift, before the note is filed or
    // answered.
    EXPECT_EQ(Logged(Chancellor, OfficerActionType::GiveGift), 1);
    // Once the recommendation is on file the chancellor turns to farming. Until then the vacant
    // seat would come first.
    HallNote::Add(recommendation);
    // The same office picks its duty by productivity: 0.25 leads to 300 and 0.4 to 400.
    for (const auto &[productivity, duty] : {std::pair{0.25f, 300}, {0.4f, 400}}) {
        EmpUser::Data().ap = productivity;
        EXPECT_EQ(NextDuty(Chancellor), duty);
    }
    // A second note for the same seat. Agreeing to this one must also mark the first as read, or
    // the filled seat could still be offered.
    HallNote rival = Stored(recommendation);
    OfficerJobNotesHelper::OnReply(Chancellor, OptionType::AllAgree, rival, {});
    EXPECT_TRUE(HallOfficer::GetOfficer(Who::QingTaiPu));
    EXPECT_EQ(HallOfficer::GetOfficer(Chancellor)->child, 1);
    EXPECT_TRUE(IsRead(recommendation) && IsRead(rival));
}

TEST_F(Offices, AnArmyTaskIsPaidInFullAndCountedTwice) {
    // Both notes are put up before either is answered, so answering the first cannot affect how
    // the second is made.
    HallNote accepted = Presented(Who::GongTaiWei, 4011), refused = Presented(Who::GongTaiWei, 4011);
    Press(accepted, 0);
    Press(refused, 1);
    // Only the accepted note costs gold; the refused one leaves the treasury as it is.
    EXPECT_EQ(Held(Kind::MainGold), Plenty - 100'000);
    // The sum is 1360, so any number of soldiers from 1010 to 1710 passes.
    EXPECT_NEAR(Held(Kind::PeopleSoldier), 900 + 10 + 450, 350);
    // A refusal counts as finished just like an acceptance, which makes two.
    EXPECT_EQ(HallOfficerTask::GetTask(accepted.officer_task_type)->finish_num, 2);
    EXPECT_EQ(Logged(Who::GongTaiWei, OfficerActionType::ReportNoteAgree), 3);
    EXPECT_EQ(Logged(Who::GongTaiWei, OfficerActionType::ReportNoteDisagree), 2);
}

TEST_F(Offices, ALargeArmyRecallsNoFarmers) {
    // Every other duty is marked as done, leaving 4002 as the only one that can come. When 1000
    // soldiers rule it out, the office has nothing to present.
    Db().Execute("UPDATE HallOfficerTask SET status = 1 WHERE officer_task_type <> 4002");
    EXPECT_EQ(NextDuty(Who::GongTaiWei), 4002);
    Hold(Kind::PeopleSoldier, 1000);
    EXPECT_FALSE(Office::Find(Who::GongTaiWei)->Get());
}

TEST_F(Offices, TheCensorPunishesTheAccusedAndEmptiesHisBag) {
    constexpr Who Accused = Who::QingFengChang, Spender = Who::QingWeiWei;
    // In 5002 the culprit is the spender and not the accused, and the treasury gains just the 800
    // gold from his bag. In the other two the accused is punished and the gain is 200,000, though
    // his bag holds the same 800.
    const struct {
        int duty;
        Who culprit;
        float gold;
    } cases[] = {{5002, Spender, 800}, {5003, Accused, 200'000}, {5004, Accused, 200'000}};
    for (const auto &[duty, culprit, gold] : cases) {
        // Each case needs a new empire, since the one before has punished an officer and filled
        // the treasury.
        Found();
        acted.clear();
        HallFinance::Reset();
        // This payment is what leads duty 5002 to the spender; the note itself names someone else.
        HallFinance::PayRecord(FinanceType::OfficerTask, Spender, 10, 10, 0, 0);
        HallOfficerBag::Add(culprit, Kind::MainFood, 3000);
        HallOfficerBag::Add(culprit, Kind::MainGold, 800);
        HallNote note = Presented(Who::GongYuShiDafu, duty);
        note.officer_target = Accused;
        Press(note, 0);
        EXPECT_EQ(acted, Texts{Format("{0} Die", culprit)});
        EXPECT_EQ(Held(Kind::MainFood), Plenty + 3000);
        EXPECT_EQ(Held(Kind::MainGold), Plenty + gold);
        EXPECT_TRUE(HallOfficerBag::GetBags(culprit).empty());
    }
}

TEST_F(Offices, TheCensorFindsNothingInHisOwnBooksWhoeverIsAccused) {
    constexpr Who Accused = Who::QingFengChang, Censor = Who::GongYuShiDafu;
    HallFinance::Reset();
    // The only payment is booked to the censor himself, so the search ends without a culprit. The
    // accused has gold in his bag, yet nobody is punished and nothing is seized.
    HallFinance::PayRecord(FinanceType::OfficerTask, Censor, 10, 10, 0, 0);
    HallOfficerBag::Add(Accused, Kind::MainGold, 800);
    for (const int duty : {5002, 5004}) {
        HallNote note = Presented(Censor, duty);
        note.officer_target = Accused;
        EXPECT_EQ(Press(note, 0), true);
        EXPECT_EQ(Told().size(), 1u) << "one rumour";
        EXPECT_EQ(acted, Texts{});
        EXPECT_EQ(Held(Kind::MainGold), Plenty);
        // The duty counts as finished although nothing was found.
        EXPECT_EQ(HallOfficerTask::GetTask(note.officer_task_type)->finish_num, 1);
    }
}

TEST_F(Offices, Resignations) {
    // The number in each expected line is the office as Format writes it. The same option can end
    // differently by office: the second makes one officer die and another faint, both with
    // Gameover. An empty list means the resignation is settled without touching an actor.
    const struct {
        Who office;
        int index;
        Texts expected;
    } cases[] = {
        {Who::GongYuShiDafu, 0, {"5 Die"}}, {Who::GongYuShiDafu, 1, {"5 Gameover", "dies"}},
        {Who::QingWeiWei, 0, {"16 Die"}},   {Who::QingZhiSuNeishi, 1, {"20 Gameover", "faints"}},
        {Who::QingZongZheng, 0, {}},        {Who::QingLangZhongLing, 0, {}},
    };
    for (const auto &[office, index, expected] : cases) {
        acted.clear();
        HallNote note = Presented(office, int(OfficerTaskType::QuitOffice));
        EXPECT_EQ(Press(note, index), true);
        EXPECT_EQ(acted, expected);
        EXPECT_TRUE(IsRead(note));
    }
}

TEST_F(Offices, ShortFundsLeaveTheDialogOpen) {
    // One gold less than the law costs. Both dialogs stay open, but the law is already marked as
    // read while the guard note is not, so being read and having ended are separate states.
    Hold(Kind::MainGold, 9999);
    HallNote law = Presented(Who::QingYanWei, 15001), guard = Presented(Who::QingLangZhongLing, 13001);
    EXPECT_FALSE(Press(law, 0).has_value());
    EXPECT_FALSE(Press(guard, 0).has_value());
    EXPECT_TRUE(IsRead(law));
    EXPECT_FALSE(IsRead(guard));
    Hold(Kind::MainGold, 10'000);
    // The same note can be answered again after the failed attempt, and this time takes the whole
    // 10,000.
    EXPECT_EQ(Press(law, 0), true);
    EXPECT_EQ(Held(Kind::MainGold), 0);
}

TEST_F(Offices, TheCommandantPocketsHisShareOfAFinishedMemorial) {
    HallNote note;
    note.gold = -2000;
    note.civil = 0.05f;
    const float civil = EmpUser::Data().civil;
    // With a share of 0.2 the treasury still pays the full 2000, of which 400 goes into the
    // commandant's bag. The civil gain shrinks by the share, from 0.05 to 0.05 × 0.8 = 0.04.
    OfficerNotesHelper::_FinishedNote(note, 0.2f);
    EXPECT_EQ(Held(Kind::MainGold), Plenty - 2000);
    EXPECT_NEAR(EmpUser::GetData().civil - civil, 0.04, 1e-5);
    EXPECT_EQ(HallOfficerBag::Get(Who::GongTaiWei, Kind::MainGold)->num, 400);
}

}  // namespace
