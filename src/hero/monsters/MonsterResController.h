// Makes monsters, carriers and bosses from the table of kinds.
#pragma once

#include <map>
#include <vector>

#include "foundation/assets/BlockFormationType.h"
#include "foundation/ui/SceneSingleton.h"
#include "hero/monsters/MonsterKind.h"

namespace Orvane::Game::Lumbrell::Hero {

class BlockMonsterBird;
class BlockMonsterObstacle;
class BlockMonsterShooter;
class BlockMonsterTreasure;

class MonsterResController : public SceneSingleton<MonsterResController> {
public:
    // Reads the table.
    void Created() override;

    // A new plain monster, or without `isInstantiate` the inactive original; nothing for any other kind.
    static Ref<Object> GetMonster(HeroBlockSubType subType, bool isInstantiate);
    // Like GetMonster, for bosses.
    static Ref<Object> GetBossMonster(HeroBlockSubType subType, bool isInstantiate);
    // A new treasure carrier; the great tiger for a kind that is none.
    static Ref<BlockMonsterTreasure> GetTreasusreBoxMonster(HeroBlockSubType subType);
    // A new shooter for a formation: the one of its weapon, or a member of a grid.
    static Ref<BlockMonsterShooter> GetFormationMonsterShooter(BlockFormationType formationType);
    // A new bird of a flock.
    static Ref<BlockMonsterBird> GetMonsterBirdFormation();
    // A new soldier of a ring.
    static Ref<BlockMonsterObstacle> GetSoldierObstacle();

private:
    // A new one or the original of any kind in the table.
    static Ref<Object> Fetch(HeroBlockSubType subType, bool isInstantiate);
    // The inactive original of a kind in one of its pictures, made at first need.
    Ref<Object> Original(const MonsterKind &kind, const std::string &picture);

    std::map<HeroBlockSubType, MonsterKind> kinds;
    std::map<std::pair<HeroBlockSubType, std::string>, Ref<Object>> originals;
};

}  // namespace Orvane::Game::Lumbrell::Hero
