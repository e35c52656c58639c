// Finds pictures in the pack and draws them at the sizes that the screen needs.
#include <algorithm>
#include <array>
#include <charconv>
#include <unordered_map>

#include <SDL_image.h>

#include "engine/draw.h"
#include "engine/internal/renderer.h"
#include "engine/log.h"
#include "engine/resources.h"

// ---- Sheets

namespace {

// Shelves from top to bottom; each takes what fits beside the others.
struct Shelves {
    struct Shelf {
        int top, height, used;
    };
    std::vector<Shelf> shelves;
    int bottom = 0;
};

constexpr int SheetSize = 2048, LargePicture = 700;
std::vector<Sheet> sheets;
std::vector<Shelves> shelves;
int age = 1;
float screenScale = 1;

// A place for a drawing on a sheet, or nothing when the sheet is full.
std::optional<std::array<int, 2>> Reserve(const Sheet &sheet, Shelves &on, int width, int height) {
    for (Shelves::Shelf &shelf : on.shelves)
        if (height <= shelf.height && height * 4 >= shelf.height * 3 && shelf.used + width <= sheet.width)
            return std::array{std::exchange(shelf.used, shelf.used + width), shelf.top};
    if (on.bottom + height > sheet.height || width > sheet.width) return {};
    on.shelves.push_back({on.bottom, height, width});
    return std::array{0, std::exchange(on.bottom, on.bottom + height)};
}

int NewSheet(int width, int height) {
    auto *pixels = static_cast<uint32_t *>(std::calloc(size_t(width) * size_t(height), sizeof(uint32_t)));
    if (!pixels) throw std::bad_alloc();
    sheets.push_back({width, height, std::unique_ptr<uint32_t[], Sheet::Free>(pixels)});
    shelves.emplace_back();
    return int(sheets.size()) - 1;
}

}  // namespace

namespace Sheets {

const std::vector<Sheet> &All() { return sheets; }
void MarkSeen(int sheet) { sheets[size_t(sheet)].changedFrom = sheets[size_t(sheet)].changedTo = 0; }
int Age() { return age; }
float Scale() { return screenScale; }

void SetScale(float scale) {
    if (std::exchange(screenScale, scale) != scale) Clear();
}

void Clear() {
    sheets.clear();
    shelves.clear();
    ++age;
}

size_t Bytes() {
    size_t bytes = 0;
    for (const Sheet &sheet : sheets) bytes += size_t(sheet.width) * size_t(sheet.height) * 4;
    return bytes;
}

// Around each drawing its outermost pixels are repeated, so that smoothing never mixes in a neighbour.
Stamp Add(const Pixmap &pixmap) {
    const int width = pixmap.width + 2, height = pixmap.height + 2;
    std::optional<std::array<int, 2>> at;
    int index = 0;
    if (width <= LargePicture && height <= LargePicture)
        for (; index < int(sheets.size()); ++index)
            if (sheets[size_t(index)].width == SheetSize && sheets[size_t(index)].height == SheetSize &&
                (at = Reserve(sheets[size_t(index)], shelves[size_t(index)], width, height)))
                break;
    if (!at) {
        const bool own = width > LargePicture || height > LargePicture;
        index = NewSheet(own ? width : SheetSize, own ? height : SheetSize);
        at = Reserve(sheets.back(), shelves.back(), width, height);
    }
    Sheet &sheet = sheets[size_t(index)];
    const auto [left, top] = *at;
    for (int y = 0; y < height; ++y) {
        const uint32_t *from = &pixmap.pixels[size_t(std::clamp(y - 1, 0, pixmap.height - 1)) * size_t(pixmap.width)];
        uint32_t *to = &sheet.pixels[size_t(top + y) * size_t(sheet.width) + size_t(left)];
        to[0] = from[0];
        std::copy(from, from + pixmap.width, to + 1);
        to[width - 1] = from[pixmap.width - 1];
    }
    const bool clean = sheet.changedFrom == sheet.changedTo;
    sheet.changedFrom = clean ? top : std::min(sheet.changedFrom, top);
    sheet.changedTo = clean ? top + height : std::max(sheet.changedTo, top + height);
    return {index, left + 1, top + 1, pixmap.width, pixmap.height};
}

}  // namespace Sheets

