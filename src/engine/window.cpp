// The window: shows the game in the middle, as large as fits, and hands on what the player does.
#include <SDL.h>
#include <malloc.h>

#include <algorithm>
#include <cctype>
#include <cstdlib>

#include "engine/draw.h"
#include "engine/game.h"
#include "engine/internal/events.h"
#include "engine/internal/renderer.h"
#include "engine/internal/world.h"
#include "engine/log.h"
#include "engine/rect.h"

namespace {

SDL_Window *window = nullptr;
SDL_Renderer *renderer = nullptr;
std::vector<SDL_Texture *> textures;
int texturesAge = 0;
bool waitsForDisplay = false;
// Without a graphics card our own painter draws better than SDL's, into this texture.
bool paintsItself = false;
SDL_Texture *painted = nullptr;
std::string ownClipboard;
bool minimised = false;
// What the window shows, and the age of the sheets that it was made from.
DrawList shown;
int shownAge = 0;

// The part of the window that shows the game, in pixels of its surface.
SDL_Rect Stage() {
    int width = 0, height = 0;
    SDL_GetRendererOutputSize(renderer, &width, &height);
    const float scale = std::min(float(width) / Canvas::Screen.x, float(height) / Canvas::Screen.y);
    // The height follows from the whole width, or the canvas would leave a line at the edge unpainted.
    const int w = std::max(1, int(Canvas::Screen.x * scale));
    const int h = std::max(1, int(float(w) * Canvas::Screen.y / Canvas::Screen.x));
    return {(width - w) / 2, (height - h) / 2, w, h};
}

// From a share of the window to the canvas.
Vec2 ToCanvas(float x, float y) {
    int width = 0, height = 0;
    SDL_GetRendererOutputSize(renderer, &width, &height);
    const SDL_Rect stage = Stage();
    return {(x * float(width) - float(stage.x)) / float(stage.w) * Canvas::Screen.x,
            (1 - (y * float(height) - float(stage.y)) / float(stage.h)) * Canvas::Screen.y};
}

// From the mouse's place in the window to the canvas.
Vec2 MouseToCanvas(int x, int y) {
    int width = 1, height = 1;
    SDL_GetWindowSize(window, &width, &height);
    return ToCanvas(float(x) / float(width), float(y) / float(height));
}

// Frees the textures of all sheets.
void DropTextures() {
    for (SDL_Texture *texture : textures) SDL_DestroyTexture(texture);
    textures.clear();
}

// Brings the textures up to what the sheets hold now.
void Upload() {
    if (std::exchange(texturesAge, Sheets::Age()) != Sheets::Age()) DropTextures();
    const std::vector<Sheet> &sheets = Sheets::All();
    for (size_t i = 0; i < sheets.size(); ++i) {
        const Sheet &sheet = sheets[i];
        if (i >= textures.size()) {
            SDL_Texture *texture = SDL_CreateTexture(renderer, SDL_PIXELFORMAT_RGBA32, SDL_TEXTUREACCESS_STATIC,
                                                     sheet.width, sheet.height);
            if (!texture) Log::WarnOnce(std::string("no texture: ") + SDL_GetError());
            SDL_SetTextureBlendMode(texture, SDL_BLENDMODE_BLEND);
            SDL_SetTextureScaleMode(texture, SDL_ScaleModeLinear);
            textures.push_back(texture);
        }
        if (sheet.changedFrom >= sheet.changedTo) continue;
        const SDL_Rect rows{0, sheet.changedFrom, sheet.width, sheet.changedTo - sheet.changedFrom};
        SDL_UpdateTexture(textures[i], &rows, &sheet.pixels[size_t(rows.y) * size_t(sheet.width)], sheet.width * 4);
        Sheets::MarkSeen(int(i));
    }
}

// Hands the triangles of a list to the graphics card.
void Draw(const DrawList &list) {
    for (const Batch &batch : list.batches) {
        const SDL_Rect clip{batch.clip.left, batch.clip.top, batch.clip.right - batch.clip.left,
                            batch.clip.bottom - batch.clip.top};
        SDL_RenderSetClipRect(renderer, &clip);
        const Corner *corners = &list.corners[size_t(batch.corner)];
        const int *indices = &list.indices[size_t(batch.first)];
        const int count = *std::max_element(indices, indices + batch.count) + 1;
        SDL_RenderGeometryRaw(renderer, textures[size_t(batch.sheet)], &corners->place.x, sizeof(Corner),
                              reinterpret_cast<const SDL_Color *>(&corners->colour), sizeof(Corner),
                              &corners->texture.x, sizeof(Corner), count, indices, batch.count, sizeof(int));
    }
    SDL_RenderSetClipRect(renderer, nullptr);
}

// Paints a list without a graphics card and shows the result.
void ShowPainted(const DrawList &list) {
    int width = 0, height = 0;
    if (painted) SDL_QueryTexture(painted, nullptr, nullptr, &width, &height);
    if (width != list.width || height != list.height) {
        if (painted) SDL_DestroyTexture(painted);
        painted =
            SDL_CreateTexture(renderer, SDL_PIXELFORMAT_RGBA32, SDL_TEXTUREACCESS_STREAMING, list.width, list.height);
        SDL_SetTextureBlendMode(painted, SDL_BLENDMODE_NONE);
    }
    SDL_UpdateTexture(painted, nullptr, Paint(list).pixels.data(), list.width * 4);
    SDL_RenderCopy(renderer, painted, nullptr, nullptr);
}

// Hands on a key; only backspace repeats.
void Key(const SDL_KeyboardEvent &event) {
    if (event.repeat && event.keysym.sym != SDLK_BACKSPACE) return;
    std::string name = SDL_GetKeyName(event.keysym.sym);
    for (char &c : name) c = char(std::tolower(uint8_t(c)));
    Events::Key(name, event.type == SDL_KEYDOWN);
}

// Hands on a press of the left button; in a quick row of them every other one ends a double click.
void MousePressed(const SDL_MouseButtonEvent &event) {
    if (event.button != SDL_BUTTON_LEFT) return;
    const Vec2 screen = MouseToCanvas(event.x, event.y);
    if (event.clicks % 2 == 0) Events::PressAgain(0, screen);
    else Events::Press(0, screen);
}

// Finger 0 is the mouse.
int FingerOf(const SDL_TouchFingerEvent &event) { return 1 + int(event.fingerId & 0xFFFF); }

// Stops or resumes frames and sound.
void SetMinimised(bool value) {
    minimised = value;
    SuspendSound(value);
}

// The window was covered, resized, minimised or left. Whatever it was, its picture may be lost.
void WindowChanged(const SDL_WindowEvent &event) {
    shown = {};
    switch (event.event) {
    case SDL_WINDOWEVENT_FOCUS_LOST: return World::Get().Pause(true);
    case SDL_WINDOWEVENT_FOCUS_GAINED: return World::Get().Pause(false);
    case SDL_WINDOWEVENT_MINIMIZED:
        // No later frame would commit what the game saved when it was left.
        Stages::Commit();
        return SetMinimised(true);
    case SDL_WINDOWEVENT_RESTORED:
    case SDL_WINDOWEVENT_MAXIMIZED: return SetMinimised(false);
    default: return;
    }
}

// Gives the window the game's picture, with the game's character on it.
void SetIcon() {
    constexpr int Size = 128, Font = 84;
    std::vector<Colour> colours = Pictures::Pixels(gameIcon.picture, Size, Size);
    if (colours.empty()) return;
    const Stamp stamp = GlyphAt(gameIcon.character, {Font, 0, true}).stamp;
    const int left = (Size - stamp.width) / 2, top = (Size - stamp.height) / 2;
    for (int y = 0; y < stamp.height; ++y)
        for (int x = 0; x < stamp.width; ++x) {
            const Sheet &sheet = Sheets::All()[size_t(stamp.sheet)];
            const uint32_t opacity = sheet.pixels[size_t((stamp.y + y) * sheet.width + stamp.x + x)] >> 24;
            Colour &colour = colours.at(size_t((top + y) * Size + left + x));
            colour = Lerp(colour, Palette::Paper, float(opacity) / 255);
        }
    std::vector<uint32_t> pixels;
    for (const Colour colour : colours) pixels.push_back(Packed(colour));
    SDL_Surface *icon =
        SDL_CreateRGBSurfaceWithFormatFrom(pixels.data(), Size, Size, 32, Size * 4, SDL_PIXELFORMAT_RGBA32);
    SDL_SetWindowIcon(window, icon);
    SDL_FreeSurface(icon);
}

// Hands on one event of the window.
void Handle(const SDL_Event &event) {
    switch (event.type) {
    case SDL_MOUSEBUTTONDOWN: return MousePressed(event.button);
    case SDL_MOUSEBUTTONUP:
        if (event.button.button == SDL_BUTTON_LEFT) Events::Release(0, MouseToCanvas(event.button.x, event.button.y));
        return;
    case SDL_MOUSEMOTION:
        if (event.motion.state & SDL_BUTTON_LMASK) Events::Move(0, MouseToCanvas(event.motion.x, event.motion.y));
        return;
    case SDL_MOUSEWHEEL:
        return Events::Wheel(MouseToCanvas(event.wheel.mouseX, event.wheel.mouseY),
                             {event.wheel.preciseX, event.wheel.preciseY});
    case SDL_FINGERDOWN: return Events::Press(FingerOf(event.tfinger), ToCanvas(event.tfinger.x, event.tfinger.y));
    case SDL_FINGERUP: return Events::Release(FingerOf(event.tfinger), ToCanvas(event.tfinger.x, event.tfinger.y));
    case SDL_FINGERMOTION: return Events::Move(FingerOf(event.tfinger), ToCanvas(event.tfinger.x, event.tfinger.y));
    case SDL_KEYDOWN:
    case SDL_KEYUP: return Key(event.key);
    case SDL_TEXTINPUT: return Events::Type(event.text.text);
    case SDL_TEXTEDITING: return Events::Compose(event.edit.text);
    case SDL_RENDER_TARGETS_RESET:
    case SDL_RENDER_DEVICE_RESET: return Sheets::Clear();
    case SDL_WINDOWEVENT: return WindowChanged(event.window);
    default: return;
    }
}

}  // namespace

