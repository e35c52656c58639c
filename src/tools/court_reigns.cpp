// Lets a scripted emperor rule in the hall by real taps.
//
//     court_reigns [careful|careless|trusting|taxing|conqueror [FIRST SEED [LAST SEED [MONTHS]]]]
//
// For each seed it prints the months that he ruled, the memorials that he answered, the longest time for which one was
// due and none presented, his levies and defeats, the most months for which a famine outlived the tax that he had
// lifted, the cities that he holds, the popular feeling, and how the reign ended. A tap that fails leaves a picture in
// the build's shots. Each month the task board is held against the books, and what disagrees is an error.
#include <algorithm>
#include <cstdio>
#include <string>

#include "court/script/ScriptedEmperor.h"
#include "court/script/TaskBoardAudit.h"
#include "data/player/EmpUser.h"
#include "empire/records/EmpCity.h"
#include "empire/sim/GameController.h"
#include "engine/format.h"
#include "engine/game.h"
#include "engine/log.h"
#include "engine/resources.h"
#include "engine/storage.h"
#include "engine/time.h"
#include "tools/common/Arguments.h"

using namespace Orvane::Game::Lumbrell;
using namespace ZurezaDeru;

namespace {

// Founds an empire, rules it, and prints its line.
void Reign(const Temper &temper, int seed, int months) {
    // Videos are counted by day, and the reigns share a database.
    constexpr int SecondsPerDay = 86400;
    WallClock::Set(WallClock::FromUtc({2026, 1, 1}) + seed * SecondsPerDay);
    Random::Seed(uint64_t(seed));
    GameController::GameReset();
    RunToEnd(ScriptLine("scene ZurezaDeru"));
    ScriptedEmperor emperor(temper);
    RunToEnd(emperor.Found());
    const int first = EmpUser::Month();
    RunToEnd(emperor.Rule(months));
    const bool hasFallen = GameController::Status() == GameStatus::Gameover;
    std::printf("%2d  %2d months  %3d answers  silence %3.0f s  %2d levies  %2d defeats  famine %2d months  %2d cities "
                " feeling %4.0f  %s\n",
                seed, EmpUser::Month() - first, emperor.answered, emperor.longestSilence, emperor.levies,
                emperor.defeats, emperor.longestFamine, EmpCity::GetControlCity().count,
                double(EmpUser::Data().ppf) * 100,
                hasFallen ? ("fell: " + GameController::Reason()).c_str() : "reigns");
    std::fflush(stdout);
}

}  // namespace

int main(int count, char **words) {
    const Arguments arguments(
        count, words, "court_reigns [careful|careless|trusting|taxing|conqueror [FIRST SEED [LAST SEED [MONTHS]]]]");
    const int firstSeed = arguments.Number(1, 1, 0);
    const int lastSeed = arguments.Number(2, std::max(firstSeed, 20), firstSeed);
    Temper temper;
    if (!Log::Guard("court_reigns", [&] { temper = Temper::Named(arguments.Word(0, "careful")); })) arguments.Refuse();
    const int months = arguments.Number(3, temper.months);
    DataFolder::UseTemporary();
    TaskBoardAudit::RunEachMonth();
    for (int seed = firstSeed; seed <= lastSeed; ++seed) {
        try {
            Reign(temper, seed, months);
        } catch (const std::exception &error) {
            Log::Error(Format("seed {0}, month {1}: {2}", seed, EmpUser::Month(), error.what()));
            TakePicture(Resources::BuildPath(Format("shots/reign_{0}_{1}.png", temper.name, seed)));
        }
    }
    return Log::Errors() ? 1 : 0;
}
