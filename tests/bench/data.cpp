// Saving and loading rows as play does it.
#include <benchmark/benchmark.h>

#include <cstdlib>
#include <filesystem>

#include "engine/database.h"

namespace {

// The caller chooses id, as LoadIdioms does with 1 to 22,585, whereas nothing here sets the
// resource_id of a BenchGood.
struct BenchIdiom {
    int id = 0;
    std::string word, pinyin, explain, source;
    int focus = 0, status = 0;
    GIVEN_KEY(id)
    FIELDS(id, word, pinyin, explain, source, focus, status)
};

struct BenchGood {
    int resource_id = 0;
    std::string name;
    int type = 0, status = 1, display = 1;
    float num = 0, total = 0, grow = 0, tax = 0;
    int64_t updated_at = 0;
    KEY(resource_id)
    FIELDS(resource_id, name, type, status, display, num, total, grow, tax, updated_at)
};

// A database file of its own with the tables of both records, which do not ship.
struct Store {
    Store() {
        // mkdtemp writes the unique ending over the six X's in place, so it needs this string's
        // own buffer and not a constant.
        std::string name = (std::filesystem::temp_directory_path() / "bench-XXXXXX").string();
        folder = mkdtemp(name.data());
        database = std::make_unique<Database>(folder + "/a.db");
        database->MakeTable(idioms);
        database->MakeTable(goods);
    }
    ~Store() {
        // Members outlive the destructor's body, so without this reset the database would still be
        // open while its folder is removed.
        database.reset();
        std::filesystem::remove_all(folder);
    }

    std::string folder;
    std::unique_ptr<Database> database;
    // Static, so both records are registered once per process, however many stores the benchmarks
    // make.
    static inline const RecordClass &idioms =
        *database_detail::RegisterRecord(database_detail::MakeRecord<BenchIdiom>("BenchIdiom"), false);
    static inline const RecordClass &goods =
        *database_detail::RegisterRecord(database_detail::MakeRecord<BenchGood>("BenchGood"), false);
};

// A frame that saves ten changed goods.
void SaveGoods(benchmark::State &state) {
    Store store;
    std::vector<BenchGood> goods(60);
    for (BenchGood &good : goods) store.database->Insert(good);
    size_t next = 0;
    for (auto _ : state) {
        for (int i = 0; i < 10; ++i) {
            // next runs on across frames, so each frame takes the following ten goods and the
            // first ten come round again in the seventh.
            BenchGood &good = goods[next++ % goods.size()];
            good.num += 1.5f;
            store.database->Update(good);
        }
        // One commit covers all ten updates, so the measured time is that of a frame's whole save.
        store.database->Commit();
    }
    state.SetItemsProcessed(state.iterations() * 10);
}
BENCHMARK(SaveGoods)->Unit(benchmark::kMicrosecond);

// Ten rows share a commit as in SaveGoods, which lets the two rates of items be compared.
void InsertGoods(benchmark::State &state) {
    Store store;
    BenchGood good;
    good.name = "米";
    for (auto _ : state) {
        for (int i = 0; i < 10; ++i) store.database->Insert(good);
        store.database->Commit();
    }
    state.SetItemsProcessed(state.iterations() * 10);
}
BENCHMARK(InsertGoods)->Unit(benchmark::kMicrosecond);

// The whole dictionary, as the first idiom game of a run reads it.
void LoadIdioms(benchmark::State &state) {
    Store store;
    for (int i = 1; i <= 22'585; ++i) {
        // Every ninth idiom has an explanation, 2,509 of them in all, and the others leave it
        // empty.
        BenchIdiom idiom{i, "画蛇添足", "huà shé tiān zú", i % 9 ? "" : "比喻做了多余的事，非但无益，反而不合适。", "",
                         i, 0};
        store.database->Insert(idiom);
    }
    // Committed before the timed loop, so that only reading is measured.
    store.database->Commit();
    for (auto _ : state) benchmark::DoNotOptimize(store.database->All<BenchIdiom>().size());
}
BENCHMARK(LoadIdioms)->Unit(benchmark::kMillisecond);

}  // namespace
