// The panel that counts down to an invasion, and the memorial that reports one.
#pragma once

#include <functional>

#include "court/hall/hud/Countdown.h"
#include "data/modes/CourtTypes.h"
#include "foundation/ui/SceneSingleton.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

class InvasionCountdownController : public SceneSingleton<InvasionCountdownController> {
public:
    // Stays hidden until it is needed.
    void FirstFrame() override { SetActive(countdown.isPlay); }
    // Shows the panel, and calls back after so many seconds.
    void InvasionCountdown(float fdtime, std::function<void(bool)> callback);
    // Hides it without calling back.
    void Close();

    Ref<Image> InvasionCountdownImg;

    FIELDS(InvasionCountdownImg)

private:
    Countdown countdown;
};

namespace ReporterHelper {
// Stores an office's report of an invasion, and drops its slip.
void OnReporterNote(BlockOfficerType office, Vec3 position);
}  // namespace ReporterHelper

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