// ---- The pack

namespace {

struct Drawn {
    int step;
    float edge;
    Pictures::Look::Kind kind;
    Stamp stamp;
};

struct Picture {
    Vec2 size;
    Pictures::Borders slices;
    std::string_view svg;
    // Nothing in it has an edge.
    bool soft = false;
    std::vector<Drawn> drawn;
    int age = 0;
};

// Texts found by views of them.
struct ViewHash : std::hash<std::string_view> {
    using is_transparent = void;
};

struct Pack {
    std::string text;
    std::unordered_map<std::string_view, Picture, ViewHash, std::equal_to<>> pictures;
};

float ReadNumber(std::string_view &text) {
    float value = 0;
    const auto end = std::from_chars(text.data(), text.data() + text.size(), value).ptr;
    text.remove_prefix(std::min(text.size(), size_t(end - text.data()) + 1));
    return value;
}

std::string_view Cut(std::string_view &text, char separator) {
    const size_t end = std::min(text.find(separator), text.size());
    const std::string_view part = text.substr(0, end);
    text.remove_prefix(std::min(text.size(), end + 1));
    return part;
}

// Whether a drawing is all gradients that fade to nothing.
bool IsSoft(std::string_view svg) {
    const auto has = [svg](std::string_view part) { return svg.find(part) != std::string_view::npos; };
    return has("stop-opacity=\"0\"") && !has("stroke=") && !has("fill=\"#");
}

// The pack stays in memory as it is; nothing is drawn before somebody asks.
Pack &ThePack() {
    static auto *pack = [] {
        auto *made = new Pack;
        made->text = Resources::ReadFile(Resources::BuildPath("pictures.pack")).value_or("");
        if (made->text.empty()) Log::Warn("no pictures are packed: paper cards stand in for them");
        std::string_view rest = made->text;
        while (!rest.empty()) {
            std::string_view line = Cut(rest, '\n');
            const std::string_view name = Cut(line, '\t');
            Picture picture;
            std::string_view width = Cut(line, '\t'), height = Cut(line, '\t'), slice = Cut(line, '\t');
            picture.size = {ReadNumber(width), ReadNumber(height)};
            if (!slice.empty())
                picture.slices = {ReadNumber(slice), ReadNumber(slice), ReadNumber(slice), ReadNumber(slice)};
            picture.svg = line;
            picture.soft = IsSoft(line);
            if (picture.size.x > 0 && picture.size.y > 0) made->pictures.emplace(name, std::move(picture));
        }
        return made;
    }();
    return *pack;
}

Picture *Known(std::string_view name) {
    Pack &pack = ThePack();
    const auto found = pack.pictures.find(name);
    return found == pack.pictures.end() ? nullptr : &found->second;
}

// Draws a picture so that it fills exactly so many pixels.
Pixmap Draw(const Picture &picture, int width, int height) {
    const size_t box = picture.svg.find("viewBox");
    const std::string svg = "<svg xmlns=\"http://www.w3.org/2000/svg\" width=\"" + std::to_string(width) +
                            "\" height=\"" + std::to_string(height) + "\" preserveAspectRatio=\"none\" " +
                            std::string(picture.svg.substr(std::min(box, picture.svg.size())));
    Pixmap pixmap{width, height, std::vector<uint32_t>(size_t(width) * size_t(height))};
    SDL_RWops *const stream = SDL_RWFromConstMem(svg.data(), int(svg.size()));
    SDL_Surface *surface = IMG_LoadSVG_RW(stream);
    if (stream) SDL_RWclose(stream);
    if (surface && surface->format->format != SDL_PIXELFORMAT_RGBA32) {
        SDL_Surface *other = std::exchange(surface, SDL_ConvertSurfaceFormat(surface, SDL_PIXELFORMAT_RGBA32, 0));
        SDL_FreeSurface(other);
    }
    if (!surface) Log::WarnOnce(std::string("a picture cannot be drawn: ") + SDL_GetError());
    for (int y = 0; surface && y < std::min(height, surface->h); ++y) {
        const auto *row =
            reinterpret_cast<const uint32_t *>(static_cast<const char *>(surface->pixels) + y * surface->pitch);
        std::copy(row, row + std::min(width, surface->w), &pixmap.pixels[size_t(y) * size_t(width)]);
    }
    SDL_FreeSurface(surface);
    return pixmap;
}

constexpr uint32_t White = 0x00FFFFFF;

// White wherever the drawing is, and so many pixels around it.
Pixmap Silhouette(const Pixmap &from, int edge) {
    Pixmap to{from.width + 2 * edge, from.height + 2 * edge, {}};
    to.pixels.resize(size_t(to.width) * size_t(to.height));
    for (int dy = -edge; dy <= edge; ++dy)
        for (int dx = -edge; dx <= edge; ++dx) {
            // The rim of the round pen is weaker, which smooths the line.
            const float reach = float(edge) + 1 - std::sqrt(float(dx * dx + dy * dy));
            if (reach <= 0) continue;
            const uint32_t share = uint32_t(std::min(1.f, reach) * 256);
            for (int y = 0; y < from.height; ++y) {
                const uint32_t *source = &from.pixels[size_t(y) * size_t(from.width)];
                uint32_t *target = &to.pixels[size_t(y + edge + dy) * size_t(to.width) + size_t(edge + dx)];
                for (int x = 0; x < from.width; ++x)
                    target[x] = std::max(target[x], ((source[x] >> 24) * share >> 8) << 24);
            }
        }
    for (uint32_t &pixel : to.pixels) pixel |= White;
    return to;
}

constexpr float StepFactor = 1.5f;

}  // namespace

