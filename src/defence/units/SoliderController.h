// Sends the player's soldiers onto the board, and hands out the depths by which crowds are drawn.
#pragma once

#include <vector>

#include "defence/board/BaseBlock.h"
#include "foundation/ui/SceneSingleton.h"

namespace Orvane::Game::Lumbrell::Defence {

class BlockSoldier;

class SoliderController : public SceneSingleton<SoliderController> {
public:
    // Sends soldiers to a place, from which they guard the tiles of an idiom.
    static void SoliderCreate(int idiom_id, int num, Vec3 end);
    // Sends soldiers to a tile.
    static void SoliderCreate(const Ref<BaseBlock> &character, int num);
    // Lets the soldiers of an idiom stand as mere figures.
    static void SoliderReturn(int idiom_id);
    // Destroys a unit.
    static void SoliderDeath(const Ref<BaseBlock> &block) { block->OnDeath(); }
    // Sets the counters of a battle back.
    static void Reset();

    // ---- Each gives its counter's next value
    // Ever nearer, and ever farther, for guards.
    static int SortingZClose() { return _sortingZclose -= DepthStep; }
    static int SortingZRemote() { return _sortingZremote += DepthStep; }
    // Ever nearer, and ever farther, for enemies.
    static int SortingZCloseEnemy() { return _sortingZclose_enemy -= DepthStep; }
    static int SortingZCloseEnemyDown() { return _sortingZclose_enemy_Down += DepthStep; }
    // Round and round from 1 to 16.
    static int SoliderSortingLayerIndex() { return NextLayer(_soliderSortingLayerIndex); }
    static int RobberSortingLayerIndex() { return NextLayer(_robberSortingLayerIndex); }
    // A running number.
    static int Index() { return _index += IndexStep; }

    // Lets the enemies' depths go on from a value.
    static void SetSortingZCloseEnemy(int depth) { _sortingZclose_enemy = depth; }
    static void SetSortingZCloseEnemyDown(int depth) { _sortingZclose_enemy_Down = depth; }

private:
    static constexpr int DepthStep = 5, IndexStep = 32, Layers = 16;
    // Counts a layer on.
    static int NextLayer(int &layer) { return layer = layer % Layers + 1; }

    std::vector<Ref<BlockSoldier>> solidersList;
    static inline int _sortingZclose_enemy = 0, _sortingZclose_enemy_Down = 10, _sortingZclose = 1000,
                      _sortingZremote = 1, _soliderSortingLayerIndex = 1, _robberSortingLayerIndex = 1, _index = 0;
};

}  // namespace Orvane::Game::Lumbrell::Defence
