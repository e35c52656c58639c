// The dialogs of memorials, officers, crises, war and records, in the real hall.
#include <set>

#include "EveryOption.h"
#include "court/SceneHooks.h"
#include "court/events/PlagueController.h"
#include "court/hall/OfficersController.h"
#include "court/ui/crisis/PlagueInfoController.h"
#include "court/ui/memorial/OfficerNoteInfoController.h"
#include "court/ui/memorial/OfficerNoteInfoHelper.h"
#include "court/ui/officers/OfficerBagsInfoController.h"
#include "court/ui/officers/OfficerEnrollController.h"
#include "court/ui/records/HistoryInfoController.h"
#include "court/ui/records/ItemViewHistory.h"
#include "court/ui/records/ZurezaderuGameOverController.h"
#include "court/ui/reserves/ItemViewHatchery.h"
#include "court/ui/reserves/ItemViewHatcheryGroup.h"
#include "court/ui/war/BattlefieldGameOverController.h"
#include "court/ui/war/BattlefieldInfoController.h"
#include "court/ui/war/DefenseInfoController.h"
#include "data/modes/EmpHatchery.h"
#include "empire/records/HallHistory.h"
#include "empire/records/HallOfficer.h"
#include "empire/records/HallPlace.h"
#include "empire/records/OfficerOrder.h"
#include "engine/game.h"
#include "engine/input.h"
#include "engine/time.h"
#include "foundation/ui/ProcessRecordsController.h"
#include "foundation/util/AppConstant.h"

namespace {

// Runs a line of a play script.
void Script(const std::string &line) { RunToEnd(ScriptLine(line)); }

// Whether a text with these words is on the screen.
bool IsShown(const std::string &words) {
    // Looks for the words inside each text, so part of a longer message is enough.
    return std::ranges::any_of(Canvas::Main()->object->GetAllBelow<Text>(false),
                               [&](const Ref<Text> &text) { return text->text.find(words) != std::string::npos; });
}

// Presses the buttons of memorials in the real hall. The inherited PressAll works through the
// share given by the test parameter; Prepare sets up the hall, and PresentAndPress shows one
// memorial, presses one button, collects the words and brings the court back to play. The base
// class relies on that last step, since the next memorial needs a hall without dialogs.
class InTheHall : public EveryOption, public testing::WithParamInterface<size_t> {
public:
    // Also the upper bound of the instantiation below, so a change here alters both the split and
    // the number of test instances: 6 gives parts 0 to 5.
    static constexpr size_t Parts = 6;

protected:
    void Prepare() override {
        Found();
        EmpUser::SetIsStart();
        Enter("ZurezaDeru");
        EXPECT_FALSE(BaseDialogController::IsDialogShowed());
        // Waits up to 120 frames for this officer and goes on without him if he hasn't come by
        // then.
        for (int frame = 0; frame < 120 && !OfficersController::GetOfficer(Who::QingShaoFu); ++frame) RunFrames(1);
    }

    // Returns whether the press ended the memorial's dialog. The words are gathered before the
    // press, from the narration and once more afterwards, because each stage puts different texts
    // on the screen.
    bool PresentAndPress(HallNote note, int index, Texts &told) override {
        HallNote::Add(note);
        screenHooks.showNote(note);
        EXPECT_EQ(GameController::Status(), GameStatus::Reporting);
        Read(told);
        // The buttons are numbered from 1 and the options from 0, so index 0 presses option1.
        Script("tap option" + std::to_string(index + 1));
        // Taken before the narration is left and remaining dialogs are closed, as those steps
        // would hide that the memorial had stayed open.
        const bool hasEnded = !OfficerNoteInfoController::Current();
        // Holds in both directions: the game plays exactly when no dialog is open, whatever the
        // press has led to.
        EXPECT_EQ(GameController::Status() == GameStatus::Playing, !BaseDialogController::IsDialogShowed());
        ReadNarration(told);
        Read(told);
        // Some answers can end the empire. The game does not return to play then, so the checks
        // below must be skipped.
        if (ZurezaderuGameOverController::IsShowed()) return hasEnded;
        // Closes what the press has left open and gives it two frames to go, so that the court can
        // be seen to play on.
        BaseDialogController::OnExitDialog();
        RunFrames(2);
        EXPECT_EQ(GameController::Status(), GameStatus::Playing);
        return hasEnded;
    }

private:
    // Collects every text on the screen.
    static void Read(Texts &told) {
        for (const Ref<Text> &text : Canvas::Main()->object->GetAllBelow<Text>(false)) told.push_back(text->text);
    }

