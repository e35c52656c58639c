/*
 * Draws an entry of the chronicle with its month. The dynamic kind only stores the entry in
 * LoadData and fills the texts in OnSetInfoTxt.
 */
#include "court/ui/records/ItemViewHistory.h"

#include "empire/CourtHooks.h"
#include "engine/format.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

COMPONENT_NAMED(ItemViewHistory, "ZurezaDeru.ItemViewHistory");
COMPONENT_NAMED(ItemViewHistoryDynamic, "ZurezaDeru.ItemViewHistoryDynamic");

void ItemViewHistory::LoadData(const HallHistory &entry) {
    tx_info->text = Replace(entry.note, "\n", " ");
    tx_time->text = Format("第{0}月", entry.month);
}

void ItemViewHistory::OnAssignWorker() { hallHooks.display(); }

void ItemViewHistoryDynamic::LoadData(const HallHistory &entry) {
    historyModel = entry;
    PlayAnimator("_history_info", 1);
}

void ItemViewHistoryDynamic::OnSetInfoTxt() {
    PlayAnimator("_history_stop", 1);
    ItemViewHistory::LoadData(historyModel);
    // The base LoadData writes to tx_info, which here serves only as a source: it is hidden, and
    // its text goes to tx_info2.
    tx_info->SetActive(false);
    tx_info2->text = tx_info->text;
}

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
