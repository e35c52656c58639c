// Lets the two scripted players play a level of the slot machine, and prints who survives each rent.
//
//     lucky_runs LEVEL [RUNS [PROCESSES [SEED]]]   1,000 runs of each player on all cores, with the seeds from 1 on
//     lucky_runs --free LEVEL [RUNS]               without rents: a line for each run with its gold at every rent day
//
// It ends with 1 when a run does not end, an error is logged, or a spin drops something that it had booked
// (lucky/players/Audit.h); each such finding is printed with its seed.
#include <array>
#include <chrono>
#include <cstdio>

#include "engine/storage.h"
#include "lucky/players/ScriptedPlayer.h"
#include "lucky/records/LuckyLevel.h"
#include "tools/common/Arguments.h"
#include "tools/common/Processes.h"

using namespace Orvane::Game::Lumbrell::Lucky;
using Style = ScriptedPlayer::Style;

namespace {

constexpr int MostRents = 32;
constexpr std::pair<Style, const char *> styles[] = {{Style::Thoughtful, "thoughtful"}, {Style::Random, "random"}};

// What one process has counted for one player.
struct Tally {
    int survivors[MostRents], wins, unended, dropping, spins, rents;
};

// What one process has counted for each player.
using Share = std::array<Tally, std::size(styles)>;

// What the command line asks for.
struct Wishes {
    int lv, runs, processes, seed;
    bool isFree;
};

// Adds a run to a tally.
void Count(const ScriptedPlayer::Result &result, Tally &tally) {
    for (int rent = 0; rent < std::min(int(result.earned.size()), tally.rents); ++rent) ++tally.survivors[rent];
    tally.wins += result.hasWon;
    tally.unended += !result.hasEnded;
    tally.dropping += !result.dropped.empty();
    tally.spins += result.spins;
}

// Prints a run's gold at every rent day.
void PrintGold(const char *player, const ScriptedPlayer::Result &result) {
    std::printf("%s", player);
    for (const int gold : result.earned) std::printf(" %d", gold);
    std::printf("\n");
}

// Plays the runs that fall to the process with this number, in a data folder of its own.
void PlayShare(const Wishes &wishes, int process, Share &share) {
    DataFolder::UseTemporary();
    ScriptedPlayer::PrepareLevel(wishes.lv);
    const auto level = LuckyLevel::GetLevel(wishes.lv);
    if (wishes.isFree) level->spin_golds = "0";
    LuckyLevel::Update(*level);
    for (size_t player = 0; player < share.size(); ++player) {
        const auto &[style, name] = styles[player];
        share[player].rents = std::min(level->pay_nums, MostRents);
        for (int run = process; run < wishes.runs; run += wishes.processes) {
            const uint64_t seed = uint64_t(run) + uint64_t(wishes.seed);
            const auto result = ScriptedPlayer::Play(wishes.lv, style, seed);
            for (const std::string &finding : result.dropped)
                std::fprintf(stderr, "%s, seed %s, %s\n", name, std::to_string(seed).c_str(), finding.c_str());
            Count(result, share[player]);
            if (wishes.isFree) PrintGold(name, result);
        }
    }
}

// Prints one player's line of the table, and gives the number of its runs that did not end or dropped something.
int Print(const Wishes &wishes, size_t player, std::span<const Share> shares) {
    Tally sum{};
    for (const Share &share : shares) {
        const Tally &tally = share[player];
        for (int rent = 0; rent < MostRents; ++rent) sum.survivors[rent] += tally.survivors[rent];
        sum.wins += tally.wins;
        sum.unended += tally.unended;
        sum.dropping += tally.dropping;
        sum.spins += tally.spins;
        sum.rents = tally.rents;
    }
    std::printf("level %2d %-10s wins %3.0f%%  unended %d  dropping %d  spins %5.1f  survive", wishes.lv,
                styles[player].second, 100.0 * sum.wins / wishes.runs, sum.unended, sum.dropping,
                double(sum.spins) / wishes.runs);
    for (int rent = 0; rent < sum.rents; ++rent) std::printf(" %3.0f", 100.0 * sum.survivors[rent] / wishes.runs);
    std::printf("\n");
    return sum.unended + sum.dropping;
}

// Reads the command line. Free runs print as they go, so they take one process.
Wishes Read(Arguments arguments) {
    const bool isFree = arguments.TakeOption("--free");
    return {.lv = arguments.Number(0, 1),
            .runs = arguments.Number(1, 1000),
            .processes = isFree ? 1 : arguments.Number(2, Processes::Cores()),
            .seed = arguments.Number(3, 1),
            .isFree = isFree};
}

}  // namespace

int main(int count, char **words) {
    const Wishes wishes = Read({count, words, "lucky_runs [--free] LEVEL [RUNS [PROCESSES [SEED]]]"});
    const auto start = std::chrono::steady_clock::now();
    const std::span<Share> shares = Processes::Shared<Share>(size_t(wishes.processes));
    int troubles = Processes::RunEach(shares.size(), shares.size(),
                                      [&](size_t process) { PlayShare(wishes, int(process), shares[process]); });
    for (size_t player = 0; player < std::size(styles); ++player) troubles += Print(wishes, player, shares);
    std::printf("%d runs in %.1f s with %d processes\n", wishes.runs * int(std::size(styles)),
                std::chrono::duration<double>(std::chrono::steady_clock::now() - start).count(), wishes.processes);
    return troubles ? 1 : 0;
}
