// How a super weapon is made, and what it does. The buttons of its upgrades stay hidden.
#pragma once

#include <string>

#include "engine/ui.h"
#include "foundation/ui/BaseDialogController.h"
#include "hero/data/HeroWeapon.h"

namespace Orvane::Game::Lumbrell::Hero {

class ItemViewSuperWeapon : public BaseItemView {
public:
    // Shows a row.
    void LoadData(const HeroWeapon &row);
    // Raises its attack for gold.
    void OnGoldUpgrade();
    // Raises it for a video.
    void OnAdUpgrade();
    // A row's note and figures.
    static std::string Info(const HeroWeapon &row);

    HeroWeapon weapon;
    Ref<Image> im_weaponIcon, im_weaponBuffIcon, im_weaponSupericon;
    Ref<Text> tx_weaponName, tx_weaponBuffName, tx_weaponSuperName, tx_info, tx_lv, tx_goldValue, tx_goldLv, tx_adLv;

    MORE_FIELDS(BaseItemView, im_weaponIcon, im_weaponBuffIcon, im_weaponSupericon, tx_weaponName, tx_weaponBuffName,
                tx_weaponSuperName, tx_info, tx_lv, tx_goldValue, tx_goldLv, tx_adLv)
    METHODS(OnGoldUpgrade, OnAdUpgrade)
};

}  // namespace Orvane::Game::Lumbrell::Hero
