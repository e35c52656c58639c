/*
 * Fills the list of loan offers and refills it when a cell is clicked, a loan taken or a lender
 * repaid. The cells call GetDebitsData for this, which reads the offers anew.
 */
#include "court/ui/loans/DebitInfosController.h"

#include <vector>

#include "court/ui/loans/ItemViewDebit.h"
#include "court/ui/loans/Loans.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru::Debits {

COMPONENT_NAMED(DebitInfosController, "ZurezaDeru.DebitInfosController");

void DebitInfosController::Show() {
    BaseDialogController::Show();
    GetDebitsData(-1);
}

void DebitInfosController::ShowDue() {
    // Must come before Show, which fills the list by this type.
    debitType = DebitType::Due;
    Show();
}

void DebitInfosController::GetDebitsData(int id) {
    constexpr float DetailHeight = 116;
    const std::vector<HallDebit> offers =
        debitType == DebitType::Due ? HallDebit::GetDueDebits() : HallDebit::GetDebits();
    tx_debt->text = DebtLine();
    list->Unfold(id, DetailHeight);
    // The offers are captured by copy, so the callback does not depend on the local vector. An id
    // of -1 equals no index and leaves all cells folded.
    list->Fill(int(offers.size()), [offers, id](const Ref<Object> &made, int index) {
        const Ref<ItemViewDebit> cell = made->Get<ItemViewDebit>();
        cell->index = index;
        cell->LoadData(offers[size_t(index)], index == id);
    });
}

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru::Debits