    // Lets the narration, if one has begun, tell all at once, and leaves it by its button.
    static void ReadNarration(Texts &told) {
        const Ref<ProcessRecordsController> narration = ProcessRecordsController::Current();
        // Not every answer starts a narration. If one runs, OnDisplay is called until the close
        // button appears; the loop ends only because the narration eventually shows that button.
        // The words are read before OnExecute leaves it.
        if (!narration) return;
        while (!narration->btnCloseObj->IsActiveSelf()) narration->OnDisplay();
        Read(told);
        narration->OnExecute();
    }
};

TEST_P(InTheHall, EveryButtonEndsItsDialogAndTheCourtGoesOn) {
    // Each entry is an event helper's name and the text of a button. The list permits these to
    // come back from PressAll but doesn't require it, since each part sees only a share of the
    // presses.
    const Texts mayStayOpen = {"WarForeignEmpEventHelper 贩卖武器", "AccuseEmpEventHelper 放肆",
                               "AccuseEmpEventHelper 朕知道了"};
    for (const std::string &press : PressAll(GetParam(), Parts))
        EXPECT_EQ(std::ranges::count(mayStayOpen, press), 1) << press;
}

INSTANTIATE_TEST_SUITE_P(Memorials, InTheHall, testing::Range(size_t(0), InTheHall::Parts));

// Enters the same hall as above without the division into parts. Tests that compare gold with
// Plenty rely on the founding having filled the stocks.
class Dialogs : public CourtTest {
protected:
    void SetUp() override {
        Found();
        EmpUser::SetIsStart();
        Enter("ZurezaDeru");
    }
};

TEST_F(Dialogs, TheSettingsOpenTheirTwoPages) {
    Script("open_dialog SettingController");
    Script("tap agreement");
    EXPECT_EQ(Input::OpenedPage(), AppConstant::UserAgreement());
    Script("tap privacy");
    EXPECT_EQ(Input::OpenedPage(), AppConstant::PrivacyPolicy());
    // If both constants held the same page, the check above would pass even when the second tap
    // did nothing.
    EXPECT_NE(Input::OpenedPage(), AppConstant::UserAgreement());
}

TEST_F(Dialogs, ANestDrawsItsHatchingTimeAnewOnEachDrawing) {
    // A nest shows gold when it is ripe. At 25 minutes it may only breed, at 185 it must be ripe,
    // and at 60 either can be drawn.
    const struct {
        int minutes;
        bool mayBreed, mayBeRipe;
    } cases[] = {{25, true, false}, {60, true, true}, {185, false, true}};
    for (const auto &[minutes, mayBreed, mayBeRipe] : cases) {
        EmpHatchery::Add(0, BlockType::Animal, Kind::AnimalCow, 100);
        // The nest is added first and the clock moved on afterwards, so its age is the number of
        // minutes in the case.
        WallClock::Set(WallClock::Now() + minutes * 60);
        std::set<bool> seen;
        for (int drawing = 0; drawing < 60; ++drawing) {
            ItemViewHatcheryGroup::Open();
            const Ref<Object> nests = FindFirst<ItemViewHatcheryGroup>(true)->content;
            // Opening the group draws the nest anew. The set gathers which states occurred, so
            // sixty drawings leave it with one value or with both.
            seen.insert(nests->Child(0)->Get<ItemViewHatchery>()->goldObj->IsActiveSelf());
        }
        EXPECT_EQ(seen.contains(false), mayBreed) << minutes;
        EXPECT_EQ(seen.contains(true), mayBeRipe) << minutes;
    }
}

TEST_F(Dialogs, AMemorialNamesItsStakes) {
    // Builds a note that brings income, lets the caller fill in the rest and returns the lines
    // about its stakes.
    const auto stakes = [](const std::function<void(HallNote &)> &write) {
        HallNote note;
        note.income = IncomeType::Earn;
        write(note);
        return OfficerNoteInfoHelper::Stakes(note);
    };
    const auto reclaim = [&](float land) {
        return stakes([land](HallNote &note) {
            note.officer_task_type = OfficerTaskType::PolicyLandIncrease;
            note.land = land;
        });
    };
    // Fractions are cut off and not rounded: 0.6 becomes 0 and gives no line, while -2.7 gives 2
    // and not 3. The minus appears in the wording instead of the number.
    EXPECT_EQ(reclaim(0.6f), "");
    EXPECT_EQ(reclaim(-2.7f), "收归土地2平方公里\n");
    // Negative amounts are written without their sign, 5000 is shortened to 5千, and a NAN gives no
    // line instead of a broken number.
    EXPECT_EQ(stakes([](HallNote &note) {
                  note.food = -5000;
                  note.gold = NAN;
                  note.soldier = -30;
              }),
              "获得粮食5千\n派遣30士兵\n");
    // The repayment of a debt states no stakes, even though its gold is set.
    EXPECT_EQ(stakes([](HallNote &note) {
                  note.event_type = EventType::DebitPayBack;
                  note.gold = 9000;
              }),
              "");
}

TEST_F(Dialogs, AnUrgentMemorialCanBeClosedOnceItsLastAnswerWasRefused) {
    HallNote note = Raised(EventType::ForeignWar);
    note.show_type = NoteShowType::Immediately;
    // Empties three of the options, so that the one at index 2 is the last answer left.
    for (const int index : {0, 1, 3}) SetOption(note, index, "", OptionType::Empty);
    screenHooks.showNote(note);
    // While an answer is left, an urgent memorial offers no way to close it. The refused tap below
    // must bring up the close button, or the player would be stuck.
    EXPECT_FALSE(OfficerNoteInfoController::Current()->closeObj->IsActive());
    Script("tap text:贩卖武器");
    Script("tap OfficerNoteInfoController/panel/close");
    EXPECT_EQ(GameController::Status(), GameStatus::Playing);
}

TEST_F(Dialogs, AnAppointmentThatIsPaidForOutlastsItsDialog) {
    int heard = 0;
    OfficerEnrollController::Get()->Show(Who::QingTaiPu, [&heard](bool) { ++heard; });
    Script("tap offers/gold");
    // The gold is gone before the dialog is closed, so from here on the appointment is owed.
    EXPECT_LT(Held(Kind::MainGold), Plenty);
    Script("tap OfficerEnrollController/panel/close");
    RunSeconds(2);
    // The appointment must be completed once, neither lost with the dialog nor made twice, and the
    // listener is told once.
    EXPECT_EQ(HallOfficer::GetOfficers(Who::QingTaiPu).size(), 1u);
    EXPECT_EQ(heard, 1);
}

TEST_F(Dialogs, WithoutGoldOrTreasurerTheTreasurerIsOfferedFirst) {
    // The treasurer is removed from the officers and his place is reset as well, so that the
    // office really counts as vacant.
    HallOfficer::Delete(Who::QingZhiSuNeishi);
    HallPlace::Reset(Who::QingZhiSuNeishi);
    Hold(Kind::MainGold, 0);
    OfficerEnrollController::Get()->Show(Who::QingTaiPu);
    Script("tap offers/gold");
    // The first offer leads to the treasurer's dialog, whose own gold offer must work with an
    // empty treasury; otherwise a player without gold and treasurer could appoint nobody.
    Script("tap OfficerFinanceController/panel/offers/gold");
    RunSeconds(1.6);
    EXPECT_TRUE(HallOfficer::GetOfficer(Who::QingZhiSuNeishi));
    // The appointment first asked for isn't made along the way.
    EXPECT_FALSE(HallOfficer::GetOfficer(Who::QingTaiPu));
    EXPECT_EQ(GameController::Status(), GameStatus::Pause);
}

TEST_F(Dialogs, OnlyAGiftAboveATrifleCountsAsAReward) {
    HallTaskOfficerReward::Add(Who::GongTaiWei);
    // Half the stock is given: 1000 in the first pass and 1001 in the second. The check at the
    // start of the second pass shows that 1000 left the task open; after 1001 it is gone.
    for (const float stock : {2000.f, 2002.f}) {
        EXPECT_TRUE(HallTaskOfficerReward::GetTask(Who::GongTaiWei));
        Hold(Kind::MainGold, stock);
        OfficerBagsInfoController::Get()->Show(Who::GongTaiWei, false);
        Script("tap text:黄金");
        Script("tap give");
        EXPECT_EQ(Held(Kind::MainGold), stock / 2);
    }
    EXPECT_FALSE(HallTaskOfficerReward::GetTask(Who::GongTaiWei));
}

TEST_F(Dialogs, ACityIsCreditedWithTheSoldiersWhoWereSentAndThePayIsPaid) {
    EmpCity city = EmpCity::GetAttackingCity().value();
    // Far more soldiers are required than the empire has, so all of them go and the number sent
    // differs from the number required. Crediting the requirement by mistake would show.
    city.req_soldier_num = 900'000;
    EmpCity::Update(city);
    DefenseInfoController::Get()->Show(city, DefenseType::Start);
    Script("tap text:奔赴战场");
    // Read again from the records, as the local city is a copy from before the battle.
    const int sent = EmpCity::GetAttackingCity()->soldier_num;
    EXPECT_GE(sent, 900);
    EXPECT_LT(sent, city.req_soldier_num);
    EXPECT_EQ(Held(Kind::PeopleSoldier), 0);
    // The pay is booked in full although fewer soldiers went than were required.
    EXPECT_EQ(Db().Int("SELECT sum(gold) FROM HallFinance WHERE type = ?", FinanceType::SoldierPay), city.req_gold);
    EXPECT_EQ(GameController::Status(), GameStatus::ShowAd);
}

TEST_F(Dialogs, ARetryWithoutSoldiersBecomesATaskInsteadOfABattle) {
    // Ten soldiers are too few. The retry must stop before it costs gold or starts a narration,
    // and name the 500 to be recruited.
    Hold(Kind::PeopleSoldier, 10);
    DefenseInfoController::Get()->Show(EmpCity::GetAttackingCity().value(), DefenseType::Failed);
    Script("tap text:重新再战");
    EXPECT_TRUE(IsShown("士兵不足，请先去招募500士兵"));
    EXPECT_EQ(Held(Kind::MainGold), Plenty);
    EXPECT_FALSE(ProcessRecordsController::IsShow());
}

TEST_F(Dialogs, ALostWarIsPaidForOnceEvenWhenItsDialogIsClosedUnderTheBanner) {
    screenHooks.showBattlefield(1, Raised(EventType::ForeignWar));
    // The first update overshoots the whole and the second falls to nothing, which decides the
    // war; the second side then reads 100%.
    BattlefieldInfoController::OnUpdateCntry(0, 1.3f);
    BattlefieldInfoController::OnUpdateCntry(0, 0);
    EXPECT_EQ(BattlefieldInfoController::Current()->tx_progress_value2->text, "100%");
    // Closed while the end of the war is still being shown. Four seconds leave room for a delayed
    // ending, and the single row of history shows that it and the closing don't both record the
    // defeat.
    BattlefieldInfoController::Current()->OnClose();
    RunSeconds(4);
    EXPECT_TRUE(IsShown("割地赔款"));
    EXPECT_EQ(Count("HallHistory WHERE type = 29"), 1);
}

TEST_F(Dialogs, ThePlagueChartBeginsAnewAndFollowsTheInfected) {
    PlagueController::totalPopul = 10'000;
    PlagueController::NumOfInfectedPopul = 100;
    const Ref<PlagueInfoController> chart = PlagueInfoController::Get();
    chart->Show();
    chart->Close();
    chart->Show();
    // Twenty points after showing the chart twice: had the first showing's points stayed, there
    // would be more.
    EXPECT_EQ(chart->PointFather->ChildCount(), 20);
    PlagueController::NumOfInfectedPopul = 5000;
    RunSeconds(1.1);
    // The infected rise from 100 to 5000, fiftyfold, and so do the points, from 20 to 1000. The
    // chart follows by itself with time, so a little over a second has to pass.
    EXPECT_EQ(chart->PointFather->ChildCount(), 1000);
}

TEST_F(Dialogs, ALongChronicleMakesOnlyTheCellsInViewAndReachesItsEnd) {
    for (int line = 1; line <= 5000; ++line) HallHistory::Add(HistoryType::Other, "第" + std::to_string(line) + "条");
    HistoryInfoController::Get()->Show();
    const Ref<ListView> list = HistoryInfoController::Current()->list;
    RunFrames(2);
    list->ToEnd();
    // Fewer than 20 cells serve 5000 rows, yet the last of them must show the last entry. Cells
    // are thus filled for the position to which the list has moved.
    EXPECT_LT(list->Cells().size(), 20u);
    EXPECT_EQ(list->Cells().back()->Get<ItemViewHistory>()->tx_info->text, "第5000条");
    EXPECT_FALSE(list->landscape->object->IsActiveSelf()) << "it would lie behind the rows";
    // Shortening the same list must drop the surplus cells and bring back the landscape, which was
    // hidden while rows covered it.
    list->SetCount(3);
    RunFrames(2);
    EXPECT_EQ(list->Cells().size(), 3u);
    EXPECT_TRUE(list->landscape->object->IsActiveSelf());
}

}  // namespace
