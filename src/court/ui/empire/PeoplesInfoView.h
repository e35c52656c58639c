// The state of the people: their feeling, their stores, their hunger and their fields.
#pragma once

#include "court/ui/notices/WarningView.h"
#include "engine/ui.h"
#include "foundation/ui/BaseDialogController.h"
#include "foundation/ui/EmpResourceInfoController.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

class PeoplesInfoView : public ReserveView {
public:
    // Shows the figures as they are now.
    void Show();
    // Shows the figures, and returns the panel's height.
    float Open() override;

    Ref<Text> tx_ppfValue, tx_status, tx_farmlandValue, tx_popul, tx_foodStore, tx_goldStore, tx_foodProd, tx_foodNeed,
        tx_hunger, tx_mpProgressStatus, tx_mpProgressValue, tx_mpTip;
    Ref<Slider> sl_ppf, sl_wp;
    Ref<WarningView> warningView;
    // The rows of feeling and of work force.
    Ref<Object> itemViewppfObj, itemViewwfObj;

    MORE_FIELDS(BaseItemView, tx_ppfValue, tx_status, tx_farmlandValue, tx_popul, tx_foodStore, tx_goldStore,
                tx_foodProd, tx_foodNeed, tx_hunger, tx_mpProgressStatus, tx_mpProgressValue, tx_mpTip, sl_ppf, sl_wp,
                warningView, itemViewppfObj, itemViewwfObj)

private:
    // Shows feeling, hunger and work force, which only a land with people has.
    void ShowLife(bool hasPeople);
};

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
