#include "miner/scenery/Strata.h"

#include <cmath>

#include "engine/format.h"
#include "miner/core/MapsController.h"

namespace Orvane::Game::Lumbrell::Miner {

COMPONENT_NAMED(Strata, "Miner.Strata");

namespace {

// The picture of a stratum; after the last one they begin again.
std::string Picture(int stratum) {
    constexpr int Count = 8;
    return Format("strata_{0}", stratum % Count + 1);
}

}  // namespace

void Strata::LateFrame() {
    const Ref<Camera> camera = Camera::Main();
    if (!camera || !present || !next) return;
    const float height = camera->Position().y, depth = MapsController::DepthOf(height) / rows;
    const int stratum = int(depth);
    // The last third of a stratum turns into the next.
    const float turning = Clamp01((depth - float(stratum)) * 3 - 2);
    present->picture = Picture(stratum);
    next->picture = turning > 0 ? Picture(stratum + 1) : "";
    next->colour.a = turning;
    // Pictures repeat after this many units, so the layer never has to go further.
    const float tile = Pictures::Size(present->picture).y / 100 * object->LocalScale().y;
    const Vec3 place = object->LocalPosition();
    object->SetLocalPosition({place.x, std::fmod(-height * share, tile) - tile / 2, place.z});
}

}  // namespace Orvane::Game::Lumbrell::Miner
