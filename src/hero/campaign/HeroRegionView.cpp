/*
 * Puts a region's levels into its cities and joins neighbours with dotted curves. Display goes
 * through the levels in order and DrawPaths lays the dots, while `index` runs on across all paths
 * so that they light up as one chain.
 */
#include "hero/campaign/HeroRegionView.h"

#include <ranges>

#include "hero/battle/HeroResController.h"
#include "hero/campaign/BezierUtils.h"
#include "hero/campaign/HeroPathPointView.h"

namespace Orvane::Game::Lumbrell::Hero {

COMPONENT_NAMED(HeroRegionView, "Hero.HeroRegionView");

namespace {
constexpr float DotGap = 16, DotSeconds = 0.1f;
}

void HeroRegionView::Display(const std::vector<HeroLevel> &levels) {
    index = 0;
    for (size_t place = 0; place < levels.size(); ++place) {
        const HeroLevel &level = levels[place];
        if (level.lv == LevelWithTips) (level.status < 1 ? obj_tip1 : obj_tip2)->SetActive(true);
        // The map needs at least as many cities as there are levels, or `at` throws.
        regionCities.at(place)->LoadData(level);
        if (place == 0) continue;
        // Places on the map, not on the screen: the dialog is still growing.
        DrawPaths(regionCities[place]->object->LocalPosition(), regionCities[place - 1]->object->LocalPosition(),
                  level.locked < 1);
    }
}

void HeroRegionView::DrawPaths(Vec2 start, Vec2 end, bool isSuccessed) {
    const float distance = Distance(start, end);
    // The middle of the line, moved by half its length along both axes, bends the curve: from
    // (100, 0) to (0, 0) it is (100, 50).
    const Vec2 control = (start + end + Vec2{distance, distance}) * 0.5f;
    const std::vector<Vec2> points = BezierUtils::GetBeizerList(start, control, end, int(distance / DotGap));
    // Backwards, so that the dots run from the earlier city to the later one.
    for (const Vec2 point : points | std::views::reverse) {
        const Ref<Object> dot = HeroResController::GetPathPoint(isSuccessed);
        dot->SetParent(tf_root, false);
        dot->SetLocalPosition(point);
        dot->SetFirstSibling();
        // Not reset between paths: after 6 dots the next path begins to light up at 0.7 seconds.
        ++index;
        if (isSuccessed) dot->Get<HeroPathPointView>()->Play(float(index) * DotSeconds);
    }
}

}  // namespace Orvane::Game::Lumbrell::Hero
