// The attackers of the defence that stand in the hall, for its dogs. Nothing in the court sends any.
#pragma once

#include <string_view>
#include <vector>

#include "defence/battle/SpawnList.h"
#include "defence/board/BaseBlock.h"
#include "foundation/ui/SceneSingleton.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

// Distances are those in the plane, and who stands exactly at one is out of reach. Of equals, the earlier is taken.
class EnemysController : public SceneSingleton<EnemysController> {
public:
    using Enemy = Ref<BaseBlock>;
    using Enemies = std::vector<Enemy>;

    // Adds the sorting layers of the defence's units, and notes the cell on which it stands.
    void FirstFrame() override;
    // The column of that cell.
    static int X() { return Get()->x; }
    // Its row.
    static int Y() { return Get()->y; }

    // ---- The list
    // Makes an enemy a target.
    static void AddEnemy(const Enemy &enemy);
    // Takes it off the list.
    static void EnemysRemove(const Enemy &block);
    // Takes it off the list and destroys it.
    static void EnemysDeath(const Enemy &block);
    // Drops those that were destroyed.
    static void CheckEnemysDeath();
    // The living enemies, in the order in which they joined.
    static const Enemies &GetAllEnemys();
    // Counts them.
    static int EnemyCount() { return int(GetAllEnemys().size()); }
    // Whether there is any.
    static bool IsEnemys() { return EnemyCount() > 0; }
    // Whether there is none.
    static bool IsDestroyEnemys() { return !IsEnemys(); }
    // Whether any of a wave lives.
    static bool GetEffectiveWaveEnemys(int wave_id);
    // Whether any on a road lives.
    static bool GetEffectiveEnemysPaths(int path_id);

    // ---- Targets
    // Every attacker in reach.
    static Enemies GetClosestEnemys(Vec2 pos, float distince);
    // The nearest of them.
    static Enemy GetClosestEnemy(Vec2 pos, float distince);
    // The one of them that was chosen most often.
    static Enemy GetClosestEnemyShield(Vec2 pos, float distince);
    // The enemy in reach that was chosen least often, which counts as one more time.
    static Enemy GetEnemy(Vec2 pos, float distince);
    // An enemy by its place in the list, the first for a place beyond it, or a random one.
    static Enemy GetEnemy(int index = 0, bool isRandom = true);

    // ---- New enemies
    // Lists the kinds of a wave in `plan`.
    static void CreateEnemy(const DefenseLevelData &levelData) { plan = Defence::SpawnList::Of(levelData); }
    // Puts a robber outside the board.
    static void CreateRobber();

    static inline Defence::SpawnList plan;

private:
    Enemies listEnemys;
    int x = 0, y = 0;
};

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
