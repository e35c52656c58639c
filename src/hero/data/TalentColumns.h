// Which column of HeroDevelopmentMaster holds which talent, for the game and its server.
#pragma once

#include "hero/data/HeroDevelopmentMaster.h"

namespace Orvane::Game::Lumbrell::Hero::TalentColumns {

using Row = HeroDevelopmentMaster;
using Type = DevelopmentMasterType;

// A talent and its column, which is a whole number or a fraction.
struct Talent {
    Type type;
    const char *name;
    int Row::*whole;
    float Row::*fraction = nullptr;

    // The column of a row.
    float In(const Row &row) const { return whole ? float(row.*whole) : row.*fraction; }
    // Writes the column of a row.
    void Set(Row &row, float value) const {
        if (whole) row.*whole = int(value);
        else row.*fraction = value;
    }
};

inline constexpr Talent Talents[] = {
    {Type::Lucky, "lucky", &Row::lucky},
    {Type::Reselect, "reselect", &Row::reselect},
    {Type::PlayerSpeedUp, "player_spdup", &Row::player_spdup},
    {Type::Chicken, "chicken", &Row::chicken},
    {Type::DropEquipment, "drop_equipment", &Row::drop_equipment},
    {Type::DropEnergy, "drop_energy", &Row::drop_energy},
    {Type::MadWarrior, "mad_warrior", &Row::mad_warrior},
    {Type::DropGold, "drop_gold", &Row::drop_gold},
    {Type::GodBless, "god_bless", &Row::god_bless},
    {Type::DropDrawingPaper, "drop_dp", &Row::drop_dp},
    {Type::Critical, "critical", &Row::critical},
    {Type::HolyAttack, "holy_attack", nullptr, &Row::holy_attack},
    {Type::EquipmentUp, "equipment_up", nullptr, &Row::equipment_up},
    {Type::WeaponUp, "weapon_up", &Row::weapon_up},
    {Type::WeaponSpdUp, "weapon_spdup", &Row::weapon_spdup},
    {Type::AttackUp, "attack_up", &Row::attack_up},
    {Type::CoolingDown, "cool_down", &Row::cool_down},
    {Type::NightOwl, "owl", &Row::owl},
    {Type::DropChicken, "drop_chicken", &Row::drop_chicken},
    {Type::PlayerSpeedUpMax, "player_spdmax", &Row::player_spdmax},
    {Type::ExperienceUp, "experience_up", &Row::experience_up},
};

// The talent of a type, or null.
inline const Talent *TalentOf(Type type) {
    for (const Talent &talent : Talents)
        if (talent.type == type) return &talent;
    return nullptr;
}

}  // namespace Orvane::Game::Lumbrell::Hero::TalentColumns
