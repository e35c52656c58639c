/*
 * Rolls one reel of the board and reports its cells when they have stopped. Created numbers the
 * cells and enters them into SymbolMapHelper; OnSpin then starts Roll, which moves them frame by
 * frame and calls OnStart on those that wrap to the top. With or without a roll, a spin ends in
 * OnSpinFinished, which sets the cells in their rows and counts them one by one.
 */
#include "lucky/board/SymbolsContentController.h"

#include "engine/time.h"
#include "lucky/board/SymbolMapHelper.h"
#include "lucky/board/ThemeHooks.h"
#include "lucky/effects/SymbolEffectController.h"
#include "lucky/rules/Theme.h"

namespace Orvane::Game::Lumbrell::Lucky {

COMPONENT_NAMED(SymbolsContentController, "Lucky.SymbolsContentController");

namespace {

// Five cells at 1.6 fill the 8 units from Top to Bottom exactly, so a cell that wraps keeps its
// distance to the others, and 40 units are five full turns.
constexpr float Top = 4, Bottom = -4, Pitch = 1.6f, MoveDistance = 40;
constexpr float SlowestSpeed = 0.8f, FastestSpeed = 1.28f;

// The height at which a cell rests.
float RowHeight(const BlockSymbol &cell) { return Top - Pitch * float(cell.index); }

}  // namespace

void SymbolsContentController::Created() {
    std::erase(reels, nullptr);
    reels.push_back(this);
    int index = 0;
    for (const Cell &cell : blockSymbols) {
        cell->index = index++;
        cell->x = x;
        // The first cell gets y -1, which Set ignores as off the board; the other four get rows 0
        // to 3.
        cell->y = cell->index - 1;
        SymbolMapHelper::Set(cell->x, cell->y, cell);
    }
    ResetPos();
}

std::vector<Ref<SymbolsContentController>> SymbolsContentController::All() {
    std::erase(reels, nullptr);
    return reels;
}

void SymbolsContentController::OnReset() {
    for (const Cell &cell : blockSymbols) {
        cell->Reset();
        cell->Display();
    }
}

void SymbolsContentController::OnSpin() {
    if (IsMoneyTheme()) return OnSpinFinished();
    Run(Roll(Random::Range(SlowestSpeed, FastestSpeed) * Time::Scale()));
}

Routine SymbolsContentController::Roll(float speed) {
    std::vector<float> heights;
    for (const Cell &cell : blockSymbols) heights.push_back(RowHeight(*cell));
    for (float distance = 0; distance < MoveDistance; distance += speed) {
        co_await NextFrame{};
        for (const Cell &cell : blockSymbols) {
            float &height = heights[size_t(cell->index)];
            height -= speed;
            if (height <= Bottom) {
                // It keeps what it has overshot, or the cells would slide over each other.
                height = Top + std::fmod(height - Bottom, Top - Bottom);
                // At the usual speeds a cell wraps several times in a spin, so OnStart must bear
                // repeated calls.
                cell->OnStart();
            }
            cell->object->SetLocalPosition({0, height * unit});
        }
    }
    co_await NextFrame{};
    OnSpinFinished();
}

void SymbolsContentController::ResetPos() {
    for (const Cell &cell : blockSymbols) cell->object->SetLocalPosition({0, RowHeight(*cell) * unit});
}

void SymbolsContentController::OnSpinFinished() {
    ResetPos();
    for (const Cell &cell : blockSymbols) {
        if (cell->IsFiller()) continue;
        // A cell that has never come in at the top, in the money theme or at a great speed, is filled now.
        cell->OnStart();
        cell->view->Stopped();
        if (IsMoneyTheme()) MoneyHooks::countReelStop();
        else SymbolEffectController::CountReelStop();
    }
}

}  // namespace Orvane::Game::Lumbrell::Lucky
