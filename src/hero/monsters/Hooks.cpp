// How monsters and the ground answer the battle.
#include "hero/battle/BattleHooks.h"
#include "hero/data/DataHooks.h"
#include "hero/monsters/BlockFlyWeaponArrow.h"
#include "hero/monsters/BlockMonsterBoss.h"
#include "hero/monsters/GroundTileController.h"
#include "hero/monsters/LandformController.h"
#include "hero/monsters/MonstersController.h"
#include "hero/monsters/RoadController.h"
#include "hero/monsters/SpawnPoints.h"

namespace Orvane::Game::Lumbrell::Hero {

namespace {

// Calls the boss.
void CreateBoss() { MonstersController::Get()->CreateBoss(); }

// The boss, as the battle knows him.
Ref<BaseHeroBlock> Boss() { return BlockMonsterBoss::Boss(); }

// Where a single monster enters from a side.
Vec3 EntryPoint(DirectionType side) { return SpawnPoints::GetFormationDirection(BlockFormationType::Empty, side); }

// Lets an arrow burst.
void ExplodeArrow(const Ref<Object> &arrow, Vec3 place) {
    if (const Ref<BlockFlyWeaponArrow> block = arrow->Get<BlockFlyWeaponArrow>()) block->ShootingCompleted(place);
}

// Lays a ground with its decorations.
void ShowGround(GroundTileType type) {
    GroundTileController::Get()->Show(type);
    LandformController::Get()->Show(type);
}

// Lays a road.
void ShowRoad(MapType map, RoadType road) { RoadController::Get()->Show(map, road); }

}  // namespace

FILL(MonsterHooks::init, MonstersController::Init);
FILL(MonsterHooks::stop, MonstersController::Stop);
FILL(MonsterHooks::createBoss, CreateBoss);
FILL(MonsterHooks::boss, Boss);
FILL(MonsterHooks::entryPoint, EntryPoint);
FILL(MonsterHooks::resetMap, GroundTileController::ResetMap);
FILL(MonsterHooks::explodeArrow, ExplodeArrow);
FILL(SceneryHooks::showGround, ShowGround);
FILL(SceneryHooks::showRoad, ShowRoad);

}  // namespace Orvane::Game::Lumbrell::Hero
