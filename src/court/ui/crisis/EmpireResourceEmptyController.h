// What to do when the treasury is empty.
#pragma once

#include "court/ui/kit/CourtDialog.h"
#include "engine/ui.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

class EmpireResourceEmptyController : public CourtDialog<EmpireResourceEmptyController> {
public:
    static constexpr std::string_view Template = "EmpireResourceEmptyController";

    // Opens it with the three ways that fit the empire.
    void Show() override;
    // Raises the grain tax.
    void OnTax();
    // Offers the next city to win back.
    void OnDefence();
    // Offers the idiom challenge.
    void OnChallenge();
    // Says so when there is no weapons factory to sell from.
    void OnWeaponTrade();
    // Holds the ancestor worship and goes back to the tasks.
    void OnWorship();
    // Opens the granaries and goes back to the tasks, or asks for a loan when they are too empty.
    void OnRelief();

    Ref<Text> tx_stocks, tx_loan, tx_worshipPrice, tx_reliefPrice;
    Ref<Object> btnTax, btnDefence, btnChallenge, btnWeaponTrade;

    MORE_FIELDS(BaseDialogController, tx_stocks, tx_loan, tx_worshipPrice, tx_reliefPrice, btnTax, btnDefence,
                btnChallenge, btnWeaponTrade)
    METHODS(OnClose, OnTax, OnDefence, OnChallenge, OnWeaponTrade, OnWorship, OnRelief)

private:
    // Shows what the treasury holds, and the ways that fit.
    void DisplayButtons();
};

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
