// A policy in a list.
#pragma once

#include <string>

#include "data/modes/CourtTypes.h"
#include "empire/records/HallTaskPolicy.h"
#include "engine/ui.h"
#include "foundation/ui/BaseDialogController.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

class ItemViewPolicy : public BaseItemView {
public:
    // Advances a policy's timed run and shows how far it is; the bar goes when it is done.
    static void Advance(OfficerTaskType kind, const Ref<Slider> &bar, const Ref<Text> &figure);

    // Shows a policy.
    void LoadData(const HallTaskPolicy &row);
    // Draws it as it is stored now.
    void Display();
    // Opens it, or says why it cannot be carried out.
    void OnClick();
    // Advances its run, in each loop of the clip.
    void OnProgress() { Advance(policy.officer_task_type, progress, tx_progressValue); }

    Ref<Image> icon, im_field;
    Ref<Text> tx_name, tx_time, tx_info, tx_lv, tx_progressValue, tx_personCharge;
    Ref<Slider> progress;
    Ref<Object> lockedObj;

    MORE_FIELDS(BaseItemView, icon, im_field, tx_name, tx_time, tx_info, tx_lv, tx_progressValue, tx_personCharge,
                progress, lockedObj)
    METHODS(OnClick, OnProgress)

private:
    HallTaskPolicy policy;
};

// The picture of the field of government that a policy belongs to.
std::string PictureOfPolicy(OfficerTaskType kind);

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
