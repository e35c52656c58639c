/*
 * Runs the follow-up checks for symbols that land while a spin is being resolved. Arrivals gather
 * in a pool and announced ones in a counter; starting the checks launches one routine, which waits
 * a while, takes the whole pool and lets those symbols act through SymbolEffectController. Symbols
 * that arrive during a cycle feed the next one, and the gold of the cycles adds up in a shared
 * total until the pool is found empty.
 */
#include "lucky/effects/SymbolEffectExeraController.h"

#include "engine/format.h"
#include "foundation/util/Logs.h"
#include "lucky/board/ItemController.h"
#include "lucky/board/SymbolMapHelper.h"
#include "lucky/effects/SymbolEffectController.h"
#include "lucky/records/Amounts.h"

namespace Orvane::Game::Lumbrell::Lucky {

COMPONENT_NAMED(SymbolEffectExeraController, "Lucky.SymbolEffectExeraController");

namespace {

constexpr float PollSeconds = 0.2f, LongestWait = 2, SettleSeconds = 1;

}  // namespace

void SymbolEffectExeraController::AddValue(int num) {
    if (Get()) Get()->addValue = Sum(Get()->addValue, num);
}

int SymbolEffectExeraController::StartCheckNewSymbols() {
    const Ref<SymbolEffectExeraController> checks = Get();
    if (checks->blockSymbolsPool.empty())
        Logs::Log(Format("StartCheckNewSymbols blockSymbolsPool.Count ={0} AddValue={1}  ", 0, checks->addValue));
    // A call while the cycles run starts no second routine, as the running one looks at the pool
    // again after each cycle.
    if (!checks->cycles) checks->cycles = checks->Run(checks->CheckNewSymbols());
    return int(checks->blockSymbolsPool.size());
}

void SymbolEffectExeraController::Clean() {
    const Ref<SymbolEffectExeraController> checks = Get();
    checks->cycles.Stop();
    checks->blockSymbolsPool.clear();
    checks->goldValue = checks->addValue = 0;
    SymbolMapHelper::FilterSymbols.clear();
}

Routine SymbolEffectExeraController::CheckNewSymbols() {
    while (!blockSymbolsPool.empty()) {
        Logs::Log(Format("CheckSymbols进入 num ={0} AddValue={1}  ", blockSymbolsPool.size(), addValue));
        for (float waited = 0; waited <= LongestWait; waited += PollSeconds) {
            co_await PollSeconds;
            if (addValue < int(blockSymbolsPool.size())) continue;
            Logs::Log(Format("CheckSymbols等待了={0} num ={1} AddValue={2}  ", waited + PollSeconds,
                             blockSymbolsPool.size(), addValue));
            break;
        }
        co_await SettleSeconds;
        // The pool is emptied before the passes run, so a symbol that they bring in stays for the
        // next cycle and is not wiped with this one.
        CheckSymbols(std::exchange(blockSymbolsPool, {}));
    }
    goldValue = addValue = 0;
}

void SymbolEffectExeraController::CheckSymbols(const Cells &newSymbols) {
    SymbolMapHelper::FilterSymbols = newSymbols;
    SymbolEffectController::OnCheckEffect(newSymbols);
    for (const Cell &cell : SymbolMapHelper::Lists()) {
        // A cell that has lost its symbol still goes on if gold or a factor is queued on it.
        if (!cell->HasSymbol() && cell->enhanceDatas.empty()) continue;
        if (!cell->CheckIsEffects(newSymbols)) {
            // It does not earn again, but what the passes have queued on it still has to happen.
            if (cell->IsPlayEffects()) cell->PlayEffects(0);
            else cell->Refresh();
            continue;
        }
        const int gold = cell->CheckEarning(true).value;
        cell->PlayEffects(gold);
        goldValue = Sum(goldValue, gold);
    }
    ItemController::PayLateBonuses();
    SymbolMapHelper::FilterSymbols.clear();
}

}  // namespace Orvane::Game::Lumbrell::Lucky
