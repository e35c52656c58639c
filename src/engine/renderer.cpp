// Walks the tree and lists what is to be seen as triangles.
#include "engine/internal/renderer.h"

#include <malloc.h>

#include <algorithm>
#include <unordered_map>

#include "engine/draw.h"
#include "engine/figure.h"
#include "engine/internal/events.h"
#include "engine/internal/prefetch.h"
#include "engine/internal/world.h"
#include "engine/ui.h"

Affine Affine::Placed(Vec2 at, float degrees, Vec2 scale) {
    if (degrees == 0) return {scale.x, 0, 0, scale.y, at.x, at.y};
    const float s = std::sin(Radians(degrees)), c = std::cos(Radians(degrees));
    return {c * scale.x, s * scale.x, -s * scale.y, c * scale.y, at.x, at.y};
}

Affine Affine::Inverse() const {
    const float size = a * d - b * c;
    return Affine{d / size, -b / size, -c / size, a / size, 0, 0} * Moved({-x, -y});
}

namespace {

// Pictures and labels have so many pixels in a unit.
constexpr float PixelsInUnit = 100;

// An area with a margin on every side.
Area Widened(const Area &area, Vec2 by) {
    return {area.left - by.x, area.bottom - by.y, area.right + by.x, area.top + by.y};
}

// A colour with a share of its opacity.
Colour Faded(Colour colour, float alpha) { return colour.WithAlpha(colour.a * alpha); }

// ---- Triangles

// Collects triangles; neighbours on one sheet and in one clip become one batch.
class Painter {
public:
    DrawList list;
    Clip clip{};

    // Begins an empty list for a screen of this size.
    void Begin(int width, int height) {
        list.width = width;
        list.height = height;
        list.corners.clear();
        list.indices.clear();
        list.batches.clear();
        clip = {0, 0, width, height};
        if (std::exchange(whiteAge, Sheets::Age()) != Sheets::Age())
            white = Sheets::Add({4, 4, std::vector<uint32_t>(16, 0xFFFFFFFF)});
    }

    // Whether something inside this upright box may be seen.
    bool Sees(Vec2 low, Vec2 high) const {
        return high.x > float(clip.left) && low.x < float(clip.right) && high.y > float(clip.top) &&
               low.y < float(clip.bottom);
    }

    // Whether something in an area of the plane may be seen.
    bool SeesArea(const Affine &to, const Area &area) const {
        const Area box = to.Around(area);
        return Sees({box.left, box.bottom}, {box.right, box.top});
    }

    // A part of a stamp (from 0 to 1, y down) on a part of the plane (y up).
    void Quad(const Affine &to, const Area &area, const Stamp &stamp, Vec2 from, Vec2 till, uint32_t colour) {
        if (!SeesArea(to, area)) return;
        const Sheet &sheet = Sheets::All()[size_t(stamp.sheet)];
        const Vec2 size{float(sheet.width), float(sheet.height)}, corner{float(stamp.x), float(stamp.y)},
            span{float(stamp.width), float(stamp.height)};
        const auto on = [&](Vec2 part) {
            return Vec2{(corner.x + part.x * span.x) / size.x, (corner.y + part.y * span.y) / size.y};
        };
        const Vec2 a = on(from), b = on(till);
        const int opened = Open(stamp.sheet);
        const int first = opened - list.batches.back().corner;
        list.corners.insert(list.corners.end(), {{to * Vec2{area.left, area.top}, a, colour},
                                                 {to * Vec2{area.right, area.top}, {b.x, a.y}, colour},
                                                 {to * Vec2{area.right, area.bottom}, b, colour},
                                                 {to * Vec2{area.left, area.bottom}, {a.x, b.y}, colour}});
        for (const int corner : {0, 1, 2, 0, 2, 3}) list.indices.push_back(first + corner);
        list.batches.back().count += 6;
    }

    // An area in one colour.
    void Plain(const Affine &to, const Area &area, Colour colour) {
        Quad(to, area, white, {0.5f, 0.5f}, {0.5f, 0.5f}, Packed(colour));
    }

