// Characters, lines of text, and how much room they take.
#include <algorithm>
#include <filesystem>
#include <unordered_map>

#include <SDL_ttf.h>

#include "engine/draw.h"
#include "engine/format.h"
#include "engine/internal/renderer.h"
#include "engine/log.h"
#include "engine/ui.h"

namespace fs = std::filesystem;

namespace {

// ---- Fonts

// The house font, or whatever can write Chinese, or any font at all.
std::string FindFont(bool bold) {
    static const std::vector<std::string> files = [] {
        std::vector<std::string> found;
        std::error_code missing;
        const auto options = fs::directory_options::skip_permission_denied;
        for (const char *folder : {"/usr/share/fonts", "/usr/local/share/fonts"})
            for (fs::recursive_directory_iterator at(folder, options, missing), end; !missing && at != end;
                 at.increment(missing))
                if (const std::string ending = at->path().extension();
                    ending == ".ttf" || ending == ".ttc" || ending == ".otf")
                    found.push_back(at->path().string());
        std::sort(found.begin(), found.end());
        return found;
    }();
    const std::string wanted = bold ? "LXGWWenKai-Bold" : "LXGWWenKai-Regular";
    for (const std::string_view name :
         {std::string_view(wanted), std::string_view("LXGWWenKai"), std::string_view("CJK"), std::string_view("wqy"),
          std::string_view("uming"), std::string_view("ukai"), std::string_view("DroidSansFallback"),
          std::string_view("")})
        for (const std::string &file : files)
            if (fs::path(file).filename().string().find(name) != std::string::npos) {
                if (name != wanted)
                    Log::WarnOnce("the font LXGW WenKai is missing: " + fs::path(file).filename().string() +
                                  " stands in for it");
                return file;
            }
    Log::WarnOnce("no font is installed: texts stay unseen");
    return "";
}

// One face for measuring, at a size where whole numbers are exact enough, and one for drawing.
struct Face {
    static constexpr int MeasuredAt = 1000;
    TTF_Font *measure = nullptr, *draw = nullptr;
    int drawSize = 0, drawEdge = 0;
    std::unordered_map<char32_t, float> advances;
};

// A font file at a size, or nothing.
TTF_Font *Open(const std::string &file, int size, int hinting) {
    TTF_Font *font = file.empty() ? nullptr : TTF_OpenFont(file.c_str(), size);
    if (font) TTF_SetFontHinting(font, hinting);
    return font;
}

// The regular or the heavier face, opened when it is first needed.
Face &FaceOf(bool bold) {
    static auto *faces = [] {
        if (TTF_Init() != 0) Log::Warn(std::string("no texts: ") + TTF_GetError());
        return new Face[2];
    }();
    Face &face = faces[bold];
    if (!face.measure) {
        const std::string file = FindFont(bold);
        face.measure = Open(file, Face::MeasuredAt, TTF_HINTING_NONE);
        face.draw = Open(file, face.drawSize = 32, TTF_HINTING_NONE);
    }
    return face;
}

// The share of the font size that a character moves the pen.
float Advance(char32_t character, bool bold) {
    Face &face = FaceOf(bold);
    const auto [known, isNew] = face.advances.emplace(character, 0.5f);
    int advance = 0;
    if (isNew && face.measure &&
        TTF_GlyphMetrics32(face.measure, character, nullptr, nullptr, nullptr, nullptr, &advance) == 0)
        known->second = float(advance) / Face::MeasuredAt;
    return known->second;
}

// Cuts away the empty rows and columns around a character and keeps its opacity in white.
Glyph Trimmed(const SDL_Surface &surface, int left, int top) {
    const auto opacity = [&](int x, int y) {
        return reinterpret_cast<const uint32_t *>(static_cast<const char *>(surface.pixels) + y * surface.pitch)[x] >>
               24;
    };
    int x0 = surface.w, y0 = surface.h, x1 = 0, y1 = 0;
    for (int y = 0; y < surface.h; ++y)
        for (int x = 0; x < surface.w; ++x)
            if (opacity(x, y)) {
                x0 = std::min(x0, x);
                y0 = std::min(y0, y);
                x1 = std::max(x1, x + 1);
                y1 = std::max(y1, y + 1);
            }
    if (x1 <= x0) return {};
    Pixmap pixmap{x1 - x0, y1 - y0, {}};
    for (int y = y0; y < y1; ++y)
        for (int x = x0; x < x1; ++x) pixmap.pixels.push_back(opacity(x, y) << 24 | 0xFFFFFF);
    return {Sheets::Add(pixmap), left + x0, top + y0};
}

// Draws a character, or its edge, onto a sheet.
Glyph DrawGlyph(char32_t character, int pixels, bool bold, int edge) {
    Face &face = FaceOf(bold);
    if (!face.draw) return {};
    if (std::exchange(face.drawSize, pixels) != pixels) TTF_SetFontSize(face.draw, pixels);
    if (std::exchange(face.drawEdge, edge) != edge) TTF_SetFontOutline(face.draw, edge);
    int left = 0;
    TTF_GlyphMetrics32(face.draw, character, &left, nullptr, nullptr, nullptr, nullptr);
    SDL_Surface *surface = TTF_RenderGlyph32_Blended(face.draw, character, {255, 255, 255, 255});
    if (!surface) return {};
    // The ascent counts the edge twice, the surface has it once above the character.
    const Glyph glyph = Trimmed(*surface, std::min(left, 0) - edge, edge - TTF_FontAscent(face.draw));
    SDL_FreeSurface(surface);
    return glyph;
}

// ---- Markup

struct Style {
    float font;
    bool bold = false, coloured = false;
    Colour colour{};
};

// Whether a font size is set in the heavier face, because the regular face's strokes would be thinner than a pixel
// in a small window.
bool NeedsWeight(float font) {
    constexpr float LargestHeavyFont = 50;
    return font <= LargestHeavyFont;
}

// Takes one mark like <size=30> or </b> and changes the style; false when it is plain text. No mark makes a text too
// small to read.
bool ApplyMark(std::string_view mark, std::vector<Style> &styles) {
    constexpr float LargestMarkedFont = 1000;
    const size_t equals = mark.find('=');
    const std::string_view name = mark.substr(0, equals);
    std::string_view value = equals == std::string_view::npos ? "" : mark.substr(equals + 1);
    if (value.size() > 1 && value.front() == '"' && value.back() == '"') value = value.substr(1, value.size() - 2);
    if (name == "/size" || name == "/color" || name == "/colour" || name == "/b") {
        if (styles.size() > 1) styles.pop_back();
        return true;
    }
    Style style = styles.back();
    if (name == "b" && value.empty()) style.bold = true;
    else if (name == "size" && fields_detail::ReadValue(value, style.font) && style.font > 0)
        style.font = std::clamp(style.font, std::min(styles.front().font, SmallestFont), LargestMarkedFont);
    else if ((name == "color" || name == "colour") && fields_detail::ReadValue(value, style.colour))
        style.coloured = true;
    else return false;
    styles.push_back(style);
    return true;
}

// Characters with their styles; line breaks become '\n'.
void ReadMarkup(std::u32string_view text, float font, std::vector<TextLayout::Glyph> &glyphs) {
    std::vector<Style> styles{{font}};
    const auto add = [&](char32_t character) {
        const Style &style = styles.back();
        const bool bold = style.bold || NeedsWeight(style.font);
        glyphs.push_back({character, bold, style.coloured, 0, style.font, style.colour});
    };
    for (size_t i = 0; i < text.size(); ++i) {
        if (const size_t end = text.find('>', i); text[i] == '<' && end != text.npos) {
            const std::string mark = Utf8::FromPoints(text.substr(i + 1, end - i - 1));
            const bool lineBreak = mark == "br" || mark == "br/";
            if (lineBreak) add('\n');
            if (lineBreak || ApplyMark(mark, styles)) {
                i = end;
                continue;
            }
        }
        // Texts from templates and tables write a line break as a backslash and an n.
        if (text.substr(i, 2) == U"\\n") {
            add('\n');
            ++i;
        } else if (text[i] != '\r') add(text[i]);
    }
}

// ---- Lines

constexpr std::u32string_view NeverFirst = U"，。！？：；、）》」』】”’…—·,.!?:;)]}%", NeverLast = U"（《「『【“‘([{";

// Whether a character belongs to a word that a line may not break.
bool IsWord(char32_t c) {
    return c > ' ' && c < 0x2E80 && NeverFirst.find(c) == NeverFirst.npos && NeverLast.find(c) == NeverLast.npos;
}

// Whether a line may end between two characters.
bool MayBreak(char32_t before, char32_t after) {
    if (after == ' ') return false;
    if (before == ' ') return true;
    if (NeverFirst.find(after) != NeverFirst.npos || NeverLast.find(before) != NeverLast.npos) return false;
    // "3,200" and "2.5" stay whole.
    const bool inNumber = (before == ',' || before == '.' || before == ':') && after < 0x2E80;
    return !inNumber && !(IsWord(before) && IsWord(after));
}

constexpr float LineHeight = 1.2f;
// Where the baseline lies below the middle of a line, so that characters look centred.
constexpr float Baseline = 0.345f;

// Places the glyphs from `first` up to `end` as one line.
void AddLine(TextLayout &layout, int first, int end, float font, float lineSpacing) {
    float x = 0, largest = 0, width = 0;
    for (int i = first; i < end; ++i) {
        TextLayout::Glyph &glyph = layout.glyphs[size_t(i)];
        glyph.x = x;
        x += Advance(glyph.character, glyph.bold) * glyph.font;
        largest = std::max(largest, glyph.font);
        if (glyph.character != ' ') width = x;
    }
    if (largest == 0) largest = font;
    const float height = largest * LineHeight * lineSpacing;
    const float baseline = layout.size.y + height / 2 + largest * Baseline;
    layout.lines.push_back({first, end - first, width, baseline, height, (height - largest) / 2});
    layout.size = {std::max(layout.size.x, width), layout.size.y + height};
}

// Lays a text out in lines.
TextLayout Break(std::string_view text, float font, float width, float lineSpacing) {
    TextLayout layout;
    ReadMarkup(Utf8::ToPoints(text), font, layout.glyphs);
    const std::vector<TextLayout::Glyph> &glyphs = layout.glyphs;
    const int count = int(glyphs.size());
    int first = 0, breakAt = 0;
    float x = 0;
    for (int i = 0; i < count; ++i) {
        const TextLayout::Glyph &glyph = glyphs[size_t(i)];
        if (glyph.character == '\n') {
            AddLine(layout, first, i, font, lineSpacing);
            first = breakAt = i + 1;
            x = 0;
            continue;
        }
        if (i > first && MayBreak(glyphs[size_t(i - 1)].character, glyph.character)) breakAt = i;
        const float advance = Advance(glyph.character, glyph.bold) * glyph.font;
        // Spaces may hang over the edge.
        if (width > 0 && i > first && glyph.character != ' ' && x + advance > width + 0.01f) {
            const int end = breakAt > first ? breakAt : i;
            AddLine(layout, first, end, font, lineSpacing);
            first = breakAt = end;
            x = 0;
            for (int j = end; j < i; ++j)
                x += Advance(glyphs[size_t(j)].character, glyphs[size_t(j)].bold) * glyphs[size_t(j)].font;
        }
        x += advance;
    }
    if (count > 0) AddLine(layout, first, count, font, lineSpacing);
    return layout;
}

// ---- The sizes of a character

// A character that is enlarged by this factor is too blurred to serve.
constexpr int BlurredFrom = 2;

// One size of a character: drawn, or only asked for so far.
struct Version {
    int pixels, edge;
    std::optional<Glyph> glyph;
    Budget::Wish wish;
};

// The versions that can stand in for each other: those of a character in one weight, or those of its edge.
std::vector<Version> &VersionsOf(char32_t character, GlyphStyle style) {
    static auto *all = new std::unordered_map<uint64_t, std::vector<Version>>;
    static int age = 0;
    if (std::exchange(age, Sheets::Age()) != Sheets::Age()) all->clear();
    return (*all)[uint64_t(character) << 2 | uint64_t(style.edge > 0) << 1 | uint64_t(style.bold)];
}

// The version of a style; it is noted when it is asked for the first time.
Version &VersionOf(std::vector<Version> &versions, GlyphStyle style) {
    for (Version &version : versions)
        if (version.pixels == style.pixels && version.edge == style.edge) return version;
    return versions.emplace_back(Version{style.pixels, style.edge});
}

// The drawn version that is nearest to a size, if there is any.
const Glyph *Nearest(const std::vector<Version> &versions, int pixels) {
    const Glyph *best = nullptr;
    for (const Version &version : versions)
        if (version.glyph && (!best || std::abs(version.pixels - pixels) < std::abs(best->pixels - pixels)))
            best = &*version.glyph;
    return best;
}

struct Kept {
    std::string text;
    float font, width, lineSpacing;
    TextLayout layout;
};

// The layouts by the hash of what they were made from. Most texts stay the same from frame to frame.
std::unordered_map<size_t, Kept> &KeptLayouts() {
    static auto *kept = new std::unordered_map<size_t, Kept>;
    return *kept;
}

}  // namespace

