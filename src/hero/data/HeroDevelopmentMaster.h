// The talents that the hero owns for good: one row, mirrored from the server and kept in memory.
#pragma once

#include <string>
#include <vector>

#include "foundation/net/BaseModel.h"
#include "hero/data/BlockTypes.h"

namespace Orvane::Game::Lumbrell::Hero {

ENUM(DevelopmentMasterType, Empty = -1, Lucky = 1, Reselect, PlayerSpeedUp, Chicken, DropEquipment, DropEnergy,
     MadWarrior, DropGold, GodBless, DropDrawingPaper, Critical, HolyAttack, EquipmentUp, WeaponUp, WeaponSpdUp,
     AttackUp, CoolingDown, PickScope, NightOwl, DropChicken, PlayerSpeedUpMax, ExperienceUp)

class HeroDevelopmentMaster : public BaseModel {
public:
    int hero_development_id = 0;
    // A talent is owned when its column is above 0.
    int lucky = 0, reselect = 0, player_spdup = 0, player_spdmax = 0, chicken = 0, drop_equipment = 0, drop_chicken = 0,
        drop_gold = 0, drop_dp = 0, drop_energy = 0, mad_warrior = 0, god_bless = 0, critical = 0;
    float holy_attack = 0, equipment_up = 0;
    int weapon_up = 0, weapon_spdup = 0, attack_up = 0, experience_up = 0, cool_down = 0, owl = 0;
    int main_index = 0, master_index = 0, status = 0, updated_at = 0, created_at = 0;

    MORE_FIELDS(BaseModel, hero_development_id, lucky, reselect, player_spdup, player_spdmax, chicken, drop_equipment,
                drop_chicken, drop_gold, drop_dp, drop_energy, mad_warrior, god_bless, critical, holy_attack,
                equipment_up, weapon_up, weapon_spdup, attack_up, experience_up, cool_down, owl, main_index,
                master_index, status, updated_at, created_at)
    KEY(hero_development_id)

    // ---- The row
    // Read at first need; an empty table gets a row without talents.
    static HeroDevelopmentMaster &Data();
    // Saves it with a new stamp.
    static void Update();
    // Forgets the row and the run's counters, as a battle begins.
    static void Reset();
    // Takes the server's talents.
    static void SyncData(const HeroDevelopmentMaster &server);
    // Marks a talent as owned, and saves.
    static void Activated(DevelopmentMasterType masterType);
    // Whether the development screen shows a talent as active.
    static bool IsActivation(DevelopmentMasterType masterType);
    // The talent's column, by which the server knows it; empty when it has none.
    static std::string GetName(DevelopmentMasterType masterType);

    // ---- Whether a talent is owned
    static bool IsLucky() { return Data().lucky > 0; }
    static bool IsReselect() { return Data().reselect > 0; }
    static bool IsChicken() { return Data().chicken > 0; }
    static bool IsGodBless() { return Data().god_bless > 0; }
    static bool IsCritical() { return Data().critical > 0; }
    static bool IsEquipmentUp() { return Data().equipment_up > 0; }
    static bool IsWeaponUp() { return Data().weapon_up > 0; }
    static bool IsWeaponSpdUp() { return Data().weapon_spdup > 0; }
    static bool IsAttackUp() { return Data().attack_up > 0; }
    static bool IsExperienceUp() { return Data().experience_up > 0; }
    static bool IsCoolDown() { return Data().cool_down > 0; }
    static bool IsOwl() { return Data().owl > 0; }

    // ---- Random rolls for a dying monster's drop; each success counts against the run's limit.
    static bool IsDropGold();
    static bool IsDropEquipment();
    static bool IsDropChicken();
    static bool IsDropDp();
    // The kinds of drop that the owned talents add.
    static std::vector<HeroBlockSubType> DroppedLists();

    // ---- Whether a drop talent is owned and has drops left, without a roll
    static bool CheckDropGold();
    static bool CheckDropEquipment();
    static bool CheckDropChicken();
    static bool CheckDropDp();

    // The random roll for a holy strike.
    static bool IsHolyAttack();
    // Uses up the run's one rescue from death; false when there is none.
    static bool IsMadWarrior();
    // Whether that rescue is still there.
    static bool GetMadWarrior() { return Data().mad_warrior > 0 && madWarriorNum < 1; }

    // What the run has had so far.
    static inline int droppedGoldNum = 0, droppedChickenNum = 0, droppedEquipmentNum = 0, droppedDpNum = 0,
                      madWarriorNum = 0;
};

}  // namespace Orvane::Game::Lumbrell::Hero
