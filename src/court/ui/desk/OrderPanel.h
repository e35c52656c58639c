// A panel whose orders fill a bar. An order takes effect when it is given, so that nothing can lose it; the end of the
// bar only tells of it.
#pragma once

#include <functional>
#include <vector>

#include "data/player/ProcessRecorder.h"
#include "foundation/ui/BaseDialogController.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

class OrderPanel : public BaseItemView {
public:
    // Tells of the order that was given, once: at the end of the clip, or when the panel is left before.
    void OnProgressFinshed();

    METHODS(OnProgressFinshed)

protected:
    // Fills the bar for an order that has just been carried out, and then tells of it.
    void Begin(std::function<void()> told);
    // Whether an order is still to be told of.
    bool IsProgressing() const { return bool(tell); }

private:
    std::function<void()> tell;
    // The lines that the order has queued for the narration.
    std::vector<ProcessRecorder> story;
};

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
