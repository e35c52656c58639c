/*
 * Turns a catalogue row into a row of stars: the first Display stores the levels in the fields,
 * and the second draws from them.
 */
#include "hero/ui/ItemViewStar.h"

#include "hero/ui/Offers.h"

namespace Orvane::Game::Lumbrell::Hero {

COMPONENT_NAMED(ItemViewStar, "Hero.ItemViewStar");

void ItemViewStar::Display(const HeroWeapon &weapon) {
    constexpr int WeaponLevels = 5, BuffLevels = 3;
    isQDorJCY = Offers::IsSnack(weapon.type);
    isSuper = IsAttack(weapon.type) && weapon.IsSuper();
    max_lv = IsAttack(weapon.type) ? WeaponLevels : BuffLevels;
    current_lv = int(weapon.level_type);
    Display();
}

void ItemViewStar::Display() {
    SetActive(!isQDorJCY);
    starsSuperObj->SetActive(isSuper);
    starNormalObj->SetActive(!isSuper);
    // With max_lv 3 and current_lv 2, two stars are lit, the third is empty and the rest are
    // hidden.
    for (int place = 0; const Ref<Image> &star : im_starts) {
        star->SetActive(place < max_lv);
        star->picture = place < current_lv ? sp_starActive : sp_starInactive;
        ++place;
    }
    ReSetWidth(baseWidth);
}

void ItemViewStar::ReSetWidth(float width) {
    baseWidth = width;
    // At a base of 40, five stars take 200 and three take 120.
    GetRect()->SetWidth(baseWidth * float(max_lv));
}

}  // namespace Orvane::Game::Lumbrell::Hero
