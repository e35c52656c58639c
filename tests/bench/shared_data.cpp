// The purse and the dictionary, as play uses them: with the shipped rows, each gain saved.
#include <benchmark/benchmark.h>

#include <cstdlib>
#include <filesystem>

#include "data/DBController.h"
#include "data/idioms/Idiom.h"
#include "data/purse/EmpResourceAddHelper.h"
#include "engine/storage.h"

namespace {

using namespace Orvane::Game::Lumbrell;

// A new player's folder, once for all benchmarks of this file.
Database &Game() {
    static const struct Folder {
        Folder() {
            std::string name = (std::filesystem::temp_directory_path() / "bench-game-XXXXXX").string();
            DataFolder::SetPath(path = mkdtemp(name.data()));
        }
        ~Folder() { std::filesystem::remove_all(path); }
        std::string path;
    } folder;
    return DBController::DB();
}

// At least 10,000 a second, with the commit of every frame.
void GainResources(benchmark::State &state) {
    Database &db = Game();
    constexpr BlockPropType kinds[] = {BlockPropType::MainGold, BlockPropType::MainFood, BlockPropType::NormalWood,
                                       BlockPropType::GeneralWine};
    size_t gains = 0;
    for (auto _ : state) {
        EmpResourceAddHelper::AddItem(kinds[gains % std::size(kinds)], 1, ZurezaDeru::FinanceType::Reward);
        if (++gains % 20 == 0) db.Commit();
    }
    state.SetItemsProcessed(state.iterations());
}
BENCHMARK(GainResources);

// Under a millisecond.
void IdiomsThatBeginWith(benchmark::State &state) {
    Database &db = Game();
    for (auto _ : state)
        benchmark::DoNotOptimize(db.List<Idiom>("SELECT * FROM idioms WHERE w1 = ? ORDER BY focus DESC LIMIT 2", "一"));
    state.SetItemsProcessed(state.iterations());
}
BENCHMARK(IdiomsThatBeginWith)->Unit(benchmark::kMicrosecond);

}  // namespace
