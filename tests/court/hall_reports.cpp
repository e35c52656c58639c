// Who reports when, what ends a reign, and how officers leave.
#include "HallTest.h"
#include "court/events/OffierQingBaoNotesHelper.h"
#include "court/hall/CatcherController.h"
#include "court/hall/OfficersReportController.h"
#include "court/hall/actors/BlockOfficerEmperor.h"
#include "court/hall/actors/BlockOffierQingBao.h"
#include "empire/records/HallBigThing.h"
#include "empire/records/OfficerHelper.h"

namespace {

// These tests let officers and messengers act in the hall and watch what comes of it in three
// places: the stored rows of HallNote, the memorials opened before the player in shown, and the
// actors themselves. Pile and Urgent prepare the causes, the first by storing unread memorials at
// once, the second by building one that a messenger still has to bring. Most waits end as soon as
// their condition holds, so their seconds are upper limits.
class HallReports : public HallTest {
protected:
    // Puts so many unread memorials on the desk.
    static void Pile(int count) {
        for (int i = 0; i < count; ++i) HallNote::Add(NoteType::General, Who::GongChengXiang, Who::Empty, "臣有本奏");
    }
    // Counts the stored memorials of an office.
    static int NotesOf(Who office) { return Count(Format("HallNote WHERE officer_type = {0}", office)); }
    // A memorial of an event that opens at once.
    static HallNote Urgent(EventType kind) {
        HallNote note(Who::BingQingBao);
        note.event_type = kind;
        note.note = "急报";
        note.show_type = NoteShowType::Immediately;
        return note;
    }
    // Counts the messengers in the hall.
    static int Messengers() {
        // A messenger is known by his component on a root object, so those waiting for their turn
        // count as well as the one who is speaking, until their objects are gone.
        return int(std::ranges::count_if(
            Roots(), [](const Ref<Object> &root) { return bool(root->Get<BlockOffierQingBao>()); }));
    }
};

TEST_F(HallReports, OnlyCensorAndGrainMinisterReportAndEachOnceAMonth) {
    Open({Who::GongChengXiang, Who::GongYuShiDafu, Who::QingZhiSuNeishi});
    // Four months of 31 seconds take 124, which leaves a few seconds to spare.
    ASSERT_TRUE(Within(130, [] { return EmpUser::Month() == 5; }));
    EXPECT_EQ(NotesOf(Who::GongChengXiang), 0);
    for (const Who office : {Who::GongYuShiDafu, Who::QingZhiSuNeishi}) {
        EXPECT_GE(NotesOf(office), 3);
        // As many memorials as different values of play_d means that no two of an office share
        // one.
        EXPECT_EQ(NotesOf(office),
                  Count(Format("(SELECT DISTINCT play_d FROM HallNote WHERE officer_type = {0})", office)));
    }
}

TEST_F(HallReports, NobodyBeginsWhileADialogHoldsTheCourt) {
    Open({Who::GongYuShiDafu});
    // The status alone stands for the open dialog. The censor may join the queue but must stay in
    // it until the status is back at Playing.
    GameController::SetStatus(GameStatus::Reporting);
    RunSeconds(15);
    EXPECT_EQ(Of(Who::GongYuShiDafu)->Status(), OfficerStatus::ReportQueue);
    GameController::SetStatus(GameStatus::Playing);
    EXPECT_TRUE(Within(10, [] { return NotesOf(Who::GongYuShiDafu) == 1; }));
}

TEST_F(HallReports, ASubmittedMemorialLandsOnTheDeskAndATapOpensIt) {
    Open({Who::GongChengXiang});
    HallNote note(Who::GongChengXiang);
    note.note = "臣有本奏";
    actorHooks.sendOfficer(Who::GongChengXiang, note);
    ASSERT_TRUE(Within(15, [] { return HallNote::UnreadNoteNum() == 1; }));
    RunSeconds(5);
    // A memorial of the general kind goes to the desk without opening; it takes the tap on its
    // slip to show it.
    EXPECT_TRUE(shown.empty());
    EXPECT_EQ(HallBigThing::Data().unread, 1);
    Script("tap world 4.1 -7.6");
    ASSERT_EQ(shown.size(), 1u);
    // Showing a memorial does not mark it as read, so the test does so itself before the second
    // tap.
    HallNote::Readed(shown[0]);
    Script("tap world 4.1 -7.6");
    EXPECT_EQ(shown.size(), 1u) << "the slip stays, but opens nothing";
}

TEST_F(HallReports, TwelveUnreadMemorialsGetTheEmperorImpeached) {
    const std::string impeachments = Format("HallNote WHERE type = {0}", NoteType::ToImpeach);
    for (const int unread : {11, 12}) {
        Open({Who::QingZhiSuNeishi});
        Pile(unread);
        ASSERT_TRUE(Within(20, [] { return NotesOf(Who::QingZhiSuNeishi) == 1; }));
        // The limit is twelve. With 11 unread his one memorial is an ordinary one and the
        // difference is 0; with 12 it is an impeachment and the difference is 1. What he hands in
        // himself does not count towards the limit.
        EXPECT_EQ(Count(impeachments), unread - 11);
    }
}

TEST_F(HallReports, AfterThreeImpeachmentsTheNextReporterEndsTheReign) {
    Open({Who::GongYuShiDafu});
    // The count is raised directly, without memorials. The censor's next turn then ends the reign
    // instead of bringing a report.
    for (int i = 0; i < 3; ++i) HallBigThing::UpdateImpeachAdd();
    ASSERT_TRUE(Within(10, IsOver));
    EXPECT_TRUE(Chronicled("因不理朝政被御史大夫弹劾下台灭国"));
    EXPECT_TRUE(Within(15, [] { return !BlockOfficerEmperor::Get(); }));
    EXPECT_EQ(opened, Texts{"end"});
}

TEST_F(HallReports, AUsurperHasTheEmperorDraggedOutAndKeepsTheCourt) {
    Open({Who::GongYuShiDafu});
    // The plan is written into his stored row after the hall is open, and he acts on it when his
    // turn to report comes.
    HallOfficer::GetOfficer(Who::GongYuShiDafu)->action_type = OfficerActionType::UsurpEmperor;
    ASSERT_TRUE(Within(20, [] { return Chronicled("因大臣御史大夫篡位国家灭亡！"); }));
    // The messenger is sent after the usurpation is in the chronicle but before the game is over.
    // The usurper must not give up the floor to him, so no memorial of his may be stored.
    BlockOffierQingBao::Send(Urgent(EventType::NaturalFloods));
    ASSERT_TRUE(Within(20, IsOver));
    EXPECT_EQ(GameController::Reason(), "因大臣御史大夫篡位国家灭亡！");
    EXPECT_EQ(NotesOf(Who::BingQingBao), 0);
    EXPECT_TRUE(HallOfficer::GetOfficer(Who::HuangDi)) << "his row serves the next empire";
}

TEST_F(HallReports, MessengersTakeTurnsAndAFallIsNotReportedTwiceAtOnce) {
    Open({});
    const int registered = OfficersController::OfficerNum();
    for (const EventType kind :
         {EventType::WarFallen, EventType::WarFallen, EventType::NaturalFloods, EventType::NaturalFloods})
        OffierQingBaoNotesHelper::Report(Urgent(kind));
    // Four reports bring three messengers: the second fall is dropped because one is already on
    // his way, while both floods are sent.
    EXPECT_EQ(Messengers(), 3);
    ASSERT_TRUE(Within(10, [this] { return !shown.empty(); }));
    // The first messenger stops counting as waiting once his memorial is shown, although it is
    // still unread. From then on another fall could be reported.
    EXPECT_FALSE(actorHooks.isMessengerWaiting(EventType::WarFallen));
    EXPECT_FALSE(IsRead(shown[0]));
    ASSERT_TRUE(Within(25, [] { return Messengers() == 0; }));
    EXPECT_EQ(shown.size(), 3u);
    // Messengers are registered among the officers while they are in the hall, and each has to be
    // struck off again when he leaves.
    EXPECT_EQ(OfficersController::OfficerNum(), registered);
}

TEST_F(HallReports, AMessengerWaitsForADialogAndPresentsAlsoWhatIsSettledByNow) {
    // Nobody starves, and no debt is due.
    for (const EventType kind : {EventType::FoodCrisis, EventType::DebitPayBack}) {
        Open({});
        // The list is kept from one round to the next, so it is cleared to count the memorials of
        // this round alone.
        shown.clear();
        OffierQingBaoNotesHelper::Report(Urgent(kind));
        Script("open_dialog TaxController");
        // The open dialog holds the messenger back: after 15 seconds he is still in the hall and
        // has shown nothing. Closing it lets him speak.
        RunSeconds(15);
        EXPECT_EQ(Messengers(), 1);
        EXPECT_EQ(shown.size(), 0u);
        Script("tap close");
        ASSERT_TRUE(Within(60, [] { return Messengers() == 0; }));
        ASSERT_EQ(shown.size(), 1u);
        EXPECT_EQ(shown[0].event_type, kind);
    }
}

TEST_F(HallReports, AReporterWhoDiesOrIsArrestedFreesTheCourt) {
    // Three ways to lose the reporter in the middle of his report: by status, by wounds and by
    // arrest. Each must hand the floor on.
    const std::function<void()> fates[] = {[] { actorHooks.setStatus(Who::GongChengXiang, OfficerStatus::Die); },
                                           [] { Of(Who::GongChengXiang)->GetHurt({}, 500); },
                                           [] { actorHooks.dragAway(Who::GongChengXiang); }};
    for (const auto &fate : fates) {
        Open({Who::GongChengXiang});
        shown.clear();
        HallNote note(Who::GongChengXiang);
        note.note = "臣有本奏";
        actorHooks.sendOfficer(Who::GongChengXiang, note);
        ASSERT_TRUE(Within(10, [] { return Of(Who::GongChengXiang)->Status() == OfficerStatus::Reporting; }));
        // The messenger is sent while the chancellor still has the floor, so he can show his
        // memorial only if the loss of the chancellor frees it. The chancellor's own memorial is
        // lost with him.
        BlockOffierQingBao::Send(Urgent(EventType::NaturalFloods));
        fate();
        EXPECT_TRUE(Within(20, [this] { return shown.size() == 1; }));
        EXPECT_EQ(NotesOf(Who::GongChengXiang), 0);
        EXPECT_FALSE(Of(Who::GongChengXiang));
        EXPECT_FALSE(HallOfficer::GetOfficer(Who::GongChengXiang));
    }
}

TEST_F(HallReports, TwoArrestsAtOnceLeaveTwoSeatsForSuccessors) {
    Open({Who::GongChengXiang, Who::GongTaiWei});
    Script("tap block_place_GongTaiWei");
    // The second arrest of the same man and the arrest for a seat that nobody holds must change
    // nothing.
    for (const Who office : {Who::GongChengXiang, Who::GongTaiWei, Who::GongTaiWei, Who::QingTaiPu})
        CatcherController::Dragaway(office);
    ASSERT_TRUE(Within(30, [] { return HallOfficer::GetMainOfficers().empty(); }));
    Script("tap block_place_GongTaiWei");
    // The same seat answers a tap in two ways: while it was held it opened the holder's card, and
    // now that it is vacant it opens the enrolment.
    EXPECT_EQ(opened, (Texts{"card 太尉", "enrol GongTaiWei"}));
    EXPECT_FALSE(IsOver());

    OfficerHelper::AutoCreateOfficer(Who::GongTaiWei);
    ASSERT_TRUE(Within(10, [] { return Of(Who::GongTaiWei)->Status() == OfficerStatus::AtStation; }));
    // The predecessor is still counted after his arrest, so the new man is the second in office.
    EXPECT_EQ(Of(Who::GongTaiWei)->info->text, "第2任太尉");
}

TEST_F(HallReports, AnOfficerAppointedWhileTheOthersComeInHasOneActor) {
    FoundQuiet({Who::GongChengXiang, Who::GongTaiWei});
    Enter("ZurezaDeru");
    // Appointed at once after entering, while the first two are still being brought in. He could
    // be picked up by that round and by his own appointment; three actors and not four show that
    // he came once.
    OfficerHelper::AutoCreateOfficer(Who::QingShaoFu);
    RunSeconds(3);
    EXPECT_EQ(OfficersController::GetOfficers().size(), 3u);
}

TEST_F(HallReports, AFaintEndsInDeathUnlessHeIsRevived) {
    Open({Who::GongChengXiang, Who::GongTaiWei});
    for (const Who office : {Who::GongChengXiang, Who::GongTaiWei}) {
        actorHooks.setStatus(office, OfficerStatus::Gameover);
        // Set on its own, this status removes an officer. After Gameover it must not, so both are
        // still there to faint and the commandant can be revived.
        actorHooks.setStatus(office, OfficerStatus::Die);
        actorHooks.faint(office);
    }
    // Both fainted together, and the commandant is still down now, so there is time to revive him.
    // The eight seconds that follow are enough for the chancellor to die.
    RunSeconds(12.5);
    EXPECT_EQ(Of(Who::GongTaiWei)->actionStatus, PeopleStatus::Faint);
    Of(Who::GongTaiWei)->OnRevive();
    RunSeconds(8);
    EXPECT_EQ(Of(Who::GongTaiWei)->actionStatus, PeopleStatus::IdleDown);
    EXPECT_TRUE(Chronicled("丞相累死在工作岗位！"));
    EXPECT_EQ(HallPlace::GetOfficerNum(), 1);
}

TEST_F(HallReports, AVacancyWithARecommendationIsNotDrawn) {
    std::vector<Who> ministers = StagedEmpire::AllOffices();
    std::erase(ministers, Who::QingTaiPu);
    FoundQuiet(ministers);
    EXPECT_EQ(PlacesController::GetEmptyOfficer(), Who::QingTaiPu);
    // Asked twice on purpose: the answer must not use up the vacancy. Only the stored
    // recommendation for that office takes it out of the draw.
    EXPECT_EQ(PlacesController::GetEmptyOfficer(), Who::QingTaiPu);
    HallNote::Add(NoteType::AppointedOfficer, Who::GongChengXiang, Who::QingTaiPu, "举荐");
    EXPECT_EQ(PlacesController::GetEmptyOfficer(), Who::Empty);
}

}  // namespace
