// The six places in which the hero wears a piece.
#pragma once

#include <array>

#include "hero/data/HeroUser.h"

namespace Orvane::Game::Lumbrell::Hero {

struct EquipmentSlot {
    EquipmentGeneralType general;
    // The codes of its pieces lie between these two; the first also names the slot.
    BlockPropType start, end;
    // The hero's column with the id of the worn piece.
    int HeroUser::*wornId;
    // Its pieces add attack; otherwise health.
    bool isAttack;
    // A worn piece raises the sum of its group by the first rate from the first quality on, and by the second as well
    // from the second.
    EquipmentQualityType firstQuality;
    float firstRate;
    EquipmentQualityType secondQuality;
    float secondRate;

    // Whether a code is one of its pieces.
    constexpr bool Holds(BlockPropType type) const { return type > start && type < end; }
};

// In the order of the bag's groups: a slot's place here is its pieces' `gps`.
inline constexpr std::array<EquipmentSlot, 6> EquipmentSlots = [] {
    using enum BlockPropType;
    using General = EquipmentGeneralType;
    using Quality = EquipmentQualityType;
    // clang-format off
    return std::array<EquipmentSlot, 6>{{
        {General::Weapon, EquipmentWeaponStart, EquipmentWeaponEnd, &HeroUser::eqid_weapon, true,  Quality::Good, 0.1f,  Quality::Epic,      0.15f},
        {General::Armour, EquipmentArmourStart, EquipmentArmourEnd, &HeroUser::eqid_armour, false, Quality::Rare, 0.15f, Quality::Legendary, 0.2f},
        {General::Helmet, EquipmentHelmetStart, EquipmentHelmetEnd, &HeroUser::eqid_helmet, true,  Quality::Rare, 0.1f,  Quality::Legendary, 0.15f},
        {General::Cloak,  EquipmentCloakStart,  EquipmentCloakEnd,  &HeroUser::eqid_cloak,  true,  Quality::Rare, 0.1f,  Quality::Legendary, 0.15f},
        {General::Fist,   EquipmentFistStart,   EquipmentFistEnd,   &HeroUser::eqid_fist,   false, Quality::Rare, 0.1f,  Quality::Legendary, 0.15f},
        {General::Shoe,   EquipmentShoeStart,   EquipmentShoeEnd,   &HeroUser::eqid_shoe,   false, Quality::Rare, 0.1f,  Quality::Legendary, 0.15f},
    }};
    // clang-format on
}();

}  // namespace Orvane::Game::Lumbrell::Hero