namespace Pictures {

bool Exists(std::string_view name) { return Known(name); }

Vec2 Size(std::string_view name) {
    const Picture *picture = Known(name);
    return picture ? picture->size : Vec2{100, 100};
}

Borders Slices(std::string_view name) {
    const Picture *picture = Known(name);
    return picture ? picture->slices : Borders{};
}

std::vector<Colour> Pixels(std::string_view name, int width, int height) {
    const Picture *picture = Known(name);
    if (!picture || width <= 0 || height <= 0) return {};
    std::vector<Colour> colours;
    for (const uint32_t pixel : Draw(*picture, width, height).pixels)
        colours.push_back({float(pixel & 255) / 255, float(pixel >> 8 & 255) / 255, float(pixel >> 16 & 255) / 255,
                           float(pixel >> 24) / 255});
    return colours;
}

// Sizes go in steps, so that a growing picture is not drawn anew in every frame; one of them fits unscaled interfaces.
Stamp At(std::string_view name, float scale, Look look) {
    Picture *picture = Known(name);
    if (!picture) return {};
    if (std::exchange(picture->age, age) != age) picture->drawn.clear();
    const float largest = std::max(picture->size.x, picture->size.y);
    // Light and smoke look the same from a small drawing, however large they get.
    constexpr float SoftSize = 256;
    scale = Clamp(scale, 4 / largest, picture->soft ? SoftSize / largest : std::max(1.f, 1024 / largest) * 2);
    const int step = int(std::ceil(std::log(scale) / std::log(StepFactor) - 0.1f));
    for (const Drawn &drawn : picture->drawn)
        if (drawn.step == step && drawn.kind == look.kind && drawn.edge == look.edge) return drawn.stamp;
    const float drawnScale = screenScale * std::pow(StepFactor, float(step));
    const auto pixels = [&](float size) { return std::clamp(int(std::lround(size * drawnScale)), 1, SheetSize); };
    Pixmap pixmap = Draw(*picture, pixels(picture->size.x), pixels(picture->size.y));
    if (look.kind != Look::Plain) pixmap = Silhouette(pixmap, std::min(64, int(std::ceil(look.edge * drawnScale))));
    picture->drawn.push_back({step, look.edge, look.kind, Sheets::Add(pixmap)});
    return picture->drawn.back().stamp;
}

}  // namespace Pictures
