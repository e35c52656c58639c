/*
 * Draws a coloured edge by writing an outline width and colour into sprites, and animates it
 * through one shared tween. A hit or a slow-down gives a delayed flash that clears itself; a
 * freeze holds an icy edge until a countdown clears it and calls back. While the frozen flag is
 * up, flashes are refused, and a new fade kills the one before.
 */
#include "foundation/ui/SpriteOutliner.h"

#include "engine/figure.h"

namespace Orvane::Game::Lumbrell {

COMPONENT(SpriteOutliner);

namespace {
constexpr Colour Ice{0, 0.9f, 1}, White{1, 1, 1}, Magenta{1, 0, 1};
}

void SpriteOutliner::Created() { SetColour(Palette::Clear); }

std::vector<Ref<Sprite>> SpriteOutliner::Sprites() const {
    const Ref<Sprite> own = Get<Sprite>();
    // An own sprite without a picture counts as absent, and the search goes on below.
    if (own && !own->picture.empty()) return {own};
    const Ref<Figure> figure = object->GetBelow<Figure>();
    // The shadow lies beside the body, and gets no edge.
    if (const Ref<Object> body = figure ? figure->object->Child("body") : Ref<Object>())
        return body->GetAllBelow<Sprite>();
    return object->GetAll<Sprite>();
}

void SpriteOutliner::Disabled() {
    // The countdown has ended with the object: who is used again is no longer frozen.
    fade.Kill();
    isFrozen = false;
    SetColour(Palette::Clear);
}

void SpriteOutliner::SetColour(Colour colour) {
    for (const Ref<Sprite> &sprite : Sprites()) {
        sprite->outline = colour.a > 0 ? width : 0;
        sprite->outlineColour = colour;
    }
}

Tween SpriteOutliner::FadeIn(Colour colour, float alpha) {
    fade.Kill();
    const auto get = [] { return 0.f; };
    // Only the alpha moves; at 0 the width becomes 0 as well.
    const auto set = [this, colour](float value) { SetColour(colour.WithAlpha(value)); };
    return fade = Tweens::Value(this, get, set, alpha, 0.25f);
}

void SpriteOutliner::OnFrozen(float seconds, Done done) {
    StopAll();
    duration = seconds;
    callback = std::move(done);
    isFrozen = true;
    FadeIn(Ice, 0.64f);
    Run(Thaw());
}

Routine SpriteOutliner::Thaw() {
    // Part of a second costs a whole wait: 2.5 runs through 2.5, 1.5 and 0.5, so three waits.
    for (; duration > 0; duration -= 1) co_await 1;
    fade.Kill();
    SetColour(Palette::Clear);
    // The callback is taken out and the flag lowered before the call, so it may freeze the sprite
    // again without its new state being wiped.
    const Done done = std::exchange(callback, {});
    isFrozen = false;
    if (done) done(true);
}

void SpriteOutliner::BeAttack(float seconds, Done) { Flash(White, seconds); }
void SpriteOutliner::BeSpeedDown(float seconds, Done) { Flash(Magenta, seconds); }

void SpriteOutliner::Flash(Colour colour, float delay) {
    if (isFrozen) return;
    FadeIn(colour, 1).Delay(std::max(delay, 0.f)).Done([this] { SetColour(Palette::Clear); });
}

void SpriteOutliner::DOFade() {
    a += 1;
    SetColour({1, 0, 0, a / 255});
}

}  // namespace Orvane::Game::Lumbrell
