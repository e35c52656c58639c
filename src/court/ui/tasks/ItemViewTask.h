// The one cell of the task board; a `TaskCard` tells it what to show.
#pragma once

#include "court/ui/tasks/TaskCard.h"
#include "engine/ui.h"
#include "foundation/ui/BaseDialogController.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

class ItemViewTask : public BaseItemView {
public:
    // Shows a card.
    void LoadData(const TaskCard &shown);
    // Goes to where the task is done.
    void OnClick();
    // Advances a proposed policy that is under way, in each loop of the clip.
    void OnProgress();

    Ref<Image> icon, im_kind;
    Ref<Text> tx_name, tx_time, tx_info, tx_lv, tx_rewardInfo, tx_detail, tx_remark, tx_progressValue;
    Ref<Slider> progress;
    Ref<Object> rewardObj, arrowObj;
    // The quiet arrow of any other card that leads somewhere.
    Ref<Object> linkObj;

    MORE_FIELDS(BaseItemView, icon, im_kind, tx_name, tx_time, tx_info, tx_lv, tx_rewardInfo, tx_detail, tx_remark,
                tx_progressValue, progress, rewardObj, arrowObj, linkObj)
    METHODS(OnClick, OnProgress)

private:
    TaskCard card;
};

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
