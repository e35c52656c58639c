/*
 * Turns fractions into points, 0.6 into 60, to choose the words for a figure and the line that
 * tells of its change. Both go through `Points`, so that they agree at the borders.
 */
#include "empire/sim/Bands.h"

#include <algorithm>
#include <cmath>

#include "empire/records/Narration.h"
#include "engine/format.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

namespace {

// A fraction in points, without the noise that would lift 0.6 above 60.
float Points(float fraction) { return float(std::round(fraction * 1e6) / 1e4); }

}  // namespace

std::string BandOf(std::span<const Band> bands, float fraction) {
    // The bands must rise and there must be at least one: the first that fits wins, and a figure
    // above them all gets the last.
    const auto found = std::ranges::find_if(bands, [=](const Band &band) { return Points(fraction) <= band.atMost; });
    return std::string(found == bands.end() ? bands.back().text : found->text);
}

void ChangeLines::Tell(const std::string &prefix, float change, float value, const std::string &words) const {
    constexpr float High = 60, Large = 10;
    // Exactly 60 still counts as low.
    const bool isHigh = Points(value) > High;
    const Pair &fall = isHigh ? fallHigh : fallLow;
    const Pair &rise = isHigh ? riseHigh : riseLow;
    const Pair &lines = change < 0 ? fall : rise;
    // Size is judged without the sign, so -0.1 is a large fall, but the line is given -10. No
    // change at all is told as a small rise.
    Narrate(Format(std::abs(Points(change)) >= Large ? lines.large : lines.small, prefix, Points(change), Points(value),
                   words));
}

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
