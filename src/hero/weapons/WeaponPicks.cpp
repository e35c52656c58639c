#include "hero/weapons/WeaponPicks.h"

#include <algorithm>

#include "engine/time.h"
#include "hero/battle/BattleHooks.h"
#include "hero/battle/PlayerController.h"
#include "hero/weapons/HeroWeaponBuffController.h"
#include "hero/weapons/HeroWeaponsController.h"

namespace Orvane::Game::Lumbrell::Hero {

namespace {

using enum HeroWeaponLevelType;
using Held = HeroWeaponUsed::ByType;
using Offers = WeaponPicks::Offers;
using Types = std::vector<HeroWeaponType>;

constexpr int MostBoxDraws = 65, MostDialogDraws = 129;

// The level after this one.
HeroWeaponLevelType Next(HeroWeaponLevelType level) { return HeroWeaponLevelType(int(level) + 1); }

// An offer of a type at a level.
HeroWeapon Offer(HeroWeaponType type, HeroWeaponLevelType level) {
    HeroWeapon offer;
    offer.type = type;
    offer.level_type = level;
    return offer;
}

// Whether a type is among the offers.
bool Has(const Offers &offers, HeroWeaponType type) {
    return std::ranges::find(offers, type, &HeroWeapon::type) != offers.end();
}

// Whether a held row has no level above it.
bool IsAtTop(const HeroWeaponUsed &row) { return row.level_type >= (IsBuff(row.type) ? Level3 : LevelSuper); }

// Whether a held row may take its next level: the super level needs the partner.
bool CanRise(const HeroWeaponUsed &row, const Held &held) {
    return !IsAtTop(row) && (row.level_type != Level5 || held.contains(row.buff_type));
}

// The held buffs, or the held weapons.
Types HeldTypes(const Held &held, bool buffs) {
    Types types;
    for (const auto &[type, row] : held)
        if (IsBuff(type) == buffs) types.push_back(type);
    return types;
}

// Books a drawn type into the places of its kind; false when they are all taken by others. A held type takes a second
// place, so that one set of cards never brings more new types than there is room for.
bool TakePlace(Types &places, HeroWeaponType type) {
    if (std::ssize(places) >= WeaponPicks::MostHeld && std::ranges::count(places, type) == 0) return false;
    places.push_back(type);
    return true;
}

// Takes a random type out of the pool.
HeroWeaponType Draw(Types &pool) {
    const auto place = pool.begin() + Random::Range(0, int(pool.size()));
    const HeroWeaponType type = *place;
    pool.erase(place);
    return type;
}

// The super levels that are due, in the order in which their weapons were picked.
Offers DueSupers(const std::vector<HeroWeaponUsed> &rows, const Held &held) {
    Offers offers;
    for (const HeroWeaponUsed &row : rows) {
        const HeroWeaponUsed &now = held.at(row.type);
        if (now.level_type != Level5 || !CanRise(now, held)) continue;
        const WeaponRow first = HeroWeapon::GetHeroWeapon(row.type, Level1);
        if (!first) continue;
        offers.push_back(*first);
        offers.back().level_type = LevelSuper;
    }
    return offers;
}

}  // namespace

Types WeaponPicks::GetAssignableWeaponTypes(const Held &weaponUsedsDic, const Offers &ignores) {
    Types types;
    for (const HeroWeapon &row : HeroWeapon::GetUnlockedWeapons()) {
        const bool hasRoom = std::ssize(HeldTypes(weaponUsedsDic, IsBuff(row.type))) < MostHeld;
        if (!Has(ignores, row.type) && (hasRoom || weaponUsedsDic.contains(row.type))) types.push_back(row.type);
    }
    return types;
}

Offers WeaponPicks::GetRandomWeapons(int num, const Offers &ignores) {
    const Held held = HeroWeaponUsed::GetAllUsedWeapons();
    Types pool = GetAssignableWeaponTypes(held, ignores);
    Types weapons = HeldTypes(held, false), buffs = HeldTypes(held, true);
    Offers offers;
    while (std::ssize(offers) < num && !pool.empty()) {
        const HeroWeaponType type = Draw(pool);
        if (Has(offers, type) || !TakePlace(IsBuff(type) ? buffs : weapons, type)) continue;
        if (!held.contains(type)) offers.push_back(Offer(type, Level1));
        else if (CanRise(held.at(type), held)) offers.push_back(Offer(type, Next(held.at(type).level_type)));
    }
    return offers;
}

Offers WeaponPicks::GetTreasureBoxWeapons(int num) {
    const std::vector<HeroWeaponUsed> rows = HeroWeaponUsed::GetAllUsedWeaponLists();
    if (rows.empty()) return {Random::Pick(HeroWeapon::GetHeroWeaponsByQDAndNLS())};
    const Held held = HeroWeaponUsed::GetAllUsedWeapons();
    Offers offers = DueSupers(rows, held);
    for (int draw = 0; draw < MostBoxDraws && std::ssize(offers) < num; ++draw) {
        const HeroWeaponUsed &row = Random::Pick(rows);
        if (!Has(offers, row.type) && row.is_highest < 1 && CanRise(row, held))
            offers.push_back(Offer(row.type, Next(row.level_type)));
    }
    return offers;
}

Offers WeaponPicks::_GetTreasureBoxWeapons(int num, HeroWeaponType Lastweapon) {
    const std::vector<HeroWeaponUsed> rows = HeroWeaponUsed::GetAllUsedWeaponLists();
    Held held = HeroWeaponUsed::GetAllUsedWeapons();
    if (held.contains(Lastweapon)) held.at(Lastweapon).level_type = Next(held.at(Lastweapon).level_type);
    Offers offers = DueSupers(rows, held);
    if (std::ssize(offers) > num) offers.resize(size_t(std::max(num, 0)));

    Types candidates;
    for (const HeroWeaponUsed &row : rows)
        if (!IsAtTop(held.at(row.type)) && !Has(offers, row.type)) candidates.push_back(row.type);
    for (int draw = 0; draw < MostDialogDraws && std::ssize(offers) < num && !candidates.empty(); ++draw) {
        HeroWeaponUsed &row = held.at(Random::Pick(candidates));
        if (!CanRise(row, held)) continue;
        row.level_type = Next(row.level_type);
        offers.push_back(Offer(row.type, row.level_type));
        if (IsAtTop(row)) std::erase(candidates, row.type);
    }
    return offers;
}

void WeaponPicks::UseWeapon(HeroWeaponType weaponType, HeroWeaponType weaponBuffType,
                            HeroWeaponLevelType weaponLevelType) {
    ScreenHooks::closeOffer();
    if (weaponType != HeroWeaponType::WeaponEnd) {
        const HeroWeaponUsed row = HeroWeaponUsed::Add(weaponType, weaponBuffType, weaponLevelType);
        if (IsAttack(weaponType)) HeroWeaponsController::Start(weaponType, weaponLevelType);
        else HeroWeaponBuffController::Show(row);
    }
    PlayerController::Show(weaponType, weaponLevelType);
}

}  // namespace Orvane::Game::Lumbrell::Hero
