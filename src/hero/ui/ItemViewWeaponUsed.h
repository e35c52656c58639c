// A slot for one of the weapons or buffs that the run holds.
#pragma once

#include "engine/ui.h"
#include "foundation/ui/BaseDialogController.h"
#include "hero/weapons/HeroWeaponUsed.h"

namespace Orvane::Game::Lumbrell::Hero {

class ItemViewWeaponUsed : public BaseItemView {
public:
    // Shows icon and level.
    void LoadData(const HeroWeaponUsed &weaponUsed);

    bool isEmpty = true;
    Ref<Image> im_icon;
    Ref<Text> tx_lv;

    MORE_FIELDS(BaseItemView, im_icon, tx_lv)
};

}  // namespace Orvane::Game::Lumbrell::Hero
