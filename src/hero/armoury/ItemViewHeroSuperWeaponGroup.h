// The super weapons as a tab of the reserves.
#pragma once

#include "foundation/ui/EmpResourceInfoController.h"
#include "hero/data/HeroWeapon.h"

namespace Orvane::Game::Lumbrell::Hero {

class ItemViewHeroSuperWeapon : public BaseItemView {
public:
    // Shows a row, locked until a run has reached it.
    void LoadData(const HeroWeapon &row);
    // Takes its price from the defence's purse. No button leads here yet.
    void OnUpgrade();

    Ref<Image> im_icon;
    Ref<Text> tx_name, tx_info, tx_lv;
    Ref<Object> lockedObjs;
    float _price = 0;

    MORE_FIELDS(BaseItemView, im_icon, tx_name, tx_info, tx_lv, lockedObjs, _price)
    METHODS(OnUpgrade)
};

class ItemViewHeroSuperWeaponGroup : public ReserveView {
public:
    // Lists them all, and answers the height that they need.
    float Open() override;
};

}  // namespace Orvane::Game::Lumbrell::Hero
