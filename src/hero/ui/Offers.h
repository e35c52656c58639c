// What the level-up's cards and the treasure's cells have in common.
#pragma once

#include <vector>

#include "data/modes/HeroTypes.h"
#include "hero/data/HeroWeapon.h"

namespace Orvane::Game::Lumbrell::Hero {

namespace Offers {

// The catalogue's rows of these offers; one without a row is left out.
std::vector<HeroWeapon> Rows(const std::vector<HeroWeapon> &offers);
// Whether a type is the purse or the chicken leg, which are used up at once.
constexpr bool IsSnack(HeroWeaponType type) {
    return type == HeroWeaponType::BUFF_QD || type == HeroWeaponType::BUFF_EE;
}
// Pays the purse, eats the chicken leg, or takes a weapon or buff into the run.
void Take(const HeroWeapon &row);

}  // namespace Offers

}  // namespace Orvane::Game::Lumbrell::Hero