void ForgetLayouts() { KeptLayouts().clear(); }

const TextLayout &LayOut(std::string_view text, float font, float width, float lineSpacing) {
    constexpr size_t MostKept = 4000;
    auto &kept = KeptLayouts();
    size_t key = std::hash<std::string_view>()(text);
    for (const float number : {font, width, lineSpacing}) key = key * 1099511628211u + std::hash<float>()(number);
    if (const auto found = kept.find(key); found != kept.end())
        if (const Kept &known = found->second;
            known.text == text && known.font == font && known.width == width && known.lineSpacing == lineSpacing)
            return known.layout;
    if (kept.size() > MostKept) kept.clear();
    return kept
        .insert_or_assign(key, Kept{std::string(text), font, width, lineSpacing, Break(text, font, width, lineSpacing)})
        .first->second.layout;
}

float FittingShare(std::string_view text, float font, const Area &area, bool wrap, float lineSpacing) {
    float share = 1;
    for (; share > 0.25f; share *= 0.95f) {
        const TextLayout &layout = LayOut(text, font, wrap ? area.Width() / share : 0, lineSpacing);
        if (layout.lines.empty()) return 1;
        const float height = layout.size.y - layout.lines.front().space - layout.lines.back().space;
        if (layout.size.x * share <= area.Width() + 0.5f && height * share <= area.Height() + 0.5f) return share;
    }
    return share;
}

