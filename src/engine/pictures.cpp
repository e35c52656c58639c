// Finds pictures in the pack and draws them at the sizes that the screen needs.
#include <algorithm>
#include <array>
#include <charconv>
#include <unordered_map>

#include <SDL_image.h>
#include <sys/mman.h>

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

// Adds an empty sheet and gives its number. Its pages come straight from the system: malloc would write zeros over
// all of a sheet that it reuses, and keep it when it is freed.
int NewSheet(int width, int height) {
    const size_t bytes = size_t(width) * size_t(height) * sizeof(uint32_t);
    void *const pages = mmap(nullptr, bytes, PROT_READ | PROT_WRITE, MAP_PRIVATE | MAP_ANONYMOUS, -1, 0);
    if (pages == MAP_FAILED) throw std::bad_alloc();
    sheets.push_back({width, height, {static_cast<uint32_t *>(pages), Sheet::Unmap{bytes}}});
    shelves.emplace_back();
    return int(sheets.size()) - 1;
}

}  // namespace

void Sheet::Unmap::operator()(uint32_t *memory) const { munmap(memory, bytes); }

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

// One size and style of a picture: drawn, or only asked for so far.
struct Version {
    int step;
    Pictures::Style style;
    Pictures::Drawing drawing;
    Budget::Wish wish;
};

struct Entry : Pictures::Picture {
    std::string_view svg;
    // Nothing in it has an edge.
    bool soft = false;
    std::vector<Version> versions;
    int age = 0;
};

// Texts found by views of them.
struct ViewHash : std::hash<std::string_view> {
    using is_transparent = void;
};

struct Pack {
    std::string text;
    std::unordered_map<std::string_view, Entry, ViewHash, std::equal_to<>> pictures;
};

// Takes a number and its separator off the front of a text.
float ReadNumber(std::string_view &text) {
    float value = 0;
    const auto end = std::from_chars(text.data(), text.data() + text.size(), value).ptr;
    text.remove_prefix(std::min(text.size(), size_t(end - text.data()) + 1));
    return value;
}

// Takes the next piece up to a separator off the front.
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
            Entry picture;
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

// The pack's picture of a name, or nothing.
Entry *Known(std::string_view name) {
    Pack &pack = ThePack();
    const auto found = pack.pictures.find(name);
    return found == pack.pictures.end() ? nullptr : &found->second;
}

