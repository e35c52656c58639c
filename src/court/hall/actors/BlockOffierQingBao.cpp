/*
 * Takes a messenger through one visit. Send hands him a memorial, OnReportPrepare walks him into
 * the line, and OnReportingStart brings him before the throne when his turn comes.
 * OnNoteStartDisplay and OnNoteDisplay then alternate until no memorial is left, after which
 * OnReporterBack walks him out and removes him. The note field holds what he has yet to present,
 * and basePlace is both where he starts and where he leaves.
 */
#include "court/hall/actors/BlockOffierQingBao.h"

#include <algorithm>
#include <string>

#include "court/events/OffierQingBaoNotesHelper.h"
#include "court/hall/BasePlaceBlock.h"
#include "court/hall/OfficerResourceController.h"
#include "court/hall/OfficersController.h"
#include "court/hall/OfficersReportController.h"
#include "court/hall/hud/UIController.h"
#include "empire/sim/GameController.h"
#include "foundation/ui/AudioController.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

COMPONENT_NAMED(BlockOffierQingBao, "ZurezaDeru.BlockOffierQingBao");

namespace {

using enum PeopleStatus;

constexpr Vec2 BeforeThrone{0, -5};
constexpr float LineHead = -3, LineGap = 0.5f, Size = 1.44f;

// The walk from one height to another.
PeopleStatus Vertically(float from, float to) { return from > to ? WalkDown : WalkUp; }

}  // namespace

void BlockOffierQingBao::Send(const Memorial &memorial) {
    const Ref<BlockOffierQingBao> messenger = OfficerResourceController::GetOffierQingBao();
    if (!messenger) return;
    AudioController::Get()->Play("court_drum");
    messenger->OnReportPrepare(memorial);
}

bool BlockOffierQingBao::IsWaiting(EventType kind) {
    // Searches the root objects, which works because OnReportPrepare takes each messenger out of
    // his parent. OnNoteDisplay empties the note, and from then on he no longer counts.
    return std::ranges::any_of(Roots(), [kind](const Ref<Object> &root) {
        const Ref<BlockOffierQingBao> messenger = root->Get<BlockOffierQingBao>();
        return messenger && messenger->note && messenger->note->event_type == kind;
    });
}

void BlockOffierQingBao::FirstFrame() {
    scale = Size;
    ScaleRoot();
    BaseOfficerAction::FirstFrame();
    info->text = "Start";
    ResetPosition();
    // The number is read before he is added, so he doesn't count himself.
    SetIndex(OfficersController::OfficerNum());
    OfficersController::Add(this);
}

void BlockOffierQingBao::SetNum(int number) { tm_num->text = std::to_string(number); }

void BlockOffierQingBao::ResetPosition() {
    // Once he has a place he is not moved again, so the second call matters only if the first
    // found none.
    if (basePlace) return;
    basePlace = UIController::GetBaseHomePlace();
    if (basePlace) SetPosition(basePlace->Position());
}

void BlockOffierQingBao::OnReportPrepare(const Memorial &memorial) {
    note = memorial;
    // Taken before he joins the queue at the end of his walk, so it tells how many are ahead of
    // him.
    lineIndex = OfficersReportController::GetOfficerNum();
    ResetPosition();
    SetStatus(OfficerStatus::ReportPrepare);
    object->SetParent({});
    Walk(WayIntoLine(), [this] {
        PlayAnimator(IdleDown);
        OfficersReportController::AddReporterQueue(this);
        SetStatus(OfficerStatus::ReportQueue);
    });
}

// From (4, 6) with two ahead of him, his place is (0, -2): he goes to (1, 6), down to (1, -2), and
// then sideways into line. The lane at x = 1 or -1 keeps him clear of the others. With nobody
// ahead he walks straight there.
std::vector<Stepper::Leg> BlockOffierQingBao::WayIntoLine() const {
    const Vec2 start = Position();
    const Vec2 place{0, LineHead + LineGap * float(lineIndex)};
    if (lineIndex == 0) return {Stroll(WalkDown, start, place, Ease::OutQuad)};
    const PeopleStatus inwards = start.x > 0 ? WalkLeft : WalkRight;
    const Vec2 top{start.x > 0 ? 1.f : -1.f, start.y};
    const Vec2 beside{top.x, place.y};
    return {Stroll(inwards, start, top, Ease::OutQuad), Stroll(Vertically(top.y, place.y), top, beside, Ease::OutQuad),
            Stroll(inwards, beside, place, Ease::OutQuad)};
}

void BlockOffierQingBao::OnReportingStart() {
    info->text = "OnReportingStart";
    SetStatus(OfficerStatus::Reporting);
    Walk({{WalkDown, BeforeThrone, 1, Ease::OutQuad}}, [this] {
        // He may have dropped out during the second that the walk takes.
        if (!IsOutOfPlay()) GetQingBaoNote();
    });
}

void BlockOffierQingBao::GetQingBaoNote() {
    officer = HallOfficer::GetOfficer(sub_type);
    OnNoteStartDisplay(note);
}

void BlockOffierQingBao::OnNoteStartDisplay(Memorial memorial) {
    GameController::OnOperation(OnOperationType::OfficerReport, BlockOfficerType::HuangDi);
    // Sent without a memorial, or done with his own, he takes a pending one; if there is none, his
    // turn ends.
    if (!memorial) memorial = OffierQingBaoNotesHelper::Get();
    if (!memorial) return OnNoteDisplayFinished({});
    PlayAnimator(IdleDownReport);
    Present(*memorial);
}

void BlockOffierQingBao::OnNoteDisplay(Memorial memorial) {
    note.reset();
    // When HandIn succeeds he goes straight on to the next pending memorial, so one turn can cover
    // several.
    if (memorial && HandIn(*memorial)) OnNoteStartDisplay({});
    else OnNoteDisplayFinished(memorial);
    StampReport();
}

void BlockOffierQingBao::OnNoteDisplayFinished(const Memorial &) {
    OfficersReportController::OnReportingFinsihed(this);
    ChatClose();
    After(1, [this] { OnReporterBack(); });
}

// The way in, reversed: with his place at (4, 6) he goes from (0, -5) to (1, -5) in a third of a
// second, up to (1, 6), and out over the last 3 in 0.75 seconds. Without a place he is removed on
// the spot.
void BlockOffierQingBao::OnReporterBack() {
    info->text = "OnReporterBack";
    if (!basePlace) return Clean();
    const PeopleStatus outwards = TowardsSeat();
    const Vec2 home = basePlace->Position();
    const Vec2 aside{outwards == WalkRight ? 1.f : -1.f, Position().y};
    const Leg stepAside{outwards, aside, DistanceTo(aside) / 3, Ease::OutQuad};
    const Leg along = Stroll(Vertically(aside.y, home.y), aside, {aside.x, home.y}, Ease::OutQuad);
    const Leg out{outwards, home, Distance(aside, home) / 4, Ease::OutQuad, 2};
    Walk({stepAside, along, out}, [this] {
        info->text = "完成任务，自我毁灭";
        Clean();
    });
}

void BlockOffierQingBao::SwordPlay() {
    if (target) Strike(atk);
    else PlayIdle();
}

Routine BlockOffierQingBao::SearchTarget() {
    for (;;) {
        co_await 2;
        LookForTarget(true);
    }
}

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
