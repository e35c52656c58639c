// Lets a scripted emperor rule in the hall by real taps.
//
//     court_reigns [careful|careless|trusting|taxing|conqueror [FIRST SEED [LAST SEED [MONTHS [DEBT [LAND]]]]]]
//     court_reigns trusting 1 5 19 6000000 300
//
// DEBT is what he owes from the start, in gold and as much again in grain, and what is due at once. LAND is what his
// empire has in square kilometres, whatever he picks.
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
#include "data/purse/EmpResource.h"
#include "empire/records/EmpCity.h"
#include "empire/records/HallDebit.h"
#include "empire/records/HallDebitHistory.h"
#include "empire/sim/GameController.h"
#include "empire/sim/LogicLandController.h"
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

// What the empire begins with besides its picks.
struct Burden {
    int debt = 0, land = 0;
};

// Lays it on the empire that has just been founded.
void Lay(const Burden &burden) {
    if (burden.land > 0) {
        EmpResource land = EmpResource::Get(BlockPropType::MainLand).value();
        land.num = float(burden.land);
        EmpResource::Update(land);
        LogicLandController::Init(false);
    }
    if (burden.debt <= 0) return;
    HallDebit lender = HallDebit::GetDebit(DebitType::FoodGold).value();
    lender.gold = lender.food = float(burden.debt);
    lender.date = 0;
    lender.due_day = lender.due_month = EmpUser::Month();
    HallDebitHistory::AddData(lender);
}

// Founds an empire, rules it, and prints its line.
void Reign(const Temper &temper, int seed, int months, const Burden &burden) {
    // Videos are counted by day, and the reigns share a database.
    constexpr int SecondsPerDay = 86400;
    WallClock::Set(WallClock::FromUtc({2026, 1, 1}) + seed * SecondsPerDay);
    Random::Seed(uint64_t(seed));
    GameController::GameReset();
    RunToEnd(ScriptLine("scene ZurezaDeru"));
    ScriptedEmperor emperor(temper);
    RunToEnd(emperor.Found());
    Lay(burden);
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
        count, words,
        "court_reigns [careful|careless|trusting|taxing|conqueror [FIRST SEED [LAST SEED [MONTHS [DEBT [LAND]]]]]]");
    const int firstSeed = arguments.Number(1, 1, 0);
    const int lastSeed = arguments.Number(2, std::max(firstSeed, 20), firstSeed);
    Temper temper;
    if (!Log::Guard("court_reigns", [&] { temper = Temper::Named(arguments.Word(0, "careful")); })) arguments.Refuse();
    const int months = arguments.Number(3, temper.months);
    const Burden burden{.debt = arguments.Number(4, 0, 0), .land = arguments.Number(5, 0, 0)};
    DataFolder::UseTemporary();
    TaskBoardAudit::RunEachMonth();
    for (int seed = firstSeed; seed <= lastSeed; ++seed) {
        try {
            Reign(temper, seed, months, burden);
        } catch (const std::exception &error) {
            Log::Error(Format("seed {0}, month {1}: {2}", seed, EmpUser::Month(), error.what()));
            TakePicture(Resources::BuildPath(Format("shots/reign_{0}_{1}.png", temper.name, seed)));
        }
    }
    return Log::Errors() ? 1 : 0;
}