    // The number of the next corner, for triangles on a sheet.
    int Open(int sheet) {
        if (list.batches.empty() || list.batches.back().sheet != sheet || !(list.batches.back().clip == clip))
            list.batches.push_back({sheet, clip, int(list.corners.size()), int(list.indices.size()), 0});
        return int(list.corners.size());
    }
    // The number of the next corner, for triangles without a picture.
    int OpenPlain() { return Open(white.sheet); }
    // Adds a corner without a picture.
    void PlainCorner(Vec2 place, uint32_t colour) {
        const Sheet &sheet = Sheets::All()[size_t(white.sheet)];
        list.corners.push_back(
            {place, {float(white.x + 2) / float(sheet.width), float(white.y + 2) / float(sheet.height)}, colour});
    }
    // Adds a triangle of three corners by their numbers.
    void Triangle(int a, int b, int c) {
        for (const int index : {a, b, c}) list.indices.push_back(index - list.batches.back().corner);
        list.batches.back().count += 3;
    }

private:
    Stamp white;
    int whiteAge = 0;
};

Painter painter;

// ---- Texts

bool alwaysSharp = false;

// Whether texts had this scale in the pictures before too. Growing ones reuse a few sizes, resting ones get their own.
bool Resting(float scale) {
    struct Seen {
        int picture = -2, times = 0;
    };
    static std::unordered_map<int, Seen> seen;
    if (alwaysSharp || std::abs(scale - Sheets::Scale()) < 0.001f) return true;
    if (seen.size() > 500) seen.clear();
    Seen &own = seen[int(std::lround(scale * 1000))];
    const int now = Budget::Frame();
    if (own.picture != now) own.times = own.picture == now - 1 ? own.times + 1 : 0;
    own.picture = now;
    return own.times > 2;
}

// A font size rounded up to one of the few in which moving texts are drawn.
int InSteps(float pixels) {
    return int(std::lround(std::pow(1.2f, std::ceil(std::log(pixels) / std::log(1.2f) - 0.05f))));
}

struct TextLook {
    std::string_view align;
    Colour colour;
    float outline = 0;
    Colour outlineColour;
    Vec2 shadow;
    Colour shadowColour;
};

constexpr int LargestFont = 360, WidestEdge = 40;

// Draws one character, or its edge of that width, with the pen at a place.
void DrawGlyph(const Affine &to, const TextLayout::Glyph &glyph, Vec2 pen, float edge, uint32_t tint, bool resting) {
    const float wanted = glyph.font * to.ScaleY();
    if (wanted < 2 || glyph.character <= ' ') return;
    const auto styleAt = [&](int size) {
        const int pixels = std::clamp(size, 1, LargestFont);
        const int edgePixels = std::clamp(int(std::lround(edge * float(pixels) / glyph.font)), 1, WidestEdge);
        return GlyphStyle{pixels, edge > 0 ? edgePixels : 0, glyph.bold};
    };
    const bool sharp = resting && wanted <= LargestFont;
    const GlyphStyle style = styleAt(sharp ? int(std::lround(wanted)) : InSteps(wanted));
    const Glyph drawn = resting
                            ? GlyphAt(glyph.character, style)
                            : GlyphAt(glyph.character, style, styleAt(int(std::lround(glyph.font * Sheets::Scale()))));
    if (!drawn.stamp) return;
    const Vec2 offset{float(drawn.x), float(drawn.y)}, size{float(drawn.stamp.width), float(drawn.stamp.height)};
    if (sharp && drawn.pixels == style.pixels) {
        // On whole pixels nothing blurs.
        const Vec2 at = to * pen, corner = Vec2{std::round(at.x), std::round(at.y)} + offset;
        painter.Quad({}, {corner.x, corner.y + size.y, corner.x + size.x, corner.y}, drawn.stamp, {0, 0}, {1, 1}, tint);
        return;
    }
    const float unit = glyph.font / float(drawn.pixels);
    const Vec2 corner{pen.x + offset.x * unit, pen.y - offset.y * unit};
    painter.Quad(to, {corner.x, corner.y - size.y * unit, corner.x + size.x * unit, corner.y}, drawn.stamp, {0, 0},
                 {1, 1}, tint);
}

// One pass over all glyphs: the text itself, its edge, or its shadow.
void Glyphs(const Affine &to, const TextLayout &layout, const Area &area, const TextLook &look, float edge,
            Colour colour, bool ownColours) {
    if (colour.a <= 0) return;
    const float scale = to.ScaleY();
    const bool upright = std::abs(to.b) < 1e-4f && std::abs(to.c) < 1e-4f && to.a > 0 && to.d < 0 &&
                         std::abs(to.a + to.d) < 0.001f * to.a;
    const bool resting = upright && Resting(scale);
    const auto has = [&](std::string_view word) { return look.align.find(word) != std::string_view::npos; };
    const float top = has("top")      ? area.top
                      : has("bottom") ? area.bottom + layout.size.y
                                      : area.Centre().y + layout.size.y / 2;
    for (const TextLayout::Line &line : layout.lines) {
        const float left = has("left")    ? area.left
                           : has("right") ? area.right - line.width
                                          : area.Centre().x - line.width / 2;
        const float baseline = top - line.baseline;
        const Vec2 start = to * Vec2{left, baseline}, end = to * Vec2{left + line.width, baseline};
        const float reach = scale * (line.height + look.outline) * 1.5f;
        if (!painter.Sees({std::min(start.x, end.x) - reach, std::min(start.y, end.y) - reach},
                          {std::max(start.x, end.x) + reach, std::max(start.y, end.y) + reach}))
            continue;
        for (int i = line.first; i < line.first + line.count; ++i) {
            const TextLayout::Glyph &glyph = layout.glyphs[size_t(i)];
            const uint32_t tint = Packed(ownColours && glyph.coloured ? Faded(glyph.colour, colour.a) : colour);
            DrawGlyph(to, glyph, {left + glyph.x, baseline}, edge, tint, resting);
        }
    }
}

// Draws a text with its shadow and its outline.
void DrawText(const Affine &to, const TextLayout &layout, const Area &area, const TextLook &look) {
    if (!(look.shadow == Vec2{})) {
        const Colour shadow = Faded(look.shadowColour, look.colour.a);
        Glyphs(to * Affine::Moved(look.shadow), layout, area, look, look.outline, shadow, false);
    }
    if (look.outline > 0) Glyphs(to, layout, area, look, look.outline, Faded(look.outlineColour, look.colour.a), false);
    Glyphs(to, layout, area, look, 0, look.colour, true);
}

// Draws a text as large as fits an area, at most in its own size.
void DrawFittingText(const Affine &to, std::string_view text, float font, bool wrap, float lineSpacing,
                     const Area &area, TextLook look) {
    const float share = FittingShare(text, font, area, wrap, lineSpacing);
    const Area inner{area.left / share, area.bottom / share, area.right / share, area.top / share};
    look.outline /= share;
    look.shadow = look.shadow / share;
    DrawText(to * Affine::Scaled(share, share), LayOut(text, font, wrap ? inner.Width() : 0, lineSpacing), inner, look);
}

// ---- Pictures

// Stands in for a picture that nobody has drawn yet.
void Card(const Affine &to, const Area &area, std::string_view name, float alpha) {
    const float edge = std::min(area.Width(), area.Height()) * 0.04f;
    const auto inside = [&](float by) {
        return Area{area.left + by, area.bottom + by, area.right - by, area.top - by};
    };
    painter.Plain(to, area, Faded(Palette::FadedInk, alpha));
    painter.Plain(to, inside(edge), Faded(Palette::LightPaper, alpha));
    DrawFittingText(to, name, std::min(40.f, area.Height() / 3), true, 1, inside(edge * 3),
                    {"", Faded(Palette::Ink, alpha)});
}

struct PictureLook {
    Colour colour;
    bool flipX = false, flipY = false, sliced = true;
    Image::Fill fill = Image::Fill::None;
    float filled = 1;
};

// What a linear fill leaves of an area.
Area Shown(const Area &area, Image::Fill fill, float filled) {
    Area shown = area;
    const float width = area.Width() * Clamp01(filled), height = area.Height() * Clamp01(filled);
    if (fill == Image::Fill::Left) shown.right = area.left + width;
    if (fill == Image::Fill::Right) shown.left = area.right - width;
    if (fill == Image::Fill::Bottom) shown.top = area.bottom + height;
    if (fill == Image::Fill::Top) shown.bottom = area.top - height;
    return shown;
}

// A piece of a picture, cut to what is shown.
void Piece(const Affine &to, const Area &piece, const Area &shown, const Stamp &stamp, Vec2 from, Vec2 till,
           uint32_t colour) {
    const Area cut{std::max(piece.left, shown.left), std::max(piece.bottom, shown.bottom),
                   std::min(piece.right, shown.right), std::min(piece.top, shown.top)};
    if (cut.left >= cut.right || cut.bottom >= cut.top) return;
    const auto u = [&](float x) { return Lerp(from.x, till.x, (x - piece.left) / piece.Width()); };
    const auto v = [&](float y) { return Lerp(from.y, till.y, (piece.top - y) / piece.Height()); };
    painter.Quad(to, cut, stamp, {u(cut.left), v(cut.top)}, {u(cut.right), v(cut.bottom)}, colour);
}

// The corners keep their size, the rest is stretched.
void NineSlices(const Affine &to, const Area &area, const Area &shown, const Stamp &stamp, Vec2 own,
                const Pictures::Borders &borders, uint32_t colour) {
    const float shrink = std::min({1.f, area.Width() / std::max(1.f, borders.left + borders.right),
                                   area.Height() / std::max(1.f, borders.top + borders.bottom)});
    const float xs[4] = {area.left, area.left + borders.left * shrink, area.right - borders.right * shrink, area.right};
    const float ys[4] = {area.top, area.top - borders.top * shrink, area.bottom + borders.bottom * shrink, area.bottom};
    const float us[4] = {0, borders.left / own.x, 1 - borders.right / own.x, 1};
    const float vs[4] = {0, borders.top / own.y, 1 - borders.bottom / own.y, 1};
    for (int row = 0; row < 3; ++row)
        for (int column = 0; column < 3; ++column)
            Piece(to, {xs[column], ys[row + 1], xs[column + 1], ys[row]}, shown, stamp, {us[column], vs[row]},
                  {us[column + 1], vs[row + 1]}, colour);
}

// Clockwise from the top.
void Pie(const Affine &to, const Area &area, const Stamp &stamp, float filled, uint32_t colour) {
    const Sheet &sheet = Sheets::All()[size_t(stamp.sheet)];
    const Vec2 centre = area.Centre(), half{area.Width() / 2, area.Height() / 2};
    const int first = painter.Open(stamp.sheet);
    // Places on the rim count from -1 to 1.
    const auto corner = [&](Vec2 rim) {
        const Vec2 share{(rim.x + 1) / 2, (1 - rim.y) / 2};
        painter.list.corners.push_back({to * (centre + rim * half),
                                        {(float(stamp.x) + share.x * float(stamp.width)) / float(sheet.width),
                                         (float(stamp.y) + share.y * float(stamp.height)) / float(sheet.height)},
                                        colour});
    };
    corner({0, 0});
    int count = 0;
    // The corners of the square lie at an eighth, three eighths and so on.
    for (const float share : {0.f, 0.125f, 0.375f, 0.625f, 0.875f, 1.f}) {
        const float angle = std::min(share, filled) * 2 * Pi;
        const Vec2 direction{std::sin(angle), std::cos(angle)};
        corner(direction / std::max(std::abs(direction.x), std::abs(direction.y)));
        if (++count > 1) painter.Triangle(first, first + count - 1, first + count);
        if (share >= filled) break;
    }
}

// Draws a picture over an area that counts in the picture's own pixels.
void DrawPicture(Affine to, Pictures::Picture &picture, const Area &area, PictureLook look) {
    const Vec2 own = picture.size, centre = area.Centre();
    const Pictures::Borders &borders = picture.slices;
    const bool sliced = look.sliced && borders.Any() && look.fill != Image::Fill::Radial;
    const Vec2 stretch = sliced ? Vec2{1, 1} : Vec2{area.Width() / own.x, area.Height() / own.y};
    const float scale = std::max(to.ScaleX() * stretch.x, to.ScaleY() * stretch.y) / Sheets::Scale();
    if (scale <= 0) return;
    const Stamp stamp = Pictures::At(picture, scale).stamp;
    if (!stamp) return;
    if (look.flipX || look.flipY) {
        const float x = look.flipX ? -1 : 1, y = look.flipY ? -1 : 1;
        to = to * Affine{x, 0, 0, y, centre.x * (1 - x), centre.y * (1 - y)};
        // The side from which it fills stays where it is on the screen.
        using enum Image::Fill;
        if (look.flipX && (look.fill == Left || look.fill == Right)) look.fill = look.fill == Left ? Right : Left;
        if (look.flipY && (look.fill == Top || look.fill == Bottom)) look.fill = look.fill == Top ? Bottom : Top;
    }
    const uint32_t colour = Packed(look.colour);
    if (look.fill == Image::Fill::Radial && look.filled < 1) return Pie(to, area, stamp, look.filled, colour);
    const Area shown = Shown(area, look.fill, look.filled);
    if (sliced) NineSlices(to, area, shown, stamp, own, borders, colour);
    else Piece(to, area, shown, stamp, {0, 0}, {1, 1}, colour);
}

// Draws a picture that was looked up by a name: a card where there is none, nothing where it cannot be seen.
void DrawNamed(const Affine &to, Pictures::Picture *picture, std::string_view name, const Area &area,
               const PictureLook &look) {
    if (name.empty() || look.colour.a <= 0 || look.filled <= 0 || area.Width() <= 0 || area.Height() <= 0) return;
    if (!painter.SeesArea(to, area)) return;
    if (picture) DrawPicture(to, *picture, area, look);
    else Card(to, area, name, look.colour.a);
}

// ---- Drawables

// Repeats a picture from the upper left corner of an area on, as far as it can be seen.
void Tiles(const Affine &to, Pictures::Picture &picture, const Area &area, Colour colour) {
    if (to.a * to.d == to.b * to.c) return;
    const Vec2 own = picture.size;
    const Stamp stamp = Pictures::At(picture, std::max(to.ScaleX(), to.ScaleY()) / Sheets::Scale()).stamp;
    if (!stamp) return;
    const Clip &clip = painter.clip;
    const Area seen = to.Inverse().Around({float(clip.left), float(clip.top), float(clip.right), float(clip.bottom)});
    const float left = area.left + std::max(0.f, std::floor((seen.left - area.left) / own.x)) * own.x;
    const float top = area.top - std::max(0.f, std::floor((area.top - seen.top) / own.y)) * own.y;
    constexpr float Sliver = 0.01f;
    for (float y = top; y > std::max(area.bottom + Sliver, seen.bottom); y -= own.y)
        for (float x = left; x < std::min(area.right - Sliver, seen.right); x += own.x)
            Piece(to, {x, y - own.y, x + own.x, y}, area, stamp, {0, 0}, {1, 1}, Packed(colour));
}

// The silhouette of a sprite in one colour, wider by so many pixels.
void Shape(const Affine &to, const Sprite &sprite, Pictures::Picture &picture, const Area &area, float edge,
           Colour colour) {
    const Vec2 own = picture.size;
    const float scale =
        std::max(to.ScaleX() * area.Width() / own.x, to.ScaleY() * area.Height() / own.y) / Sheets::Scale();
    if (scale <= 0 || colour.a <= 0) return;
    // The picture comes first: its silhouette is made from it, and is not to be seen without it.
    if (!Pictures::At(picture, scale).stamp) return;
    const auto [shape, rim] = Pictures::At(picture, scale, {Pictures::Style::Silhouette, edge});
    if (!shape) return;
    const Vec2 grown{float(rim) / float(shape.width - 2 * rim) * area.Width(),
                     float(rim) / float(shape.height - 2 * rim) * area.Height()};
    Vec2 from{0, 0}, till{1, 1};
    if (sprite.flipX) std::swap(from.x, till.x);
    if (sprite.flipY) std::swap(from.y, till.y);
    painter.Quad(to, Widened(area, grown), shape, from, till, Packed(colour));
}

// What a sprite covers, in its pixels.
Area AreaOf(const Sprite &sprite, const Pictures::Picture *picture) {
    const Vec2 own = picture ? picture->size : Pictures::Size(sprite.picture);
    const Vec2 size{sprite.size.x != 0 ? sprite.size.x * PixelsInUnit : own.x,
                    sprite.size.y != 0 ? sprite.size.y * PixelsInUnit : own.y};
    const Vec2 low = -(sprite.pivot * size);
    return {low.x, low.y, low.x + size.x, low.y + size.y};
}

// From what places a unit to what places the pixels of pictures and labels.
Affine InPixels(const Affine &unit) { return unit * Affine::Scaled(1 / PixelsInUnit, 1 / PixelsInUnit); }

// Whether anything of a sprite or its outline may be seen.
bool InView(const Affine &unit, const Sprite &sprite, const Pictures::Picture *picture) {
    const Area area = AreaOf(sprite, picture);
    if (!picture || sprite.outline <= 0) return painter.SeesArea(InPixels(unit), area);
    const Vec2 stretch{area.Width() / picture->size.x, area.Height() / picture->size.y};
    return painter.SeesArea(InPixels(unit), Widened(area, stretch * (sprite.outline + 1)));
}

// Draws a sprite with its outline and its flash.
void DrawSprite(const Affine &unit, const Sprite &sprite, Pictures::Picture *picture, float alpha) {
    const Affine to = InPixels(unit);
    const Area area = AreaOf(sprite, picture);
    const Colour colour = Faded(sprite.colour, alpha);
    if (!picture) return DrawNamed(to, nullptr, sprite.picture, area, {colour});
    if (sprite.outline > 0) Shape(to, sprite, *picture, area, sprite.outline, Faded(sprite.outlineColour, colour.a));
    if (sprite.tiled) Tiles(to, *picture, area, colour);
    else DrawNamed(to, picture, sprite.picture, area, {colour, sprite.flipX, sprite.flipY});
    if (sprite.flash > 0)
        Shape(to, sprite, *picture, area, 0, Faded(sprite.flashColour, Clamp01(sprite.flash) * colour.a));
}

// Draws a text of the world.
void DrawLabel(const Affine &unit, const Label &label, float alpha) {
    if (label.text.empty()) return;
    const TextLayout &layout = LayOut(label.text, label.font * PixelsInUnit, label.width * PixelsInUnit, 1);
    DrawText(InPixels(unit), layout, {},
             {label.align, Faded(label.colour, alpha), label.outline, label.outlineColour, {}, {}});
}

// Draws the particles that are in flight.
void DrawParticles(const Affine &to, const Particles &particles, float alpha) {
    if (particles.bits.empty()) return;
    Pictures::Picture *const picture = Pictures::Find(particles.picture);
    const Vec2 own = Pictures::Size(particles.picture);
    const Vec2 shape = own / std::max(own.x, own.y);
    for (const Particles::Bit &bit : particles.bits) {
        const float share = bit.age / bit.life, size = bit.size * Lerp(1, particles.endSize, share) / 2;
        const Colour colour = particles.colour * Lerp(Colour{}, particles.endColour, share);
        const Affine place = to * Affine::Placed(bit.place, bit.angle, {1, 1});
        DrawNamed(place, picture, particles.picture, {-size * shape.x, -size * shape.y, size * shape.x, size * shape.y},
                  {Faded(colour, alpha * Lerp(1, particles.endAlpha, share)), false, false, false});
    }
}

// A point of a band, in pixels of the screen.
struct Joint {
    Vec2 place;
    float half;
    Colour colour;
};
std::vector<Joint> joints;

// Whether anything of the band may be seen. In a bend it reaches out twice as far as elsewhere.
bool BandInView() {
    Vec2 low = joints[0].place, high = low;
    for (const Joint &joint : joints) {
        const float reach = 2 * std::abs(joint.half) + 1;
        low = {std::min(low.x, joint.place.x - reach), std::min(low.y, joint.place.y - reach)};
        high = {std::max(high.x, joint.place.x + reach), std::max(high.y, joint.place.y + reach)};
    }
    return painter.Sees(low, high);
}

// Draws the joints as one band whose edges fade within a pixel.
void Band(bool loop) {
    const int count = int(joints.size());
    if (count < 2 || !BandInView()) return;
    const int first = painter.OpenPlain();
    for (int i = 0; i < count; ++i) {
        const auto at = [&](int index) {
            return joints[size_t(loop ? (index + count) % count : std::clamp(index, 0, count - 1))].place;
        };
        const Joint &joint = joints[size_t(i)];
        const Vec2 in = (at(i) - at(i - 1)).Normalised(), out = (at(i + 1) - at(i)).Normalised();
        const Vec2 along = (in + out).Normalised(), across{-along.y, along.x};
        // In a bend the band stays as wide as elsewhere.
        const Vec2 one = in == Vec2{} ? out : in;
        const float bend = std::max(0.5f, std::abs(across.x * -one.y + across.y * one.x));
        const float half = joint.half / bend, inner = std::max(0.f, half - 0.5f),
                    outer = inner + std::min(1.f, half * 2 + 0.5f);
        const uint32_t colour = Packed(Faded(joint.colour, std::min(1.f, half * 2))), clear = colour & 0xFFFFFF;
        painter.PlainCorner(joint.place - across * outer, clear);
        painter.PlainCorner(joint.place - across * inner, colour);
        painter.PlainCorner(joint.place + across * inner, colour);
        painter.PlainCorner(joint.place + across * outer, clear);
    }
    for (int i = 0; i + (loop ? 0 : 1) < count; ++i)
        for (int lane = 0; lane < 3; ++lane) {
            const int a = first + i * 4 + lane, b = first + (i + 1) % count * 4 + lane;
            painter.Triangle(a, a + 1, b + 1);
            painter.Triangle(a, b + 1, b);
        }
}

// Draws a line as a band.
void DrawLine(const Affine &to, const Line &line, float alpha) {
    joints.clear();
    const float scale = to.ScaleY() / 2, end = line.endWidth < 0 ? line.width : line.endWidth;
    for (size_t i = 0; i < line.points.size(); ++i) {
        const float share = line.points.size() > 1 ? float(i) / float(line.points.size() - 1) : 0;
        joints.push_back({to * line.points[i], Lerp(line.width, end, share) * scale, Faded(line.colour, alpha)});
    }
    Band(line.loop && joints.size() > 2);
}

// Draws a trail as a band that narrows and fades.
void DrawTrail(const Affine &world, const Trail &trail, float alpha) {
    joints.clear();
    const float scale = world.ScaleY() / 2;
    for (size_t i = 0; i < trail.points.size(); ++i) {
        const float share = 1 - float(i) / float(std::max<size_t>(1, trail.points.size() - 1));
        joints.push_back({world * trail.points[i].place, Lerp(trail.width, trail.endWidth, share) * scale,
                          Faded(Lerp(trail.colour, trail.endColour, share), alpha)});
    }
    Band(false);
}

// The outer edges of a mesh fade within a pixel. Edges between two triangles are found by their places, since charts
// are made of triangles with corners of their own.
void SoftenEdges(const DrawList &list, int firstIndex, int lastIndex) {
    using Spot = std::pair<long, long>;
    struct Edge {
        std::pair<Spot, Spot> key;
        Vec2 low, high, across;
        uint32_t lowColour, highColour;
    };
    static std::vector<Edge> edges;
    edges.clear();
    const int base = list.batches.back().corner;
    const auto corner = [&](int index) -> const Corner & {
        return list.corners[size_t(base + list.indices[size_t(index)])];
    };
    const auto spot = [](const Corner *at) { return Spot{std::lround(at->place.x * 4), std::lround(at->place.y * 4)}; };
    for (int i = firstIndex; i < lastIndex; i += 3)
        for (int side = 0; side < 3; ++side) {
            const Corner *a = &corner(i + side), *b = &corner(i + (side + 1) % 3);
            const Vec2 inner = corner(i + (side + 2) % 3).place - a->place;
            if (spot(b) < spot(a)) std::swap(a, b);
            const Vec2 along = (b->place - a->place).Normalised();
            Vec2 across{-along.y, along.x};
            if (across.x * inner.x + across.y * inner.y > 0) across = -across;
            edges.push_back({{spot(a), spot(b)}, a->place, b->place, across, a->colour, b->colour});
        }
    std::sort(edges.begin(), edges.end(), [](const Edge &a, const Edge &b) { return a.key < b.key; });
    const auto same = [](const Edge &a, const Edge &b) { return a.key == b.key; };
    for (size_t i = 0; i < edges.size(); ++i) {
        const Edge &edge = edges[i];
        if ((i > 0 && same(edges[i - 1], edge)) || (i + 1 < edges.size() && same(edge, edges[i + 1]))) continue;
        const int first = painter.OpenPlain();
        painter.PlainCorner(edge.low, edge.lowColour);
        painter.PlainCorner(edge.high, edge.highColour);
        painter.PlainCorner(edge.high + edge.across, edge.highColour & 0xFFFFFF);
        painter.PlainCorner(edge.low + edge.across, edge.lowColour & 0xFFFFFF);
        painter.Triangle(first, first + 1, first + 2);
        painter.Triangle(first, first + 2, first + 3);
    }
}

// Draws the triangles of a mesh; a small one gets soft edges.
void DrawMesh(const Affine &to, const Mesh &mesh, float alpha) {
    constexpr size_t Many = 3000;
    const int first = painter.OpenPlain(), count = int(mesh.corners.size());
    for (const Mesh::Corner &corner : mesh.corners)
        painter.PlainCorner(to * corner.place, Packed(Faded(corner.colour * mesh.colour, alpha)));
    const int before = int(painter.list.indices.size());
    for (size_t i = 0; i + 2 < mesh.triangles.size(); i += 3) {
        const int *three = &mesh.triangles[i];
        if (std::all_of(three, three + 3, [&](int index) { return index >= 0 && index < count; }))
            painter.Triangle(first + three[0], first + three[1], first + three[2]);
    }
    if (mesh.triangles.size() < Many) SoftenEdges(painter.list, before, int(painter.list.indices.size()));
}

// ---- The tree

enum class Kind { None, Canvas, Image, Button, Text, Figure, Group, Sprite, Label, Particles, Trail, Line, Mesh };

// How a component is drawn, by its class.
Kind FindKind(Component &component) {
    const auto is = [&]<class T>(T *) { return dynamic_cast<T *>(&component) != nullptr; };
    if (is((Canvas *)nullptr)) return Kind::Canvas;
    if (is((Button *)nullptr)) return Kind::Button;
    if (is((Image *)nullptr)) return Kind::Image;
    if (is((Text *)nullptr)) return Kind::Text;
    if (is((Figure *)nullptr)) return Kind::Figure;
    if (is((SortingGroup *)nullptr)) return Kind::Group;
    if (is((Sprite *)nullptr)) return Kind::Sprite;
    if (is((Label *)nullptr)) return Kind::Label;
    if (is((Particles *)nullptr)) return Kind::Particles;
    if (is((Trail *)nullptr)) return Kind::Trail;
    if (is((Line *)nullptr)) return Kind::Line;
    if (is((Mesh *)nullptr)) return Kind::Mesh;
    return Kind::None;
}

// Looked up once for each class.
Kind KindOf(Component &component) {
    static std::unordered_map<const ComponentClass *, Kind> kinds;
    // Most questions are about the same class as the one before.
    static std::pair<const ComponentClass *, Kind> last;
    if (last.first == component.type) return last.second;
    const auto found = kinds.find(component.type);
    last = found != kinds.end() ? *found : *kinds.emplace(component.type, FindKind(component)).first;
    return last.second;
}

// Whether all that lies below counts as one in the drawing order.
bool IsGroup(Kind kind) { return kind == Kind::Group || kind == Kind::Figure; }

// A drawable of the world that is in view, or a sorting group.
struct Item {
    Kind kind;
    Component *component;
    Affine to;
    // A sprite's picture.
    Pictures::Picture *picture = nullptr;
    // Where a group's members stand in the list of sorted ranks.
    size_t first = 0, end = 0;
};

// An item's place in the drawing order of its group; the larger one is drawn later.
struct Rank {
    int layer, order;
    float depth;
    // Items are numbered in the order of the tree.
    int item;
    bool isGroup;

