// The list of the player's assets: houses, and all others.
#pragma once

#include "lucky/ui/BaseLuckyDialogController.h"
#include "lucky/ui/cells/CellGrid.h"

namespace Orvane::Game::Lumbrell::Lucky {

class AssetsInfoController : public LuckyDialog<AssetsInfoController> {
public:
    static constexpr std::string_view Template = "AssetsInfoController";

    // Opens with the stored assets.
    void Show() override;

    Ref<CellGrid> houses, others;

    MORE_FIELDS(BaseLuckyDialogController, houses, others)
};

}  // namespace Orvane::Game::Lumbrell::Lucky
