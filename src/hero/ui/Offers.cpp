/*
 * Turns drawn offers into full catalogue rows for the cards, and carries out what taking one
 * means.
 */
#include "hero/ui/Offers.h"

#include "hero/battle/AddHpType.h"
#include "hero/battle/PlayerController.h"
#include "hero/weapons/HeroWeaponBuffController.h"
#include "hero/weapons/WeaponPicks.h"

namespace Orvane::Game::Lumbrell::Hero {

std::vector<HeroWeapon> Offers::Rows(const std::vector<HeroWeapon> &offers) {
    std::vector<HeroWeapon> rows;
    for (const HeroWeapon &offer : offers) {
        const WeaponRow row = HeroWeapon::GetHeroWeapon(offer.type, offer.level_type);
        if (!row) continue;
        // This stores a copy, so the status set below does not reach the catalogue.
        rows.push_back(*row);
        // A card is marked as new by its offer's status, not by the catalogue's.
        rows.back().status = offer.status;
    }
    return rows;
}

// The two snacks take effect at once and never reach UseWeapon, so they use up no slot of the run.
void Offers::Take(const HeroWeapon &row) {
    if (row.type == HeroWeaponType::BUFF_EE) PlayerController::AddCurHP(AddHpType::WeaponBuffEE, 0);
    else if (row.type == HeroWeaponType::BUFF_QD) WeaponBuffQDController::Show();
    else WeaponPicks::UseWeapon(row.type, row.buff_type, row.level_type);
}

}  // namespace Orvane::Game::Lumbrell::Hero