    // Whether it is drawn before the other.
    bool operator<(const Rank &other) const {
        if (layer != other.layer) return layer < other.layer;
        if (order != other.order) return order < other.order;
        if (depth != other.depth) return depth > other.depth;
        return item < other.item;
    }
};

// What an object hands down to those below it.
struct Branch {
    Affine to;
    float depth = 0, depthScale = 1;
    // Only of use in interfaces: the element above, and what is left of its opacity.
    bool element = false;
    Vec2 size, pivot;
    float alpha = 1;
};

class Walker {
public:
    // Draws the world as a view shows it, and notes the canvases.
    void World(const Affine &view) {
        this->view = view;
        canvases.clear();
        prefetcher.Begin();
        for (Object *root : World::Get().roots) Visit(*root, {});
        DrawItems(1);
    }

    // Higher canvases lie above lower ones; one inside another is a part of it.
    void Interfaces(Vec2 middle, float scale) {
        held = Events::Held();
        onCanvas = true;
        std::stable_sort(canvases.begin(), canvases.end(),
                         [](const Layer &a, const Layer &b) { return a.canvas->order < b.canvas->order; });
        for (const Layer &layer : canvases) {
            const float unit = layer.canvas->unit * scale;
            view = {unit, 0, 0, -unit, middle.x, middle.y};
            Element(*layer.canvas->object, layer.above);
        }
        onCanvas = false;
    }

private:
    struct Layer {
        Canvas *canvas;
        Branch above;
    };

