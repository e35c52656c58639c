// The banner that announces the boss. It pauses nothing, and its clip closes it.
#pragma once

#include "foundation/ui/BaseDialogController.h"

namespace Orvane::Game::Lumbrell::Hero {

class WarningController : public Dialog<WarningController> {
public:
    static constexpr std::string_view Template = "Hero.WarningController";

    // Shows the banner as soon as no dialog is open, and after some five seconds anyway.
    void Show() override;

    Ref<Object> banner;

    MORE_FIELDS(BaseDialogController, banner)
    METHODS(OnClose)

private:
    // What Show runs.
    Routine WaittingForShow();
};

}  // namespace Orvane::Game::Lumbrell::Hero
