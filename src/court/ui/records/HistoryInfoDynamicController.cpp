/*
 * Reveals the chronicle step by step: GetData loads the entries and empties the view, then
 * WaitForAnimator adds one entry per call and scrolls to it.
 */
#include "court/ui/records/HistoryInfoDynamicController.h"

#include "court/ui/records/ItemViewHistory.h"
#include "empire/records/HallHistory.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

COMPONENT_NAMED(HistoryInfoDynamicController, "ZurezaDeru.HistoryInfoDynamicController");

void HistoryInfoDynamicController::Show() {
    BaseDialogController::Show();
    GetData();
}

void HistoryInfoDynamicController::GetData() {
    list->Query<ItemViewHistoryDynamic, HallHistory>("HallHistory", "history_id");
    // The total must be taken before SetCount(0), because Count then tells only how many are
    // shown.
    lines = list->Count();
    list->SetCount(0);
}

void HistoryInfoDynamicController::WaitForAnimator() {
    if (list->Count() >= lines) return;
    list->SetCount(list->Count() + 1);
    list->ToEnd();
}

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
