/*
 * Offers two ways to borrow: a random loan taken at once, with its outcome told through the
 * narration, or the debit menu. Both handlers close this dialog before they go on.
 */
#include "court/ui/loans/DebitInfosAskController.h"

#include "app/menus/MainButton.h"
#include "court/events/Answering.h"
#include "data/player/ProcessRecorder.h"
#include "empire/records/HallDebit.h"
#include "empire/records/HallDebitHistory.h"
#include "empire/records/Narration.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

COMPONENT_NAMED(DebitInfosAskController, "ZurezaDeru.DebitInfosAskController");

namespace {

// Any offer that lends both will do.
constexpr float LeastLoan = 1;

}  // namespace

void DebitInfosAskController::Show() {
    BaseDialogController::Show();
    tx_quick->text =
        "交给治粟内史去办，向哪国借、借多少都由他。\n" + HallDebit::GetLoanTerms(LeastLoan, LeastLoan).Line();
}

void DebitInfosAskController::OnQuickDebit() {
    OnClose();
    ProcessRecorder::Clean();
    Narrate("启动借贷流程");
    // Success is judged by whether the grain owed has grown, with -1 standing for all lenders, so
    // this figure must be taken before the loan is attempted.
    const float before = HallDebitHistory::GetDebitHelper(-1).foods;
    HallDebit::OnRandomDebit(LeastLoan, LeastLoan);
    Narrate(HallDebitHistory::GetDebitHelper(-1).foods > before ? "已完成借贷！" : "列国都不肯借");
    ShowNarration();
}

void DebitInfosAskController::OnDebit() {
    OnClose();
    MenuActions::OnDebit();
}

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