    // Notes an item as a member of the group that is being walked.
    void Note(const Item &item, std::string_view sorting, int order, float depth) {
        open.push_back({SortingIndex(sorting), order, depth, int(items.size()), item.kind == Kind::Group});
        items.push_back(item);
    }

    // Notes a drawable, unless it is sure that nothing of it can be seen.
    void NoteDrawable(Kind kind, Drawable &drawable, const Branch &own) {
        if (drawable.colour.a <= 0) return;
        Item item{kind, &drawable, own.to};
        if (kind == Kind::Sprite) {
            const auto &sprite = static_cast<Sprite &>(drawable);
            if (sprite.picture.empty()) return;
            item.picture = Pictures::Find(sprite.picture);
            if (!InView(view * own.to, sprite, item.picture)) return;
        }
        Note(item, drawable.sorting, drawable.order, own.depth);
    }

    // Notes what the world shows; interfaces come later.
    void Visit(Object &object, const Branch &above) {
        // A figure and all that hangs on it stay within so many of its units, so its joints need no walk out of view.
        constexpr Area FigureReach{-4, -4, 4, 5};
        prefetcher.Reach(object);
        if (!object.IsActive()) return;
        const Vec3 place = object.LocalPosition(), scale = object.LocalScale();
        Branch own;
        own.to = above.to * Affine::Placed(place, object.LocalAngle(), scale);
        own.depth = above.depth + place.z * above.depthScale;
        own.depthScale = above.depthScale * scale.z;
        for (Component *component : object.Components()) {
            if (!component->IsRunning()) continue;
            const Kind kind = KindOf(*component);
            if (kind == Kind::Canvas) return canvases.push_back({static_cast<Canvas *>(component), above});
            if (kind == Kind::Figure && !painter.SeesArea(view * own.to, FigureReach)) return;
            if (IsGroup(kind)) return VisitGroup(static_cast<SortingGroup &>(*component), own);
        }
        Inside(object, own);
    }

