// The slot machine's full board during its effects: a frame of the game with its triangles has 2 ms.
#include <benchmark/benchmark.h>

#include "engine/internal/renderer.h"
#include "engine/internal/world.h"
#include "engine/storage.h"
#include "engine/time.h"
#include "lucky/board/GameController.h"
#include "lucky/board/ItemController.h"
#include "lucky/board/SymbolController.h"
#include "lucky/board/SymbolMapHelper.h"
#include "lucky/effects/SymbolEffectController.h"
#include "lucky/players/ScriptedPlayer.h"
#include "lucky/records/LuckyLevelDataHelper.h"
#include "lucky/records/LuckyLevelHelper.h"
#include "lucky/records/LuckyServer.h"
#include "lucky/ui/UIController.h"

namespace {

using namespace Orvane::Game::Lumbrell::Lucky;

// Starts the last level without dialogs, with all its items but the one that waits for a swap.
void EnterBoard() {
    constexpr int Level = 24;
    if (!DataFolder::HasPath()) DataFolder::UseTemporary();
    Random::Seed(7);
    ScriptedPlayer::PrepareLevel(Level);
    World::Get().Clear();
    World::Get().Enter("LuckyMain");
    UIController::Get()->dialogs.clear();
    World::Get().Frame();
    GameController::Get()->StartGame(Level);
    for (const auto &item : LuckyLevelDataHelper::ItemsCache())
        if (item->type != PropType::ItemExchange_IR) ItemController::AddItem(item->type, 1);
}

// Spins a full board, up to the moment at which its reels have stopped.
void SpinToEffects() {
    while (!GameController::CanSpin()) {
        GameController::OnSpinForPrepare();
        World::Get().Frame();
    }
    while (SymbolController::originalSelectedProps.size() < SymbolMapHelper::Size)
        SymbolController::AddSymbol(LuckyLevelDataHelper::GetRandomSymbol()->type, 1);
    LuckyLevelHelper::SpinCount = 0;
    GameController::OnSpin();
    while (SymbolEffectController::AreReelsRolling()) World::Get().Frame();
}

// Only the busy seconds after the stop are measured, in which arcs flash and coins fly.
void LuckyBoardDuringEffects(benchmark::State &state) {
    constexpr int BusyFrames = 180;
    EnterBoard();
    int frame = 0;
    size_t mostPieces = 0;
    for (auto _ : state) {
        if (frame++ % BusyFrames == 0) {
            state.PauseTiming();
            SpinToEffects();
            state.ResumeTiming();
        }
        World::Get().Frame();
        benchmark::DoNotOptimize(Compose(1080, 1920, false).corners.size());
        mostPieces = std::max(mostPieces, UIController::Get()->flights->object->Children().size());
    }
    state.counters["coins"] = double(mostPieces);
    World::Get().Clear();
    LuckyServer::post.Clear();
}
BENCHMARK(LuckyBoardDuringEffects)->Unit(benchmark::kMicrosecond)->MinTime(1);

}  // namespace
