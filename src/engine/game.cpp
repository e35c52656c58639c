// Options, and the loop that turns time into frames.
#include "engine/game.h"

#include <SDL_image.h>
#include <unistd.h>

#include <algorithm>
#include <chrono>
#include <cstdlib>
#include <ctime>
#include <filesystem>
#include <iostream>
#include <map>
#include <random>
#include <thread>

#include "engine/internal/events.h"
#include "engine/internal/renderer.h"
#include "engine/internal/saves.h"
#include "engine/internal/world.h"
#include "engine/log.h"
#include "engine/net.h"
#include "engine/parse.h"
#include "engine/rect.h"
#include "engine/resources.h"
#include "engine/saves.h"
#include "engine/sound.h"
#include "engine/storage.h"
#include "engine/time.h"

namespace {

Options options;
bool ended = false;
std::vector<std::function<void()>> lastTasks;

// ---- Options

constexpr std::string_view Usage = R"(The options are:
  --data DIR      the folder for the player's data; without it, a headless run plays a new save and removes it
  --scene NAME    begins with this scene
  --seed N        the seed of the random numbers
  --seconds N     ends after so many game seconds
  --headless      plays without a window, as fast as the machine allows
  --script FILE   plays this script
  --shots DIR     the folder for the script's pictures
  --shot FILE     takes a picture at the end
  --developer     shows the developers' tools
  --help          shows this text
)";

// Reads a text that is one number; false leaves the number as it is.
template <class T> bool ReadNumber(std::string_view text, T &number) {
    const std::optional<T> read = ParseNumber<T>(text);
    number = read.value_or(number);
    return read.has_value();
}

// Takes one option that has a value; false when there is none of this name, or the value is wrong.
bool TakeValue(std::string_view name, const std::string &value) {
    if (name == "--seconds") return ReadNumber(value, options.seconds) && options.seconds >= 0;
    if (name == "--from") return ReadNumber(value, options.from);
    if (name == "--clock") return ReadNumber(value, options.clock.emplace());
    if (name == "--seed") return ReadNumber(value, options.seed.emplace());
    const std::map<std::string_view, std::string *> texts{{"--scene", &options.scene},
                                                          {"--shot", &options.shot},
                                                          {"--script", &options.script},
                                                          {"--data", &options.data},
                                                          {"--shots", &options.shots}};
    if (value.empty() || !texts.contains(name)) return false;
    *texts.at(name) = value;
    return true;
}

// Reads the command line; false, with the usage printed, when it is wrong.
bool ReadOptions(int count, char **arguments) {
    options = {};
    for (int i = 1; i < count; ++i) {
        const std::string_view name = arguments[i];
        if (name == "--headless") options.headless = true;
        else if (name == "--developer") options.developer = true;
        else if (i + 1 < count && TakeValue(name, arguments[i + 1])) ++i;
        else {
            std::cerr << "cannot use " << name << ". " << Usage;
            return false;
        }
    }
    return true;
}

// ---- Frames

// One game frame. Without a window time is the game's own: it stands still while a request is open.
void PassFrame() {
    if (!Window::IsOpen())
        while (Http::Open() > 0) Http::Wait(1);
    Script::Step();
    World::Get().Frame();
}

// Whether no further frame shall pass.
bool HasEnded() {
    if (ended || (options.headless && Saves::Stopped())) return true;
    if (options.seconds > 0 && Time::UnscaledNow() >= options.seconds - 1e-6) return true;
    return options.headless && !options.script.empty() && !Script::Running();
}

// Game frames follow real time; when the display is slow several pass for one picture.
void RunInWindow() {
    using Clock = std::chrono::steady_clock;
    constexpr double Frame = 1.0 / 60, Stall = 0.15, Jitter = 0.002, Rounding = 1e-6, MinimisedPoll = 0.05;
    const auto seconds = [](double value) { return std::chrono::duration<double>(value); };
    double due = Frame;
    bool waited = false;
    Clock::time_point last = Clock::now();
    while (!HasEnded()) {
        if (!Window::Poll()) return;
        const Clock::time_point now = Clock::now();
        const double passed = std::chrono::duration<double>(now - std::exchange(last, now)).count();
        // Displays with 60 pictures a second get exactly one frame for each. After a stall the game goes on from where
        // it was, instead of racing.
        due = std::min(Stall, due + (waited && std::abs(passed - Frame) < Jitter ? Frame : passed));
        waited = false;
        if (Window::IsMinimised()) {
            due = 0;
            std::this_thread::sleep_for(seconds(MinimisedPoll));
            continue;
        }
        if (due < Frame - Rounding) {
            std::this_thread::sleep_for(seconds(Frame - due));
            continue;
        }
        for (; due > Frame - Rounding && !HasEnded(); due -= Frame) PassFrame();
        waited = Window::Show();
    }
}

// A date and a place of its own, so that every machine plays the same game.
void FixTheWorld() {
    setenv("TZ", "CST-8", 1);
    tzset();
    WallClock::Set(WallClock::FromUtc({2026, 1, 1, 4, 0, 0}));
}

