// The sword and armour of the palace guard, each upgraded for a video or for gold.
#pragma once

#include "engine/ui.h"

namespace Orvane::Game::Lumbrell::Defence {

class UpgradeEquipmentView : public Component {
public:
    // Calls Show.
    void FirstFrame() override { Show(); }
    // Shows itself if the guard serves and has a sword, and else hides.
    void Show();
    // Shows pictures, names, levels and prices.
    void Display();
    // Upgrades the sword for a video.
    void OnUpgradeSword() { UpgradeForVideo(true); }
    // Upgrades the armour for a video.
    void OnUpgradeArmour() { UpgradeForVideo(false); }
    // Upgrades the sword at the treasury's cost.
    void OnUpgradeSwordUseGold() { UpgradeForGold(true); }
    // Upgrades the armour at the treasury's cost.
    void OnUpgradeArmourUseGold() { UpgradeForGold(false); }

    Ref<Image> im_sword, im_armour;
    Ref<Text> tx_sword_name, tx_armour_name, tx_sword_sub_lv, tx_armour_sub_lv, tx_sword_up_price, tx_armour_up_price,
        tx_loan;

    FIELDS(im_sword, im_armour, tx_sword_name, tx_armour_name, tx_sword_sub_lv, tx_armour_sub_lv, tx_sword_up_price,
           tx_armour_up_price, tx_loan)
    METHODS(OnUpgradeSword, OnUpgradeArmour, OnUpgradeSwordUseGold, OnUpgradeArmourUseGold)

private:
    // Upgrades one of the two once a video has been watched.
    void UpgradeForVideo(bool isSword);
    // Pays for one of the two and upgrades it.
    void UpgradeForGold(bool isSword);
};

}  // namespace Orvane::Game::Lumbrell::Defence
