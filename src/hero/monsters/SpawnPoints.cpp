#include "hero/monsters/SpawnPoints.h"

#include <optional>

#include "engine/time.h"
#include "foundation/util/AppConstant.h"
#include "hero/battle/PlayerController.h"
#include "hero/data/HeroLevel.h"
#include "hero/monsters/BlockFormationMonster.h"

namespace Orvane::Game::Lumbrell::Hero {

namespace {

using enum DirectionType;

constexpr float SideRange = 0.6f, BandDepth = 3;

// Ranges of distances, the lowest and the highest: from a ring's middle; further where the hero looks; for a group.
constexpr Vec2 InsideRing{6, 9}, AheadOfHero{1, 3}, RoomForGroup{4, 8};
// The most whole units beyond the upper or lower edge, and beyond the left or right one.
constexpr int MostBeyondTop = 4, MostBeyondSide = 3;

// A random number of a range.
float Draw(Vec2 range) { return Random::Range(range.x, range.y); }

// Each direction that crosses the view, and the one whose band it ends in.
constexpr std::pair<DirectionType, DirectionType> Opposites[] = {{Top_To_Bottom, Bottom_To_Top},
                                                                 {TopLeft_To_BottomRight, BottomRight_To_TopLeft},
                                                                 {TopRight_To_BottomLeft, BottomLeft_To_TopRight}};

// The band in which a crossing begins, measured from the hero.
std::optional<Area> BandOf(DirectionType dir) {
    const float x = AppConfig::screenX;
    const float y = AppConfig::screenY;
    switch (dir) {
    case Top_To_Bottom: return Area{-x / 2, y, x / 2, y + BandDepth};
    case TopLeft_To_BottomRight: return Area{-x - BandDepth, y, -x, y + BandDepth};
    case TopRight_To_BottomLeft: return Area{x, y, x + BandDepth, y + BandDepth};
    case Bottom_To_Top: return Area{-x / 2, -y, x / 2, -y + BandDepth};
    case BottomLeft_To_TopRight: return Area{-x - BandDepth, -y - BandDepth, -x, -y};
    case BottomRight_To_TopLeft: return Area{x, -y - BandDepth, x + BandDepth, -y};
    default: return {};
    }
}

// A random point of the world in a band.
Vec2 PointIn(const Area &band) {
    const Vec2 offset{Random::Range(band.left, band.right), Random::Range(band.bottom, band.top)};
    return PlayerController::Position().xy() + offset;
}

// The side itself if it is one of two, else one of them at random.
DirectionType OneOf(DirectionType dir, DirectionType one, DirectionType other) {
    if (dir == one || dir == other) return dir;
    return Random::Range(0, 2) == 1 ? one : other;
}

// The side that the level's map makes of a direction.
DirectionType SideOnMap(DirectionType dir) {
    if (HeroLevel::MapType() == MapType::UpDown) return OneOf(dir, Top, Bottom);
    if (HeroLevel::MapType() == MapType::LeftRight) return OneOf(dir, Left, Right);
    return dir == Empty ? Random::Pick<DirectionType>({Bottom, Right, Top, Left}) : dir;
}

}  // namespace

Vec2 SpawnPoints::GetFormationDirection(BlockFormationType formationType, DirectionType dir) {
    if (dir <= Right) return GetFourDirectionsPosition(formationType, dir, SideRange);
    const std::optional<Area> band = BandOf(dir);
    return band ? PointIn(*band) : Vec2();
}

Vec2 SpawnPoints::GetFourDirectionsPosition(BlockFormationType formationType, DirectionType dir, float range) {
    if (const Ref<Object> ring = BlockFormationMonster::GetObstacleEnemyParent()) {
        const float radius = Draw(InsideRing);
        return ring->Position().xy() + Turn({radius, 0}, Random::Range(0.f, 360.f));
    }
    const DirectionType side = SideOnMap(dir);
    if (side == Around) return GetAroundRandomPosition();
    if (side < Top || side > Right) return {};

    const bool isUpright = side == Top || side == Bottom;
    const float along = Random::Range(-range, range) * (isUpright ? AppConfig::screenX : AppConfig::screenY);
    float away = isUpright ? AppConfig::screenY : AppConfig::screenX;
    away += float(Random::Range(1, (isUpright ? MostBeyondTop : MostBeyondSide) + 1));
    if (PlayerController::DirectionType() == side) away += Draw(AheadOfHero);
    if (formationType == BlockFormationType::Group) away += Draw(RoomForGroup);
    if (side == Bottom || side == Left) away = -away;
    return PlayerController::Position().xy() + (isUpright ? Vec2{along, away} : Vec2{away, along});
}

Vec2 SpawnPoints::GetAroundRandomPosition() {
    const float degrees = float(Random::Range(0, 360));
    return PlayerController::Position().xy() + Turn({AppConfig::screenY + Random::Value(), 0}, degrees);
}

Vec2 SpawnPoints::GetFormationDirectionVector(DirectionType dir) {
    for (const auto &[one, other] : Opposites) {
        if (dir != one && dir != other) continue;
        const Vec2 start = PointIn(*BandOf(dir));
        return (PointIn(*BandOf(dir == one ? other : one)) - start).Normalised();
    }
    return {};
}

}  // namespace Orvane::Game::Lumbrell::Hero
