/*
 * Shows one due debt and reports clicks to the dialog, which holds the choice. Repaying from the
 * cell goes through PayFromStocks, not through the dialog's OnRepayment with its announcement.
 */
#include "court/ui/loans/ItemViewDueDebit.h"

#include "app/menus/MainButton.h"
#include "court/ui/loans/DebitInfosController.h"
#include "court/ui/loans/DueDebitInfosController.h"
#include "court/ui/loans/Loans.h"
#include "data/player/EmpUser.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru::Debits {

COMPONENT_NAMED(ItemViewDueDebit, "ZurezaDeru.ItemViewDueDebit");

void ItemViewDueDebit::LoadData(const HallDebitHistory &debt, bool isSelected) {
    debit = debt;
    // A debt does not keep the texts of its offer.
    if (const std::optional<HallDebit> offer = HallDebit::GetDebit(debit.debit_id)) {
        // Only the cell's copy is filled in; the debt passed in stays unchanged. If the offer is
        // not found, the copy keeps its own texts.
        debit.name = offer->name;
        debit.info = offer->info;
    }
    ShowTerms(debit, "【{0}月】");
    tx_warning->text = EmpUser::Month() >= debit.due_month ? debit.debt_info : "";
    tx_debt->text = Worded(AmountDue(debit), "还粮食:{0}", "\n", "还黄金:{0}");
    Get<Image>()->picture = isSelected ? "row_selected" : "row";
}

void ItemViewDueDebit::OnClick() { DueDebitInfosController::Get()->GetDebitsData(index); }

void ItemViewDueDebit::OnRepayment() {
    // The list is reread only after a payment, with its first debt chosen. If the stocks are
    // short, the choice stays, but the reserves are shown either way.
    if (PayFromStocks(debit.debit_id, AmountDue(debit))) DueDebitInfosController::Get()->GetDebitsData(0);
    MenuActions::OnBagsInfoList();
}

void ItemViewDueDebit::OnDebit() {
    DebitInfosController::Get()->GetDebitsData(-1);
    RefreshReserves();
}

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru::Debits
