// A line of the chronicle.
#pragma once

#include "empire/records/HallHistory.h"
#include "engine/ui.h"
#include "foundation/ui/BaseDialogController.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

class ItemViewHistory : public BaseItemView {
public:
    // Shows the line and its month.
    void LoadData(const HallHistory &entry);
    // Redraws the hall's counters.
    void OnAssignWorker();
    // The distance that goes with a level.
    static int GetDistance(int lv) { return lv * 5 + 20; }

    Ref<Text> tx_info, tx_time;

    MORE_FIELDS(BaseItemView, tx_info, tx_time)
    METHODS(OnAssignWorker)
};

// The same line, written before the reader's eyes.
class ItemViewHistoryDynamic : public ItemViewHistory {
public:
    // Keeps the line and starts the brush.
    void LoadData(const HallHistory &entry);
    // Shows the line; the clip calls it at its end.
    void OnSetInfoTxt();

    Ref<Text> tx_info2;

    MORE_FIELDS(ItemViewHistory, tx_info2)
    METHODS(OnSetInfoTxt)

private:
    HallHistory historyModel;
};

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
