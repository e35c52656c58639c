// The debts that have come due, to be paid from the treasury or let off for a video.
#pragma once

#include <optional>

#include "court/ui/kit/CourtDialog.h"
#include "court/ui/kit/ListView.h"
#include "empire/records/HallDebitHistory.h"
#include "engine/ui.h"
#include "foundation/ui/BaseDialogController.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru::Debits {

class DueDebitInfosController : public CourtDialog<DueDebitInfosController> {
public:
    static constexpr std::string_view Template = "DueDebitInfosController";

    // Opens the list with the first debt chosen.
    void Show() override;
    // Alias of Show.
    void ShowPay() { Show(); }
    // Alias of Show.
    void ShowDue() { Show(); }
    // Lists the debts with one of them chosen.
    void GetDebitsData(int id);
    // Pays all debts to the chosen lender, or says that the treasury is short.
    void OnRepayment();
    // Ends the chosen debt for a video, three times a day.
    void OnAd();
    // Opens the remedies for an empty treasury.
    void OnResourceEmpty();

    Ref<Text> tx_debt, tx_creditor, tx_gold, tx_food, tx_adNum;
    Ref<Object> detailObj, itemViewGold, itemViewFood, btnRepayment, btnResourceEmpty;
    Ref<ListView> list;

    MORE_FIELDS(BaseDialogController, tx_debt, tx_creditor, tx_gold, tx_food, tx_adNum, detailObj, itemViewGold,
                itemViewFood, btnRepayment, btnResourceEmpty, list)
    METHODS(OnClose, OnRepayment, OnAd, OnResourceEmpty)

private:
    // Shows what the chosen debt comes to.
    void Display();
    // Shows the button that repays, or the one that asks for help.
    void OfferRepayment(bool isOffered);

    std::optional<HallDebitHistory> debit;
};

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru::Debits
