/*
 * Takes an actor from the door to his seat, out to the reporters' queue, through his report and
 * back again. Each stretch starts a walk, a timer or a message box and returns at once, and its
 * callback begins the next, so the status and `noteNum` carry the state between them. Within a
 * report, control runs from GetNote through OnNoteStartDisplay and Present to the message box, and
 * from there to OnNoteDisplay, which either asks for another memorial or ends the report.
 * `basePlace` has to be set before he enters or walks back, since both walks are aimed at it.
 */
#include "court/hall/actors/BaseOfficerAction.h"

#include "court/SceneHooks.h"
#include "court/hall/BasePlaceBlock.h"
#include "court/hall/CatcherController.h"
#include "court/hall/OfficersReportController.h"
#include "court/hall/PlacesController.h"
#include "court/hall/hud/WealthsInfoController.h"
#include "court/offices/OfficerNotesHelper.h"
#include "court/offices/Personnel.h"
#include "empire/records/HallBigThing.h"
#include "empire/records/HallHistory.h"
#include "empire/records/HallOfficerHistory.h"
#include "empire/records/OfficerHelper.h"
#include "empire/sim/GameController.h"
#include "engine/format.h"
#include "engine/time.h"
#include "foundation/assets/ResourcesController.h"
#include "foundation/ui/AudioController.h"
#include "foundation/ui/BaseDialogController.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

namespace {

using enum PeopleStatus;

// So many unread memorials get the emperor impeached; each impeachment allows more, and the last limit ends him.
constexpr int FirstLimit = 12, LimitPerImpeachment = 3, LastLimit = 21;
// OnNoteDisplay compares this with `noteNum`. BaseOfficerReport counts each memorial as it is
// presented, so there the thirtieth is the last, because 30 < 30 fails.
constexpr int LongestReport = 30;
// Where reporters wait, to either side of the middle.
constexpr float AisleX = 1, LaneSpread = 0.3f;

// Lets a reporter hand in. A memorial that opens by itself waits until the emperor has closed his other dialogs, or it
// would take the place of the one that he is about to answer.
Routine AwaitAttention(Ref<BaseOfficerAction> reporter, HallNote memorial) {
    // Reporter and memorial are taken by value, because this coroutine can go on for frames after
    // its caller has returned. Other kinds of memorial skip the loop.
    while (memorial.show_type == NoteShowType::Immediately && BaseDialogController::IsDialogShowed())
        co_await NextFrame{};
    reporter->OnNoteDisplay(memorial);
}

}  // namespace

// Walks him down a lane from the door to the height of his seat, then sideways to it. He gets his
// seat's depth and parent on arrival, so until then he moves freely in the hall.
void BaseOfficerAction::OnStartEnter() {
    SetStatus(OfficerStatus::Entry);
    const PeopleStatus sideways = TowardsSeat();
    float lane = Random::Range(-LaneSpread, LaneSpread);
    // With reporters about, he keeps out of the middle: a lane of 0.2 becomes 1.2 if he walks
    // right to his seat, and -0.8 if he walks left.
    if (OfficersReportController::GetOfficerNum() > 0) lane += sideways == WalkRight ? AisleX : -AisleX;
    const Vec2 seat = basePlace->Position();
    const Vec2 door{lane, DoorY};
    const Vec2 turn{lane, seat.y};
    SetPosition(door);
    Walk({Stroll(WalkDown, door, turn), Stroll(sideways, turn, seat)}, [this] {
        PlayAnimator(IdleDown);
        SetIndex(basePlace->index);
        object->SetParent(basePlace->object);
        SitDown();
    });
}

// `AtStation` is what BaseOfficerReport::WaitAndReport waits for, so a report that is ordered
// during his entry or his walk back begins after this.
void BaseOfficerAction::SitDown() {
    if (!IsOutOfPlay()) status = OfficerStatus::AtStation;
    OfficersReportController::AddIdler(this);
}

PeopleStatus BaseOfficerAction::TowardsSeat() const {
    return basePlace->direction == DirectionType::Right ? WalkRight : WalkLeft;
}

