// What the cells of offers and of due debts have in common: the lender and his terms.
#pragma once

#include <string_view>

#include "court/ui/loans/Loans.h"
#include "data/purse/BlockPropType.h"
#include "empire/records/HallDebit.h"
#include "engine/format.h"
#include "engine/ui.h"
#include "foundation/ui/BaseDialogController.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru::Debits {

class LoanView : public BaseItemView {
public:
    Ref<Image> icon;
    Ref<Text> tx_name, tx_term, tx_country, tx_amount, tx_interest, tx_debt, tx_warning;

    MORE_FIELDS(BaseItemView, icon, tx_name, tx_term, tx_country, tx_amount, tx_interest, tx_debt, tx_warning)

protected:
    // Shows the terms of an offer or a debt; the pattern words its term.
    template <class Loan> void ShowTerms(const Loan &loan, std::string_view termPattern) {
        ShowKind(loan.type, loan.sub_type, {loan.food, loan.gold}, {loan.food_ir, loan.gold_ir});
        tx_name->text = loan.name;
        tx_term->text = Format(termPattern, loan.date);
        tx_country->text = loan.country;
        tx_interest->text = loan.info;
    }

private:
    // Shows what is lent, and at which rates.
    void ShowKind(DebitType kind, BlockPropType good, Sum amount, Sum rate);
};

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru::Debits
