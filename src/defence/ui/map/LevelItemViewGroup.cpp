/*
 * Builds a stretch of road once, then reuses it for other levels by moving it and renumbering its
 * cities. RoadAt is the one formula behind the road's points, the cities and the trees, so they
 * stay aligned. Created makes the views and clouds that UpdateData later fills, and Leap shifts
 * position and index together before it calls UpdateData.
 */
#include "defence/ui/map/LevelItemViewGroup.h"

#include <algorithm>
#include <cmath>
#include <optional>

#include "empire/army/DefenseLevel.h"
#include "empire/records/EmpCity.h"
#include "engine/time.h"

namespace Orvane::Game::Lumbrell::Defence {

COMPONENT_NAMED(LevelItemViewGroup, "Defence.LevelItemViewGroup");

namespace {
constexpr int CitiesPerBend = 5, PointsPerCity = 12, CitiesPerCloud = 4, TreesPerCity = 7, KingsPerLeap = 5;
constexpr float Swing = 2.4f, HalfWidth = 5.2f, Clearance = 1.9f;
}  // namespace

// City 0 lies at -20.9 and city 19 at 20.9, half a spacing inside each end. The bend repeats every
// 5 cities and a stretch has 20, so one stretch's end meets the next one's start without a kink.
// Levels must stay a multiple of CitiesPerBend.
Vec2 LevelItemViewGroup::RoadAt(float cities) {
    return {Swing * std::sin(cities * 2 * Pi / CitiesPerBend), (cities + 0.5f) * Spacing - Height / 2};
}

void LevelItemViewGroup::Created() {
    // The line starts two cities before the first and ends where the next stretch has its first
    // city, so neighbours overlap and leave no gap.
    for (const Ref<Line> &road : roads)
        for (int point = -2 * PointsPerCity; point <= Levels * PointsPerCity; ++point)
            road->points.push_back(RoadAt(float(point) / PointsPerCity));
    for (int city = 0; city < Levels; ++city) {
        const Vec2 place = RoadAt(float(city));
        views.push_back(Make<LevelItemView>("DefenceMapCity", object));
        views.back()->object->SetLocalPosition(place);
        PlantTrees(city);
        // Cities 3, 7, 11, 15 and 19 get a cloud, on the side away from the road's bend.
        if (city % CitiesPerCloud != CitiesPerCloud - 1) continue;
        clouds.push_back(Instantiate("DefenceMapCloud", object));
        clouds.back()->SetLocalPosition({place.x > 0 ? -HalfWidth : HalfWidth, place.y});
    }
}

void LevelItemViewGroup::PlantTrees(int city) {
    for (int i = 0; i < TreesPerCity; ++i) {
        const float along = float(city) + Random::Range(-0.5f, 0.5f), x = Random::Range(-HalfWidth, HalfWidth);
        const Vec2 place{x, RoadAt(along).y};
        // A tree too near the road or the city is dropped, not tried again, so seven is the upper
        // limit for a city.
        if (std::abs(x - RoadAt(along).x) < Clearance || std::abs(x - RoadAt(float(city)).x) < Clearance) continue;
        const Ref<Sprite> tree = Make<Sprite>("DefenceMapTree", object);
        tree->picture = Random::Pick(trees);
        // The lower a tree stands, the nearer it is.
        tree->object->SetLocalPosition({place, along / Levels});
    }
}

void LevelItemViewGroup::UpdateData() {
    if (index < 0) return;
    const int held = ZurezaDeru::EmpCity::GetControlCity().count;
    // Cities held count as levels won, even if the recorded best is lower.
    const int best = std::max(DefenseLevel::DefBestLevelId(), held);
    int level = index;
    for (const Ref<LevelItemView> &view : views) {
        // Levels count from 1 and index is the number before them: index 20 shows levels 21 to 40.
        const std::optional<ZurezaDeru::EmpCity> city = ZurezaDeru::EmpCity::GetCity(++level);
        // The road goes on beyond the last city.
        view->SetActive(city.has_value());
        if (!city) continue;
        view->BindData(best, level, true, city->name);
        view->ShowMarks(level <= held, level == held + 1);
    }
    for (const Ref<Object> &cloud : clouds) {
        const float size = Random::Range(1.2f, 1.8f);
        cloud->SetLocalScale({Random::Range(0, 2) == 0 ? -size : size, size, size});
    }
}

void LevelItemViewGroup::Leap(int direction) {
    // Two stretches lie 44 apart, so a leap of 88 lands just beyond the other one. Its index moves
    // by 40 to match: levels 1 to 20 become 41 to 60.
    object->Translate({0, float(direction) * 2 * Height});
    index += direction * 2 * Levels;
    king_index += direction * KingsPerLeap;
    UpdateData();
}

}  // namespace Orvane::Game::Lumbrell::Defence
