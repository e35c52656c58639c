/*
 * Follows its parent's x, but stops where half would leave the camera's view: with edges at -3 and
 * 3 and a half of 1, it stays within -2 and 2.
 */
#include "miner/scenery/StaysInView.h"

#include "engine/draw.h"

namespace Orvane::Game::Lumbrell::Miner {

COMPONENT_NAMED(StaysInView, "Miner.StaysInView");

void StaysInView::LateFrame() {
    const Ref<Camera> camera = Camera::Main();
    const Ref<Object> above = object->Parent();
    if (!camera || !above) return;
    const Area view = camera->View();
    const Vec3 place = Position();
    SetPosition({Clamp(above->Position().x, view.left + half, view.right - half), place.y, place.z});
}

}  // namespace Orvane::Game::Lumbrell::Miner
