// The hall with twelve ministers: a frame has 2 ms with 60 people, and 8 ms with 300. After a hundred years it and its
// lists open at most twice as slowly as in the first.
#include <benchmark/benchmark.h>

#include <algorithm>
#include <ctime>
#include <map>
#include <vector>

#include "app/menus/Menus.h"
#include "court/SceneHooks.h"
#include "court/hall/OfficersController.h"
#include "court/hall/PeopleController.h"
#include "court/script/StagedEmpire.h"
#include "empire/CourtHooks.h"
#include "empire/records/HallHistory.h"
#include "empire/script/Regent.h"
#include "engine/game.h"
#include "engine/internal/renderer.h"
#include "engine/internal/world.h"
#include "engine/storage.h"
#include "engine/time.h"
#include "foundation/ui/BaseDialogController.h"

namespace {

using namespace Orvane::Game::Lumbrell;
using namespace ZurezaDeru;

// A frame of the game with its triangles.
void DrawFrame() {
    World::Get().Frame();
    benchmark::DoNotOptimize(Compose(1080, 1920, false).corners.size());
}

// Half of the crowd steals and half fights. Nobody of the court falls, and who leaves the crowd is replaced.
void HallWithCrowd(benchmark::State &state) {
    constexpr float Immortal = 1e9f;
    if (!DataFolder::HasPath()) DataFolder::UseTemporary();
    Random::Seed(7);
    World::Get().Clear();
    screenHooks.showNote.Clear();
    dialogHooks.showWarning.Clear();
    StagedEmpire::Found(StagedEmpire::AllOffices());
    World::Get().Enter("ZurezaDeru");
    RunSeconds(12);
    for (const auto &minister : OfficersController::GetOfficers()) minister->InitHP(Immortal);
    for (const auto &guard : OfficersController::GetBodyguarders({})) guard->InitHP(Immortal);
    RunToEnd(ScriptLine("set_hunger 8"));
    const auto fillUp = [people = int(state.range(0))] {
        const int missing = std::max(people - PeopleController::TotalMobNum(), 0);
        PeopleController::SendHunger(missing / 2, missing - missing / 2, 0);
    };
    for (int second = 0; second < 60; ++second) {
        fillUp();
        RunSeconds(1);
    }
    for (auto _ : state) {
        fillUp();
        DrawFrame();
    }
    const auto isInHall = [](const Ref<Object> &root) { return root->IsActive() && root->Get<BlockNormalPeople>(); };
    state.counters["people"] = double(std::ranges::count_if(Roots(), isInHall));
    state.counters["ministers"] = double(OfficersController::GetOfficers().size());
    World::Get().Clear();
    PeopleController::Forget();
}
BENCHMARK(HallWithCrowd)->Arg(60)->Arg(300)->Unit(benchmark::kMicrosecond)->Iterations(1800);

// The processor time of opening something and drawing it.
double TimeOf(const std::function<void()> &open) {
    const std::clock_t start = std::clock();
    open();
    DrawFrame();
    const double time = double(std::clock() - start);
    BaseDialogController::OnExitDialog();
    return time;
}

// The median time of several tries, each counted in openings of the settings, which show nothing that grows. On a busy
// machine the processor's speed changes by a factor of two between the first year and the last, and this cancels that.
double RelativeTime(const std::function<void()> &open) {
    std::vector<double> times(21);
    for (double &time : times) {
        const double own = TimeOf(open);
        time = own / TimeOf([] { Menus::Do("SettingController"); });
    }
    std::ranges::sort(times);
    return times[times.size() / 2];
}

// How long the hall takes to open, and each of its lists.
std::map<std::string, double> OpeningTimes() {
    std::map<std::string, double> times;
    times["hall"] = RelativeTime([] { World::Get().Enter("ZurezaDeru"); });
    for (const char *list : {"EmperorServiceController.ShowNotes", "HistoryInfoController",
                             "FinanceRecordInfoController", "MessagesController", "TaskInfoController",
                             "DebitInfosController", "CitysController", "PolicyInfoController", "WorkController"})
        times[list] = RelativeTime([list] { Menus::Do(list); });
    World::Get().Clear();
    return times;
}

// Rules for so many months, in each of which three memorials are answered and a line is chronicled.
void Rule(Regent &regent, int months) {
    for (int month = 0; month < months; ++month) {
        regent.Rule(1);
        for (int count = 0; count < 3; ++count) {
            HallNote note(BlockOfficerType::GongYuShiDafu);
            note.note = "臣有本奏";
            HallNote::Add(note);
            HallNote::Readed(note);
        }
        HallHistory::Add(HistoryType::Log, "是月无事");
    }
}

// Each counter is the time after 1,200 months over that after 12.
void HallAfter1200Months(benchmark::State &state) {
    if (!DataFolder::HasPath()) DataFolder::UseTemporary();
    World::Get().Clear();
    dialogHooks.showWarning.Clear();
    for (auto _ : state) {
        Regent regent(*ReignPlan::Named("rich"));
        Rule(regent, 12);
        const std::map<std::string, double> first = OpeningTimes();
        Rule(regent, 1188);
        for (const auto &[name, time] : OpeningTimes()) state.counters[name] = time / first.at(name);
    }
}
BENCHMARK(HallAfter1200Months)->Unit(benchmark::kSecond)->Iterations(1);

}  // namespace
