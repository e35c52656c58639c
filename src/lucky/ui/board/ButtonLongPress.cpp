/*
 * Times a press: LongPress arms or clears the clock, and Frame logs once when more than Ping
 * seconds have passed, then disarms itself until the next press.
 */
#include "lucky/ui/board/ButtonLongPress.h"

#include "engine/log.h"
#include "engine/time.h"

namespace Orvane::Game::Lumbrell::Lucky {

COMPONENT_NAMED(ButtonLongPress, "Lucky.ButtonLongPress");

void ButtonLongPress::LongPress(bool bStart) {
    // A release after the long press has fired finds IsStart false and logs no cancel.
    if (bStart || IsStart) Log::Info(bStart ? "长按开始" : "长按取消");
    IsStart = bStart;
    LastTime = bStart ? Time::Now() : 0;
}

void ButtonLongPress::Frame() {
    if (!IsStart || Ping <= 0 || Time::Now() - LastTime <= Ping) return;
    Log::Info("长按触发");
    IsStart = false;
    LastTime = 0;
}

}  // namespace Orvane::Game::Lumbrell::Lucky
