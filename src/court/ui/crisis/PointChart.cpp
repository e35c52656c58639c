/*
 * Activates a point and places it on the plane of x and z, passing y as depth.
 */
#include "court/ui/crisis/PointChart.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

COMPONENT_NAMED(PointChart, "ZurezaDeru.PointChart");

void PointChart::Show(float x, float y) {
    SetActive(true);
    object->SetLocalPosition({x, 0, y});
}

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
