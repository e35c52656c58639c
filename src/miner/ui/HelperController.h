// Explains how to dig.
#pragma once

#include "foundation/ui/BaseDialogController.h"

namespace Orvane::Game::Lumbrell::Miner {

// Made anew each time.
class HelperController : public DestroyOnClose<Dialog<HelperController>> {
public:
    static constexpr std::string_view Template = "HelperController";
    // Stops the mine.
    void Show() override;
    // However it goes away, the mine goes on.
    void Disabled() override;
};

}  // namespace Orvane::Game::Lumbrell::Miner
