/*
 * Shows one offer, with a button either to take it or to repay its lender. LoadData keeps a copy
 * of the offer for the handlers, which have the dialog refill the list once something has changed.
 */
#include "court/ui/loans/ItemViewDebit.h"

#include "app/menus/MainButton.h"
#include "court/ui/loans/DebitInfosController.h"
#include "court/ui/loans/Loans.h"
#include "data/player/EmpUser.h"
#include "empire/records/HallDebitHistory.h"
#include "engine/format.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru::Debits {

COMPONENT_NAMED(ItemViewDebit, "ZurezaDeru.ItemViewDebit");

void ItemViewDebit::LoadData(const HallDebit &offer, bool isUnfold) {
    debit = offer;
    const DebitHelper debts = HallDebitHistory::GetDebitHelper(debit.debit_id);
    const bool owes = debts.foods > 0 || debts.golds > 0;
    // A lender who is already owed shows what is due to him now; otherwise this previews the offer
    // with its interest.
    const Sum due = owes ? AmountDue(debit) : WithInterest({debit.food, debit.gold}, debit);
    ShowTerms(debit, "【{0}月】");
    // Clears the mark that a failed repayment left on the cell.
    errorObj->SetActive(false);
    btnDebit->SetActive(!owes);
    btnRepayment->SetActive(owes);
    tx_debt->text = Worded({debts.foods, debts.golds}, "已欠粮{0}", "\n", "欠黄金{0}");
    // The warning starts in the due month itself: with due_month 8 it appears from month 8 on.
    tx_warning->text =
        owes && EmpUser::Month() >= debts.due_month ? Format("<color=red>{0}</color>", debit.debt_info) : "";
    detailObj->SetActive(isUnfold);
    tx_detail->text = Format("到期{0}", Worded(due, "还粮{0}", "，", "还黄金{0}"));
}

void ItemViewDebit::OnClick() { DebitInfosController::Get()->GetDebitsData(index); }

void ItemViewDebit::OnDebit() {
    HallDebit::OnDebit(debit, false);
    DebitInfosController::Get()->GetDebitsData(-1);
    RefreshReserves();
}

void ItemViewDebit::OnRepayment() {
    if (PayFromStocks(debit.debit_id, AmountDue(debit))) DebitInfosController::Get()->GetDebitsData(-1);
    else errorObj->SetActive(true);
    MenuActions::OnBagsInfoList();
}

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru::Debits
