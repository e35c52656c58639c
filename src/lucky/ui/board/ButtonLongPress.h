// Notes in the log when its button is held down for long.
#pragma once

#include "engine/input.h"

namespace Orvane::Game::Lumbrell::Lucky {

class ButtonLongPress : public Component, public PointerListener {
public:
    // A press begins or ends.
    void LongPress(bool bStart);
    void PointerPressed(const Pointer &) override { LongPress(true); }
    void PointerReleased(const Pointer &) override { LongPress(false); }
    // Notices when the press has lasted long enough.
    void Frame() override;

    // The seconds that a press has to last.
    float Ping = 1;

    FIELDS(Ping)

private:
    bool IsStart = false;
    double LastTime = 0;
};

}  // namespace Orvane::Game::Lumbrell::Lucky
