// Small figures that work on menus. They move while the game stands still.
#pragma once

#include "engine/animator.h"

namespace Orvane::Game::Lumbrell {

class UIOfficer : public Component {
public:
    // Moves on unscaled time.
    void FirstFrame() override { animator->unscaled = true; }
    // Plays a clip, the faster the higher its level.
    void PlayAnimator(std::string_view trigger, float speed);
    // Shows or hides the button that dismisses it, if it has one.
    void OnShowMenu();
    // Hides it.
    void OnFire();

    Ref<Animator> animator;
    Ref<Object> fireObj;
    int level = 1;

    FIELDS(animator, fireObj, level)
    METHODS(OnShowMenu, OnFire)
};

class UIArtisan : public UIOfficer {
public:
    // Begins to work at a pace of his own.
    void FirstFrame() override;

protected:
    // The clip of his work.
    virtual std::string_view Work() const { return "working"; }
};

class UICarpenter : public UIArtisan {
protected:
    // He mostly saws.
    std::string_view Work() const override;
};

}  // namespace Orvane::Game::Lumbrell
