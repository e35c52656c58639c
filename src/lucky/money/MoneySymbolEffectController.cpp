/*
 * Resolves a year once the reels have stopped: effects act on the board, then each cell's earnings
 * are gathered into one Year. A routine then spreads the rest over time, first banking and freeing
 * the spin, later writing the sentence. The gathered year waits in untold until that sentence is
 * written, and IsAtRest reads the same field. A new year first settles whatever the previous one
 * still owes.
 */
#include "lucky/money/MoneySymbolEffectController.h"

#include "lucky/board/DisplayController.h"
#include "lucky/board/GameController.h"
#include "lucky/board/ItemController.h"
#include "lucky/board/SymbolMapHelper.h"
#include "lucky/effects/SymbolEffectController.h"
#include "lucky/money/MoneyHelper.h"
#include "lucky/records/Amounts.h"
#include "lucky/records/LuckyLevelHelper.h"

namespace Orvane::Game::Lumbrell::Lucky {

COMPONENT_NAMED(MoneySymbolEffectController, "Lucky.MoneySymbolEffectController");

void MoneySymbolEffectController::CountReelStop() {
    // The count returns to zero before the year is resolved, so the next spin starts from nothing.
    if (++Get()->spinNum < SymbolMapHelper::Size) return;
    Get()->spinNum = 0;
    OnSpinFinished();
}

void MoneySymbolEffectController::OnSpinFinished() {
    // A quick player spins again before the last year has had its sentence.
    Get()->yearEnd.Stop();
    // Stopping the routine during its last wait leaves its year in untold. It has to be written
    // here, since the new routine overwrites that field.
    Get()->WriteYear();
    MoneyHelper::Reset();
    SymbolEffectController::ActOnBoard();
    Get()->yearEnd = Get()->Run(Get()->FinishYear());
}

bool MoneySymbolEffectController::IsAtRest() {
    return GameController::CanSpin() && !Get()->untold && !DisplayController::IsPaying();
}

MoneySymbolEffectController::Year MoneySymbolEffectController::CountGold() {
    Year year{.age = LuckyLevelHelper::SpinCount};
    for (const Cell &cell : SymbolMapHelper::Lists()) {
        // A cell without a symbol still earns while its effects are to be played.
        if (!cell->HasSymbol() && !cell->IsPlayEffects()) continue;
        const EarningData earning = cell->CheckEarning(true);
        cell->PlayEffects(earning.value);
        cell->isFinshedEarnings = true;
        if (earning.value != 0) year.earningDatas.push_back(earning);
        year.totalGold = Sum(year.totalGold, earning.value);
        year.totalMultiple += earning.multiple;
    }
    return year;
}

Routine MoneySymbolEffectController::FinishYear() {
    constexpr float BankingSeconds = 0.2f, TellingSeconds = 0.256f;
    untold = CountGold();
    co_await BankingSeconds;
    ItemController::OnGoldEarning(untold->totalMultiple);
    DisplayController::DisplayGold();
    GameController::OnSpinFinished();
    co_await TellingSeconds;
    WriteYear();
}

void MoneySymbolEffectController::WriteYear() {
    // The exchange empties untold first, so a sentence is written once, whoever asks.
    if (const std::optional<Year> year = std::exchange(untold, std::nullopt))
        MoneyHelper::Messages(year->age, year->totalGold, year->earningDatas);
}

}  // namespace Orvane::Game::Lumbrell::Lucky
