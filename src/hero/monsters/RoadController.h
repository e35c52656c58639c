// The road of a level that scrolls along one axis. Its sides are solid, and it jumps after the hero.
#pragma once

#include "foundation/ui/SceneSingleton.h"
#include "hero/data/LevelTypes.h"

namespace Orvane::Game::Lumbrell::Hero {

class RoadController : public LazySingleton<RoadController> {
public:
    static constexpr std::string_view Template = "RoadController", ParentName = "background";

    // Lays a road in place of the present one, and tells the camera along which axes to follow.
    void Show(MapType map, RoadType road);
    // Once a second: moves on by whole segments when the hero is far from its middle.
    void Frame() override;

    MapType mapType = MapType::Free;
    RoadType roadType = RoadType::Empty;

private:
    // Seconds since the last look at the hero.
    float lifeTime = 0;
};

}  // namespace Orvane::Game::Lumbrell::Hero
