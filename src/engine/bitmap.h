// The pixels of a picture, for tools that read drawings.
#pragma once

#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "engine/maths.h"

struct Bitmap {
    int width = 0, height = 0;
    // Row by row from the bottom, each from the left.
    std::vector<Colour> pixels;

    // The pixel in column x of row y, counted from the lower left corner.
    Colour At(int x, int y) const { return pixels[size_t(y) * size_t(width) + size_t(x)]; }

    // A shipped picture at its own size; nothing when nobody has drawn it.
    static std::optional<Bitmap> OfPicture(std::string_view name);
    // An image file (PNG, BMP, SVG …); nothing when it is missing or cannot be read.
    static std::optional<Bitmap> OfFile(const std::string &path);
};

// Whether two colours differ by no more than a rounding error, opacity included.
bool SameColour(Colour a, Colour b);
