// Releases the waves, and keeps the list of living enemies in which everybody looks for targets.
#pragma once

#include <vector>

#include "defence/battle/SpawnList.h"
#include "defence/board/BaseBlock.h"
#include "foundation/ui/SceneSingleton.h"

namespace Orvane::Game::Lumbrell::Defence {

// In a scene without one there are no enemies.
class EnemysController : public SceneSingleton<EnemysController> {
public:
    using Enemies = std::vector<Ref<BaseBlock>>;

    // ---- Waves
    // Finds the road, and releases a wave along it after 3 seconds.
    static void CreateEnemy(const DefenseLevelData &levelData);
    // Puts a ladder on a tile that has left the board. It joins the enemies when the rest of its wave is gone.
    static void RaiseLadder(const Ref<BaseBlock> &tile);

    // ---- The list
    // Makes an enemy a target.
    static void AddEnemy(const Ref<BaseBlock> &enemy);
    // Takes it off the list and destroys it.
    static void EnemysDeath(const Ref<BaseBlock> &block);
    // Only takes it off the list.
    static void EnemysRemove(const Ref<BaseBlock> &block);
    // The living enemies, in the order in which they joined.
    static const Enemies &GetAllEnemys();
    // Whether there is any, and whether there is none.
    static bool IsEnemys() { return !GetAllEnemys().empty(); }
    static bool IsDestroyEnemys() { return GetAllEnemys().empty(); }
    // Whether any of a wave lives.
    static bool GetEffectiveWaveEnemys(int wave_id);

    // ---- Targets. Distances are those in the plane, and who stands exactly at one is out of reach.
    // The nearest attacker in reach.
    static Ref<BaseBlock> GetClosestEnemy(Vec2 pos, float distance);
    // Every attacker in reach.
    static Enemies GetClosestEnemys(Vec2 pos, float distance);
    // The enemy in reach that was chosen least often, which counts as one more time.
    static Ref<BaseBlock> GetEnemy(Vec2 pos, float distance, int fightingNum);
    // An enemy by its place in the list, the first for a place beyond it, or a random one; without any, the camp.
    static Ref<BaseBlock> GetEnemy(int index, bool isRandom);
    // A random enemy, or nothing.
    static Ref<BaseBlock> GetEnemy();

private:
    // Lets the enemies of a wave out in a random order.
    Routine Release(SpawnList list, int wave_id, std::vector<Path> road);
    // Sends a new enemy along the road.
    void SendOff(const Ref<BaseBlock> &enemy, int index, int wave_id, const std::vector<Path> &road);
    // Waits until a wave is gone, and lets the next one come.
    Routine CheckEnemysStatus(int wave_id);

    Enemies listEnemys;
    // The ladders that are no targets yet.
    Enemies characterLadder;
};

}  // namespace Orvane::Game::Lumbrell::Defence