// Draws a picture so that it fills exactly so many pixels.
Pixmap Draw(const Entry &picture, int width, int height) {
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

// The pixels of a stamp, back from its sheet.
Pixmap Lift(const Stamp &stamp) {
    const Sheet &sheet = sheets[size_t(stamp.sheet)];
    Pixmap pixmap{stamp.width, stamp.height, {}};
    for (int y = stamp.y; y < stamp.y + stamp.height; ++y) {
        const uint32_t *row = &sheet.pixels[size_t(y) * size_t(sheet.width) + size_t(stamp.x)];
        pixmap.pixels.insert(pixmap.pixels.end(), row, row + stamp.width);
    }
    return pixmap;
}

// Rows of opacities are as long as a whole number of blocks, which the compiler turns into vector instructions.
constexpr int BlockBytes = 16;

// Raises each of so many opacities to that of another row.
void Raise(uint8_t *__restrict row, const uint8_t *__restrict other, int count) {
    for (int block = 0; block < count; block += BlockBytes)
        for (int i = 0; i < BlockBytes; ++i) row[block + i] = std::max(row[block + i], other[block + i]);
}

// White wherever the drawing is, and so many pixels around it. Each row is widened pixel by pixel, and raises the rows
// above and below it at which the round pen has that width.
Pixmap Silhouette(const Pixmap &from, int edge) {
    constexpr uint32_t White = 0x00FFFFFF;
    Pixmap to{from.width + 2 * edge, from.height + 2 * edge, {}};
    const int stride = (to.width / BlockBytes + 1) * BlockBytes;
    const float radius = float(edge) + 0.5f;
    std::vector<uint8_t> opacities(size_t(stride * to.height)), source(size_t(stride + 2 * edge)), wide;
    uint8_t *const row = source.data() + edge;
    for (int y = 0; y < from.height; ++y) {
        for (int x = 0; x < from.width; ++x) row[edge + x] = uint8_t(from.pixels[size_t(y * from.width + x)] >> 24);
        wide.assign(row, row + stride);
        int reach = 0;
        for (int away = edge; away >= 0; --away) {
            for (const int pen = int(std::sqrt(radius * radius - float(away * away))); reach < pen; ++reach) {
                Raise(wide.data(), row - reach - 1, stride);
                Raise(wide.data(), row + reach + 1, stride);
            }
            Raise(&opacities[size_t((y + edge - away) * stride)], wide.data(), stride);
            Raise(&opacities[size_t((y + edge + away) * stride)], wide.data(), stride);
        }
    }
    to.pixels.reserve(size_t(to.width * to.height));
    for (int y = 0; y < to.height; ++y)
        for (int x = 0; x < to.width; ++x)
            to.pixels.push_back(uint32_t(opacities[size_t(y * stride + x)]) << 24 | White);
    return to;
}

// Sizes go in steps, so that a growing picture is not drawn anew in every frame; one of them fits unscaled interfaces.
constexpr float StepFactor = 1.5f;

// The step of a picture that serves a scale.
int StepFor(const Entry &picture, float scale) {
    // Light and smoke look the same from a small drawing, however large they get.
    constexpr float SoftSize = 256, SmallestSize = 4, LargeSize = 1024, Slack = 0.1f;
    const float largest = std::max(picture.size.x, picture.size.y);
    const float most = picture.soft ? SoftSize / largest : std::max(1.f, LargeSize / largest) * 2;
    const float wanted = Clamp(scale, SmallestSize / largest, most);
    // Counting is faster than a logarithm, since most scales lie near 1.
    int step = 0;
    float reach = std::pow(StepFactor, Slack);
    for (; wanted > reach; reach *= StepFactor) ++step;
    for (; wanted <= reach / StepFactor; reach /= StepFactor) --step;
    return step;
}

// The version of a step and style; it is noted when it is asked for the first time.
Version &VersionOf(Entry &picture, int step, Pictures::Style style) {
    for (Version &version : picture.versions)
        if (version.step == step && version.style == style) return version;
    return picture.versions.emplace_back(Version{step, style});
}

// The drawn version of a style that is nearest to a step, if there is any.
const Version *Nearest(const Entry &picture, int step, Pictures::Style style) {
    const Version *best = nullptr;
    for (const Version &version : picture.versions)
        if (version.drawing.stamp && version.style == style)
            if (!best || std::abs(version.step - step) < std::abs(best->step - step)) best = &version;
    return best;
}

// Draws a version onto a sheet.
Pictures::Drawing DrawVersion(const Entry &picture, int step, Pictures::Style style) {
    constexpr int WidestRim = 64;
    const Budget::Spending spending;
    const float scale = screenScale * std::pow(StepFactor, float(step));
    const auto pixels = [&](float size) { return std::clamp(int(std::lround(size * scale)), 1, SheetSize); };
    const Version *plain = Nearest(picture, step, {});
    const Pixmap pixmap = plain && plain->step == step ? Lift(plain->drawing.stamp)
                                                       : Draw(picture, pixels(picture.size.x), pixels(picture.size.y));
    if (style.kind == Pictures::Style::Plain) return {Sheets::Add(pixmap)};
    const int rim = std::min(WidestRim, int(std::ceil(style.edge * scale)));
    return {Sheets::Add(Silhouette(pixmap, rim)), rim};
}

}  // namespace

namespace Pictures {

bool Exists(std::string_view name) { return Known(name); }

Vec2 Size(std::string_view name) {
    const Entry *picture = Known(name);
    return picture ? picture->size : Vec2{100, 100};
}

Picture *Find(std::string_view name) { return Known(name); }

std::vector<Colour> Pixels(std::string_view name, int width, int height) {
    const Entry *picture = Known(name);
    if (!picture || width <= 0 || height <= 0) return {};
    std::vector<Colour> colours;
    for (const uint32_t pixel : Draw(*picture, width, height).pixels)
        colours.push_back({float(pixel & 255) / 255, float(pixel >> 8 & 255) / 255, float(pixel >> 16 & 255) / 255,
                           float(pixel >> 24) / 255});
    return colours;
}

Drawing At(Picture &picture, float scale, Style style) {
    Entry &entry = static_cast<Entry &>(picture);
    if (std::exchange(entry.age, age) != age) entry.versions.clear();
    Version &wanted = VersionOf(entry, StepFor(entry, scale), style);
    if (wanted.drawing.stamp) return wanted.drawing;
    const Version *other = Nearest(entry, wanted.step, style);
    // More than one step too small, it would be blurred.
    const bool serves = other && other->step >= wanted.step - 1;
    if ((wanted.wish.HasLasted() || !serves) && Budget::HasTime())
        return wanted.drawing = DrawVersion(entry, wanted.step, style);
    return other ? other->drawing : Drawing{};
}

}  // namespace Pictures