void BaseOfficerAction::DisplayChatNote() {
    if (IsOutOfPlay() || status == OfficerStatus::DisplayChat) return;
    SetStatus(OfficerStatus::DisplayChat);
    Spread(OfficerNotesHelper::GetRumor(officer.get()), [] {});
}

// The wait grows with the number of lines: ShowSpit gives 2, which makes 4 seconds plus the random
// part. The status changes before `done` runs, and the bubble closes after it.
void BaseOfficerAction::Spread(const HallNote &rumour, std::function<void()> done) {
    constexpr int SecondsPerLine = 2;
    const int lines = ShowSpit(rumour);
    After(float(Random::Range(1, 3) + SecondsPerLine * lines), [this, done = std::move(done)] {
        SetStatus(OfficerStatus::DisplayChatClose);
        done();
        ChatClose();
    });
}

// Walks from the seat straight to the aisle on his own side: from x = 3 left to 1, from x = -3
// right to -1. He joins the queue on arrival, so `lineIndex`, taken at the start, does not count
// him.
void BaseOfficerAction::OnReportPrepare(const Memorial &memorial) {
    note = memorial;
    SetStatus(OfficerStatus::ReportPrepare);
    lineIndex = OfficersReportController::GetOfficerNum();
    object->SetParent({});
    const Vec2 seat = Position();
    const bool isRight = seat.x > 0;
    Walk({Stroll(isRight ? WalkLeft : WalkRight, seat, {isRight ? AisleX : -AisleX, seat.y}, Ease::OutQuad)}, [this] {
        PlayAnimator(IdleDown);
        Jostle(LaneSpread);
        SetStatus(OfficerStatus::ReportQueue);
        OfficersReportController::AddReporterQueue(this);
    });
}

// The count starts afresh for each report and must be reset before GetNote, which may already add
// to it.
void BaseOfficerAction::OnReportingStart() {
    noteNum = 0;
    SetStatus(OfficerStatus::Reporting);
    GetNote();
}

// Reads his row again, since it may have changed since his first frame. Vacant offices are checked
// after the urgent matters have been ruled out.
void BaseOfficerAction::GetNote() {
    officer = HallOfficer::GetOfficer(sub_type);
    ++noteNum;
    if (PresentUrgentMatter()) return;
    PlacesController::CheckEmptyOfficer();
    OnNoteStartDisplay({});
}

bool BaseOfficerAction::PresentUrgentMatter() {
    // The limit goes 12, 15, 18, 21 with 0 to 3 impeachments. After one impeachment, 15 unread
    // memorials bring the next; after three, the reign ends however few are unread.
    const int limit = FirstLimit + LimitPerImpeachment * HallBigThing::Data().impeached;
    // What he carries comes first, even when the emperor is due to be deposed. An impeachment
    // needs an officer's row to be written from.
    if (note) OnNoteStartDisplay(note);
    else if (limit >= LastLimit) DeposeForNeglect();
    else if (int(HallNote::GetUnreadNotes().size()) >= limit && officer)
        OnNoteStartDisplay(OffierToImpeachNotesHelper::Get(*officer));
    else return false;
    return true;
}

// Nothing is presented after this and the court is not released: PresentUrgentMatter still answers
// true, so GetNote goes no further.
void BaseOfficerAction::DeposeForNeglect() {
    GameController::SetStatus(GameStatus::Gameover);
    CatcherController::Dragaway(BlockOfficerType::HuangDi);
    HallHistory::AddData(HistoryType::IgnoreTheNote, sub_type, "");
}

// An empty memorial means that he takes the next from his office. If there is none, or he has no
// row, the report ends here, and that also stops the chain of follow-ups from OnNoteDisplay.
void BaseOfficerAction::OnNoteStartDisplay(Memorial memorial) {
    GameController::OnOperation(OnOperationType::OfficerReport, BlockOfficerType::HuangDi);
    PlayAnimator(IdleDownReport);
    if (!memorial && officer) memorial = OfficerNotesHelper::Get(*officer);
    if (memorial) Present(*memorial);
    else OnNoteDisplayFinished({});
}

