// The tip above a card of drawing papers. It pauses nothing.
#pragma once

#include "hero/bag/EquipmentItemView.h"
#include "hero/battle/BaseHeroDialogController.h"

namespace Orvane::Game::Lumbrell::Hero {

class EquipmentPaperDialog : public Dialog<EquipmentPaperDialog, BaseHeroDialogController> {
public:
    static constexpr std::string_view Template = "EquipmentPaperDialog";
    using BaseHeroDialogController::Show;

    // Closes the tip, if there is one.
    static void Close();
    // Says what a card's papers are for.
    void Show(const Ref<EquipmentItemView> &card);
    // Destroys it.
    void OnClose() override { Destroy(object); }

    Ref<Text> tx_title, tx_info;

    MORE_FIELDS(BaseDialogController, tx_title, tx_info)
};

}  // namespace Orvane::Game::Lumbrell::Hero