    // Notes a group as one item, with its members in their own order.
    void VisitGroup(SortingGroup &group, const Branch &own) {
        const size_t index = items.size();
        Note({Kind::Group, &group}, group.sorting, group.order, own.depth);
        const size_t members = open.size();
        Inside(*group.object, own);
        items[index].first = Close(members);
        items[index].end = sorted.size();
    }

    // Notes what an object and those below it draw.
    void Inside(Object &object, const Branch &own) {
        for (Component *component : object.Components())
            if (const Kind kind = KindOf(*component); kind >= Kind::Sprite && component->IsRunning())
                NoteDrawable(kind, static_cast<Drawable &>(*component), own);
        for (Object *child : object.Children()) Visit(*child, own);
    }

    // Moves the open ranks from an index on to the sorted ones, and says where they begin there.
    size_t Close(size_t from) {
        const size_t first = sorted.size();
        std::sort(open.begin() + ptrdiff_t(from), open.end());
        sorted.insert(sorted.end(), open.begin() + ptrdiff_t(from), open.end());
        open.resize(from);
        return first;
    }

    // Lines up the drawables of a stretch of the sorted ranks, with the members of its groups.
    void LineUp(size_t first, size_t end) {
        for (size_t i = first; i < end; ++i) {
            const Rank &rank = sorted[i];
            if (rank.isGroup) LineUp(items[size_t(rank.item)].first, items[size_t(rank.item)].end);
            else lineUp.push_back(&items[size_t(rank.item)]);
        }
    }

