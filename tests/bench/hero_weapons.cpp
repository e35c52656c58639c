// The battle scene at its fullest, with six super weapons: a frame with its triangles has 6 ms, and 12 in the worst of
// a hundred. And ten battles in a row, which leave the memory where the first left it.
#include <benchmark/benchmark.h>

#include <algorithm>
#include <ctime>
#include <malloc.h>

#include "engine/format.h"
#include "engine/game.h"
#include "engine/hand.h"
#include "engine/internal/renderer.h"
#include "engine/internal/world.h"
#include "engine/storage.h"
#include "engine/time.h"
#include "hero/battle/BattleHooks.h"
#include "hero/battle/BattleStatus.h"
#include "hero/battle/DroppedController.h"
#include "hero/battle/MonstersHelper.h"
#include "hero/battle/PlayerController.h"
#include "hero/data/HeroLevel.h"
#include "hero/data/HeroUser.h"
#include "hero/data/HeroUserHelper.h"

namespace {

using namespace Orvane::Game::Lumbrell::Hero;

constexpr int Monsters = 720, WarmUpFrames = 360, Frames = 900, Battles = 10;
constexpr Vec2 StickPlace{540, 340}, StickPush{110, 0};
// None, to compare with; those with the most shots; those with the largest areas; most of the rest.
const std::vector<std::string> Racks[] = {{},
                                          {"YTJ", "KTY", "KLJ", "XYJ", "ZGN", "DLH"},
                                          {"FTJ", "JGZ", "KMD", "BPD", "RYH", "QLD"},
                                          {"FXQ", "PGF", "PLH", "YLZ", "CYJ", "HDD"}};

// Runs a line of a play script.
void Do(const std::string &line) { RunToEnd(ScriptLine(line)); }

// Brings the crowd to its full size.
void Refill(int health) {
    const int missing = Monsters - MonstersHelper::EnemyCount();
    if (missing > 0) Do(Format("monster crowd {0} Soldier1 {1}", missing, health));
}

// Enters the field; the orbs lie in view but out of the hero's reach.
void EnterBattle(const std::vector<std::string> &rack) {
    Random::Seed(7);
    World::Get().Clear();
    HeroLevel::Init(1);
    World::Get().Enter("HeroBattlefield");
    Do("wait 0.5");
    Do("monster stop");
    for (const char *place : {"-5 9", "5 9", "-5 -9", "5 -9"}) Do(Format("hero orbs 250 {0}", place));
    for (const std::string &weapon : rack) Do("arms pick " + weapon + " 6");
    Hand::Press(StickPlace);
}

// One frame of a hero who walks in a small circle and cannot die; answers its milliseconds of CPU time.
double Frame(int number, int health) {
    const std::clock_t start = std::clock();
    Refill(health);
    HeroUser::UpdateCurrentHp(HeroUserHelper::GetHp());
    Hand::Move(StickPlace + Turn(StickPush, 2 * float(number)));
    World::Get().Frame();
    benchmark::DoNotOptimize(Compose(1080, 1920, false).corners.size());
    return double(std::clock() - start) * 1000 / CLOCKS_PER_SEC;
}

// Plays level 12 to its end and goes back to the map; answers the kilobytes of the heap that are in use then.
double PlayBattle() {
    Do("hero enter 12");
    Do("wait 0.5");
    Do("battle fight 600");
    Do("wait 2");
    Do("scene HeroMain");
    Do("wait 1");
    return double(mallinfo2().uordblks + mallinfo2().hblkhd) / 1024;
}

void HeroTenBattles(benchmark::State &state) {
    DataFolder::UseTemporary();
    Random::Seed(7);
    HeroUser::GetData();
    HeroUser::Set(&HeroUser::atk, 60);
    HeroUser::Set(&HeroUser::hp, 2000);
    std::vector<double> used;
    for (auto _ : state) used.push_back(PlayBattle());
    state.counters["first_kB"] = used.front();
    state.counters["fifth_kB"] = used[Battles / 2 - 1];
    state.counters["last_kB"] = used.back();
    World::Get().Clear();
}
BENCHMARK(HeroTenBattles)->Iterations(Battles)->Unit(benchmark::kMillisecond);

void HeroSixSuperWeapons(benchmark::State &state) {
    DataFolder::UseTemporary();
    const int health = int(state.range(1));
    HeroUser::GetData();
    Do("battle unasked");
    EnterBattle(Racks[state.range(0)]);
    for (int frame = 0; frame < WarmUpFrames; ++frame) Frame(frame, health);
    std::vector<double> times;
    float walked = 0;
    for (auto _ : state) {
        const Vec2 before = PlayerController::Position();
        times.push_back(Frame(int(times.size()), health));
        walked += Distance(before, PlayerController::Position());
    }
    Hand::Release(StickPlace);
    state.counters["walked"] = walked;
    state.counters["orbs"] = DroppedController::Get()->tf_contentExp->ChildCount();
    std::ranges::sort(times);
    state.counters["worst_of_100_ms"] = times[times.size() * 99 / 100];
    state.counters["monsters"] = MonstersHelper::EnemyCount();
    if (!BattleStatus::IsRunning()) state.SkipWithError("the battle stands still");
    World::Get().Clear();
}
// Monsters that take about ten hits and are replaced, and monsters that never fall.
BENCHMARK(HeroSixSuperWeapons)
    ->ArgNames({"rack", "health"})
    ->ArgsProduct({{0, 1, 2, 3}, {600, 1000000}})
    ->Iterations(Frames)
    ->Unit(benchmark::kMillisecond);

}  // namespace
