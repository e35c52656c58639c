// Says where war books come from.
#pragma once

#include "hero/battle/BaseHeroDialogController.h"

namespace Orvane::Game::Lumbrell::Hero {

class DevelopmentBookTipController : public Dialog<DevelopmentBookTipController, BaseHeroDialogController> {
public:
    static constexpr std::string_view Template = "DevelopmentBookTipController";

    // Closes, and leaves a battle that runs.
    void OnExit();
    // Closes, and goes to the map.
    void OnMain();

    METHODS(OnClose, OnExit, OnMain)
};

}  // namespace Orvane::Game::Lumbrell::Hero
