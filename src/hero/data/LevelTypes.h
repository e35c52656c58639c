// The kinds of region, ground and boss skill that level rows store.
#pragma once

#include "engine/fields.h"

namespace Orvane::Game::Lumbrell::Hero {

ENUM(RegionType, ShiWaiTaoYuan = 0, JiZhou, YanZhou, YuZhou, YongZhou, YangZhou, JingZhou, XuZhou, QingZhou, YouZhou,
     RegionEnd)
ENUM(GroundTileType, TileMain = 0, Tile1, Tile2, Tile3, Tile4, Tile5, Tile6, Tile7, Tile8, Tile9, Tile10, Tile11,
     Tile12)
ENUM(MapType, Free = 0, UpDown, LeftRight)
ENUM(RoadType, Empty = 0, UpDownRoadNormal = 11, UpDownRoadTree, UpDownRoadWater, UpDownRoadFire,
     LeftRightRoadNormal = 61, LeftRightRoadTree, LeftRightRoadWater, LeftRightRoadFire)
ENUM(HeroBossSkillType, Empty = 0, Onrush = 1, ShooterAxe3 = 11, ShooterAxe6, ShooterAxe9, ShooterFireball3 = 21,
     ShooterFireball6, ShooterFireball9)

// The line along which a row's boxes lie: the tens are the side, the ones the gap. The spawner reads the number, so
// Left3 and Left4 don't go left; rows write 13 and 14 for that.
ENUM(DroppedBoxDirectionType, Empty = -1, Left1 = 11, Left2 = 12, Left3 = 23, Left4 = 34, Left5 = 15, Left6 = 16,
     Right1 = 21, Right2, Right3, Right4, Right5, Right6, Top1 = 31, Top2, Top3, Top4, Top5, Top6, Bottom1 = 41,
     Bottom2, Bottom3, Bottom4, Bottom5, Bottom6)

}  // namespace Orvane::Game::Lumbrell::Hero