namespace Window {

bool Open() {
    // Without this SDL draws into a picture that nobody sees.
    const auto isSet = [](const char *name) { return std::getenv(name) && *std::getenv(name); };
    if (!isSet("DISPLAY") && !isSet("WAYLAND_DISPLAY") && !isSet("SDL_VIDEODRIVER")) return false;
    SDL_SetHint(SDL_HINT_TOUCH_MOUSE_EVENTS, "0");
    SDL_SetHint(SDL_HINT_MOUSE_TOUCH_EVENTS, "0");
    SDL_SetHint(SDL_HINT_IME_SHOW_UI, "1");
    SDL_SetHint(SDL_HINT_VIDEO_ALLOW_SCREENSAVER, "1");
    SDL_SetHint(SDL_HINT_MOUSE_FOCUS_CLICKTHROUGH, "1");
    // Milliseconds and pixels; SDL's own are so wide that two clicks on neighbours would count as a double click.
    SDL_SetHint(SDL_HINT_MOUSE_DOUBLE_CLICK_TIME, "350");
    SDL_SetHint(SDL_HINT_MOUSE_DOUBLE_CLICK_RADIUS, "4");
    if (SDL_InitSubSystem(SDL_INIT_VIDEO) != 0) {
        Log::Warn(std::string("no display: ") + SDL_GetError());
        return false;
    }
    SDL_Rect desktop{0, 0, 1080, 1920};
    SDL_GetDisplayUsableBounds(0, &desktop);
    // The title bar needs some of the height.
    const float scale =
        std::min({1.f, float(desktop.w) / Canvas::Screen.x, float(desktop.h) * 0.94f / Canvas::Screen.y});
    window = SDL_CreateWindow(gameTitle.c_str(), SDL_WINDOWPOS_CENTERED, SDL_WINDOWPOS_CENTERED,
                              int(Canvas::Screen.x * scale), int(Canvas::Screen.y * scale),
                              SDL_WINDOW_RESIZABLE | SDL_WINDOW_ALLOW_HIGHDPI);
    if (window) renderer = SDL_CreateRenderer(window, -1, SDL_RENDERER_PRESENTVSYNC);
    if (!renderer) {
        Log::Warn(std::string("no window: ") + SDL_GetError());
        Close();
        return false;
    }
    SDL_RendererInfo info{};
    SDL_GetRendererInfo(renderer, &info);
    waitsForDisplay = info.flags & SDL_RENDERER_PRESENTVSYNC;
    paintsItself = info.flags & SDL_RENDERER_SOFTWARE;
    SDL_StopTextInput();
    SetIcon();
    return true;
}

bool IsOpen() { return renderer; }
bool IsMinimised() { return minimised; }

void Close() {
    shown = {};
    minimised = false;
    DropTextures();
    if (painted) SDL_DestroyTexture(std::exchange(painted, nullptr));
    if (renderer) SDL_DestroyRenderer(std::exchange(renderer, nullptr));
    if (window) SDL_DestroyWindow(std::exchange(window, nullptr));
    SDL_QuitSubSystem(SDL_INIT_VIDEO);
}

bool Poll() {
    bool open = true;
    for (SDL_Event event; SDL_PollEvent(&event);) {
        if (event.type == SDL_QUIT) open = false;
        else Handle(event);
    }
    return open;
}

bool Show() {
    if (!renderer || minimised) return false;
    const SDL_Rect stage = Stage();
    const DrawList &list = Compose(stage.w, stage.h, false);
    const bool hasNewSheets = std::exchange(shownAge, Sheets::Age()) != Sheets::Age();
    if (!hasNewSheets && list == shown) return false;
    shown = list;
    SDL_RenderSetViewport(renderer, nullptr);
    SDL_SetRenderDrawColor(renderer, 0, 0, 0, 255);
    SDL_RenderClear(renderer);
    SDL_RenderSetViewport(renderer, &stage);
    if (paintsItself) {
        ShowPainted(list);
    } else {
        const uint32_t back = Packed(list.background);
        SDL_SetRenderDrawColor(renderer, uint8_t(back), uint8_t(back >> 8), uint8_t(back >> 16), 255);
        SDL_RenderFillRect(renderer, nullptr);
        Upload();
        Draw(list);
    }
    SDL_RenderPresent(renderer);
    // A driver may keep textures in malloc's memory, and has only now freed the old ones.
    if (hasNewSheets) malloc_trim(0);
    return waitsForDisplay;
}

void StartTyping(Vec2 screen) {
    if (!window) return;
    const SDL_Rect stage = Stage();
    int width = 1, pixels = 1;
    SDL_GetWindowSize(window, &width, nullptr);
    SDL_GetRendererOutputSize(renderer, &pixels, nullptr);
    const float points = float(width) / float(pixels), scale = float(stage.w) / Canvas::Screen.x;
    const SDL_Rect at{int((float(stage.x) + screen.x * scale) * points),
                      int((float(stage.y) + (Canvas::Screen.y - screen.y) * scale) * points), 1,
                      int(40 * scale * points)};
    SDL_SetTextInputRect(&at);
    SDL_StartTextInput();
}

void StopTyping() {
    if (window) SDL_StopTextInput();
}

std::string Clipboard() {
    if (!window) return ownClipboard;
    char *text = SDL_GetClipboardText();
    const std::string copy = text ? text : "";
    SDL_free(text);
    return copy;
}

void SetClipboard(std::string_view text) {
    if (window) SDL_SetClipboardText(std::string(text).c_str());
    else ownClipboard = text;
}

}  // namespace Window
