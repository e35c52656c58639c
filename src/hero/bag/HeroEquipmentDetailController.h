// One piece with its ladder of qualities, and what can be done with it.
#pragma once

#include <vector>

#include "hero/bag/EquipmentItemView.h"
#include "hero/bag/HeroEquipmentHelper.h"
#include "hero/campaign/Sheet.h"

namespace Orvane::Game::Lumbrell::Hero {

// A rung of the ladder: what one quality adds.
class EquipmentQualityStep : public Component {
public:
    // Shows a catalogue row as reached or locked.
    void Display(const HeroEquipmentData &row, bool isReached);

    Ref<Image> im_background;
    Ref<Object> lockedObj;
    Ref<Text> tx_info;

    FIELDS(im_background, lockedObj, tx_info)
};

class HeroEquipmentDetailController : public Sheet<HeroEquipmentDetailController> {
public:
    static constexpr std::string_view Template = "HeroEquipmentDetailController";

    // Opens on a piece. A preview has no prices and no buttons.
    void Show(const HeroEquipment &piece, bool isEquipped, bool preView);
    // Opens on the same piece again.
    void Show() override { Show(equipment, false, isPreView); }
    // Shows the piece as the table has it now.
    void Display();

    // Puts the piece on.
    void OnEquipmentUse() { Change(HeroEquipmentHelper::Change::Wear, "装备成功！！！"); }
    // Takes it off.
    void OnEquipmentUnUse() { Change(HeroEquipmentHelper::Change::TakeOff, "卸下成功！！！"); }
    // Raises it by one level.
    void OnEquipmentUpgrade();
    // Raises it as far as the purse goes.
    void OnEquipmentUpgradeQuick();
    // Gives way to the dialog that takes its levels back.
    void OnEquipmentDowngrade();

    HeroEquipment equipment;
    bool isPreView = false;
    Ref<EquipmentItemView> equipmentItemView;
    Ref<Text> tx_equipmentName, tx_quality, tx_level, tx_equipmentAtkValue, tx_equipmentHpValue, tx_describeInfo,
        tx_goldValue, tx_paperValue;
    Ref<Image> im_qualityName, im_paperIcon;
    // From Good to Legendary.
    std::vector<Ref<EquipmentQualityStep>> steps;
    Ref<Object> atkItemViewObj, hpItemViewObj, goldObj, paperObj, tipObj, onEquipmentUseObj, onEquipmentUnUseObj,
        onEquipmentUpgradeObj, onEquipmentUpgradeQuickObj, obj_btns, obj_downgrade;
    Ref<Rect> rt_root;

    MORE_FIELDS(BaseDialogController, equipmentItemView, tx_equipmentName, tx_quality, tx_level, tx_equipmentAtkValue,
                tx_equipmentHpValue, tx_describeInfo, tx_goldValue, tx_paperValue, im_qualityName, im_paperIcon, steps,
                atkItemViewObj, hpItemViewObj, goldObj, paperObj, tipObj, onEquipmentUseObj, onEquipmentUnUseObj,
                onEquipmentUpgradeObj, onEquipmentUpgradeQuickObj, obj_btns, obj_downgrade, rt_root)
    METHODS(OnClose, OnEquipmentUse, OnEquipmentUnUse, OnEquipmentUpgrade, OnEquipmentUpgradeQuick,
            OnEquipmentDowngrade)

private:
    // Shows card, name, level and value.
    void DisplayHead();
    // Shows the description and the ladder.
    void DisplayLockedQuality();
    // Shows the next level's prices, or that there is none.
    void DisplayPrices();
    // Whether the next level can be had; says why when not.
    bool CanUpgrade();
    // What follows an upgrade: a toast, and dialog and bag drawn anew.
    static HeroEquipmentHelper::Done Upgraded(const char *toast);
    // Puts the piece on or takes it off, and closes.
    void Change(HeroEquipmentHelper::Change change, const char *toast);
};

}  // namespace Orvane::Game::Lumbrell::Hero
