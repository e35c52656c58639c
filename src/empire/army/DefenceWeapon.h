// The twelve towers, each with its factory.
#pragma once

#include <map>
#include <optional>
#include <string>
#include <vector>

#include "data/BaseSqliteHelper.h"
#include "data/purse/BlockPropType.h"
#include "empire/army/Workshop.h"

namespace Orvane::Game::Lumbrell {

class DefenceWeapon : public Workshop {
public:
    int weapon_id = 0;
    // What one is made of, as "kind,count" each.
    std::string mat1, mat2, mat3, mat4;
    // The three that are offered together.
    int groups = 0;
    // The range, and the seconds between shots.
    float atk_dist = 0, spd = 0;
    float gold = 0;

    MORE_FIELDS(Workshop, weapon_id, mat1, mat2, mat3, mat4, groups, atk_dist, spd, gold)
    KEY(weapon_id)

    // Whether any tower is owned.
    static bool IsBuildWeaponsFactory();
    // The lowest tower whose order is open.
    static std::optional<DefenceWeapon> GetTask();
    // The tower of a kind, if it is owned.
    static std::optional<DefenceWeapon> GetWeapon(BlockPropType type);
    // The tower of a kind, owned or not. The kind has to be a tower.
    static DefenceWeapon GetRow(BlockPropType type);
    // Its stock; 0 when it is not owned.
    static int GetCrossBowNum(BlockPropType propType);
    // The three towers of a group, owned ones first.
    static std::vector<DefenceWeapon> GetWeapon3(int group);
    // Every tower.
    static std::vector<DefenceWeapon> GetWeapons();
    // The towers whose factory has craftsmen.
    static std::vector<DefenceWeapon> GetMfgWeapons();
    // The towers that are owned.
    static std::vector<DefenceWeapon> GetUnlockedWeapons();
    // The highest level and the whole stock of those.
    static BaseSqliteHelper GetWeaponInfo();
    // A tower's stock.
    static int Num(const DefenceWeapon &weapon) { return weapon.num; }

    // Makes one of its materials; the caller has looked whether they are there.
    static void OnProduction(BlockPropType subType, const std::map<BlockPropType, int> &mats);
    // Grants one and opens its factory; nothing for other kinds.
    static void Activation(BlockPropType type);
    // Takes one from the stock, whatever the number.
    static void Delete(DefenceWeapon &weapon, int num = 1);
    // Takes one of a kind, if it is owned.
    static void Delete(BlockPropType propType);
    // Adds to the stock of an owned kind.
    static void AddBow(BlockPropType propType, int bow);
    // Writes the row.
    static void OnUpdate(const DefenceWeapon &weapon);
    // Notes that the factories' wages are paid.
    static void OnUpdate(std::vector<DefenceWeapon> &weapons);
    // Books what the unpaid craftsmen have made, and lets them leave.
    static void OnWorkerRunAway(std::vector<DefenceWeapon> &weapons);
    // Books so many seconds of work, or with a negative number the time since the last booking.
    static void OnUpdateWorking(DefenceWeapon &weapon, float second = -1);
    // Books the work of every factory, so that the stock is what it should be by now.
    static void BookFactories();
    // Takes every tower and its craftsmen away.
    static void Reset();
};

}  // namespace Orvane::Game::Lumbrell
