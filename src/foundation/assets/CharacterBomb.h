// A character of an idiom that flies as a bomb.
#pragma once

#include <functional>

#include "engine/draw.h"

namespace Orvane::Game::Lumbrell::Defence {

class CharacterBomb : public Component {
public:
    // Flies at `tm` units a second to where the target stands now, does its damage there and goes back to the pool.
    // The bombs of index 0 and 1 dip on their way, later ones rise.
    void MoveToTarget(int index, const Ref<Component> &target, float atk, float tm);
    // Flies to a point, bursts without harm and is gone.
    void MoveToTarget(Vec3 end);

    Ref<Label> word;

    FIELDS(word)

private:
    // Flies along a curve whose middle is moved by `bend`, and explodes at its end.
    void Fly(Vec3 end, Vec2 bend, float speed, std::function<void()> arrived);
};

}  // namespace Orvane::Game::Lumbrell::Defence