// Sets up clock, data folder, window and sound, and enters the first scene; false when that fails.
bool Begin(const std::string &firstScene, const std::function<void()> &start) {
    if (options.headless) FixTheWorld();
    if (options.clock) WallClock::Set(*options.clock);
    if (!options.data.empty()) DataFolder::SetPath(options.data);
    else if (options.headless && !DataFolder::HasPath()) Saves::UseTemporaryFolder(options.from > 0);
    if (options.seed) Random::Seed(*options.seed);
    else if (!options.headless) Random::Seed(std::random_device()() * uint64_t(4294967291));
    if (!options.headless && !Window::Open()) {
        std::cerr << "the game needs a display; --headless plays without one\n";
        return false;
    }
    if (!options.headless) Sound::OpenDevice();
    const std::string scene = options.scene.empty() ? firstScene : options.scene;
    if (!Resources::SceneExists(scene)) {
        Log::Error("no scene " + scene);
        return false;
    }
    if (start && !Log::Guard("the start", start)) return false;
    World::Get().Enter(Saves::FirstScene(scene));
    if (Saves::Stopped()) return true;
    return options.script.empty() || Script::Start(options.script);
}

// Runs what AtQuit was given.
void RunLastTasks() {
    for (const std::function<void()> &task : std::exchange(lastTasks, {})) Log::Guard("the end", task);
}

// Begins the program anew with the same options, from a line of the script on and at the same date.
void StartAgain(int count, char **arguments, int line) {
    std::vector<std::string> words(arguments, arguments + count);
    // The last of an option counts.
    words.insert(words.end(), {"--from", std::to_string(line), "--clock", std::to_string(WallClock::Now())});
    std::vector<char *> pointers;
    for (std::string &word : words) pointers.push_back(word.data());
    pointers.push_back(nullptr);
    execv("/proc/self/exe", pointers.data());
    Log::Error("cannot start the program again");
}

}  // namespace

const Options &GameOptions() { return options; }

void QuitGame() { ended = true; }
void AtQuit(std::function<void()> task) { lastTasks.push_back(std::move(task)); }

void RunSeconds(double seconds) {
    for (int64_t frames = std::llround(seconds * 60); frames > 0; --frames) PassFrame();
}

void RunToEnd(Routine routine) {
    while (routine.Step()) PassFrame();
}

bool TakePicture(const std::string &file) {
    Pixmap picture = Paint(Compose(int(Canvas::Screen.x), int(Canvas::Screen.y), true));
    SDL_Surface *surface = SDL_CreateRGBSurfaceWithFormatFrom(picture.pixels.data(), picture.width, picture.height, 32,
                                                              picture.width * 4, SDL_PIXELFORMAT_RGBA32);
    std::error_code error;
    if (const auto folder = std::filesystem::path(file).parent_path(); !folder.empty())
        std::filesystem::create_directories(folder, error);
    const bool written = surface && IMG_SavePNG(surface, file.c_str()) == 0;
    if (!written) Log::Error("cannot write " + file + ": " + SDL_GetError());
    SDL_FreeSurface(surface);
    return written;
}

std::string JpegOfScreen(Vec2 size) {
    Pixmap picture = Paint(Compose(int(Canvas::Screen.x), int(Canvas::Screen.y), true));
    const int width = size.x > 0 ? std::min(int(size.x), picture.width) : picture.width;
    const int height = size.y > 0 ? std::min(int(size.y), picture.height) : picture.height;
    uint32_t *const first = picture.pixels.data() + ptrdiff_t(picture.height - height) / 2 * picture.width;
    SDL_Surface *surface =
        SDL_CreateRGBSurfaceWithFormatFrom(first, width, height, 32, picture.width * 4, SDL_PIXELFORMAT_RGBA32);
    std::string file(size_t(picture.width * picture.height * 4 + 4096), '\0');
    SDL_RWops *const stream = SDL_RWFromMem(file.data(), int(file.size()));
    const bool written = surface && stream && IMG_SaveJPG_RW(surface, stream, 0, 85) == 0;
    if (!written) Log::Error(std::string("cannot make a picture of the screen: ") + SDL_GetError());
    file.resize(written ? size_t(SDL_RWtell(stream)) : 0);
    if (stream) SDL_RWclose(stream);
    SDL_FreeSurface(surface);
    return file;
}

int RunGame(int count, char **arguments, const std::string &firstScene, const std::function<void()> &start) {
    if (std::find(arguments, arguments + count, std::string_view("--help")) != arguments + count) {
        std::cout << Usage;
        return 0;
    }
    if (!ReadOptions(count, arguments)) return 2;
    ended = false;
    bool well = Begin(firstScene, start);
    if (well) {
        if (Window::IsOpen()) RunInWindow();
        else
            while (!HasEnded()) PassFrame();
        if (Script::Running()) {
            Log::Error("the script was still running at the end");
            well = false;
        }
        if (!options.shot.empty()) well = TakePicture(options.shot) && well;
        // Games save when they are put aside.
        World::Get().Pause(true);
        Stages::Commit();
    }
    well = well && !Script::Failed() && !Saves::Stopped();
    if (Window::IsOpen()) Window::Close();
    RunLastTasks();
    Saves::WriteBack();
    if (well && Script::RestartLine()) {
        StartAgain(count, arguments, Script::RestartLine());
        return 1;
    }
    Saves::RemoveTemporaryFolder();
    return well ? 0 : 1;
}
