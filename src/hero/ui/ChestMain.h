// A chest whose lid opens with light and sound: the template "HeroChest" of treasure boxes.
#pragma once

#include <functional>

#include "engine/animator.h"
#include "engine/draw.h"

namespace Orvane::Game::Lumbrell::Hero {

class ChestMain : public Component {
public:
    // Opens a closed lid and closes an open one; nothing while it moves.
    void ToggleOpen();
    // Whether the lid rests open.
    bool IsOpened() const { return isOpen && !isMoving; }
    // Lets what carries the chest shake, grow to a scale and move to a place; then toggles the lid and calls back.
    void Present(const Ref<Object> &carrier, float scale, Vec3 place, std::function<void()> arrived);
    // The end of the lid's clip.
    void OnLidRested() { isMoving = false; }

    Ref<Animator> animator;
    Ref<Particles> sparks;

    FIELDS(animator, sparks)
    METHODS(OnLidRested)

private:
    bool isOpen = false, isMoving = false;
};

}  // namespace Orvane::Game::Lumbrell::Hero
