// Plays dives into the mine and prints how deep they went: miner_dives [dives] [first seed] [skill 0 to 1].
#include <algorithm>
#include <cstdio>
#include <cstdlib>
#include <filesystem>
#include <map>

#include "engine/game.h"
#include "engine/log.h"
#include "engine/resources.h"
#include "engine/storage.h"
#include "engine/time.h"
#include "miner/core/MapsController.h"
#include "miner/player/MinerBag.h"
#include "miner/player/Player.h"
#include "miner/script/Digger.h"

using namespace Orvane::Game::Lumbrell::Miner;
using Maps = MapsController;

namespace {

constexpr double frameSeconds = 1.0 / 60;

struct Dive {
    int level = 1, row = 0, blows = 0, hits = 0;
    // Found on the first level.
    int firstTreasures = 0;
    double seconds = 0;
    // Health at the end of each level, and the moment.
    std::vector<std::pair<float, double>> levels;
};

// Lets a scripted player dive until he dies.
Dive Play(uint64_t seed, float skill) {
    Random::Seed(seed);
    Scenes::Load("MinerMain");
    RunSeconds(2 * frameSeconds);
    const Ref<Player> player = Player::Instance();
    Digger digger(skill);
    Dive dive;
    const double start = Time::Now();
    double next = start + 2;
    float health = player->health;
    while (player->PlayerState != PlayerAnimationState::Died && Time::Now() < start + 1800) {
        const int level = Maps::CurrentLvId();
        if (level > dive.level) {
            dive.levels.emplace_back(player->health, Time::Now() - start);
            dive.level = level;
            dive.row = 0;
        }
        if (level == 1) dive.firstTreasures = MinerBag::ItemCount();
        dive.row = std::max(dive.row, std::min(player->Y, 99));
        if (Time::Now() >= next) {
            RunToEnd(digger.Act());
            next = Time::Now() + Random::Range(0.35f, 0.85f) - 0.2f * skill;
        }
        RunSeconds(frameSeconds);
        if (player->health <= health - 10) ++dive.hits;
        else if (player->health < health) ++dive.blows;
        health = player->health;
    }
    dive.seconds = Time::Now() - start;
    return dive;
}

// The value below which this share of all lies.
template <class T> T Share(std::vector<T> values, double share) {
    std::sort(values.begin(), values.end());
    return values[size_t(share * double(values.size() - 1))];
}

}  // namespace

int main(int count, char **arguments) {
    const int dives = count > 1 ? std::atoi(arguments[1]) : 100;
    const uint64_t first = count > 2 ? uint64_t(std::atoll(arguments[2])) : 1;
    const float skill = count > 3 ? float(std::atof(arguments[3])) : 0;
    std::string folder = (std::filesystem::temp_directory_path() / "dives-XXXXXX").string();
    DataFolder::SetPath(mkdtemp(folder.data()));

    std::vector<double> seconds, depth, treasures;
    std::map<int, int> reached;
    for (int i = 0; i < dives; ++i) {
        const Dive dive = Play(first + uint64_t(i), skill);
        seconds.push_back(dive.seconds);
        treasures.push_back(dive.firstTreasures);
        depth.push_back(dive.level + dive.row / 100.0);
        for (int level = 1; level <= dive.level; ++level) ++reached[level];
        std::printf("%4d  level %d row %2d  %4.0f s  %3d blows  %2d hits ", i + int(first), dive.level, dive.row,
                    dive.seconds, dive.blows, dive.hits);
        for (const auto &[health, at] : dive.levels) std::printf("  %.0f/%.0fs", double(health), at);
        std::printf("\n");
        std::fflush(stdout);
    }
    std::printf("seconds: %.0f %.0f %.0f (a tenth, half and nine tenths are shorter)\n", Share(seconds, 0.1),
                Share(seconds, 0.5), Share(seconds, 0.9));
    std::printf("depth:   %.2f %.2f %.2f\n", Share(depth, 0.1), Share(depth, 0.5), Share(depth, 0.9));
    std::printf("treasures of level 1: %.0f %.0f %.0f\n", Share(treasures, 0.1), Share(treasures, 0.5),
                Share(treasures, 0.9));
    for (const auto &[level, times] : reached) std::printf("level %2d reached by %d of %d\n", level, times, dives);
    std::filesystem::remove_all(DataFolder::Path());
    return Log::Errors() ? 1 : 0;
}
