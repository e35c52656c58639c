// The pause, with the hero's sheet: what he wears, his values and what he has picked in this run.
#pragma once

#include <vector>

#include "engine/ui.h"
#include "foundation/ui/BaseDialogController.h"
#include "hero/battle/BaseHeroDialogController.h"
#include "hero/ui/HeldSlots.h"

namespace Orvane::Game::Lumbrell::Hero {

class HeroPauseController : public Dialog<HeroPauseController, BaseHeroDialogController> {
public:
    static constexpr std::string_view Template = "HeroPauseController";

    // Pauses the battle. One that is over, or stands still for a treasure box, is left alone.
    void Show() override;
    // Fills the sheet.
    void Display();
    // Ends the run.
    void OnExit();

    Ref<Object> tf_equipment;
    Ref<HeldSlots> heldSlots;
    Ref<Slider> sl_progressLevel;
    Ref<Text> tx_expLv, tx_expValue, tx_lv, tx_hpValue, tx_atkValue, tx_rcvrValue, tx_defValue, tx_spdValue, tx_bpValue,
        tx_bsValue, tx_tdValue, tx_reValue, tx_arValue;

    MORE_FIELDS(BaseDialogController, tf_equipment, heldSlots, sl_progressLevel, tx_expLv, tx_expValue, tx_lv,
                tx_hpValue, tx_atkValue, tx_rcvrValue, tx_defValue, tx_spdValue, tx_bpValue, tx_bsValue, tx_tdValue,
                tx_reValue, tx_arValue)
    METHODS(OnClose, OnExit)

private:
    // Shows the cards of the worn weapon and armour.
    void DisplayEquipment();
    // Shows the values with which he fights just now.
    void DisplayValues();
};

}  // namespace Orvane::Game::Lumbrell::Hero
