/*
 * Writes the alarm and lets a routine show its panel whenever no dialog is in the way.
 */
#include "court/ui/notices/WarningController.h"

#include <utility>

namespace Orvane::Game::Lumbrell::ZurezaDeru {

COMPONENT_NAMED(WarningController, "ZurezaDeru.WarningController");

void WarningController::Show(const std::string &title, const std::string &info) {
    SetActive(true);
    tx_title->text = title;
    tx_info->text = info;
    // Taking the reason empties it, so a later alarm doesn't repeat it.
    tx_tips->text = std::exchange(Tips, {});
    // An earlier routine would go on switching the same panel.
    StopAll();
    Run(RingWhenFree());
}

Routine WarningController::RingWhenFree() {
    panel->SetActive(false);
    // A memorial may open later in this very frame.
    do co_await NextFrame{};
    while (IsDialogShowed());
    PlayAnimator("play", 1);
    // The first pass runs without waiting; the loop has no end of its own.
    for (;; co_await NextFrame{}) panel->SetActive(!IsDialogShowed());
}

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
