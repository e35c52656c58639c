// The coloured edge by which a sprite shows that it was hit or is frozen.
#pragma once

#include <functional>

#include "engine/draw.h"
#include "engine/tween.h"

namespace Orvane::Game::Lumbrell {

// Works on the sprite of its own object, or else on all parts of the figure at or below it.
class SpriteOutliner : public Component {
public:
    using Done = std::function<void(bool)>;

    // Icy until so many seconds are over, counted in whole ones; then the callback hears true.
    void OnFrozen(float duration, Done callback);
    // One flash, after so many seconds. Frozen sprites don't flash, and nobody is called back.
    void BeAttack(float duration, Done callback = {});
    // One flash in magenta, after so many seconds.
    void BeSpeedDown(float duration, Done callback = {});
    // A little redder with each call.
    void DOFade();

    // Whether it is icy now.
    bool IsFrozen() const { return isFrozen; }
    // Begins without an edge.
    void Created() override;
    // Thaws and loses its edge.
    void Disabled() override;

    // The edge's width in pixels.
    float width = 6;

    FIELDS(width)

private:
    // What gets the edge; a figure may have changed its parts since the last time.
    std::vector<Ref<Sprite>> Sprites() const;
    // Fades an edge in after a delay and takes it away.
    void Flash(Colour colour, float delay);
    // Sets the edge; a clear one is not drawn.
    void SetColour(Colour colour);
    // Fades an edge in, in place of the fade before.
    Tween FadeIn(Colour colour, float alpha);
    // Counts the frost down and ends it.
    Routine Thaw();

    Tween fade;
    Done callback;
    float duration = 0, a = 0;
    bool isFrozen = false;
};

}  // namespace Orvane::Game::Lumbrell
