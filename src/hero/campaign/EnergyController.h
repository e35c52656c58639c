// The dialog that offers energy for a video to a player who has too little for a level.
#pragma once

#include "engine/ui.h"
#include "hero/campaign/Sheet.h"

namespace Orvane::Game::Lumbrell::Hero {

class EnergyController : public Sheet<EnergyController> {
public:
    static constexpr std::string_view Template = "EnergyController";

    // Opens with the energy that is left.
    void Show() override;
    // Shows the stored energy.
    void Display();
    // The player would rather wait.
    void OnGet() override { OnClose(); }
    // Asks for the video, and after it for the energy.
    void OnAdGet();

    Ref<Text> tx_energyValue;

    MORE_FIELDS(BaseHeroDialogController, tx_energyValue)
    METHODS(OnClose, OnGet, OnAdGet)
};

}  // namespace Orvane::Game::Lumbrell::Hero
