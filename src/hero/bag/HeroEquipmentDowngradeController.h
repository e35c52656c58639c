// Shows what a piece's levels have cost, and takes it back to level 1 for that.
#pragma once

#include "hero/bag/EquipmentItemView.h"
#include "hero/campaign/Sheet.h"

namespace Orvane::Game::Lumbrell::Hero {

class HeroEquipmentDowngradeController : public Sheet<HeroEquipmentDowngradeController> {
public:
    static constexpr std::string_view Template = "HeroEquipmentDowngradeController";

    // Opens on a piece.
    void Show(const HeroEquipment &piece);
    // Opens on the same piece again, with its quality and prices.
    void Show() override;
    // Writes the piece's name, its quality and the prices of its next level into those texts that the template has.
    void Display();
    // Asks the server, and then shows what has come back.
    void OnEquipmentDowngrade();

    HeroEquipment equipment;
    Ref<Text> tx_title, tx_quality, tx_equipmentName, tx_goldValue, tx_paperValue;
    Ref<Image> im_qualityName;
    Ref<EquipmentItemView> equipmentMainView, equipmentBaseView, equipmentGoldView, equipmentPaperView;

    MORE_FIELDS(BaseDialogController, tx_title, tx_quality, tx_equipmentName, tx_goldValue, tx_paperValue,
                im_qualityName, equipmentMainView, equipmentBaseView, equipmentGoldView, equipmentPaperView)
    METHODS(OnClose, OnEquipmentDowngrade)
};

}  // namespace Orvane::Game::Lumbrell::Hero
