/*
 * Plays short scripts that lead from the start screen to a scene and back. Begin sets up the
 * database, the server and the login scene; then Enter plays a road's way in and waits for its
 * scene, and Leave plays the way out and waits for Login. Their lines go through Play, where a
 * failing line throws unless it is marked as optional.
 */
#include "tools/tour/Road.h"

#include <stdexcept>

#include "app/GameMaster.h"
#include "app/platform/LocalServer.h"
#include "data/DBController.h"
#include "engine/game.h"
#include "engine/resources.h"

namespace Orvane::Game::Lumbrell {

namespace {

using Lines = Road::Lines;

// The blank belongs to the prefix, so cutting it off leaves the bare target.
constexpr std::string_view Maybe = "maybe ";
constexpr double DialogSeconds = 0.5, LongestLoad = 20;

// Taps what may not be there.
void TapIfThere(const std::string &target) {
    // Only a runtime_error counts as a missing target; other exceptions still end the walk.
    try {
        RunToEnd(ScriptLine("tap " + target));
    } catch (const std::runtime_error &) {
        // Where it was needed after all, the next line fails.
    }
}

// Plays one line.
void Play(const std::string &line) {
    if (line.starts_with(Maybe)) TapIfThere(line.substr(Maybe.size()));
    else RunToEnd(ScriptLine(line));
}

// Waits until the scene has begun.
void Await(const std::string &scene) {
    for (double waited = 0; Scenes::Current() != scene; waited += DialogSeconds) {
        // The limit is tested before each half second, so it throws after 20.5 seconds of waiting.
        if (waited > LongestLoad) throw std::runtime_error("the road ends in " + Scenes::Current() + ", not " + scene);
        RunSeconds(DialogSeconds);
    }
    RunSeconds(DialogSeconds);
}

// The way to the hero's main screen, and on from there.
Lines ByHero(const Lines &more) {
    Lines lines{"tap hero", "wait for toEquipment 20", "wait 1", "maybe DailyAttendanceController/panel/close"};
    lines.insert(lines.end(), more.begin(), more.end());
    return lines;
}

}  // namespace

const std::vector<Road> &Road::All() {
    const Lines faster{"maybe start", "wait 1", "maybe begin", "tap timer", "tap faster", "tap faster"};
    // Each entry fills scene, in, out and stir in the order of the fields; where the fourth is
    // left out, stir is empty.
    static const std::vector<Road> roads{
        {"ZurezaDeru", {"tap court"}, {"maybe EmpireStartController/panel/home"}},
        {"ZurezaDeruNew",
         {"tap games", "tap train", "tap TrainInfoController/panel/court"},
         {"maybe EmpireStartController/panel/home"}},
        {"DefenceMain", {"tap defence"}, {"tap top/home"}},
        {"DefenceMap", {"tap games", "tap map"}, {"wait 12", "maybe again", "wait 6", "tap home"}},
        {"ChallengeMain", {"tap games", "tap challenge"}, {"tap top/home"}},
        {"MinerMain", {"tap mine", "tap text:下井"}, {"wait 2", "tap pause", "tap back"}, {"wait 2", "tap pause"}},
        {"HeroMain", ByHero({}), {"tap back"}},
        {"HeroEquipment", ByHero({"tap toEquipment"}), {"tap back"}},
        {"HeroHero", ByHero({"tap toHero"}), {"tap back"}},
        {"HeroDevelopment", ByHero({"tap toDevelopment"}), {"tap back"}},
        {"HeroBattlefield",
         ByHero({"purse MainEnergy 5", "tap region1", "tap city1"}),
         {"tap pause", "tap exit", "wait 2", "maybe claim", "maybe ok", "wait 1",
          "maybe DailyAttendanceController/panel/close", "tap back"},
         {"tap pause"}},
        {"Fishing", {"tap games", "tap fishing"}, {"tap back"}},
        {"LuckyMain", {"tap lucky"}, {"maybe start", "wait 1", "maybe begin", "tap home"}, faster},
        {"LuckyMoneyMain", {"tap games", "tap money"}, {"maybe start", "tap home"}, faster},
        {"SheepMain", {"tap games", "tap sheep"}, {"tap home"}},
        {"SheepEditor", {"open_dialog OnGameSheepEditor"}, {"tap home"}},
        {"SheepDeck", {"open_dialog OnGameSheepDeck"}, {"tap home"}},
        {"SentenceMain", {"tap games", "tap sentence"}, {"tap home"}},
        {"XiehouyuMain", {"tap games", "tap xiehouyu"}, {"tap home"}},
        {"CatcherMain", {"tap games", "tap catcher"}, {"tap home"}},
        {"DifferenceMain", {"tap games", "tap difference"}, {"tap home"}},
    };
    return roads;
}

void Road::Begin() {
    DBController::InitBase();
    LocalServer::Start();
    GameMaster::ToLogin();
    // The consent is optional here, so the walk also passes if the panel does not come.
    Walk({"wait 1", "maybe privacyPanel/panel/agree", "wait 1.5"});
}

void Road::Walk(const Lines &lines) {
    for (const std::string &line : lines) Play(line);
}

void Road::Enter() const {
    Walk(in);
    Await(scene);
}

void Road::Leave() const {
    Walk(out);
    // The scene is read only once below, so a change that the last line has started gets time to
    // happen first.
    RunSeconds(DialogSeconds);
    // The prefix fits both ZurezaDeru and ZurezaDeruNew; a road that already ends in Login skips
    // the tap.
    if (Scenes::Current().starts_with("ZurezaDeru")) Play("tap top/leave");
    Await("Login");
}

}  // namespace Orvane::Game::Lumbrell
