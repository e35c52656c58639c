/*
 * Times the flights of gold and tokens and books the gold. Pending gold enters
 * LuckyUser::MoneyTempValue as its flight is set up and reaches the purse through DisplayGold,
 * while immediate gold is paid in when its own flight ends. Both kinds add to goldTextValue, the
 * sum on the panel. The static entry points run these routines on the scene's instance, which must
 * exist by then.
 */
#include "lucky/board/DisplayController.h"

#include "lucky/board/BoardView.h"
#include "lucky/records/Amounts.h"
#include "lucky/records/LuckyUser.h"

namespace Orvane::Game::Lumbrell::Lucky {

COMPONENT_NAMED(DisplayController, "Lucky.DisplayController");

namespace {

constexpr float PanelSeconds = 1;

}  // namespace

void DisplayController::Init() {
    for (const PropType panel : {PropType::MoneyCoin, PropType::ItemTokenReSelect, PropType::ItemTokenRemove})
        boardView->HidePending(panel);
    if (Get()) Get()->goldTextValue = 0;
}

void DisplayController::SymbolDisplayGoldAnim(Vec3 startPos, int goldNum) {
    ItemDisplayGoldAnim(startPos, goldNum);
    if (goldNum > 0) MoneySymbolValue = Sum(MoneySymbolValue, goldNum);
}

void DisplayController::ItemDisplayGoldAnim(Vec3 startPos, int goldNum, float delay) {
    if (goldNum != 0) Get()->Run(Get()->FlyPending(startPos, goldNum, delay));
}

void DisplayController::DisplayGoldImmediate(Vec3 startPos, int num, float delay) {
    if (num != 0) Get()->Run(Get()->FlyIntoPurse(startPos, num, delay));
}

void DisplayController::DisplayItemImmediate(PropType propType, Vec3 startPos, int num) {
    if (num != 0) Get()->Run(FlyTokens(propType, startPos, num));
}

void DisplayController::DisplayGold() {
    boardView->HidePending(PropType::MoneyCoin);
    // Emptying the pending sum while reading it keeps a second call from banking it twice.
    LuckyUser::AddMoney(std::exchange(LuckyUser::MoneyTempValue, 0));
    Get()->goldTextValue = 0;
    boardView->Banked();
}

Routine DisplayController::Fly(PropType propType, Vec3 from, int amount, float delay) {
    if (delay > 0) co_await delay;
    // An amount of 3 flies as 3 pieces, 50 as 11, and a loss as 1. Eleven pieces take 1 + 10 *
    // 0.05 = 1.5 s.
    const int pieces = std::clamp(amount, 1, MostPieces);
    boardView->Fly(propType, from, amount, pieces);
    co_await (LabelSeconds + PieceSeconds * float(pieces - 1));
}

Routine DisplayController::FlyPending(Vec3 from, int gold, float delay) {
    // Booked ahead of the delay and the flight, so DisplayGold can bank it while the coins are in
    // the air.
    LuckyUser::MoneyTempValue = Sum(LuckyUser::MoneyTempValue, gold);
    co_await Fly(PropType::MoneyCoin, from, gold, delay);
    ShowArrived(gold);
}

Routine DisplayController::FlyIntoPurse(Vec3 from, int gold, float delay) {
    // Raised before the delay, so IsPaying covers that too. Nothing waits between the decrement
    // and AddMoney, so whoever waits for IsPaying to end finds the gold in the purse.
    ++payments;
    co_await Fly(PropType::MoneyCoin, from, gold, delay);
    --payments;
    ShowArrived(gold);
    LuckyUser::AddMoney(gold);
    co_await PanelSeconds;
    boardView->HidePending(PropType::MoneyCoin);
}

Routine DisplayController::FlyTokens(PropType token, Vec3 from, int num) {
    co_await Fly(token, from, num, 0);
    boardView->ShowPending(token, num);
    co_await PanelSeconds;
    boardView->HidePending(token);
    DisplayGold();
}

void DisplayController::ShowArrived(int gold) {
    goldTextValue = Sum(goldTextValue, gold);
    boardView->ShowPending(PropType::MoneyCoin, goldTextValue);
}

}  // namespace Orvane::Game::Lumbrell::Lucky
