/*
 * Keeps a road under the hero on levels bound to one axis. Show settles which road a level means,
 * sets the camera's axes and replaces the old road by a new child of this object. Frame then
 * shifts the whole object along the map's axis, so one stretch of road serves for any distance.
 */
#include "hero/monsters/RoadController.h"

#include "engine/time.h"
#include "foundation/util/Utils.h"
#include "hero/battle/FollowCamera.h"
#include "hero/battle/PlayerController.h"

namespace Orvane::Game::Lumbrell::Hero {

COMPONENT_NAMED(RoadController, "Hero.RoadController");

namespace {

using enum RoadType;

constexpr float LookSeconds = 1, FarFromMiddle = 90;
// Whole numbers of segments: those of water and fire are 5.4 units long, the others 4.8.
constexpr float Jump = 96, WaterAndFireJump = 97.2f;

// The road that a level's two columns mean; Empty for none.
RoadType RoadFor(MapType map, RoadType road) {
    constexpr int Looks = 4;
    // A free map without a road stays bare, but one that names a road gets it. On the other maps a
    // missing road becomes one of four looks, counted from the normal one.
    if (road == Empty && map == MapType::Free) return Empty;
    if (road == Empty)
        return RoadType(int(map == MapType::UpDown ? UpDownRoadNormal : LeftRightRoadNormal) + Random::Range(0, Looks));
    const bool isUpDown = road >= UpDownRoadNormal && road <= UpDownRoadFire;
    const bool isLeftRight = road >= LeftRightRoadNormal && road <= LeftRightRoadFire;
    return isUpDown || isLeftRight ? road : LeftRightRoadTree;
}

}  // namespace

void RoadController::Show(MapType map, RoadType road) {
    const Ref<FollowCamera> camera = FollowCamera::Get();
    // Without a camera the present road and map stay as they are.
    if (!camera) return;
    mapType = map;
    roadType = RoadFor(map, road);
    camera->followHorizontal = map != MapType::UpDown;
    camera->followVertical = map != MapType::LeftRight;
    Utils::DestoryChilds(Ref(object));
    if (roadType != Empty) Instantiate(EnumName(roadType), object);
}

void RoadController::Frame() {
    lifeTime += Time::Delta();
    if (lifeTime <= LookSeconds) return;
    lifeTime = 0;
    // The jump is longer than the limit, so the road does not swing back: a hero 91 ahead is 5
    // behind the middle after a jump of 96.
    const Vec2 toHero = (PlayerController::Position() - Position()).xy();
    if (mapType == MapType::Free || toHero.Length() <= FarFromMiddle) return;
    const bool isWaterOrFire = roadType == UpDownRoadWater || roadType == UpDownRoadFire ||
                               roadType == LeftRightRoadWater || roadType == LeftRightRoadFire;
    // 96 is 20 segments of 4.8 and 97.2 is 18 of 5.4, so the pattern meets itself and the shift
    // does not show.
    const float jump = isWaterOrFire ? WaterAndFireJump : Jump;
    if (mapType == MapType::LeftRight) object->Translate({std::copysign(jump, toHero.x), 0});
    else object->Translate({0, std::copysign(jump, toHero.y)});
}

}  // namespace Orvane::Game::Lumbrell::Hero
