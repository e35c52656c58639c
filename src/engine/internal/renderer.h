// How the tree becomes triangles, and triangles a picture. For the drawing files of the engine only.
//
// Sheets hold the pixels of pictures and characters, drawn at the size at which the screen needs them. Compose walks
// the tree and lists textured triangles in pixels of the screen, y down. The window hands the list to the graphics
// card; pictures for files are painted without one.
#pragma once

#include <cstdint>
#include <memory>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "engine/maths.h"

// ---- Places

// x' = a x + c y + x0, y' = b x + d y + y0
struct Affine {
    float a = 1, b = 0, c = 0, d = 1, x = 0, y = 0;

    // Where a point goes.
    Vec2 operator*(Vec2 p) const { return {a * p.x + c * p.y + x, b * p.x + d * p.y + y}; }
    // First the inner one, then this.
    Affine operator*(const Affine &in) const {
        return {a * in.a + c * in.b, b * in.a + d * in.b,     a * in.c + c * in.d,
                b * in.c + d * in.d, a * in.x + c * in.y + x, b * in.x + d * in.y + y};
    }
    // A move.
    static Affine Moved(Vec2 by) { return {1, 0, 0, 1, by.x, by.y}; }
    // A stretch along both axes.
    static Affine Scaled(float x, float y) { return {x, 0, 0, y, 0, 0}; }
    // A scale, then a turn, then a move.
    static Affine Placed(Vec2 at, float degrees, Vec2 scale);
    // How long a step to the right and a step upwards become.
    float ScaleX() const { return std::sqrt(a * a + b * b); }
    float ScaleY() const { return std::sqrt(c * c + d * d); }
    // The way back; of no use where a scale is 0.
    Affine Inverse() const;
    // The smallest upright area around what an area becomes; its `bottom` is the smaller y.
    Area Around(const Area &area) const {
        const Vec2 centre = *this * area.Centre();
        const float width = std::abs(area.Width()) / 2, height = std::abs(area.Height()) / 2;
        const Vec2 half{std::abs(a) * width + std::abs(c) * height, std::abs(b) * width + std::abs(d) * height};
        return {centre.x - half.x, centre.y - half.y, centre.x + half.x, centre.y + half.y};
    }
};

// ---- Pixels

struct Sheet {
    struct Unmap {
        size_t bytes;
        // Gives the pages back to the system.
        void operator()(uint32_t *memory) const;
    };
    int width = 0, height = 0;
    // Red, green, blue and opacity, a byte each; the colours are not multiplied by the opacity. Parts that nothing was
    // drawn on cost no memory.
    std::unique_ptr<uint32_t[], Unmap> pixels;
    // Rows that were written since the window last uploaded them.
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
    // Whether it has a place.
    explicit operator bool() const { return sheet >= 0; }
};

// A drawing in memory.
struct Pixmap {
    int width = 0, height = 0;
    std::vector<uint32_t> pixels;
};

namespace Sheets {
// All sheets, by number.
const std::vector<Sheet> &All();
// The window has taken over the changed rows.
void MarkSeen(int sheet);
// Puts a drawing on a sheet.
Stamp Add(const Pixmap &pixmap);
// Pixels of the screen for one of the canvas.
float Scale();
// Sets that; a new scale clears the sheets.
void SetScale(float scale);
// Grows with every clearing: stamps of an older age are gone.
int Age();
// Frees all sheets.
void Clear();
// The size of all sheets, also of their parts that cost no memory yet.
size_t Bytes();
}  // namespace Sheets

// Drawing onto the sheets is slow, so a frame has only a few milliseconds for it. Meanwhile another size of the same
// picture or character serves, and what has no size at all comes a few frames later.
namespace Budget {
// An exact frame draws all that it needs, however long that takes.
void BeginFrame(bool exact);
// Counts the frames that were composed.
int Frame();
// Whether this frame may draw something more.
bool HasTime();
// The time while it lives is taken from the frame's.
struct Spending {
    Spending();
    ~Spending();
};

// A size that is asked for while another one can serve. A moving scale has passed it before it is worth drawing.
class Wish {
public:
    // Notes that it is asked for in this frame, and says whether that has gone on for long enough.
    bool HasLasted();

private:
    int first = 0, last = -2;
};
}  // namespace Budget

namespace Pictures {
struct Borders {
    float left = 0, top = 0, right = 0, bottom = 0;
    // Whether it has any.
    bool Any() const { return left + top + right + bottom > 0; }
};
struct Picture {
    Vec2 size;
    Borders slices;
};
// Nothing when nobody has drawn it.
Picture *Find(std::string_view name);

// The picture itself, or a white silhouette, wider by so many of its own pixels on each side.
struct Style {
    enum Kind { Plain, Silhouette } kind = Plain;
    float edge = 0;
    bool operator==(const Style &) const = default;
};
struct Drawing {
    Stamp stamp;
    // The pixels of the stamp that lie outside the picture on each side.
    int rim = 0;
};
// The picture for being drawn at so many canvas pixels for one of its own; no stamp while the budget has no time.
Drawing At(Picture &picture, float scale, Style style = {});
}  // namespace Pictures

// ---- Text

// The smallest font size that can be read in a small window, in pixels of the canvas.
constexpr float SmallestFont = 28;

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
// The largest share of the font size, up to 1, at which a text fits an area.
float FittingShare(std::string_view text, float font, const Area &area, bool wrap, float lineSpacing);
// Frees the layouts that are kept from frame to frame.
void ForgetLayouts();

struct Glyph {
    Stamp stamp;
    // From the pen to the upper left corner of the stamp, in pixels.
    int x = 0, y = 0;
    // The font size at which it was drawn.
    int pixels = 0;
};
struct GlyphStyle {
    // The font size, and the width of the edge that is drawn instead of the character.
    int pixels, edge;
    bool bold;
};
// A character in white, or the edge around it; it may come in another size, or not yet. `resting` is the style in which
// a text that moves is expected to come to rest.
Glyph GlyphAt(char32_t character, GlyphStyle style, std::optional<GlyphStyle> resting = {});

// ---- Triangles

struct Corner {
    // The texture's place counts from 0 to 1 over the whole sheet.
    Vec2 place, texture;
    uint32_t colour;
    bool operator==(const Corner &) const = default;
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
    bool operator==(const Batch &) const = default;
};
struct DrawList {
    int width = 0, height = 0;
    Colour background;
    std::vector<Corner> corners;
    std::vector<int> indices;
    std::vector<Batch> batches;
    bool operator==(const DrawList &) const = default;
};

// Everything that is to be seen now, for a screen of so many pixels. With `settled` nothing counts as being in motion
// and nothing waits for a later frame, so that everything is there and as sharp as it can be.
const DrawList &Compose(int width, int height, bool settled);
// Paints a list without a graphics card.
Pixmap Paint(const DrawList &list);
