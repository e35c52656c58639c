// An offer of a loan, with the button to take it or to pay it back.
#pragma once

#include "court/ui/loans/LoanView.h"
#include "empire/records/HallDebit.h"
#include "engine/ui.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru::Debits {

class ItemViewDebit : public LoanView {
public:
    // Shows an offer; unfolded, it also says what will be due.
    void LoadData(const HallDebit &offer, bool isUnfold);
    // Unfolds it.
    void OnClick();
    // Takes the loan.
    void OnDebit();
    // Pays all debts to this lender, or marks the cell; then shows the reserves.
    void OnRepayment();

    Ref<Object> btnDebit, btnRepayment, errorObj, detailObj;
    Ref<Text> tx_detail;

    MORE_FIELDS(LoanView, btnDebit, btnRepayment, errorObj, detailObj, tx_detail)
    METHODS(OnClick, OnDebit, OnRepayment)

private:
    HallDebit debit;
};

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru::Debits
