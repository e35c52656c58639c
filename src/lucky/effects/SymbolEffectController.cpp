/*
 * Takes a spin from the last reel stop to its gold. Counted stops start a chain of coroutines: an
 * optional swap, the passes over the board, the reading of each cell's earnings, the checks of new
 * symbols, and the hand-over to GameController. The passes leave records on the cells, and the
 * gold is summed from these afterwards, so the passes must be complete before the earnings are
 * read. OnCheckEffect serves both the main pass and the later checks, told apart by whether it is
 * given new cells.
 */
#include "lucky/effects/SymbolEffectController.h"

#include "engine/format.h"
#include "foundation/util/Logs.h"
#include "lucky/board/AssetController.h"
#include "lucky/board/BlockSymbolDisplayHelper.h"
#include "lucky/board/BoardView.h"
#include "lucky/board/DisplayController.h"
#include "lucky/board/Exchange.h"
#include "lucky/board/GameController.h"
#include "lucky/board/ItemController.h"
#include "lucky/board/SymbolMapHelper.h"
#include "lucky/board/ThemeHooks.h"
#include "lucky/effects/ItemHelper.h"
#include "lucky/effects/SymbolEffectExeraController.h"
#include "lucky/effects/SymbolEffects.h"
#include "lucky/records/Amounts.h"
#include "lucky/records/LuckyUserHelper.h"
#include "lucky/rules/Theme.h"

