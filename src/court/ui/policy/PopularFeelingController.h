// Three remedies for a people that has turned away: worship, relief, and a city won back.
#pragma once

#include <functional>

#include "court/ui/kit/CourtDialog.h"
#include "data/modes/CourtTypes.h"
#include "engine/ui.h"
#include "foundation/ui/BaseDialogController.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

class PopularFeelingController : public CourtDialog<PopularFeelingController> {
public:
    static constexpr std::string_view Template = "PopularFeelingController";

    // Opens the dialog, and keeps the prices up to date.
    void Show() override;
    // Holds the ancestor worship.
    void OnWorship();
    // Hands out grain, or proposes a loan and stays open.
    void OnRelief();
    // Founds the army and sets it a city to win.
    void OnPower();
    // Shows an office in place of the plea, with the pay of the seat `sub_type`, if there is such a seat.
    void Display(BlockOfficerType office);
    // Closes and tells the callback.
    void OnClose() override;

    std::function<void(bool)> callback;
    BlockOfficerType sub_type{};
    Ref<Text> tx_title, tx_info, tx_foodValue, tx_goldValue, tx_worship, tx_relief, tx_campaign, tx_loan;

    MORE_FIELDS(BaseDialogController, sub_type, tx_title, tx_info, tx_foodValue, tx_goldValue, tx_worship, tx_relief,
                tx_campaign, tx_loan)
    METHODS(OnClose, OnWorship, OnRelief, OnPower)

private:
    // Says of each remedy what it would take.
    void DisplayPrices();
    // Leaves for the task board, with the story of the remedy above it.
    void Finish();
};

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
