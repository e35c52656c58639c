/*
 * Draws an epidemic as random points on a disc, as many as fit the infected share of the people.
 * Show empties the chart, fills it at once and starts a timer that tops it up. resultList counts
 * the points drawn, so it has to be cleared together with the point objects.
 */
#include "court/ui/crisis/PlagueInfoController.h"

#include <algorithm>
#include <cmath>
#include <numbers>

#include "court/events/PlagueController.h"
#include "court/ui/crisis/PointChart.h"
#include "court/ui/kit/Stats.h"
#include "engine/time.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

COMPONENT_NAMED(PlagueInfoController, "ZurezaDeru.PlagueInfoController");

void PlagueInfoController::Show() {
    SetActive(true);
    object->SetLastSibling();
    // Ends the timer of an earlier opening, which would otherwise run on beside the new one.
    StopAll();
    BaseController::DestoryChilds(PointFather);
    resultList.clear();
    DrawPoints();
    Every(1, 1, [this] { DrawPoints(); });
}

void PlagueInfoController::DrawPoints() {
    constexpr float PointsForAll = 2000, Radius = 2, PixelsPerUnit = 160;
    // With 50 infected among 1,000 people this is 50 * 2000 / 1000 = 100 points.
    const int wanted =
        ToInt(Stats::Share(PlagueController::NumOfInfectedPopul * PointsForAll, PlagueController::totalPopul));
    // Points are only added: when the infected become fewer, the chart stays as it is until the
    // next Show.
    while (int(resultList.size()) < std::min(wanted, int(PointsForAll))) {
        // The root spreads the points evenly over the area: a random 0.25 gives distance 1, and
        // that inner half of the radius holds a quarter of the disc.
        const float distance = Radius * std::sqrt(Random::Value());
        const float angle = 2 * std::numbers::pi_v<float> * Random::Value();
        const Vec2 point{distance * std::cos(angle), distance * std::sin(angle)};
        resultList.push_back(point);
        Instantiate(PointChart::Template, PointFather)->SetLocalPosition(point * PixelsPerUnit);
    }
}

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
