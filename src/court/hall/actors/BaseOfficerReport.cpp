/*
 * Gives the officers with an office of their own their way of reporting and dying, and two of them
 * their fighting. They register with both controllers in their first frame, and WaitAndReport
 * later moves one from the idle officers into a report. Memorials are counted as they are
 * presented, and the court is released when he sets out for his seat.
 */
#include "court/hall/actors/BaseOfficerReport.h"

#include "court/hall/BasePlaceBlock.h"
#include "court/hall/OfficersController.h"
#include "court/hall/OfficersReportController.h"
#include "court/offices/OfficerNotesHelper.h"
#include "empire/sim/GameController.h"
#include "engine/figure.h"
#include "engine/format.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

COMPONENT_NAMED(BlockOffierGong, "ZurezaDeru.BlockOffierGong");
COMPONENT_NAMED(BlockOffierQing, "ZurezaDeru.BlockOffierQing");

void BaseOfficerReport::FirstFrame() {
    BaseOfficerAction::FirstFrame();
    // The robe is named after his office; if the figure has no such outfit, it keeps the one it
    // wears.
    if (const std::string robe = "court_" + EnumName(sub_type); Figure::HasOutfit(robe))
        main_body->Get<Figure>()->SetOutfit(robe);
    info->text = name_value;
    OfficersController::Add(this);
    OfficersReportController::AddOfficer(this);
}

void BaseOfficerReport::LateFrame() {
    BaseOfficerAction::LateFrame();
    // His label is hidden during his entry and while he is within `Reach` of his seat.
    info->SetActive(status != OfficerStatus::Entry && (!basePlace || DistanceTo(basePlace->Position()) > Reach));
}

Routine BaseOfficerReport::WaitAndReport(HallNote memorial) {
    while (status != OfficerStatus::AtStation) co_await NextFrame{};
    // He must leave the idle list before he sets out, since SitDown adds him again after the
    // report.
    OfficersReportController::RemoveIdler(this);
    OnReportPrepare(memorial);
}

// A plan to usurp or resign goes before an impeachment, but not before a memorial that he carries.
// `noteNum` is left alone, because Present counts.
void BaseOfficerReport::GetNote() {
    officer = HallOfficer::GetOfficer(sub_type);
    const OfficerActionType plan = officer ? officer->action_type : OfficerActionType::Empty;
    const bool leaves = plan == OfficerActionType::UsurpEmperor || plan == OfficerActionType::QuitOffice;
    if (leaves && !note) OnNoteStartDisplay(OfficerNotesHelper::Get(*officer));
    else if (!PresentUrgentMatter()) OnNoteStartDisplay({});
}

void BaseOfficerReport::Present(HallNote memorial) {
    ++noteNum;
    BaseOfficerAction::Present(std::move(memorial));
}

// Unlike the base class, this does not release the court; OnReporterBack does.
void BaseOfficerReport::OnNoteDisplayFinished(const Memorial &memorial) {
    ChatClose();
    if (!Usurps(memorial)) After(1, [this] { OnReporterBack(); });
}

void BaseOfficerReport::RecordUsurpation(const std::string &ending) {
    GameController::SetReason(ending);
    BaseOfficerAction::RecordUsurpation(ending);
}

// The walk has only begun when the court is released, so the next reporter need not wait until he
// sits.
void BaseOfficerReport::OnReporterBack() {
    BaseOfficerAction::OnReporterBack();
    ReleaseCourt();
}

bool BaseOfficerReport::GetHurt(const Actor &, float value) {
    if (IsDestroyed()) return true;
    if (!FallsTo(value)) return false;
    // After Kill the status is `Die` and the office is already empty; a death by an ordinary hit
    // still has to clear it.
    if (status != OfficerStatus::Die) Vacate();
    return true;
}

void BlockOffierGong::FirstFrame() {
    BaseOfficerReport::FirstFrame();
    // In generation 3 the label reads "第3任" and his title, and the reason adds "篡权" to that.
    // Without a row he counts as the first.
    info->text = Format("第{0}任{1}", officer ? officer->gen : 1, name_value);
    reason = Format("{0}篡权", info->text);
}

Routine BlockOffierGong::SearchTarget() {
    for (;;) {
        co_await 2;
        LookForTarget(true);
    }
}

void BlockOffierGong::SwordPlay() {
    if (target) Strike(atk);
    else PlayIdle();
}

Routine BlockOffierQing::SearchTarget() {
    for (;;) {
        co_await 1;
        // With false he stays where he is when there is no target, whereas BlockOffierGong may
        // walk back.
        LookForTarget(false);
    }
}

void BlockOffierQing::SwordPlay() {
    // His blow takes 1 point whatever his `atk` is.
    if (target) Strike(1);
    else PlayAnimator(PeopleStatus::IdleDown);
}

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