namespace Orvane::Game::Lumbrell::Lucky {

COMPONENT_NAMED(SymbolEffectController, "Lucky.SymbolEffectController");

namespace {

constexpr float BreathSeconds = 0.256f, CellSeconds = 0.1f, PollSeconds = 0.1f, SlowPollSeconds = 0.2f;
constexpr float LongestDisplay = 2, LongestChecks = 90;
constexpr float BeforeBankingSeconds = 2, AfterBankingSeconds = 0.5f;

// Whether one of the neighbours has brought forth the cell's symbol, or the other way round.
bool IsBesideKin(const Cell &cell, const Cells &neighbours) {
    // Kinship is compared by symbol, not by type, so two symbols of the same type count as kin
    // just when one is the other's parent.
    return std::ranges::any_of(neighbours, [&own = cell->propSymbol](const Cell &other) {
        return other->propSymbol->parent == own || own->parent == other->propSymbol;
    });
}

// The first pass for one cell: all that its symbol does to itself and to others.
void Act(const Cell &cell, const Cells &newCells) {
    const bool isCheck = !newCells.empty();
    const bool isNew = Holds(newCells, cell);
    const Cells neighbours = SymbolMapHelper::GetNeiboursExtra(cell, true, isNew);
    // In a check, an old symbol without neighbours has nothing new to react to, while a new one
    // still runs its own spin and become orders. A cell beside its parent or offspring sits the
    // whole check out, even towards its other neighbours, so that the two do not set each other
    // off again.
    if (isCheck && ((!isNew && neighbours.empty()) || IsBesideKin(cell, neighbours))) return;
    SymbolEffectSpin::OnSpin(cell, neighbours, isCheck);
    SymbolEffectBecome::OnBecome(cell, neighbours, isCheck);
    if (neighbours.empty()) return;
    SymbolEffectEnhance::OnEnhanceNeighbours(cell, neighbours, isCheck);
    SymbolEffectEnhance::OnNeighbourEnhance(cell, neighbours, isCheck);
    SymbolEffectRemove::OnRemoveNeighbour(cell, neighbours, isCheck);
}

}  // namespace

void SymbolEffectController::OnSpinStart() {
    if (!IsMoneyTheme()) Get()->awaitedStops = SymbolMapHelper::Size;
}

void SymbolEffectController::CountReelStop() {
    // The rolling test comes first, so a stop reported outside a roll leaves the counter alone.
    // The stop that brings it to 0 starts the chain, once per spin.
    if (AreReelsRolling() && --Get()->awaitedStops == 0) Get()->Run(CheckSpinFinishedEvent());
}

Routine SymbolEffectController::CheckSpinFinishedEvent() {
    // The swap has to end before the passes start, because they read neighbours from the board as
    // it then stands.
    if (ItemHelper::IsCanSwapTwoSymbols()) Exchange::Show();
    while (Exchange::IsShowed()) co_await PollSeconds;
    Exchange::Reset();
    OnSpinFinished();
}

void SymbolEffectController::OnSpinFinished() {
    isPlaying = true;
    SymbolEffectExeraController::Clean();
    ActOnBoard();
    Get()->Run(WaittingForPlayEffectsFinished());
}

void SymbolEffectController::ActOnBoard() {
    // CheckEffectFinishedEvent waits for this value to reach the spin's gold; a remainder from the
    // last spin would end that wait too early.
    DisplayController::MoneySymbolValue = 0;
    FightHooks::onSpinFinished();
    BlockSymbolDisplayHelper::IsFinished = true;
    // Every cell is prepared before any effect runs, since effects also write to neighbouring
    // cells. Item effects then precede the symbols' passes, and the items' earning check follows
    // them.
    for (const Cell &cell : SymbolMapHelper::Lists()) cell->PreProccess();
    AssetController::OnCheckEarning();
    ItemController::OnCheckEffect();
    OnCheckEffect();
    ItemController::OnCheckEarning();
}

void SymbolEffectController::OnCheckEffect(const Cells &newCells) {
    const bool isCheck = !newCells.empty();
    // The list is fixed here, so a cell that is empty now is not visited in this call even if a
    // symbol lands on it meanwhile.
    Cells cells = SymbolMapHelper::ByRows();
    std::erase_if(cells, [](const Cell &cell) { return !cell->HasSymbol(); });
    for (const Cell &cell : cells) Act(cell, newCells);
    // Final orders wait until every cell has acted, and removals wait until all final orders have
    // run, so the result of one stage does not depend on a later cell's turn.
    for (const Cell &cell : cells)
        if (!cell->propSymbol->finalDatas.empty())
            SymbolEffectEnhance::OnFinalEnhance(cell, SymbolMapHelper::GetNeiboursExtra(cell, true), isCheck);
    for (const Cell &cell : cells) {
        SymbolEffectRemove::OnSelfRemove(cell);
        if (!isCheck) SymbolEffectSpin::Onproduction(cell);
    }
}

Routine SymbolEffectController::WaittingForPlayEffectsFinished() {
    co_await BreathSeconds;
    int totalGold = 0;
    float totalMultiple = 0;
    std::string multiples;
    const Cells cells = SymbolMapHelper::Lists();
    for (const Cell &cell : cells) {
        // An empty cell still counts while it has effects to play.
        if (!cell->HasSymbol() && !cell->IsPlayEffects()) continue;
        const EarningData earning = cell->CheckEarning(true);
        if (cell->PlayEffects(earning.value)) co_await CellSeconds;
        cell->isFinshedEarnings = true;
        totalGold = Sum(totalGold, earning.value);
        if (earning.multiple <= 1) continue;
        // Factors are added, not multiplied, and those up to 1 are left out: cells with 3, 2 and 1
        // give 5.
        totalMultiple += earning.multiple;
        multiples += Format("{0}={1}", earning.name, earning.multiple);
    }
    float waited = 0;
    do {
        co_await PollSeconds;
        // Polls at least once and gives up after about two seconds, even if the display has not
        // reported its end.
        waited += PollSeconds;
    } while (waited <= LongestDisplay && !BlockSymbolDisplayHelper::IsFinished);
    co_await SlowPollSeconds;
    boardView->DebugInfo(Format("金币倍数={0},详情={1} ", totalMultiple, multiples));
    boardView->DebugInfo(Format("金币总数={0} ", totalGold));
    LuckyUserHelper::GetPropQualityTypeInfo();
    ItemController::OnGoldEarning(totalMultiple);
    Get()->Run(CheckEffectFinishedEvent(totalGold));
}

Routine SymbolEffectController::CheckEffectFinishedEvent(int gold) {
    using Checks = SymbolEffectExeraController;
    co_await BreathSeconds;
    Checks::StartCheckNewSymbols();
    float waited = 0;
    while (waited <= LongestChecks) {
        co_await SlowPollSeconds;
        waited += SlowPollSeconds;
        // Both conditions are needed: with 30 gold from the main pass and 12 from the checks, the
        // wait lasts until the checks are finished and the display has reached 42. After about 90
        // seconds the spin goes on regardless, so it cannot hang here.
        if (Checks::IsFinished() && DisplayController::MoneySymbolValue >= Sum(Checks::GoldValue(), gold)) break;
    }
    Logs::Log(Format("结束等待了={0} gold ={1} sinlgeGold={2} totalGold={3} moneySymbolValue={4} ", waited, gold,
                     Checks::GoldValue(), Sum(Checks::GoldValue(), gold), DisplayController::MoneySymbolValue));
    // Comes after the log, which still reads the checks' gold.
    Checks::Clean();
    co_await BeforeBankingSeconds;
    DisplayController::DisplayGold();
    co_await AfterBankingSeconds;
    GameController::OnSpinFinished();
}

}  // namespace Orvane::Game::Lumbrell::Lucky