    // Draws all that was noted, and forgets it.
    void DrawItems(float alpha) {
        constexpr size_t Ahead = 6;
        const size_t first = Close(0);
        LineUp(first, sorted.size());
        for (size_t i = 0; i < lineUp.size(); ++i) {
            if (i + 2 * Ahead < lineUp.size()) Prefetch(lineUp[i + 2 * Ahead], sizeof(Item));
            if (i + Ahead < lineUp.size()) Prefetch(lineUp[i + Ahead]->component, sizeof(Sprite));
            Draw(*lineUp[i], alpha);
        }
        lineUp.clear();
        items.clear();
        sorted.clear();
    }

    // A sorting group on an interface that is no element itself is a piece of the world: it counts in units and keeps
    // the order of its parts.
    void PieceOfWorld(Object &object, const Branch &above) {
        Branch own;
        own.to = above.to * Affine::Scaled(PixelsInUnit, PixelsInUnit);
        Inside(object, own);
        DrawItems(above.alpha);
    }

    // Draws an element of an interface and what lies below it, in the order of the tree.
    void Element(Object &object, const Branch &above) {
        if (!object.IsActive()) return;
        const Rect *rect = object.GetRect().target;
        Branch own;
        Vec2 place = rect ? rect->at : object.LocalPosition().xy();
        own.element = rect != nullptr;
        own.alpha = above.alpha;
        if (rect) {
            own.alpha *= rect->alpha;
            own.pivot = rect->pivot;
            own.size = rect->size;
            if (above.element) {
                const Vec2 hold{Lerp(rect->anchor.min.x, rect->anchor.max.x, rect->pivot.x),
                                Lerp(rect->anchor.min.y, rect->anchor.max.y, rect->pivot.y)};
                place += (hold - above.pivot) * above.size;
                own.size += above.size * (rect->anchor.max - rect->anchor.min);
            }
        }
        if (own.alpha <= 0) return;
        const Vec3 scale = object.LocalScale();
        own.to = above.to * Affine::Placed(place, object.LocalAngle(), scale);
        const Vec2 low = -(own.pivot * own.size);
        const Area area{low.x, low.y, low.x + own.size.x, low.y + own.size.y};

        for (Component *component : object.Components()) {
            if (!component->IsRunning()) continue;
            const Kind kind = KindOf(*component);
            if (IsGroup(kind) && !rect) return PieceOfWorld(object, own);
            if (kind == Kind::Button) Press(static_cast<Button &>(*component), area, own);
            if (kind == Kind::Image || kind == Kind::Button) DrawImage(static_cast<Image &>(*component), area, own);
            else if (kind == Kind::Text) DrawElementText(static_cast<Text &>(*component), area, own);
            else if (kind >= Kind::Sprite) DrawOnElement(kind, *component, own);
        }
        if (object.Children().empty()) return;
        const Clip before = painter.clip;
        if (rect && rect->clip) Narrow(area, own);
        if (painter.clip.left < painter.clip.right && painter.clip.top < painter.clip.bottom)
            for (Object *child : object.Children()) Element(*child, own);
        painter.clip = before;
    }

