// A hint that goes and comes back.
#pragma once

#include "engine/ui.h"
#include "foundation/ui/SceneSingleton.h"

namespace Orvane::Game::Lumbrell::Miner {

class FlashText : public SceneSingleton<FlashText> {
public:
    // Fades its text out.
    void FirstFrame() override;

    Ref<Text> flashText;

    FIELDS(flashText)

private:
    // Brings it back after 5 seconds.
    Routine ComeBack();
};

}  // namespace Orvane::Game::Lumbrell::Miner
