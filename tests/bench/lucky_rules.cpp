// The slot machine's language: all rule texts of the catalogue, which should take less than 50 ms.
#include <benchmark/benchmark.h>

#include "engine/resources.h"
#include "lucky/rules/Catalogue.h"
#include "lucky/rules/PropItemOrderParser.h"
#include "lucky/rules/PropSymbolOrderParser.h"
#include "lucky/rules/RuleHooks.h"
#include "lucky/rules/RuleReport.h"

namespace {

using namespace Orvane::Game::Lumbrell::Lucky;

// Parses every symbol and item of the catalogue once in each round, with the reading of the files
// left out of the time.
void LuckyCatalogue(benchmark::State &state) {
    UseCatalogue(ReadCatalogue(Resources::ProjectPath("src/lucky/rules")));
    RuleReport::FillGroups();
    const auto item = std::make_shared<LuckyPropItem>();
    // Whatever type is asked for, the parser gets this one shared item, so the loop has to fill it
    // with the row before each parse.
    ruleHooks.GetPropItem.Replace([&](PropType) { return item; });
    for (auto _ : state) {
        for (LuckyPropSymbol symbol : Catalogue().symbols) PropSymbolOrderParserHelper::ParseSymbolData(symbol);
        for (const LuckyPropItem &row : Catalogue().items) {
            *item = row;
            benchmark::DoNotOptimize(PropItemOrderParserHelper::ParsePropItemData(row.type));
        }
    }
    // The replacement refers to the local item and must not outlive it.
    ruleHooks.GetPropItem.Clear();
}
BENCHMARK(LuckyCatalogue)->Unit(benchmark::kMillisecond);

}  // namespace
