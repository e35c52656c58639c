// Turns the level's enemy rows into monsters, formations, treasure carriers, boxes and, at the end, the boss.
#pragma once

#include <deque>
#include <map>

#include "foundation/ui/SceneSingleton.h"
#include "hero/monsters/BlockMonsterTreasure.h"

namespace Orvane::Game::Lumbrell::Hero {

class MonstersController : public SceneSingleton<MonstersController> {
public:
    // Spawns the plain monsters of the present wave.
    void Frame() override;

    // The run begins.
    static void Init();
    // The run is over: no formation, carrier or box is released any more.
    static void Stop();
    // Plans the level's formations and boxes, and starts releasing them.
    void LoadData();
    // Forgets the carriers and boxes that wait.
    void Clean();

    // Sends one plain monster of a row; nothing for a kind that is none.
    Ref<BaseHeroBlock> CreateMonster(const HeroLevelEnemy &row);
    // Queues a row's carriers, unless its wave has had some.
    void CheckTreasureBox(const HeroLevelEnemy &row);
    // Sends the carrier that has waited longest.
    void CreateTreasureBox();
    // Plans a row's boxes.
    void CheckDroppedBox(const HeroLevelEnemy &row);
    // Lays the boxes of one random row for each wave that has begun.
    void CreateDroppedBox();
    // Builds the level's fence, and lets its boss drop in.
    void CreateBoss();

    // Plain monsters made so far; it ends their names.
    int createNum = 0;
    // Plain monsters come from the object pool.
    bool isCache = false;
    // The present wave.
    HeroLevelEnemy::Rows levelEnemies;
    // By the start of their wave: how many carriers were queued, and the boxes that are still to come.
    std::map<int, int> dicTreasureBox;
    std::map<int, std::vector<DroppedBox>> dicDroppedBox;
    std::deque<TreasureBoxData> queueTreasureBox;

    FIELDS(createNum, isCache)

private:
    // Counts a frame for a row, and sends a monster when its frequency says so.
    void Tick(HeroLevelEnemy &row, int max);
    // Every second or two: one formation, one carrier and some boxes, if they are due.
    Routine CreateSpecials();
    // Builds the level's fence.
    static void CreateStone();

    // Seconds since the wave was last read.
    float deltaTime = 0;
    // The rows with boxes so far; their boxes share this number as a key.
    int boxRows = 0;
};

}  // namespace Orvane::Game::Lumbrell::Hero