void BaseOfficerAction::Present(HallNote memorial) {
    memorial.officer_type = sub_type;
    // He may be gone by the time the bubble closes, so the callback holds a reference and tests it
    // before it starts the coroutine on him.
    ShowMessageBox(memorial, [self = Ref(this), memorial](bool) {
        if (self) self->Run(AwaitAttention(self, memorial));
    });
}

void BaseOfficerAction::OnNoteDisplay(Memorial memorial) {
    if (!memorial) return OnReporterBack();
    // HandIn stands first in the condition because it does the storing: the memorial that reaches
    // the limit is still handed in, and only its follow-up is dropped.
    if (HandIn(*memorial) && noteNum < LongestReport) {
        HallPlace::PlaceUpdatePrepare(memorial->officer_target);
        OnNoteStartDisplay({});
    } else {
        OnNoteDisplayFinished(memorial);
    }
    StampReport();
}

// An immediate memorial is opened for the emperor, unless the reign is over, and ends the report.
// Any other goes on the unread pile, and asks for a follow-up only if it appoints an officer while
// offices are still vacant.
bool BaseOfficerAction::HandIn(HallNote &memorial) {
    HallNote::Add(memorial);
    if (memorial.show_type == NoteShowType::Immediately) {
        if (!IsGameOver()) screenHooks.showNote(memorial);
        return false;
    }
    ResourcesController::GetGainMagicBuffYellow()->SetPosition(Position() + Vec3(0, 0.5f));
    AudioController::Get()->Play("court_slip");
    WealthsInfoController::DisplayNote(Position(), 1, false);
    HallBigThing::UpdateUnreadAdd();
    return memorial.type == NoteType::AppointedOfficer && PlacesController::GetEmptyOfficerNum() > 0;
}

void BaseOfficerAction::StampReport() {
    if (officer) HallOfficer::UpdateReportDay(sub_type);
}

// A usurpation returns before the court is released, so no ordinary end of the report follows it.
// Otherwise the next reporter can come while this one still stands here for a second.
void BaseOfficerAction::OnNoteDisplayFinished(const Memorial &memorial) {
    ChatClose();
    if (Usurps(memorial)) return;
    ReleaseCourt();
    After(1, [this] { OnReporterBack(); });
}

bool BaseOfficerAction::Usurps(const Memorial &memorial) {
    if (!memorial || memorial->type != NoteType::OfficerUsurpEmperor) return false;
    const std::string title = OfficerHelper::GetOfficerFullName(memorial->officer_type);
    const bool hasReason = officer && !officer->reason.empty();
    // The text is put together now and kept in the callback, so a change to his row during that
    // second does not alter it. His own reason goes before the general sentence.
    After(1, [this, ending = hasReason ? officer->reason : Format("因大臣{0}篡位国家灭亡！", title)] {
        PlayIdle();
        CatcherController::Dragaway(BlockOfficerType::HuangDi);
        RecordUsurpation(ending);
    });
    return true;
}

void BaseOfficerAction::RecordUsurpation(const std::string &ending) { HallHistory::Add(HistoryType::Gameover, ending); }

void BaseOfficerAction::ReleaseCourt() {
    OfficersReportController::OnReportingFinsihed(this);
    HallOfficerHistory::Add(true, sub_type, OfficerActionType::ReportNote, "", noteNum);
}

// He rests for 12 to 18 seconds at his seat before he counts as idle again. The status is tested
// after that, as he may have gone out of play in the meantime.
void BaseOfficerAction::OnReporterBack() {
    Walk({Stroll(TowardsSeat(), Position(), basePlace->Position(), Ease::OutQuad)}, [this] {
        PlayAnimator(IdleDown);
        Jostle(0.1f);
        After(Random::Range(12.f, 18.f), [this] {
            if (!IsOutOfPlay()) SitDown();
        });
    });
}

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
