// Lets scripted players fight the defence's levels: defence_runs [seeds] [first level] [last level] [player …].
// The seeds are a count, or a range such as 101-120: levels that were tuned on some seeds are measured on others.
//
// The players are "quick" (a character every 2 seconds), "slow" (every 6) and "idle" (quick, but builds nothing). When
// named, "winding" and "coiled" play too: quick players whose chains turn at random, or as tightly as they can. Each
// owns what the earlier levels grant. For each it prints the wins, the mean seconds of a battle, the king's mean
// health at its end, and after a "!" the battles that did not end, whose pictures go to the build's shots.
#include <algorithm>
#include <cstdio>
#include <map>
#include <string>
#include <vector>

#include "defence/CourtLink.h"
#include "defence/battle/GameController.h"
#include "defence/battle/KingController.h"
#include "defence/script/Defender.h"
#include "engine/format.h"
#include "engine/game.h"
#include "engine/log.h"
#include "engine/resources.h"
#include "engine/storage.h"
#include "engine/time.h"
#include "tools/common/Arguments.h"

using namespace Orvane::Game::Lumbrell;
using namespace Defence;

namespace {

const std::map<std::string, Defender> Players{{"quick", {2, true}},
                                              {"slow", {6, true}},
                                              {"idle", {2, false}},
                                              {"winding", {2, true, Speller::Course::Winding}},
                                              {"coiled", {2, true, Speller::Course::Coiled}}};

// The sums over the battles of one player in one level.
struct Tally {
    int wins = 0, endless = 0;
    double seconds = 0, health = 0;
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

// Fights one battle and counts it.
void Fight(int level, int seed, Defender player, Tally &tally) {
    Random::Seed(uint64_t(level * 1000 + seed));
    Defender::Equip(level);
    EnterLevel(level);
    RunSeconds(0.1);
    const double start = Time::Now();
    RunToEnd(player.Play());
    tally.wins += GameController::Status() == GameStatus::GameoverSuccessed;
    if (GameController::Status() < GameStatus::Gameover) {
        ++tally.endless;
        TakePicture(Resources::BuildPath(Format("shots/endless_{0}_{1}.png", level, seed)));
    }
    tally.seconds += Time::Now() - start;
    if (const Ref<KingController> king = KingController::Get()) tally.health += double(std::max(king->hp, 0.f));
}

// Prints the line of a level.
void PrintLevel(int level, Seeds range, const std::vector<std::string> &players) {
    const int seeds = range.last - range.first + 1;
    std::printf("%2d", level);
    for (const std::string &name : players) {
        Tally tally;
        for (int seed = range.first; seed <= range.last; ++seed) Fight(level, seed, Players.at(name), tally);
        std::printf("  %s %2d/%d %3.0f s %4.1f", name.c_str(), tally.wins, seeds, tally.seconds / seeds,
                    tally.health / seeds);
        if (tally.endless > 0) std::printf(" !%d", tally.endless);
    }
    std::printf("\n");
    std::fflush(stdout);
}

}  // namespace

int main(int count, char **words) {
    constexpr int Levels = 64;
    const Arguments arguments(count, words, "defence_runs [SEEDS|FIRST-LAST [FIRST LEVEL [LAST LEVEL [PLAYER …]]]]");
    const Seeds seeds = ParseSeeds(arguments);
    const int firstLevel = arguments.Number(1, 1, 1, Levels);
    const int lastLevel = arguments.Number(2, Levels, firstLevel, Levels);
    const std::vector<std::string> players = ParsePlayers(arguments);
    DataFolder::UseTemporary();
    for (int level = firstLevel; level <= lastLevel; ++level) PrintLevel(level, seeds, players);
    return Log::Errors() ? 1 : 0;
}
