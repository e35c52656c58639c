// Lets the two scripted players play a level of the slot machine, and prints who survives each rent.
//
//     lucky_runs LEVEL [RUNS [PROCESSES [SEED]]]   1,000 runs of each player on all cores, with the seeds from 1 on
//     lucky_runs --free LEVEL [RUNS]               without rents: a line for each run with its gold at every rent day
//
// It ends with 1 when a run does not end or an error is logged.
#include <chrono>
#include <cstdio>
#include <sys/mman.h>
#include <sys/wait.h>
#include <thread>
#include <unistd.h>

#include "engine/log.h"
#include "engine/parse.h"
#include "engine/storage.h"
#include "lucky/players/ScriptedPlayer.h"
#include "lucky/records/LuckyLevel.h"

using namespace Orvane::Game::Lumbrell::Lucky;
using Style = ScriptedPlayer::Style;

namespace {

constexpr int MostRents = 32;
constexpr std::pair<Style, const char *> styles[] = {{Style::Thoughtful, "thoughtful"}, {Style::Random, "random"}};

// What one process has counted for one player.
struct Tally {
    int survivors[MostRents], wins, unended, spins, rents;
};

// Plays every so-manyth run in this process, in a data folder of its own.
void PlayShare(int lv, int runs, int first, int step, int seed, bool isFree, Tally *tallies) {
    DataFolder::UseTemporary();
    ScriptedPlayer::PrepareLevel(lv);
    const auto level = LuckyLevel::GetLevel(lv);
    if (isFree) level->spin_golds = "0";
    LuckyLevel::Update(*level);
    for (const auto &[style, name] : styles) {
        Tally &tally = *tallies++;
        tally.rents = std::min(level->pay_nums, MostRents);
        for (int run = first; run < runs; run += step) {
            const ScriptedPlayer::Result result = ScriptedPlayer::Play(lv, style, uint64_t(run) + uint64_t(seed));
            for (int rent = 0; rent < std::min(int(result.earned.size()), tally.rents); ++rent) ++tally.survivors[rent];
            tally.wins += result.hasWon;
            tally.unended += !result.hasEnded;
            tally.spins += result.spins;
            if (!isFree) continue;
            std::printf("%s", name);
            for (const int gold : result.earned) std::printf(" %d", gold);
            std::printf("\n");
        }
    }
}

// Prints one player's line of the table, and gives the number of its runs that did not end.
int Print(int lv, int runs, size_t player, const Tally *tallies, int processes) {
    Tally sum{};
    for (int process = 0; process < processes; ++process) {
        const Tally &tally = tallies[size_t(process) * std::size(styles) + player];
        for (int rent = 0; rent < MostRents; ++rent) sum.survivors[rent] += tally.survivors[rent];
        sum.wins += tally.wins;
        sum.unended += tally.unended;
        sum.spins += tally.spins;
    }
    std::printf("level %2d %-10s wins %3.0f%%  unended %d  spins %5.1f  survive", lv, styles[player].second,
                100.0 * sum.wins / runs, sum.unended, double(sum.spins) / runs);
    for (int rent = 0; rent < tallies->rents; ++rent) std::printf(" %3.0f", 100.0 * sum.survivors[rent] / runs);
    std::printf("\n");
    return sum.unended;
}

}  // namespace

int main(int count, char **arguments) {
    const bool isFree = count > 1 && std::string_view(arguments[1]) == "--free";
    const auto number = [&](int place, int otherwise) {
        return place + isFree < count ? std::max(ParseNumber<int>(arguments[place + isFree]).value_or(otherwise), 1)
                                      : otherwise;
    };
    const int lv = number(1, 1);
    const int runs = number(2, 1000);
    const int processes = isFree ? 1 : number(3, int(std::thread::hardware_concurrency()));
    const int seed = number(4, 1);
    const auto start = std::chrono::steady_clock::now();
    // The engine is one to a process, so the runs are shared among processes, which count in shared memory.
    auto *tallies = static_cast<Tally *>(mmap(nullptr, sizeof(Tally) * std::size(styles) * size_t(processes),
                                              PROT_READ | PROT_WRITE, MAP_SHARED | MAP_ANONYMOUS, -1, 0));
    if (tallies == MAP_FAILED) return 2;
    for (int process = 0; process < processes; ++process) {
        const pid_t child = fork();
        if (child < 0) return 2;
        if (child > 0) continue;
        Log::Guard("lucky_runs", [&] {
            PlayShare(lv, runs, process, processes, seed, isFree, tallies + size_t(process) * std::size(styles));
        });
        return Log::Errors() ? 1 : 0;
    }
    int troubles = 0;
    for (int status = 0; wait(&status) > 0;) troubles += status != 0;
    for (size_t player = 0; player < std::size(styles); ++player)
        troubles += Print(lv, runs, player, tallies, processes);
    std::printf("%d runs in %.1f s with %d processes\n", runs * int(std::size(styles)),
                std::chrono::duration<double>(std::chrono::steady_clock::now() - start).count(), processes);
    return troubles ? 1 : 0;
}
