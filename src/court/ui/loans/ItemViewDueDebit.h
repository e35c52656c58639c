// A debt that has come due.
#pragma once

#include "court/ui/loans/LoanView.h"
#include "empire/records/HallDebitHistory.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru::Debits {

class ItemViewDueDebit : public LoanView {
public:
    // Shows a debt, marked when it is the chosen one.
    void LoadData(const HallDebitHistory &debt, bool isSelected);
    // Chooses it.
    void OnClick();
    // Pays all debts to its lender if the stocks allow; then shows the reserves.
    void OnRepayment();
    // Brings the list of offers up to date.
    void OnDebit();

    METHODS(OnClick, OnRepayment, OnDebit)

private:
    HallDebitHistory debit;
};

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru::Debits
