// Makes attackers of every kind, and runs the battle of two countries that the court shows.
#pragma once

#include <string>
#include <vector>

#include "defence/board/BaseBlock.h"
#include "foundation/ui/SceneSingleton.h"

namespace Orvane::Game::Lumbrell {

// Without a controller in the scene it makes nothing.
class AttackersController : public SceneSingleton<AttackersController> {
public:
    // ---- New units, for the caller to place
    // A soldier, or an enemy that marches in waves; nothing for other kinds.
    static Ref<BaseBlock> CreateEnemy(BlockPropType type);
    // Each of these calls CreateEnemy for one kind.
    static Ref<BaseBlock> GetSoldier() { return CreateEnemy(BlockPropType::PeopleSoldier); }
    static Ref<BaseBlock> GetVillager() { return CreateEnemy(BlockPropType::AttackerVillager); }
    static Ref<BaseBlock> GetHercules() { return CreateEnemy(BlockPropType::AttackerHercules); }
    static Ref<BaseBlock> GetRobber() { return CreateEnemy(BlockPropType::AttackerRobber); }
    static Ref<BaseBlock> GetWild() { return CreateEnemy(BlockPropType::AttackerWild); }
    static Ref<BaseBlock> GetWildBoss() { return CreateEnemy(BlockPropType::AttackerWildBoss); }
    static Ref<BaseBlock> GetShield() { return CreateEnemy(BlockPropType::AttackerShield); }
    static Ref<BaseBlock> GetOrc() { return CreateEnemy(BlockPropType::AttackerOrc); }
    static Ref<BaseBlock> GetOrcBoss() { return CreateEnemy(BlockPropType::AttackerOrcBoss); }
    static Ref<BaseBlock> GetWarrior() { return CreateEnemy(BlockPropType::AttackerWarrior); }
    static Ref<BaseBlock> GetCavalryLight() { return CreateEnemy(BlockPropType::AttackerCavalryLight); }
    static Ref<BaseBlock> GetCavalryHeavy() { return CreateEnemy(BlockPropType::AttackerCavalryHeavy); }
    static Ref<BaseBlock> GetLadder() { return CreateEnemy(BlockPropType::AttackerHerculesLadder); }
    static Ref<BaseBlock> GetChariot1() { return CreateEnemy(BlockPropType::AttackerChariot1); }
    static Ref<BaseBlock> GetChariot2() { return CreateEnemy(BlockPropType::AttackerChariot2); }
    static Ref<BaseBlock> GetChariot3() { return CreateEnemy(BlockPropType::AttackerChariot3); }
    // The ladder that a carrier leaves on a tile.
    static Ref<BaseBlock> GetLadderItem() { return MakeUnit("block_ladder_item"); }
    // An archer of the camp.
    static Ref<BaseBlock> GetShooter() { return MakeUnit("block_shooter"); }
    // A dog; from level 1 on, a hound.
    static Ref<BaseBlock> GetDog(int level = 0) { return MakeUnit(level > 0 ? "block_hound" : "block_dog"); }

    // ---- The battle of two countries
    // Begins one: robbers march from the left and villagers from the right, wherever the two places are.
    static void MarchArmyForBattle(int country1, int country2, Vec3 pos1, Vec3 pos2, const std::string &name1,
                                   const std::string &name2);
    // Sends own soldiers, a hundred of the court's for each, to the second side or with `group` 0 to the first.
    static void MarchMySolider(int group, int num, Vec3 pos, float delay);
    // The nearest living fighter of the other side.
    static Ref<BaseBlock> GetAttacker(const Ref<BaseBlock> &block);
    // Counts a fighter as dead.
    static void RemoveAttacker(const Ref<BaseBlock> &block);
    // Tells the war screen what share of each side still lives.
    static void StatisticsNums();
    // The own soldiers that were paid for and no longer live.
    static int GetSoldierDamageNum();
    // Destroys all fighters, and sends no more.
    static void CleanAttacker();

private:
    // A copy of a unit's template.
    static Ref<BaseBlock> MakeUnit(std::string_view path) { return instance ? Make<BaseBlock>(path) : nullptr; }
    // Sends a column of fighters out, one after the other.
    static Routine CreateAttacker(BlockPropType type, int num, int gp, Vec3 pos, std::string name, float delay);
};

}  // namespace Orvane::Game::Lumbrell
