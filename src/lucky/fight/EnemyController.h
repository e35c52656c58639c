// Brings the enemies that a level names for a spin.
#pragma once

#include <string>
#include <vector>

#include "foundation/ui/SceneSingleton.h"
#include "lucky/fight/BlockEnemy.h"
#include "lucky/rules/PropType.h"

namespace Orvane::Game::Lumbrell::Lucky {

class EnemyController : public SceneSingleton<EnemyController> {
public:
    // Places the enemies of the spin that begins, and hides all until the reels stop.
    static void OnSpin();
    // A random point around the avatar, half the screen's width away or a little more.
    static Vec2 GetAroundRandomPosition();
    // A new enemy of a kind; nothing for any other type.
    static Ref<BlockEnemy> GetBlockEnemy(PropType kind);

    // Empties the list of enemies that are kept at hand.
    static void Reset() { blockEnemyCache.clear(); }
    // Adds an enemy to that list; an empty handle is ignored.
    static void AddSelectedProp(const Ref<BlockEnemy> &enemy);
    // Takes an enemy out of it.
    static void Remove(const Ref<BlockEnemy> &enemy) { std::erase(blockEnemyCache, enemy); }

    static inline std::vector<Ref<BlockEnemy>> blockEnemyCache;
    // Template paths.
    std::string enemyVillagerObj, enemyRobberObj, enemyOrcObj;

    FIELDS(enemyVillagerObj, enemyRobberObj, enemyOrcObj)
};

}  // namespace Orvane::Game::Lumbrell::Lucky
