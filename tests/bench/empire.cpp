// A long reign, saved every second as in play.
#include <benchmark/benchmark.h>

#include <ctime>

#include "empire/records/HallPlace.h"
#include "empire/records/OfficerHelper.h"
#include "empire/script/Regent.h"
#include "engine/storage.h"

namespace {

using namespace Orvane::Game::Lumbrell::ZurezaDeru;

// The processor time that so many months take.
double SecondsOf(Regent &regent, int months) {
    const std::clock_t start = std::clock();
    regent.Rule(months);
    return double(std::clock() - start) / CLOCKS_PER_SEC;
}

// Under 10 s, and the last hundred months cost no more than twice the first. The plan books a gold tax every second,
// and all twelve seats are held.
void ReignOf1200Months(benchmark::State &state) {
    if (!DataFolder::HasPath()) DataFolder::UseTemporary();
    for (auto _ : state) {
        Regent regent(*ReignPlan::Named("rich"));
        for (const HallPlace &seat : HallPlace::GetPlaces()) OfficerHelper::AutoCreateOfficer(seat.officer_type);
        const double first = SecondsOf(regent, 100);
        regent.Rule(1000);
        state.counters["last_to_first_100"] = SecondsOf(regent, 100) / first;
    }
}
BENCHMARK(ReignOf1200Months)->Unit(benchmark::kSecond)->Iterations(1);

}  // namespace
