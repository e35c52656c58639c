// How the tree becomes triangles, and triangles a picture. For the drawing files of the engine only.
//
// Sheets hold the pixels of pictures and characters, drawn at the size at which the screen needs them. Compose walks
// the tree and lists textured triangles in pixels of the screen, y down. The window hands the list to the graphics
// card; pictures for files are painted without one.
#pragma once

#include <cstdint>
#include <cstdlib>
#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "engine/maths.h"

// ---- Places

// x' = a x + c y + x0, y' = b x + d y + y0
struct Affine {
    float a = 1, b = 0, c = 0, d = 1, x = 0, y = 0;

    Vec2 operator*(Vec2 p) const { return {a * p.x + c * p.y + x, b * p.x + d * p.y + y}; }
    // First the inner one, then this.
    Affine operator*(const Affine &in) const {
        return {a * in.a + c * in.b, b * in.a + d * in.b,     a * in.c + c * in.d,
                b * in.c + d * in.d, a * in.x + c * in.y + x, b * in.x + d * in.y + y};
    }
    static Affine Moved(Vec2 by) { return {1, 0, 0, 1, by.x, by.y}; }
    static Affine Scaled(float x, float y) { return {x, 0, 0, y, 0, 0}; }
    static Affine Placed(Vec2 at, float degrees, Vec2 scale);
    // How long a step to the right and a step upwards become.
    float ScaleX() const { return std::hypot(a, b); }
    float ScaleY() const { return std::hypot(c, d); }
};

// ---- Pixels

struct Sheet {
    struct Free {
        void operator()(uint32_t *memory) const { std::free(memory); }
    };
    int width = 0, height = 0;
    // Red, green, blue and opacity, a byte each; the colours are not multiplied by the opacity. Parts that nothing was
    // drawn on cost no memory.
    std::unique_ptr<uint32_t[], Free> pixels;
    // Rows that were written since the window last looked.
    int changedFrom = 0, changedTo = 0;
};

// A colour as a sheet holds it.
inline uint32_t Packed(Colour colour) {
    const auto byte = [](float value) { return uint32_t(Clamp01(value) * 255 + 0.5f); };
    return byte(colour.r) | byte(colour.g) << 8 | byte(colour.b) << 16 | byte(colour.a) << 24;
}

// A picture's place on a sheet.
struct Stamp {
    int sheet = -1, x = 0, y = 0, width = 0, height = 0;
    explicit operator bool() const { return sheet >= 0; }
};

// A drawing in memory.
struct Pixmap {
    int width = 0, height = 0;
    std::vector<uint32_t> pixels;
};

namespace Sheets {
const std::vector<Sheet> &All();
// The window has taken over the changed rows.
void MarkSeen(int sheet);
Stamp Add(const Pixmap &pixmap);
// Pixels of the screen for one of the canvas.
float Scale();
void SetScale(float scale);
// Grows with every clearing: stamps of an older age are gone.
int Age();
void Clear();
size_t Bytes();
}  // namespace Sheets

namespace Pictures {
struct Look {
    // The picture itself, or a white silhouette, wider by so many of its own pixels on each side.
    enum Kind { Plain, Silhouette } kind = Plain;
    float edge = 0;
};
struct Borders {
    float left = 0, top = 0, right = 0, bottom = 0;
    bool Any() const { return left + top + right + bottom > 0; }
};
// The picture for being drawn at so many canvas pixels for one of its own; nothing when nobody has drawn it.
Stamp At(std::string_view name, float scale, Look look = {});
Borders Slices(std::string_view name);
}  // namespace Pictures

// ---- Text

struct TextLayout {
    struct Glyph {
        char32_t character;
        bool bold, coloured;
        // From the left end of its line.
        float x, font;
        Colour colour;
    };
    struct Line {
        int first, count;
        float width, baseline, height;
        // Empty space above its characters, and as much below.
        float space;
    };
    std::vector<Glyph> glyphs;
    std::vector<Line> lines;
    Vec2 size;
};
// Breaks a text into lines; y grows downwards from its upper edge. A width of 0 never wraps. Valid until the next call.
const TextLayout &LayOut(std::string_view text, float font, float width, float lineSpacing);

struct Glyph {
    Stamp stamp;
    // From the pen to the upper left corner of the stamp, in pixels.
    int x = 0, y = 0;
};
// A character in white, so many pixels high, or the edge around it.
Glyph GlyphAt(char32_t character, int pixels, bool bold, int edge);

// ---- Triangles

struct Corner {
    // The texture's place counts from 0 to 1 over the whole sheet.
    Vec2 place, texture;
    uint32_t colour;
};
struct Clip {
    int left, top, right, bottom;
    bool operator==(const Clip &) const = default;
};
struct Batch {
    int sheet;
    Clip clip;
    // Its indices count from this corner.
    int corner;
    int first, count;
};
struct DrawList {
    int width = 0, height = 0;
    Colour background;
    std::vector<Corner> corners;
    std::vector<int> indices;
    std::vector<Batch> batches;
};

// Everything that is to be seen now, for a screen of so many pixels. With `settled` nothing counts as being in motion,
// so that every text is as sharp as it can be.
const DrawList &Compose(int width, int height, bool settled);
// Paints a list without a graphics card.
Pixmap Paint(const DrawList &list);