Glyph GlyphAt(char32_t character, GlyphStyle style, std::optional<GlyphStyle> resting) {
    std::vector<Version> &versions = VersionsOf(character, style);
    Version &wanted = VersionOf(versions, style);
    if (wanted.glyph) return *wanted.glyph;
    const Glyph *other = Nearest(versions, style.pixels);
    const bool due = wanted.wish.HasLasted() || !resting;
    if (!Budget::HasTime()) return other ? *other : Glyph{};
    if (!due && other && other->pixels * BlurredFrom > style.pixels) return *other;
    if (!due && !other && resting->pixels * BlurredFrom > style.pixels) return GlyphAt(character, *resting);
    const Budget::Spending spending;
    wanted.glyph = DrawGlyph(character, style.pixels, style.bold, style.edge);
    wanted.glyph->pixels = style.pixels;
    return *wanted.glyph;
}

// ---- What games ask

float GlyphAdvance(char32_t character, float font) { return Advance(character, NeedsWeight(font)) * font; }

Vec2 Text::PreferredSize(float width) const { return LayOut(text, font, wrap ? width : 0, lineSpacing).size; }

// Labels are laid out in pixels, of which a unit has 100.
Vec2 Label::PreferredSize() const { return LayOut(text, font * 100, width * 100, 1).size / 100; }
