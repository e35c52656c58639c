// Shows what a piece's levels have cost, and takes it back to level 1 for that.
#pragma once

#include "hero/bag/EquipmentItemView.h"
#include "hero/campaign/Sheet.h"

namespace Orvane::Game::Lumbrell::Hero {

class HeroEquipmentDowngradeController : public Sheet<HeroEquipmentDowngradeController> {
public:
    static constexpr std::string_view Template = "HeroEquipmentDowngradeController";
    using BaseHeroDialogController::Show;

    // Opens on a piece.
    void Show(const HeroEquipment &piece);
    // Asks the server, and then shows what has come back.
    void OnEquipmentDowngrade();

    HeroEquipment equipment;
    Ref<Text> tx_title;
    Ref<EquipmentItemView> equipmentMainView, equipmentBaseView, equipmentGoldView, equipmentPaperView;

    MORE_FIELDS(BaseDialogController, tx_title, equipmentMainView, equipmentBaseView, equipmentGoldView,
                equipmentPaperView)
    METHODS(OnClose, OnEquipmentDowngrade)
};

}  // namespace Orvane::Game::Lumbrell::Hero
