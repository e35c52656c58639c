/*
 * Fills two rows of slots from the run's lists, kind 0 into weapons and kind 1 into weaponBuffs.
 */
#include "hero/ui/HeldSlots.h"

#include <algorithm>

#include "hero/weapons/HeroWeaponUsed.h"

namespace Orvane::Game::Lumbrell::Hero {

COMPONENT_NAMED(HeldSlots, "Hero.HeldSlots");

namespace {

// Fills as many slots as both lists allow.
void Fill(const std::vector<Ref<ItemViewWeaponUsed>> &slots, const std::vector<HeroWeaponUsed> &held) {
    // With 3 held and 6 slots, only slots 0 to 2 are loaded; the rest are not touched.
    for (size_t place = 0; place < std::min(held.size(), slots.size()); ++place) slots[place]->LoadData(held[place]);
}

}  // namespace

void HeldSlots::Display() {
    Fill(weapons, HeroWeaponUsed::GetHeroWeapons(0));
    Fill(weaponBuffs, HeroWeaponUsed::GetHeroWeapons(1));
}

}  // namespace Orvane::Game::Lumbrell::Hero
