/*
 * Opens the dialog and has its list query the HallFinance rows whose income_type is Pay, with the
 * type passed separately to fill the question mark in the condition.
 */
#include "court/ui/records/FinanceRecordInfoController.h"

#include "court/ui/tasks/itemViewPayRecord.h"
#include "empire/records/HallFinance.h"
#include "empire/records/RecordTypes.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

COMPONENT_NAMED(FinanceRecordInfoController, "ZurezaDeru.FinanceRecordInfoController");

void FinanceRecordInfoController::Show() {
    BaseDialogController::Show();
    GetData();
}

void FinanceRecordInfoController::GetData() {
    list->Query<itemViewPayRecord, HallFinance>("HallFinance WHERE income_type = ?", "id", IncomeType::Pay);
}

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
