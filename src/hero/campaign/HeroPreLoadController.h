// The loading dialog before the hero's main screen, and the steps that it shares with the start screen.
#pragma once

#include "app/start/PreLoadDialog.h"
#include "hero/battle/BaseHeroDialogController.h"

namespace Orvane::Game::Lumbrell::Hero {

// Both count their steps alike from GetResources on.
namespace HeroSteps {
// Fetches the hero.
StartStep GetHeroUser();
// Fetches the owned pieces.
StartStep GetHeroEquipment();
// Fetches the progress on all levels.
StartStep GetHeroLevelLists();
}  // namespace HeroSteps

class HeroPreLoadController : public PreLoadDialog<HeroPreLoadController, BaseHeroDialogController> {
public:
    static constexpr std::string_view Template = "HeroPreLoadController";
    // All eight; each has to succeed.
    static std::vector<StartStep> Steps();
};

}  // namespace Orvane::Game::Lumbrell::Hero
