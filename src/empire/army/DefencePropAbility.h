// All that an idiom can grant in the defence: whether it is unlocked, and how many uses or pieces the player holds.
#pragma once

#include <map>
#include <optional>
#include <string>
#include <vector>

#include "data/purse/BlockPropType.h"
#include "foundation/net/BaseModel.h"

namespace Orvane::Game::Lumbrell {

class DefencePropAbility : public BaseModel {
public:
    using Row = std::optional<DefencePropAbility>;

    int prop_ability_id = 0;
    std::string name;
    BlockPropType type{};
    int level = 0;
    std::string cons;
    // -1 locked, 1 active.
    int status = -1;
    int tip = 0;
    // Uses, pieces or people held, and how often it was gained.
    int num = 0, total = 0;
    // The seconds that a kung-fu skill lasts.
    int valid_time = 0;
    // 1 nature and kung fu, 2 swords, bows and armour.
    int group = 0;
    std::string note, info, dir;
    float price = 0, upgrade_pri = 0, civil = 0;

    MORE_FIELDS(BaseModel, prop_ability_id, name, type, level, cons, status, tip, num, total, valid_time, group, note,
                info, dir, price, upgrade_pri, civil)
    KEY(prop_ability_id)

    // ---- Reading
    // Reads the row of a kind, locked or not.
    static Row GetPropAbility(BlockPropType type);
    // Alias of GetPropAbility.
    static Row GetData(BlockPropType type) { return GetPropAbility(type); }
    // Reads the active rows afresh and gives them by kind.
    static const std::map<BlockPropType, DefencePropAbility> &GetPropAbilitys();
    // Every row for the skills menu, active ones first.
    static const std::vector<DefencePropAbility> &GetPropAbilitys(bool refresh);
    // That list as it was last read.
    static const std::vector<DefencePropAbility> &LISTS();
    // The row of a kind if it is active, without a query. Every write of this class keeps it up to date.
    static Row GetProp(BlockPropType type);
    // Reads the active rows afresh.
    static void LoadData() { GetPropAbilitys(); }
    // What a new piece of land bears: a random active kind, the more likely the more of it is held.
    static BlockPropType GetLandBlockType();

    // The rows of the four kung-fu skills and of the palace guard, locked or not.
    static Row Energy() { return GetData(BlockPropType::KungfuEnergyShield); }
    static Row KingKong() { return GetData(BlockPropType::KungfuKingkong); }
    static Row StarTurning() { return GetData(BlockPropType::KungfuStarTurning); }
    static Row PowerAbsorbing() { return GetData(BlockPropType::KungfuPowerAbsorbing); }
    static Row PropAbilityGuarder() { return GetData(BlockPropType::PeopleGuarder); }

    // The uses that are left of a power; 0 while it is locked.
    static int UsesLeft(BlockPropType type);
    static int WindNum() { return UsesLeft(BlockPropType::NaturePowerWind); }
    static int RainNum() { return UsesLeft(BlockPropType::NaturePowerRain); }
    static int FireNum() { return UsesLeft(BlockPropType::NaturePowerFire); }
    static int LightningNum() { return UsesLeft(BlockPropType::NaturePowerLightning); }
    static int KingKongNum() { return UsesLeft(BlockPropType::KungfuKingkong); }

    // ---- Writing. No stock falls below 0.
    // Spends a use of an active power, if one is left, and gives the stored number.
    static int Spend(BlockPropType type);
    static int WindUsed() { return Spend(BlockPropType::NaturePowerWind); }
    static int RainUsed() { return Spend(BlockPropType::NaturePowerRain); }
    static int FireUsed() { return Spend(BlockPropType::NaturePowerFire); }
    static int LightningUsed() { return Spend(BlockPropType::NaturePowerLightning); }
    static int KingKongUsed() { return Spend(BlockPropType::KungfuKingkong); }

    // Writes the row.
    static void OnUpdate(const DefencePropAbility &ability);
    // Marks a kind as active.
    static void PropAbilityActivation(BlockPropType type);
    // Marks a power as active and spends a use.
    static void Used(BlockPropType type);
    // Adds one to three uses of a nature power.
    static void NatureAbility(BlockPropType type, int num);
    // Takes one of a kind away.
    static void Delete(BlockPropType prop);
    // Takes one of a row's kind away.
    static void Delete(const DefencePropAbility &prop) { Delete(prop.type); }
    // Unlocks a piece of equipment in its own table.
    static void Activation(BlockPropType type);
    // Locks and empties everything.
    static void Reset();
};

}  // namespace Orvane::Game::Lumbrell
