/*
 * Fills one tab of the reserves with a cell for each weapon of the super level. Open builds the
 * cells anew on each call, so they show the rows as they stand at that moment, and each cell
 * copies what it needs from its row into its texts.
 */
#include "hero/armoury/ItemViewHeroSuperWeaponGroup.h"

#include "empire/army/DefenseLevel.h"
#include "engine/format.h"
#include "foundation/ui/ToastEx.h"
#include "hero/armoury/ItemViewSuperWeapon.h"
#include "hero/weapons/HeroWeaponResController.h"

namespace Orvane::Game::Lumbrell::Hero {

COMPONENT_NAMED(ItemViewHeroSuperWeapon, "Hero.ItemViewHeroSuperWeapon");
COMPONENT_NAMED(ItemViewHeroSuperWeaponGroup, "Hero.ItemViewHeroSuperWeaponGroup");

void ItemViewHeroSuperWeapon::LoadData(const HeroWeapon &row) {
    im_icon->picture = HeroWeaponResController::GetWeaponSprite(row.type, HeroWeaponLevelType::LevelSuper);
    tx_name->text = row.name;
    tx_info->text = ItemViewSuperWeapon::Info(row);
    tx_lv->text = Format("lv:{0}", row.sub_lv);
    // For super weapons a negative status means locked; the row's own locked field plays no part
    // here.
    lockedObjs->SetActive(row.status < 0);
}

void ItemViewHeroSuperWeapon::OnUpgrade() {
    if (_price > DefenseLevel::Gold()) ToastEx::Show("当前余额不足！", 2);
    else DefenseLevel::UseGold(_price);
}

float ItemViewHeroSuperWeaponGroup::Open() {
    SetActive(true);
    BaseController::DestoryChilds(object);
    for (const HeroWeapon &row : HeroWeapon::GetHeroWeaponsByLevelType(HeroWeaponLevelType::LevelSuper))
        Make<ItemViewHeroSuperWeapon>("ItemViewHeroSuperWeapon", object)->LoadData(row);
    // The layout has to run before the height is read, or the answer would not yet count the cells
    // just made.
    ArrangeNow(GetRect());
    return GetRect()->Height();
}

}  // namespace Orvane::Game::Lumbrell::Hero
