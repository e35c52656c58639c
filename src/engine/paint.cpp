// Paints triangles into memory, for pictures without a window or a graphics card.
#include <algorithm>
#include <array>

#include "engine/internal/renderer.h"

namespace {

// One byte of a pixel.
constexpr uint32_t Channel(uint32_t pixel, int shift) { return pixel >> shift & 255; }

// Mixes two pixels, two channels at a time; `share` of the second one from 0 to 256.
uint32_t Mix(uint32_t a, uint32_t b, uint32_t share) {
    const uint32_t low = ((a & 0xFF00FF) * (256 - share) + (b & 0xFF00FF) * share) >> 8 & 0xFF00FF;
    const uint32_t high = ((a >> 8 & 0xFF00FF) * (256 - share) + (b >> 8 & 0xFF00FF) * share) & 0xFF00FF00;
    return low | high;
}

// The sheet's colour at a point between pixels.
uint32_t Sample(const Sheet &sheet, float u, float v) {
    // Rounding to a 256th hides the small errors that interpolation leaves on whole pixels.
    const int x = int(u * 256 - 128 + 0.5f), y = int(v * 256 - 128 + 0.5f);
    const int x0 = std::clamp(x >> 8, 0, sheet.width - 1), y0 = std::clamp(y >> 8, 0, sheet.height - 1);
    const uint32_t right = uint32_t(x) & 255, down = uint32_t(y) & 255;
    const uint32_t *row = &sheet.pixels[size_t(y0) * size_t(sheet.width)];
    if (right + down == 0) return row[x0];
    const int x1 = std::min(x0 + 1, sheet.width - 1);
    const uint32_t *below = y0 + 1 < sheet.height ? row + sheet.width : row;
    return Mix(Mix(row[x0], row[x1], right), Mix(below[x0], below[x1], right), down);
}

// A pixel multiplied by a colour.
uint32_t Tinted(uint32_t pixel, uint32_t tint) {
    if (tint == 0xFFFFFFFF) return pixel;
    uint32_t result = 0;
    for (int shift = 0; shift < 32; shift += 8)
        result |= (Channel(pixel, shift) * Channel(tint, shift) + 127) / 255 << shift;
    return result;
}

// Lays a pixel over another by its opacity.
void Blend(uint32_t &under, uint32_t over) {
    const uint32_t opacity = over >> 24;
    if (opacity == 255) under = over;
    else if (opacity > 0) under = Mix(under, over, opacity + (opacity >> 7)) | 0xFF000000;
}

// Values that change evenly over a triangle: texture place, then the four channels.
using Values = std::array<float, 6>;

// The values at a corner.
Values ValuesOf(const Corner &corner, const Sheet &sheet) {
    Values values{corner.texture.x * float(sheet.width), corner.texture.y * float(sheet.height)};
    for (int i = 0; i < 4; ++i) values[size_t(i) + 2] = float(Channel(corner.colour, i * 8));
    return values;
}

// Covers a pixel when its middle lies inside; of two triangles with a common edge exactly one takes it.
void Triangle(Pixmap &target, const Sheet &sheet, const Clip &clip, const Corner &a, const Corner &b, const Corner &c) {
    const Vec2 ab = b.place - a.place, ac = c.place - a.place;
    const float area = ab.x * ac.y - ab.y * ac.x;
    if (area == 0 || !std::isfinite(area)) return;
    const Values first = ValuesOf(a, sheet), second = ValuesOf(b, sheet), third = ValuesOf(c, sheet);
    Values stepX, stepY;
    for (size_t i = 0; i < first.size(); ++i) {
        const float toB = second[i] - first[i], toC = third[i] - first[i];
        stepX[i] = (toB * ac.y - toC * ab.y) / area;
        stepY[i] = (toC * ab.x - toB * ac.x) / area;
    }
    const bool oneColour = a.colour == b.colour && b.colour == c.colour;
    const float top = std::min({a.place.y, b.place.y, c.place.y}), bottom = std::max({a.place.y, b.place.y, c.place.y});
    const int from = std::max(clip.top, ToInt(std::ceil(top - 0.5f))),
              till = std::min(clip.bottom, ToInt(std::ceil(bottom - 0.5f)));
    for (int y = from; y < till; ++y) {
        const float middle = float(y) + 0.5f;
        float low = 1e9f, high = -1e9f;
        for (const auto &[start, end] : {std::pair{a.place, b.place}, {b.place, c.place}, {c.place, a.place}}) {
            // Always from the upper end, so that both neighbours of an edge cross it at the same point.
            const Vec2 &up = start.y < end.y ? start : end, &down = start.y < end.y ? end : start;
            if (middle < up.y || middle >= down.y) continue;
            const float x = up.x + (down.x - up.x) * ((middle - up.y) / (down.y - up.y));
            low = std::min(low, x);
            high = std::max(high, x);
        }
        const int left = std::max(clip.left, ToInt(std::ceil(low - 0.5f))),
                  right = std::min(clip.right, ToInt(std::ceil(high - 0.5f)));
        if (left >= right) continue;
        const Vec2 away = Vec2{float(left) + 0.5f, middle} - a.place;
        Values values;
        for (size_t i = 0; i < first.size(); ++i) values[i] = first[i] + stepX[i] * away.x + stepY[i] * away.y;
        uint32_t *row = &target.pixels[size_t(y) * size_t(target.width)];
        for (int x = left; x < right; ++x) {
            uint32_t tint = a.colour;
            if (!oneColour) {
                tint = 0;
                for (size_t i = 0; i < 4; ++i) tint |= uint32_t(Clamp(values[i + 2] + 0.5f, 0, 255)) << (i * 8);
                for (size_t i = 2; i < 6; ++i) values[i] += stepX[i];
            }
            Blend(row[x], Tinted(Sample(sheet, values[0], values[1]), tint));
            values[0] += stepX[0];
            values[1] += stepX[1];
        }
    }
}

}  // namespace

Pixmap Paint(const DrawList &list) {
    Pixmap target{list.width, list.height, {}};
    target.pixels.assign(size_t(list.width) * size_t(list.height), Packed(list.background.WithAlpha(1)));
    for (const Batch &batch : list.batches) {
        const Sheet &sheet = Sheets::All()[size_t(batch.sheet)];
        const Clip clip{std::max(0, batch.clip.left), std::max(0, batch.clip.top),
                        std::min(list.width, batch.clip.right), std::min(list.height, batch.clip.bottom)};
        for (int i = batch.first; i + 2 < batch.first + batch.count; i += 3) {
            const auto corner = [&](int index) -> const Corner & {
                return list.corners[size_t(batch.corner + list.indices[size_t(i + index)])];
            };
            Triangle(target, sheet, clip, corner(0), corner(1), corner(2));
        }
    }
    return target;
}
