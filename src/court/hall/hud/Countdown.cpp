/*
 * Drains a gauge frame by frame, keeping the elapsed time in the struct.
 */
#include "court/hall/hud/Countdown.h"

#include "engine/time.h"
#include "foundation/util/CallIfThere.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

Routine Countdown::Drain(Ref<Image> gauge, float seconds, std::function<void(bool)> callback) {
    isPlay = true;
    while (isPlay) {
        fTimeCount += Time::Delta();
        // The reset comes before the callback, which can therefore start a new countdown from
        // zero.
        if (fTimeCount > seconds) {
            *this = {};
            gauge->SetActive(false);
            CallIfThere(callback, true);
            co_return;
        }
        // After 15 of 60 seconds the gauge stands at 0.75.
        gauge->filled = 1 - fTimeCount / seconds;
        co_await NextFrame{};
    }
}

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
