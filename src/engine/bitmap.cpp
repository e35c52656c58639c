/*
 * Turns shipped pictures and image files into a Bitmap whose rows run from the bottom. Both ways
 * in gather colours from the top row down and then pass through FromTop, which reverses the rows.
 * The comparison of colours stands apart and needs no bitmap.
 */
#include "engine/bitmap.h"

#include <memory>

#include <SDL_image.h>

#include "engine/draw.h"

namespace {

using Surface = std::unique_ptr<SDL_Surface, decltype(&SDL_FreeSurface)>;

// Turns rows that run from the top into a bitmap.
Bitmap FromTop(const std::vector<Colour> &colours, int width, int height) {
    Bitmap bitmap{width, height, {}};
    for (int y = height - 1; y >= 0; --y) {
        const auto row = colours.begin() + ptrdiff_t(y) * width;
        bitmap.pixels.insert(bitmap.pixels.end(), row, row + width);
    }
    return bitmap;
}

}  // namespace

std::optional<Bitmap> Bitmap::OfPicture(std::string_view name) {
    const Vec2 size = Pictures::Size(name);
    const std::vector<Colour> colours = Pictures::Pixels(name, int(size.x), int(size.y));
    if (colours.empty()) return {};
    return FromTop(colours, int(size.x), int(size.y));
}

std::optional<Bitmap> Bitmap::OfFile(const std::string &path) {
    const Surface loaded(IMG_Load(path.c_str()), SDL_FreeSurface);
    if (!loaded) return {};
    // RGBA32 lays the bytes out as r, g, b, a on every machine, which the reading below relies on.
    const Surface image(SDL_ConvertSurfaceFormat(loaded.get(), SDL_PIXELFORMAT_RGBA32, 0), SDL_FreeSurface);
    if (!image) return {};
    std::vector<Colour> colours;
    for (int y = 0; y < image->h; ++y) {
        // Rows may be padded, so each one starts at a multiple of the pitch, not of the width.
        const uint8_t *pixel = static_cast<const uint8_t *>(image->pixels) + ptrdiff_t(y) * image->pitch;
        for (int x = 0; x < image->w; ++x) {
            colours.push_back({pixel[0] / 255.f, pixel[1] / 255.f, pixel[2] / 255.f, pixel[3] / 255.f});
            pixel += image->format->BytesPerPixel;
        }
    }
    return FromTop(colours, image->w, image->h);
}

bool SameColour(Colour a, Colour b) {
    // Compared with a sum of squares: one channel may be off by about 0.00001, while a step of
    // 1/255 gives 0.000015 and counts as different.
    constexpr float Tolerance = 9.99999944e-11f;
    const Colour apart{a.r - b.r, a.g - b.g, a.b - b.b, a.a - b.a};
    const Colour squares = apart * apart;
    return squares.r + squares.g + squares.b + squares.a < Tolerance;
}
