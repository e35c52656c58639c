// Explosions, for every mode.
#pragma once

#include <string>
#include <vector>

#include "foundation/assets/ObjectPool.h"
#include "foundation/ui/SceneSingleton.h"

namespace Orvane::Game::Lumbrell {

// The base scene brings it along; without it there are no explosions, and every call gives nothing.
class BombEffects : public SceneSingleton<BombEffects> {
public:
    // The small explosion at a place of the world. It goes back to the pool by itself after 3 seconds.
    static Ref<Object> PlayBomb(Vec3 position);
    // A new explosion, from 0 (small) to 3, for the caller to place. It plays at once, and is gone after 4 seconds
    // unless the caller switches it off before.
    static Ref<Object> GetBombEffect(int number);
    // Gives that effect at a place of the world.
    static Ref<Object> GetBombEffect(int number, Vec3 position);
    // Switches an explosion off and keeps it for PlayBomb.
    static void RecycleBomb(const Ref<Object> &effect);

    // Template paths.
    std::vector<std::string> bombEffectsObj{"BombEffect0", "BombEffect1", "BombEffect2", "BombEffect3"};
    // Ends the names of new explosions; who makes cannon balls counts it up.
    static inline int index_bomb = 0;

    FIELDS(bombEffectsObj)

private:
    Parked<Object> queBombs;
};

}  // namespace Orvane::Game::Lumbrell
