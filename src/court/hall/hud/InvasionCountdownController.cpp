/*
 * Runs the invasion panel on a Countdown of its own, and files the report of an invasion as a
 * memorial.
 */
#include "court/hall/hud/InvasionCountdownController.h"

#include "court/hall/hud/WealthsInfoController.h"
#include "empire/records/HallNote.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

COMPONENT_NAMED(InvasionCountdownController, "ZurezaDeru.InvasionCountdownController");

void InvasionCountdownController::InvasionCountdown(float fdtime, std::function<void(bool)> callback) {
    SetActive(true);
    // Drain hides the gauge when it runs out, so a later countdown must show it again.
    InvasionCountdownImg->SetActive(true);
    Run(countdown.Drain(InvasionCountdownImg, fdtime, std::move(callback)));
}

void InvasionCountdownController::Close() {
    // The elapsed time isn't reset, so the next countdown goes on from it.
    countdown.isPlay = false;
    SetActive(false);
}

void ReporterHelper::OnReporterNote(BlockOfficerType office, Vec3 position) {
    WealthsInfoController::DisplayNote(position, 1, false);
    HallNote::Add(NoteType::InvadeDefence, office, BlockOfficerType::Empty,
                  "匈奴来袭，烧杀抢掠，无恶不作，已经侵占大片国土，情况十分危急");
}

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
