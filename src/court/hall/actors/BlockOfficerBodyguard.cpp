/*
 * Adds a bodyguard to the watch, the registries and the round of talk, in which each turn must be
 * given back through TalkerBodyguardClean.
 */
#include "court/hall/actors/BlockOfficerBodyguard.h"

#include "court/hall/OfficersController.h"
#include "court/hall/OfficersReportController.h"
#include "court/hall/TalkingController.h"
#include "court/offices/OfficerNotesHelper.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

COMPONENT_NAMED(BlockOfficerBodyguard, "ZurezaDeru.BlockOfficerBodyguard");

void BlockOfficerBodyguard::FirstFrame() {
    BaseGuard::FirstFrame();
    PlayAnimator(PeopleStatus::IdleDown);
    Run(SearchRobber());
    OfficersController::Add(this);
    OfficersReportController::AddOfficer(this);
}

void BlockOfficerBodyguard::DisplayChatNote() {
    // A line still being said gives the turn back itself when Spread is done, so nothing is handed
    // over here.
    if (status == OfficerStatus::DisplayChat) return;
    const Memorial line = GetQuestion() ? Memorial() : OfficerNotesHelper::GetBodyguardNote("");
    if (!line) return TalkingController::TalkerBodyguardClean();
    SetStatus(OfficerStatus::DisplayChat);
    // Questions and answers also go to the guards from GetBodyguarders, whose GetQuestion can then
    // find them.
    if (line->type == NoteType::Question || line->type == NoteType::AnswerQuestion)
        for (const Actor &other : OfficersController::GetBodyguarders(this)) other->AddQuestion(*line);
    Spread(*line, TalkingController::TalkerBodyguardClean);
}

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
