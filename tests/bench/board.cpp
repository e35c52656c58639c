// A slot machine's board: 20 cells, each with a symbol, its name and the gold that it counts, all changing in each
// frame.
#include <benchmark/benchmark.h>

#include "engine/draw.h"
#include "engine/internal/renderer.h"
#include "engine/internal/world.h"
#include "engine/log.h"

namespace {

struct Cell {
    Ref<Sprite> symbol;
    Ref<Label> name, gold;
};

// Builds one cell as a parent with three children, so that each part keeps its own height while
// the parent alone places the cell on the board.
Cell MakeCell(int column, int row) {
    const Ref<Object> cell = NewObject("cell");
    cell->SetPosition({float(column) * 2 - 4, float(row) * 2 - 3});
    // The value of kind is never read: only its type counts, since Ref<Label>() picks Label as the
    // component to add.
    const auto part = [&](auto kind, std::string_view name, float y) {
        const auto made = NewObject(name, cell)->Add<typename decltype(kind)::Target>();
        made->object->SetLocalPosition({0, y});
        return made;
    };
    Cell made{part(Ref<Sprite>(), "symbol", 0.2f), part(Ref<Label>(), "name", -0.5f),
              part(Ref<Label>(), "gold", -0.8f)};
    made.symbol->picture = "sp_gold";
    made.symbol->size = {1, 1};
    made.gold->outline = 2;
    return made;
}

void BoardOfCells(benchmark::State &state) {
    World::Get().Clear();
    NewObject("Main Camera")->Add<Camera>()->object->tag = "MainCamera";
    std::vector<Cell> cells;
    // Cells fill row by row, five to a row: cell 7 is column 2 of row 1 and lands at (0, -1).
    for (int i = 0; i < 20; ++i) cells.push_back(MakeCell(i % 5, i / 5));
    const char *names[] = {"桃花", "黄金", "玉如意", "农民"};
    int frame = 0;
    for (auto _ : state) {
        ++frame;
        for (size_t i = 0; i < cells.size(); ++i) {
            // A name stays for six frames: cell 0 moves from names[0] to names[1] at frame 6.
            cells[i].name->text = names[(size_t(frame) / 6 + i) % 4];
            // The remainder keeps the number to three digits: cell 7 shows +2 at frame 995.
            cells[i].gold->text = "+" + std::to_string((frame + int(i)) % 1000);
        }
        World::Get().Frame();
        benchmark::DoNotOptimize(Compose(1080, 1920, true));
    }
    if (Log::Errors()) state.SkipWithError(Log::LastError().c_str());
}
BENCHMARK(BoardOfCells)->Unit(benchmark::kMicrosecond);

}  // namespace
