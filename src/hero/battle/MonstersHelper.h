// The register of living monsters: whom weapons aim at, and what strikes all of them at once.
#pragma once

#include <vector>

#include "foundation/ui/SceneSingleton.h"

namespace Orvane::Game::Lumbrell::Hero {

class BaseHeroBlock;

class MonstersHelper : public SceneSingleton<MonstersHelper> {
public:
    // A new scene begins with an empty register.
    void Created() override;

    // ---- The two containers
    // Puts an object among those that count against a wave's cap.
    static void SetMainParent(const Ref<Object> &child);
    // Puts an object among those that don't: extra monsters, and what monsters throw.
    static void SetIgnoreParent(const Ref<Object> &child);
    // How many objects each holds.
    static int EnemyCount();
    static int EnemyIgnoreCount();

    // ---- The register
    // Registers a monster, once.
    static void Add(const Ref<BaseHeroBlock> &block);
    // Notes that a monster has hit the hero: weapons aim at it first.
    static void AddAttacker(const Ref<BaseHeroBlock> &block);
    // Takes a monster out of both lists.
    static void Clean(BaseHeroBlock &block);
    // All living monsters, the oldest first.
    static const std::vector<Ref<BaseHeroBlock>> &MonsterBlocks() { return monsterBlocks; }
    // Up to `num` targets: the attackers, then the nearest to a point at any distance. One may come twice.
    static std::vector<Ref<Object>> GetNearestMonsters(int num, Vec2 start);
    // The blocks on the enemies' layer within a circle around the hero, 128 at most.
    static std::vector<Ref<BaseHeroBlock>> BlocksAroundHero(float radius);

    // ---- All at once
    // Hurts the boss and everything in the containers.
    static void Bomb(float mbv);
    // Freezes everything in the containers.
    static void Frozen(float duration);
    // Freezes what stands around the hero.
    static void FrozenCircle(float radius, float duration);
    // Clears the field of all but the boss.
    static void DestoryAllEnemy();
    // Destroys both containers with all in them, as the run ends.
    static void CleanAllMonsters();

    Ref<Object> tf_contentEnemy, tf_contentEnemyIgnore;

    FIELDS(tf_contentEnemy, tf_contentEnemyIgnore)

private:
    static inline std::vector<Ref<BaseHeroBlock>> monsterBlocks, attackerMonsterBlocks;
};

}  // namespace Orvane::Game::Lumbrell::Hero
