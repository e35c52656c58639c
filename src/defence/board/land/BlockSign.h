// The arrow on a cell of the enemies' road.
#pragma once

#include "data/modes/BoardTypes.h"
#include "engine/animator.h"
#include "engine/draw.h"

namespace Orvane::Game::Lumbrell {

class BlockSign : public Component {
public:
    // Points in a direction after a delay.
    void Play(float delay, DirectionType towards);
    // Points nowhere.
    void Reset() { PlayAnimator("idle"); }
    // Fires a trigger at plain speed.
    void PlayAnimator(std::string_view trigger);

    Ref<Animator> animator;
    // The number of its step, which players don't see.
    Ref<Label> text;
    DirectionType direction{};

    FIELDS(animator, text, direction)
};

}  // namespace Orvane::Game::Lumbrell
