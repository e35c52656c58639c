// The ground, which looks endless because it jumps after the hero.
#pragma once

#include "engine/draw.h"
#include "foundation/ui/SceneSingleton.h"
#include "hero/data/LevelTypes.h"

namespace Orvane::Game::Lumbrell::Hero {

class GroundTileController : public SceneSingleton<GroundTileController> {
public:
    // Lays the scene's own ground.
    void Created() override;
    // Lays a ground in place of the present one.
    void Show(GroundTileType groundTileType);
    // Puts the middle of the ground under the hero, in whole units. Its pattern stays where it is in the world.
    static void ResetMap();

    // What jumps, with the edge on it; the part of that which the later grounds turn; the ground that shows.
    Ref<Object> tf_ground, tf_groundMain;
    Ref<Sprite> defaultGroundTileObj;

    FIELDS(tf_ground, tf_groundMain, defaultGroundTileObj)

private:
    // Shifts the picture so that its pattern lies on the world's own grid.
    void AlignPattern();
};

}  // namespace Orvane::Game::Lumbrell::Hero
