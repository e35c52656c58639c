/*
 * Counts by a tween that runs a share from 0 to 1 and rewrites the text from it. The pattern form
 * only adds a wording that rounds down, then hands over to the other.
 */
#include "foundation/ui/CountUp.h"

#include <cmath>

#include "engine/format.h"

namespace Orvane::Game::Lumbrell {

Tween CountUp(const Ref<Text> &text, std::string pattern, double from, double to, float seconds) {
    const auto whole = [pattern = std::move(pattern)](double value) { return Format(pattern, std::floor(value)); };
    return CountUp(text, whole, from, to, seconds);
}

Tween CountUp(const Ref<Text> &text, std::function<std::string(double)> wording, double from, double to,
              float seconds) {
    if (!text) return {};
    // The name is derived from the text, so a new count finds and kills the one before.
    const std::string name = Format("CountUp {0}", std::hash<Ref<Text>>()(text));
    Tweens::Kill(name);
    // Written at once, so the first number also stands there during a delay.
    text->text = wording(from);
    // The tween moves only the share, since a float cannot hold every large amount.
    const auto show = [=](float share) { text->text = wording(std::lerp(from, to, double(share))); };
    const auto start = [] { return 0.f; };
    // From 0 to 500, a share of 0.25 shows 125; at 1 std::lerp gives exactly `to`.
    return Tweens::Value(text, start, show, 1, seconds).Name(name);
}

}  // namespace Orvane::Game::Lumbrell
