// What the other countries offer to lend, those to whom most is owed first.
#pragma once

#include "court/ui/kit/CourtDialog.h"
#include "court/ui/kit/ListView.h"
#include "empire/records/HallDebit.h"
#include "engine/ui.h"
#include "foundation/ui/BaseDialogController.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru::Debits {

class DebitInfosController : public CourtDialog<DebitInfosController> {
public:
    static constexpr std::string_view Template = "DebitInfosController";

    // Opens the list.
    void Show() override;
    // Alias of Show.
    void ShowPay() { Show(); }
    // Opens it without the lenders whose loan is still running.
    void ShowDue();
    // Lists the offers with one of them unfolded, or with -1 none.
    void GetDebitsData(int id);

    Ref<Text> tx_debt;
    Ref<ListView> list;

    MORE_FIELDS(BaseDialogController, tx_debt, list)

private:
    DebitType debitType = DebitType::Empty;
};

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru::Debits
