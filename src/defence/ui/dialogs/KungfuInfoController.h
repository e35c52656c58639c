// Introduces a kung-fu skill and offers to start it.
#pragma once

#include <string>

#include "data/purse/BlockPropType.h"
#include "foundation/ui/BaseDialogController.h"

namespace Orvane::Game::Lumbrell::Defence {

class KungfuInfoController : public DestroyOnClose<Dialog<KungfuInfoController>> {
public:
    static constexpr std::string_view Template = "KungfuInfoController";

    // Opens for a skill at a level.
    void Show(BlockPropType skill, int skillLevel);
    // Starts the skill and closes.
    void OnUseing();

    BlockPropType propType{};
    int level = 0;

    METHODS(OnClose, OnUseing)

private:
    using BaseDialogController::Show;
};

}  // namespace Orvane::Game::Lumbrell::Defence
