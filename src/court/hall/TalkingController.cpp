/*
 * Runs talk in rounds: the bodyguards present are copied into a list, and each is taken off it
 * when his turn comes. A turn lasts until TalkerBodyguardClean empties talker_bodyguard, and the
 * routine looks every three seconds whether it is free.
 */
#include "court/hall/TalkingController.h"

#include "court/hall/OfficersController.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

COMPONENT_NAMED(TalkingController, "ZurezaDeru.TalkingController");

namespace {

constexpr float TurnSeconds = 3;

}  // namespace

void TalkingController::TalkerBodyguardClean() {
    if (instance) instance->talker_bodyguard = {};
}

Routine TalkingController::CheckOfficers() {
    for (;;) {
        co_await TurnSeconds;
        for (const Ref<BaseOfficerBlock> &minister : OfficersController::GetOfficers())
            if (minister->Status() != OfficerStatus::Reporting) minister->DisplayChatNote();
    }
}

Routine TalkingController::CheckBodyguard() {
    for (;;) {
        co_await TurnSeconds;
        if (talker_bodyguard) continue;
        // Refilled only when the round is over, so a guard who arrives meanwhile waits for the
        // next one.
        if (officerBodyguarders.empty()) officerBodyguarders = OfficersController::GetBodyguarders({});
        if (officerBodyguarders.empty()) continue;
        talker_bodyguard = officerBodyguarders.front();
        officerBodyguarders.erase(officerBodyguarders.begin());
        // The list is a copy, so a guard may have gone since it was made.
        if (talker_bodyguard) talker_bodyguard->DisplayChatNote();
    }
}

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
