/*
 * Opens the dialog and has its list query HallHistory without a condition, so no kind of entry is
 * left out; ItemViewHistory draws the rows.
 */
#include "court/ui/records/HistoryInfoController.h"

#include "court/ui/records/ItemViewHistory.h"
#include "empire/records/HallHistory.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

COMPONENT_NAMED(HistoryInfoController, "ZurezaDeru.HistoryInfoController");

void HistoryInfoController::Show() {
    BaseDialogController::Show();
    GetData();
}

void HistoryInfoController::GetData() { list->Query<ItemViewHistory, HallHistory>("HallHistory", "history_id"); }

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
