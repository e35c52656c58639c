// Plays dives into the mine and prints how deep they went: miner_dives [--fast] [dives] [first seed] [skill 0 to 1].
// With --fast a move follows every 0.3 seconds. Fails unless every passed level has paid once.
#include <algorithm>
#include <cstdio>
#include <map>

#include "data/DBController.h"
#include "data/modes/CourtTypes.h"
#include "engine/game.h"
#include "engine/log.h"
#include "engine/parse.h"
#include "engine/resources.h"
#include "engine/storage.h"
#include "engine/time.h"
#include "miner/core/MapsController.h"
#include "miner/player/MinerBag.h"
#include "miner/player/Player.h"
#include "miner/script/Digger.h"
#include "tools/common/Arguments.h"

using namespace Orvane::Game::Lumbrell;
using namespace Orvane::Game::Lumbrell::Miner;
using Maps = MapsController;

namespace {

constexpr double FrameSeconds = 1.0 / 60, LongestDive = 1800, FirstMoveSeconds = 2;
// Longer than a jump: who is in the same row after it falls no further.
constexpr double RestSeconds = 2;
// A beginner's seconds between two moves, and how much quicker a practised player is.
constexpr float ShortestPause = 0.35f, LongestPause = 0.85f, GainOfSkill = 0.2f;
constexpr float FastPause = 0.3f;
// A loss of so much health is a block on the head, a smaller one a blow.
constexpr float HitCost = 10;

// How one dive went.
struct Dive {
    int level = 1, row = 0, blows = 0, hits = 0;
    // Found on the first level.
    int firstTreasures = 0;
    double seconds = 0;
    // Health at the end of each level, and the moment.
    std::vector<std::pair<float, double>> levels;

    // How many levels he has passed.
    int Passed() const { return level - 1 + (row >= Maps::GoalRow); }
};

// Seconds until the player's next move.
float Pause(float skill, bool isFast) {
    return isFast ? FastPause : Random::Range(ShortestPause, LongestPause) - GainOfSkill * skill;
}

// How many levels have paid so far, or wait for the start screen to pay them.
int Paid() {
    return int(DBController::DB().Int("SELECT (SELECT count(*) FROM HallFinance WHERE type = ?) + "
                                      "(SELECT count(*) FROM UnclaimedReward)",
                                      int(ZurezaDeru::FinanceType::MinerReward)));
}

// Lets a dead miner fall as deep as he will; the goal row pays him too.
void FallToRest(Dive &dive, const Ref<Player> &player) {
    for (int row = -1; row != player->Y;) {
        row = player->Y;
        RunSeconds(RestSeconds);
    }
    dive.row = std::max(dive.row, std::min(player->Y, Maps::H - 1));
}

// Lets a scripted player dive until he dies.
Dive Play(uint64_t seed, float skill, bool isFast) {
    Random::Seed(seed);
    Scenes::Load("MinerMain");
    RunSeconds(2 * FrameSeconds);
    const Ref<Player> player = Player::Instance();
    Digger digger(skill);
    Dive dive;
    const double start = Time::Now();
    double next = start + FirstMoveSeconds;
    float health = player->health;
    while (player->PlayerState != PlayerAnimationState::Died && Time::Now() < start + LongestDive) {
        const int level = Maps::CurrentLvId();
        if (level > dive.level) {
            dive.levels.emplace_back(player->health, Time::Now() - start);
            dive.level = level;
            dive.row = 0;
        }
        if (level == 1) dive.firstTreasures = MinerBag::ItemCount();
        dive.row = std::max(dive.row, std::min(player->Y, Maps::H - 1));
        if (Time::Now() >= next) {
            RunToEnd(digger.Act());
            next = Time::Now() + Pause(skill, isFast);
        }
        RunSeconds(FrameSeconds);
        if (player->health <= health - HitCost) ++dive.hits;
        else if (player->health < health) ++dive.blows;
        health = player->health;
    }
    dive.seconds = Time::Now() - start;
    FallToRest(dive, player);
    return dive;
}

// Prints the line of a dive.
void Print(int seed, const Dive &dive) {
    std::printf("%4d  level %d row %2d  %4.0f s  %3d blows  %2d hits ", seed, dive.level, dive.row, dive.seconds,
                dive.blows, dive.hits);
    for (const auto &[health, at] : dive.levels) std::printf("  %.0f/%.0fs", double(health), at);
    std::printf("\n");
    std::fflush(stdout);
}

// Prints the values of a figure below which a tenth, half and nine tenths of the dives lie.
void PrintShares(const char *name, int decimals, const std::vector<Dive> &dives, double (*figure)(const Dive &)) {
    std::vector<double> values;
    for (const Dive &dive : dives) values.push_back(figure(dive));
    std::ranges::sort(values);
    std::printf("%s:", name);
    for (const double share : {0.1, 0.5, 0.9})
        std::printf(" %.*f", decimals, values[size_t(share * double(values.size() - 1))]);
    std::printf("\n");
}

// Prints how long and how deep the dives were, what they found, and how many reached each level.
void PrintSummary(const std::vector<Dive> &dives) {
    std::puts("a tenth, half and nine tenths of the dives lie below:");
    PrintShares("seconds", 0, dives, [](const Dive &dive) { return dive.seconds; });
    PrintShares("depth", 2, dives, [](const Dive &dive) { return dive.level + double(dive.row) / Maps::H; });
    PrintShares("treasures of level 1", 0, dives, [](const Dive &dive) { return double(dive.firstTreasures); });
    std::map<int, int> reached;
    for (const Dive &dive : dives)
        for (int level = 1; level <= dive.level; ++level) ++reached[level];
    for (const auto &[level, times] : reached)
        std::printf("level %2d reached by %d of %zu\n", level, times, dives.size());
}

// Prints how many levels were passed and how many have paid, and says whether that is the same.
bool HavePaid(const std::vector<Dive> &dives) {
    int passed = 0;
    for (const Dive &dive : dives) passed += dive.Passed();
    std::printf("%d levels passed, %d have paid\n", passed, Paid());
    return Paid() == passed;
}

}  // namespace

int main(int count, char **words) {
    Arguments arguments(count, words, "miner_dives [--fast] [DIVES [FIRST SEED [SKILL from 0 to 1]]]");
    const bool isFast = arguments.TakeOption("--fast");
    const int diveCount = arguments.Number(0, 100);
    const int firstSeed = arguments.Number(1, 1, 0);
    const std::optional<float> skill = ParseNumber<float>(arguments.Word(2, "0"));
    if (!skill || *skill < 0 || *skill > 1) arguments.Refuse();
    DataFolder::UseTemporary();
    std::vector<Dive> dives;
    for (int seed = firstSeed; seed < firstSeed + diveCount; ++seed) {
        dives.push_back(Play(uint64_t(seed), *skill, isFast));
        Print(seed, dives.back());
    }
    PrintSummary(dives);
    return HavePaid(dives) && !Log::Errors() ? 0 : 1;
}
