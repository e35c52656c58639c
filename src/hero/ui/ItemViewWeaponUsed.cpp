/*
 * Fills a slot with a held weapon or buff, whose level shows only in the text.
 */
#include "hero/ui/ItemViewWeaponUsed.h"

#include "engine/format.h"
#include "hero/data/HeroWeapon.h"
#include "hero/weapons/HeroWeaponResController.h"

namespace Orvane::Game::Lumbrell::Hero {

COMPONENT_NAMED(ItemViewWeaponUsed, "Hero.ItemViewWeaponUsed");

void ItemViewWeaponUsed::LoadData(const HeroWeaponUsed &weaponUsed) {
    using enum HeroWeaponLevelType;
    const HeroWeaponLevelType level = weaponUsed.level_type;
    // Only ever cleared here; a new slot starts out empty.
    isEmpty = false;
    // The icon is that of LevelNormal whatever level is held, so an upgrade leaves it as it was.
    im_icon->picture = HeroWeaponResController::GetWeaponSprite(weaponUsed.type, LevelNormal);
    tx_lv->text = level == LevelSuper ? "超级" : level == LevelGod ? "神级" : Format("lv:{0}", level);
}

}  // namespace Orvane::Game::Lumbrell::Hero
