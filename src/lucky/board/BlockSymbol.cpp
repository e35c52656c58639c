/*
 * Binds a symbol to its reel cell, draws it, and collects what other cells and items leave on it
 * during a spin. SetData takes the symbol, and ResetData copies its values into the cell, where
 * the passes read them. PreProccess then sets up the special symbols, and AddEnhanceData and
 * AddExtraDatas fill the two lists that earning and effects work from. Reset clears both lists for
 * the next symbol.
 */
#include "lucky/board/BlockSymbol.h"

#include "foundation/ui/Toast.h"
#include "lucky/board/BlockSymbolDisplayHelper.h"
#include "lucky/board/BoardView.h"
#include "lucky/board/Exchange.h"
#include "lucky/board/SymbolController.h"
#include "lucky/board/ThemeHooks.h"
#include "lucky/records/Amounts.h"

namespace Orvane::Game::Lumbrell::Lucky {

COMPONENT_NAMED(BlockSymbol, "Lucky.BlockSymbol");

using Kind = PropSymbolOrderType;

// propSymbol holds an empty symbol from the start, so code that reads it needs no null check.
BlockSymbol::BlockSymbol() : propSymbol(SymbolController::GetEmptyProp()) {}

void BlockSymbol::SetData(Symbol symbol, bool isReset) {
    // The filler is refused even with isReset, so it cannot take a symbol out of the deal.
    if (IsFiller() || (HasSymbol() && !isReset)) return;
    propSymbol = symbol ? symbol : SymbolController::GetRandomSymbol();
    ResetData();
}

void BlockSymbol::ResetData() {
    if (!propSymbol) propSymbol = SymbolController::GetEmptyProp();
    propType = propSymbol->type;
    qualityType = propSymbol->quality_type;
    spinGold = propSymbol->each_spin_gold;
    earningsGold = propSymbol->earningsGold;
    gen = propSymbol->gen;
    DisplayFlag();
    if (propType == PropType::PeopleWudalang) FightHooks::placeAvatar(*this);
}

void BlockSymbol::OnStart() {
    SetData();
    Display();
}

void BlockSymbol::Reset() {
    // An empty propType is what lets a following SetData bind without isReset. propSymbol still
    // points to the old symbol until then.
    propType = subPropType = PropType::SymbolEmpty;
    isSignRemoved = isPlayAnim = isFinshedEarnings = false;
    enhanceDatas.clear();
    extraDatas.clear();
    killer = nullptr;
    resetEarningGold = NoFloor;
    finalGold = 0;
    view->Reset();
    view->DisplayFlag(0, 0);
}

void BlockSymbol::Display() {
    if (IsFiller()) return view->DisplayFiller();
    const bool isDie = propType == PropType::DiceThreeSided || propType == PropType::DiceFiveSided;
    // A die rolls only while it shows no face, so drawing it again keeps the face; Reset clears it
    // for the next roll.
    if (isDie && subPropType == PropType::SymbolEmpty) subPropType = BlockSymbolDisplayHelper::DisplayDice(*this);
    view->Display();
}

void BlockSymbol::DisplayFlag() {
    if (HasSymbol()) view->DisplayFlag(propSymbol->GetFlagNum(), propSymbol->GetAddGold());
    else view->DisplayFlag(0, 0);
}

void BlockSymbol::Refresh() {
    Display();
    DisplayFlag();
}

void BlockSymbol::PlayAnim(std::string_view trigger, float speed) {
    if (isPlayAnim) return;
    // Once a removal or change is playing, later triggers are dropped, so a gold effect cannot cut
    // it short.
    isPlayAnim = trigger == "remove" || trigger == "bacome";
    view->Play(trigger, speed);
}

void BlockSymbol::OnClick() {
    if (!HasSymbol()) return Toast::Show("当前是空位！", 2);
    if (Exchange::IsShowed()) Exchange::Choose(this);
    else boardView->ShowSymbolInfo(*this);
}

void BlockSymbol::PreProccess() {
    OnEnhanceNeighbours();
    if (IsWithin(propType, PropType::ArrowCopper_SG, PropType::ArrowGold_SP)) BlockSymbolDisplayHelper::Arrow(*this);
    if (IsWithin(propType, PropType::DiceStart, PropType::DiceEnd)) BlockSymbolDisplayHelper::Dice(*this);
    if (IsWithin(propType, PropType::SignStart, PropType::SignEnd)) view->WaittingForDraw();
    // Counted before DisplayFlag, so the badge is drawn with this spin included.
    ++propSymbol->spinGetGoldCount;
    DisplayFlag();
}

void BlockSymbol::AddEnhanceData(const EnhanceData &data) {
    const bool isForRemoval = data.orderType == Kind::BeRemovedGetGold || data.extraOrderType == Kind::BeRemovedGetGold;
    // Once the gold has been counted, ordinary gold is turned away. Gold for a removal still gets
    // in, because removals can come after the count.
    if (isFinshedEarnings && !isForRemoval) return boardView->GoldRefused(*this, data);
    // Such gold is saved up in the order itself instead of being paid in this spin: a totalNum of
    // 4 with a rewardValue of 2 becomes 6.
    if (data.orderType == Kind::EachSpinUpGoldThenBeRemovedGetUnknownGold) {
        for (const auto &order : propSymbol->spinDatas)
            if (order->orderType == data.orderType) order->totalNum = Sum(order->totalNum, ToInt(order->rewardValue));
        return;
    }
    enhanceDatas.push_back(data);
    // Each gain that is taken also raises the continuing gold of a symbol with this order; gains
    // that were refused or saved up do not get here.
    for (const auto &order : propSymbol->neighbourEnhanceDatas)
        if (order->orderType == Kind::WhenGetGoldThenGetContinueGold) propSymbol->AddContinueGold(order->rewardValue);
}

bool BlockSymbol::GetEnhanceDataOrderType(Kind orderType) const {
    return std::ranges::find(enhanceDatas, orderType, &EnhanceData::orderType) != enhanceDatas.end();
}

void BlockSymbol::AddExtraDatas(const ExtraData &extra) {
    extraDatas.push_back(extra);
    if (extra.orderType == Kind::GetHighestGoldFromNeighborSymbols) propSymbol->AddHighestNeighbourOrder();
}

bool BlockSymbol::HasExtra(Kind orderType) const {
    return std::ranges::find(extraDatas, orderType, &ExtraData::orderType) != extraDatas.end();
}

}  // namespace Orvane::Game::Lumbrell::Lucky
