/*
 * Lists the recipes of the super weapons in a sheet. Show opens the sheet through its base and
 * then has OnSelectCategory fill it.
 */
#include "hero/armoury/SuperWeaponController.h"

#include "foundation/ui/Toast.h"
#include "hero/armoury/ItemViewSuperWeapon.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

COMPONENT_NAMED(SuperWeaponController, "Hero.SuperWeaponController");

void SuperWeaponController::Show() {
    Sheet::Show();
    OnSelectCategory();
}

void SuperWeaponController::OnSelectCategory() {
    tx_title->text = "超级武器";
    // OnSelectCategory can also be called by itself, and without this a second call would list
    // each weapon twice.
    DestoryChilds(rt_contentMain);
    for (const Hero::HeroWeapon &row :
         Hero::HeroWeapon::GetHeroWeaponsByLevelType(Hero::HeroWeaponLevelType::LevelSuper))
        Make<Hero::ItemViewSuperWeapon>("ItemViewSuperWeapon", rt_contentMain)->LoadData(row);
}

void SuperWeaponController::OnWeaponMarket() { Toast::Show("交易市场！！！", 2); }

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