    // A button under the finger gives way a little; one that takes no taps is pale.
    void Press(const Button &button, const Area &area, Branch &own) const {
        constexpr float Pressed = 0.94f;
        if (!button.interactable) own.alpha *= 0.5f;
        else if (button.springs && held.target == &button)
            own.to = own.to * Affine::Moved(area.Centre()) * Affine::Scaled(Pressed, Pressed) *
                     Affine::Moved(-area.Centre());
    }

    // Draws the picture of an element.
    void DrawImage(const Image &image, Area area, const Branch &own) const {
        if (image.picture.empty()) return;
        if (image.keepShape) {
            const Vec2 picture = Pictures::Size(image.picture), centre = area.Centre();
            const Vec2 half = picture * std::min(area.Width() / picture.x, area.Height() / picture.y) / 2;
            area = {centre.x - half.x, centre.y - half.y, centre.x + half.x, centre.y + half.y};
        }
        Affine to = view * own.to;
        // On whole pixels thin lines stay thin.
        if (to.b == 0 && to.c == 0 && std::abs(to.a - Sheets::Scale()) < 0.001f &&
            std::abs(to.d + Sheets::Scale()) < 0.001f) {
            const Vec2 corner = to * Vec2{area.left, area.top};
            to.x += std::round(corner.x) - corner.x;
            to.y += std::round(corner.y) - corner.y;
        }
        DrawNamed(
            to, Pictures::Find(image.picture), image.picture, area,
            {Faded(image.colour, own.alpha), image.flipX, image.flipY, !image.keepShape, image.fill, image.filled});
    }

