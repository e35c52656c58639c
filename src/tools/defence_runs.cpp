// Lets scripted players fight the defence's levels: defence_runs [seeds] [first level] [last level] [player …].
// The seeds are a count, or a range such as 101-120: levels that were tuned on some seeds are measured on others.
//
// The players are "quick" (a character every 2 seconds), "slow" (every 6) and "idle" (quick, but builds nothing). When
// named, "winding" and "coiled" play too: quick players whose chains turn at random, or as tightly as they can. Each
// owns what the earlier levels grant. For each it prints the wins, the mean seconds of a battle, the king's mean
// health at its end, and after a "!" the battles that did not end, whose pictures go to the build's shots.
// Each battle has a process and a save of its own, since a level hands out its goods and powers only once. JOBS in the
// environment limits how many run at a time.
#include <algorithm>
#include <cstdio>
#include <cstdlib>
#include <map>
#include <span>
#include <string>
#include <vector>

#include "defence/CourtLink.h"
#include "defence/battle/GameController.h"
#include "defence/battle/KingController.h"
#include "defence/script/Defender.h"
#include "engine/format.h"
#include "engine/game.h"
#include "engine/parse.h"
#include "engine/resources.h"
#include "engine/storage.h"
#include "engine/time.h"
#include "tools/common/Arguments.h"
#include "tools/common/Processes.h"

using namespace Orvane::Game::Lumbrell;
using namespace Defence;

namespace {

const std::map<std::string, Defender> Players{{"quick", {2, true}},
                                              {"slow", {6, true}},
                                              {"idle", {2, false}},
                                              {"winding", {2, true, Speller::Course::Winding}},
                                              {"coiled", {2, true, Speller::Course::Coiled}}};

// How a battle went.
struct Result {
    bool isWon, isEndless;
    double seconds, health;
};

// A run of seeds, both ends included.
struct Seeds {
    int first = 1, last = 20;
};

// Reads the first word of the command line: "20" or "101-120".
Seeds ParseSeeds(const Arguments &arguments) {
    if (arguments.words.empty()) return {};
    const std::vector<std::string> ends = Split(arguments.Word(0), "-");
    const int first = ends.size() > 1 ? arguments.NumberOf(ends.front()) : 1;
    return {first, arguments.NumberOf(ends.back(), first)};
}

// The players that the command line names after its numbers, or the usual three.
std::vector<std::string> ParsePlayers(const Arguments &arguments) {
    constexpr int Numbers = 3;
    if (arguments.words.size() <= Numbers) return {"quick", "slow", "idle"};
    const std::vector<std::string> names(arguments.words.begin() + Numbers, arguments.words.end());
    for (const std::string &name : names)
        if (!Players.contains(name)) arguments.Refuse();
    return names;
}

// How many battles run at once.
size_t Jobs() {
    const char *wish = std::getenv("JOBS");
    return size_t(std::max(ParseNumber<int>(wish ? wish : "").value_or(Processes::Cores()), 1));
}

// Fights one battle as a new process.
Result Fight(int level, int seed, Defender player) {
    DataFolder::UseTemporary();
    WallClock::Set(WallClock::FromUtc({2026, 1, 1}));
    Random::Seed(uint64_t(level * 1000 + seed));
    Defender::Equip(level);
    EnterLevel(level);
    RunSeconds(0.1);
    const double start = Time::Now();
    RunToEnd(player.Play());
    const bool isEndless = GameController::Status() < GameStatus::Gameover;
    if (isEndless) TakePicture(Resources::BuildPath(Format("shots/endless_{0}_{1}.png", level, seed)));
    return {.isWon = GameController::Status() == GameStatus::GameoverSuccessed,
            .isEndless = isEndless,
            .seconds = Time::Now() - start,
            .health = double(std::max(KingController::Get()->hp, 0.f))};
}

// Prints how the battles of one player in one level went.
void PrintResults(const std::string &player, std::span<const Result> results) {
    const auto battles = double(results.size());
    double seconds = 0, health = 0;
    for (const Result &result : results) {
        seconds += result.seconds;
        health += result.health;
    }
    std::printf("  %s %2td/%zu %3.0f s %4.1f", player.c_str(), std::ranges::count(results, true, &Result::isWon),
                results.size(), seconds / battles, health / battles);
    if (const auto endless = std::ranges::count(results, true, &Result::isEndless)) std::printf(" !%td", endless);
}

// Plays a level and prints its line. Gives the number of battles that crashed or logged an error.
int PlayLevel(int level, Seeds seeds, const std::vector<std::string> &players) {
    int troubles = 0;
    std::printf("%2d", level);
    for (const std::string &player : players) {
        const std::span<Result> results = Processes::Shared<Result>(size_t(seeds.last - seeds.first + 1));
        troubles += Processes::RunEach(results.size(), Jobs(), [&](size_t run) {
            results[run] = Fight(level, seeds.first + int(run), Players.at(player));
        });
        PrintResults(player, results);
    }
    std::printf("\n");
    return troubles;
}

}  // namespace

int main(int count, char **words) {
    constexpr int Levels = 64;
    const Arguments arguments(count, words, "defence_runs [SEEDS|FIRST-LAST [FIRST LEVEL [LAST LEVEL [PLAYER …]]]]");
    const Seeds seeds = ParseSeeds(arguments);
    const int firstLevel = arguments.Number(1, 1, 1, Levels);
    const int lastLevel = arguments.Number(2, Levels, firstLevel, Levels);
    const std::vector<std::string> players = ParsePlayers(arguments);
    int troubles = 0;
    for (int level = firstLevel; level <= lastLevel; ++level) troubles += PlayLevel(level, seeds, players);
    return troubles ? 1 : 0;
}
