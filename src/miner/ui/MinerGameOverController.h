// The end of a dive, or of a level.
#pragma once

#include "foundation/ui/BaseDialogController.h"

namespace Orvane::Game::Lumbrell::Miner {

class MinerGameOverController : public Dialog<MinerGameOverController> {
public:
    static constexpr std::string_view Template = "MinerGameOverController";

    void Show() override;
    // The level that was passed; the next one may have begun since.
    void ShowSuccess(int level);
};

}  // namespace Orvane::Game::Lumbrell::Miner
