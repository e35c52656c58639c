// Words for a figure that is told in points, and the lines that tell of its change.
#pragma once

#include <span>
#include <string>
#include <string_view>

namespace Orvane::Game::Lumbrell::ZurezaDeru {

// The words for a figure of up to so many points.
struct Band {
    float atMost;
    std::string_view text;
};

// The words for a fraction: those of the first band that holds it, or else of the last.
std::string BandOf(std::span<const Band> bands, float fraction);

// How the changes of a figure are told. Each line gets a prefix, the change, the new points and the band's words.
struct ChangeLines {
    // A line for a change of ten points or more, and one for a smaller change.
    struct Pair {
        std::string_view large, small;
    };
    // By direction, and by whether the figure is now above 60 points.
    Pair fallHigh, fallLow, riseHigh, riseLow;

    // Narrates a change that has led to a value.
    void Tell(const std::string &prefix, float change, float value, const std::string &words) const;
};

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
