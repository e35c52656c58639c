// The burst where an enemy runs against a tile.
#pragma once

#include "data/modes/BoardTypes.h"
#include "engine/draw.h"
#include "foundation/ui/SceneSingleton.h"

namespace Orvane::Game::Lumbrell::Defence {

class CharacterEffectController : public SceneSingleton<CharacterEffectController> {
public:
    // Plays it a little ahead of a place, turned to the direction.
    static void Play(DirectionType direction, Vec2 pos);

    Ref<Object> root;
    Ref<Particles> effect;

    FIELDS(root, effect)
};

}  // namespace Orvane::Game::Lumbrell::Defence