    // Draws the text of an element.
    void DrawElementText(const Text &text, const Area &area, const Branch &own) const {
        if (text.text.empty()) return;
        const TextLook look{text.align,   Faded(text.colour, own.alpha),
                            text.outline, text.outlineColour,
                            text.shadow,  text.shadowColour};
        const Affine to = view * own.to;
        if (text.fit) DrawFittingText(to, text.text, text.font, text.wrap, text.lineSpacing, area, look);
        else DrawText(to, LayOut(text.text, text.font, text.wrap ? area.Width() : 0, text.lineSpacing), area, look);
    }

    // Sprites and labels count in units of 100 pixels everywhere, the others in the element's own.
    void DrawOnElement(Kind kind, Component &component, const Branch &own) {
        const bool inUnits = kind == Kind::Sprite || kind == Kind::Label;
        Item item{kind, &component, inUnits ? own.to * Affine::Scaled(PixelsInUnit, PixelsInUnit) : own.to};
        if (kind == Kind::Sprite) item.picture = Pictures::Find(static_cast<Sprite &>(component).picture);
        Draw(item, own.alpha);
    }

    // Draws one drawable.
    void Draw(const Item &item, float alpha) {
        const Affine to = view * item.to;
        Component &component = *item.component;
        switch (item.kind) {
        case Kind::Sprite: return DrawSprite(to, static_cast<Sprite &>(component), item.picture, alpha);
        case Kind::Label: return DrawLabel(to, static_cast<Label &>(component), alpha);
        // Those of the world have left their object.
        case Kind::Particles: return DrawParticles(onCanvas ? to : view, static_cast<Particles &>(component), alpha);
        case Kind::Trail: return DrawTrail(view, static_cast<Trail &>(component), alpha);
        case Kind::Line: {
            const auto &line = static_cast<Line &>(component);
            return DrawLine(line.inWorld ? view : to, line, alpha);
        }
        case Kind::Mesh: return DrawMesh(to, static_cast<Mesh &>(component), alpha);
        default: return;
        }
    }

    // Cuts the clip down to an element's area.
    void Narrow(const Area &area, const Branch &own) const {
        const Area box = (view * own.to).Around(area);
        Clip &clip = painter.clip;
        clip = {std::max(clip.left, int(std::lround(box.left))), std::max(clip.top, int(std::lround(box.bottom))),
                std::min(clip.right, int(std::lround(box.right))), std::min(clip.bottom, int(std::lround(box.top)))};
    }

    Affine view;
    std::vector<Item> items;
    // The members of the groups that are being walked, the innermost last, and of those that are finished.
    std::vector<Rank> open, sorted;
    std::vector<const Item *> lineUp;
    WalkPrefetcher prefetcher{sizeof(Sprite)};
    std::vector<Layer> canvases;
    bool onCanvas = false;
    Ref<Rect> held;
};

// From the world to the pixels of a screen with this middle, as a camera shows it.
Affine ViewOf(const Ref<Camera> &camera, Vec2 middle, float scale) {
    if (!camera) return {PixelsInUnit * scale, 0, 0, -PixelsInUnit * scale, middle.x, middle.y};
    const float unit = Canvas::Screen.y / 2 / std::max(0.001f, camera->size) * scale;
    const Affine toScreen{unit, 0, 0, -unit * camera->Foreshortening(), middle.x, middle.y};
    const Vec2 eye = camera->Position().xy() + camera->shakeOffset;
    return toScreen * Affine::Placed({}, -camera->object->Angle(), {1, 1}) * Affine::Moved(-eye);
}

// Empties the sheets when they have grown too large. A scene that needs more than that does not do so all the time.
void LimitSheets() {
    constexpr size_t MostBytes = 80 << 20;
    constexpr int FramesBetween = 300;
    static int lastCleared = 0;
    if (Budget::Frame() - lastCleared <= FramesBetween || Sheets::Bytes() <= MostBytes) return;
    Sheets::Clear();
    lastCleared = Budget::Frame();
}

// Whether this is the first picture on empty sheets, as that of every scene is. It had better be late than half there.
bool IsFirstPicture() {
    static int age = 0;
    return std::exchange(age, Sheets::Age()) != Sheets::Age();
}

}  // namespace

const DrawList &Compose(int width, int height, bool settled) {
    const float scale = float(width) / Canvas::Screen.x;
    Sheets::SetScale(scale);
    LimitSheets();
    const bool isFirst = IsFirstPicture();
    Budget::BeginFrame(isFirst || settled);
    alwaysSharp = settled;

    static Walker walker;
    painter.Begin(width, height);
    const Vec2 middle{float(width) / 2, float(height) / 2};
    const Ref<Camera> camera = Camera::Main();
    painter.list.background = camera ? camera->background : Palette::Paper;
    walker.World(ViewOf(camera, middle, scale));
    walker.Interfaces(middle, scale);
    // The window reads the indices of every batch, and a mesh without triangles has none.
    std::erase_if(painter.list.batches, [](const Batch &batch) { return batch.count == 0; });
    // Otherwise malloc keeps what the last scene has freed, and the buffers in which the backdrops were just drawn.
    if (isFirst) malloc_trim(0);
    return painter.list;
}
