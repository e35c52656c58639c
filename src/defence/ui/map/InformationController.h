// The scout's news. It pauses nothing.
#pragma once

#include <string>

#include "defence/units/BlockScouter.h"
#include "engine/ui.h"
#include "foundation/ui/BaseDialogController.h"

namespace Orvane::Game::Lumbrell::Defence {

class InformationController : public Dialog<InformationController> {
public:
    static constexpr std::string_view Template = "InformationController";

    // Opens with the note of the city that waits, or with the news of the war.
    void Show(const Ref<BlockScouter> &scout);
    // Lets the scout ride off to the side.
    void OnIdle();
    // Sends him back up the road.
    void OnAgain();

    Ref<Text> tx_info;
    Ref<Rect> content_main;
    Ref<BlockScouter> scouter;

    MORE_FIELDS(BaseDialogController, tx_info, content_main)
    METHODS(OnIdle, OnAgain)

private:
    using BaseDialogController::Show;
};

}  // namespace Orvane::Game::Lumbrell::Defence
